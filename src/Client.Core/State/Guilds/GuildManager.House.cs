using static Larkon.Client.SPECIALSTATE;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GUILD_AGITBLDG;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client;

/// <summary>The player has stopped plundering a building, because of a movement or an attack. Nothing was taken.</summary>
public sealed record PlunderStopped;

/// <summary>Guild houses: the player's own, and plundering those of other guilds.</summary>
public sealed partial class GuildManager
{
    const string PlunderEnds = "StopRobAniAndRequestServer";

    readonly HashSet<GUILD_AGITBLDG> robbed = [];
    readonly OrderedDictionary<long, long> flagwarRanking = [];
    bool canRequestRob;

    /// <summary>The guild whose house the player is in or looks at.</summary>
    public long CurGuildAgit_GuildID { get; set; }

    /// <summary>When the player has to leave the house of another guild.</summary>
    public DateTime VisitEnds { get; private set; }

    [OnCommand(PCOMMANDID_GC_ENTER_OTHERGUILDAGIT_PAR1, Order = 1)]
    void EnterHouse() => VisitEnds = Player.CurSyncTime + FlagWarRules.Visit;

    public bool IsInMyGuildAgit => Player.PlayerSpecialState == GuildAgit && CurGuildAgit_GuildID == GetMyGuildID();

    public bool IsInOtherGuildAgit => Player.PlayerSpecialState == GuildAgit && IsEquipableGuildAgitID;

    public bool IsEquipableGuildAgitID => CurGuildAgit_GuildID > 0 && CurGuildAgit_GuildID != GetMyGuildID();

    /// <summary>The building that the player is plundering; <see cref="GUILDAGIT_BLDG_MAX"/> for none.</summary>
    GUILD_AGITBLDG GetLastRobBldg { get; set; } = GUILDAGIT_BLDG_MAX;

    public bool IsStartRobAniGAgit => canRequestRob;

    /// <summary>Whether the player carries anything that was taken from another guild.</summary>
    public bool IsStealResourceAtFlagWar =>
        ((long[])[_FIN_PC_STEAL_FLAGWAR_POINT, _FIN_PC_STEAL_SILVER, _FIN_PC_STEAL_IRON, _FIN_PC_STEAL_SPIRIT]).Any(var => Player.Amount(var) > 0);

    public long GetAgitBldgDataInGuild(long guildID, GUILD_AGITBLDG building, long enumKey) =>
        FindGuild(guildID)?.AgitBldgs[(long)building]?.GetVarValue(enumKey) ?? Sentinel.ErrorValue;

    public long GetAgitBldgDataInMyGuild(GUILD_AGITBLDG building, long enumKey) => GetAgitBldgDataInGuild(GetMyGuildID(), building, enumKey);

    /// <summary>Whether a building of the current guild house is open. Most need a certain level of the keep, the main building.</summary>
    public bool isActiveGuildAgitBldByProgramID(GUILD_AGITBLDG building) => building >= GUILDAGIT_GATE_BLDG
        || GetAgitBldgDataInGuild(CurGuildAgit_GuildID, GUILDAGIT_MAIN_BLDG, _FIN_GCBLD_LV)
            >= CSVDataParser.Instance.GetCSVIntData("GaBldgList", "GA_BLD_REQ_CASTLE_LV", (long)building + 1);

    /// <inheritdoc cref="Guild.GetGuildDungeonBuffIDInMember"/>
    public long GetGuildDungeonBuffID(long curFloor, out long buffFloor)
    {
        buffFloor = 0;
        return GetMyGuild()?.GetGuildDungeonBuffIDInMember(curFloor, out buffFloor) ?? 0;
    }

    public List<long>? GetGuildDungeonTopMemberList() => GetMyGuild()?.GetGuildDungeonInTopMemberList();

    /// <summary>The guild ids of the flag war's ranking, the best first.</summary>
    public IReadOnlyList<long> GetguildFlagwarRankGuildIDList => flagwarRanking.Keys;

    public long GetFlagwarPointAtGFlagWarRankList(long guildID) => flagwarRanking.GetValueOrDefault(guildID);

    [OnText(PCCOMMAND_GC_ACK_FLAGWARLOG_GUILDLIST_BIN)]
    void ParseGuildFlagwarRankList(Packet packet)
    {
        flagwarRanking.Clear();
        var body = new CInputBuffer(packet.Body);
        while (body.Remaining > 0)
            flagwarRanking.TryAdd(body.ReadVarint64(), body.ReadVarint32());
    }

    [OnCommand(PCCOMMAND_GC_INIT_ALLFLAGWARINFO_PAR0)]
    void InitAllFlagwarPoint()
    {
        foreach (var guild in m_GuildH.Values)
            guild.InitAllFlagwarPoint();
    }

    /// <summary>Whether the player can plunder a building: it has something to take, and wasn't plundered during this visit.</summary>
    public bool CanRobGAgit(GUILD_AGITBLDG building)
    {
        if (!IsInOtherGuildAgit || robbed.Contains(building) || building > GUILDAGIT_DUNGEON_BLDG)
            return false;
        var stores = building switch { GUILDAGIT_MINE_BLDG => (long[])[_FIN_GLD_SILVER, _FIN_GLD_IRON], GUILDAGIT_CRAFT_BLDG => [_FIN_GLD_SPIRIT], _ => [] };
        return GetAgitBldgDataInGuild(CurGuildAgit_GuildID, building, _FIN_GCBLD_FLAGWAR_POINT) > 0
            || stores.Any(store => FindGuild(CurGuildAgit_GuildID)?.GetVarValue(store) > 0);
    }

    /// <summary>Starts to plunder a building. After some seconds without moving, the player gets what is there.</summary>
    public void StartRobAniGAgit(GUILD_AGITBLDG building)
    {
        (canRequestRob, GetLastRobBldg) = (true, building);
        Server.Request(PCCOMMAND_CG_START_STEALANI_GUILDAGIT_PAR1, 0);
        KXTimer.ReserveFunctions(FlagWarRules.Search.TotalSeconds, PlunderEnds);
    }

    [DelayedCall(PlunderEnds)]
    void RequestRobAniGAgit()
    {
        if (!canRequestRob)
            return;
        canRequestRob = false;
        Server.Request(PCCOMMAND_CG_REQ_STEAL_GUILDAGIT_PAR2, (long)GetLastRobBldg, 0);
        robbed.Add(GetLastRobBldg);
        GetLastRobBldg = GUILDAGIT_BLDG_MAX;
    }

    /// <summary>Cancels plundering, because the player has moved or is attacked.</summary>
    public void StopRobAniGAgit()
    {
        (canRequestRob, GetLastRobBldg) = (false, GUILDAGIT_BLDG_MAX);
        KXTimer.CancelReserveFunctions(PlunderEnds);
        Server.Request(PCCOMMAND_CG_CANCEL_STEALANI_GUILDAGIT_PAR1, 0);
        News.Tell(new PlunderStopped());
    }

    public void ResetFlagwarInfo()
    {
        (canRequestRob, GetLastRobBldg) = (false, GUILDAGIT_BLDG_MAX);
        robbed.Clear();
    }
}
