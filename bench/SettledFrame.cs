using BenchmarkDotNet.Attributes;
using Larkon.Client;
using Larkon.Engine;

namespace Larkon.Bench;

/// <summary>A step and drawing while a window is open and nothing changes. This should allocate no memory.</summary>
[MemoryDiagnoser]
public class SettledFrame
{
    readonly Canvas canvas = new();
    Game game = null!;

    [Params("9000_WIN_Sample", "Foreman")]
    public string Window { get; set; } = "";

    [GlobalSetup]
    public void Open()
    {
        game = new Game(assets: ContentFolders.Open());
        if (!GameClient.Show(Window))
            throw new FileNotFoundException($"There is no window '{Window}'.");
        for (var i = 0; i < 120; i++)
            Frame();
    }

    [Benchmark]
    public int Frame()
    {
        game.Step();
        game.Draw(canvas);
        return canvas.Commands.Length;
    }
}
