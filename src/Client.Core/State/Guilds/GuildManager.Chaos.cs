using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client;

/// <summary>Feuds: the rankings of players and guilds by feud points.</summary>
public sealed partial class GuildManager
{
    readonly OrderedDictionary<long, long> _guildChaosPlayerRankList = [];
    readonly OrderedDictionary<long, long> _guildChaosGuildRankList = [];

    /// <summary>Whether the last rankings are complete. They are replaced when the next ones begin.</summary>
    bool areFeudsComplete;

    /// <summary>The guild whose feud map the player is looking at.</summary>
    public long GuildChaosGuildID { get; set; }

    public IReadOnlyList<long> GetGuildChaosPlayerRankList() => _guildChaosPlayerRankList.Keys;

    public IReadOnlyList<long> GetGuildChaosGuildRankList() => _guildChaosGuildRankList.Keys;

    public long GetGuildChaosPlayerPoint(long userAID) => _guildChaosPlayerRankList.GetValueOrDefault(userAID, Sentinel.ErrorValue);

    public long GetGuildChaosGuildPoint(long guildID) => _guildChaosGuildRankList.GetValueOrDefault(guildID, Sentinel.ErrorValue);

    /// <summary>The guild at a place of the ranking, counted from 0; negative if there is none.</summary>
    public long GetGuildChaosGuildRank(long index) =>
        index >= 0 && index < _guildChaosGuildRankList.Count ? _guildChaosGuildRankList.GetAt((int)index).Key : Sentinel.ErrorValue;

    /// <summary>The place of a guild in the ranking, counted from 1; negative if it isn't in there.</summary>
    public long GetGuildChaosGuildTopRank(long guildID) => _guildChaosGuildRankList.IndexOf(guildID) is >= 0 and var index ? index + 1 : Sentinel.ErrorValue;

    /// <summary>The map on which a guild is shown: 1 for places 1 to 3, 2 for places 4 to 7, otherwise 3.</summary>
    public long GetGuildChaosMapIndex() => GetGuildChaosGuildTopRank(GuildChaosGuildID) switch
    {
        >= 1 and <= 3 => 1,
        >= 4 and <= 7 => 2,
        _ => 3,
    };

    /// <summary>Whether there is a guild at this place of the ranking, and the player isn't on its map already.</summary>
    public bool IsCurrentGChaosRank(bool isOnChaosMap, long curGuildID, long index) =>
        GetGuildChaosGuildRank(index) is > 0 and var guild && (!isOnChaosMap || guild != curGuildID);

    /// <summary>Whether the feud map can stay open: the guild that it shows exists, and the player still has one himself.</summary>
    public bool IsStayGuildChaos() => FindGuild(GuildChaosGuildID) != null && GetMyGuild() != null;

    void ResetGuildChaosRankList()
    {
        _guildChaosPlayerRankList.Clear();
        _guildChaosGuildRankList.Clear();
    }

    /// <summary>Clears all feud points at the end of a week, also in guilds that the player has only looked at.</summary>
    public void ForgetFeudPoints()
    {
        ResetGuildChaosRankList();
        foreach (var guild in m_GuildH.Values)
            guild.ForgetFeudPoints();
    }

    public void RequestGuildChaosRankList() => Server.Request(PCCOMMAND_CG_REQUEST_POPULARPOINT_INFO_PAR0);

    [OnText(PCCOMMAND_GC_POPULARPOINT_PERSONALORDER_BIN)]
    void OnReciveGuildChaosPlayerRankList(Packet packet)
    {
        ForgetOldFeuds();
        var body = new CInputBuffer(packet.Body);
        while (body.Remaining > 0)
            _guildChaosPlayerRankList.TryAdd(body.ReadVarint32(), body.ReadVarint32());
    }

    [OnText(PCCOMMAND_GC_POPULARPOINT_GUILDORDER_BIN)]
    void OnReciveGuildChaosGuildRankList(Packet packet)
    {
        ForgetOldFeuds();
        var body = new CInputBuffer(packet.Body);
        while (body.Remaining > 0)
            _guildChaosGuildRankList.TryAdd(body.ReadVarint64(), body.ReadVarint32());
    }

    [OnCommand(CCOMMAND_GC_POPULARPOINT_INFO_SENDCOMPLETE)]
    void FeudsAreComplete()
    {
        ForgetOldFeuds();
        areFeudsComplete = true;
    }

    void ForgetOldFeuds()
    {
        if (areFeudsComplete)
            ResetGuildChaosRankList();
        areFeudsComplete = false;
    }
}
