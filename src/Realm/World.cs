using System.Globalization;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>What all features share: the state, the tables, the clock, and who is there.</summary>
sealed class World(RealmState state, GameTables tables, RealmOptions options)
{
    readonly HashSet<string> reported = [];

    public RealmState State { get; } = state;

    public GameTables Tables { get; } = tables;

    public RealmOptions Options { get; } = options;

    /// <summary>The ports that the server list names.</summary>
    public int GamePort { get; set; }

    /// <summary>What everybody but game masters hears at the login while the realm is closed; none while it is open.</summary>
    public ClosingNotice? Closed { get; set; }

    /// <summary>The time by which the game counts. It has no zone, like every time in the protocol.</summary>
    public DateTime Now => Options.Clock.GetLocalNow().DateTime;

    public IEnumerable<Player> Online => State.Players.Values.Where(player => player.Client is not null);

    /// <summary>Called when a player comes into the world, see <see cref="OnEnterAttribute"/>.</summary>
    public event Action<Player>? Entering;

    /// <summary>Lets a character into the world: the client is told everything about him, and then opens the map.</summary>
    public void Enter(Connection client, Player player)
    {
        client.Play(player);
        client.Account!.LastServer = player.Home;
        player[ENUMLIST._FIN_PC_ISONLINE] = 1;
        client.Value(VarTypeDef.VTD_AID, player.Id);
        foreach (var one in State.GlobalRecords())
            client.Record(one.Whole());
        foreach (var one in player.Records())
        {
            client.Record(one.Whole());
            one.Record.Told();
        }
        Entering?.Invoke(player);
        client.Command(PacketCommandID.PCCOMMANDID_GC_LOAD);
    }

    /// <summary>A number in a table; 0 when there is none.</summary>
    public long Cell(string table, string column, long key) => Math.Max(0, Tables[table]?.GetIntData(key, column) ?? 0);

    /// <summary>The rows of a table whose keys are numbers, in the table's order.</summary>
    public IEnumerable<long> Rows(string table) =>
        from key in Tables[table]?.tablekeyList ?? []
        where long.TryParse(key, CultureInfo.InvariantCulture, out _)
        select CSVStream.GetInt(key);

    public Player? CharacterOf(Account account, int server) =>
        account.Players.Select(id => State.Players[id]).FirstOrDefault(player => player.Home == server);

    public Player? FindPlayer(string name) =>
        State.Players.Values.FirstOrDefault(player => player.Name.Equals(name, StringComparison.OrdinalIgnoreCase));

    public void Report(string text) => Options.Report(text);

    public void ReportOnce(string text)
    {
        if (reported.Add(text))
            Report(text);
    }
}

/// <summary>A command of the login server with its numbers, for example that the realm is being repaired.</summary>
sealed record ClosingNotice(int Command, params long[] Numbers);
