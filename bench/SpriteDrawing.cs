/*
 * Benchmarks a scene of 2,000 animated sprites that share one sheet. The constructor creates the
 * root, the camera and the figures and runs one step; Picture then draws that scene, and Step
 * advances it.
 */
using System.Numerics;
using BenchmarkDotNet.Attributes;
using Larkon.Engine;

namespace Larkon.Bench;

/// <summary>A map with 2,000 walking figures: a step, and drawing, which should take less than 2 ms.</summary>
[MemoryDiagnoser]
public class SpriteDrawing
{
    const int Figures = 2000;

    readonly Game game = new();
    readonly Canvas canvas = new();

    public SpriteDrawing()
    {
        new SceneObject("Wdg_Root").Add<WidgetRoot>();
        new SceneObject("Main Camera") { LocalPosition = new Vector3(0, 0, -10) }.Add<Camera>();
        var frames = Enumerable.Range(0, 8).Select(i => new Rect(i * 64, 0, 64, 64)).ToArray();
        var sheet = new SpriteSheet(Texture.White, new Vector2(32, 60), [new("Move", frames, 12)]);
        for (var i = 0; i < Figures; i++)
        {
            // Fifty figures to a row, in 40 rows, at seven depths. Figure 123 is in column 23 of
            // row 2: x = -12, y = -72, z = 4.
            var place = new Vector3(i % 50 * 6 - 150, i / 50 * 4 - 80, i % 7);
            new SceneObject("figure") { LocalPosition = place, LocalScale = new Vector3(0.2f) }.Add(new Sprite { Sheet = sheet, IsMirrored = i % 2 == 0 });
        }
        game.Step();
    }

    [Benchmark]
    public int Picture()
    {
        game.Draw(canvas);
        return canvas.Commands.Length;
    }

    [Benchmark]
    public void Step() => game.Step();
}
