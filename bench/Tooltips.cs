using BenchmarkDotNet.Attributes;
using Larkon.Client;
using Larkon.Engine;
using ZPGUIManager;

namespace Larkon.Bench;

/// <summary>Opening and drawing a tooltip of about twenty lines. It has to stay under 1 ms, for it happens while the pointer moves.</summary>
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

    /// <summary>One commander after the other: his name, his skills, and those with whom he stands best.</summary>
    [Benchmark]
    public int OpenAndDraw()
    {
        origin = origin == 564 ? 581 : 564;
        CommanderTooltips.OpenIDCmdInfo(bag, origin);
        game.Draw(canvas);
        return canvas.Commands.Length;
    }

    /// <summary>The sample window alone, for comparison.</summary>
    [Benchmark(Baseline = true)]
    public int DrawOnly()
    {
        game.Draw(canvas);
        return canvas.Commands.Length;
    }
}
