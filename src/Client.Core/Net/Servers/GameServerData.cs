namespace Larkon.Client;

public enum ServerRoleType
{
    NoneServerType,
    LoginServerType,
    GameServerType,

    /// <summary>The server where players of all game servers meet.</summary>
    ShareGameServerType,
}

/// <summary>A game server in the login server's list.</summary>
public sealed record GameServerData
{
    public const int New = 2, Crowded = 3;

    /// <summary>Only game masters can enter the server.</summary>
    public const int OnlyForGM = 4;

    /// <summary>Only game masters see the server in the list.</summary>
    public const int VisibleForGMOnly = 7;

    public required long ServerID { get; init; }

    public long ServerGroupIndex { get; init; }

    /// <summary>The server's name, with that of its group in parentheses.</summary>
    public string ServerName { get; init; } = "";

    public string Host { get; init; } = "";

    public int ServerPort { get; init; }

    public int ServerUserCount { get; init; }

    /// <summary><see cref="New"/>, <see cref="Crowded"/>, <see cref="OnlyForGM"/> or <see cref="VisibleForGMOnly"/>; all others are ordinary.</summary>
    public int ServerFlag { get; init; }

    /// <summary>The level of the account's character on this server; 0 or less for none.</summary>
    public int playerLv { get; init; }

    public bool isLastPlayServer { get; init; }

    public bool isCorpServer { get; init; }

    public int tradeType { get; init; }

    public ServerRoleType ServerType { get; init; }

    public int leadingCountryID { get; init; }

    /// <summary>Reads the body of command 414.</summary>
    /// <param name="hostNames">Whether the servers have host names instead of addresses.</param>
    internal static List<GameServerData> ReadList(ReadOnlySpan<byte> body, bool hostNames)
    {
        var reader = new CInputBuffer(body);
        var servers = new List<GameServerData>();
        while (reader.Remaining > 0)
            servers.Add(Read(ref reader, hostNames));
        return servers;
    }

    static GameServerData Read(ref CInputBuffer reader, bool hostName) => new()
    {
        ServerID = reader.ReadInt32(),
        ServerGroupIndex = reader.ReadInt32(),
        ServerName = reader.ReadFixedLenString(reader.ReadInt32()),
        Host = hostName ? reader.ReadFixedLenAscii(reader.ReadInt32()) : Address(reader.Take(8)),
        ServerPort = reader.ReadInt32(),
        ServerUserCount = reader.ReadInt32(),
        ServerFlag = reader.ReadInt32(),
        playerLv = reader.ReadInt32(),
        isLastPlayServer = reader.ReadByte() == 1,
        isCorpServer = reader.ReadByte() == 1,
        tradeType = reader.ReadInt32(),
        ServerType = (ServerRoleType)reader.ReadInt32(),
        leadingCountryID = reader.ReadInt32(),
    };

    static string Address(ReadOnlySpan<byte> bytes) => $"{bytes[0]}.{bytes[1]}.{bytes[2]}.{bytes[3]}";
}

/// <summary>The account's character on a server.</summary>
public sealed record UserCharacterData(long ServerID, long AID, long Level, string Name)
{
    /// <summary>Reads the body of command 461.</summary>
    internal static List<UserCharacterData> ReadList(ReadOnlySpan<byte> body)
    {
        var reader = new CInputBuffer(body);
        var characters = new List<UserCharacterData>();
        while (reader.Remaining > 0)
        {
            characters.Add(new UserCharacterData(
                reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32(), reader.ReadFixedLenString(reader.ReadInt16())));
        }
        return characters;
    }
}
