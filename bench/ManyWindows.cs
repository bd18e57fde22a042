using System.Numerics;
using BenchmarkDotNet.Attributes;
using Larkon.Engine;
using ZPGUIManager;

namespace Larkon.Bench;

/// <summary>Twenty open windows with 1,000 controls: a step while the pointer moves, and drawing. Both together should take less than 1 ms.</summary>
[MemoryDiagnoser]
public class ManyWindows
{
    readonly Canvas canvas = new();
    readonly Game game = Templates.Open(Templates.Rows(10));
    int moves;

    public ManyWindows()
    {
        for (var i = 0; i < 20; i++)
            GUIManager.Instance.AddGUIObject($"window {i}", game.Templates.TryBuild(Templates.Path)!, 0, 0);
        game.Step();
    }

    [Benchmark]
    public void Step()
    {
        var at = new Vector2(100 + moves++ % 800, 200);
        ((HeadlessHost)game.Host).Put(new InputEvent(InputKind.PointerMoved) { Position = at });
        game.Step();
    }

    [Benchmark]
    public int Draw()
    {
        game.Draw(canvas);
        return canvas.Commands.Length;
    }
}
