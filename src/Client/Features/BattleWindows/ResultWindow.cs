using Larkon.Client;
using static Larkon.Shared.BattleWinType;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.BattleResults;

namespace ZPGUIManager;

/// <summary>The result of a battle against the campaign, a boss, or a player for whom the computer plays: losses and rewards.</summary>
sealed class ResultWindow : WindowCode<ResultWindow>
{
    const long PartInRaid = 5322951;

    public static string Path => GUIPath("GUI/CompulsoryGUI/PVPUI/5322_WIN_PVE_Result");

    public static bool IsBattleResultOpen => IsOpened(Path) || IsOpened(PlayerResultWindow.Path);

    [OnCommand(PacketCommandID.PCCOMMAND_GC_PVE_BATTLE_RESULT_PAR7)]
    [DelayedCall("UpdatePVEResult")]
    static void OnPVEResult(BattleWinType intWin, long myLostSoldier, long otherLostSoldier,
        long plusFame, long plusSilver, long getItem, long keepSake) =>
        UpdatePVEResult(intWin, myLostSoldier, otherLostSoldier, plusFame, plusSilver, getItem, isScenario: true, keepSake);

    [OnCommand(PacketCommandID.PCCOMMAND_GC_AUTOPVP_BATTLE_RESULT_PAR6)]
    [DelayedCall("UpdateAutoPVPResult")]
    static void OnAutoPVPResult(BattleWinType intWin, long myLostSoldier, long otherLostSoldier, long plusJustice, long plusSilver, long getItem) =>
        UpdatePVEResult(intWin, myLostSoldier, otherLostSoldier, plusJustice, plusSilver, getItem, isScenario: false, keepsake: 0);

    /// <summary>Ends a series of attacks on a raid boss, because the server has refused the next one.</summary>
    [OnSerialized(PacketCommandID.PCCOMMAND_GC_FAILED_ATTACK_RAID_VAR0)]
    static void OnFailedRaid()
    {
        Player.IsRepeatRaid = false;
        DeleteGUIObject(Path);
    }

    static void UpdatePVEResult(BattleWinType win, long myLost, long otherLost, long fame, long silver, long item, bool isScenario, long keepsake)
    {
        var position = CSBattleObjectMgr.Instance.VarValue(_FIN_BTL_ID);
        Defeats.Learn(position, GetWinResultBool(win), isClose: win == WinType_LOST_1);
        if (AddGUIObject(Path, (long)win, position) is not { } window)
            return;
        if (IsVictory(win) && position == GlobalVar.CONST_TUTORIAL_TROOPSID_02 && CSSceneController.Instance.IsFirstGame)
            CSBattleObjectMgr.Instance.IsDeputyWinForTutorial = true;
        ShowOutcome(window, "5322", win, myLost, otherLost, SpeakerAt(position), SpeechAfter(win), CSBattleObjectMgr.Instance.GetBattleDetailType());
        (fame, silver, keepsake) = (Math.Max(0, fame), Math.Max(0, silver), Math.Max(0, keepsake));
        Spoils.ShowAll(window, win, fame, silver, keepsake, isScenario);
        // Some servers send what the commanders have learned on a cellar floor only after the result.
        var learned = LearnedInBattle.Most;
        if (learned == 0 && CellarRules.IsFloor(position))
            learned = Math.Max(0, Data.GetCSVIntData("TroopsPosition", "TPOS_DROP_EXP", position));
        Spoils.Show(window, "Experience", 3900103, isScenario && win <= WinType_WIN_3 ? learned : 0);
        var isFeud = win is WinType_Conquer_WIN or WinType_Conquer_LOST;
        Spoils.LineUp(window, win, item > 0, isFeud ? Spoils.WordsOfFeud(points: silver, plunder: item, opponent: keepsake) : null);
        Spoils.ShowTrophy(window, isFeud ? 0 : item);
        NextFight.ShowButtons(window, win, position);
    }

    /// <summary>Shows the points that the player's guild has gained in its war: in the battle's result, or as a floating text without it.</summary>
    [OnRaised("TEXTBOX_GuildWar_Points")]
    static void TellPoints(long points)
    {
        var (path, label, delay) = CSBattleObjectMgr.Instance.IsPVP()
            ? (PlayerResultWindow.Path, "5321_LBL_Rest", PlayerResultWindow.LastBlow)
            : (Path, "5322_LBL_Rest", 0);
        Game.Current.Calls.Book(delay + 0.3, nameof(TellPoints), () =>
        {
            var words = StringManager.Instance.MakeString(MsgSystem.TextOf("TEXTBOX_GuildWar_Points"), [points]) ?? "";
            if (FindControl<PnxLabel>(path, label) is { } rest)
                rest.Text = words;
            else
                CSTextBoardManager.Instance.OnTextBoard(words);
        });
    }

    /// <summary>The caption of the rewards. A raid is rewarded when it is over, so its result only tells the player's share so far.</summary>
    static string? Onxxx_5322_LBL_Win(long win, long position) =>
        Text((BattleWinType)win is WinType_RAID_LOST or WinType_RAID_WIN ? PartInRaid : 3900900);

    /// <summary>The id of the commander who speaks for the enemy: the general of a position, or the leader among the other player's commanders.</summary>
    static long SpeakerAt(long position) =>
        !CSBattleObjectMgr.Instance.IsAutoPVP() && CSBattleObjectMgr.Instance.GetBattleDetailType() != BattleDetailType.BattleDetailType_Conquer
            && GoToWarWindow.GeneralAt(position) is > 0 and var general ? general : OpponentsLeader();

    /// <summary>The text of the button that closes the window. During a series of attacks it tells that the series ends.</summary>
    [Serves("5322_BTN_Close")]
    static string? Onxxx_5322_BTN_ResultOccupation(long position) =>
        Text(GoingToWar.Instance.IsSetScenarioBoss() && NextFight.FightsLeft(position) > 0 ? 3901008 : 5322002);

    /// <summary>Closes the window, ends every series, and returns to the map from which the player came.</summary>
    [Serves("5322_BTN_Close", "5322_BTN_ResultCancel")]
    static void ButtonClicked_5322_BTN_ResultOccupation()
    {
        Player.IsRepeatRaid = false;
        GoingToWar.Instance.ResetScenarioBoss();
        KXTimer.CancelReserveFunctions("UpdatePVEResultBtn");
        var isLost = FindGUIWindow(Path) is { VarKeyName: var win } && !IsVictory((BattleWinType)win);
        GoBack(Path);
        if (isLost && CSSceneController.Instance.IsFirstGame)
            KXTimer.ReserveFunctions(0.3, "CallESS", ("ESSName", "TPhase_3"));
        if (CSBattleObjectMgr.Instance.IsDeputyWinForTutorial)
            KXTimer.ReserveFunctions(Player.CurBGMapState == BGMapState.BGMapS_Scenario ? 0.3 : 1.5, "CallTPhase_2");
    }

    /// <summary>
    /// Closes a result window. If its battle is still on the screen, asks the server to lead back, and keeps the window disabled until it does: behind the
    /// window there is only an empty battlefield.
    /// </summary>
    public static void GoBack(string path)
    {
        if (Player.PlayerSpecialState != SPECIALSTATE.TBattle || FindGUIWindow(path) is not { } window)
        {
            DeleteGUIObject(path);
            return;
        }
        window.IsResting = true;
        LetOutcomeGo(); // in case the server never leads back
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_ENDBATTLE_FORCELY);
    }

    [On<StateBegun>]
    static void CloseWhatWasRead()
    {
        foreach (var path in (string[])[Path, PlayerResultWindow.Path])
        {
            if (FindGUIWindow(path) is { IsResting: true })
                DeleteGUIObject(path);
        }
    }

    /// <summary>Closes all windows but the result. Used when the player returns to a map where time goes on, so the result closes by itself later.</summary>
    public static void KeepOutcomeOnly()
    {
        Gui.DeleteAllButBattleResult();
        LetOutcomeGo();
    }

    /// <summary>Closes the results after some seconds.</summary>
    public static void LetOutcomeGo()
    {
        const double longEnough = 10;
        foreach (var path in (string[])[Path, PlayerResultWindow.Path])
            FindGUIWindow(path)?.Run(Leave(path));

        IEnumerable<Wait> Leave(string path)
        {
            yield return Wait.Seconds(longEnough);
            DeleteGUIObject(path);
        }
    }

    /// <summary>Closes the results because something else begins. During a series and in the first battle they stay open.</summary>
    public static void CloseBattleResultWindows()
    {
        if (Player.IsRepeatRaid || Player.IsRepeatManToMan || CSBattleObjectMgr.Instance.IsDeputyWinForTutorial)
            return;
        if (DeleteGUIObject(Path))
            GoingToWar.Instance.ResetScenarioBoss();
        DeleteGUIObject(PlayerResultWindow.Path);
    }
}
