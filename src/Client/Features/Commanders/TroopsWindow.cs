using Larkon.Client;
using static Larkon.Shared.GameConstants;

namespace ZPGUIManager;

/// <summary>The window of all commanders: the list, and four tabs with a class each. All of them use the commander who is selected in the list.</summary>
sealed class TroopsWindow : WindowCode<TroopsWindow>
{
    public const string PeopleTable = "5554_TXT_General";
    public const string GeneralTab = "5554_TAB_General";
    public const string DispositionTab = "5554_TAB_Disposition";
    public const string MergeTab = "5554_TAB_Mix";
    public const string TrainingTab = "5554_TAB_Training";

    /// <summary>The building and the level that open each tab. The first tab is always there.</summary>
    static readonly (string Tab, long Building, long Level)[] TabLevels =
        [(DispositionTab, TrainingBuildingID, 4), (MergeTab, MainBuildingID, 8), (TrainingTab, TrainingBuildingID, 16)];

    public static string Path => GUIPath("GUI/CompulsoryGUI/CommanderUI/5554_WIN_Troops");

    public static PnxWindow? Window => FindOpen(Path);

    /// <summary>The name of the open tab.</summary>
    public static string? Tab => CurrentTab(Window, "5554_GRP_TAB")?.Name;

    /// <summary>The list of commanders, which is beside all tabs.</summary>
    public static PnxTextureTable? People => Window?.GetControlByType<PnxTextureTable>(PeopleTable);

    /// <summary>The id of the commander whom the player drags from the list or from a place in the formation; 0 for none.</summary>
    public static long Carried => Cargo.Current is
    {
        Source.Name: PeopleTable or Disposition.PlaceTable or Disposition.SupportTable, Data.KeyValue: var commander,
    } ? commander : 0;

    public static bool IsOpen_5554_WIN_Troops() => Window != null;

    /// <summary>The id of the selected commander; -1 for none, or without the window.</summary>
    public static long GetSelectedCommanderInCommanderListT() => Window?.GetSelectedKeyValueInTable(PeopleTable) ?? GlobalVar.NonSelectedValue;

    /// <summary>Opens the window with one of its tabs, or closes it.</summary>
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
        AdviceWindow.MakeWay();
        CommanderGear.MakeRoomForNames(window);
        if (Player.IsBusyWith(LessonOf.Places) || ArmyPointers.ShallPlace)
            Disposition.ShowMarching();
        CommanderList.Update_5554_DDL_GeneralFilterList(window);
        AutomaticMerging.Instance.Update_5554_DDL_MixGradeList(window);
        UpdateContents(window);
        People?.ChooseOnly(0, raiseEvent: false);
        Gui.OpenTab(window, window.GetControlByType<PnxToggle>(tabName) is { Visible: true } ? tabName : GeneralTab);
        BagWindow.PutBagBesideCommanders();
        Player.CheckSpecialQuestComplete(Deed.SeeCommanders);
    }

    /// <summary>Shows the tabs for which the buildings are high enough. They can be upgraded while the window is open.</summary>
    static void Onxxx_5554_WIN_Troops(PnxWindow window)
    {
        foreach (var (tab, building, level) in TabLevels)
            ShowTab(window, tab, Player.GetBuildingLV(building) >= level);
    }

    /// <summary>Fills the open tab for the selected commander.</summary>
    public static void UpdateContents_5554_WIN_Troops(PnxWindow? window)
    {
        if (window is null || CurrentTab(window, "5554_GRP_TAB") is not { } tab)
            return;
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
        CommanderDetails.Update_MasteryBtn(window, tab.Name == GeneralTab ? GetSelectedCommanderInCommanderListT() : 0);
        TroopsLessons.QuestHighLightWindowTglStep(window);
    }

    /// <summary>Closes the other windows beside the list of commanders. Only one has room there.</summary>
    public static void BeAloneBesideCommanders(string path)
    {
        if (path != BagWindow.Path)
            BagWindow.Instance.PutBagAway();
        foreach (var other in (string[])[FormationWindow.Path, SetBuffs.Path, ResetWindow.Path])
        {
            if (other != path)
                DeleteGUIObject(other);
        }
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
            hint.Text = Text(HintOf(tab.Name)) ?? "";
        window.SetVisibleControl<PnxButton>("5554_BTN_SelfSpy", tab.Name == DispositionTab);
        // Without a button, a click on a commander in the list inserts his name into the chat.
        window.SetVisibleControl<PnxButton>("5554_BTN_Link", tab.Name == GeneralTab && GlobalConfig.Instance.IsMobile);
        MergedCard.Clear();
        UpdateContents_5554_WIN_Troops(window);
    }

    /// <summary>The text id of the hint below a tab's page.</summary>
    static long HintOf(string tab) => tab switch
    {
        DispositionTab => 3900385 + Game.Current.Random.Next(2),
        TrainingTab => 3900388,
        _ => 3900384,
    };
}
