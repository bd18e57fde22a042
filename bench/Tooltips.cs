using BenchmarkDotNet.Attributes;
using Larkon.Client;
using Larkon.Engine;
using ZPGUIManager;

namespace Larkon.Bench;

/// <summary>Opens and draws a tooltip with about twenty lines. It should take less than 1 ms, because this happens while the pointer moves.</summary>
[MemoryDiagnoser]
public class Tooltips
{
    readonly Canvas canvas = new();
    Game game = null!;
    PnxTextureTable bag = null!;
    long origin;

    [GlobalSetup]
    public void Open()
    {
        game = new Game(assets: ContentFolders.Open());
        bag = GUIManager.Instance.AddGUIObject("GUI/Samples/9003_WIN_Bag")!.GetControlByType<PnxTextureTable>()!;
        game.Step();
    }

    /// <summary>Alternates between two commanders, so that the content changes each time.</summary>
    [Benchmark]
    public int OpenAndDraw()
    {
        origin = origin == 564 ? 581 : 564;
        CommanderTooltips.OpenIDCmdInfo(bag, origin);
        game.Draw(canvas);
        return canvas.Commands.Length;
    }

    /// <summary>Draws only the sample window, for comparison.</summary>
    [Benchmark(Baseline = true)]
    public int DrawOnly()
    {
        game.Draw(canvas);
        return canvas.Commands.Length;
    }
}
