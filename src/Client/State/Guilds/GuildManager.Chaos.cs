using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client;

/// <summary>Feuds: who has taken most points from others, lord by lord and guild by guild.</summary>
public sealed partial class GuildManager
{
    readonly OrderedDictionary<long, long> _guildChaosPlayerRankList = [];
    readonly OrderedDictionary<long, long> _guildChaosGuildRankList = [];

    /// <summary>Whether the last rankings are complete. They are replaced when the next ones begin.</summary>
    bool areFeudsComplete;

    /// <summary>The guild with which the player has a feud, while he looks at it.</summary>
    public long GuildChaosGuildID { get; set; }

    public IReadOnlyList<long> GetGuildChaosPlayerRankList() => _guildChaosPlayerRankList.Keys;

    public IReadOnlyList<long> GetGuildChaosGuildRankList() => _guildChaosGuildRankList.Keys;

    public long GetGuildChaosPlayerPoint(long userAID) => _guildChaosPlayerRankList.GetValueOrDefault(userAID, Sentinel.ErrorValue);

    public long GetGuildChaosGuildPoint(long guildID) => _guildChaosGuildRankList.GetValueOrDefault(guildID, Sentinel.ErrorValue);

    /// <summary>The guild at a place, counted from 0.</summary>
    public long GetGuildChaosGuildRank(long index) =>
        index >= 0 && index < _guildChaosGuildRankList.Count ? _guildChaosGuildRankList.GetAt((int)index).Key : Sentinel.ErrorValue;

    /// <summary>A guild's place, counted from 1.</summary>
    public long GetGuildChaosGuildTopRank(long guildID) => _guildChaosGuildRankList.IndexOf(guildID) is >= 0 and var index ? index + 1 : Sentinel.ErrorValue;

    /// <summary>The better a guild is, the better the ground on which it stands.</summary>
    public long GetGuildChaosMapIndex() => GetGuildChaosGuildTopRank(GuildChaosGuildID) switch
    {
        >= 1 and <= 3 => 1,
        >= 4 and <= 7 => 2,
        _ => 3,
    };

    /// <summary>Whether there is a guild at a place that the player isn't looking at already.</summary>
    public bool IsCurrentGChaosRank(bool isOnChaosMap, long curGuildID, long index) =>
        GetGuildChaosGuildRank(index) is > 0 and var guild && (!isOnChaosMap || guild != curGuildID);

    /// <summary>Whether the player can still be where he looks at another guild.</summary>
    public bool IsStayGuildChaos() => FindGuild(GuildChaosGuildID) != null && GetMyGuild() != null;

    void ResetGuildChaosRankList()
    {
        _guildChaosPlayerRankList.Clear();
        _guildChaosGuildRankList.Clear();
    }

    /// <summary>The feuds of a week are over. Nobody has points any more, also in guilds that the player has only looked at.</summary>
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
