using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The player's portrait in the upper corner (5107), with his name and the game's year and season.</summary>
sealed class ProfileWindow : WindowCode<ProfileWindow>
{
    public static string Path => GUIPath(WindowPaths.HudFolder + "5107_WIN_Profile");

    static ControlContent Onxxx_5107_PIC_Profile() =>
        CommanderPictures.Portrait(GlobalConfig.Instance.IsMobile ? "CMD_PORTRAIT_FR" : "CMD_PORTRAIT_MR", Player.LeaderOriginID);

    static string Onxxx_5107_LBL_Year() => GlobalInfo.Instance.GetCount(_FIN_YEAR) + Text(3900059);

    static string? Onxxx_5107_LBL_Season() => Data.GetKoreanName("Sun", "SUN_NAME", GlobalInfo.Instance.GetCount(_FIN_SUN));
}
