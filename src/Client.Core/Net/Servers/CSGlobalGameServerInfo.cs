namespace Larkon.Client;

/// <summary>The game servers that the player can choose from, and the account's characters on them.</summary>
public sealed partial class CSGlobalGameServerInfo
{
    readonly Dictionary<long, GameServerData> servers = [];
    readonly List<UserCharacterData> characters = [];
    List<IGrouping<long, GameServerData>> groups = [];

    public static CSGlobalGameServerInfo Instance => Singleton<CSGlobalGameServerInfo>.Instance;

    /// <summary>The groups of servers. The order is that of their first servers.</summary>
    public IEnumerable<long> Groups => groups.Select(group => group.Key);

    /// <summary>
    /// Adds servers to the list, which may arrive in several parts. The player's last
    /// server comes first, then those with the highest level of the player's character.
    /// </summary>
    public void SetServerDataList(IReadOnlyCollection<GameServerData> list)
    {
        if (list.Select(server => server.ServerID).Distinct().Count() < list.Count)
            throw new PacketException("A list of servers names one of them twice.");
        foreach (var server in list)
            servers[server.ServerID] = server;
        groups =
        [
            .. servers.Values
                .OrderByDescending(server => server.isLastPlayServer)
                .ThenByDescending(server => server.playerLv)
                .ThenByDescending(server => server.ServerFlag)
                .GroupBy(server => server.ServerGroupIndex),
        ];
    }

    public void ResetGameServerList()
    {
        servers.Clear();
        groups = [];
    }

    /// <summary>The servers of a group, in the order in which they are shown.</summary>
    public IEnumerable<GameServerData> GetList_ServerData(long group) => groups.Where(one => one.Key == group).SelectMany(one => one);

    public GameServerData? FindServerData(long serverID) => servers.GetValueOrDefault(serverID);

    public GameServerData? FindServerData(long group, long serverID) =>
        FindServerData(serverID) is { } server && server.ServerGroupIndex == group ? server : null;

    public GameServerData? FindServerData_First(long group) => GetList_ServerData(group).FirstOrDefault();

    /// <summary>The server where players of all servers meet, or 0.</summary>
    public long GetShareGameServerID() =>
        groups.SelectMany(group => group).FirstOrDefault(server => server.ServerType == ServerRoleType.ShareGameServerType)?.ServerID ?? 0;

    /// <summary>Whether the player is on the server where players of all servers meet.</summary>
    public bool IsOnShareServer => FindServerData(GlobalConfig.Instance.CurGameServerID) is { ServerType: ServerRoleType.ShareGameServerType };

    /// <summary>Adds a character, unless the account already has one on its server.</summary>
    public bool AddUserCharacterData(UserCharacterData character)
    {
        if (GetUserCharacterData(character.ServerID) != null)
            return false;
        characters.Add(character);
        return true;
    }

    public UserCharacterData? GetUserCharacterData(long serverID) => characters.Find(character => character.ServerID == serverID);

    /// <summary>The ids of the servers on which the account has a character, in descending order.</summary>
    public List<long> GetUserCharacterList() => [.. characters.Select(character => character.ServerID).OrderDescending()];

    public void ResetUserCharacterList() => characters.Clear();
}
