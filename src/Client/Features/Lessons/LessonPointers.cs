using Larkon.Client;
using static Larkon.Shared.GameConstants;
using static ZPGUIManager.GUIManager;
using static ZPGUIManager.MissionTexts;
using static ZPGUIManager.WindowPaths;

namespace ZPGUIManager;

/// <summary>
/// Shows new players what to do next: highlights a control, or points at something on the map. All possible steps are in one list, the most urgent first. The
/// first one that applies and finds its target is shown.
/// </summary>
static class LessonPointers
{
    /// <summary>Up to this level, players are shown what to do next even without a lesson.</summary>
    public const long LedUntil = 30;

    /// <summary>Seconds after the login until the missions have arrived.</summary>
    const int SecondsToArrive = 4;

    /// <summary>The steps in the castle, which are shown if no lesson or mission has a more urgent one.</summary>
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

    /// <summary>The steps on all maps.</summary>
    static readonly Lead[] Leads =
    [
        // On the shared server there is nothing to learn.
        new(() => CSGlobalGameServerInfo.Instance.IsOnShareServer, PointHome),
        new(() => CountryLesson.IsChoosing, () => true),
        // The gallery that the player should open has an arrow of its own.
        new(() => Player.CurBGMapState == BGMapState.BGMapS_Jewel_Nation && Player.IsBusyWith(LessonOf.Mine), () => true),
        // Everything else waits while the player spends points for growth.
        new(() => BuildUpWindow.IsGrowing, ArmyPointers.ShowGrowth),
        new(() => IsLed && Gui.IsOpened(CollectWindow.Path), PointAtPurse),
        new(() => IsLed && Gui.IsOpened(StoreWindow.Path), StorePointers.Show),
        new(() => IsLed, () => Frame(Privileges.NextToLearn(), CONST_TUTORIAL_TEMPQUESTID_LW)),
        new(() => IsLed && BagPointers.IsAboutThing, BagPointers.ShowThing),
        new(() => true, WayOut.Point),
        new(() => IsLed && ShownMissions().Exists(RewardPointers.CanBePaid), RewardPointers.Show),
        new(() => IsLed && BagPointers.IsFull && ShownMissions().Exists(CheckQuestComleteButton), BagPointers.ShowSpare),
        // A mission that was just fulfilled will be marked in a moment.
        new(
            () => IsLed && ShownMissions().Exists(quest => !CheckQuestComleteButton(quest) && CSQuestUpdate.CheckQuestCompleteCondi(quest)),
            () => true),
        new(() => CountryLesson.IsGoingOn && WayOut.LargeWindow == null, CountryLesson.Point),
        // A merge goes on, even if the list can't scroll to the next commander yet.
        new(() => FirstUseLessons.Instance.IsTutorialCmdMixUI, TroopsLessons.Show),
        // In the window of commanders, the player finishes everything before he goes on.
        new(() => Gui.IsOpened(TroopsWindow.Path) && !CurrentLessons.IsAboutCommanders && ArmyPointers.HasMoreToDo(), ArmyPointers.Show),
        new(() => true, BarracksPointers.Show),
        new(() => !IsSentToFight || WayOut.LargeWindow != null, CurrentLessons.Point),
        new(
            () => IsSentToPlace && WayOut.LargeWindow == null && MissionOffers.Instance.IsPossibleAttatchSpriteArrow(),
            () => MapArrows.IsHavingArrowBtns() || PointAt(CurrentLessons.Arrow)),
        new(() => true, ArmyPointers.Show),
        // New gear comes before strengthening, because what was added to the old piece stays with it.
        new(() => IsLed && !Gui.IsOpened(StrengthenGearWindow.Path), StorePointers.Show),
        new(() => IsLed, SmithPointers.Show),
        new(() => IsLed, ReservePointers.Show),
        new(() => IsLed && IsAtHome && TourneyPointers.IsOfUse, TourneyPointers.Show),
        new(() => IsLed && RelicPointers.IsOfUse, RelicPointers.Show),
        new(() => IsLed, FinishBuilding),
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
        new(() => IsLed && CSQuestUpdate.Instance.HasOfferHere, () => MissionOffers.Instance.PointAtOffer()),
        new(
            () => IsLed && Player.CurBGMapState == BGMapState.BGMapS_Scenario && BarracksPointers.MayMarch,
            () => Frame(FrontSign.WayOn, CONST_TUTORIAL_TEMPQUESTID_LS)),
        new(() => IsLed && IsAtHome, () => AtHome.Any(lead => lead.Shows())),
    ];

    /// <summary>Whether something is more urgent than a larger castle: a new mission, the first campaign, or a lesson about a building or field.</summary>
    public static bool HasBetterThanCastle => CSQuestUpdate.Instance.HasOfferHere || IsCalledToWar || IsSentToPlace;

    public static bool IsLed => Player.Level <= LedUntil;

    static bool IsAtHome => Player.CurBGMapState == BGMapState.BGMapS_MYCity;

    static bool IsCalledToWar => Player.IsBusyWith(HudLevels.FirstCampaign) && !Defeats.Hurt && BarracksPointers.MayMarch;

    /// <summary>Whether taxes can be collected, and a mission asks for them or the castle could grow if there was more silver.</summary>
    static bool IsWaitingForTaxes => TimeLines.GetAvailabeUserCommand(GainTax_TimeLine_UNIQUEID) != null
        && Player.Amount(ENUMLIST._FIN_PC_COLLECT_TAX) > 0
        && (IsAskedFor(Deed.CollectTaxes) || DoesCastleLackSilver);

    static bool DoesCastleLackSilver => IsLed && BuildingUpgrades.PriceOfNext(MainBuildingID, 1) is var price
        && price.Lacking(Player)?.Id == ENUMLIST._FIN_PC_SILVER && Player.Amount(ENUMLIST._FIN_PC_FAME) >= price[ENUMLIST._FIN_PC_FAME];

    /// <summary>Whether the castle could grow if there was more silver or fame. Each victory brings both, even a repeated one.</summary>
    public static bool DoesCastleLackSpoils => IsLed
        && BuildingUpgrades.PriceOfNext(MainBuildingID, 1).Lacking(Player)?.Id is ENUMLIST._FIN_PC_SILVER or ENUMLIST._FIN_PC_FAME;

    /// <summary>Whether the player should collect taxes at once for one gold: it would pay for a larger castle, or there is nothing else to do today.</summary>
    static bool IsWorthGold => DoesCastleLackSilver && CollectWindow.IsFirstGoldRound
        && (Player.Amount(ENUMLIST._FIN_PC_SILVER) + Player.CollectTaxAmount
                >= BuildingUpgrades.PriceOfNext(MainBuildingID, 1)[ENUMLIST._FIN_PC_SILVER]
            || ((SpentOrders.AreSpent || Defeats.IsDone) && !Pastimes.AreLeft));

    /// <summary>The id of a building that a mission wants to be larger, and that can grow now; 0 for none.</summary>
    static long RaisableGoal => ShownMissions().Where(BuildingGoals.IsItsTurn).Select(BuildingGoals.AskedBy).FirstOrDefault();

    /// <summary>Whether there is a battle to fight on this map, or a way to the next front.</summary>
    static bool IsAtWar => Player.CurBGMapState == BGMapState.BGMapS_Scenario && BarracksPointers.MayMarch
        && (CSLocalMapViewController.WhomToFight(CSLocalMapViewController.PlayedFront) != null || FrontSign.WayOn != null);

    /// <summary>Whether a mission asks for the next battle on this map.</summary>
    static bool IsSentToFight => Player.CurBGMapState == BGMapState.BGMapS_Scenario && !Defeats.Hurt && BarracksPointers.MayMarch
        && CSLocalMapViewController.WhomToFight(CSLocalMapViewController.PlayedFront) is { } next
        && ShownMissions().Exists(quest => CSQuestUpdate.GoalOf(quest) == next.Par2);

    /// <summary>Whether the window about the next enemy is open.</summary>
    static bool IsBeforeBattle => Player.CurBGMapState == BGMapState.BGMapS_Scenario && GoToWarWindow.PositionInView is > 0 and var position
        && CSLocalMapViewController.WhomToFight(CSLocalMapViewController.PlayedFront)?.Par2 == position;

    /// <summary>Whether a lesson asks for a field, a mine or a building on this map.</summary>
    static bool IsSentToPlace => CurrentLessons.Arrow is { Target: ArrowTarget.Plot or ArrowTarget.Building, Number: > 0 };

    /// <summary>Whether the player should go to the castle, because a building can grow or there is nothing to do on this map.</summary>
    static bool IsHomeBetter => !(IsAtWar && IsCalledToWar) && !IsSentToFight && !IsSentToPlace && !CurrentLessons.IsAmongPlots
        && (!(CurrentLessons.Arrow.Number > 0 || IsAtWar || CSQuestUpdate.Instance.HasOfferHere)
            || BuildingUpgrades.MayRise(MainBuildingID) || IsWaitingForTaxes || TourneyPointers.IsOfUse
            || LessonTargets.GetTutorialArrows(BGMapState.BGMapS_MYCity).Any(CurrentLessons.CanBeBuilt));

    /// <summary>Shows the next step. Called every second. Waits during talks, messages and merges, because a merge ends with its window.</summary>
    public static void CheckTutorialQuestGUIHighLight()
    {
        if (Player.IsESSOpened)
            return;
        // Removes the highlighting from controls that the large window covers.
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
        // The chat or the map may have moved since, so the step that the chat covered is looked for again.
        Gui.DeHighLightControl(ChatOutput.SizeToggle);
        if (Gui.IsHavingMouseLeftUI)
            PointerPatience.Instance.Wait();
        else
            _ = Leads.Any(lead => lead.Shows());
        ChatOutput.MakeWay();
    }

    /// <summary>Removes the pointer to the castle's map when the castle was upgraded. The player can do that from every map.</summary>
    [OnVarChanged(ENUMLIST._FIN_PC_LEVEL)]
    static void LetCastleBe() => MapButtons.StopPointingAt(BGMapState.BGMapS_MYCity);

    /// <returns>Whether something is highlighted.</returns>
    public static bool Frame(PnxControl? control, long sign)
    {
        Gui.HighLightControl(control, sign);
        return Gui.IsHavingMouseLeftUI;
    }

    /// <summary>Highlights what can be collected: taxes, the salary, or taxes for gold if the castle needs them.</summary>
    static bool PointAtPurse()
    {
        var purse = new[] { "5561_BTN_Levy", "5561_BTN_StipendReceipt", IsWorthGold ? CollectWindow.GoldButton : "" }
            .Select(name => Gui.FindControl<PnxButton>(CollectWindow.Path, name))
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

    /// <summary>Highlights the button in the top bar that raises the castle. Only shown to new players, until they know it.</summary>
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

    /// <summary>Keeps an arrow until there is something better to do.</summary>
    static bool KeepArrow()
    {
        if (CurrentLessons.Arrow.Number > 0 || !(IsAtHome ? HasBetterThanCastle : CSQuestUpdate.Instance.HasOfferHere))
            return true;
        MapArrows.ClearArrowBtns();
        return false;
    }

    /// <summary>Lets the player stay in a large window if he doesn't need guidance. Otherwise he is shown the way out after some time.</summary>
    static bool WaitForWindow() => !(CurrentLessons.Arrow.Number > 0 || IsLed) || IsBeforeBattle || WayOut.ComesFirst();

    /// <summary>Highlights the button for a building's next level, or the closing button if the player should not upgrade it now.</summary>
    static bool FinishBuilding() => Gui.FindGUIWindow(BuildingWindow.Path) is { IsClosing: false } window
        && (BuildingLessons.PointAtNextLevel(window, window.VarKeyValue)
            || Frame(window.GetControl("5129_BTN_BuildingEnd"), CONST_TUTORIAL_TEMPQUESTID_LW));

    /// <summary>Removes the highlighting of a mission's control, or the arrow.</summary>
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

    /// <summary>Removes the highlighting when a lesson is over. The window that the lesson has opened can be closed then.</summary>
    static void EndPointing(long quest)
    {
        var (window, control) = (Data.GetCSVData(Quest, "QUEST_GUI_NAME", quest) ?? "", Data.GetCSVData(Quest, "QUEST_GUI_CON_NAME", quest) ?? "");
        Gui.DeHighLightControl(GUIPath(window), control, quest);
        if (quest == LessonOf.Growth)
            Gui.DeleteGUIObject(BuildUpWindow.Path);
        WayOut.LeaveWhenDone(WayOut.LargeWindow is { } large && !(large == TroopsWindow.Path && ArmyPointers.HasMoreToDo(quest)) ? large : "");
    }
}

/// <summary>A step that new players can be shown.</summary>
/// <param name="Applies">Whether this is the right time for it.</param>
/// <param name="Point">Shows the step. Returns false if there is nothing to point at; then the next step in the list follows.</param>
sealed record Lead(Func<bool> Applies, Func<bool> Point)
{
    /// <summary>Shows the step. If the highlighted control is disabled, the highlighting is removed and the next step follows.</summary>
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
