using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>
/// A login, game and patch server for this machine alone. It either runs by itself after <see cref="Start"/>, or its owner lets
/// it answer with <see cref="Step"/>.
/// </summary>
public sealed class Realm : IDisposable
{
    static readonly TimeSpan SaveInterval = TimeSpan.FromSeconds(1);
    static readonly TimeSpan Rest = TimeSpan.FromMilliseconds(4);

    readonly Lock turn = new();
    readonly World world;
    readonly RequestTable requests;
    readonly StateFile? file;
    readonly TcpListener login;
    readonly TcpListener game;
    readonly PatchServer patch;
    readonly List<Connection> connections = [];
    readonly ManualResetEventSlim stop = new();
    Thread? thread;
    long lastSave;
    bool isUnsaved;

    /// <exception cref="IOException">The state file cannot be used.</exception>
    /// <exception cref="SocketException">A port is taken.</exception>
    public Realm(RealmOptions options)
    {
        login = new TcpListener(IPAddress.Loopback, options.LoginPort);
        game = new TcpListener(IPAddress.Loopback, options.GamePort);
        patch = new PatchServer(options.PatchPort, new PatchFiles(options.Content, options.Version).Find);
        try
        {
            file = options.StateFile is { } path ? new StateFile(path) : null;
            var tables = new GameTables();
            tables.Load(new TableFiles(Directory.EnumerateFiles(Path.Combine(options.Content, TableFiles.Folder))).Text, options.Report);
            login.Start();
            game.Start();
            patch.Start();

            var state = file?.Load(options.Report);
            world = new World(state ?? new RealmState(), tables, options) { GamePort = GamePort };
            if (state is null)
                new FirstDay(world).Begin();
            // A realm that was killed has not seen anybody leave.
            foreach (var player in world.State.Players.Values)
                player[ENUMLIST._FIN_PC_ISONLINE] = 0;
            requests = new RequestTable(world);
            Save();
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
            var wasBusy = false;
            foreach (var client in connections)
                wasBusy |= Answer(client);
            connections.RemoveAll(client => client.Socket.IsOver);
            if (isUnsaved && Stopwatch.GetElapsedTime(lastSave) > SaveInterval)
                Save();
            return wasBusy;
        }
    }

    public void Dispose()
    {
        stop.Set();
        thread?.Join();
        connections.ForEach(client => client.Socket.Close());
        Save();
        Close();
    }

    /// <summary>Looks at the world or changes it, between two answers.</summary>
    internal void Do(Action<World> action)
    {
        lock (turn)
        {
            action(world);
            TellChanges();
            isUnsaved = true;
        }
    }

    /// <summary>Ends every connection without a word, as a broken line does it.</summary>
    internal void Drop()
    {
        lock (turn)
            connections.ForEach(client => client.Socket.Close());
    }

    void Close()
    {
        login.Dispose();
        game.Dispose();
        patch.Dispose();
        file?.Dispose();
        stop.Dispose();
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
            while (listener.Pending())
                connections.Add(new Connection(new PacketSocket(listener.AcceptSocket())));
        }
        catch (SocketException)
        {
            // The client left before anybody could greet it.
        }
    }

    bool Answer(Connection client)
    {
        var wasBusy = false;
        Guard(client, () => wasBusy = client.Answer(requests));
        if (wasBusy)
            TellChanges();
        if (client.Socket.IsOver)
            client.Leave();
        isUnsaved |= wasBusy;
        return wasBusy;
    }

    /// <summary>Others may own what a request has changed.</summary>
    void TellChanges()
    {
        var changes = world.State.GlobalRecords().Select(one => one.Untold()).OfType<VarDataPair[]>().ToList();
        foreach (var player in world.Online.ToList())
        {
            Guard(player.Client!, () =>
            {
                changes.ForEach(one => player.Client!.Record(one));
                player.Client!.TellChanges();
            });
        }
        world.State.Globals.Told();
        world.State.GlobalValues.Told();
    }

    /// <summary>Whatever goes wrong with a client costs its own connection at most.</summary>
    void Guard(Connection client, Action action)
    {
        try
        {
            action();
        }
        catch (Exception failure)
        {
            world.Report($"A connection is closed: {(failure is PacketException ? failure.Message : failure)}");
            client.Socket.Close();
            client.Leave();
        }
    }

    void Save()
    {
        lastSave = Stopwatch.GetTimestamp();
        isUnsaved = false;
        try
        {
            file?.Save(world.State);
        }
        catch (Exception failure)
        {
            // The realm goes on, and tries again.
            isUnsaved = true;
            world.ReportOnce($"The state is not saved: {failure.Message}");
        }
    }

    static int PortOf(TcpListener listener) => ((IPEndPoint)listener.LocalEndpoint).Port;
}
