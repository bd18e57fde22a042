using System.Numerics;
using BenchmarkDotNet.Attributes;
using Larkon.Client;
using Larkon.Engine;
using ZPGUIManager;

namespace Larkon.Bench;

/// <summary>Scrolls a list by a page. The time should depend only on the visible rows, and rows that were shown before shouldn't allocate memory.</summary>
[MemoryDiagnoser]
public class ListScrolling
{
    readonly Canvas canvas = new();
    Game game = null!;
    PnxGridGroup list = null!;
    float page;

    [Params(20, 200, 20_000)]
    public int Rows { get; set; }

    [GlobalSetup]
    public void Open()
    {
        game = new Game(assets: ContentFolders.Open());
        list = GUIManager.Instance.AddGUIObject("GUI/Samples/9002_WIN_List")!.GetControlByType<PnxGridGroup>()!;
        list.Fill([.. Enumerable.Range(1, Rows).Select(row => (long)row)], 0);
        game.Step();
        for (var row = 0; row < Rows; row += 5)
            list.ScrollTo(row);
        page = list.Size.Y;
        for (var row = 0; row < Rows; row += 5)
            Picture();
    }

    /// <summary>Scrolls on by a page, and back to the top after the end.</summary>
    [Benchmark]
    public float Scroll()
    {
        var next = list.ScrollPosition.Y + page;
        list.ScrollPosition = new Vector2(0, next > Rows * 20 ? 0 : next);
        return list.ScrollPosition.Y;
    }

    [Benchmark]
    public int Picture()
    {
        Scroll();
        game.Step();
        game.Draw(canvas);
        return canvas.Commands.Length;
    }
}
