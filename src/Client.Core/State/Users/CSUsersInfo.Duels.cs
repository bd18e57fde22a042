using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client;

/// <summary>The player's latest duels, and the requests for duels.</summary>
public sealed partial class CSUsersInfo
{
    readonly SortedDictionary<long, ManToManInfo> duels = [];

    /// <summary>Whether the list was requested again. The old one stays until the answer arrives, so that an open window doesn't flicker.</summary>
    bool isListOutdated;

    public bool IsManToManInfoLIst => duels.Count > 0;

    /// <summary>The ids of the duels, the latest first.</summary>
    public List<long> GetManToManInfoList() => [.. duels.Keys.Reverse()];

    public ManToManInfo? FindManToManInfo(long id) => duels.GetValueOrDefault(id);

    /// <returns>False if the duel is already known. It isn't changed then.</returns>
    bool AddManToManInfo(long id, ManToManInfo duel) => duels.TryAdd(id, duel);

    bool RemoveManToManInfo(long id) => duels.Remove(id);

    /// <summary>Empties the list at the beginning of an answer, which may consist of several packets.</summary>
    [OnCommand(PCCOMMAND_GC_ACK_MANTOMAN_SENDCOMPLETE)]
    void FreeManToManInfoList()
    {
        if (isListOutdated)
            duels.Clear();
        isListOutdated = false;
    }

    /// <summary>Requests the list of duels. They exist only in the normal game, from a certain level, and not on the shared server.</summary>
    public void RequestManToManInfoList()
    {
        var server = CSGlobalGameServerInfo.Instance.FindServerData(GlobalConfig.Instance.CurGameServerID);
        if (server is not { ServerType: ServerRoleType.ShareGameServerType }
            && CSPlayer.Instance is { Level: >= Limits.LevelForDuels, IsSpecialState: false })
            isListOutdated |= CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_MANTOMANINFO_PAR0);
    }

    /// <summary>Requests a duel with any opponent.</summary>
    public void RequestManToManCompete() => CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_MANTOMAN_PAR0);

    /// <summary>Requests another duel with the same opponent.</summary>
    public void RequestManToManRevenge(long id) => CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_REVENGE_MANTOMAN_PAR1, id);

    /// <summary>Collects the points of a duel and removes it from the list.</summary>
    public void RequestManToManReward(long id)
    {
        if (RemoveManToManInfo(id))
            CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_GAINPOINT_MANTOMAN_PAR1, id);
    }

    [OnText(PCCOMMAND_GC_MANTOMANINFO_BIN)]
    void OnReceiveManToManInfoList(Packet packet)
    {
        FreeManToManInfoList();
        var body = new CInputBuffer(packet.Body);
        while (body.Remaining > 0)
        {
            var id = body.ReadVarint64();
            AddManToManInfo(id, new ManToManInfo(
                body.ReadVarint32(), (ManToManResult)body.ReadVarint32(), body.ReadVarint32(), body.ReadVarint64()));
        }
    }

    [OnCommand(PCCOMMAND_GC_ENDED_MANTOMAN)]
    void OnReceiveManToManEnded() => RequestManToManInfoList();
}
