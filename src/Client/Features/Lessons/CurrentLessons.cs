using Larkon.Client;
using static ZPGUIManager.GUIManager;
using static ZPGUIManager.MissionTexts;

namespace ZPGUIManager;

/// <summary>The current lessons, and where each continues: at a control or on the map. The latest one comes first.</summary>
sealed class CurrentLessons : IAccountState
{
    const string Plot = "NaturalResources/5220_WIN_NaturalResources", TakePlot = "5220_BTN_FarmOccupation",
        WaysBetweenPlots = "UIMovement/5295_WIN_ResourceMovement";
    const string Pub = "PubUI/5555_WIN_Pub", Modes = "UIDungeon/5522_WIN_DungeonMode", Trials = "UIDungeon/5523_WIN_PrivateDungeon";
    const string ToTrials = "5522_BTN_PrivateDun", StartTrial = "5523_BTN_Start";

    const string CommandersButton = "5115_BTN_HUDBOTTOM_General";

    /// <summary>The next steps of lessons whose first window is open. Windows that are missing here show their next steps themselves.</summary>
    static readonly (long Lesson, string Window, string Control)[] NextSteps =
    [
        (LessonOf.Levy, "CompulsoryGUI/BuildingUI/5561_WIN_Collect", "5561_BTN_Levy"),
        (LessonOf.Fields, Plot, TakePlot), (LessonOf.OtherFields, Plot, TakePlot),
        (LessonOf.IronMines, Plot, TakePlot), (LessonOf.IronMines, WaysBetweenPlots, "5295_TAB_Iron"),
        (LessonOf.SilverMines, Plot, TakePlot), (LessonOf.SilverMines, WaysBetweenPlots, "5295_TAB_Silver"),
        (LessonOf.Tavern, Pub, "5555_BTN_Promotion"), (LessonOf.Tavern, Pub, "5555_BTN_FreeInitializationVisit"),
        (LessonOf.Expeditions, "UIDungeon/5526_WIN_CombiJoinRoom", "5526_BTN_Start"),
        (LessonOf.Expeditions, "UIDungeon/5525_WIN_CombiCreateRoom", "5525_BTN_Create"),
        (LessonOf.Expeditions, "UIDungeon/5524_WIN_CombiWaitingRoom", "5524_BTN_Create"), (LessonOf.Expeditions, Modes, "5522_BTN_NormalDun"),
        (LessonOf.Trials, Trials, StartTrial), (LessonOf.Trials, Modes, ToTrials),
        (LessonOf.MoreTrials, Trials, StartTrial), (LessonOf.MoreTrials, Modes, ToTrials),
        (LessonOf.YetMoreTrials, Trials, StartTrial), (LessonOf.YetMoreTrials, Modes, ToTrials),
        (LessonOf.GemCutting, "CompulsoryGUI/HUDMainUI/5149_WIN_StrengtheningBtn", "5149_BTN_Gem"),
        (LessonOf.Office, "CollectUI/5562_WIN_PublicOffice", "5562_BTN_Promotion"),
    ];

    /// <summary>When each lesson has begun, in seconds of real time. Lessons from before the login are missing.</summary>
    readonly Dictionary<long, long> begun = [];

    /// <summary>The arrow to the next step on this map. Its number is 0 if there is none.</summary>
    public static TutorialArrow Arrow =>
        LessonTargets.GetTutorialArrows(Player.CurBGMapState).OrderByDescending(arrow => Age(arrow.Quest)).FirstOrDefault(IsOfUse);

    /// <summary>Whether a lesson continues in the window of commanders. The one about opening it doesn't count, because it starts outside.</summary>
    public static bool IsAboutCommanders => LessonTargets.GetTutorialControls()
        .Any(next => next.Control == CommandersButton && next.Quest != LessonOf.Commanders && LessonNeeds.AreMet(next.Quest));

    public static bool IsKnownEnoughForOffice =>
        Player.Amount(ENUMLIST._FIN_PC_FAME)
            >= Data.GetCSVIntData("Stipend", "STIPEND_REQ_FAME", Player.Amount(ENUMLIST._FIN_PC_PUBLIC_OFFICE) + 1);

    /// <summary>Whether a lesson asks for a field, a mine or a trial that the player can't win now.</summary>
    static bool IsTooHard(long quest) => TrialLesson.HasToWait(quest) || LessonTargets.IsAboutPlot(quest) && (BarracksPointers.IsTired
        || Defeats.IsTooStrong(PlotRules.Guards(Data.Tables, Player.Amount(ENUMLIST._FIN_PC_PROVINCEID))));

    /// <summary>Whether the player is on a map with fields or mines because of a lesson. The tabs that lead on open a moment after the map.</summary>
    public static bool IsAmongPlots => Player.CurBGMapState is BGMapState.BGMapS_Farm or BGMapState.BGMapS_Silver or BGMapState.BGMapS_Iron
        && LessonTargets.GetTutorialControls().Any(next => LessonTargets.IsAboutPlot(next.Quest) && !IsTooHard(next.Quest));

    [OnCommand(PacketCommandID.PCCOMMAND_GC_ACCEPTED_QUEST_PAR1)]
    static void Begin(long quest)
    {
        Singleton<CurrentLessons>.Instance.begun[quest] = (long)Game.Current.Time.Real;
        // Removes the highlighting of another lesson, because the latest one comes first.
        if (WayOut.LargeWindow == null && !MissionOffers.Instance.IsOfferPointedAt)
            Gui.DeHighLightControl(Gui.PointedControl);
    }

    /// <summary>Highlights the next step of a lesson. Lessons with an open window come first.</summary>
    public static bool Point()
    {
        var arrows = LessonTargets.GetTutorialArrows(Player.CurBGMapState).Select(arrow => arrow.Quest).ToHashSet();
        foreach (var (quest, firstWindow, firstControl) in LessonTargets.GetTutorialControls()
            .Where(control => LessonNeeds.AreMet(control.Quest) && !IsTooHard(control.Quest)
                && BuildingLessons.IsInBuilding(control.Quest, control.Window))
            .OrderByDescending(control => OpenSteps(control.Quest).Any()).ThenByDescending(control => Age(control.Quest)))
        {
            var steps = OpenSteps(quest).ToList();
            if (steps.Count == 0 && IsCovered(firstWindow, firstControl))
                continue;
            if (steps.Count == 0 && Arrow is { Number: > 0 } arrow && Age(arrow.Quest).CompareTo(Age(quest)) > 0)
                continue;
            // The window of commanders shows its next steps itself. A button to the open map is only highlighted if the lesson has no arrow on this map.
            var isThere = firstControl == CommandersButton ? Gui.IsOpened(TroopsWindow.Path)
                : IsShown(firstControl) && (Player.CurBGMapState == BGMapState.BGMapS_World || arrows.Contains(quest));
            if (steps.Count == 0 && !isThere)
                steps.Add((firstWindow, firstControl));
            if (PointAt(quest, steps))
                return true;
        }
        return false;
    }

    /// <summary>Highlights the way that a lesson has shown, even if the lesson is over.</summary>
    public static bool PointAgain(long lesson)
    {
        if (LessonTargets.GetTutorialControl(lesson) is not var (_, window, control))
            return false;
        var steps = OpenSteps(lesson).ToList();
        return PointAt(lesson, steps.Count > 0 || IsCovered(window, control) ? steps : [(window, control)]);
    }

    static bool PointAt(long lesson, IEnumerable<(string Window, string Control)> steps)
    {
        var next = steps.SelectMany(step => AllNamed(step.Window, step.Control))
            .FirstOrDefault(static control => control is { Enabled: true, IsShown: true } and not PnxToggle { Value: true });
        Gui.HighLightControl(next, lesson);
        return Gui.IsHavingMouseLeftUI;
    }

    /// <summary>Whether a large window covers a button, or its menu on phones. The button for commanders is beside all large windows.</summary>
    public static bool IsCovered(string window, string control) => WayOut.LargeWindow != null
        && (PhoneMenus.IsFolded(PhoneMenus.MainMenu, window) || PhoneMenus.IsFolded(PhoneMenus.CoolMenu, window)
            || (control != CommandersButton && HudMenu.Instance.HUDUIList.Contains(window)));

    /// <summary>Whether an arrow leads to a building that a lesson wants to be larger, and that can grow now.</summary>
    public static bool CanBeBuilt(TutorialArrow arrow) => IsToBeBuilt(arrow) && BuildingGoals.IsItsTurn(arrow.Quest);

    /// <summary>Sorts lessons by the time when they began. Those from before the login follow, sorted by the level that they need.</summary>
    static (long Begun, long Level) Age(long quest) =>
        (Singleton<CurrentLessons>.Instance.begun.GetValueOrDefault(quest), Data.GetCSVIntData(Quest, "QUEST_REQ_LV", quest));

    static IEnumerable<(string Window, string Control)> OpenSteps(long quest) =>
        NextSteps.Where(step => step.Lesson == quest).Select(step => (GUIPath("GUI/" + step.Window), step.Control))
            .Where(step => Gui.IsOpened(step.Item1)
                && (WayOut.LargeWindow == null || step.Item1 != FloorWindows.LandPath)); // large windows cover the tabs beside the fields

    /// <summary>The controls with this name in a window; in lists, only those of rows with content. If the window is in a closed menu, the way to it.</summary>
    static IEnumerable<PnxControl> AllNamed(string window, string control)
    {
        if (Gui.FindGUIWindow(window) is not { } open)
            return PhoneGuidance.FindWayTo(window, control) is { } way ? [way] : [];
        return open.GetControlByTypes<PnxControl>()
            .Where(one => one.Name == control && one.Owner.GetAbove<PnxSlot>() is null or { Data: { IsHavingData: true, KeyValue: > 0 } });
    }

    /// <summary>Whether a button leads to the map that is already open.</summary>
    static bool IsShown(string mapButton) => MapButtons.MapBehind(mapButton) == Player.CurBGMapState;

    /// <summary>Whether the object of an arrow is on the map, and the player can do now what the lesson asks for. Otherwise the castle comes first.</summary>
    static bool IsOfUse(TutorialArrow arrow) => MapArrows.TargetOf(arrow) != null && LessonNeeds.AreMet(arrow.Quest) && !IsTooHard(arrow.Quest)
        && (arrow.Quest != LessonOf.Office || IsKnownEnoughForOffice)
        && (arrow is not { Target: ArrowTarget.BesideCastle, Number: (long)SpriteObjectType.SPOT_ManToMan } || ManToManWindow.IsLeftFreeMantoMan)
        && (!IsToBeBuilt(arrow) || BuildingGoals.IsItsTurn(arrow.Quest));

    static bool IsToBeBuilt(TutorialArrow arrow) =>
        arrow.Target == ArrowTarget.Building && Data.GetCSVIntData(Quest, "QUEST_COM_SORT1", arrow.Quest) == MissionRules.Building;
}
