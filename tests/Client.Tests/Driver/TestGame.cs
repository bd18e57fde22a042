using System.Globalization;
using System.Numerics;
using Larkon.Engine;
using ZPGUIManager;

namespace Larkon.Client.Tests;

/// <summary>The client without a window, with methods for the player's actions. A step throws if the client or its realm has reported an error.</summary>
public sealed partial class TestGame : IDisposable
{
    readonly HeadlessHost host = new();
    readonly List<string> failures = [];

    readonly TestRealm? realm;
    readonly int reportsBefore;
    long heard;
    double? arrivesAt;

    public TestGame() : this(null)
    {
        _ = CSVDataParser.Instance;
        MsgSystem.Instance.Listen();
    }

    TestGame(TestRealm? realm)
    {
        this.realm = realm;
        reportsBefore = realm?.Reports.Count ?? 0;
        Game = new Game(host, ContentFolders.Open());
        Log.Written += entry =>
        {
            if (entry.Level >= LogLevel.Error)
                failures.Add(entry.Text + entry.StackTrace);
        };
    }

    public Game Game { get; }

    public HeadlessHost Host => host;

    /// <summary>Starts a game with these windows open, the last one in front.</summary>
    public static TestGame Showing(params string[] windows)
    {
        var game = new TestGame();
        foreach (var window in windows)
            game.Open(window);
        return game;
    }

    /// <summary>Starts the whole client. Without a given realm it gets its own.</summary>
    /// <param name="patchPort">The port for the patch files; null for the realm's.</param>
    internal static TestGame Started(TestRealm? realm = null, int? patchPort = null)
    {
        realm ??= new TestRealm();
        var game = new TestGame(realm);
        realm.GameConnections = () => Connections.Count(connection => connection.IsOpen);
        var config = GlobalConfig.Instance;
        config.Settings = config.Settings.WithServer("127.0.0.1", realm.Realm.LoginPort).WithPatchRoot($"http://127.0.0.1:{patchPort ?? realm.Realm.PatchPort}/");
        CSLoginConnector.Instance.ConnectLimit = CSGameConnector.Instance.ConnectLimit = TestRealm.Patience;
        game.Game.Singletons.Set(new Preferences());
        game.LogInAs("arden");
        GameClient.Start();
        return game;
    }

    /// <summary>
    /// How long the realm's answers take, in seconds of the game. <c>LARKON_SLOW=0.6</c> in the environment sets this for all tests. Those that measure times
    /// can fail then.
    /// </summary>
    public double Delay { get; set; } = double.TryParse(Environment.GetEnvironmentVariable("LARKON_SLOW"), CultureInfo.InvariantCulture, out var delay) ? delay : 0;

    internal TestRealm Realm => realm ?? throw new InvalidOperationException("This game has no realm.");

    public void Dispose()
    {
        Game.Dispose();
        realm?.Dispose();
    }

    /// <summary>Opens a window by the name of its template.</summary>
    public PnxWindow Open(string window, long keyVar = 0, long key = 0)
    {
        var path = Game.Assets.Paths(AssetKind.Template).First(path => path.EndsWith("/" + window, StringComparison.OrdinalIgnoreCase));
        var opened = GUIManager.Instance.AddGUIObject(path, keyVar, key);
        Step();
        return opened ?? throw new InvalidOperationException($"{window} has not opened.");
    }

    void LogInAs(string account) => Game.Singletons.Set(new ReadyAccount { Id = account, Password = "lamplight" });

    /// <summary>Logs an account in automatically, and waits for its player's castle.</summary>
    public void EnterAs(string account)
    {
        LogInAs(account);
        EnterRealm();
        Until(() => CSPlayer.Instance.CurBGMapState == BGMapState.BGMapS_MYCity && Sees("5133_BTN_GoToWar") && !CSUtils.Instance.IsHUDMainBtnState);
    }

    /// <summary>Logs in with the account and the server that the client proposes.</summary>
    public void EnterRealm()
    {
        Until(() => Sees("5152_BTN_Select"));
        Click("5152_BTN_Select");
        ChooseRealm();
    }

    /// <summary>Types the name and password on the title screen, and logs in.</summary>
    public void LogIn(string account, string password = "lamplight")
    {
        Until(() => Sees("5152_TXF_IDIn"));
        Get<PnxTextField>("5152_TXF_IDIn").Text = account;
        Get<PnxPasswordField>("5152_PWF_PWIn").Text = password;
        Click("5152_BTN_Select");
    }

    /// <summary>Logs in with a typed name, and enters the server that the client proposes.</summary>
    public void Enter(string account)
    {
        LogIn(account);
        ChooseRealm();
    }

    void ChooseRealm()
    {
        Until(() => Sees("5150_BTN_Confirm"));
        Click("5150_BTN_Confirm");
    }

    /// <summary>Runs one frame, a sixtieth of a second, and waits until client and realm have handled everything that the other one has sent.</summary>
    public void Step()
    {
        host.Clock.Advance(Clock.Step);
        Game.Step();
        Settle();
        if (failures.Count > 0)
            throw new InvalidOperationException($"The game reports:\n{string.Join('\n', failures)}");
        if (realm is { ExpectsReports: false } && realm.Reports.Count > reportsBefore)
            throw new InvalidOperationException($"The realm reports:\n{string.Join('\n', realm.Reports[reportsBefore..])}");
    }

    public void Wait(double seconds)
    {
        for (var step = 0; step < seconds / Clock.Step; step++)
            Step();
    }

    /// <summary>Runs frames until the condition is true. Throws if that takes longer than these seconds of the game.</summary>
    public void Until(Func<bool> happened, double seconds = 10)
    {
        for (var step = 0; !happened(); step++)
        {
            if (step > seconds / Clock.Step)
                throw new TimeoutException($"It has not happened in {seconds} seconds. The screen shows:\n{Screen}");
            Step();
        }
    }

    /// <summary>Like <see cref="Until"/>, but the realm's clock runs as well, for example for a battle.</summary>
    public void BothUntil(Func<bool> happened, double minutes = 5) => Until(
        () =>
        {
            Realm.Clock.Now += TimeSpan.FromSeconds(Clock.Step);
            return happened();
        },
        minutes * 60);

    /// <summary>Runs the game and the realm's clock for some seconds.</summary>
    public void Pass(double seconds)
    {
        for (var step = 0; step < seconds / Clock.Step; step++)
        {
            Step();
            Realm.Clock.Now += TimeSpan.FromSeconds(Clock.Step);
        }
    }

    void Settle()
    {
        var start = System.Diagnostics.Stopwatch.GetTimestamp();
        while (realm != null && !IsQuiet())
        {
            if (System.Diagnostics.Stopwatch.GetElapsedTime(start) > TestRealm.Patience)
                throw new TimeoutException("Client and realm do not come to rest.");
            Thread.Yield();
        }
    }

    /// <summary>Whether the last request is still held back by <see cref="Delay"/>.</summary>
    bool IsOnTheWay()
    {
        var (now, sent) = (Game.Time.Real, Connections.Sum(connection => connection.Traffic.Sent));
        if (sent != heard && now < (arrivesAt ??= now + Delay))
            return true;
        (heard, arrivesAt) = (sent, null);
        return false;
    }

    bool IsQuiet()
    {
        if (Delay > 0 && IsOnTheWay())
            return !Game.IsWaitingForWork;
        if (realm!.Realm.Step() || Game.IsWaitingForWork)
            return false;
        if (Connections.Any(connection => connection.IsUndecided))
            return false;
        // The realm counts a new connection even before the game has handled its beginning.
        var client = Connections.Where(connection => connection.IsOpen).Select(connection => (connection.Traffic.Sent, connection.Traffic.Received));
        return realm.Realm.Traffic.Order().SequenceEqual(client.Concat(realm.GuestTraffic).Order());
    }

    static CSConnector2[] Connections => [CSLoginConnector.Instance, CSGameConnector.Instance];

    void Put(InputEvent input)
    {
        host.Put(input);
        Step();
    }

    /// <summary>The middle of a control on the screen.</summary>
    public static Vector2 Middle(PnxControl control)
    {
        var form = control.Owner.GetAbove<PnxForm>()!;
        return Vector2.Transform(control.CurViewPosition.Centre, form.Transform);
    }
}
