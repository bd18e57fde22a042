using Larkon.Engine;

namespace Larkon.Client.Tests;

/// <summary>A window of widgets: long lists, cells, and which window lies in front.</summary>
public sealed class WidgetWindowTests : IDisposable
{
    const string Foreman = "Widgets/Samples/Foreman";

    readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_list_of_20_000_lines_has_few_cells_and_remembers_which_line_was_chosen()
    {
        var list = Open().Owner.FirstBelow<UIReuseGrid>()!;
        Assert.Equal("Shift 1", Crews(list)[0]);

        list.SetPostion(14_999);
        game.Step();
        Assert.Equal("Shift 15,000", Crews(list)[0]);
        Assert.InRange(list.Owner.Children.Count, 5, 12);
        list.Owner.Children.First(row => UIContents.KeyOf(row) == 15_002).Get<Toggle>()!.Click();

        list.SetPostion(0);
        game.Step();
        Assert.DoesNotContain(list.Owner.Children, row => row.ActiveSelf && row.Get<Toggle>()!.Value);
        list.SetPostion(19_999);
        game.Step();
        Assert.Equal("Shift 20,000", Crews(list)[^1]);
        list.SetPostion(15_000);
        game.Step();
        Assert.Equal(15_002, UIContents.KeyOf(Assert.Single(list.Owner.Children, row => row.ActiveSelf && row.Get<Toggle>()!.Value)));
    }

    [Fact]
    public void The_window_opened_last_lies_in_front_and_a_closed_one_keeps_its_state()
    {
        var first = Open();
        var second = UIPrefabManager.Instance.UIOpen("Widgets/Samples/foreman")!;
        Assert.True(Depths(first).Max() < Depths(second).Min());

        UIPrefabManager.Instance.UIClose(Foreman);
        Assert.False(UIPrefabManager.Instance.IsUIActivate(Foreman));
        Assert.Same(first, Open());
        Assert.True(Depths(first).Min() > Depths(second).Max());

        UIPrefabManager.Instance.UIDelete(Foreman);
        Assert.NotSame(first, Open());
        Assert.Null(UIPrefabManager.Instance.UIOpen("no such window"));
    }

    UIManager2 Open()
    {
        var window = UIPrefabManager.Instance.UIOpen(Foreman)!;
        game.Step();
        return window;
    }

    static string[] Crews(UIReuseGrid list) => [.. list.Owner.Children.Where(row => row.IsActive).OrderBy(UIContents.KeyOf)
        .Select(row => row.FindBelow("Crew")!.Get<Label>()!.Text)];

    static IEnumerable<int> Depths(UIManager2 window) => window.Owner.AllBelow<Panel>().Select(panel => panel.Depth);
}
