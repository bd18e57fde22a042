using System.Buffers.Binary;
using ZPGUIManager;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client;

/// <summary>What players are ranked by; <see cref="_Default"/> ranks guilds.</summary>
public enum RankType { _Fame = 0, _Justice = 1, _Pvp = 2, _WeekFame = 5, _WeekJustice = 6, _ShareFreewar = 8, _Default = 9 }

/// <summary>A player's place in a ranking.</summary>
public sealed record CSRank(long AID, long AccValue, long Order);

/// <summary>The rankings, as the server sent them last.</summary>
public sealed partial class CSRankManager : IAccountState
{
    readonly Dictionary<RankType, List<CSRank>> tables = [];

    public static CSRankManager Instance => Singleton<CSRankManager>.Instance;

    public long WeekFameAccScore { get; private set; }

    public long WeekJusticeAccScore { get; private set; }

    /// <summary>The version of the rankings. The server doesn't send them again if this is the latest one.</summary>
    public long RankUpdateIndex { get; private set; }

    /// <summary>The accounts of a ranking, best first.</summary>
    public List<long> GetCSRankList(RankType type) => [.. Table(type).Select(rank => rank.AID)];

    CSRank? GetCSRank(RankType type, long aid) => Table(type).Find(rank => rank.AID == aid);

    /// <summary>An account's rank, or 0.</summary>
    public long GetCSRank_Order(RankType type, long aid) => GetCSRank(type, aid)?.Order ?? 0;

    public long GetCSRank_AccValue(RankType type, long aid) => GetCSRank(type, aid)?.AccValue ?? 0;

    void ResetRank(long rankUpdateIndex)
    {
        (RankUpdateIndex, WeekFameAccScore, WeekJusticeAccScore) = (rankUpdateIndex, 0, 0);
        tables.Clear();
    }

    /// <summary>Adds a list to a ranking. Players who are not in it keep their rank, behind those who have the same one now.</summary>
    public void OnArrivedCSRank(RankType type, ReadOnlySpan<byte> body)
    {
        const int size = 12;
        var arrived = new OrderedDictionary<long, CSRank>();
        for (; body.Length >= size; body = body[size..])
        {
            var aid = BinaryPrimitives.ReadInt32LittleEndian(body);
            arrived[aid] = new CSRank(aid, BinaryPrimitives.ReadInt32LittleEndian(body[4..]), BinaryPrimitives.ReadInt32LittleEndian(body[8..]));
        }
        tables[type] = [.. arrived.Values.Concat(Table(type).Where(rank => !arrived.ContainsKey(rank.AID))).OrderBy(rank => rank.Order)];
        RankingWindow.Instance.UpdateLater();
    }

    [OnCommand(PCCOMMAND_GC_RESET_RANK_PAR1)]
    static void Reset(long rankUpdateIndex) => Instance.ResetRank(rankUpdateIndex);

    [OnBinary(PCCOMMAND_GC_RANK_FAME_LIST)]
    static void Fame(Packet packet) => Instance.OnArrivedCSRank(RankType._Fame, packet.Body);

    [OnBinary(PCCOMMAND_GC_RANK_JUSTICE_LIST)]
    static void Laurels(Packet packet) => Instance.OnArrivedCSRank(RankType._Justice, packet.Body);

    [OnBinary(PCCOMMAND_GC_RANK_PVP_LIST)]
    static void LadderPoints(Packet packet) => Instance.OnArrivedCSRank(RankType._Pvp, packet.Body);

    [OnBinary(PCCOMMAND_GC_RANK_WEEK_FAME_LIST)]
    static void FameOfWeek(Packet packet) => Instance.OnArrivedCSRank(RankType._WeekFame, packet.Body);

    [OnBinary(PCCOMMAND_GC_RANK_WEEK_JUSTICE_LIST)]
    static void LaurelsOfWeek(Packet packet) => Instance.OnArrivedCSRank(RankType._WeekJustice, packet.Body);

    /// <summary>Called when all lists have arrived.</summary>
    [OnCommand(PCCOMMAND_GC_SENDCOMPLETE_RANK)]
    static void Complete(long weekFame, long weekJustice)
    {
        (Instance.WeekFameAccScore, Instance.WeekJusticeAccScore) = (weekFame, weekJustice);
        ShortRankWindow.Open_6019_WIN_ShortRank();
        RankingWindow.Instance.Add_5500_WIN_MyRanking();
    }

    List<CSRank> Table(RankType type) => tables.GetValueOrDefault(type) ?? [];
}
