using Larkon.Client;
using static Larkon.Client.BattleWinType;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.BattleResults;
using static ZPGUIManager.CommanderPictures;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>The outcome of a battle against the campaign, a boss or a lord whom the computer plays: what it cost, and what it brings.</summary>
sealed class ResultWindow : WindowCode<ResultWindow>
{
    /// <summary>Whether an outcome is being read. What follows may begin with a talk.</summary>
    public static bool IsBattleResultOpen => IsOpened(PVEResultPath) || IsOpened(PVPResultPath);

    [OnCommand(PacketCommandID.PCCOMMAND_GC_PVE_BATTLE_RESULT_PAR7)]
    [DelayedCall("UpdatePVEResult")]
    static void OnPVEResult(BattleWinType intWin, long myLostSoldier, long otherLostSoldier, long plusFame, long plusSilver, long getItem, long keepSake) =>
        UpdatePVEResult(intWin, myLostSoldier, otherLostSoldier, plusFame, plusSilver, getItem, isScenario: true, keepSake);

    [OnCommand(PacketCommandID.PCCOMMAND_GC_AUTOPVP_BATTLE_RESULT_PAR6)]
    [DelayedCall("UpdateAutoPVPResult")]
    static void OnAutoPVPResult(BattleWinType intWin, long myLostSoldier, long otherLostSoldier, long plusJustice, long plusSilver, long getItem) =>
        UpdatePVEResult(intWin, myLostSoldier, otherLostSoldier, plusJustice, plusSilver, getItem, isScenario: false, keepsake: 0);

    /// <summary>A raid can't go on.</summary>
    [OnSerialized(PacketCommandID.PCCOMMAND_GC_FAILED_ATTACK_RAID_VAR0)]
    static void OnFailedRaid()
    {
        Player.IsRepeatRaid = false;
        DeleteGUIObject(PVEResultPath);
    }

    static void UpdatePVEResult(BattleWinType win, long myLost, long otherLost, long fame, long silver, long item, bool isScenario, long keepsake)
    {
        var position = CSBattleObjectMgr.Instance.VarValue(_FIN_BTL_ID);
        Defeats.Learn(position, GetWinResultBool(win));
        if (AddGUIObject(PVEResultPath, (long)win, position) is not { } window)
            return;
        if (win is WinType_WIN_1 or WinType_WIN_2 or WinType_WIN_3 && position == GlobalVar.CONST_TUTORIAL_TROOPSID_02 && CSSceneController.Instance.IsFirstGame)
            CSBattleObjectMgr.Instance.IsDeputyWinForTutorial = true;
        ShowOutcome(window, "5322", win, myLost, otherLost);
        (fame, silver, keepsake) = (Math.Max(0, fame), Math.Max(0, silver), Math.Max(0, keepsake));
        ShowSpoils(window, win, fame, silver, keepsake, isScenario);
        ShowSpoil(window, "Experience", 3900103, isScenario && win <= WinType_WIN_3 ? LearnedInBattle.Most : 0);
        var isFeud = win is WinType_Conquer_WIN or WinType_Conquer_LOST;
        LineUpSpoils(window, win, item > 0, isFeud ? WordsOfFeud(points: silver, plunder: item, opponent: keepsake) : null);
        ShowTrophy(window, isFeud ? 0 : item);
        ShowRaidButtons(window, win, position);
    }

    /// <summary>What a guild has gained in its war stands in the result of the battle, as soon as that is there. Other points are told in passing.</summary>
    [OnRaised("TEXTBOX_GuildWar_Points")]
    static void TellPoints(long points)
    {
        var (path, label, delay) = CSBattleObjectMgr.Instance.IsPVP() ? (PVPResultPath, "5321_LBL_Rest", PlayerResultWindow.LastBlow) : (PVEResultPath, "5322_LBL_Rest", 0);
        Game.Current.Calls.Book(delay + 0.3, nameof(TellPoints), () =>
        {
            var words = StringManager.Instance.MakeString(MsgSystem.TextOf("TEXTBOX_GuildWar_Points"), [points]) ?? "";
            if (FindControl<PnxLabel>(path, label) is { } rest)
                rest.Text = words;
            else
                CSTextBoardManager.Instance.OnTextBoard(words);
        });
    }

    static string? Onxxx_5322_LBL_Win() => Text(3900900);

    static ControlContent Onxxx_5322_PIC_CorpsEnemyGeneral(long position) => Portrait("CMD_PORTRAIT_FR",
        CSBattleObjectMgr.Instance.IsAutoPVP() || CSBattleObjectMgr.Instance.GetBattleDetailType() == BattleDetailType.BattleDetailType_Conquer
            ? OpponentsLeader() : GoToWarWindow.GeneralAt(position));

    /// <summary>Another fight is possible a little later, where there is one left today.</summary>
    static ControlContent Onxxx_5322_BTN_BattleAgain(PnxButton button, long win, long position)
    {
        var nation = Data.GetCSVIntData("TroopsPosition", "TPOS_NAT", position);
        if (Data.GetCSVIntData("Nation", "NAT_TYPE", nation) != 1 && !IsRaid(position))
        {
            GoingToWar.Instance.ResetScenarioBoss();
            return ControlContent.Nothing;
        }
        button.Enabled = false;
        KXTimer.CancelReserveFunctions("UpdatePVEResultBtn");
        KXTimer.ReserveFunctions(BeforeNext, "UpdatePVEResultBtn", ("TPOS_ID", position));
        return (BattleWinType)win is WinType_RAID_LOST or WinType_RAID_WIN
            ? Text(3900860)
            : $"{Text(3900860)} {Math.Max(0, FightsLeft(position) - (IsVictory((BattleWinType)win) ? 1 : 0))}/{Data.GetCSVIntData("TroopsPosition", "TPOS_MAX_BATTLE", position)}";
    }

    /// <summary>The time has come: a series goes on by itself, everything else waits for a click.</summary>
    [DelayedCall("UpdatePVEResultBtn")]
    static void OnUpdatePVEResultBtn(long tposId)
    {
        if (FindGUIWindow(PVEResultPath) is not { } window)
            return;
        if (IsRaid(tposId))
        {
            window.GetControl("5322_BTN_ViewRaidInfo")?.Enabled = true;
            if (DungeonManager.Instance.RaidBossInYard is not { } boss || GoOnWithRaid(boss))
                return;
        }
        else if (FightsLeft(tposId) < 1)
        {
            GoingToWar.Instance.ResetScenarioBoss();
            return;
        }
        else if (Data.GetCSVIntData("TroopsPosition", "TPOS_TYPE", tposId) > 0 && GoingToWar.Instance.IsSetScenarioBoss())
        {
            GoingToWar.Instance.RequestGoToWarScenarioBoss();
            return;
        }
        window.GetControl("5322_BTN_BattleAgain")?.Enabled = true;
    }

    /// <returns>False when the player himself decides whether to attack again.</returns>
    static bool GoOnWithRaid(DunTroopsObject boss)
    {
        if (!boss.IsClear && !Player.IsRepeatRaid)
            return false;
        if (boss.IsClear)
            Player.IsRepeatRaid = false;
        else if (Player.IsHavingVIPbuf)
            CSLocalMapViewController.Instance.AttackRaidBoss();
        else
            MsgSystem.OnMsg("NSYS_RAID_CON_BATTLE_ERROR");
        // There is nobody left to beat, or he could not be attacked again.
        if (!Player.IsRepeatRaid)
            LetOutcomeGo();
        return true;
    }

    static void ButtonClicked_5322_BTN_BattleAgain(long position)
    {
        if (IsRaid(position))
            CSLocalMapViewController.Instance.AttackRaidBoss();
        else
            GoingToWar.ReqeustGoToWarOnScenario(Data.GetCSVIntData("TroopsPosition", "TPOS_NAT", position), position);
    }

    /// <summary>While a boss is fought again and again, whoever presses this wants that to end.</summary>
    [Serves("5322_BTN_Close")]
    static string? Onxxx_5322_BTN_ResultOccupation(long position) => Text(GoingToWar.Instance.IsSetScenarioBoss() && FightsLeft(position) > 1 ? 3901008 : 5322002);

    /// <summary>Leads back to where the player came from, and ends every series.</summary>
    [Serves("5322_BTN_Close", "5322_BTN_ResultCancel")]
    static void ButtonClicked_5322_BTN_ResultOccupation()
    {
        Player.IsRepeatRaid = false;
        GoingToWar.Instance.ResetScenarioBoss();
        KXTimer.CancelReserveFunctions("UpdatePVEResultBtn");
        var isLost = FindGUIWindow(PVEResultPath) is { VarKeyName: var win } && !IsVictory((BattleWinType)win);
        DeleteGUIObject(PVEResultPath);
        if (isLost && CSSceneController.Instance.IsFirstGame)
            KXTimer.ReserveFunctions(0.3, "CallESS", ("ESSName", "TPhase_3"));
        if (CSBattleObjectMgr.Instance.IsDeputyWinForTutorial)
            KXTimer.ReserveFunctions(Player.CurBGMapState == BGMapState.BGMapS_Scenario ? 0.3 : 1.5, "CallTPhase_2");
    }

    [Serves("5322_BTN_ViewRaidInfo2")]
    static void ButtonClicked_5322_BTN_ViewRaidInfo() => CSRaidInfo.Instance.RequestRaidInfo(RaidRules.CalledByBell);

    static string? Onxxx_5322_BTN_ViewRaidInfo2() => Text(1761);

    [Serves("5510_BTN_RepeatBattle")]
    static string? Onxxx_5322_BTN_BattleAgain2() => Text(1856);

    /// <summary>Stops a series of raids, which would go on by itself.</summary>
    static void ButtonClicked_5322_BTN_BattleAgain2(PnxButton button)
    {
        KXTimer.CancelReserveFunctions("UpdatePVEResultBtn");
        Player.IsRepeatRaid = false;
        button.Enabled = false;
    }

    /// <summary>
    /// The way from a battle back to a field, where the time goes on: the player can read there how it ended, and it goes by itself if he
    /// doesn't care.
    /// </summary>
    public static void KeepOutcomeOnly()
    {
        Gui.DeleteAllButBattleResult();
        LetOutcomeGo();
    }

    /// <summary>Closes an outcome once there was time to read it.</summary>
    public static void LetOutcomeGo()
    {
        const double longEnough = 10;
        foreach (var path in (string[])[PVEResultPath, PVPResultPath])
            FindGUIWindow(path)?.Run(Leave(path));

        IEnumerable<Wait> Leave(string path)
        {
            yield return Wait.Seconds(longEnough);
            DeleteGUIObject(path);
        }
    }

    /// <summary>Takes an outcome away when something else begins, unless it is a part of that.</summary>
    [ServesPlayer(PlayerCall.CloseBattleResultWindows)]
    public static void CloseBattleResultWindows()
    {
        if (Player.IsRepeatRaid || Player.IsRepeatManToMan || CSBattleObjectMgr.Instance.IsDeputyWinForTutorial)
            return;
        if (DeleteGUIObject(PVEResultPath))
            GoingToWar.Instance.ResetScenarioBoss();
        DeleteGUIObject(PVPResultPath);
    }
}
