using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>
/// A login, game and patch server. It either runs by itself after <see cref="Start"/>, or its owner lets
/// it answer with <see cref="Step"/>.
/// </summary>
public sealed class Realm : IDisposable
{
    static readonly TimeSpan Rest = TimeSpan.FromMilliseconds(4);

    /// <summary>So long clients wait for an answer while the realm does what is due, for example for each lord at midnight.</summary>
    static readonly TimeSpan LongestWait = TimeSpan.FromMilliseconds(5);

    /// <summary>How many connections can be open on which nobody plays, and how long.</summary>
    const int MostStrangers = 200;

    static readonly TimeSpan PatienceWithStrangers = TimeSpan.FromMinutes(10);

    /// <summary>The most connections that one step accepts on each port, so that players are answered while a stranger opens more and more.</summary>
    const int MostNewcomers = 20;

    readonly Lock turn = new();
    readonly World world;
    readonly RequestTable requests;
    readonly Store? store;
    readonly Archive? archive;
    readonly TcpListener login;
    readonly TcpListener game;
    readonly PatchServer patch;
    readonly List<Connection> connections = [];
    readonly ManualResetEventSlim stop = new();
    Thread? thread;

    /// <exception cref="StateInUseException">Another realm has the state file.</exception>
    /// <exception cref="IOException">The state file cannot be used, or a port is taken.</exception>
    /// <exception cref="InvalidDataException">The content isn't whole, or the file of friends makes no sense.</exception>
    public Realm(RealmOptions options)
    {
        login = new TcpListener(options.Address, options.LoginPort);
        game = new TcpListener(options.Address, options.GamePort);
        patch = new PatchServer(new IPEndPoint(options.Address, options.PatchPort), options.PatchPatience, new PatchFiles(options.Content, options.Version).Find);
        try
        {
            store = options.StateFile is { } path ? new Store(path, options.Report, options.Clock) : null;
            var tables = RealmTables.Read(options);
            Listen(login.Start, options.Address, options.LoginPort);
            Listen(game.Start, options.Address, options.GamePort);
            Listen(patch.Start, options.Address, options.PatchPort);

            if (store is not null)
                OldStates.Update(store.Path, tables, options);
            var mustBeSaved = false;
            var known = store is null ? null : RealmState.Load(store, options.Clock.GetUtcNow().UtcDateTime, options.Report, out mustBeSaved);
            var state = known ?? new RealmState();
            archive = store is null ? null : new Archive(store, state, options.Report);
            if (mustBeSaved)
                state.TouchAll();
            world = new World(state, tables, options) { GamePort = GamePort, Archive = archive, Setback = store?.Setback };
            requests = new RequestTable(world, options.Features);
            Prepare(world, isNew: known is null);
            archive?.Finish();
        }
        catch
        {
            Close();
            throw;
        }
    }

    public int LoginPort => PortOf(login);

    public int GamePort => PortOf(game);

    public int PatchPort => patch.Port;

    /// <summary>Whether everything that has happened so far will be there after a restart.</summary>
    public bool IsSaved => archive?.IsFailing == false;

    /// <summary>The lines to the clients, for whoever wants to see what happens when one breaks.</summary>
    internal IEnumerable<PacketSocket> Lines => connections.Select(connection => connection.Socket);

    /// <summary>
    /// For each open connection how many bytes of the client have been dealt with, and how many were sent to it. Nothing is under way
    /// when the clients count the same numbers.
    /// </summary>
    public IReadOnlyList<(long Handled, long Sent)> Traffic
    {
        get
        {
            lock (turn)
                return [.. connections.Select(one => (one.Socket.HandledBytes, one.Socket.SentBytes))];
        }
    }

    /// <summary>The requests of clients that the realm does not answer yet.</summary>
    public static IEnumerable<string> Unhandled => RequestTable.Unhandled;

    /// <summary>Lets the realm run on a thread of its own until it is disposed.</summary>
    public void Start()
    {
        thread = new Thread(Run) { Name = "Realm", IsBackground = true };
        thread.Start();
    }

    /// <summary>Answers everything that has arrived. False when there was nothing.</summary>
    public bool Step()
    {
        lock (turn)
        {
            Accept(login);
            Accept(game);
            world.Friends.Step();
            // What is due comes first: whoever asks for the next thing finds the last one done.
            var wasBusy = KeepAppointments();
            foreach (var client in connections)
                wasBusy |= Answer(client);
            connections.RemoveAll(client => client.Socket.IsOver);
            CloseStrangers();
            archive?.Step();
            return wasBusy;
        }
    }

    public void Dispose()
    {
        stop.Set();
        thread?.Join();
        // Everybody goes as if he had gone himself, so that nothing is lost that he had won.
        foreach (var client in connections)
        {
            client.Socket.Close();
            try
            {
                client.Leave();
            }
            catch (Exception failure)
            {
                End(client, failure);
            }
        }
        BattleRoom.EndAll(world);
        archive?.Finish();
        Close();
    }

    /// <summary>Looks at the world or changes it, between two answers.</summary>
    internal void Do(Action<World> action)
    {
        lock (turn)
        {
            action(world);
            world.Changes.Tell();
        }
    }

    /// <summary>Ends every connection without a word, as a broken line does it.</summary>
    internal void Drop()
    {
        lock (turn)
            connections.ForEach(client => client.Socket.Close());
    }

    /// <summary>Lets the world begin, or go on after a rest.</summary>
    static void Prepare(World world, bool isNew)
    {
        Missions.ReportUnknownGoals(world);
        if (world.Options.HasNeighbours)
            new Neighbours(world).Settle();
        if (isNew)
            new FirstDay(world).Begin();
        world.Friends.Open();
        if (world.Options.GameMaster is { } master)
            GameMasters.Appoint(world, master);
        world.SettleAll();
        foreach (var player in world.State.Players.Values)
        {
            player[ENUMLIST._FIN_PC_ISONLINE] = 0; // A realm that was killed has not seen anybody leave.
            world.Try(player.TakeBackStakes, $"What {player.Name} had staked");
            Buffs.CountAll(world, player); // The table may say something else today.
        }
    }

    void Close()
    {
        login.Dispose();
        game.Dispose();
        patch.Dispose();
        store?.Dispose();
        stop.Dispose();
    }

    static void Listen(Action start, IPAddress address, int port)
    {
        try
        {
            start();
        }
        catch (SocketException failure) when (failure.SocketErrorCode == SocketError.AddressNotAvailable)
        {
            throw new IOException($"{address} is no address of this machine. Choose 0.0.0.0 for all that it has.", failure);
        }
        catch (SocketException failure)
        {
            throw new IOException($"Port {port} cannot be used: {failure.Message}", failure);
        }
    }

    void Run()
    {
        while (!stop.IsSet)
        {
            if (!Step())
                stop.Wait(Rest);
        }
    }

    void Accept(TcpListener listener)
    {
        try
        {
            for (var count = 0; count < MostNewcomers && listener.Pending(); count++)
                connections.Add(new Connection(new PacketSocket(listener.AcceptSocket())));
        }
        catch (SocketException)
        {
            // The client left before anybody could greet it.
        }
    }

    /// <summary>Closes connections on which nobody plays: after a while, and the oldest at once when there are too many.</summary>
    void CloseStrangers()
    {
        var tooMany = connections.Count(client => client.IsStranger) - MostStrangers;
        if (tooMany > 0)
        {
            // Those that come from one machine make room for each other, so that all others can still log in.
            var fromOne = connections.Where(client => client.IsStranger).GroupBy(client => client.Socket.RemoteAddress).MaxBy(group => group.Count())!;
            foreach (var client in fromOne.Take(tooMany))
                client.Socket.Close();
        }
        foreach (var client in connections)
        {
            if (client.IsStranger && client.Age > PatienceWithStrangers)
                client.Socket.Close();
        }
    }

    bool Answer(Connection client)
    {
        var wasBusy = false;
        try
        {
            wasBusy = client.Answer(requests);
        }
        catch (Exception failure)
        {
            End(client, failure);
        }
        if (client.Socket.IsOver)
        {
            client.Leave();
            archive?.Hurry();
        }
        world.Changes.Tell();
        return wasBusy;
    }

    /// <summary>Does what is due. What books itself anew at once waits for the next step.</summary>
    bool KeepAppointments()
    {
        const int most = 1000;
        var (begun, kept) = (Stopwatch.GetTimestamp(), 0);
        // On a busy machine the time may be over before the first one.
        while (kept < most && (kept == 0 || Stopwatch.GetElapsedTime(begun) < LongestWait) && world.DoNext())
            kept++;
        if (kept == 0)
            return false;
        world.Changes.Tell();
        return true;
    }

    /// <summary>Whatever goes wrong with a client costs its own connection at most.</summary>
    void End(Connection client, Exception failure)
    {
        // Strangers could fill the disk with such lines.
        if (client.IsStranger && failure is PacketException)
            world.ReportOnce("A connection is closed. Before a login it has sent what no client sends.");
        else
            world.Report($"A connection is closed: {(failure is PacketException ? failure.Message : failure)}");
        client.Socket.Close();
        client.Leave();
    }

    static int PortOf(TcpListener listener) => ((IPEndPoint)listener.LocalEndpoint).Port;
}
