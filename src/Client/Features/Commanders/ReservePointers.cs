using Larkon.Client;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>Helps new players with missions for commanders outside the formation: hiring guests of the tavern, merging, and training.</summary>
static class ReservePointers
{
    /// <summary>A guest may cost at most a twentieth of the player's silver.</summary>
    const long PartOfPurse = 20;

    /// <summary>The lesson that has explained what a mission asks for now; 0 for none, or if no commander is free for it.</summary>
    public static long Lesson
    {
        get
        {
            if (!LessonPointers.IsLed)
                return 0;
            var shallMerge = MissionTexts.IsAskedFor(Deed.MergeCommanders) || (MissionTexts.IsAskedFor(Deed.HireCommander) && !HasBed);
            if (shallMerge && CanMerge)
                return LessonOf.Merging;
            return MissionTexts.IsAskedFor(Deed.TrainCommander) && CanTrain ? LessonOf.Training : 0;
        }
    }

    /// <summary>Whether two commanders are on the cards already, or could be. Those in a formation or in training don't count.</summary>
    public static bool CanMerge => Merging.Instance is { MixLeftCMDID: > 0, MixRightCMDID: > 0 }
        || (Merging.Instance.MergingOne is > 0 and var first && PartnerOf(CSCMDBasicInfo.Instance.GetCMDGrade(first)) != null)
        || FirstToMerge != null;

    /// <summary>
    /// The first of two commanders to merge; null if there are no two with the same number of stars. He has the highest level, which the new commander keeps.
    /// </summary>
    public static Commander? FirstToMerge => Idle
        .Where(Player.MyNation!.IsMixable).GroupBy(one => one.Grade).Where(equals => equals.Count() > 1).MaxBy(equals => equals.Key)
        ?.MinBy(one => (IsWantedInCouncil(one), -one.Level));

    /// <summary>The commander to merge with one who is already on a card; null for none.</summary>
    public static Commander? PartnerOf(long stars) =>
        Idle.Where(one => one.Grade == stars && Player.MyNation!.IsMixable(one)).MinBy(one => (IsWantedInCouncil(one), one.Level));

    static bool IsWantedInCouncil(Commander one) => Data.IsContains_GaResoutionMaterial(one.OriginCMDID);

    static IEnumerable<Commander> Idle =>
        Player.MyNation?.UsableCommanders.Where(one => !Player.IsCMDInAllPos(one.CMDID) && !Player.IsTraingingCMD(one.CMDID)) ?? [];

    public static bool IsAnybodyIdle => Idle.Any();

    public static bool CanTrain => CoolTimes.GetCurTrainingCount() < Player.Amount(ENUMLIST._FIN_PC_TRAING_SLOT_COUNT)
        && Idle.Any(one => Training.WhyNotTrain(one) is null);

    /// <summary>Whether a mission needs a guest: he is to be hired, or there are no two commanders to merge.</summary>
    static bool NeedsGuest => (MissionTexts.IsAskedFor(Deed.HireCommander) || (MissionTexts.IsAskedFor(Deed.MergeCommanders) && FirstToMerge is null))
        && HasBed && (BestGuest > 0 || PubWindow.IsTavernVisitFree);

    public static bool HasBed => Player.Amount(ENUMLIST._FIN_PC_MAX_CMDSLOT) > (Player.MyNation?.CommanderCount ?? 0);

    /// <summary>The affordable guest with the most stars; 0 for none.</summary>
    static long BestGuest => PubWindow.Guests
        .Where(static guest => Player.GetReqSilverOnTavern(guest) * PartOfPurse <= Player.Amount(ENUMLIST._FIN_PC_SILVER))
        .OrderByDescending(static guest => Player.GetCommander(guest)?.Grade).FirstOrDefault();

    /// <returns>Whether something is highlighted.</returns>
    public static bool Show()
    {
        if (Player.CurBGMapState != BGMapState.BGMapS_MYCity || !(Player.HasLearned(LessonOf.Merging) || Player.IsBusyWith(LessonOf.Merging)))
            return false;
        if (Lesson > 0 && !Gui.IsOpened(TroopsWindow.Path))
            return PhoneGuidance.PointAtBar("5115_WIN_General", "5115_BTN_HUDBOTTOM_General");
        if (Lesson > 0)
            TroopsLessons.RefreshTroopsLesson();
        else if (!NeedsGuest)
            return MissionTexts.IsAskedFor(Deed.HireCommander) && Gui.IsOpened(PubWindow.Path) && WayOut.Leave(PubWindow.Path);
        else if (Gui.FindGUIWindow(PubWindow.Path) is { IsClosing: false } tavern)
            Gui.HighLightControl(
                HireButton(tavern) ?? tavern.GetControl("5555_BTN_FreeInitializationVisit"), GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LW);
        else if (Gui.IsOpened(TroopsWindow.Path))
            return WayOut.Leave(TroopsWindow.Path);
        else
            ArmyPointers.PointInto(GlobalVar.TavernBuildingID, "5129_BTN_Unsettled1");
        return true;
    }

    static PnxControl? HireButton(PnxWindow tavern) => BestGuest is not (> 0 and var guest) ? null
        : tavern.GetControlByType<PnxTextureTable>("5555_TXT_PubSlot")?.SlotsInView.FirstOrDefault(seat =>
            seat.Data.KeyValue == guest)?.GetControl("5555_BTN_Promotion");
}
