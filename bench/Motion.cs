using System.Numerics;
using BenchmarkDotNet.Attributes;
using Larkon.Engine;

namespace Larkon.Bench;

/// <summary>A step with 500 tweens and 50 effects of 50 particles each. It should take less than 1 ms.</summary>
[MemoryDiagnoser]
public class Motion
{
    const int Tweens = 500;
    const int Effects = 50;
    const double WithoutEnd = 1e9;

    readonly Game game = new();

    public Motion()
    {
        for (var i = 0; i < Tweens; i++)
            new SceneObject("moved").MoveTo(new Vector3(100, 50, 0), WithoutEnd, i % 2 == 0 ? "easeOutExpo" : "linear");
        for (var i = 0; i < Effects; i++)
            new SceneObject("effect").Add(new ParticleSystem { Rate = 50, Gravity = new Vector2(0, -20), Spin = 90 });
        // Until the number of particles is constant.
        for (var i = 0; i < 180; i++)
            game.Step();
    }

    [Benchmark]
    public void Step() => game.Step();
}
