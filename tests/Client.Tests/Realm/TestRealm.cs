using System.Diagnostics;
using Larkon.Realm;
using Larkon.Shared;

namespace Larkon.Client.Tests;

/// <summary>A realm that runs only when the test calls it, and the clients that the test has connected.</summary>
sealed class TestRealm : IDisposable
{
    /// <summary>How long tests wait on a busy machine for something that usually happens at once.</summary>
    public static readonly TimeSpan Patience = TimeSpan.FromMinutes(1);

    /// <summary>The seed for random numbers, so that each run has the same ones.</summary>
    public const int Luck = 2;

    readonly List<Guest> guests = [];
    readonly string? stateFile;
    bool isOwn;

    /// <param name="isPlain">Whether the realm ignores requests that other servers don't know either, and leaves those for rankings to the test.</param>
    /// <param name="tellsTime">Whether it answers requests for the time.</param>
    /// <param name="pace">See <see cref="RealmOptions.Pace"/>. Usually there is no limit, because tests are faster than players.</param>
    public TestRealm(string? content = null, string? stateFile = null, VersionFile? version = null,
        bool hasNeighbours = false, bool hasOpening = false, DateTimeOffset? now = null,
        int luck = Luck, ServerMode mode = ServerMode.NORMAL, string? friends = null, bool isPlain = false, bool tellsTime = true, int pace = int.MaxValue)
    {
        Clock.Now = now ?? Clock.Now;
        this.stateFile = stateFile;
        Realm = new Realm.Realm(new RealmOptions
        {
            Content = content ?? Content,
            StateFile = stateFile,
            Friends = friends,
            Clock = Clock,
            Report = Reports.Add,
            Follow = News.Add,
            Version = version ?? new VersionFile(),
            PasswordRounds = 1,
            PatchPatience = Patience,
            Pace = pace,
            HasNeighbours = hasNeighbours,
            HasOpening = hasOpening,
            Mode = mode,
            Random = new Random(luck),
            Features = RequestTable.AllFeatures
                .Except(isPlain ? [typeof(UnreadLetters), typeof(EarlyReturn), typeof(Rankings)] : [])
                .Except(tellsTime ? [] : [typeof(Realm.Clock)]),
        });
    }

    public static string Content
    {
        get
        {
            var folder = new DirectoryInfo(AppContext.BaseDirectory);
            while (!Directory.Exists(Path.Combine(folder.FullName, "content", TableFiles.Folder)))
                folder = folder.Parent!;
            return Path.Combine(folder.FullName, "content");
        }
    }

    public Realm.Realm Realm { get; }

    public StoppedClock Clock { get; } = new();

    public List<string> Reports { get; } = [];

    /// <summary>The lines of the log that are no errors of the realm.</summary>
    public List<string> News { get; } = [];

    /// <summary>Whether the test expects errors from the realm. Otherwise a report ends a game with this realm.</summary>
    public bool ExpectsReports { get; init; }

    public void Dispose()
    {
        guests.ForEach(guest => guest.Socket.Close());
        World world = null!;
        Realm.Do(one => world = one);
        Realm.Dispose();
        if (stateFile is null)
            return;
        // If something was changed without telling the store, the saved rows differ from the state.
        if (!world.IsForgetful)
        {
            var kept = RowFile.Read(OldStates.PathOfToday(stateFile)!).Rows.ToHashSet();
            Assert.Empty(world.State.Rows().Where(row => !kept.Remove(row)).Concat(kept).Select(row => $"{row.Kind} {row.Number}"));
        }
        if (isOwn)
            Directory.Delete(Path.GetDirectoryName(stateFile)!, recursive: true);
    }

    /// <summary>All rows of the state, to check whether anything has changed.</summary>
    public static string Text(RealmState state) => string.Join('\n', state.Rows());

    /// <summary>Starts a new realm with the current state, as after this one was killed.</summary>
    public TestRealm AfterKill(bool hasNeighbours = false)
    {
        var file = Path.Combine(Directory.CreateTempSubdirectory("larkon-").FullName, "realm.db");
        Realm.Do(world => RowFile.Write(file, world.State.Rows()));
        return new TestRealm(stateFile: file, hasNeighbours: hasNeighbours, now: Clock.Now) { isOwn = true };
    }

    public Guest Connect(int port)
    {
        var guest = new Guest(this, PacketSocket.Connect("127.0.0.1", port, Patience));
        guests.Add(guest);
        Until(() => guest.Socket.IsOpen);
        return guest;
    }

    /// <summary>Logs in on the login server. The client gets the list of servers.</summary>
    public Guest Login(string name, string password = "lamplight", long version = 30304)
    {
        var guest = Connect(Realm.LoginPort);
        guest.Login(name, password, version);
        return guest;
    }

    /// <summary>Logs in on a game server with the code from the login server.</summary>
    public Guest Arrive(Guest login, long home = 1)
    {
        var guest = Connect(Realm.GamePort);
        guest.Words(new(446, login.Slots[37], login.Slots[9], home), "a test");
        login.Socket.Close();
        Settle();
        return guest;
    }

    /// <summary>Logs in completely, so that the player is in the world.</summary>
    /// <param name="showsMap">Whether the client reports that it shows the map.</param>
    public Guest Enter(string name, bool showsMap = true)
    {
        var guest = Arrive(Login(name));
        Assert.Equal(39, guest.Heard[^1].Command);
        if (showsMap)
            guest.Ask(PacketCommandID.PCOMMANDID_CG_CLIENT_LOADING_COMPLETE);
        return guest;
    }

    /// <summary>Reads something between two requests.</summary>
    public T Look<T>(Func<World, T> look)
    {
        var found = default(T);
        Realm.Do(world => found = look(world));
        return found!;
    }

    public Player Lord(string name) => Look(world => world.FindPlayer(name)) ?? throw new ArgumentException($"There is no lord {name}.");

    /// <summary>Runs the realm's clock for some seconds.</summary>
    public void Pass(double seconds)
    {
        for (; seconds > 0; seconds--)
        {
            Clock.Now += TimeSpan.FromSeconds(Math.Min(seconds, 1));
            Settle();
        }
    }

    /// <summary>The number of connections that belong to a whole client. That one counts its own traffic.</summary>
    public Func<int> GameConnections { get; set; } = () => 0;

    /// <summary>The numbers of bytes that each client of the test has sent and handled.</summary>
    public IEnumerable<(long Sent, long Received)> GuestTraffic
    {
        get
        {
            guests.ForEach(guest => guest.Listen());
            guests.RemoveAll(guest => guest.Socket.IsOver);
            return guests.Select(guest => (guest.Socket.SentBytes, guest.Socket.HandledBytes));
        }
    }

    /// <summary>Runs realm and clients until all packets between them were handled.</summary>
    public void Settle() => Until(() =>
    {
        var wasBusy = Realm.Step();
        var guestTraffic = GuestTraffic.ToList();
        var traffic = Realm.Traffic.ToList();
        return !wasBusy && traffic.Count == guestTraffic.Count + GameConnections() && guestTraffic.All(traffic.Remove);
    });

    public static void Until(Func<bool> condition)
    {
        var start = Stopwatch.GetTimestamp();
        while (!condition())
            Assert.True(Stopwatch.GetElapsedTime(start) < Patience, "Nothing happened for a minute.");
    }
}

/// <summary>A clock that only the test sets.</summary>
sealed class StoppedClock : TimeProvider
{
    public DateTimeOffset Now { get; set; } = new(2031, 5, 4, 21, 30, 15, TimeSpan.Zero);

    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

    public override DateTimeOffset GetUtcNow() => Now;

    public override long GetTimestamp() => Now.Ticks;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;
}
