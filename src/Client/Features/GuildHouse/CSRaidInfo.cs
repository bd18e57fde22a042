using ZPGUIManager;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client;

/// <summary>What a lord has done in all raids together.</summary>
public sealed record RaidPersonalGlobalInfo(int AID, long dealPoint);

/// <summary>What a guild has done, against whom, and how strong he was.</summary>
public sealed record RaidGuildGlobalInfo(long GEID, long dealPoint, int TroopPosID, int curStep);

/// <summary>What a member has done against one enemy, or against all.</summary>
public sealed record MyGuildRaidUserDealPoint(int AID, long dealPoint, int attackCount, int firstDealPoint);

/// <summary>An enemy of the player's guild.</summary>
/// <param name="finishingType">1 when he was beaten, 2 when his day was over before; else he still stands.</param>
public sealed record MyGuildRaidInfo(long REID, int TroopPosID, int CallerAID, int LastAID, int curStep, int finishingType, long spawnTime)
{
    public List<MyGuildRaidUserDealPoint> m_myGuildraidInfoUserDealPoint { get; init; } = [];

    /// <summary>The members who have attacked him, the best first.</summary>
    public List<long> GetMyGuildraidInfoUserDealPoint() => CSRaidInfo.ByPoints(m_myGuildraidInfoUserDealPoint);
}

/// <summary>Enemies whom a whole guild fights, and the members' shares in it. Each answer of the server contains everything.</summary>
public sealed partial class CSRaidInfo : IAccountState
{
    readonly List<RaidPersonalGlobalInfo> m_raidPersonalInfo = [];
    readonly List<RaidGuildGlobalInfo> m_raidGuildInfo = [];
    readonly OrderedDictionary<long, MyGuildRaidInfo> m_myGuildraidInfo = [];

    /// <summary>What members have done against all enemies together, the best first.</summary>
    readonly OrderedDictionary<long, MyGuildRaidUserDealPoint> _myGuildRaidUserDic = [];

    /// <summary>Whose first attack was the best, in this order.</summary>
    readonly OrderedDictionary<long, long> _raidFirstDPPersonalOrderDic = [];

    /// <summary>Whether the last answer is complete. Its lists are replaced when the next one begins.</summary>
    bool isComplete;

    public static CSRaidInfo Instance => Singleton<CSRaidInfo>.Instance;

    /// <summary>Whether the player has asked for the windows of the mine, which the next answer opens.</summary>
    public bool IsOpenJewelRaidUI { get; set; }

    /// <summary>Asks for everything about raids.</summary>
    /// <param name="nationGID">What the player looks at: a row of "NationGroup".</param>
    public void RequestRaidInfo(long nationGID) => CSGameConnector.Instance.SendSerialized(PCCOMMAND_CG_REQUEST_RAIDINFO_VAR1, nationGID);

    /// <summary>Open windows follow an enemy who has come, was hurt or has fallen.</summary>
    [On<TroopFell>]
    [On<DayBegun>]
    void FollowRaids() => Game.Current.AtEndOfStep(AskAgain);

    [On<TroopChanged>]
    void FollowEnemy(TroopChanged news)
    {
        if (news.Var == ENUMLIST._FIN_TROOPOBJ_HP && news.Troop.IsRaidBoss())
            FollowRaids();
    }

    void AskAgain()
    {
        if (IsLookedAtInMine)
            RequestRaidInfo(DungeonManager.Instance.JewelNationGID);
        else if (GUIManager.Instance.IsOpened(RaidWindow.Path))
            RequestRaidInfo(RaidRules.CalledByBell);
    }

    public void ClearRaidInfo()
    {
        _raidFirstDPPersonalOrderDic.Clear();
        m_raidPersonalInfo.Clear();
        m_raidGuildInfo.Clear();
        m_myGuildraidInfo.Clear();
        _myGuildRaidUserDic.Clear();
    }

    public RaidPersonalGlobalInfo? GetRaidPersonalInfo(long aID) => m_raidPersonalInfo.Find(one => one.AID == aID);

    public RaidGuildGlobalInfo? GetGetRaidGuildInfo(long guildID) => m_raidGuildInfo.Find(one => one.GEID == guildID);

    public MyGuildRaidInfo? GetGuildRaidInfo(long reid) => m_myGuildraidInfo.GetValueOrDefault(reid);

    public MyGuildRaidUserDealPoint? GetMyGuildRaidUserDealPoint(long raidEID, long aID) =>
        GetGuildRaidInfo(raidEID)?.m_myGuildraidInfoUserDealPoint.Find(one => one.AID == aID);

    public MyGuildRaidUserDealPoint? GetmyGuildRaidInfoByAID(long aID) => _myGuildRaidUserDic.GetValueOrDefault(aID);

    public List<long> GetRaidPersonalInfoList() => [.. m_raidPersonalInfo.OrderByDescending(one => one.dealPoint).Select(one => (long)one.AID)];

    public List<long> GetRaidGuildInfoList() =>
        [.. m_raidGuildInfo.OrderByDescending(one => one.dealPoint).ThenByDescending(one => one.curStep).Select(one => one.GEID)];

    /// <summary>The enemies of the guild, the latest first.</summary>
    public List<long> GetMyGuildRaidInfoList() => [.. m_myGuildraidInfo.Values.OrderByDescending(one => one.spawnTime).Select(one => one.REID)];

    /// <summary>Who has left the guild is no longer in its list.</summary>
    public List<long> GetMyGuildRaidInfoByAIDList() => [.. _myGuildRaidUserDic.Keys.Where(GuildManager.Instance.CheckIsMyGuidMember)];

    public List<long> GetRaidFirstDPPersonalOrderList() => [.. _raidFirstDPPersonalOrderDic.Keys];

    /// <summary>What those in that list have done in all raids.</summary>
    public long GetTotalMyGuildDealCount() => GetMyGuildRaidInfoByAIDList().Sum(member => _myGuildRaidUserDic[member].dealPoint);

    public long GetRaidFirstPoint(long aID) => _raidFirstDPPersonalOrderDic.GetValueOrDefault(aID);

    public long GetMyRaidFirstPoint() =>
        _raidFirstDPPersonalOrderDic.TryGetValue(CSPlayer.Instance.AID, out var points) ? points
        : GetmyGuildRaidInfoByAID(CSPlayer.Instance.AID)?.firstDealPoint ?? 0;

    /// <summary>The last enemy out of a group of fronts or galleries, or none.</summary>
    public MyGuildRaidInfo? GetLastRaidInfoByNationGID(long a_NationGID) => a_NationGID < 1 ? null : m_myGuildraidInfo.Values
        .Where(raid => Cell("Nation", "NAT_INDEX", Cell("TroopsPosition", "TPOS_NAT", raid.TroopPosID)) == a_NationGID).MaxBy(raid => raid.spawnTime);

    /// <summary>Adds up what each member has done in all raids of the guild.</summary>
    public void InitMyGuildRaidUserList()
    {
        var sums = m_myGuildraidInfo.Values.SelectMany(raid => raid.m_myGuildraidInfoUserDealPoint).GroupBy(one => one.AID)
            .Select(own => new MyGuildRaidUserDealPoint(
                own.Key, own.Sum(one => one.dealPoint), own.Sum(one => one.attackCount), own.Max(one => one.firstDealPoint)))
            .OrderByDescending(one => one.dealPoint).ThenByDescending(one => one.attackCount).ThenByDescending(one => one.firstDealPoint).ToList();
        _myGuildRaidUserDic.Clear();
        sums.ForEach(one => _myGuildRaidUserDic.Add(one.AID, one));
    }

    internal static List<long> ByPoints(List<MyGuildRaidUserDealPoint> rows) =>
        [.. rows.OrderByDescending(one => one.dealPoint).ThenByDescending(one => one.attackCount).Select(one => (long)one.AID)];

    static long Cell(string table, string column, long row) => CSVDataParser.Instance.GetCSVIntData(table, column, row);
}
