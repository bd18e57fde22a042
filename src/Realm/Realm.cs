using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>The login, game and patch servers. They run on their own thread after <see cref="Start"/>, or the owner calls <see cref="Step"/>.</summary>
public sealed class Realm : IDisposable
{
    static readonly TimeSpan Rest = TimeSpan.FromMilliseconds(4);

    /// <summary>The longest time for which clients wait while the realm does work that is due, for example for each player at midnight.</summary>
    static readonly TimeSpan LongestWait = TimeSpan.FromMilliseconds(5);

    /// <summary>The most connections without an account that can be open, and the longest time for each of them.</summary>
    const int MostStrangers = 200;

    static readonly TimeSpan PatienceWithStrangers = TimeSpan.FromMinutes(10);

    /// <summary>The most connections that one step accepts on each port, so that players are answered even if one machine opens more and more.</summary>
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

    /// <exception cref="StateInUseException">Another realm is using the state file.</exception>
    /// <exception cref="IOException">The state file can't be used, or a port is taken.</exception>
    /// <exception cref="InvalidDataException">The content is damaged or incomplete, or the file of friends has an error.</exception>
    public Realm(RealmOptions options)
    {
        login = new TcpListener(options.Address, options.LoginPort);
        game = new TcpListener(options.Address, options.GamePort);
        try
        {
            store = options.StateFile is { } path ? new Store(path, options.Report, options.Clock) : null;
            var tables = RealmTables.Read(options);
            patch = new PatchServer(new IPEndPoint(options.Address, options.PatchPort), options.PatchPatience, new PatchFiles(options, tables).Find);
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

    /// <summary>Whether everything that has happened so far would still be there after a restart.</summary>
    public bool IsSaved => archive?.IsFailing == false;

    /// <summary>The connections to the clients, for tests in which one of them breaks.</summary>
    internal IEnumerable<PacketSocket> Lines => connections.Select(connection => connection.Socket);

    /// <summary>
    /// The number of bytes that were handled and sent on each connection. If the clients have counted the same numbers, nothing is under way.
    /// </summary>
    public IReadOnlyList<(long Handled, long Sent)> Traffic
    {
        get
        {
            lock (turn)
                return [.. connections.Select(one => (one.Socket.HandledBytes, one.Socket.SentBytes))];
        }
    }

    /// <summary>The requests of clients that the realm doesn't answer.</summary>
    public static IEnumerable<string> Unhandled => RequestTable.Unhandled;

    /// <summary>Runs the realm on its own thread until it is disposed.</summary>
    public void Start()
    {
        thread = new Thread(Run) { Name = "Realm", IsBackground = true };
        thread.Start();
    }

    /// <summary>Answers everything that has arrived. Returns false if there was nothing to do.</summary>
    public bool Step()
    {
        lock (turn)
        {
            Accept(login);
            Accept(game);
            world.Friends.Step();
            // Work that is due comes before the requests, which may need its results.
            var wasBusy = DoDueWork();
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
        // The players leave as if they had disconnected themselves, so that they keep what they have won.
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
        world.Friends.Close();
        Close();
    }

    /// <summary>Reads or changes the world between two requests.</summary>
    internal void Do(Action<World> action)
    {
        lock (turn)
        {
            action(world);
            world.Changes.Tell();
        }
    }

    /// <summary>Closes every connection without a message, like a network failure.</summary>
    internal void Drop()
    {
        lock (turn)
            connections.ForEach(client => client.Socket.Close());
    }

    /// <summary>Prepares a new world, or one that was saved.</summary>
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
            player[ENUMLIST._FIN_PC_ISONLINE] = 0; // Nobody is online yet. A realm that was killed hasn't saved that.
            world.Try(player.TakeBackStakes, $"What {player.Name} had staked");
            Buffs.CountAll(world, player); // The table may have changed since the last run.
        }
    }

    void Close()
    {
        login.Dispose();
        game.Dispose();
        patch?.Dispose();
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
                connections.Add(new Connection(new PacketSocket(listener.AcceptSocket()), world.Options.Pace));
        }
        catch (SocketException)
        {
            // The client has disconnected before it was accepted.
        }
    }

    /// <summary>Closes connections without an account if they are too old or too many.</summary>
    void CloseStrangers()
    {
        var tooMany = connections.Count(client => client.IsStranger) - MostStrangers;
        if (tooMany > 0)
        {
            // The machine with the most connections loses its oldest ones, so that players on other machines can still log in.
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

    /// <summary>Does the work that is due. The limits are for work that books itself again at once.</summary>
    bool DoDueWork()
    {
        const int most = 1000;
        var (start, done) = (Stopwatch.GetTimestamp(), 0);
        // On a busy machine the time may be over before the first task, which is done anyway.
        while (done < most && (done == 0 || Stopwatch.GetElapsedTime(start) < LongestWait) && world.DoNext())
            done++;
        if (done == 0)
            return false;
        world.Changes.Tell();
        return true;
    }

    /// <summary>Closes the connection of a client whose request has failed. Other clients aren't affected.</summary>
    void End(Connection client, Exception failure)
    {
        // Anybody can open connections, and a line for each of them could fill the disk.
        if (client.IsStranger && failure is PacketException)
            world.ReportOnce("A connection is closed. Before a login it has sent what no client sends.");
        else
            world.Report(client, $"A connection is closed: {(failure is PacketException ? failure.Message : failure)}");
        client.Socket.Close();
        client.Leave();
    }

    static int PortOf(TcpListener listener) => ((IPEndPoint)listener.LocalEndpoint).Port;
}
