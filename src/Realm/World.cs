using System.Globalization;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>What all features share: the state, the tables, the time, and who is there.</summary>
sealed partial class World
{
    readonly HashSet<string> reported = [];
    readonly SteadyClock clock;

    /// <summary>Lords by the names with which they have come. Some take another one later.</summary>
    readonly Dictionary<string, Player> named = new(StringComparer.OrdinalIgnoreCase);

    public World(RealmState state, GameTables tables, RealmOptions options)
    {
        (State, Tables, Options) = (state, tables, options);
        IsForgetful = options.IsForgetful;
        clock = new SteadyClock(options.Clock, options.Report);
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

    /// <summary>The tables of battles.</summary>
    public BattleBook Book { get; }

    public RealmOptions Options { get; }

    public Changes Changes { get; } = new();

    /// <summary>Where new things and people come from.</summary>
    public Supply Supply { get; }

    /// <summary>All who are in the world now.</summary>
    public Audience Everybody { get; }

    /// <summary>The ports that the server list names.</summary>
    public int GamePort { get; set; }

    /// <summary>Who keeps the state, if anybody does.</summary>
    public Archive? Archive { get; init; }

    /// <summary>What everybody is told once, at the login, about the state in which the realm was found; none when all was well.</summary>
    public string? Setback { get; init; }

    /// <summary>Whether nothing that happens will be there after a restart.</summary>
    public bool IsForgetful { get => field || Archive?.IsFailing == true; set; }

    /// <summary>What everybody but game masters hears at the login while the realm is closed; none while it is open.</summary>
    public PlainCommand? Closed { get; set; }

    /// <summary>Decides whatever is left to chance.</summary>
    public Random Random => Options.Random;

    public IReadOnlyList<Player> Online => Everybody.Members;

    /// <summary>Called when a player comes into the world, see <see cref="OnEnterAttribute"/>.</summary>
    public event Action<Player>? Entering;

    /// <summary>Called when a player sees the map and is in no battle, see <see cref="OnBackAttribute"/>.</summary>
    public event Action<Player>? Returning;

    /// <summary>Called when a player's client is gone, see <see cref="OnLeaveAttribute"/>.</summary>
    public event Action<Player>? Leaving;

    /// <summary>Called when a player's day begins, see <see cref="OnNewDayAttribute"/>.</summary>
    public event Action<Player>? Dawning;

    public void BeginDay(Player player) => TellAll(Dawning, player, "began a day");

    /// <summary>Lets a new character live in the world.</summary>
    public void Admit(Player player)
    {
        State.Players.Add(player);
        player.Enter(this);
        named[player.Name] = player;
    }

    /// <summary>Lets a character's player come in: the client is told everything about him, and then opens the map.</summary>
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
        Options.Follow($"{player.Name} is here. Playing: {Online.Count}.");
    }

    /// <summary>The player's client shows the map. He goes back to the battle in which he was cut off, or is asked whether he wants to go back elsewhere.</summary>
    public void LeadBack(Player player)
    {
        if (player.Battle is { } battle)
            battle.Return(player);
        else
            TellAll(Returning, player, "was asked back");
    }

    public void Leave(Player player)
    {
        player.Client = null;
        player[ENUMLIST._FIN_PC_ISONLINE] = 0;
        Everybody.Leave(player);
        TellAll(Leaving, player, "left");
        Options.Follow($"{player.Name} has left. Playing: {Online.Count}.");
    }

    /// <summary>One feature that fails costs the player only itself.</summary>
    void TellAll(Action<Player>? features, Player player, string when)
    {
        foreach (var feature in Delegate.EnumerateInvocationList(features))
            Try(() => feature(player), $"{feature.Method.DeclaringType} when {player.Name} {when}.");
    }

    /// <summary>A number in a table; 0 when there is none.</summary>
    public long Cell(string table, string column, long key) => Math.Max(0, Tables[table]?.GetIntData(key, column) ?? 0);

    /// <summary>The rows of a table whose keys are numbers, in the table's order.</summary>
    public IEnumerable<long> Rows(string table) =>
        from key in Tables[table]?.tablekeyList ?? []
        where long.TryParse(key, CultureInfo.InvariantCulture, out _)
        select CSVStream.GetInt(key);

    /// <summary>The lord of an account on a server. One whom somebody has taken out of the state by hand can be replaced by a new one.</summary>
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

    public void ReportOnce(string text)
    {
        if (reported.Add(text))
            Report(text);
    }
}

/// <summary>A command with its numbers, as it is told to a client.</summary>
sealed record PlainCommand(int Command, params long[] Numbers);
