/*
 * Fills the window with the player's own values, and keeps no copy of them: each text is made from
 * the player's vars or the tables when its control asks for it. The button 5107 opens the window,
 * or closes it if it is open. Plain numbers go through Written, while ids such as country and
 * province are turned into names or a picture.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.PlayerValues;
using static ZPGUIManager.WindowPaths;

namespace ZPGUIManager;

/// <summary>An overview of the player's own values, opened by his portrait.</summary>
sealed class DetailUserInfoWindow : WindowCode<DetailUserInfoWindow>
{
    static string Path => GUIPath(HudFolder + "5108_WIN_DetailUserInfo");

    static void ButtonClicked_5107_BTN_DetailUserInfo() => Open_5108_WIN_DetailUserInfo();

    static void Open_5108_WIN_DetailUserInfo() => ToggleGUIObject(Path);

    static ControlContent Onxxx_5108_LBL_Name() => ControlContent.Typed($"{CSUsersInfo.Instance.GetPlayerName(Player.AID)}  Lv {Player.Level}");

    static string? Onxxx_5108_LBL_Country() => CountryName(Player.Amount(_FIN_PC_COUNTRY));

    static ControlContent Onxxx_5108_PIC_Flag() => CountryFlag(Player.Amount(_FIN_PC_COUNTRY));

    static string Onxxx_5108_LBL_OfficeConts() => PublicOfficeWindow.Onxxx_5562_LBL_Office(Player.Amount(_FIN_PC_PUBLIC_OFFICE));

    static string? Onxxx_5108_LBL_LandConts() => Data.GetKoreanName("WorldProvince", "WP_NAME", Player.Amount(_FIN_PC_PROVINCEID));

    /// <summary>
    /// Before the nation is loaded the count is 0, so the text still has both numbers.
    /// </summary>
    static string Onxxx_5108_LBL_CommandersConts() => $"{Player.MyNation?.CommanderCount ?? 0}/{Player.Amount(_FIN_PC_MAX_CMDSLOT)}";

    static string Onxxx_5108_LBL_PowerConts() => Written(_FIN_PC_CURRENT_POWER);

    static string Onxxx_5108_LBL_FameConts() => Written(_FIN_PC_ACC_FAME);

    static string Onxxx_5108_LBL_LaurelsConts() => Written(_FIN_PC_ACCUMULATE_JUSTICE);

    static string Onxxx_5108_LBL_LadderConts() => Written(_FIN_COMPE_RP);

    /// <summary>
    /// Takes the id of a var, not its amount.
    /// </summary>
    static string Written(long var) => CSUtils.GetString_Currency(Player.Amount(var));
}
