/*
 * Fills the rows of the watch list and runs a series of attacks for as long as
 * Player.IsRepeatChaosAttack is set. AttackNextWatched sends a request and starts the watchdog.
 * After the battle, ReopenWatchedLordWindow stops the watchdog, shows the list and reserves the
 * next attack, which RequestChaosAutoAttackTimer sends if the conditions still hold. The series
 * ends through StopChaosAutoAttack, whether the player cancels, no target is left, a condition
 * fails or no answer comes.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The players on the watch list (the last page of 5602), and the automatic attacks on all of them, one after the other.</summary>
sealed class WatchList : WindowCode<WatchList>
{
    const string NextAttack = "RequestChaosAutoAttackTimer";
    const string Watchdog = "ChaosAutoAttackWatchdog";
    const double SecondsForAnswer = 15;
    const double RetryInterval = 0.3;
    const long NobodyWatched = 5602959;

    static string AttacksLeft => $"({Player.Amount(_FIN_PC_CONQUER_ORDER_PLAYLEFTCOUNT)}/{FeudRules.AttacksPerDay})";

    /// <summary>
    /// Both windows show whether a player is watched, so both are refreshed after each of these
    /// answers.
    /// </summary>
    [OnSerialized(PacketCommandID.PCCOMMAND_GC_ACK_ADD_WATCHED_LORD_PAR1, Order = 1)]
    [OnSerialized(PacketCommandID.PCCOMMAND_GC_ACK_REMOVE_WATCHED_LORD_PAR1, Order = 1)]
    [OnSerialized(PacketCommandID.PCCOMMAND_GC_ACK_WATCHED_LORD_AUTOATTACK_PAR1, Order = 1)]
    static void UpdateWatchedLord()
    {
        Refresh(FeudLordWindow.Path);
        Refresh(FeudRankingWindow.Path);
    }

    static IReadOnlyList<long> Rows_5602_TXT_WatchedLordList() => [.. Player.WatchedLordList.Select(lord => (long)lord.TargetAID)];

    static ControlContent Onxxx_5602_LBL_NobodyWatched() => Player.WatchedLordList.Count > 0 ? ControlContent.Nothing : Text(NobodyWatched);

    static ControlContent Onxxx_5602_LBL_InWatchedLord_01(long lord) => PlayerValues.Onxxx_PlayerAID_LBL_Name(lord);

    static string Onxxx_5602_LBL_InWatchedLord_02(long lord) => Guilds.GetGuildChaosPlayerPoint(lord) is > 0 and var points ? $"{points}" : "-";

    static string Onxxx_5602_LBL_InWatchedLord_03(long lord)
    {
        // A player who isn't on the list counts as 0 and 0, which gives "-". With 3 wins and 0
        // losses only the wins are shown; with 3 and 2 both are, separated by a space.
        var (won, lost) = Player.GetWatchedLordInfo(lord) is { } known ? (known.WinCount, known.LossCount) : (0, 0);
        return won + lost == 0 ? "-" : $"{Fights(won, 3900492)}{(won > 0 && lost > 0 ? " " : "")}{Fights(lost, 3900493)}";

        static string Fights(int count, long outcome) => count > 0 ? $"{count}{Text(outcome)}" : "";
    }

    /// <summary>
    /// Set without an event, because otherwise filling the row could call the change handler below
    /// and send a request that the player never made.
    /// </summary>
    static void Onxxx_5602_TGL_InWatchedLord_Option_4(PnxToggle toggle, long lord) =>
        toggle.SetValueWithoutEvent(Player.GetWatchedLordInfo(lord)?.AutoAttack == 1);

    static void Changed_5602_TGL_InWatchedLord_Option_4(PnxToggle toggle, long lord) =>
        CSGameConnector.Instance.RequestWatchedLordAutoAttack(lord, toggle.Value);

    static void ButtonClicked_5602_BTN_InWatchedLord_Atk(long lord)
    {
        Player.ShouldReopenWatchedLordWindow = true;
        FeudHud.RequestAttackPopularWar(lord);
    }

    static void ButtonClicked_5602_BTN_InWatchedLord_See(long lord) => FeudLordWindow.Open_5601_WIN_GuildChaosUserInfo(lord);

    static ControlContent Onxxx_5602_BTN_InWatchedLord_AutoAttack() =>
        Player.IsRepeatChaosAttack ? ControlContent.Nothing : $"{Text(3941055)} {AttacksLeft}";

    static ControlContent Onxxx_5602_BTN_InWatchedLord_Cancel() =>
        Player.IsRepeatChaosAttack ? $"{Text(3941056)} {AttacksLeft}" : ControlContent.Nothing;

    /// <summary>
    /// The order matters: without attacks left, the player learns that first, whatever his VIP
    /// state. Only the question in the second case can lead to StartChaosAutoAttack.
    /// </summary>
    static void ButtonClicked_5602_BTN_InWatchedLord_AutoAttack() => MsgSystem.OnMsg(
        Player.Amount(_FIN_PC_CONQUER_ORDER_PLAYLEFTCOUNT) < 1 ? "NSYS_CHAOS_CON_NOLEFTCOUNT"
        : Player.IsHavingVIPbuf ? "NSYS_Chaos_AutoAttack"
        : "NSYS_CHAOS_CON_BATTLE_ERROR");

    static void ButtonClicked_5602_BTN_InWatchedLord_Cancel()
    {
        // StopChaosAutoAttack cancels only the watchdog. If the reserved attack stayed and the
        // player began a new series within its 2 seconds, it would find the flag set and send an
        // extra request.
        KXTimer.CancelReserveFunctions(NextAttack);
        StopChaosAutoAttack();
    }

    [DialogAnswer("NSYS_Chaos_AutoAttack")]
    static void StartChaosAutoAttack()
    {
        // Set before the refresh, because the flag decides whether the start or the cancel button
        // is shown.
        Player.IsRepeatChaosAttack = true;
        AttackNextWatched();
        Refresh(FeudRankingWindow.Path);
    }

    /// <summary>Ends the automatic attacks if nobody is left to attack.</summary>
    [OnSerialized(PacketCommandID.PCCOMMAND_GC_ACK_CHAOS_AUTOATTACK_NOTARGET_PAR0), OnRaised("NSYS_NOBODY_FIGHTS")]
    static void StopChaosAutoAttack()
    {
        KXTimer.CancelReserveFunctions(Watchdog);
        Player.IsRepeatChaosAttack = false;
        Refresh(FeudRankingWindow.Path);
    }

    /// <summary>Opens the watch list again when the player has read the result of the battle. A series of attacks continues without waiting.</summary>
    [DelayedCall(nameof(ReopenWatchedLordWindow))]
    static void ReopenWatchedLordWindow()
    {
        KXTimer.CancelReserveFunctions(Watchdog);
        // In a series the result is closed at once. Otherwise the list stays away while the player
        // is in a special state, and an open result is checked again every 0.3 seconds.
        if (Player.IsRepeatChaosAttack)
            DeleteGUIObject(ResultWindow.Path);
        else if (Player.PlayerSpecialState != SPECIALSTATE.None)
            return;
        else if (ResultWindow.IsBattleResultOpen)
        {
            KXTimer.ReserveFunctions(RetryInterval, nameof(ReopenWatchedLordWindow));
            return;
        }
        FeudRankingWindow.OpenWatchList();
        if (Player.IsRepeatChaosAttack)
            KXTimer.ReserveFunctions(2, NextAttack);
    }

    [DelayedCall(NextAttack)]
    static void RequestChaosAutoAttackTimer()
    {
        if (!Player.IsRepeatChaosAttack)
            return;
        // Checked before each attack, since attacks or the VIP bonus can run out during a series.
        // Running out of attacks ends it silently; a missing bonus also shows a message.
        var hasAttacks = Player.Amount(_FIN_PC_CONQUER_ORDER_PLAYLEFTCOUNT) > 0;
        if (hasAttacks && Player.IsHavingVIPbuf)
        {
            AttackNextWatched();
            return;
        }
        StopChaosAutoAttack();
        if (hasAttacks)
            MsgSystem.OnMsg("NSYS_CHAOS_CON_BATTLE_ERROR");
    }

    /// <summary>Ends the automatic attacks if neither a battle nor an answer has followed. Otherwise the player would wait forever.</summary>
    [DelayedCall(Watchdog)]
    static void ChaosAutoAttackWatchdog()
    {
        if (!Player.IsRepeatChaosAttack)
            return;
        // A battle may last longer than the 15 seconds, so the watchdog just waits again. In a
        // battle of 40 seconds it looks after 15 and 30 seconds and lets the series go on.
        if (Player.PlayerSpecialState == SPECIALSTATE.TBattle)
        {
            KXTimer.ReserveFunctions(SecondsForAnswer, Watchdog);
            return;
        }
        CSClientErrorReporter.Instance.ReportAndLog("[CHAOS] auto attack stalled - no battle, no NoTarget ack. force stop.");
        StopChaosAutoAttack();
    }

    /// <summary>
    /// The request names no target. The watchdog covers the time until ReopenWatchedLordWindow or
    /// StopChaosAutoAttack cancels it.
    /// </summary>
    static void AttackNextWatched()
    {
        Player.ShouldReopenWatchedLordWindow = true;
        CSGameConnector.Instance.RequestChaosAutoAttack();
        KXTimer.ReserveFunctions(SecondsForAnswer, Watchdog);
    }
}
