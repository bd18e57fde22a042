using System.Globalization;
using System.Numerics;
using Larkon.Engine;
using ZPGUIManager;

namespace Larkon.Client.Tests;

/// <summary>
/// The client without a window, and a player in front of it: he sees what is on the screen, clicks it by its name, types, and
/// waits. Whatever the game reports as a failure ends the test.
/// </summary>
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

    /// <summary>A game with these windows open, the last one in front.</summary>
    public static TestGame Showing(params string[] windows)
    {
        var game = new TestGame();
        foreach (var window in windows)
            game.Open(window);
        return game;
    }

    /// <summary>The whole client, from its start on, with a realm of its own unless the test has one.</summary>
    /// <param name="patchPort">Where the patch files come from, if not from the realm.</param>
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
    /// How many seconds of the game each answer of the realm takes, as on a slow line. Tests that measure no seconds also play so with <c>LARKON_SLOW=0.6</c> in the environment.
    /// </summary>
    public double Delay { get; set; } = double.TryParse(Environment.GetEnvironmentVariable("LARKON_SLOW"), CultureInfo.InvariantCulture, out var delay) ? delay : 0;

    /// <summary>The server that this game plays on.</summary>
    internal TestRealm Realm => realm ?? throw new InvalidOperationException("This game has no realm.");

    public void Dispose()
    {
        Game.Dispose();
        realm?.Dispose();
    }

    /// <summary>Opens a window by its short name.</summary>
    public PnxWindow Open(string window, long keyVar = 0, long key = 0)
    {
        var path = Game.Assets.Paths(AssetKind.Template).First(path => path.EndsWith("/" + window, StringComparison.OrdinalIgnoreCase));
        var opened = GUIManager.Instance.AddGUIObject(path, keyVar, key);
        Step();
        return opened ?? throw new InvalidOperationException($"{window} has not opened.");
    }

    void LogInAs(string account) => Game.Singletons.Set(new ReadyAccount { Id = account, Password = "lamplight" });

    /// <summary>Goes from the title to the castle of an account's lord.</summary>
    public void EnterAs(string account)
    {
        LogInAs(account);
        EnterRealm();
        Until(() => CSPlayer.Instance.CurBGMapState == BGMapState.BGMapS_MYCity && Sees("5133_BTN_GoToWar") && !CSUtils.Instance.IsHUDMainBtnState);
    }

    /// <summary>Goes from the title into the world, with the account and the server that are proposed.</summary>
    public void EnterRealm()
    {
        Until(() => Sees("5152_BTN_Select"));
        Click("5152_BTN_Select");
        ChooseRealm();
    }

    /// <summary>Types name and password at the title.</summary>
    public void LogIn(string account, string password = "lamplight")
    {
        Until(() => Sees("5152_TXF_IDIn"));
        Get<PnxTextField>("5152_TXF_IDIn").Text = account;
        Get<PnxPasswordField>("5152_PWF_PWIn").Text = password;
        Click("5152_BTN_Select");
    }

    /// <summary>Logs in by hand, and goes on to the server that is proposed.</summary>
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

    /// <summary>One sixtieth of a second. It ends when client and realm have taken in all that the other one has sent.</summary>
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

    /// <summary>Waits for something that has to happen within some seconds of the game.</summary>
    public void Until(Func<bool> happened, double seconds = 10)
    {
        for (var step = 0; !happened(); step++)
        {
            if (step > seconds / Clock.Step)
                throw new TimeoutException($"It has not happened in {seconds} seconds. The screen shows:\n{Screen}");
            Step();
        }
    }

    /// <summary>The same for what takes the time of the realm, too, such as a battle.</summary>
    public void BothUntil(Func<bool> happened, double minutes = 5) => Until(
        () =>
        {
            Realm.Clock.Now += TimeSpan.FromSeconds(Clock.Step);
            return happened();
        },
        minutes * 60);

    /// <summary>Lets time go by for the game and its realm.</summary>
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

    /// <summary>Whether the realm hasn't heard yet what it was asked last.</summary>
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
        // A connection that the game has not looked at yet stands for the realm all the same.
        var client = Connections.Where(connection => connection.IsOpen).Select(connection => (connection.Traffic.Sent, connection.Traffic.Received));
        return realm.Realm.Traffic.Order().SequenceEqual(client.Concat(realm.GuestTraffic).Order());
    }

    static CSConnector2[] Connections => [CSLoginConnector.Instance, CSGameConnector.Instance];

    void Put(InputEvent input)
    {
        host.Put(input);
        Step();
    }

    /// <summary>Where a control is on the screen, whatever lies over it.</summary>
    public static Vector2 Middle(PnxControl control)
    {
        var form = control.Owner.GetAbove<PnxForm>()!;
        return Vector2.Transform(control.CurViewPosition.Centre, form.Transform);
    }
}
