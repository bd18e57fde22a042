using System.Numerics;

namespace Larkon.Engine;

/// <summary>
/// A running game: all its parts, and the order of a step. It belongs to the thread that created it; several games can run on different threads.
/// </summary>
public sealed class Game : IDisposable
{
    [ThreadStatic]
    static Game? current;

    readonly List<InputEvent> events = [];
    readonly OrderedDictionary<Action, bool> endOfStep = [];

    /// <summary>Without a host the game runs headless; without assets it has no files.</summary>
    public Game(IHost? host = null, Assets? assets = null)
    {
        current = this;
        Log.Begin();
        Host = host ?? new HeadlessHost();
        Assets = assets ?? new Assets();
        Time = new Clock(Host.Time);
        Scene.Changing += _ => Calls.Clear();
        Screens.AddRange([Scenery, Widgets, Widgets.Front]);
        Router.Layers.AddRange([Widgets.Front, Widgets, Scenery]);
    }

    /// <summary>The game that belongs to this thread.</summary>
    public static Game Current => current ?? throw new InvalidOperationException("No game runs on this thread.");

    public IHost Host { get; }

    public Assets Assets { get; }

    public Clock Time { get; }

    public Singletons Singletons { get; } = new();

    public Scene Scene { get; } = new();

    public Scenery Scenery { get; } = new();

    public WidgetLayer Widgets { get; } = new();

    public Templates Templates { get; } = new();

    public DelayedCalls Calls { get; } = new();

    public Input Input { get; } = new();

    public Router Router { get; } = new();

    /// <summary>What is drawn, from back to front. <see cref="Router.Layers"/> has the same order from front to back.</summary>
    public List<IScreen> Screens { get; } = [];

    /// <summary>The size of the virtual screen on which everything is laid out, whatever the size of the window.</summary>
    public Vector2 Screen { get; set; } = new(1152, 720);

    /// <summary>The source of all random numbers. Tests give it a seed.</summary>
    public Random Random { get; set; } = new();

    /// <summary>The volume of all sounds together, from 0 to 1.</summary>
    public float Volume { get; set; } = 1;

    internal RoutineList Routines { get; } = new();

    internal TweenList Tweens { get; } = new();

    /// <summary>Whether a task waits for work on another thread, such as a download. Tests stop their clock meanwhile.</summary>
    public bool IsWaitingForWork => Routines.IsWaitingForWork;

    /// <summary>Advances the game by one sixtieth of a second, whatever the display's frame rate.</summary>
    public void Step()
    {
        Time.Advance();
        events.Clear();
        Host.TakeInput(events);
        Input.Take(events);
        Router.BeginStep();
        Scene.Pump();
        Calls.RunDue(Time.Now);
        Scene.Frame();
        Routines.Resume(Time);
        Tweens.Advance(Time.Now);
        Scene.LateFrame();
        Router.Deliver(events);
        RunEndOfStep();
        Scene.DestroyDue(Time.Now);
        Scene.ChangeIfAsked();
    }

    /// <summary>
    /// Runs an action once at the end of this step, however often it is requested until
    /// then. Requests are the same if they name the same method of the same object.
    /// </summary>
    public void AtEndOfStep(Action act) => endOfStep.TryAdd(act, true);

    /// <summary>Actions that are requested meanwhile run at the end of the next step.</summary>
    void RunEndOfStep()
    {
        if (endOfStep.Count == 0)
            return;
        var actions = endOfStep.Keys.ToArray();
        endOfStep.Clear();
        foreach (var act in actions)
        {
            try
            {
                act();
            }
            catch (Exception failure)
            {
                Log.Exception(failure, $"End of step, {act.Method.Name}");
            }
        }
    }

    /// <summary>Records what can be seen now. Drawing changes nothing in the game.</summary>
    public void Draw(Canvas canvas)
    {
        canvas.Clear();
        foreach (var screen in Screens)
            screen.Draw(canvas);
    }

    public void Dispose()
    {
        foreach (var root in Scene.Roots.ToArray())
            root.Destroy();
        if (current == this)
            current = null;
    }
}

/// <summary>A layer of the screen: the scene, the widgets, the windows.</summary>
public interface IScreen
{
    void Draw(Canvas canvas);
}
