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
        (4, "CompulsoryGUI/BuildingUI/5561_WIN_Collect", "5561_BTN_Levy"),
        (28, "PubUI/5555_WIN_Pub", "5555_BTN_Promotion"), (28, "PubUI/5555_WIN_Pub", "5555_BTN_FreeInitializationVisit"), (161, "UIDungeon/5523_WIN_PrivateDungeon", "5523_BTN_Start"),
        (161, "UIDungeon/5522_WIN_DungeonMode", "5522_BTN_PrivateDun"), (165, "UIDungeon/5522_WIN_DungeonMode", "5522_BTN_NormalDun"),
        (170, "CompulsoryGUI/HUDMainUI/5149_WIN_StrengtheningBtn", "5149_BTN_Gem"), (LessonOfOffice, "CollectUI/5562_WIN_PublicOffice", "5562_BTN_Promotion"),
    ];

    const long LessonOfOffice = 31;

    /// <summary>Until this level a lord is told that his castle can grow.</summary>
    const long LedHomeUntil = 20;

    /// <summary>One thing at a time, and none while the player has to answer something.</summary>
    [ServesPlayer(PlayerCall.ShowTutorialPointers)]
    static void ShowTutorialPointers()
    {
        if (Player.MyNation is not { } nation || Gui.IsHavingMouseLeftUI || MsgSystem.Instance.IsMSGDialogOpend || Gui.IsBattleResultOpen || PointAtWayOut() || PointAtReward())
            return;
        var arrows = nation.GetTutorialArrows(Player.CurBGMapState).Select(arrow => arrow.Quest).ToHashSet();
        foreach (var (quest, firstWindow, firstControl) in nation.GetTutorialControls())
        {
            var steps = NextSteps.Where(step => step.Lesson == quest).Select(step => (Window: Convert("GUI/" + step.Window), step.Control)).Where(step => Gui.IsOpened(step.Window)).ToList();
            // The window of commanders knows by itself what comes next. Who is on a map needs no way there, unless the way is the lesson.
            if (steps.Count == 0 && !(IsShown(firstControl) && (Player.CurBGMapState == BGMapState.BGMapS_World || arrows.Contains(quest))) && !(firstControl == "5115_BTN_HUDBOTTOM_General" && Gui.IsOpened(TroopsPath)))
                steps.Add((firstWindow, firstControl));
            Gui.HighLightControl(steps.SelectMany(step => AllNamed(step.Window, step.Control)).FirstOrDefault(control => control is { Enabled: true, IsShown: true }), quest);
            if (Gui.IsHavingMouseLeftUI)
                return;
        }
        if (LeaveBuilding() || GoHome() || !Gui.IsPossibleAttatchSpriteArrow() || PlayerCalls.Is(PlayerCall.IsHavingArrowBtns))
            return;
        var arrow = nation.GetTutorialArrows(Player.CurBGMapState).FirstOrDefault(IsOfUse);
        if (LargeWindow is { } covering)
            Singleton<WayOut>.Instance.Wait(arrow.Number > 0 ? covering : "");
        else if (arrow.Number > 0)
            MapArrows.PointAt(arrow);
        else if (Player.CurBGMapState == BGMapState.BGMapS_MYCity && IsIdle && !MayRise(GlobalVar.MainBuildingID))
            PointAtIncome();
    }

    /// <summary>Later on only whoever has no mission left is reminded of the war: the next ones wait there.</summary>
    static bool IsIdle => Player.Level <= MissionWindow.HighestShownLevel || (Player.Level <= LedHomeUntil && ShownMissions().Count == 0);

    /// <summary>A control of a window, or those of all lines of a list that are about something.</summary>
    static IEnumerable<PnxControl> AllNamed(string window, string control) => Gui.FindGUIWindow(window)?.GetControlByTypes<PnxControl>()
        .Where(one => one.Name == control && one.Owner.GetAbove<PnxSlot>() is null or { Data: { IsHavingData: true, KeyValue: > 0 } }) ?? [];

    /// <summary>Whether a button leads to the map that is there already.</summary>
    static bool IsShown(string mapButton) => HudButtons.MapButtons.TryGetValue(mapButton, out var map) && map == Player.CurBGMapState;

    /// <summary>There must be something to point at, and a building that is to grow must be able to. Otherwise the castle comes first.</summary>
    static bool IsOfUse(TutorialArrow arrow) => MapArrows.TargetOf(arrow) != null && (arrow.Quest != LessonOfOffice || IsKnownEnoughForOffice)
        && (arrow.Target != ArrowTarget.Building || Data.GetCSVIntData(Quest, "QUEST_COM_SORT1", arrow.Quest) != BuildingGoal || MayRise(arrow.Number));

    static bool IsKnownEnoughForOffice =>
        Player.GetPlayerData(0, ENUMLIST._FIN_PC_FAME) >= Data.GetCSVIntData("Stipend", "STIPEND_REQ_FAME", Player.GetPlayerData(0, ENUMLIST._FIN_PC_PUBLIC_OFFICE) + 1);

    /// <summary>Shows new lords the way out of a building where there is nothing to do now.</summary>
    static bool LeaveBuilding()
    {
        if (Player.Level > MissionWindow.HighestShownLevel || Gui.FindGUIWindow(BuildingPath) is not { IsClosing: false } window || MayRise(window.VarKeyValue))
            return false;
        Gui.HighLightControl(window.GetControl("5129_BTN_BuildingEnd"), GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LW);
        return true;
    }

    /// <summary>A castle that can grow is worth the way home.</summary>
    static bool GoHome()
    {
        if (Player.Level > LedHomeUntil || Player.CurBGMapState == BGMapState.BGMapS_MYCity || CSSceneController.Instance.IsFirstGame || !MayRise(GlobalVar.MainBuildingID))
            return false;
        Gui.HighLightControl(TopBarPath, "5133_BTN_Castle", GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LN);
        return true;
    }

    /// <summary>When the castle can't grow, taxes bring silver, and battles everything.</summary>
    static void PointAtIncome()
    {
        if (PriceOfNext(GlobalVar.MainBuildingID, 1).Lacking(Player)?.Id == ENUMLIST._FIN_PC_SILVER)
            Gui.HighLightControl(Gui.FindControl<PnxControl>(Convert(HudFolder + "5120_WIN_CoolLevy"), "5120_BTN_CoolLevy"), GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LN);
        if (!Gui.IsHavingMouseLeftUI)
            Gui.HighLightControl(Gui.FindControl<PnxControl>(TopBarPath, "5133_BTN_GoToWar"), GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LN);
    }

    /// <summary>What is done gets paid first: the next step may need it. Whoever has a larger castle looks after that himself.</summary>
    static bool PointAtReward()
    {
        if (Player.Level > MissionWindow.HighestShownLevel || Gui.IsOpened(MissionListPath)
            || Gui.FindGUIWindow(MissionViewPath)?.GetControlByType<PnxTextureTable>("5139_TXT_MissionViewList") is not { } missions)
            return false;
        var row = Enumerable.Range(0, missions.SlotCount).Select(missions.GetSlot)
            .FirstOrDefault(row => row is { IsShown: true, Data: { IsHavingData: true, KeyValue: var quest } } && CheckQuestComleteButton(quest));
        if (row is null)
            return false;
        if (LargeWindow is { } covering)
        {
            Singleton<WayOut>.Instance.Window = covering;
            return PointAtWayOut();
        }
        Gui.HighLightControl(row.GetControl("5139_BOX_Mission"), GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LW);
        return true;
    }

    /// <summary>The next reward that waits is chosen. When everything is paid, the way back to the map is shown.</summary>
    [ServesPlayer(PlayerCall.CatchFinishQuestCom)]
    static void PointOut()
    {
        if (Player.Level > MissionWindow.HighestShownLevel || Gui.FindGUIWindow(MissionListPath) is not { IsClosing: false } list)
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
        Singleton<WayOut>.Instance.Window = LargeWindow ?? "";
    }

    /// <summary>One of the windows that leave no room for anything else.</summary>
    static string? LargeWindow => Gui.OpenWindows.LastOrDefault(path => Gui.FindGUIWindow(path) is { IsToggled: true, IsClosing: false });

    /// <summary>A lesson has ended in a large window: the next one is somewhere else.</summary>
    static bool PointAtWayOut()
    {
        var end = Gui.FindGUIWindow(Singleton<WayOut>.Instance.Window) is { IsClosing: false } window ? window.GetControl(window.Name[..window.Name.IndexOf('_')] + "_BTN_End") : null;
        Gui.HighLightControl(end, GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LW);
        return end != null;
    }

    /// <summary>The window in which the last lesson has ended, or which has nothing to do with the next one.</summary>
    sealed class WayOut : IAccountState
    {
        const int SecondsToFinish = 6;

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
