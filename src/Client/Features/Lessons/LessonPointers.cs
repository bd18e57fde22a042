using Larkon.Client;
using static Larkon.Shared.GameConstants;
using static ZPGUIManager.GUIManager;
using static ZPGUIManager.MissionTexts;
using static ZPGUIManager.WindowPaths;

namespace ZPGUIManager;

/// <summary>
/// Shows new lords what to do next: a control on the screen, or something on the map. All that they can be led to stands in one list, the
/// most urgent first. The first that applies and finds something to point at is shown.
/// </summary>
static class LessonPointers
{
    /// <summary>Until this level a lord is told what to do next when no lesson does.</summary>
    public const long LedUntil = 30;

    /// <summary>By then the missions of somebody who comes in are known.</summary>
    const int SecondsToArrive = 4;

    /// <summary>In the castle, when nobody has asked for anything there.</summary>
    static readonly Lead[] AtHome =
    [
        new(() => IsCalledToWar, () => PointAtMap(BGMapState.BGMapS_Scenario)),
        new(() => BuildingUpgrades.MayRise(MainBuildingID), () => PointAtUpgrade() || PointAt(CastleSigns.MainBuildingArrow)),
        new(() => RaisableGoal > 0, () => PointAt(BuildingGoals.ArrowTo(RaisableGoal))),
        new(() => BuildingGoals.Neglected > 0, () => PointAt(BuildingGoals.ArrowTo(BuildingGoals.Neglected))),
        new(() => BarracksPointers.MayMarch && !Defeats.IsDone && CSLocalMapViewController.IsRoadOpen, () => PointAtMap(BGMapState.BGMapS_Scenario)),
        new(() => DailyGift.HasGift, () => Frame(Gui.FindControl<PnxControl>(DailyGift.Path, "5106_BTN_Event"), CONST_TUTORIAL_TEMPQUESTID_LW)),
        new(() => IsWorthGold, PointAtTaxes),
        new(() => true, Pastimes.Show),
    ];

    /// <summary>On every map.</summary>
    static readonly Lead[] Leads =
    [
        // Nothing can be learned where all realms meet.
        new(() => CSGlobalGameServerInfo.Instance.IsOnShareServer, PointHome),
        new(() => CountryLesson.IsChoosing, () => true),
        // An arrow of its own hangs over the gallery into which he shall go.
        new(() => Player.CurBGMapState == BGMapState.BGMapS_Jewel_Nation && Player.IsBusyWith(LessonOf.Mine), () => true),
        // Everything else waits while points are given out.
        new(() => BuildUpWindow.IsGrowing, ArmyPointers.ShowGrowth),
        new(() => IsLed && Gui.IsOpened(CollectWindow.Path), PointAtPurse),
        new(() => IsLed && Gui.IsOpened(StoreWindow.Path), StorePointers.Show),
        new(() => IsLed, () => Frame(Privileges.NextToLearn(), CONST_TUTORIAL_TEMPQUESTID_LW)),
        new(() => IsLed && BagPointers.IsAboutThing, BagPointers.ShowThing),
        new(() => true, WayOut.Point),
        new(() => IsLed && ShownMissions().Exists(RewardPointers.CanBePaid), RewardPointers.Show),
        new(() => IsLed && BagPointers.IsFull && ShownMissions().Exists(CheckQuestComleteButton), BagPointers.ShowSpare),
        // What has just been done will be marked in a moment.
        new(
            () => IsLed && ShownMissions().Exists(quest => !CheckQuestComleteButton(quest) && CSQuestUpdate.CheckQuestCompleteCondi(quest)),
            () => true),
        new(() => CountryLesson.IsGoingOn && WayOut.LargeWindow == null, CountryLesson.Point),
        // Whoever is with his commanders does all that he can there first.
        new(() => Gui.IsOpened(TroopsWindow.Path) && !CurrentLessons.IsAboutCommanders && ArmyPointers.HasMoreToDo(), ArmyPointers.Show),
        new(() => true, BarracksPointers.Show),
        new(() => !IsSentToFight || WayOut.LargeWindow != null, CurrentLessons.Point),
        new(
            () => IsSentToPlace && WayOut.LargeWindow == null && MissionOffers.Instance.IsPossibleAttatchSpriteArrow(),
            () => MapArrows.IsHavingArrowBtns() || PointAt(CurrentLessons.Arrow)),
        new(() => true, ArmyPointers.Show),
        // New gear comes before the smith: his steps stay with the old piece.
        new(() => IsLed && !Gui.IsOpened(StrengthenGearWindow.Path), StorePointers.Show),
        new(() => IsLed, SmithPointers.Show),
        new(() => IsLed, ReservePointers.Show),
        new(() => IsLed && IsAtHome && TourneyPointers.IsOfUse, TourneyPointers.Show),
        new(() => IsLed && RelicPointers.IsOfUse, RelicPointers.Show),
        new(() => IsLed, LeaveBuilding),
        new(() => IsLed && IsAtHome && BagPointers.IsCramped, BagPointers.ShowSpare),
        new(
            () => IsLed && IsWaitingForTaxes && WayOut.LargeWindow == null,
            PointAtTaxes),
        new(
            () => IsLed && !IsAtHome && WayOut.LargeWindow == null && !CSSceneController.Instance.IsFirstGame && IsHomeBetter,
            () => PointAtUpgrade() || PointAtMap(BGMapState.BGMapS_MYCity)),
        new(() => WayOut.LargeWindow != null, Pastimes.Show),
        new(() => WayOut.LargeWindow != null, WaitForWindow),
        new(MapArrows.IsHavingArrowBtns, KeepArrow),
        new(() => !MissionOffers.Instance.IsPossibleAttatchSpriteArrow(), () => true),
        new(() => CurrentLessons.Arrow.Number > 0, () => PointAt(CurrentLessons.Arrow)),
        new(() => IsLed && CSQuestUpdate.Instance.HasOfferHere, MissionOffers.Instance.PointAtOffer),
        new(
            () => IsLed && Player.CurBGMapState == BGMapState.BGMapS_Scenario && BarracksPointers.MayMarch,
            () => Frame(FrontSign.WayOn, CONST_TUTORIAL_TEMPQUESTID_LS)),
        new(() => IsLed && IsAtHome, () => AtHome.Any(lead => lead.Shows())),
    ];

    /// <summary>
    /// Whether there is something more urgent than a larger castle: a mission on offer, a war to which a new lord has just been called, or another
    /// house.
    /// </summary>
    public static bool HasBetterThanCastle => CSQuestUpdate.Instance.HasOfferHere || IsCalledToWar || IsSentToPlace;

    public static bool IsLed => Player.Level <= LedUntil;

    static bool IsAtHome => Player.CurBGMapState == BGMapState.BGMapS_MYCity;

    static bool IsCalledToWar => Player.IsBusyWith(HudLevels.FirstCampaign) && !Defeats.Hurt && BarracksPointers.MayMarch;

    /// <summary>Whether taxes can be collected, and a mission asks for them or the castle could grow if there was more silver.</summary>
    static bool IsWaitingForTaxes => TimeLines.GetAvailabeUserCommand(GainTax_TimeLine_UNIQUEID) != null
        && Player.GetPlayerData(0, ENUMLIST._FIN_PC_COLLECT_TAX) > 0
        && (IsAskedFor(Deed.CollectTaxes) || DoesCastleLackSilver);

    /// <summary>Whether the castle could grow if there was more silver.</summary>
    static bool DoesCastleLackSilver => IsLed && BuildingUpgrades.PriceOfNext(MainBuildingID, 1) is var price
        && price.Lacking(Player)?.Id == ENUMLIST._FIN_PC_SILVER && Player.GetPlayerData(0, ENUMLIST._FIN_PC_FAME) >= price[ENUMLIST._FIN_PC_FAME];

    /// <summary>Whether the castle could grow if there was more silver or fame. Each victory brings both, also where one has won before.</summary>
    public static bool DoesCastleLackSpoils => IsLed
        && BuildingUpgrades.PriceOfNext(MainBuildingID, 1).Lacking(Player)?.Id is ENUMLIST._FIN_PC_SILVER or ENUMLIST._FIN_PC_FAME;

    /// <summary>
    /// Whether the day's first round of taxes out of turn, which costs next to nothing, brings a larger castle: the silver for it has gone elsewhere. It also
    /// brings one nearer when nothing else does today.
    /// </summary>
    static bool IsWorthGold => DoesCastleLackSilver && CollectWindow.IsFirstGoldRound
        && (Player.GetPlayerData(0, ENUMLIST._FIN_PC_SILVER) + Player.CollectTaxAmount
                >= BuildingUpgrades.PriceOfNext(MainBuildingID, 1)[ENUMLIST._FIN_PC_SILVER]
            || ((SpentOrders.AreSpent || Defeats.IsDone) && !Pastimes.AreLeft));

    /// <summary>A building that a mission wants to be larger, and that can be; 0 for none.</summary>
    static long RaisableGoal => ShownMissions().Where(BuildingGoals.IsItsTurn).Select(BuildingGoals.AskedBy).FirstOrDefault();

    /// <summary>Whether there is a battle to fight on the map, or a way to the next one.</summary>
    static bool IsAtWar => Player.CurBGMapState == BGMapState.BGMapS_Scenario && BarracksPointers.MayMarch
        && (CSLocalMapViewController.WhomToFight(CSLocalMapViewController.PlayedFront) != null || FrontSign.WayOn != null);

    /// <summary>Whether somebody has just asked for the next battle.</summary>
    static bool IsSentToFight => Player.CurBGMapState == BGMapState.BGMapS_Scenario && !Defeats.Hurt && BarracksPointers.MayMarch
        && CSLocalMapViewController.WhomToFight(CSLocalMapViewController.PlayedFront) is { } next
        && ShownMissions().Exists(quest => CSQuestUpdate.GoalOf(quest) == next.Par2);

    /// <summary>Whether the player is looking at the enemy whom he shall fight next.</summary>
    static bool IsBeforeBattle => Player.CurBGMapState == BGMapState.BGMapS_Scenario && GoToWarWindow.PositionInView is > 0 and var position
        && CSLocalMapViewController.WhomToFight(CSLocalMapViewController.PlayedFront)?.Par2 == position;

    /// <summary>Whether somebody has just said what to do with these fields, or with a house of the castle.</summary>
    static bool IsSentToPlace => CurrentLessons.Arrow is { Target: ArrowTarget.Plot or ArrowTarget.Building, Number: > 0 };

    /// <summary>A building that can grow is worth the way home, and so is a map without anything to do.</summary>
    static bool IsHomeBetter => !(IsAtWar && IsCalledToWar) && !IsSentToFight && !IsSentToPlace && !CurrentLessons.IsAmongPlots
        && (!(CurrentLessons.Arrow.Number > 0 || IsAtWar || CSQuestUpdate.Instance.HasOfferHere)
            || BuildingUpgrades.MayRise(MainBuildingID) || IsWaitingForTaxes || TourneyPointers.IsOfUse
            || LessonTargets.GetTutorialArrows(BGMapState.BGMapS_MYCity).Any(CurrentLessons.CanBeBuilt));

    /// <summary>One thing at a time, and none while somebody talks, the player has to answer something, or a merge runs that ends with its window.</summary>
    public static void CheckTutorialQuestGUIHighLight()
    {
        if (Player.IsESSOpened)
            return;
        // A window has opened over what was pointed at: the reward, the taxes, the way to another map, the tabs beside fields, a phone's menu, or where a
        // lesson begins.
        if (WayOut.LargeWindow != null)
        {
            var lessons = LessonTargets.GetTutorialControls().Where(first => CurrentLessons.IsCovered(first.Window, first.Control))
                .Select(first => PhoneGuidance.FindWayTo(first.Window, first.Control)?.ParentWindow);
            var others = new[] { MissionView.Path, CoolTimes.CoolLevyPath, TopBar.Path, FloorWindows.LandPath, BottomBarPath }.Select(Gui.FindGUIWindow);
            foreach (var covered in lessons.Union(others).OfType<PnxWindow>().ToList())
                DeHighLightControls(covered);
        }
        if (Player.MyNation is null || Player.PlayingSecCount < SecondsToArrive
            || MsgSystem.Instance.IsMSGDialogOpend || ResultWindow.IsBattleResultOpen || Merging.Instance.IsMerging || !Gui.SwitchCheckHighlight)
            return;
        if (Gui.IsHavingMouseLeftUI)
            PointerPatience.Instance.Wait();
        else
            _ = Leads.Any(lead => lead.Shows());
    }

    /// <summary>The castle can grow from every map. The way to it is no longer what comes next, then.</summary>
    [OnVarChanged(ENUMLIST._FIN_PC_LEVEL)]
    static void LetCastleBe() => MapButtons.StopPointingAt(BGMapState.BGMapS_MYCity);

    /// <returns>Whether there is something to point at.</returns>
    public static bool Frame(PnxControl? control, long sign)
    {
        Gui.HighLightControl(control, sign);
        return Gui.IsHavingMouseLeftUI;
    }

    /// <summary>What can be collected: taxes, the salary of an office, and for gold only what the castle waits for.</summary>
    static bool PointAtPurse()
    {
        var purse = new[] { "5561_BTN_Levy", "5561_BTN_StipendReceipt", IsWorthGold ? CollectWindow.GoldButton : "" }.Select(name => Gui.FindControl<PnxButton>(CollectWindow.Path, name))
            .FirstOrDefault(static purse => purse is { Enabled: true, IsShown: true });
        return Frame(purse, CONST_TUTORIAL_TEMPQUESTID_LW) || WayOut.Leave(CollectWindow.Path);
    }

    static bool PointAtTaxes() =>
        Frame(PhoneGuidance.FindWayTo(CoolTimes.CoolLevyPath, "5120_BTN_CoolLevy"), CONST_TUTORIAL_TEMPQUESTID_LN);

    static bool PointAtMap(BGMapState map)
    {
        MapButtons.PointAt(map);
        return Gui.IsHavingMouseLeftUI;
    }

    /// <summary>The bar has a short way to a larger castle, on every map. Young lords are shown it, until they know it.</summary>
    static bool PointAtUpgrade() => Player.Level <= CastleSigns.HighestPointedLevel
        && Gui.FindControl<PnxButton>(TopBar.Path, "5133_BTN_UpgradeCastle") is { IsShown: true, Enabled: true } upgrade
        && Frame(upgrade, CONST_TUTORIAL_TEMPQUESTID_LN);

    static bool PointAt(TutorialArrow arrow)
    {
        MapArrows.PointAt(arrow);
        return true;
    }

    static bool PointHome()
    {
        if (IsLed && WayOut.LargeWindow == null)
            Gui.HighLightControl(GUIPath(HudFolder + "5159_WIN_Return"), "5159_BTN_Return", CONST_TUTORIAL_TEMPQUESTID_LN);
        return true;
    }

    /// <summary>An arrow stays until there is something better to do.</summary>
    static bool KeepArrow()
    {
        if (CurrentLessons.Arrow.Number > 0 || !(IsAtHome ? HasBetterThanCastle : CSQuestUpdate.Instance.HasOfferHere))
            return true;
        MapArrows.ClearArrowBtns();
        return false;
    }

    /// <summary>Whoever needs no guidance stays in a window as long as he likes.</summary>
    static bool WaitForWindow() => !(CurrentLessons.Arrow.Number > 0 || IsLed) || IsBeforeBattle || WayOut.ComesFirst();

    /// <summary>The way out of a building where there is nothing to do now.</summary>
    static bool LeaveBuilding() => Gui.FindGUIWindow(BuildingWindow.Path) is { IsClosing: false } window
        && !BuildingGoals.IsWorthRaising(BuildingWindow.ShownBuilding)
        && Frame(window.GetControl("5129_BTN_BuildingEnd"), CONST_TUTORIAL_TEMPQUESTID_LW);

    /// <summary>Takes back what points at a mission's control, or the arrows.</summary>
    public static void DeHighLightTutorialQuestGUI(long quest)
    {
        if (LessonTargets.GetTutorialControl(quest) != null)
        {
            EndPointing(quest);
            GearLessons.EndLessonOfSmithy(quest);
        }
        if (LessonTargets.ArrowOf(quest).X > 0)
            MapArrows.ClearArrowBtns();
    }

    /// <summary>The lesson is over, and so is the pointing. What it has opened can be closed.</summary>
    static void EndPointing(long quest)
    {
        var (window, control) = (Data.GetCSVData(Quest, "QUEST_GUI_NAME", quest) ?? "", Data.GetCSVData(Quest, "QUEST_GUI_CON_NAME", quest) ?? "");
        Gui.DeHighLightControl(GUIPath(window), control, quest);
        if (quest == LessonOf.Growth)
            Gui.DeleteGUIObject(BuildUpWindow.Path);
        WayOut.LeaveWhenDone(WayOut.LargeWindow is { } large && !(large == TroopsWindow.Path && ArmyPointers.HasMoreToDo(quest)) ? large : "");
    }
}

/// <summary>Something that a new lord can be shown next.</summary>
/// <param name="Applies">Whether it is time for it.</param>
/// <param name="Point">Points at it, if there is something to point at; otherwise the next lead has its turn.</param>
sealed record Lead(Func<bool> Applies, Func<bool> Point)
{
    /// <summary>What is grey now, and would only be looked at, makes way for whatever comes next.</summary>
    public bool Shows()
    {
        if (!Applies() || !Point())
            return false;
        if (GUIManager.Gui.PointedControl is not { Enabled: false } grey)
            return true;
        GUIManager.Gui.DeHighLightControl(grey);
        return false;
    }
}
