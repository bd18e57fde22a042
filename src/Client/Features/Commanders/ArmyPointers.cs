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

    /// <summary>Whether a commander should be placed who isn't in the formation.</summary>
    public static bool ShallPlace => HasFreePlace || WantedRelief != null;

    /// <summary>Whether something is left to do in the window of commanders.</summary>
    /// <param name="ended">The id of a lesson that has just ended; 0 for none.</param>
    public static bool HasMoreToDo(long ended = 0) =>
        ShallPlace || WhoLacksGear > 0
        || ((ended == LessonOf.Growth || Player.HasLearned(LessonOf.Growth)) && LessonPointers.IsLed && WhoHasPoints.Any());

    /// <summary>Ranks commanders: the level, plus three for each star.</summary>
    public static long Worth(Commander commander) => commander.Level + LevelsPerStar * commander.Grade;

    /// <summary>
    /// The commander outside the formation who would be the best replacement, and the one whom he replaces; null for none. He has more stars and would be
    /// stronger with the other's gear. Commanders who shoot are only replaced by others who do.
    /// </summary>
    public static (Commander Fresh, Commander Tired)? Relief =>
        (from tired in WhoFights().Select(Player.GetCommander).OfType<Commander>()
         from fresh in Player.MyNation?.UsableCommanders ?? []
         where fresh.Grade > tired.Grade
             && (Shoots(fresh) == Shoots(tired) || (Shoots(fresh) && NobodyShoots))
             && !Player.IsCMDInAllPos(fresh.CMDID) && !Player.IsTraingingCMD(fresh.CMDID)
             && GearHandover.PowerOfHeir(tired, fresh) > tired.GetCount(ENUMLIST._FIN_ATTACK_POWER)
         orderby fresh.Grade - tired.Grade descending
         select ((Commander, Commander)?)(fresh, tired)).FirstOrDefault();

    static bool NobodyShoots => !WhoFights().Select(Player.GetCommander).OfType<Commander>().Any(Shoots);

    static bool Shoots(Commander commander) => Data.GetCSVIntData("Mos", "MOS_MIN_DIST", commander.GetCount(ENUMLIST._FIN_CUR_TMOS)) > 0;

    static bool ShallGrow => Player.IsBusyWith(LessonOf.Growth)
        || (LessonPointers.IsLed && Player.HasLearned(LessonOf.Growth)
            && (Defeats.Hurt || (Gui.IsOpened(TroopsWindow.Path) && !CurrentLessons.IsAboutCommanders)));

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
        if (!WhoHasPoints.Any())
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

    public static IEnumerable<long> WhoFights() =>
        Player.GetPlayerInfo(0).GetFormation(FormationType.OFFENSE) is { } places
            ? Enumerable.Range(0, FormationPos.Main).Select(place => places[place]).Where(one => one > 0)
            : [];

    /// <summary>The commanders in the formation who have points for growth.</summary>
    public static IEnumerable<long> WhoHasPoints => WhoFights().Where(HasPoints);

    static bool HasPoints(long commander) => Player.GetCommander(commander)?.GetCount(ENUMLIST._FIN_GROW_POINT) > 0;

    /// <summary>The step for the commander's weaker kind of attack. Points for it would be wasted, because he only uses the stronger one.</summary>
    static long LesserAttackOf(Commander commander) =>
        commander.GetCount(ENUMLIST._FIN_MOS_PATK) < commander.GetCount(ENUMLIST._FIN_MOS_TATK) ? StepsByUse[0] : StepsByUse[1];

    /// <summary>The button that adds all points to the value that has grown least; null without points.</summary>
    static PnxControl? BestStep(PnxWindow points) => Player.GetCommander(points.VarKeyValue) is { } commander && HasPoints(commander.CMDID)
        ? Lines(points, "5201_TXT_BildUp").Where(line => StepsByUse.Contains(line.Data.KeyValue) && line.Data.KeyValue != LesserAttackOf(commander))
            .OrderBy(line => commander.GetCount(CommanderGrowth.ValueOf(Data.Tables, line.Data.KeyValue)!.Value.Learnt))
            .ThenBy(line => Array.IndexOf(StepsByUse, line.Data.KeyValue))
            .Select(static line => line.GetControl("5201_BTN_PlusMax") is { Visible: true } all ? all : line.GetControl("5201_BTN_Plus"))
            .FirstOrDefault()
        : null;

    static IEnumerable<PnxSlot> Lines(PnxWindow? window, string table) =>
        window?.GetControlByType<PnxTextureTable>(table)?.SlotsInView.Where(static line => line.IsShown) ?? [];
}
