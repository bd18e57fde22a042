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

    public TestGame()
    {
        Game = new Game(host, ContentFolders.Open());
        Log.Written += entry =>
        {
            if (entry.Level >= LogLevel.Error)
                failures.Add(entry.Text + entry.StackTrace);
        };
        _ = CSVDataParser.Instance;
        MsgSystem.Instance.Listen();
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

    public void Dispose() => Game.Dispose();

    /// <summary>Opens a window by its short name.</summary>
    public PnxWindow Open(string window, long keyVar = 0, long key = 0)
    {
        var path = Game.Assets.Paths(AssetKind.Template).First(path => path.EndsWith("/" + window, StringComparison.OrdinalIgnoreCase));
        var opened = GUIManager.Instance.AddGUIObject(path, keyVar, key);
        Step();
        return opened ?? throw new InvalidOperationException($"{window} has not opened.");
    }

    /// <summary>One sixtieth of a second.</summary>
    public void Step()
    {
        host.Clock.Advance(Clock.Step);
        Game.Step();
        if (failures.Count > 0)
            throw new InvalidOperationException($"The game reports:\n{string.Join('\n', failures)}");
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

    void Put(InputEvent input)
    {
        host.Put(input);
        Step();
    }

    static Vector2 Middle(PnxControl control)
    {
        var form = control.Owner.GetAbove<PnxForm>()!;
        return Vector2.Transform(control.CurViewPosition.Centre, form.Transform);
    }
}
