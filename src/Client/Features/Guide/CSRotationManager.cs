using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client;

/// <summary>The rewards of a contest for a range of ranks.</summary>
public readonly record struct RotationRewardEntry(
    long RankMin, long RankMax, long SilverMoney, long Item1Id, long Item1Count, long Item2Id, long Item2Count, long Item3Id, long Item3Count);

/// <summary>The weekly contest: its type, ranking and rewards.</summary>
public sealed class CSRotationManager : IAccountState
{
    public const int Max_ShortRankDisplayCount = 50;

    public const long ROT_CT_COMPETE = 1;
    public const long ROT_CT_PK = 4;
    public const long ROT_CT_GUILDRAID = 5;
    public const long ROT_CT_WEEK_FAME = 7;

    const string Rewards = "RotationWeekEvent";
    const double SecondsBetweenRequests = 3;

    /// <summary>The contests that use a general ranking. The one of feuds has its ranking in <see cref="GuildManager"/>.</summary>
    static readonly Dictionary<long, RankType> Rankings = new() { [ROT_CT_COMPETE] = RankType._Pvp, [ROT_CT_WEEK_FAME] = RankType._WeekFame };

    PnxWindow? listener;

    public static CSRotationManager Instance => Singleton<CSRotationManager>.Instance;

    public long NextRotationOrder { get; private set; }

    public long CurrentOrderNo { get; private set; }

    /// <summary>The type of the contest (ROT_CT_...); 0 until the server has sent it.</summary>
    public long CurrentContentType { get; private set; }

    /// <summary>The name of the contest in the table of rewards.</summary>
    public string CurrentContentCode { get; private set; } = "";

    /// <summary>The player's rank; below 1 if he has none.</summary>
    public long MyCurrentOrder { get; private set; }

    /// <summary>Whether the player has requested the short list of the guide. The next ranking opens it.</summary>
    public bool IsShortRankRequested { get; set; }

    /// <summary>The accounts in the current contest, best first.</summary>
    public List<long> GetCurrentRankAIDList() => CurrentContentType switch
    {
        ROT_CT_GUILDRAID => CSRaidInfo.Instance.GetRaidPersonalInfoList(),
        ROT_CT_PK => [.. GuildManager.Instance.GetGuildChaosPlayerRankList()],
        _ => Rankings.TryGetValue(CurrentContentType, out var ranking) ? CSRankManager.Instance.GetCSRankList(ranking) : [],
    };

    public long GetRankScore(long aid) => CurrentContentType == ROT_CT_GUILDRAID ? CSRaidInfo.Instance.GetRaidPersonalInfo(aid)?.dealPoint ?? 0
        : CurrentContentType == ROT_CT_PK ? Math.Max(0, GuildManager.Instance.GetGuildChaosPlayerPoint(aid))
        : Rankings.TryGetValue(CurrentContentType, out var ranking) ? CSRankManager.Instance.GetCSRank_AccValue(ranking, aid) : 0;

    /// <returns>Whether the present contest has a ranking.</returns>
    public bool RequestCurrentRankList()
    {
        if (CurrentContentType == ROT_CT_GUILDRAID)
            CSRaidInfo.Instance.RequestRaidInfo(RaidRules.CalledByBell);
        else if (CurrentContentType == ROT_CT_PK)
            GuildManager.Instance.RequestGuildChaosRankList();
        else if (Rankings.ContainsKey(CurrentContentType))
            CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_RANK_LIST_PAR1, CSRankManager.Instance.RankUpdateIndex);
        else
            return false;
        return true;
    }

    /// <summary>The rewards of the current contest, first ranks first.</summary>
    public List<RotationRewardEntry> GetCurrentContentRewards() =>
    [
        .. from row in CSVDataParser.Instance.Tables.Rows(Rewards)
           where CurrentContentCode != "" && row.Text("RWE_ContentType") == CurrentContentCode
           let first = row.Number("RWE_RankMin")
           orderby first
           select new RotationRewardEntry(
               first, row.Number("RWE_RankMax"), row.Number("RWE_SilverMoney"), row.Number("RWE_Item1Name"), row.Number("RWE_Item1Count"),
               row.Number("RWE_Item2Name"), row.Number("RWE_Item2Count"), row.Number("RWE_Item3Name"), row.Number("RWE_Item3Count")),
    ];

    public static void RequestMyOrder() =>
        CSGameConnector.Instance.SendCommandOne(PCCOMMAND_CG_REQ_ROTATION_MYORDER, VarOwnerType.CommandOwnerType, 0);

    /// <summary>Requests the player's rank repeatedly while the window exists.</summary>
    public void StartPolling(PnxWindow window)
    {
        StopPolling();
        listener = window;
        window.Run(EveryThreeSeconds(), nameof(StartPolling));
    }

    public void StopPolling()
    {
        if (listener.Exists())
            listener.StopRoutines(nameof(StartPolling));
        listener = null;
    }

    static IEnumerable<Wait> EveryThreeSeconds()
    {
        while (true)
        {
            yield return Wait.Seconds(SecondsBetweenRequests);
            RequestMyOrder();
        }
    }

    [OnText(PCCOMMAND_GC_ROTATION_INFO)]
    void ParseRotationInfo(Packet packet)
    {
        var body = new CInputBuffer(packet.Body);
        (NextRotationOrder, CurrentOrderNo, CurrentContentType) = (body.ReadVarint64(), body.ReadVarint64(), body.ReadVarint64());
        CurrentContentCode = body.ReadAsciiString();
    }

    /// <summary>Ignores an answer about a contest that has ended.</summary>
    [OnText(PCCOMMAND_GC_ROTATION_MYORDER)]
    void ParseMyOrder(Packet packet)
    {
        var body = new CInputBuffer(packet.Body);
        if (body.ReadVarint64() != CurrentContentType)
            return;
        MyCurrentOrder = body.ReadVarint64();
        ZPGUIManager.GuideWindow.ShowPlace();
    }
}
