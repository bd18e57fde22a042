using BenchmarkDotNet.Attributes;
using Larkon.Client;
using Larkon.Engine;

namespace Larkon.Bench;

/// <summary>Scrolls a list in a widget by a page. The time should depend only on the visible rows.</summary>
[MemoryDiagnoser]
public class WidgetScrolling
{
    const int Page = 7;

    readonly Canvas canvas = new();
    Game game = null!;
    UIReuseGrid list = null!;
    int first;

    [Params(20, 200, 20_000)]
    public int Rows { get; set; }

    [GlobalSetup]
    public void Open()
    {
        game = new Game(assets: ContentFolders.Open());
        list = UIPrefabManager.Instance.UIOpen("Widgets/Samples/Foreman")!.Owner.FirstBelow<UIReuseGrid>()!;
        game.Step();
        list.ChangeItem([.. Enumerable.Range(1, Rows).Select(row => new UIReuseContentsData(row))]);
        for (var row = 0; row < Rows * 2; row += Page)
            Picture();
    }

    [Benchmark]
    public int Scroll()
    {
        list.SetPostion(first);
        return first = first + Page < Rows ? first + Page : 0;
    }

    /// <summary>Scrolls, runs a step and draws.</summary>
    [Benchmark]
    public int Picture()
    {
        Scroll();
        game.Step();
        game.Draw(canvas);
        return canvas.Commands.Length;
    }
}
