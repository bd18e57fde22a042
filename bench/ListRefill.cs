using BenchmarkDotNet.Attributes;
using Larkon.Client;
using Larkon.Engine;
using ZPGUIManager;

namespace Larkon.Bench;

/// <summary>Fills and draws a list. The time should depend only on the visible rows, not on their total number.</summary>
[MemoryDiagnoser]
public class ListRefill
{
    readonly Canvas canvas = new();
    Game game = null!;
    PnxGridGroup list = null!;
    long[] keys = [];
    long[] reversed = [];

    [Params(200, 2_000, 20_000)]
    public int Rows { get; set; }

    [GlobalSetup]
    public void Open()
    {
        game = new Game(assets: ContentFolders.Open());
        list = GUIManager.Instance.AddGUIObject("GUI/Samples/9002_WIN_List")!.GetControlByType<PnxGridGroup>()!;
        keys = [.. Enumerable.Range(1, Rows).Select(row => (long)row)];
        reversed = [.. keys.Reverse()];
        game.Step();
    }

    /// <summary>Fills the list in reverse order each time, so that all visible rows change.</summary>
    [Benchmark]
    public int FillAndDraw()
    {
        (keys, reversed) = (reversed, keys);
        list.Fill(keys, 0);
        game.Draw(canvas);
        return canvas.Commands.Length;
    }
}
