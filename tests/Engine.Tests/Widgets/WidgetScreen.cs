/*
 * Runs a game on a headless host for the widget tests and plays the part of its user. The
 * constructor writes the template to a temporary folder, from which the game builds it. Each input
 * goes through Put, which remembers the pointer's position and then lets the game step, so a test
 * can check the effect right after the call.
 */
using System.Numerics;

namespace Larkon.Engine.Tests;

/// <summary>A screen of widgets built from a template, with the input of a player.</summary>
sealed class WidgetScreen : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("larkon").FullName;
    readonly HeadlessHost host = new();
    /// <summary>
    /// Move and Release start from here. Until a Press, MoveTo or Wheel has set it, it is (0, 0).
    /// </summary>
    Vector2 pointer;

    public WidgetScreen(string template)
    {
        File.WriteAllText(Path.Combine(folder, "Screen.xml"), $"""<WidgetRoot name="root">{template}</WidgetRoot>""");
        Game = new Game(host, new Assets(folder));
        Game.Templates.TryBuild("Screen");
        Game.Step();
    }

    public Game Game { get; }

    /// <summary>
    /// Finds inactive objects too, because tests switch panels off and on again by name.
    /// </summary>
    public SceneObject this[string name] => Game.Scene.Find(name, inactiveToo: true) ?? throw new KeyNotFoundException(name);

    public void Dispose()
    {
        Game.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    public T Get<T>(string name) where T : Component => this[name].Get<T>()!;

    /// <summary>The middle of a widget on the virtual screen.</summary>
    public Vector2 Middle(string name) => Game.Widgets.Root!.ToScreen(new Vector2(this[name].WorldPosition.X, this[name].WorldPosition.Y));

    /// <summary>Waits before it clicks: the router would ignore quick clicks on things that have just appeared.</summary>
    public void Click(string name)
    {
        host.Clock.Advance(0.5);
        Press(name);
        Release();
    }

    public void Press(string name) => Put(new InputEvent(InputKind.ButtonDown) { Position = Middle(name) });

    public void Move(float x, float y) => Put(new InputEvent(InputKind.PointerMoved) { Position = pointer + new Vector2(x, y) });

    public void MoveTo(string name) => Put(new InputEvent(InputKind.PointerMoved) { Position = Middle(name) });

    public void Release() => Put(new InputEvent(InputKind.ButtonUp) { Position = pointer });

    public void Wheel(string name, float notches) => Put(new InputEvent(InputKind.Wheel) { Position = Middle(name), Wheel = notches });

    public void Wait(double seconds)
    {
        // Rounds up to whole steps: 0.35 seconds are 21, and the shortest time above zero still
        // gives one.
        for (var step = 0; step < seconds * 60; step++)
        {
            host.Clock.Advance(Clock.Step);
            Game.Step();
        }
    }

    void Put(InputEvent e)
    {
        pointer = e.Position;
        host.Put(e);
        Wait(Clock.Step);
    }
}
