using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client;

/// <summary>The results of a player in a tourney.</summary>
/// <param name="ServerID">The player's server; only in the ranking of all servers.</param>
/// <param name="Name">The player's name; only in the ranking of all servers.</param>
public sealed record FreeWarOneUserInfo(
    long Number, long AID, int GainPoint, int WinCount, int LoseCount, int Order, int Level, long GuildEID, int CountryID,
    long ServerID = 0, string? Name = null);

/// <summary>A tourney, with the players that the server has sent so far.</summary>
public sealed class FreeWarBasicInfo(long number, long startTime)
{
    readonly OrderedDictionary<long, FreeWarOneUserInfo> users = [];

    public long Number => number;

    /// <summary>In the server's time.</summary>
    public long StartTime { get; set; } = startTime;

    public bool IsFreeWarOneUserInfo => users.Count > 0;

    public void AddFreeWarOneUserInfo(FreeWarOneUserInfo user) => users[user.AID] = user;

    public FreeWarOneUserInfo? GetFreeWarOneUserInfo(long aid) => users.GetValueOrDefault(aid);

    /// <summary>The accounts, best first.</summary>
    public List<long> GetFreeWarOneUserAIDList(int limit) => [.. users.Values.OrderBy(user => user.Order).Take(limit).Select(user => user.AID)];
}

/// <summary>The tourneys of this server, and the latest one of all servers together.</summary>
public sealed class CSFreeWar : IAccountState
{
    readonly OrderedDictionary<long, FreeWarBasicInfo> own = [];
    readonly OrderedDictionary<long, FreeWarBasicInfo> shared = [];

    public static CSFreeWar Instance => Singleton<CSFreeWar>.Instance;

    /// <summary>The numbers of this server's tourneys, latest first.</summary>
    public List<long> GetFreeWarBasicList() => [.. own.Values.OrderByDescending(war => war.StartTime).Select(war => war.Number)];

    /// <summary>0 if there was none yet.</summary>
    public long GetLatestFreeWarBasicNumber() => GetFreeWarBasicList().FirstOrDefault();

    public FreeWarBasicInfo? FindFreeWarBasicInfo(long number) => own.GetValueOrDefault(number);

    /// <summary>Whether the server has sent the players of a tourney.</summary>
    public bool IsAddFreeWarOneUserInfo(long number) => FindFreeWarBasicInfo(number)?.IsFreeWarOneUserInfo == true;

    public FreeWarOneUserInfo? GetFreeWarOneUserInfo(long number, long aid) => FindFreeWarBasicInfo(number)?.GetFreeWarOneUserInfo(aid);

    /// <summary>The tourney of all servers with the highest number.</summary>
    public FreeWarBasicInfo? GetLatestShareFreeWarBasic() => shared.Values.MaxBy(war => war.Number);

    FreeWarBasicInfo? GetShareFreeWarBasicInfo(long number) => shared.GetValueOrDefault(number);

    public FreeWarOneUserInfo? GetShareFreeWarOneUserInfo(long number, long aid) => GetShareFreeWarBasicInfo(number)?.GetFreeWarOneUserInfo(aid);

    /// <summary>
    /// The animation of the hall of fame: without a tourney, during one, or while the player takes part; each with a variant for the pointer.
    /// </summary>
    public static string GetAnimationName(bool isIdle) => (CSPlayer.Instance.IsFreewarIng, CSPlayer.Instance.IsWaitingPVP, isIdle) switch
    {
        (false, _, true) => "Stand",
        (false, _, false) => "Hover",
        (_, true, true) => "Active",
        (_, true, false) => "Active_Hover",
        (_, false, true) => "Ready",
        (_, false, false) => "Ready_Hover",
    };

    public static void Request_ShareFreewarRanking(long freewarID) =>
        CSGameConnector.Instance.SendSerialized(PCCOMMAND_CG_REQ_SHAREFREEWAR_RANKING_START_VAR1, freewarID);

    [OnText(PCCOMMAND_GC_FREEWARINFO_BIN)]
    void ParseFreeWarBasicInfo(Packet packet)
    {
        var body = new CInputBuffer(packet.Body);
        while (body.Remaining > 0)
            FindOrAdd(own, body.ReadVarint64(), body.ReadVarint64());
    }

    [OnText(PCCOMMAND_GC_FREEWAR_DETAILINFO_BIN)]
    void ParseFreeWarUserInfoRankList(Packet packet)
    {
        var body = new CInputBuffer(packet.Body);
        while (body.Remaining > 0)
        {
            var user = new FreeWarOneUserInfo(
                body.ReadVarint64(), body.ReadVarint32(), body.ReadVarint32(), body.ReadVarint32(), body.ReadVarint32(),
                body.ReadVarint32(), body.ReadVarint32(), body.ReadVarint64(), body.ReadVarint32());
            FindFreeWarBasicInfo(user.Number)?.AddFreeWarOneUserInfo(user);
        }
    }

    [OnSerialized(PCCOMMAND_GC_SHAREFREEWAR_RANKING_START_VAR0)]
    void ClearShareFreeWarInfo() => shared.Clear();

    [OnSerialized(PCCOMMAND_GC_SHAREFREEWAR_RANKING_VAR)]
    void OnArrivedSharedFreeWarUserInfo(Packet packet)
    {
        var body = new CInputBuffer(packet.Body);
        while (body.Remaining > 0)
        {
            var (order, aid, server) = (body.ReadVarint32(), body.ReadVarint64(), body.ReadVarint64());
            var (wins, losses, points) = (body.ReadVarint32(), body.ReadVarint32(), body.ReadVarint32());
            var (number, startTime) = (body.ReadVarint64(), body.ReadVarint64());
            FindOrAdd(shared, number, startTime)
                .AddFreeWarOneUserInfo(new(
                    number, aid, points, wins, losses, order, Level: 0, GuildEID: 0, CountryID: 0, server, body.ReadUnicodeString()));
        }
    }

    [OnSerialized(PCCOMMAND_GC_SHAREFREEWAR_RANKING_END_VAR0)]
    static void Receive_ShareFreewarRanking() => FreeWarRanking.UpdateShareFreewarTab();

    /// <summary>Forgets the results of earlier tourneys when a new one begins, because they may have changed.</summary>
    [OnVarChanged(_FIN_GLO_FREEWARSTATE)]
    void ClearAllFreeWarUserInfo(long state, long before)
    {
        if (state == 1 && state != before)
            own.Clear();
    }

    static FreeWarBasicInfo FindOrAdd(OrderedDictionary<long, FreeWarBasicInfo> wars, long number, long startTime)
    {
        if (!wars.TryGetValue(number, out var war))
            wars.Add(number, war = new FreeWarBasicInfo(number, startTime));
        war.StartTime = startTime;
        return war;
    }
}
