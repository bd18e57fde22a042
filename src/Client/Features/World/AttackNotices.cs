using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The signs that another player attacks the player's castle or land, or defends it.</summary>
sealed class AttackNotices : WindowCode<AttackNotices>
{
    /// <summary>In a battle the sign is between the texts at the top and the armies.</summary>
    const float AboveArmies = 100;

    static string AttackPath => GUIPath(WindowPaths.HudFolder + "5141_WIN_AttackState");

    static string DefencePath => GUIPath(WindowPaths.HudFolder + "5144_WIN_DefenseState");

    static ControlContent Onxxx_5141_LBL_AttackState(long lord) => Words(lord, "#e20403ff", 3900403);

    static ControlContent Onxxx_5144_LBL_DefenseState(long lord) => Words(lord, "#06e100ff", 3900473);

    /// <summary>A player's name and what he does. The name can't contain colours, because "<" is removed from it.</summary>
    static string Words(long lord, string colour, long deed) => lord < 1
        ? ""
        : $"{CSUsersInfo.Instance.GetPlayerName(lord)?.Replace('<', ' ')} <color=#ffffffff>{Text(3900402)} </color><color={colour}>({Text(deed)})</color>";

    [OnRaised("USERLOG_City_Attacked")]
    [OnRaised("USERLOG_Farm_Attacked")]
    [OnRaised("USERLOG_Silver_Attacked")]
    [OnRaised("USERLOG_Iron_Attacked")]
    [OnRaised("USERLOG_Attacked_PlusMsg_Master")]
    static void OnUSERLOG_City_Attacked(long lord) => Toggle(AttackPath, "5141_BOX_AttackState", lord);

    [OnRaised("USERLOG_Attacked_PlusMsg_Courtier")]
    static void OnUSERLOG_City_LordDefensed(long lord)
    {
        DeleteGUIObject(AttackPath);
        Toggle(DefencePath, "5144_BOX_DefenseState", lord);
    }

    [OnRaised("USERLOG_Defence_Success")]
    [OnRaised("USERLOG_Defence_Failed")]
    [OnRaised("USERLOG_CityDef_Failed")]
    [OnRaised("USERLOG_FarmDef_Failed")]
    [OnRaised("USERLOG_SilverDef_Failed")]
    [OnRaised("USERLOG_IronDef_Failed")]
    [OnRaised("USERLOG_Master_CityDef_Failed")]
    [OnRaised("USERLOG_Master_FarmDef_Failed")]
    [OnRaised("USERLOG_Master_SilverDef_Failed")]
    [OnRaised("USERLOG_Master_IronDef_Failed")]
    [OnRaised("TEXTBOX_TAKEAWAY_Success")]
    [OnRaised("TEXTBOX_Feud_Held")]
    static void OnUSERLOG_Defence_Success()
    {
        DeleteGUIObject(AttackPath);
        DeleteGUIObject(DefencePath);
    }

    /// <summary>Places the signs where they cover nothing. They stay open when the player changes the map or enters a battle.</summary>
    public static void PutInPlace()
    {
        foreach (var path in (string[])[AttackPath, DefencePath])
        {
            if (FindGUIWindow(path) is not { } window)
                continue;
            var isFighting = Player.CurBGMapState == BGMapState.BGMapS_None;
            window.ForceSetPosition(window.InitRect.X, isFighting ? MainScreenController.Instance.GetYLength(AboveArmies) : window.InitRect.Y);
        }
    }

    static void Toggle(string path, string sign, long lord)
    {
        if (lord > 0 && ToggleGUIObject(path, _FIN_PC_ID, lord)?.GetControlByType<PnxAniBox>(sign) is { } box)
            box.StartBoxAni();
        PutInPlace();
    }
}
