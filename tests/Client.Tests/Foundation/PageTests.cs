/*
 * Checks PageDataInven, which hands out rows one page at a time and remembers the current page
 * between requests, so the order of the calls below matters. A second test checks GuildFlagInven,
 * which fills such a list from a table.
 */
using static Larkon.Client.RequestPageType;

namespace Larkon.Client.Tests;

/// <summary>Lists that are shown a page at a time.</summary>
public class PageTests
{
    [Fact]
    public void Pages_turn_within_their_bounds_and_stay_open_while_the_rows_change()
    {
        // An empty list still counts as page 1 of 1.
        var list = new PageDataInven<int>(onePageItemCount: 8);
        Assert.Empty(list.GetItemList(RPType_After));
        Assert.Equal((1, 1), (list.CurPageNumber, list.MaxPageCount));

        // 17 rows at 8 a page make pages of 8, 8 and 1.
        list.SetData(Enumerable.Range(1, 17));
        Assert.Equal(3, list.MaxPageCount);
        Assert.Equal(9, list.GetItemList(RPType_After)[0]);
        Assert.Equal([17], list.GetItemList(RPType_After));
        // Asking for the page after the last one gives the last one again.
        Assert.Equal([17], list.GetItemList(RPType_After));
        Assert.Equal(17, list.GetItemList(RPType_AllList).Count);
        // Fetching all rows has not moved the current page, which is still the third.
        Assert.Equal([17], list.GetItemList(RPType_Refresh));
        Assert.Equal(8, list.GetItemList(RPType_Before).Count);

        list.SetData(Enumerable.Range(1, 16));
        Assert.Equal(2, list.CurPageNumber);
        // Two rows leave one page, so the current page drops from 2 to 1.
        list.SetData([5, 6]);
        Assert.Equal([5, 6], list.GetItemList(RPType_Refresh));
        Assert.Equal(1, list.CurPageNumber);
        list.AddData(9);
        list.SortData(row => row, isUpDir: false);
        Assert.Equal([9, 6, 5], list.GetItemList(RPType_Refresh));
        list.ClearData();
        Assert.Equal((0, 1), (list.RowSize, list.MaxPageCount));
    }

    [Fact]
    public void Guilds_choose_among_the_flags_before_the_first_gap()
    {
        // The table has to be there before InitGuildFlagInven reads it. Number 4 is missing, so 5
        // is not offered.
        _ = new TestPlayer("""
            GuildFlag
            GFG_ID GFG_BUY_LV
            1 1
            2 1
            3 1
            5 1
            """);

        GuildFlagInven.Instance.InitGuildFlagInven();

        Assert.Equal([1, 2, 3], GuildFlagInven.Instance.Flags.GetItemList(RPType_Refresh));
    }
}
