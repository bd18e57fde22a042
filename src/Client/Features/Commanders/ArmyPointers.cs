using Larkon.Client;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>Shows new players how to improve their army: a commander for a free place, gear from the bag, and growth after a defeat.</summary>
static class ArmyPointers
{
    /// <summary>The number of levels that one more star is worth.</summary>
    const long LevelsPerStar = 3;

    /// <summary>The steps of growth that improve attack (by arms, by ruse) and then the two defences.</summary>
    static readonly long[] StepsByUse = [2, 4, 1, 3];

    /// <summary>Whether the formation has a free place and there is a commander who could take it. The lessons about places come first.</summary>
    public static bool HasFreePlace => LessonPointers.IsLed && Player.HasLearned(LessonOf.Places) && !Player.IsBusyWith(LessonOf.Formation)
        && Player.IsUniquPositionInLackOfPersonnel() && Player.MyNation?.UsableCommanders.Any(one => !Player.IsCMDInAllPos(one.CMDID)) == true;

    /// <summary>
    /// The commander whom a new player should place, and the one whom he replaces; null for none. Between two battles nobody is replaced, except after a defeat
    /// or by a much better commander.
    /// </summary>
    public static (Commander Fresh, Commander Tired)? WantedRelief =>
        LessonPointers.IsLed && Player.HasLearned(LessonOf.Places) && Relief is var (fresh, tired)
        && (Defeats.Hurt || Player.CurBGMapState == BGMapState.BGMapS_MYCity || fresh.Grade > tired.Grade + 1) ? (fresh, tired) : null;

    /// <summary>Whether all commanders in the formation have reached the player's level. They can't rise further until he does.</summary>
    public static bool WaitForCastle => WhoFights().Select(Player.GetCommander).OfType<Commander>().All(one => one.Level >= Player.Level);

    /// <summary>
    /// Whether a commander should get a place in the formation now. One who replaces another spends his growth points first, so that the army's power
    /// doesn't fall.
    /// </summary>
    public static bool ShallPlace => HasFreePlace || (WantedRelief is var (fresh, _) && !ShallGrowFirst(fresh));

    /// <summary>Whether a commander has growth points to spend before he replaces another.</summary>
    public static bool ShallGrowFirst(Commander fresh) => Player.HasLearned(LessonOf.Growth) && HasPoints(fresh.CMDID);

    /// <summary>Whether something is left to do in the window of commanders.</summary>
    /// <param name="ended">The id of a lesson that has just ended; 0 for none.</param>
    public static bool HasMoreToDo(long ended = 0) =>
        ShallPlace || WhoLacksGear > 0
        || ((ended == LessonOf.Growth || Player.HasLearned(LessonOf.Growth)) && LessonPointers.IsLed && WhoHasPoints.Any());

    /// <summary>
    /// The commander to place next: the one that a lesson asks for, the best one without a place, or, in a full formation, the one who replaces another.
    /// </summary>
    public static Commander? WhomToPlace => CursorHints.WhoIsAskedFor ?? (HasFreePlace ? null : WantedRelief?.Fresh)
        ?? Player.MyNation?.UsableCommanders.Where(one => !WhoFights().Contains(one.CMDID)).MaxBy(Worth);

    /// <summary>Ranks commanders: the level, plus three for each star.</summary>
    public static long Worth(Commander commander) => commander.Level + LevelsPerStar * commander.Grade;

    /// <summary>
    /// A commander at home who should replace one in the formation: he has more stars and the same kind of troops, and will be stronger with the other's
    /// gear and all growth points spent. Null if there is none.
    /// </summary>
    public static (Commander Fresh, Commander Tired)? Relief =>
        (from tired in WhoFights().Select(Player.GetCommander).OfType<Commander>()
         from fresh in Player.MyNation?.UsableCommanders ?? []
         where fresh.Grade > tired.Grade
             && Shoots(fresh) == Shoots(tired) && !IsMisplaced(fresh, Marching!.PositionOf(tired.CMDID))
             && !Player.IsCMDInAllPos(fresh.CMDID) && !Player.IsTraingingCMD(fresh.CMDID)
             && GearHandover.PowerOfHeir(tired, fresh) > tired.GetCount(ENUMLIST._FIN_ATTACK_POWER)
         orderby fresh.Grade - tired.Grade descending
         select ((Commander, Commander)?)(fresh, tired)).FirstOrDefault();

    /// <summary>Whether commanders share a row while another row is empty, or one of them has a place that doesn't suit his troops.</summary>
    public static bool IsBadlyPlaced
    {
        get
        {
            var people = WhoFights().Select(Player.GetCommander).OfType<Commander>().Select(one => (Commander: one, Place: Marching!.PositionOf(one.CMDID))).ToList();
            return people.DistinctBy(one => BattlePlaces.Row(one.Place + 1)).Count() < Math.Min(people.Count, BattlePlaces.Rows)
                || people.Exists(one => IsMisplaced(one.Commander, one.Place));
        }
    }

    static bool IsMisplaced(Commander commander, int place) => Disposition.WarningOf(commander.GetCount(ENUMLIST._FIN_CUR_TMOS), place) != null;

    public static bool Shoots(Commander commander) => CommanderRules.Shoots(Data.Tables, commander.GetCount(ENUMLIST._FIN_CUR_TMOS));

    public static bool UsesRuses(Commander commander) => CommanderRules.UsesRuses(Data.Tables, commander.GetCount(ENUMLIST._FIN_CUR_TMOS));

    static bool ShallGrow => Player.IsBusyWith(LessonOf.Growth)
        || (LessonPointers.IsLed && Player.HasLearned(LessonOf.Growth)
            && (Defeats.Hurt || WantedRelief != null || (Gui.IsOpened(TroopsWindow.Path) && !CurrentLessons.IsAboutCommanders)));

    /// <summary>The first commander in the formation who could wear something better from the bag; 0 for none, or before the lesson about gear.</summary>
    public static long WhoLacksGear => KnowsGear ? WhoFights().FirstOrDefault(one => Dressing.ThingsFor(one).Any()) : 0;

    public static bool KnowsGear => LessonPointers.IsLed && Player.HasLearned(LessonOf.Gear);

    /// <summary>Whether the player shall put on gear now: at his castle, and elsewhere only after a defeat.</summary>
    static bool ShallDress => (Player.CurBGMapState == BGMapState.BGMapS_MYCity || Defeats.Hurt) && WhoLacksGear > 0;

    /// <summary>Highlights the best step of growth, or the closing button if no points are left.</summary>
    /// <returns>Whether something is highlighted.</returns>
    public static bool ShowGrowth()
    {
        if (Gui.FindGUIWindow(BuildUpWindow.Path) is not { IsClosing: false } points || !(LessonPointers.IsLed || ShallGrow))
            return false;
        Gui.HighLightControl(BestStep(points) ?? points.GetControl("5201_BTN_Close"), GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LW);
        if (!WhoHasPoints.Any() && WantedRelief is null)
            WayOut.LeaveWhenDone(TroopsWindow.Path);
        return true;
    }

    /// <returns>Whether something is highlighted.</returns>
    public static bool Show()
    {
        if (!ShallPlace && !ShallDress && !(ShallGrow && WhoHasPoints.Any()))
            return false;
        if (!Gui.IsOpened(TroopsWindow.Path))
            return PhoneGuidance.PointAtBar("5115_WIN_General", "5115_BTN_HUDBOTTOM_General");
        if (ShallPlace || WhoLacksGear > 0)
        {
            TroopsLessons.RefreshTroopsLesson();
            return true;
        }
        var line = TroopsLessons.LineOf(Gui.FindGUIWindow(TroopsWindow.Path)!, TroopsWindow.PeopleTable, [.. WhoHasPoints]);
        TroopsLessons.PointAt(line?.GetControl("5554_BTN_GeneralBuildUp"), GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LS);
        return true;
    }

    /// <summary>Leads to a button of a building: first to the castle, then to the building, then to the button.</summary>
    public static void PointInto(long building, string button)
    {
        if (WayOut.ComesFirst(BuildingWindow.Path))
            return;
        if (Player.CurBGMapState != BGMapState.BGMapS_MYCity)
            MapButtons.PointAt(BGMapState.BGMapS_MYCity);
        else if (Gui.FindGUIWindow(BuildingWindow.Path) is { IsClosing: false } window)
        {
            var next = window.GetControl(window.VarKeyValue == building ? button : "5129_BTN_BuildingEnd");
            Gui.HighLightControl(next, GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LW);
        }
        else if (!MapArrows.IsHavingArrowBtns() && MissionOffers.Instance.IsPossibleAttatchSpriteArrow())
            MapArrows.PointAt(BuildingGoals.ArrowTo(building));
    }

    /// <summary>The formation that the player attacks with.</summary>
    public static FormationPos? Marching => Player.GetPlayerInfo(0).GetFormation(FormationType.OFFENSE);

    public static IEnumerable<long> WhoFights() => Marching?.Commanders(FormationPos.Main) ?? [];

    /// <summary>The commanders with growth points among those in the formation and the one who is about to join it.</summary>
    public static IEnumerable<long> WhoHasPoints => WhoFights().Append(WantedRelief?.Fresh.CMDID ?? 0).Where(HasPoints);

    static bool HasPoints(long commander) => Player.GetCommander(commander)?.GetCount(ENUMLIST._FIN_GROW_POINT) > 0;

    /// <summary>The step for the kind of attack that the commander doesn't use. Points for it would be wasted.</summary>
    static long UnusedAttackOf(Commander commander) => UsesRuses(commander) ? StepsByUse[0] : StepsByUse[1];

    /// <summary>The button that adds all points to the value that has grown least; null without points.</summary>
    static PnxControl? BestStep(PnxWindow points) => Player.GetCommander(points.VarKeyValue) is { } commander && HasPoints(commander.CMDID)
        ? Lines(points, "5201_TXT_BildUp").Where(line => StepsByUse.Contains(line.Data.KeyValue) && line.Data.KeyValue != UnusedAttackOf(commander))
            .OrderBy(line => commander.GetCount(CommanderGrowth.ValueOf(Data.Tables, line.Data.KeyValue)!.Value.Learnt))
            .ThenBy(line => Array.IndexOf(StepsByUse, line.Data.KeyValue))
            .Select(static line => line.GetControl("5201_BTN_PlusMax") is { Visible: true } all ? all : line.GetControl("5201_BTN_Plus"))
            .FirstOrDefault()
        : null;

    static IEnumerable<PnxSlot> Lines(PnxWindow? window, string table) =>
        window?.GetControlByType<PnxTextureTable>(table)?.SlotsInView.Where(static line => line.IsShown) ?? [];
}
