using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>Lessons about commanders point at the tab that a new lord needs, and once he is there at what he has to use.</summary>
public sealed partial class GUIManager
{
    /// <summary>The last lesson of the list that goes on is the one that counts. Without one, a free place does, or somebody better at home.</summary>
    void QuestHighLightWindowTglStep(PnxWindow window)
    {
        DeHighLightControls(window);
        var step = Array.FindLast(TroopsLessons.All, one => IsGoingOn(one.Lesson) && LessonPrices.CanBePaid(one.Lesson));
        if (step.Tab is null && ArmyPointers.ShallPlace)
            step = TroopsLessons.All.First(one => one.Lesson == TroopsLessons.Places);
        else if (step.Tab is null && ArmyPointers.WhoLacksGear > 0)
            step = TroopsLessons.All.First(one => one.Lesson == LessonOfGear);
        var tab = step.Tab is null ? null : window.GetControlByType<PnxToggle>(step.Tab);
        IsDispositionTutorialUI = step.Lesson == TroopsLessons.Places && tab is { Visible: true, Value: true };
        IsTutorialCmdMixUI = step.Lesson == TroopsLessons.Merge && tab is { Visible: true, Value: true };
        if (tab is not { Visible: true })
            return;
        if (step.Lesson == TroopsLessons.Merge && tab.Value && PartnerToMerge(window) is { } partner)
        {
            HighLightControl(partner, GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LW);
            return;
        }
        if (TroopsLessons.Training.Contains(step.Lesson) && tab.Value && SomebodyToTeach(window, isAway: step.Lesson == TroopsLessons.SixHours) is { } pupil)
        {
            HighLightControl(pupil, GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LW);
            return;
        }
        HighLightControl(!tab.Value ? tab : step.Lesson switch
        {
            TroopsLessons.Places => FreePlace(window),
            LessonOfGear => NextToDress(window),
            LessonOfGrowth => window.GetControlByType<PnxTextureTable>(CommanderTable)?.GetSlot(0)?.GetControlByType<PnxButton>("5554_BTN_GeneralBuildUp"),
            _ => window.GetControlByType<PnxButton>(step.Button),
        }, step.Lesson);
    }

    /// <summary>Somebody who marches along and lacks something, then what he lacks, then the button that puts it on.</summary>
    PnxControl? NextToDress(PnxWindow window)
    {
        var (chosenOne, bare) = (GetSelectedCommanderInCommanderListT(), ArmyPointers.WhoLacksGear);
        // Whoever stays at home can wait.
        var things = bare == 0 || ArmyPointers.WhoFights().Contains(chosenOne) ? ThingsFor(chosenOne).ToList() : [];
        if (things.Count == 0 && bare > 0)
            return LineOf(CommanderTable, [bare]);
        return window.GetSelectedItemInTable(BagTable) is { KeyValue: > 0 and var chosen } && (things.Count == 0 || things.Contains(chosen))
            ? window.GetControlByType<PnxButton>("5554_BTN_Equip")
            : (LineOf(BagTable, things) ?? window.GetControlByType<PnxTextureTable>(BagTable)?.GetSlot(0))?.GetControlByType<PnxDrawTexture>("5554_PIC_Item");

        PnxSlot? LineOf(string table, List<long> keys)
        {
            if (window.GetControlByType<PnxTextureTable>(table) is not { } list
                || Enumerable.Range(0, list.SlotCount).Cast<int?>().FirstOrDefault(index => list.GetSortData(index!.Value) is { KeyValue: var key } && keys.Contains(key)) is not { } found)
                return null;
            list.ScrollTo(found);
            return list.GetSlot(found);
        }
    }

    /// <summary>A lesson has begun or is learned.</summary>
    [OnVarChanged(_FIN_QUESTING_FLAG)]
    internal void RefreshTroopsLesson()
    {
        if (TroopsWindow is { } window)
            QuestHighLightWindowTglStep(window);
    }

    /// <summary>Who could lie on the next card: somebody free with as many stars as somebody else. Nobody when both cards are taken.</summary>
    PnxSlot? PartnerToMerge(PnxWindow window)
    {
        if ((MixLeftCMDID > 0 && MixRightCMDID > 0) || window.GetControlByType<PnxTextureTable>(CommanderTable) is not { } list)
            return null;
        var free = Enumerable.Range(0, list.SlotCount).Select(list.GetSlot).OfType<PnxSlot>()
            .Where(line => HighlightFrame.IsInView(line) && line is { IsShown: true, Data.KeyValue: > 0 and var id } && !IsAlreadyAddedOnMix(id) && !Player.IsCMDInAllPos(id) && !Player.IsTraingingCMD(id)
                && Player.GetCommander(id) is { IsEquipedItem: false })
            .GroupBy(line => Player.GetCommander(line.Data.KeyValue)!.Grade);
        return (MergingOne > 0 ? free.FirstOrDefault(stars => stars.Key == CSCMDBasicInfo.Instance.GetCMDGrade(MergingOne)) : free.FirstOrDefault(stars => stars.Count() > 1))?.First();
    }

    /// <summary>
    /// Who should learn, unless he is chosen already. Whoever is away for it can't march: that is the weakest of those who don't. A lesson that takes no time is
    /// for somebody who does.
    /// </summary>
    PnxSlot? SomebodyToTeach(PnxWindow window, bool isAway)
    {
        if (window.GetControlByType<PnxTextureTable>(CommanderTable) is not { } list)
            return null;
        var pupil = Enumerable.Range(0, list.SlotCount).Select(list.GetSlot).OfType<PnxSlot>()
            .Where(line => HighlightFrame.IsInView(line) && line.IsShown && Player.GetCommander(line.Data.KeyValue) is { } commander && WhyNotTrain(commander) is null)
            .OrderBy(line => Player.IsCMDInAllPos(line.Data.KeyValue) == isAway).ThenBy(line => Player.GetCommander(line.Data.KeyValue)!.Grade)
            .ThenBy(line => Player.GetCommander(line.Data.KeyValue)!.Level).FirstOrDefault();
        return pupil?.Data.KeyValue == GetSelectedCommanderInCommanderListT() ? null : pupil;
    }

    /// <summary>The best free place for whoever is to be placed next: the middle of the front, unless his troops shoot. Without one, that of whom he relieves.</summary>
    static PnxSlot? FreePlace(PnxWindow window)
    {
        if (window.GetControlByType<PnxTextureTable>(PlaceTable) is not { } places)
            return null;
        if (WhoIsAskedFor is { } asked)
            return PlaceInFront(places, asked.CMDID);
        if (!ArmyPointers.HasFreePlace && ArmyPointers.WantedRelief is var (_, tired))
            return Enumerable.Range(0, places.SlotCount).Select(places.GetSlot).FirstOrDefault(place => place?.Data.KeyValue == tired.CMDID);
        var troops = WithoutPlace(window) is { } next ? Player.GetPlayerData(next.Data.KeyValue, _FIN_CUR_TMOS) : 0;
        return TroopsLessons.PlacesInOrder.OrderBy(place => WarningOf(troops, place) != null).Select(places.GetSlot).FirstOrDefault(place => place?.Data.KeyValue == 0);
    }

    /// <summary>The middle of the front. In a full formation somebody else has to make room first.</summary>
    static PnxSlot? PlaceInFront(PnxTextureTable places, long commander)
    {
        var inOrder = TroopsLessons.PlacesInOrder.Select(places.GetSlot).OfType<PnxSlot>().ToList();
        var hasRoom = Player.IsUniquPositionInLackOfPersonnel() || inOrder.Exists(place => place.Data.KeyValue == commander);
        return hasRoom ? inOrder.FirstOrDefault() : inOrder.Find(place => place.Data.KeyValue > 0);
    }
}

file static class TroopsLessons
{
    public const long Merge = 29;
    public const long Places = 22;

    public const long SixHours = 41;

    public static readonly long[] Training = [SixHours, 43];

    public static readonly int[] PlacesInOrder = [5, 2, 8, 4, 3, 1, 7, 0, 6];

    public static readonly (long Lesson, string Tab, string Button)[] All =
    [
        (43, "5554_TAB_Training", "5554_BTN_FameTraining"), (SixHours, "5554_TAB_Training", "5554_BTN_Training"), (Merge, "5554_TAB_Mix", "5554_BTN_Mix"),
        (Places, "5554_TAB_Disposition", ""), (GUIManager.LessonOfGear, "5554_TAB_General", ""), (145, "5554_TAB_General", ""),
    ];
}
