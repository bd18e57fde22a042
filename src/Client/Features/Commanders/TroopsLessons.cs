using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>Lessons in the window of commanders. They highlight the tab that a new player needs, and then the control that he has to use.</summary>
static class TroopsLessons
{
    static readonly (long Lesson, string Tab, string Button)[] All =
    [
        (LessonOf.Teaching, "5554_TAB_Training", "5554_BTN_FameTraining"), (LessonOf.Training, "5554_TAB_Training", "5554_BTN_Training"),
        (LessonOf.Merging, "5554_TAB_Mix", "5554_BTN_Mix"), (LessonOf.Places, "5554_TAB_Disposition", ""),
        (LessonOf.Gear, "5554_TAB_General", ""), (LessonOf.Growth, "5554_TAB_General", ""), (LessonOf.Adornment, "5554_TAB_General", ""),
    ];

    static readonly long[] TrainingLessons = [LessonOf.Training, LessonOf.Teaching];

    /// <summary>
    /// Highlights the next step of the last current lesson in the list. Without a lesson, that can be a free place, missing gear or a mission. While the window
    /// is disabled, nothing is highlighted.
    /// </summary>
    public static void QuestHighLightWindowTglStep(PnxWindow window)
    {
        DeHighLightControls(window);
        var step = Array.FindLast(All, one => Player.IsBusyWith(one.Lesson) && LessonNeeds.AreMet(one.Lesson));
        if (step.Tab is null && ArmyPointers.ShallPlace)
            step = All.First(one => one.Lesson == LessonOf.Places);
        else if (step.Tab is null && ArmyPointers.WhoLacksGear > 0)
            step = All.First(one => one.Lesson == LessonOf.Gear);
        else if (step.Tab is null && ReservePointers.Lesson is > 0 and var lesson)
            step = All.First(one => one.Lesson == lesson);
        var tab = step.Tab is null || window.IsResting ? null : window.GetControlByType<PnxToggle>(step.Tab);
        var isMarching = Player.IsEqualPosUniqOffenseID(Player.CurSelectedFormationID);
        CursorHints.Instance.IsDispositionTutorialUI = step.Lesson == LessonOf.Places && tab is { Visible: true, Value: true } && isMarching;
        FirstUseLessons.Instance.IsTutorialCmdMixUI = step.Lesson == LessonOf.Merging && tab is { Visible: true, Value: true };
        if (tab is not { Visible: true })
            return;
        if (step.Lesson == LessonOf.Merging && tab.Value && Merging.Instance is not { MixLeftCMDID: > 0, MixRightCMDID: > 0 })
        {
            PointAt(PartnerToMerge(window), GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LW);
            return;
        }
        if (TrainingLessons.Contains(step.Lesson) && tab.Value && SomebodyToTeach(window, isAway: step.Lesson == LessonOf.Training) is { } pupil)
        {
            PointAt(pupil, GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LW);
            return;
        }
        PointAt(!tab.Value ? tab : step.Lesson switch
        {
            // If the player has selected another formation, he closes the window. When he opens it again, the attacking one is selected.
            LessonOf.Places => isMarching ? FreePlace(window) : window.GetControl("5554_BTN_End"),
            LessonOf.Gear => NextToDress(window),
            LessonOf.Adornment => NextToAdorn(window),
            LessonOf.Growth => LineOf(window, TroopsWindow.PeopleTable, [.. ArmyPointers.WhoHasPoints])?.GetControl("5554_BTN_GeneralBuildUp"),
            _ => window.GetControlByType<PnxButton>(step.Button),
        }, step.Lesson);
    }

    /// <summary>Highlights a control, or the closing button of the bag if that covers the control.</summary>
    public static void PointAt(PnxControl? next, long lesson)
    {
        if (next != null && Gui.FindGUIWindow(BagWindow.Path) is { IsClosing: false } bag && !bag.CurViewPosition.Intersect(next.CurViewPosition).IsEmpty)
            Gui.HighLightControl(bag.GetControl("5202_BTN_End"), GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LW);
        else
            Gui.HighLightControl(next, lesson);
    }

    /// <summary>The next step for gear: the right tab, a commander in the formation who lacks something, the item, and the button that puts it on.</summary>
    static PnxControl? NextToDress(PnxWindow window)
    {
        if (CommanderGear.IsGemTab(window))
            return window.GetControl(CommanderGear.GearTab);
        var (chosenOne, bare) = (TroopsWindow.GetSelectedCommanderInCommanderListT(), ArmyPointers.WhoLacksGear);
        // Commanders outside the formation can wait.
        var things = bare == 0 || ArmyPointers.WhoFights().Contains(chosenOne) ? Dressing.ThingsFor(chosenOne).ToList() : [];
        if (things.Count == 0 && bare > 0)
            return LineOf(window, TroopsWindow.PeopleTable, [bare]);
        return window.GetSelectedItemInTable(CommanderGear.BagTable) is { KeyValue: > 0 and var chosen }
            && (things.Count == 0 || things.Contains(chosen)) ? window.GetControl("5554_BTN_Equip") : InBag(window, things);
    }

    /// <summary>The next step for gems: the tab, then a gem, then the button that puts it on.</summary>
    static PnxControl? NextToAdorn(PnxWindow window) => !CommanderGear.IsGemTab(window) ? window.GetControl(CommanderGear.GemTab)
        : window.GetSelectedItemInTable(CommanderGear.BagTable) is { KeyValue: > 0 } ? window.GetControl("5554_BTN_Equip")
        : InBag(window, [LessonNeeds.RoughRuby]);

    /// <summary>One of these items in the bag, or else the first one there.</summary>
    static PnxControl? InBag(PnxWindow window, IReadOnlyCollection<long> things)
    {
        var bag = window.GetControlByType<PnxTextureTable>(CommanderGear.BagTable);
        var line = bag?.IndexOf(IsMeant) >= 0 ? bag.TurnTo(IsMeant) : bag?.GetSlot(0);
        return line?.GetControl("5554_PIC_Item");

        bool IsMeant(SortingData thing) => things.Contains(thing.KeyValue);
    }

    /// <summary>The first row with one of these keys. The list scrolls there if it can; see <see cref="PnxSlotList.TurnTo"/>.</summary>
    public static PnxSlot? LineOf(PnxWindow window, string table, IReadOnlyCollection<long> keys) =>
        window.GetControlByType<PnxTextureTable>(table)?.TurnTo(line => keys.Contains(line.KeyValue));

    /// <summary>Called when a lesson has begun or ended.</summary>
    [OnVarChanged(_FIN_QUESTING_FLAG)]
    public static void RefreshTroopsLesson()
    {
        if (TroopsWindow.Window is { } window)
            QuestHighLightWindowTglStep(window);
    }

    /// <summary>Highlights the next step. If it stays out of view, the player is shown how to close the window.</summary>
    public static bool Show()
    {
        RefreshTroopsLesson();
        return Gui.IsHavingMouseLeftUI || WayOut.ComesFirst();
    }

    /// <summary>The commander for the next card, or the button for it if he is already selected; null if his row is out of view.</summary>
    static PnxControl? PartnerToMerge(PnxWindow window)
    {
        var partner = Merging.Instance.MergingOne is > 0 and var first
            ? ReservePointers.PartnerOf(CSCMDBasicInfo.Instance.GetCMDGrade(first)) : ReservePointers.FirstToMerge;
        return partner is null ? window.GetControl("5554_BTN_MixCancel")
            : partner.CMDID == TroopsWindow.GetSelectedCommanderInCommanderListT() ? window.GetControl("5554_BTN_MixSelect")
            : LineOf(window, TroopsWindow.PeopleTable, [partner.CMDID]);
    }

    /// <summary>
    /// The row of the commander who should learn; null if he is already selected. Training takes hours, so it is for a good commander outside the formation who
    /// is far behind. A lesson that takes no time is for one in the formation.
    /// </summary>
    static PnxSlot? SomebodyToTeach(PnxWindow window, bool isAway)
    {
        const long farBehind = 5;
        var pupil = Player.MyNation?.UsableCommanders.Where(one => Training.WhyNotTrain(one) is null && !Player.IsTraingingCMD(one.CMDID))
            .OrderBy(one => isAway ? Player.IsCMDInAllPos(one.CMDID) : !ArmyPointers.WhoFights().Contains(one.CMDID))
            .ThenBy(one => isAway && one.Level > Player.Level - farBehind)
            .ThenBy(one => isAway ? -one.Grade : one.Grade).ThenBy(one => one.Level).FirstOrDefault();
        return pupil is null || pupil.CMDID == TroopsWindow.GetSelectedCommanderInCommanderListT() ? null
            : LineOf(window, TroopsWindow.PeopleTable, [pupil.CMDID]);
    }

    /// <summary>
    /// The place to which the arrow leads the next commander: the best free one. If the formation is full, or a lesson wants him in the first line and that
    /// is full, he replaces another commander.
    /// </summary>
    public static PnxSlot? FreePlace(PnxWindow window)
    {
        if (ArmyPointers.WhomToPlace is not { } next || ArmyPointers.Marching is not { } formation)
            return null;
        var taken = BattlePlaces.All.Where(place => formation[(int)place - 1] is > 0 and var one && one != next.CMDID).ToList();
        var place = BattlePlaces.BestFree(ArmyPointers.Shoots(next), taken);
        if (taken.Count >= Player.GetDispositionMaxNumber() || (CursorHints.WhoIsAskedFor != null && BattlePlaces.Line(place) > 1))
            place = ArmyPointers.WantedRelief is var (_, tired) ? formation.PositionOf(tired.CMDID) + 1 : taken.MinBy(BattlePlaces.Line);
        return window.GetControlByType<PnxTextureTable>(Disposition.PlaceTable)?.GetSlot((int)place - 1);
    }
}
