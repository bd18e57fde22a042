using Larkon.Client;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.DailyGift;
using static ZPGUIManager.GUIManager;
using static ZPGUIManager.HudButtons;
using static ZPGUIManager.HudLevels;
using static ZPGUIManager.HudSets;
using static ZPGUIManager.WindowPaths;

namespace ZPGUIManager;

/// <summary>
/// What of the HUD the player may use: it grows with the buildings. A button whose feature nobody serves yet stays dimmed at any
/// level, and lights up by itself when somebody does.
/// </summary>
public sealed partial class GUIManager
{
    /// <summary>Enables the windows by the levels of their buildings.</summary>
    public void CheckHUDMenu()
    {
        foreach (var row in Data.Tables.Rows(HUDMenu))
        {
            if (Convert(row.Text(HUDMenuPath)!) is var path && HUDUIList.Contains(path) && FindGUIWindow(path) is { } window)
                Enable(window, IsUnlocked(row) && (path != GiftPath || HasGift));
        }
        CheckHUDEnableDisableUI(Player.GetBuildingLV(GlobalVar.MainBuildingID));
    }

    /// <summary>Enables the buttons of the two bars by the level of the castle.</summary>
    [ServesPlayer(PlayerCall.CheckHUDEnableDisableUI)]
    void CheckHUDEnableDisableUI(long level)
    {
        if (CSUtils.Instance.IsDisalbeDisPlay)
            return;
        foreach (var button in Bars.SelectMany(bar => FindGUIWindow(bar)?.GetControlByTypes<PnxButton>() ?? []))
            Enable(button, IsOpenAt(button.Name, level) && IsServed(button));
    }
}

static class HudLevels
{
    public const string HUDMenu = "HUDMenu";
    public const string HUDMenuPath = "HUDMENU_PRFABNAME";

    /// <summary>The front behind which the world begins.</summary>
    const long LastFrontAtHome = 120;

    const long FirstCampaign = 10101;

    /// <summary>Where every lord begins: there is no area around it yet.</summary>
    const long FirstProvince = 1;

    public static string[] Bars => [TopBarPath, BottomBarPath];

    public static bool IsOpenAt(string button, long level) => button switch
    {
        "5133_BTN_GoToWar" => level >= 7 || (level == 6 && IsGoingOn(FirstCampaign)),
        "5133_BTN_Letter" => level >= 10,
        "5133_BTN_Farmland" => level >= 12,
        "5133_BTN_World" => level >= 10 && IsWorldOpen,
        "5133_BTN_Area" => level >= 10 && IsWorldOpen && Player.GetPlayerData(0, _FIN_PC_PROVINCEID) != FirstProvince,
        "5133_BTN_Option" => true,
        _ => level > 0,
    } && !(IsShareServer && MapButtons.ContainsKey(button));

    static bool IsWorldOpen => Player.GetPlayerData(LastFrontAtHome, _FIN_NAT_CLEAR) == 1;

    public static bool IsUnlocked(TableRow row) =>
        row.Number("HUDMENU_USE") == 1 && Player.GetBuildingLV(row.Number("HUDMENU_BUILDING_ID")) >= row.Number("HUDMENU_BUILDING_LV");

    public static bool IsServed(PnxButton button) => MapButtons.TryGetValue(button.Name, out var map) ? MapSteps.IsThere(map) : DeedOf(button) != null;

    public static void Enable(PnxWindow window, bool flag)
    {
        Enable((PnxControl)window, flag);
        foreach (var button in window.GetControlByTypes<PnxButton>().Where(button => !IsServed(button)))
            Enable(button, false);
    }

    /// <summary>Leaves alone what needs no change: a control may rest for a moment by itself.</summary>
    public static void Enable(PnxControl control, bool flag)
    {
        if (control.Enabled != flag)
            control.Enabled = flag;
    }
}
