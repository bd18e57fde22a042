/*
 * Opens each window template in turn and collects the lists that could be scrolled although only
 * empty places follow. The bag is the one permitted exception.
 */
using ZPGUIManager;

namespace Larkon.Client.Tests;

public sealed class ScrollBarTests : CommanderStory
{
    /// <summary>The list of the bag. Only here the empty slots are needed, because they show the size of the bag.</summary>
    const string Bag = "5202_TXT_Gear";

    [Fact]
    public void There_is_nothing_to_scroll_where_only_empty_places_follow()
    {
        var idle = new SortedSet<string>();
        foreach (var file in Directory.EnumerateFiles(Path.Combine(TestRealm.Content, "GUI"), "*_WIN_*.xml", SearchOption.AllDirectories))
        {
            if (GUIManager.Instance.AddGUIObject(Path.GetRelativePath(TestRealm.Content, file)[..^".xml".Length].Replace('\\', '/')) is not { } window)
                continue;
            foreach (var list in window.Owner.AllBelow<PnxTextureTable>().Where(list => list.ContentHeight > list.Rect.Height))
            {
                // The share of the height that is visible gives the full rows: 200 of 500 pixels
                // with 10 rows is 4 rows, and with 3 columns 12 places. The search for data starts
                // behind them.
                var seen = (int)(list.Rect.Height * list.RowSize / list.ContentHeight) * list.ColumnCount;
                if (!Enumerable.Range(seen, list.SlotCount - seen).Any(place => list.GetSortData(place)?.IsHavingData == true))
                    idle.Add(list.Name);
            }
            GUIManager.Instance.DeleteGUIObject(window);
        }
        Assert.Equal([Bag], idle);
    }
}
