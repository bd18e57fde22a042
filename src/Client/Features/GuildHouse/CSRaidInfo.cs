using ZPGUIManager;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client;

/// <summary>The damage of a player in all raids together.</summary>
public sealed record RaidPersonalGlobalInfo(int AID, long dealPoint);

/// <summary>The damage of a guild, and the last boss that it has fought, with his level.</summary>
public sealed record RaidGuildGlobalInfo(long GEID, long dealPoint, int TroopPosID, int curStep);

/// <summary>A member's attacks against one boss, or against all.</summary>
public sealed record MyGuildRaidUserDealPoint(int AID, long dealPoint, int attackCount, int firstDealPoint);

/// <summary>A boss that the player's guild fights.</summary>
/// <param name="finishingType">1 if he was beaten, 2 if his time has run out; otherwise he is still there.</param>
public sealed record MyGuildRaidInfo(long REID, int TroopPosID, int CallerAID, int LastAID, int curStep, int finishingType, long spawnTime)
{
    public List<MyGuildRaidUserDealPoint> m_myGuildraidInfoUserDealPoint { get; init; } = [];

    /// <summary>The accounts of the members who have attacked him, the best first.</summary>
    public List<long> GetMyGuildraidInfoUserDealPoint() => CSRaidInfo.ByPoints(m_myGuildraidInfoUserDealPoint);
}

/// <summary>The raids, in which a whole guild fights a boss, and the damage of each member. Each answer of the server contains everything.</summary>
public sealed partial class CSRaidInfo : IAccountState
{
    readonly List<RaidPersonalGlobalInfo> m_raidPersonalInfo = [];
    readonly List<RaidGuildGlobalInfo> m_raidGuildInfo = [];
    readonly OrderedDictionary<long, MyGuildRaidInfo> m_myGuildraidInfo = [];

    /// <summary>The damage of each member by raid. It may arrive before the raid itself.</summary>
    readonly Dictionary<long, List<MyGuildRaidUserDealPoint>> damage = [];

    /// <summary>The damage of each member against all bosses together, the best first.</summary>
    readonly OrderedDictionary<long, MyGuildRaidUserDealPoint> _myGuildRaidUserDic = [];

    /// <summary>The damage of each player's best first attack, by account, the best first.</summary>
    readonly OrderedDictionary<long, long> _raidFirstDPPersonalOrderDic = [];

    /// <summary>Whether the last answer is complete. Its lists are replaced when the next one begins.</summary>
    bool isComplete;

    public static CSRaidInfo Instance => Singleton<CSRaidInfo>.Instance;

    /// <summary>Whether the player has requested the windows of the mine. The next answer opens them.</summary>
    public bool IsOpenJewelRaidUI { get; set; }

    /// <summary>Requests everything about raids.</summary>
    /// <param name="nationGID">The kind of bosses that the player looks at: a row id of the table "NationGroup".</param>
    public void RequestRaidInfo(long nationGID) => CSGameConnector.Instance.SendSerialized(PCCOMMAND_CG_REQUEST_RAIDINFO_VAR1, nationGID);

    /// <summary>Updates open windows after a boss has come, was damaged or beaten.</summary>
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
        damage.Clear();
        _myGuildRaidUserDic.Clear();
    }

    public RaidPersonalGlobalInfo? GetRaidPersonalInfo(long aID) => m_raidPersonalInfo.Find(one => one.AID == aID);

    public RaidGuildGlobalInfo? GetGetRaidGuildInfo(long guildID) => m_raidGuildInfo.Find(one => one.GEID == guildID);

    public MyGuildRaidInfo? GetGuildRaidInfo(long reid) => m_myGuildraidInfo.GetValueOrDefault(reid);

    List<MyGuildRaidUserDealPoint> DamageIn(long raid) => damage.TryGetValue(raid, out var known) ? known : damage[raid] = [];

    public MyGuildRaidUserDealPoint? GetMyGuildRaidUserDealPoint(long raidEID, long aID) =>
        GetGuildRaidInfo(raidEID)?.m_myGuildraidInfoUserDealPoint.Find(one => one.AID == aID);

    public MyGuildRaidUserDealPoint? GetmyGuildRaidInfoByAID(long aID) => _myGuildRaidUserDic.GetValueOrDefault(aID);

    public List<long> GetRaidPersonalInfoList() => [.. m_raidPersonalInfo.OrderByDescending(one => one.dealPoint).Select(one => (long)one.AID)];

    public List<long> GetRaidGuildInfoList() =>
        [.. m_raidGuildInfo.OrderByDescending(one => one.dealPoint).ThenByDescending(one => one.curStep).Select(one => one.GEID)];

    /// <summary>The ids of the guild's raids, the latest first.</summary>
    public List<long> GetMyGuildRaidInfoList() => [.. m_myGuildraidInfo.Values.OrderByDescending(one => one.spawnTime).Select(one => one.REID)];

    /// <summary>The accounts of the members who have attacked, without those who have left the guild.</summary>
    public List<long> GetMyGuildRaidInfoByAIDList() => [.. _myGuildRaidUserDic.Keys.Where(GuildManager.Instance.CheckIsMyGuidMember)];

    public List<long> GetRaidFirstDPPersonalOrderList() => [.. _raidFirstDPPersonalOrderDic.Keys];

    /// <summary>The damage of the present members in all raids.</summary>
    public long GetTotalMyGuildDealCount() => GetMyGuildRaidInfoByAIDList().Sum(member => _myGuildRaidUserDic[member].dealPoint);

    public long GetRaidFirstPoint(long aID) => _raidFirstDPPersonalOrderDic.GetValueOrDefault(aID);

    public long GetMyRaidFirstPoint() =>
        _raidFirstDPPersonalOrderDic.TryGetValue(CSPlayer.Instance.AID, out var points) ? points
        : GetmyGuildRaidInfoByAID(CSPlayer.Instance.AID)?.firstDealPoint ?? 0;

    /// <summary>The latest raid against a kind of bosses; null for none.</summary>
    public MyGuildRaidInfo? GetLastRaidInfoByNationGID(long a_NationGID) => a_NationGID < 1 ? null : m_myGuildraidInfo.Values
        .Where(raid => Cell("Nation", "NAT_INDEX", Cell("TroopsPosition", "TPOS_NAT", raid.TroopPosID)) == a_NationGID).MaxBy(raid => raid.spawnTime);

    /// <summary>Adds up the damage of each member in all raids of the guild.</summary>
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
