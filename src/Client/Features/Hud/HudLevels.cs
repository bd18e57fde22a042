using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.GUIManager;
using static ZPGUIManager.WindowPaths;

namespace ZPGUIManager;

/// <summary>What of the HUD the player may use: it grows with the buildings.</summary>
static class HudLevels
{
    /// <summary>A window that waits for a building, or a button for the castle.</summary>
    const string WaitingOne = "HUDMENU_PRFABNAME";

    /// <summary>The button for trials and expeditions.</summary>
    public const string TrialsWindow = "5135_WIN_CombiMission";

    /// <summary>The mission with which the war begins.</summary>
    public const long FirstCampaign = 10101;

    /// <summary>The level of the castle from which on food and soldiers are worth a look.</summary>
    const long Stores = BarracksRules.FirstLevel;

    /// <summary>From here on buildings take iron.</summary>
    const long Iron = 11;

    /// <summary>Where every lord begins: there is no area around it yet.</summary>
    const long FirstProvince = 1;

    /// <summary>What waits for which building, and for how high a one.</summary>
    public static IEnumerable<TableRow> Rows => Data.Tables.Rows("HUDMenu");

    /// <summary>True while an open window covers the tags of the wars and of the guide. They are disabled then, whatever the name says.</summary>
    static bool IsEnableRightHUD => Gui.OpenWindows.Any(path => Gui.FindGUIWindow(path) is { IsOverWarTags: true, IsClosing: false });

    public static bool IsWorldOpen => Player.GetPlayerData(FrontRules.PetrelStack, _FIN_NAT_CLEAR) == 1;

    /// <summary>The first mission comes before the first taxes.</summary>
    static bool IsBeforeTaxes => Player.Level <= 2 && !Player.HasLearned(LessonOf.Missions);

    [DelayedCall("CheckHUDEnableDisableUI")]
    public static void CheckHUDMenu() => CheckHUDEnableDisableUI(Player.Level);

    /// <summary>
    /// Enables the windows by the levels of their buildings, and the buttons of the two bars by that of the castle. Asked each second as well: some wait
    /// for a mission or a victory, and nobody knows which comes last.
    /// </summary>
    public static void CheckHUDEnableDisableUI(long level)
    {
        if (CSUtils.Instance.IsDisalbeDisPlay)
            return;
        foreach (var row in Rows)
        {
            if (PathOf(row) is var path && HudMenu.Instance.HUDUIList.Contains(path) && Gui.FindGUIWindow(path) is { } window)
                Enable(window, IsUsable(row));
        }
        if (Gui.FindGUIWindow(TopBar.Path) is not { } top)
            return;
        ShowStores(top, level >= Stores, "5133_LBL_Grain", "5133_GRP_Grain", "5133_LBL_History", "5133_GRP_History");
        ShowStores(top, level >= Iron, "5133_LBL_Iron", "5133_GRP_Iron");
        foreach (var bar in (PnxWindow?[])[top, Gui.FindGUIWindow(BottomBarPath), Gui.FindGUIWindow(CoolTimes.OrdersPath)])
        {
            foreach (var button in bar?.GetControlByTypes<PnxButton>() ?? [])
                Enable(button, IsOpenAt(button.Name, level));
        }
        // Tools are there or not; they have no shadow.
        var letters = top.GetControl("5133_BTN_Letter");
        letters?.Visible = letters.Enabled;
        foreach (var menu in (string[])["5133_BTN_MainMenu", "5133_BOX_MenuMark"])
            Gui.FindControl<PnxControl>(BottomBarPath, menu)?.Visible = !CSGlobalGameServerInfo.Instance.IsOnShareServer;
    }

    /// <summary>The level of the castle for which a button of the bars waits: its row in the table of the HUD; 0 for one without.</summary>
    public static long LevelFor(string button) =>
        Rows.Where(row => row.Text(WaitingOne) == button).Select(row => row.Number("HUDMENU_BUILDING_LV")).FirstOrDefault();

    public static bool IsOpenAt(string button, long level) => level >= LevelFor(button) && button switch
    {
        "5133_BTN_GoToWar" => level > LevelFor(button)
            || Player.GetPlayerInfo(0).IsHavingQuestIng(FirstCampaign) || Player.GetPlayerInfo(0).IsHavingQuestCom(FirstCampaign),
        // From home there would be no way back to the boats in the harbour.
        "5133_BTN_Castle" => !CSSceneController.Instance.IsFirstGame,
        "5133_BTN_MainMenu" => PhoneMenus.HasAny(PhoneMenus.MainMenu),
        "5133_BTN_World" => IsWorldOpen,
        "5133_BTN_Area" => IsWorldOpen && Player.GetPlayerData(0, _FIN_PC_PROVINCEID) != FirstProvince,
        _ => true,
    } && !(CSGlobalGameServerInfo.Instance.IsOnShareServer && MapButtons.MapBehind(button) != null);

    /// <summary>The window of a row.</summary>
    public static string PathOf(TableRow row) => GUIPath(row.Text(WaitingOne)!);

    public static bool IsUnlocked(TableRow row) =>
        row.Number("HUDMENU_USE") == 1 && Player.GetBuildingLV(row.Number("HUDMENU_BUILDING_ID")) >= row.Number("HUDMENU_BUILDING_LV");

    /// <summary>The same for a window by its short name.</summary>
    public static bool IsUnlocked(string window) =>
        Rows.Any(row => row.Text(WaitingOne)?.EndsWith(window, StringComparison.Ordinal) == true && IsUnlocked(row));

    /// <summary>Whether a window of the HUD is more than a shadow, as soon as it is there.</summary>
    public static bool IsUsable(string path) => Rows.All(row => PathOf(row) != path || IsUsable(row));

    static bool IsUsable(TableRow row) => IsUnlocked(row) && !IsResting(row.Text(WaitingOne)!.Split('/')[^1]);

    /// <summary>What is open to the lord, and yet of no use now.</summary>
    static bool IsResting(string window) => window switch
    {
        "5120_WIN_CoolLevy" => IsBeforeTaxes,
        // A finger that finds no gift finds the calendar.
        "5106_WIN_Event" => !DailyGift.HasGift && !GlobalConfig.Instance.IsMobile,
        "5117_WIN_GuildWar" or "5142_WIN_CWar" or "6004_WIN_GuideOpen" => IsEnableRightHUD,
        // The first door opens where the world does.
        TrialsWindow => !IsWorldOpen,
        _ => false,
    };

    static void ShowStores(PnxWindow window, bool flag, params ReadOnlySpan<string> controls)
    {
        foreach (var name in controls)
        {
            if (window.GetControl(name) is { } control && control.Visible != flag)
                control.SetHidableControl(flag);
        }
    }

    static void Enable(PnxWindow window, bool flag)
    {
        // What is still closed has nothing to tell.
        if (window.EnabledItself == flag)
            return;
        window.GetControlByTypes<PnxAniBox>().ForEach(sign => sign.Visible = flag);
        window.Enabled = flag;
    }

    /// <summary>Leaves alone what needs no change: a control may rest for a moment by itself.</summary>
    static void Enable(PnxControl control, bool flag)
    {
        if (control.EnabledItself != flag)
            control.Enabled = flag;
    }
}
