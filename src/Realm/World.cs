using System.Globalization;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>What all features share: the state, the tables, the time, and the players who are online.</summary>
sealed partial class World
{
    readonly HashSet<string> reported = [];
    readonly SteadyClock clock;

    /// <summary>Players by the names that they had when the realm started or when they were created. They can change their names later.</summary>
    readonly Dictionary<string, Player> named = new(StringComparer.OrdinalIgnoreCase);

    public World(RealmState state, GameTables tables, RealmOptions options)
    {
        (State, Tables, Options) = (state, tables, options);
        IsForgetful = options.IsForgetful;
        clock = new SteadyClock(options.Clock, state, options.Report);
        timetable = new Timetable(state);
        rhythm = new Rhythm(this);
        Book = new BattleBook(tables);
        Supply = new Supply(this);
        Everybody = new Audience(Changes);
        Everybody.Keep(RecordKind.Globals, state.Globals);
        Everybody.Keep(RecordKind.GlobalValues, state.GlobalValues);
        foreach (var player in state.Players.Values)
        {
            player.Enter(this);
            named[player.Name] = player;
        }
        foreach (var guild in state.Guilds.Values)
            guild.Open(this);
        foreach (var guild in state.Guilds.Values.Where(guild => guild.Members.Count == 0).ToList())
            guild.End();
    }

    public RealmState State { get; }

    public GameTables Tables { get; }

    public BattleBook Book { get; }

    public RealmOptions Options { get; }

    public Changes Changes { get; } = new();

    /// <summary>Creates items and commanders.</summary>
    public Supply Supply { get; }

    /// <summary>All players who are online.</summary>
    public Audience Everybody { get; }

    /// <summary>The port that the server list contains.</summary>
    public int GamePort { get; set; }

    /// <summary>Saves the state; null if it isn't saved.</summary>
    public Archive? Archive { get; init; }

    /// <summary>The message about a damaged state file that each account gets once, at its next login; null if the file was sound.</summary>
    public string? Setback { get; init; }

    /// <summary>Whether changes would be lost after a restart.</summary>
    public bool IsForgetful { get => field || Archive?.IsFailing == true; set; }

    /// <summary>The command that refuses the login of everybody but game masters while the realm is closed; null while it is open.</summary>
    public PlainCommand? Closed { get; set; }

    public Random Random => Options.Random;

    public IReadOnlyList<Player> Online => Everybody.Members;

    /// <summary>Called when a player enters, see <see cref="OnEnterAttribute"/>.</summary>
    public event Action<Player>? Entering;

    /// <summary>Called when a player's client shows the map after a login or a battle, see <see cref="OnBackAttribute"/>.</summary>
    public event Action<Player>? Returning;

    /// <summary>Called when a player's client has disconnected, see <see cref="OnLeaveAttribute"/>.</summary>
    public event Action<Player>? Leaving;

    /// <summary>Called when a new day begins for a player, see <see cref="OnNewDayAttribute"/>.</summary>
    public event Action<Player>? Dawning;

    public void BeginDay(Player player) => TellAll(Dawning, player, "began a day");

    /// <summary>Adds a new player.</summary>
    public void Admit(Player player)
    {
        State.Players.Add(player);
        player.Enter(this);
        named[player.Name] = player;
    }

    /// <summary>Begins a player's session: sends his client all data about him, then lets it open the map.</summary>
    public void Enter(Connection client, Player player)
    {
        client.Account!.LastServer = player.Home;
        player[ENUMLIST._FIN_PC_ISONLINE] = 1;
        Changes.Tell();
        client.Play(player);
        client.Value(VarTypeDef.VTD_AID, player.Id);
        Everybody.Join(player);
        foreach (var audience in player.Audiences.Where(one => one != Everybody).ToList())
            audience.TellAll(player);
        TellAll(Entering, player, "came");
        client.Command(PacketCommandID.PCCOMMANDID_GC_LOAD);
        Log(client.Account, Options.Follow, $"{player.Name} is here. Playing: {Online.Count}.");
    }

    /// <summary>
    /// Called when the client shows the map after a login or a battle. A player who was disconnected in a battle returns to it; others can be asked whether they
    /// want to return elsewhere.
    /// </summary>
    public void LeadBack(Player player)
    {
        if (player.Battle is { } battle)
            battle.Return(player);
        else
            TellAll(Returning, player, "was asked back");
    }

    public void Leave(Player player)
    {
        var account = player.Client!.Account!;
        player.Client = null;
        player[ENUMLIST._FIN_PC_ISONLINE] = 0;
        Everybody.Leave(player);
        TellAll(Leaving, player, "left");
        Log(account, Options.Follow, $"{player.Name} has left. Playing: {Online.Count}.");
    }

    /// <summary>Calls each feature. If one fails, the others are still called.</summary>
    void TellAll(Action<Player>? features, Player player, string when)
    {
        foreach (var feature in Delegate.EnumerateInvocationList(features))
            Try(() => feature(player), $"{feature.Method.DeclaringType} when {player.Name} {when}.");
    }

    /// <summary>A number in a table; 0 if there is none or if it is negative.</summary>
    public long Cell(string table, string column, long key) => Math.Max(0, Tables[table]?.GetIntData(key, column) ?? 0);

    /// <summary>The ids of a table's rows, in the table's order. Rows whose keys aren't numbers are left out.</summary>
    public IEnumerable<long> Rows(string table) =>
        from key in Tables[table]?.tablekeyList ?? []
        where long.TryParse(key, CultureInfo.InvariantCulture, out _)
        select CSVStream.GetInt(key);

    /// <summary>The player of an account on a server; null if there is none. Ids without a player are left over if the state file was edited by hand.</summary>
    public Player? CharacterOf(Account account, int server) =>
        account.Players.Select(id => State.Players.GetValueOrDefault(id)).FirstOrDefault(player => player?.Home == server);

    public Player? FindPlayer(string name)
    {
        name = name.Trim();
        return named.TryGetValue(name, out var known) && IsCalledSo(known) && State.Players.ContainsKey(known.Id)
            ? known : State.Players.Values.FirstOrDefault(IsCalledSo);

        bool IsCalledSo(Player player) => player.Name.Equals(name, StringComparison.OrdinalIgnoreCase);
    }

    public void Report(string text) => Options.Report(text);

    /// <summary>Reports an error that a client has caused.</summary>
    public void Report(Connection client, string text)
    {
        if (client.Account is { } account)
            Log(account, Options.Report, text);
        else
            ReportOnce(text);
    }

    /// <summary>Writes a line that an account has caused. Each account has a limited number of them a day, so that nobody can fill the disk.</summary>
    /// <param name="write">Where the line belongs: <see cref="RealmOptions.Follow"/> or <see cref="RealmOptions.Report"/>.</param>
    public void Log(Account account, Action<string> write, string text)
    {
        const int most = 500;
        account.Logged = (Now.Date, account.Logged.Day == Now.Date ? account.Logged.Lines + 1 : 1);
        if (account.Logged.Lines < most)
            write(text);
        else if (account.Logged.Lines == most)
            write($"{text}\nToday nothing more is written about the account {account.Name}.");
    }

    public void ReportOnce(string text)
    {
        if (reported.Add(text))
            Report(text);
    }
}

/// <summary>A command for a client, with its numbers.</summary>
sealed record PlainCommand(int Command, params long[] Numbers);
