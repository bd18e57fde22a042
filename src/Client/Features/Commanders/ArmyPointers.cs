using Larkon.Client;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>Shows young lords what makes their army stronger: soldiers, somebody for an empty place, gear that lies in the bag and, after a defeat, growth.</summary>
static class ArmyPointers
{
    /// <summary>What growth is best for: attack, by arms or by ruses, then the two defences.</summary>
    static readonly long[] StepsByUse = [2, 4, 1, 3];

    /// <summary>Whether somebody could march along who does not. The lessons about places come first.</summary>
    public static bool HasFreePlace => LessonPointers.IsLed && HasLearned(LessonOf.Places) && !IsGoingOn(LessonOf.Formation)
        && Player.IsUniquPositionInLackOfPersonnel() && Player.MyNation?.UsableCommanders.Any(one => !Player.IsCMDInAllPos(one.CMDID)) == true;

    /// <summary>
    /// Whom a young lord should place, and instead of whom. Nobody changes between two battles, unless the last one was lost, or somebody much better has joined.
    /// </summary>
    public static (Commander Fresh, Commander Tired)? WantedRelief =>
        LessonPointers.IsLed && HasLearned(LessonOf.Places) && Relief is var (fresh, tired)
        && (Defeats.Hurt || Player.CurBGMapState == BGMapState.BGMapS_MYCity || fresh.Grade > tired.Grade + 1) ? (fresh, tired) : null;

    /// <summary>Whether nobody who marches along can learn any more before the castle has grown.</summary>
    public static bool WaitForCastle => WhoFights().Select(Player.GetCommander).OfType<Commander>().All(one => one.Level >= Player.Level);

    /// <summary>Whether somebody is to be placed who does not march along.</summary>
    public static bool ShallPlace => HasFreePlace || WantedRelief != null;

    /// <summary>Whether something is left to do in the window of commanders.</summary>
    /// <param name="ended">A lesson that has ended just now.</param>
    public static bool HasMoreToDo(long ended = 0) =>
        ShallPlace || WhoLacksGear > 0 || ((ended == LessonOf.Growth || HasLearned(LessonOf.Growth)) && LessonPointers.IsLed && WhoFights().Any(HasPoints));

    /// <summary>So few don't make a troop.</summary>
    const long Handful = 100;

    static bool AreBarracksEmpty => Player.GetPlayerData(0, ENUMLIST._FIN_PC_TROOPS) < Handful;

    /// <summary>Whether the barracks are empty, and somebody could be called up.</summary>
    public static bool HasNoSoldiers => LessonPointers.IsLed && HasLearned(LessonOf.Barracks)
        && AreBarracksEmpty && Player.PossibleCallUpCount > 0;

    /// <summary>Whether the barracks are empty, whatever could be done about it. Nobody is led into a battle then.</summary>
    public static bool IsTired => Player.Level >= BarracksRules.FirstLevel && AreBarracksEmpty;

    /// <summary>Whether there are soldiers and orders for a battle of the campaign.</summary>
    public static bool MayMarch => !IsTired && !SpentOrders.AreSpent;

    /// <summary>Nobody goes to the barracks for fewer.</summary>
    const long Company = 500;

    /// <summary>Whether a mission asks for soldiers, and there is room and food for some.</summary>
    static bool IsAskedForSoldiers => LessonPointers.IsLed && Player.CurBGMapState == BGMapState.BGMapS_MYCity
        && MissionTexts.IsAskedFor(Deed.CallUpSoldiers) && Player.PossibleCallUpCount >= Company;

    /// <summary>So many levels are soon caught up with by somebody with one star more.</summary>
    const long LevelsBehind = 3;

    /// <summary>How good somebody is or soon will be, in levels.</summary>
    public static long Worth(Commander commander) => commander.Level + LevelsBehind * commander.Grade;

    /// <summary>
    /// A muster costs nothing: whoever is at home holds one when there is room for all who come, and whoever has neither soldiers nor food comes home for it,
    /// if the barracks are large enough for one.
    /// </summary>
    static bool ShallMuster => LessonPointers.IsLed && HasLearned(LessonOf.Barracks) && Player.GetPlayerData(0, ENUMLIST._FIN_PC_SELF_CALL_UP_LEFT) > 0
        && Player.MyNation?.UserCommands[GameConstants.SELFCALLUP_TimeLine_UNIQUEID + 1] is not { IsLeftTime: true }
        && (AreBarracksEmpty && Player.PossibleCallUpCount <= 0
            ? CanHoldMuster || BuildingUpgrades.MayRise(GlobalVar.CallUPBuildingID)
            : CanHoldMuster && Player.CurBGMapState == BGMapState.BGMapS_MYCity && BarracksRules.Missing(Data.Tables, Player) >= Player.MaxSelfCallUpCount);

    static bool CanHoldMuster => Player.GetBuildingLV(GlobalVar.CallUPBuildingID) >= Data.GetCSVIntData("BldBase", "BLD_MENU_REQ_2", GlobalVar.CallUPBuildingID);

    /// <summary>
    /// Somebody at home who could do better in the place of one who marches along: with more stars, hardly less learned, and as near to
    /// the enemy, unless nobody shoots yet; none when the best march already.
    /// </summary>
    public static (Commander Fresh, Commander Tired)? Relief =>
        (from tired in WhoFights().Select(Player.GetCommander).OfType<Commander>()
         from fresh in Player.MyNation?.UsableCommanders ?? []
         where fresh.Grade > tired.Grade && Worth(fresh) >= Worth(tired)
             && (Shoots(fresh) == Shoots(tired) || (Shoots(fresh) && NobodyShoots)) && !Player.IsCMDInAllPos(fresh.CMDID) && !Player.IsTraingingCMD(fresh.CMDID)
         orderby fresh.Grade - tired.Grade descending
         select ((Commander, Commander)?)(fresh, tired)).FirstOrDefault();

    static bool NobodyShoots => !WhoFights().Select(Player.GetCommander).OfType<Commander>().Any(Shoots);

    static bool Shoots(Commander commander) => Data.GetCSVIntData("Mos", "MOS_MIN_DIST", commander.GetCount(ENUMLIST._FIN_CUR_TMOS)) > 0;

    static bool ShallGrow => IsGoingOn(LessonOf.Growth)
        || (LessonPointers.IsLed && HasLearned(LessonOf.Growth) && (Defeats.Hurt || (Gui.IsOpened(TroopsWindow.Path) && !CurrentLessons.IsAboutCommanders)));

    /// <summary>Who marches along and could wear something from the bag, or something better; 0 when everybody is dressed, or has yet to learn how.</summary>
    public static long WhoLacksGear => KnowsGear ? WhoFights().FirstOrDefault(one => Dressing.ThingsFor(one).Any()) : 0;

    public static bool KnowsGear => LessonPointers.IsLed && HasLearned(LessonOf.Gear);

    /// <summary>Nobody changes between two battles, unless the last one was lost.</summary>
    static bool ShallDress => (Player.CurBGMapState == BGMapState.BGMapS_MYCity || Defeats.Hurt) && WhoLacksGear > 0;

    /// <summary>Without soldiers nothing else can be won.</summary>
    /// <returns>Whether there was something to point at.</returns>
    public static bool ShowBarracks()
    {
        if ((HasNoSoldiers || IsAskedForSoldiers) && !ShallMuster)
        {
            PointAtBarracks();
            return true;
        }
        if (ShallMuster)
        {
            if (Gui.FindGUIWindow(BarracksWindow.MusterPath) is { IsClosing: false } muster)
                Gui.HighLightControl(muster.GetControl("5391_BTN_Confirm"), GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LW);
            else
                PointInto(GlobalVar.CallUPBuildingID, CanHoldMuster ? "5129_BTN_Unsettled2" : BuildingGoals.PromotionButton);
            return true;
        }
        return false;
    }

    /// <returns>Whether there was something to point at.</returns>
    public static bool Show()
    {
        if (Gui.FindGUIWindow(BuildUpWindow.Path) is { IsClosing: false } points && ShallGrow)
        {
            Gui.HighLightControl(BestStep(points) ?? points.GetControl("5201_BTN_Close"), GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LW);
            if (!WhoFights().Any(HasPoints))
                WayOut.LeaveWhenDone(TroopsWindow.Path);
            return true;
        }
        if (!ShallPlace && !ShallDress && !(ShallGrow && WhoFights().Any(HasPoints)))
            return false;
        if (!Gui.IsOpened(TroopsWindow.Path))
            return PhoneGuidance.PointAtBar("5115_WIN_General", "5115_BTN_HUDBOTTOM_General");
        if (!ShallPlace && WhoLacksGear == 0)
            Gui.HighLightControl(TroopsLessons.LineOf(Gui.FindGUIWindow(TroopsWindow.Path)!, CommanderList.CommanderTable, [.. WhoFights().Where(HasPoints)])?.GetControl("5554_BTN_GeneralBuildUp"), GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LS);
        else
            TroopsLessons.RefreshTroopsLesson();
        return true;
    }

    /// <summary>Whoever is in a trial calls them up from there.</summary>
    public static void PointAtBarracks()
    {
        if (Gui.FindGUIWindow(BarracksWindow.BarracksPath) is { IsClosing: false } barracks)
            Gui.HighLightControl(barracks.GetControl("5390_BTN_Confirm") is { Enabled: true } call ? call : barracks.GetControl("5390_BTN_Max"), GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LW);
        else if (Gui.FindControl<PnxButton>(DungeonWindows.HudPath("5533_WIN_Reservist"), "5533_BTN_Reservist") is { } call)
            Gui.HighLightControl(call, GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LW);
        else
            PointInto(GlobalVar.CallUPBuildingID, "5129_BTN_Unsettled1");
    }

    /// <summary>The way to something that is done in a building: into the castle, to the house, and there to the button.</summary>
    public static void PointInto(long building, string button)
    {
        if (WayOut.ComesFirst(BuildingWindow.Path))
            return;
        if (Player.CurBGMapState != BGMapState.BGMapS_MYCity)
            MapButtons.PointAt(BGMapState.BGMapS_MYCity);
        else if (Gui.FindGUIWindow(BuildingWindow.Path) is { IsClosing: false } window)
            Gui.HighLightControl(window.GetControl(window.VarKeyValue == building ? button : "5129_BTN_BuildingEnd"), GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LW);
        else if (!MapArrows.IsHavingArrowBtns() && MissionOffers.Instance.IsPossibleAttatchSpriteArrow())
            MapArrows.PointAt(BuildingGoals.ArrowTo(building));
    }

    public static IEnumerable<long> WhoFights() =>
        Player.GetPlayerInfo(0).GetFormation(FormationType.OFFENSE) is { } places ? Enumerable.Range(0, FormationPos.Main).Select(place => places[place]).Where(one => one > 0) : [];

    static bool HasPoints(long commander) => Player.GetCommander(commander)?.GetCount(ENUMLIST._FIN_GROW_POINT) > 0;

    /// <summary>Archers could learn both ways to attack, and fight in one.</summary>
    static long LesserAttackOf(Commander commander) => commander.GetCount(ENUMLIST._FIN_MOS_PATK) < commander.GetCount(ENUMLIST._FIN_MOS_TATK) ? StepsByUse[0] : StepsByUse[1];

    /// <summary>All that is left goes into the value that has had least.</summary>
    static PnxControl? BestStep(PnxWindow points) => Player.GetCommander(points.VarKeyValue) is { } commander && HasPoints(commander.CMDID)
        ? Lines(points, "5201_TXT_BildUp").Where(line => StepsByUse.Contains(line.Data.KeyValue) && line.Data.KeyValue != LesserAttackOf(commander))
            .OrderBy(line => commander.GetCount(CommanderGrowth.ValueOf(Data.Tables, line.Data.KeyValue)!.Value.Learnt)).ThenBy(line => Array.IndexOf(StepsByUse, line.Data.KeyValue))
            .Select(static line => line.GetControl("5201_BTN_PlusMax") is { Visible: true } all ? all : line.GetControl("5201_BTN_Plus")).FirstOrDefault()
        : null;

    static IEnumerable<PnxSlot> Lines(PnxWindow? window, string table) =>
        window?.GetControlByType<PnxTextureTable>(table)?.SlotsInView.Where(static line => line.IsShown) ?? [];
}
