using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.GUIManager;
using static ZPGUIManager.WindowPaths;

namespace ZPGUIManager;

/// <summary>Which parts of the HUD the player can use. This depends on the levels of his buildings.</summary>
static class HudLevels
{
    /// <summary>The column with a window that requires a building, or with a button that requires a castle level.</summary>
    const string NameColumn = "HUDMENU_PRFABNAME";

    /// <summary>The window with the button for trials and expeditions.</summary>
    public const string TrialsWindow = "5135_WIN_CombiMission";

    public const string TaxesWindow = "5120_WIN_CoolLevy";

    const string GuildButton = "5116_WIN_Guild";

    /// <summary>The mission with which the campaign begins.</summary>
    public const long FirstCampaign = 10101;

    /// <summary>The castle level from which food and soldiers are shown.</summary>
    const long StoresLevel = BarracksRules.FirstLevel;

    /// <summary>The castle level from which buildings cost iron, so that it is shown.</summary>
    const long IronLevel = 11;

    /// <summary>The province where all players begin. It has no area map.</summary>
    const long FirstProvince = 1;

    /// <summary>The building and the level that each window or button requires.</summary>
    public static IEnumerable<TableRow> Rows => Data.Tables.Rows("HUDMenu");

    /// <summary>Whether a window covers the tags of the wars and of the guide, which are disabled then.</summary>
    static bool IsEnableRightHUD => Gui.OpenWindows.Any(path => Gui.FindGUIWindow(path) is { IsOverWarTags: true, IsClosing: false });

    public static bool IsWorldOpen => Player.GetPlayerData(FrontRules.PetrelStack, _FIN_NAT_CLEAR) == 1;

    /// <summary>Whether the player has not done the first mission, which comes before the first taxes.</summary>
    public static bool IsBeforeTaxes => Player.Level <= 2 && !Player.HasLearned(LessonOf.Missions);

    [DelayedCall("CheckHUDEnableDisableUI")]
    public static void CheckHUDMenu() => CheckHUDEnableDisableUI(Player.Level);

    /// <summary>
    /// Enables the windows by the levels of their buildings, and the buttons of both bars by the castle's level. Also called every second, because some depend
    /// on missions and victories too.
    /// </summary>
    static void CheckHUDEnableDisableUI(long level)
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
        ShowStores(top, level >= StoresLevel, "5133_LBL_Grain", "5133_GRP_Grain", "5133_LBL_History", "5133_GRP_History");
        ShowStores(top, level >= IronLevel, "5133_LBL_Iron", "5133_GRP_Iron");
        foreach (var bar in (PnxWindow?[])[top, Gui.FindGUIWindow(BottomBarPath), Gui.FindGUIWindow(CoolTimes.OrdersPath)])
        {
            foreach (var button in bar?.GetControlByTypes<PnxButton>() ?? [])
                Enable(button, IsOpenAt(button.Name, level));
        }
        // The button for letters and the menu are hidden while they can't be used.
        var letters = top.GetControl("5133_BTN_Letter");
        letters?.Visible = letters.Enabled;
        foreach (var menu in (string[])["5133_BTN_MainMenu", "5133_BOX_MenuMark"])
            Gui.FindControl<PnxControl>(BottomBarPath, menu)?.Visible = !CSGlobalGameServerInfo.Instance.IsOnShareServer;
    }

    /// <summary>The castle level that a button of the bars requires; 0 for none.</summary>
    public static long LevelFor(string button) =>
        Rows.Where(row => row.Text(NameColumn) == button).Select(row => row.Number("HUDMENU_BUILDING_LV")).FirstOrDefault();

    public static bool IsOpenAt(string button, long level) => level >= LevelFor(button) && button switch
    {
        "5133_BTN_GoToWar" => level > LevelFor(button)
            || Player.GetPlayerInfo(0).IsHavingQuestIng(FirstCampaign) || Player.GetPlayerInfo(0).IsHavingQuestCom(FirstCampaign),
        // During the introduction there would be no way back from the castle.
        "5133_BTN_Castle" => !CSSceneController.Instance.IsFirstGame,
        "5133_BTN_MainMenu" => PhoneMenus.HasAny(PhoneMenus.MainMenu),
        "5133_BTN_World" => IsWorldOpen,
        "5133_BTN_Area" => IsWorldOpen && Player.Amount(_FIN_PC_PROVINCEID) != FirstProvince,
        _ => true,
    } && !(CSGlobalGameServerInfo.Instance.IsOnShareServer && MapButtons.MapBehind(button) != null);

    public static string PathOf(TableRow row) => GUIPath(row.Text(NameColumn)!);

    /// <summary>Whether the player's buildings are high enough for a window. Members of a guild always have its window, because they leave the guild there.</summary>
    public static bool IsUnlocked(TableRow row) => row.Number("HUDMENU_USE") == 1
        && (Player.GetBuildingLV(row.Number("HUDMENU_BUILDING_ID")) >= row.Number("HUDMENU_BUILDING_LV")
            || (GuildManager.Instance.IsGuildJoin() && row.Text(NameColumn)!.EndsWith(GuildButton, StringComparison.Ordinal)));

    /// <summary>Whether the player's buildings are high enough for a window, by its file name.</summary>
    public static bool IsUnlocked(string window) =>
        Rows.Any(row => row.Text(NameColumn)?.EndsWith(window, StringComparison.Ordinal) == true && IsUnlocked(row));

    /// <summary>Whether a window of the HUD can be used when it is shown.</summary>
    public static bool IsUsable(string path) => Rows.All(row => PathOf(row) != path || IsUsable(row));

    static bool IsUsable(TableRow row) => IsUnlocked(row) && !IsResting(row.Text(NameColumn)!.Split('/')[^1]);

    /// <summary>Whether a window is unlocked, but of no use now.</summary>
    static bool IsResting(string window) => window switch
    {
        TaxesWindow => IsBeforeTaxes,
        // On phones a tap opens the calendar if there is no gift.
        "5106_WIN_Event" => !DailyGift.HasGift && !GlobalConfig.Instance.IsMobile,
        "5117_WIN_GuildWar" or "5142_WIN_CWar" or "6004_WIN_GuideOpen" => IsEnableRightHUD,
        // The first trial opens together with the world map.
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
        // A disabled window shows no marks.
        if (window.EnabledItself == flag)
            return;
        window.GetControlByTypes<PnxAniBox>().ForEach(sign => sign.Visible = flag);
        window.Enabled = flag;
    }

    /// <summary>Changes a control only if necessary, because it may be disabled for a moment for another reason.</summary>
    static void Enable(PnxControl control, bool flag)
    {
        if (control.EnabledItself != flag)
            control.Enabled = flag;
    }
}
