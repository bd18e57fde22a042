using System.Buffers.Binary;
using System.Numerics;
using Larkon.Client;
using static Larkon.Client.KXDirection;
using static Larkon.Shared.GWAR_STATE;
using static Larkon.Shared.PacketCommandID;

namespace ZPGUIManager;

/// <summary>The course of a match in the guild war, as the server sends it: the presentation of the guilds, the countdown, two rounds, and the end.</summary>
sealed class GuildWarCourse : WindowCode<GuildWarCourse>
{
    const long SecondsForOutcome = 5;

    static readonly Vector3 CountAbove = new(0, 0, -10);
    static readonly Vector3 CountBetween = new(0, -54, -10);

    /// <summary>The guilds that are presented before a match.</summary>
    public readonly List<GWarStateRecord> m_GWarStateList = [];

    /// <summary>When the present part of the match ends.</summary>
    public DateTime GWarDunRemainTime { get; set; }

    /// <summary>The side that has won the war, or 0.</summary>
    public long GWarwinnerTeamType { get; set; }

    [OnBinary(PCCOMMAND_GC_GWAR_NOTIFY_BIN)]
    void GWarStateArrived(Packet packet) => OnReceiveGWarState((GWAR_STATE)packet.Param.par1, packet.Param.par2, packet.Body);

    void OnReceiveGWarState(GWAR_STATE gWarState, long remainTime, ReadOnlySpan<byte> inputBuf)
    {
        if (DungeonManager.Instance.GetDefaultDungeon() is not { } dungeon)
            return;
        GWarDunRemainTime = Player.CurSyncTime.AddSeconds(remainTime);
        switch (gWarState)
        {
            case GWAR_STATE_SHOW_VS1 or GWAR_STATE_SHOW_VS2:
                GWarwinnerTeamType = 0;
                OnReceiveGWarStateArrived(inputBuf);
                GuildWarBanners.AddCenterGWarStart(gWarState);
                GuildWarBanners.AddStartGWarStateShowVS();
                StartGWarStateShowTextBoardCount(TOP);
                dungeon.M_GWarDun_Order = gWarState == GWAR_STATE_SHOW_VS1 ? GWarDun_Order.GWarDun_Order_One : GWarDun_Order.GWarDun_Order_Two;
                dungeon.M_GWarDun_BattleState = GWarDun_BattleState.DunState_Before;
                break;
            case GWAR_STATE_SHOW_COUNTDOWN1 or GWAR_STATE_SHOW_COUNTDOWN2:
                OnReceiveGWarStateArrived(inputBuf);
                GuildWarBanners.AddCenterGWarStart(gWarState);
                StartGWarStateShowTextBoardCount(MIDDLE);
                GuildWarBanners.DeleteStartGWarStateShowVS();
                GuildWarBanners.AddStartGWarStateShowCountDown();
                break;
            case GWAR_STATE_ROUND1 or GWAR_STATE_ROUND2:
                CSTextBoardManager.Instance.DeleteTextBoardCountObj();
                GuildWarBanners.DeleteCenterGWarStart();
                GuildWarBanners.DeleteStartGWarStateShowCountDown();
                dungeon.M_GWarDun_BattleState = GWarDun_BattleState.DunState_Ing;
                TroopWindows.ChosenTroopChanged();
                break;
        }
    }

    void OnReceiveGWarStateArrived(ReadOnlySpan<byte> inputBuf)
    {
        m_GWarStateList.Clear();
        for (; inputBuf.Length >= GWarStateRecord.Size; inputBuf = inputBuf[GWarStateRecord.Size..])
            m_GWarStateList.Add(GWarStateRecord.Read(inputBuf));
    }

    /// <summary>Called when the first round is over.</summary>
    [OnBinary(PCCOMMAND_GC_GWAR_1END_BIN)]
    void EndOneRoundViewCountDown()
    {
        const int rest = 20;
        GWarDunRemainTime = Player.CurSyncTime.AddSeconds(rest);
        StartGWarStateShowTextBoardCount(MIDDLE);
    }

    /// <summary>The state of the war, for players who have just arrived, and at the end of a round.</summary>
    [OnCommand(PCCOMMAND_GC_GWAR_LEFT_SECONDS_PAR3)]
    void OnRecivereFreshTime(long gWarState, long time, long result)
    {
        const long isOver = 1;
        if (DungeonManager.Instance.GetDefaultDungeon() is not { } dungeon)
            return;
        dungeon.M_GWarDun_Order = gWarState < (long)GWAR_STATE_SHOW_VS2 ? GWarDun_Order.GWarDun_Order_One : GWarDun_Order.GWarDun_Order_Two;
        dungeon.M_GWarDun_BattleState = result == isOver ? GWarDun_BattleState.DunState_After : GWarDun_BattleState.DunState_Ing;
        GWarDunRemainTime = Player.CurSyncTime.AddSeconds(time - 1);
        if (result == isOver)
            ShowWarResults(SecondsForOutcome);
        if ((GWAR_STATE)gWarState is GWAR_STATE_ROUND1 or GWAR_STATE_ROUND2)
            GuildWarHud.ShowWarTime();
    }

    /// <summary>Called when the whole war has ended.</summary>
    /// <param name="farewell">For how many seconds the fighters can stay.</param>
    public void EndGuildWar(long winner, long farewell)
    {
        (GWarwinnerTeamType, GWarDunRemainTime) = (winner, Player.CurSyncTime.AddSeconds(farewell));
        GuildWarHud.ShowWarTime();
        ShowWarResults(SecondsForOutcome);
    }

    /// <summary>Waits until the player's battle has ended, and for some seconds while he reads its result.</summary>
    [DelayedCall(nameof(ShowWarResults))]
    static void ShowWarResults(long patience)
    {
        var isFighting = Player.PlayerSpecialState == SPECIALSTATE.TBattle;
        if (isFighting || ResultWindow.IsBattleResultOpen && patience > 0)
        {
            KXTimer.ReserveFunctions(1, nameof(ShowWarResults), ("patience", isFighting ? patience : patience - 1));
            return;
        }
        ResultWindow.CloseBattleResultWindows();
        GuildWarResults.OpenGwarResultInfo();
    }

    /// <summary>Closes all windows of the war when the player has left the field.</summary>
    public static void EndGWarExceptionHandling()
    {
        RegenTimeWindow.Delete_5169_WIN_RegenTime();
        GuildWarHud.Delete_CurGwarState();
        GuildWarBuffs.DeleteAllGwarBuff();
        GuildWarBanners.DeleteCenterGWarStart();
        GuildWarBanners.DeleteStartGWarStateShowVS();
        GuildWarBanners.DeleteStartGWarStateShowCountDown();
        CSTextBoardManager.Instance.DeleteTextBoardCountObj();
    }

    [OnRaised("GWARSYS_REENTRY_WARNING")]
    void OnCalledBack()
    {
        CSUtils.Instance.IsDisalbeDisPlay = true;
        GWarwinnerTeamType = 0;
    }

    [DialogAnswer("GWARSYS_REENTRY_WARNING")]
    static void AnswerCall(DialogAnswer answer)
    {
        if (answer.Clicked == MSGButtonClickType.Confirm)
            return;
        CSGameConnector.Instance.Request(PCCOMMAND_CG_GWAR_RECONNECT_PAR1, answer.IsYes ? 1 : 0);
        if (answer.IsYes)
        {
            RegenTimeWindow.Instance.Set_RegenTime_War(0);
            RegenTimeWindow.Instance.Add_5169_WIN_RegenTime(0);
        }
        else
            CSUtils.Instance.IsDisalbeDisPlay = false;
    }

    /// <summary>Called if the player can't enter the match, or only later.</summary>
    [OnRaised("GWARSYS_MATCH_OVER"), OnRaised("GWARSYS_WAITS")]
    static void OnTurnedAway() => RegenTimeWindow.Delete_5169_WIN_RegenTime();

    /// <summary>Shows the countdown in large numbers.</summary>
    void StartGWarStateShowTextBoardCount(KXDirection startType)
    {
        if (Player.PlayerSpecialState == SPECIALSTATE.Dungeon)
            CSTextBoardManager.Instance.MakeTextBoardCount(startType == TOP ? CountAbove : CountBetween, GWarDunRemainTime);
    }
}

/// <summary>A guild that is presented before a match.</summary>
/// <param name="originCmdID">The portrait of its leader; 0 for none.</param>
/// <param name="defaultMark">Whether it wins without a fight.</param>
/// <param name="pairFlag">Whether the match is about the first places of its league.</param>
sealed record GWarStateRecord(long guildID, long originCmdID, long countryID, bool defaultMark, int leagueNo, bool pairFlag)
{
    public const int Size = 36;

    public static GWarStateRecord Read(ReadOnlySpan<byte> row) => new(
        BinaryPrimitives.ReadInt64LittleEndian(row), BinaryPrimitives.ReadInt64LittleEndian(row[8..]), BinaryPrimitives.ReadInt64LittleEndian(row[16..]),
        BinaryPrimitives.ReadInt32LittleEndian(row[24..]) > 0, BinaryPrimitives.ReadInt32LittleEndian(row[28..]),
        BinaryPrimitives.ReadInt32LittleEndian(row[32..]) == 1);
}
