/*
 * Handles the end of a dungeon and shows the ranking of an expedition. When the server reports the
 * end, OnDungeonEnded stores the outcome, clears the map's selection and windows, then branches by
 * the kind of dungeon: expeditions show their outcome in the ranking, guild wars go to
 * GuildWarCourse, and trials show an effect. After a victory it opens the cards last.
 * IsDungeonLost and IsCelebrating carry the outcome to other code; the help text around the map,
 * for example, reads IsDungeonLost. The ranking window fills its cells from the current dungeon's
 * troops and is refreshed whenever a troop changes.
 */
using System.Numerics;
using Larkon.Client;
using static Larkon.Shared.DUNGEON_TYPE;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.DungeonWindows;

namespace ZPGUIManager;

/// <summary>The end of a dungeon, and the ranking of the players on an expedition.</summary>
sealed class DungeonEnd : WindowCode<DungeonEnd>
{
    static string Path => DungeonPath("5527_WIN_CombiResultInfo");

    /// <summary>
    /// Set at the end of a dungeon and kept until the next one ends, so it tells something only
    /// while the battle state is DunState_After. The help text checks that state first.
    /// </summary>
    public bool IsDungeonLost { get; private set; }

    /// <summary>Whether a record is celebrated now, or will be when the last result is closed. The cards wait, because they would cover it.</summary>
    public bool IsCelebrating { get; private set; }

    [OnCommand(PacketCommandID.PCCOMMAND_GC_ONEND_DUNGEON_PAR4)]
    void OnDungeonEnded(long winner, long delay, long time, long clearEvent)
    {
        // Without a current dungeon there is nothing to close, and the flags keep their earlier
        // values.
        if (DungeonManager.Instance.GetDefaultDungeon() is not { } dungeon)
            return;
        var isWon = winner == (long)DungeonTeamType.DunTeamType_Left;
        (IsDungeonLost, IsCelebrating) = (!isWon, false);
        // The state, the flag and the clear time must be set before the refresh below, because the
        // help text is chosen from the state and IsDungeonLost.
        dungeon.M_GWarDun_BattleState = GWarDun_BattleState.DunState_After;
        // A value other than null stops the clock of DungeonHud. A won trial that took 83450 ms
        // stays at 01:23.45; any other end gives 0.
        DungeonHud.Instance.PDungeonClearTime = dungeon.GetMode() == DUNGEON_TYPE_PRIVATE && isWon ? time : 0;
        Refresh(HudPath("5530_WIN_DescHelp"));
        CSLocalMapViewController.Instance.StopTryAttack();
        CSLocalMapViewController.Instance.FreeSelectObject();
        // OpenDunResultInfo toggles the window. If the player had the ranking open, toggling
        // without this deletion would close it.
        DeleteGUIObject(Path);
        // The question whether to leave would cover the reward, and say that it stays behind.
        MsgSystem.Instance.DeleteMsgUI("DSYS_INDUNGEON_OUT");
        OpenDunResultInfo();
        if (dungeon.GetMode() == DUNGEON_TYPE_NORMAL)
        {
            // Must follow OpenDunResultInfo, since it writes into the window opened there.
            TellOutcome(isWon);
            Player.CheckSpecialQuestComplete(Deed.SeeExpeditions);
        }
        else if (dungeon.GetMode() == DUNGEON_TYPE_GWAR)
            GuildWarCourse.Instance.EndGuildWar(winner, delay);
        else if (dungeon.GetMode() == DUNGEON_TYPE_PRIVATE)
            EndTrial(dungeon.GetDunOID(), isWon, time);
        // Comes after EndTrial, so that IsCelebrating already tells whether a record is being
        // celebrated.
        if (isWon)
            DungeonCards.Instance.OpenDungeonResult(clearEvent);
    }

    /// <summary>
    /// The sound plays even if the window could not be opened; only the text is skipped then.
    /// </summary>
    static void TellOutcome(bool isWon)
    {
        FindGUIWindow(Path)?.GetControl("5527_LBL_Result")?.Text = Text(isWon ? 3900126 : 3900127)?.Trim() ?? "";
        Sounds.PlayOnce("CompulsorySound/UISound/" + (isWon ? "UI_BattleWin_02" : "UI_BattleLose_01"));
    }

    /// <summary>Shows the ranking of an expedition, or closes it.</summary>
    public static void OpenDunResultInfo()
    {
        // Other kinds of dungeon have no such ranking, so OnDungeonEnded can call this without
        // checking the kind.
        if (DungeonManager.Instance.GetDefaultDungeonType() == DUNGEON_TYPE_NORMAL)
            ToggleGUIObject(Path);
    }

    [On<TroopChanged>]
    public static void ShowChanges() => Refresh(Path);

    public static void DeleteDunResult()
    {
        // Deletes the windows of all kinds without asking which dungeon it was, because DungeonHud
        // calls this whenever it closes the dungeon's windows.
        foreach (var window in (string[])["5527_WIN_CombiResultInfo", "5528_WIN_CombiResult", "5535_WIN_PrivateResult"])
            DeleteGUIObject(DungeonPath(window));
        GuildWarResults.DeleteGWarResult();
    }

    /// <summary>
    /// The keys arrive sorted by rank, so the row order is the ranking. Each key is a troop id,
    /// which the cell methods below receive.
    /// </summary>
    static RowKeys Rows_5527_LST_ChartList() => new(DungeonManager.Instance.GetKeyListByRank(), _FIN_TROOPOBJ_ID);

    static void Shown_5527_LST_ChartList(PnxGridGroup list, long troop, int row) =>
        RankRows.Colour(list, row, RankRows.ColourOf(Troop(troop)?.GetAID() ?? 0, CSColors.SandyBrownColor));

    /// <summary>
    /// Pads the place to three digits, so 7 becomes 007. A troop that is no longer found leaves the
    /// cell empty.
    /// </summary>
    [Serves("5527_LST_ChartList$0")]
    static string Onxxx_ChartPlace(long troop) => $"{Troop(troop)?.MyOrder:000}";

    [Serves("5527_LST_ChartList$3")]
    static string Onxxx_ChartWins(long troop) => ValueOf(troop, _FIN_TROOPOBJ_WINCOUNT);

    [Serves("5527_LST_ChartList$4")]
    static string Onxxx_ChartLosses(long troop) => ValueOf(troop, _FIN_TROOPOBJ_LOSECOUNT);

    [Serves("5527_LST_ChartList$5")]
    static string Onxxx_ChartKilled(long troop) => ValueOf(troop, _FIN_TROOPOBJ_KILLTROOPS);

    [Serves("5527_LST_ChartList$6")]
    static string Onxxx_ChartFallen(long troop) => ValueOf(troop, _FIN_TROOPOBJ_DEADTROOPS);

    [Serves("5527_LST_ChartList$7")]
    static string Onxxx_ChartPoints(long troop) => CSUtils.GetString_Currency(Troop(troop)?.GetMyPoint() ?? 0);

    static DunTroopsObject? Troop(long troop) => DungeonManager.Instance.GetDunTroopsObject(troop);

    /// <summary>
    /// Shows 0 for a troop that isn't found and for a negative value.
    /// </summary>
    static string ValueOf(long troop, long var) => CSUtils.GetString_Currency(Math.Max(0, Troop(troop)?.GetVarValue(var) ?? 0));

    /// <summary>Shows an effect after a defeat, or after a new best time. Times count as such only for players up to the trial's level.</summary>
    void EndTrial(long trial, bool isWon, long time)
    {
        if (!isWon)
        {
            if (EffectFactory.Instance.Make("CompulsoryEffect_Kor/BattleLose/BattleLose") is not { } lost)
                return;
            lost.WorldPosition = new Vector3(0, 30, -5);
            lost.Destroy(2);
            return;
        }
        CSParticleEffectMgr.Instance.PDungeonClearTime = time;
        // With a required level of 30, a player of level 30 can set a record, but one of level 31
        // can't, and the ranking isn't even asked.
        IsCelebrating = Player.Level <= Cell("DG_CMD_REQLV", trial) && CSRankManager.Instance.CheckNewRecordPDunBestRank(trial, time);
        if (IsCelebrating)
            CelebrateRecord();
    }

    void CelebrateRecord()
    {
        const float untilTime = 1, untilCards = 4;
        if (ResultWindow.IsBattleResultOpen)
        {
            // Books itself again until the battle result is closed. IsCelebrating stays true
            // meanwhile, so the cards go on waiting.
            Game.Current.Calls.Book(0.3, nameof(CelebrateRecord), CelebrateRecord);
            return;
        }
        CSParticleEffectMgr.Instance.AddEffect("Effect/CompulsoryEffect/Cheer/Cheer_Hit");
        KXTimer.ReserveFunctions(untilTime, "UpdateResultPDunEffect");
        // The delay of 4 counts from the start of the effect, not from the end of the dungeon, so
        // waiting for the battle result doesn't shorten the celebration.
        Game.Current.Calls.Book(untilCards, nameof(IsCelebrating), () => IsCelebrating = false);
    }
}
