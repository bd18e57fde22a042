using Larkon.Client;
using static ZPGUIManager.GUIManager;
using static ZPGUIManager.MissionTexts;
using static ZPGUIManager.WindowPaths;

namespace ZPGUIManager;

/// <summary>Shows new lords where the next lesson goes on: a control on the screen, or a building on the map.</summary>
static class LessonPointers
{
    /// <summary>Where a lesson goes on once its first window is open. Other windows show their own next steps.</summary>
    static readonly (long Lesson, string Window, string Control)[] NextSteps =
    [
        (4, "CompulsoryGUI/BuildingUI/5561_WIN_Collect", "5561_BTN_Levy"), (14, "NaturalResources/5220_WIN_NaturalResources", "5220_BTN_FarmOccupation"),
        (28, "PubUI/5555_WIN_Pub", "5555_BTN_Promotion"), (28, "PubUI/5555_WIN_Pub", "5555_BTN_FreeInitializationVisit"), (161, "UIDungeon/5523_WIN_PrivateDungeon", "5523_BTN_Start"),
        (161, "UIDungeon/5522_WIN_DungeonMode", "5522_BTN_PrivateDun"), (165, "UIDungeon/5522_WIN_DungeonMode", "5522_BTN_NormalDun"),
        (170, "CompulsoryGUI/HUDMainUI/5149_WIN_StrengtheningBtn", "5149_BTN_Gem"), (LessonOfOffice, "CollectUI/5562_WIN_PublicOffice", "5562_BTN_Promotion"),
    ];

    public const long LessonOfOffice = 31;

    const string CommandersButton = "5115_BTN_HUDBOTTOM_General";

    /// <summary>It costs fame, like the castle.</summary>
    const long LessonOfShowingOff = 43;

    /// <summary>Until this level a lord is told what to do next when no lesson does.</summary>
    public const long LedUntil = 20;

    /// <summary>One thing at a time, and none while the player has to answer something.</summary>
    [ServesPlayer(PlayerCall.ShowTutorialPointers)]
    static void ShowTutorialPointers()
    {
        // A window has opened over the reward that was pointed at.
        if (LargeWindow != null && Gui.FindGUIWindow(MissionViewPath) is { } covered)
            DeHighLightControls(covered);
        if (Player.MyNation is not { } nation || Gui.IsHavingMouseLeftUI || MsgSystem.Instance.IsMSGDialogOpend || Gui.IsBattleResultOpen || PointAtWayOut() || PointAtReward())
            return;
        var arrows = nation.GetTutorialArrows(Player.CurBGMapState).Select(arrow => arrow.Quest).ToHashSet();
        foreach (var (quest, firstWindow, firstControl) in nation.GetTutorialControls().Where(control => control.Quest != LessonOfShowingOff || IsKnownEnoughToShowOff))
        {
            var steps = NextSteps.Where(step => step.Lesson == quest).Select(step => (Window: Convert("GUI/" + step.Window), step.Control)).Where(step => Gui.IsOpened(step.Window)).ToList();
            // The window of commanders knows by itself what comes next. Who is on a map needs no way there, unless the way is the lesson.
            if (steps.Count == 0 && !(IsShown(firstControl) && (Player.CurBGMapState == BGMapState.BGMapS_World || arrows.Contains(quest))) && !(firstControl == CommandersButton && Gui.IsOpened(TroopsPath)))
                steps.Add((firstWindow, firstControl));
            Gui.HighLightControl(steps.SelectMany(step => AllNamed(step.Window, step.Control)).FirstOrDefault(control => control is { Enabled: true, IsShown: true }), quest);
            if (Gui.IsHavingMouseLeftUI)
                return;
        }
        var arrow = nation.GetTutorialArrows(Player.CurBGMapState).FirstOrDefault(IsOfUse);
        if (ArmyPointers.Show() || LeaveBuilding() || GoHome(isBusy: arrow.Number > 0 || IsAtWar))
            return;
        if (arrow.Number == 0 && Player.CurBGMapState switch { BGMapState.BGMapS_MYCity => HasBetterThanCastle, BGMapState.BGMapS_Scenario => CSQuestUpdate.Instance.HasOfferHere, _ => false })
            PlayerCalls.Do(PlayerCall.ClearArrowBtns);
        if (PlayerCalls.Is(PlayerCall.IsHavingArrowBtns))
            return;
        if (LargeWindow is { } covering)
            Singleton<WayOut>.Instance.Wait(arrow.Number > 0 || Player.Level <= LedUntil ? covering : "");
        else if (!Gui.IsPossibleAttatchSpriteArrow())
            return;
        else if (arrow.Number > 0)
            MapArrows.PointAt(arrow);
        else if (Player is { Level: <= LedUntil, CurBGMapState: BGMapState.BGMapS_Scenario } && CSQuestUpdate.Instance.HasOfferHere)
            Gui.PointAtOffer();
        else if (Player is { Level: <= LedUntil, CurBGMapState: BGMapState.BGMapS_MYCity })
            PointAtNextLevel();
    }

    /// <summary>A control of a window, or those of all lines of a list that are about something.</summary>
    static IEnumerable<PnxControl> AllNamed(string window, string control) => Gui.FindGUIWindow(window)?.GetControlByTypes<PnxControl>()
        .Where(one => one.Name == control && one.Owner.GetAbove<PnxSlot>() is null or { Data: { IsHavingData: true, KeyValue: > 0 } }) ?? [];

    /// <summary>Whether a button leads to the map that is there already.</summary>
    static bool IsShown(string mapButton) => HudButtons.MapButtons.TryGetValue(mapButton, out var map) && map == Player.CurBGMapState;

    /// <summary>There must be something to point at, and a building that is to grow must be able to. Otherwise the castle comes first.</summary>
    static bool IsOfUse(TutorialArrow arrow) => MapArrows.TargetOf(arrow) != null && (arrow.Quest != LessonOfOffice || IsKnownEnoughForOffice)
        && (!IsToBeBuilt(arrow) || MayRise(arrow.Number));

    static bool IsToBeBuilt(TutorialArrow arrow) => arrow.Target == ArrowTarget.Building && Data.GetCSVIntData(Quest, "QUEST_COM_SORT1", arrow.Quest) == BuildingGoal;

    static bool CanBeBuilt(TutorialArrow arrow) => IsToBeBuilt(arrow) && MayRise(arrow.Number);

    public static bool IsKnownEnoughForOffice =>
        Player.GetPlayerData(0, ENUMLIST._FIN_PC_FAME) >= Data.GetCSVIntData("Stipend", "STIPEND_REQ_FAME", Player.GetPlayerData(0, ENUMLIST._FIN_PC_PUBLIC_OFFICE) + 1);

    static bool IsKnownEnoughToShowOff => Player.GetPlayerData(0, ENUMLIST._FIN_PC_FAME) >= TrainingRules.Fame(Player.GetBuildingLV(GlobalVar.TrainingBuildingID));

    /// <summary>Shows new lords the way out of a building where there is nothing to do now.</summary>
    static bool LeaveBuilding()
    {
        if (Player.Level > LedUntil || Gui.FindGUIWindow(BuildingPath) is not { IsClosing: false } window || MayRise(window.VarKeyValue))
            return false;
        Gui.HighLightControl(window.GetControl("5129_BTN_BuildingEnd"), GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LW);
        return true;
    }

    /// <summary>Whether there is a battle to fight on the map, or a way to the next one.</summary>
    static bool IsAtWar => Player.CurBGMapState == BGMapState.BGMapS_Scenario
        && (CSLocalMapViewController.HasNextPosition || Gui.FindControl<PnxButton>(FrontSign.SignPath, "5293_BTN_Right") is { IsShown: true, Enabled: true });

    /// <summary>Whether somebody has a mission to give, or a new lord has just been told to go to war. The castle can wait that long.</summary>
    public static bool HasBetterThanCastle => CSQuestUpdate.Instance.HasOfferHere || IsCalledToWar;

    static bool IsCalledToWar => IsGoingOn(HudLevels.FirstCampaign) && Gui.PositionTooStrong == 0;

    /// <summary>A building that can grow is worth the way home, and so is a map without anything to do.</summary>
    static bool GoHome(bool isBusy)
    {
        if (Player.Level > LedUntil || Player.CurBGMapState == BGMapState.BGMapS_MYCity || CSSceneController.Instance.IsFirstGame || (IsAtWar && IsCalledToWar)
            || (isBusy && !MayRise(GlobalVar.MainBuildingID) && Player.MyNation?.GetTutorialArrows(BGMapState.BGMapS_MYCity).Any(CanBeBuilt) != true))
            return false;
        Gui.HighLightControl(TopBarPath, "5133_BTN_Castle", GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LN);
        return true;
    }

    /// <summary>Whoever has a mission to give comes first. Then the castle grows, and what missions ask for; when nothing can, taxes bring silver, and battles everything.</summary>
    static void PointAtNextLevel()
    {
        if (CSQuestUpdate.Instance.HasOfferHere)
        {
            Gui.PointAtOffer();
            return;
        }
        if (IsCalledToWar)
        {
            Gui.HighLightControl(TopBarPath, "5133_BTN_GoToWar", GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LN);
            return;
        }
        if (MayRise(GlobalVar.MainBuildingID))
        {
            MapArrows.PointAt(CSPlayer.MainBuildingArrow);
            return;
        }
        if (ShownMissions().Select(BuildingGoals.AskedBy).FirstOrDefault(asked => asked > 0 && MayRise(asked)) is > 0 and var building)
        {
            MapArrows.PointAt(BuildingGoals.ArrowTo(building));
            return;
        }
        if (PriceOfNext(GlobalVar.MainBuildingID, 1).Lacking(Player)?.Id == ENUMLIST._FIN_PC_SILVER)
            Gui.HighLightControl(Gui.FindControl<PnxControl>(Convert(HudFolder + "5120_WIN_CoolLevy"), "5120_BTN_CoolLevy"), GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LN);
        if (!Gui.IsHavingMouseLeftUI)
            Gui.HighLightControl(Gui.FindControl<PnxControl>(TopBarPath, "5133_BTN_GoToWar"), GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LN);
    }

    /// <summary>What is done gets paid first: the next step may need it. Whoever has a larger castle looks after that himself.</summary>
    /// <returns>Whether a reward waits.</returns>
    static bool PointAtReward()
    {
        if (Player.Level > LedUntil || !ShownMissions().Exists(CheckQuestComleteButton))
            return false;
        if (Gui.IsOpened(MissionListPath))
        {
            // A talk or a question in between takes the frame away.
            if (Gui.FindGUIWindow(MissionPath) is { VarKeyValue: var shown } window && CheckQuestComleteButton(shown))
                MissionWindow.PointAtReward(window, shown);
            else
                PointOut();
            return true;
        }
        if (Gui.FindGUIWindow(MissionViewPath)?.GetControlByType<PnxTextureTable>("5139_TXT_MissionViewList") is not { } missions
            || Enumerable.Range(0, missions.SlotCount).Select(missions.GetSlot)
                .FirstOrDefault(row => row is { IsShown: true, Data: { IsHavingData: true, KeyValue: var quest } } && CheckQuestComleteButton(quest)) is not { } row)
            return false;
        if (LargeWindow is { } covering)
        {
            LeaveWhenDone(covering);
            return PointAtWayOut();
        }
        Gui.HighLightControl(row.GetControl("5139_BOX_Mission"), GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LW);
        return true;
    }

    /// <summary>The next reward that waits is chosen. When everything is paid, the way back to the map is shown.</summary>
    [ServesPlayer(PlayerCall.CatchFinishQuestCom)]
    static void PointOut()
    {
        if (Player.Level > LedUntil || Gui.FindGUIWindow(MissionListPath) is not { IsClosing: false } list)
            return;
        if (ShownMissions().Find(CheckQuestComleteButton) is > 0 and var next)
            list.SelectGridGroupByKeyValue("5521_LST_MissionList", next);
        else
            Gui.HighLightControl(MissionListPath, "5521_BTN_End", GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LW);
    }

    /// <summary>The lesson is over, and so is the pointing. What it has opened can be closed.</summary>
    [ServesPlayer(PlayerCall.UpdateQuestComUI)]
    static void EndPointing(long quest)
    {
        Gui.DeHighLightControl(Convert(Data.GetCSVData(Quest, "QUEST_GUI_NAME", quest) ?? ""), Data.GetCSVData(Quest, "QUEST_GUI_CON_NAME", quest) ?? "", quest);
        if (quest == LessonOfGrowth)
            Gui.DeleteGUIObject(BuildUpPath);
        LeaveWhenDone(LargeWindow is { } window && !(window == TroopsPath && ArmyPointers.HasFreePlace) ? window : "");
    }

    /// <summary>What a window was opened for is done.</summary>
    public static void LeaveWhenDone(string window) => Singleton<WayOut>.Instance.Window = window;

    /// <summary>One of the windows that leave no room for anything else.</summary>
    static string? LargeWindow => Gui.OpenWindows.LastOrDefault(path => Gui.FindGUIWindow(path) is { IsToggled: true, IsClosing: false });

    /// <summary>A lesson has ended in a large window: the next one is somewhere else.</summary>
    static bool PointAtWayOut()
    {
        if (Singleton<WayOut>.Instance.Window == TroopsPath && Player.MyNation?.GetTutorialControls().Any(next => next.Control == CommandersButton) == true)
        {
            // The next lesson is in the same window.
            LeaveWhenDone("");
            Gui.RefreshTroopsLesson();
        }
        var done = Gui.FindGUIWindow(Singleton<WayOut>.Instance.Window);
        if (done is not { IsClosing: false })
            LeaveWhenDone("");
        var end = done is { IsClosing: false, Enabled: true } ? done.GetControl(done.Name[..done.Name.IndexOf('_')] + "_BTN_End") : null;
        Gui.HighLightControl(end, GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LW);
        return end != null;
    }

    /// <summary>The window in which the last lesson has ended, or which has nothing to do with the next one.</summary>
    sealed class WayOut : IAccountState
    {
        const int SecondsToFinish = 15;

        string covering = "";
        int seconds;

        public string Window { get; set; } = "";

        /// <summary>A window lies over what comes next. Whoever is busy in it gets some time.</summary>
        public void Wait(string window)
        {
            seconds = window == covering ? seconds + 1 : 0;
            covering = window;
            if (window != "" && seconds >= SecondsToFinish)
                (Window, seconds) = (window, 0);
        }
    }
}
