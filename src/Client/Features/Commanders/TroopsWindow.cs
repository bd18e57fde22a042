using Larkon.Client;
using static Larkon.Shared.GameConstants;
using static ZPGUIManager.BagWindow;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>The window of all commanders: its four tabs, and what is filled anew when somebody is chosen.</summary>
sealed class TroopsWindow : WindowCode<TroopsWindow>
{
    public const string GeneralTab = "5554_TAB_General";
    public const string DispositionTab = "5554_TAB_Disposition";
    public const string MergeTab = "5554_TAB_Mix";
    public const string TrainingTab = "5554_TAB_Training";

    public static string Path => Convert("GUI/CompulsoryGUI/CommanderUI/5554_WIN_Troops");

    public static PnxWindow? Window => FindGUIWindow(Path) is { IsClosing: false } open ? open : null;

    public static bool IsOpen_5554_WIN_Troops() => Window != null;

    /// <summary>Opens the window on one of its tabs, or closes it.</summary>
    public static void Add_5554_WIN_Troops(string tabName)
    {
        HudAlarms.Instance.IsCmdAlarmState = false;
        if (Window is { } open)
        {
            DeleteGUIObject(open);
            return;
        }
        if (Gui.AddGUIObjectWithoutUpdate(Path) is not { } window)
            return;
        CommanderGear.MakeRoomForNames(window);
        foreach (var (tab, building, level) in TroopsTabs.Levels)
        {
            if (Player.GetBuildingLV(building) < level)
                ShowTab(window, tab, false);
        }
        CommanderList.Update_5554_DDL_GeneralFilterList(window);
        AutomaticMerging.Instance.Update_5554_DDL_MixGradeList(window);
        UpdateContents(window);
        window.GetControlByType<PnxTextureTable>(CommanderList.CommanderTable)?.ChooseOnly(0, raiseEvent: false);
        Gui.OpenTab(window, window.GetControlByType<PnxToggle>(tabName) is { Visible: true } ? tabName : GeneralTab);
        BagWindow.PutBagBesideCommanders();
        Player.CheckSpecialQuestComplete(Deed.SeeCommanders);
    }

    static void ButtonClicked_5115_BTN_HUDBOTTOM_General()
    {
        HudMenu.CloseSubMenus();
        Add_5554_WIN_Troops(GeneralTab);
    }

    [OnBuildingMenu("GET_COMMANER_INFO")]
    static void OpenCommanders() => Add_5554_WIN_Troops(GeneralTab);

    static void Closed_5554_WIN_Troops()
    {
        Merging.Instance.ForgetMerging();
        CursorHints.Instance.IsDispositionTutorialUI = false;
        FirstUseLessons.Instance.IsTutorialCmdMixUI = false;
        ResetWindow.Delete_5589_WIN_ResetMos();
        FormationWindow.Delete_5573_WIN_Formation();
        DeleteGUIObject(SetBuffs.Path);
        DeleteGUIObject(SupporterSlots.Path);
    }

    /// <summary>Bag, formations, circles and the reset of a commander would hide each other: one of them is open at a time.</summary>
    public static void BeAloneBesideCommanders(string path)
    {
        if (path != BagWindow.Path)
            BagWindow.Instance.PutBagAway();
        foreach (var other in (string[])[FormationWindow.Path, SetBuffs.Path, ResetWindow.ResetPath])
        {
            if (other != path)
                DeleteGUIObject(other);
        }
    }

    static void Changed_5554_GRP_TAB(PnxToggle tab)
    {
        if (tab.ParentWindow is not { } window)
            return;
        if (tab.Name != GeneralTab)
        {
            ResetWindow.Delete_5589_WIN_ResetMos();
            BagWindow.Instance.PutBagAway();
        }
        ShowPage(window, tab);
        if (window.GetControlByType<PnxLabel>("5554_LBL_OptionDesc") is { } hint)
            hint.Text = Text(TroopsTabs.Hint(tab.Name)) ?? "";
        window.SetVisibleControl<PnxButton>("5554_BTN_SelfSpy", tab.Name == DispositionTab);
        // Elsewhere a click on somebody in the list puts the name into the line that is being typed.
        window.SetVisibleControl<PnxButton>("5554_BTN_Link", tab.Name == GeneralTab && GlobalConfig.Instance.IsMobile);
        Merging.ClearMergeResult();
        UpdateContents_5554_WIN_Troops(window);
    }

    /// <summary>Fills the tab that is on for the commander who is chosen.</summary>
    public static void UpdateContents_5554_WIN_Troops(PnxWindow? window)
    {
        if (window is null || CurrentTab(window, "5554_GRP_TAB") is not { } tab)
            return;
        var commander = window.GetSelectedKeyValueInTable(CommanderList.CommanderTable);
        switch (tab.Name)
        {
            case GeneralTab:
                CommanderDetails.Update5554_GRP_DetailSkill(window);
                break;
            case DispositionTab:
                Disposition.UpdateDispositionUI(window);
                break;
            case MergeTab:
                Merging.Instance.FillMergeTab(window);
                break;
            case TrainingTab:
                Training.UpdateTraining(window);
                break;
        }
        CommanderDetails.Update_MasteryBtn(window, tab.Name == GeneralTab ? commander : 0);
        TroopsLessons.QuestHighLightWindowTglStep(window);
    }
}

/// <summary>When each tab opens, and the hint that stands below it.</summary>
file static class TroopsTabs
{
    public static readonly (string Tab, long Building, long Level)[] Levels =
    [
        ("5554_TAB_Disposition", TrainingBuildingID, 4), ("5554_TAB_Mix", MainBuildingID, 8), ("5554_TAB_Training", TrainingBuildingID, 16),
    ];

    public static long Hint(string tab) => tab switch
    {
        "5554_TAB_Disposition" => 3900385 + Game.Current.Random.Next(2),
        "5554_TAB_Training" => 3900388,
        _ => 3900384,
    };
}
