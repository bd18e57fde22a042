namespace Larkon.Client.Tests;

public class SortTableTests
{
    static SortTable2 Table(params (string Text, long Key)[] rows)
    {
        var table = new SortTable2();
        foreach (var (text, key) in rows)
            table.AddData(int.MaxValue, 0, Cell(text, key));
        return table;
    }

    static SortingData2 Cell(string text, long key) => new() { Text = text, KeyValue = key };

    static string Texts(SortTable2 table) => string.Join(' ', table.RowList.Select(row => row.Count > 0 ? row[0].Text : "-"));

    [Fact]
    public void A_cell_past_the_end_becomes_the_next_one()
    {
        var table = new SortTable2();

        Assert.Equal(0, table.AddData(5, 3, Cell("a", 1)));
        Assert.Equal(0, table.AddData(0, 7, Cell("b", 2)));
        Assert.Equal(0, table.AddData(-1, 0, Cell("c", 3)));
        Assert.Equal("a b", string.Join(' ', table.RowList.Single().Select(cell => cell.Text)));
        Assert.True(table.GetDataByKeyValue(2, out var row, out var column));
        Assert.Equal((0, 1), (row, column));
        Assert.Null(table[0, 2]);
    }

    [Fact]
    public void Sorting_keeps_its_direction_and_the_order_of_equals()
    {
        var table = Table(("b", 2), ("x", 1), ("a", 2), ("C", 3));
        table.RowList.Insert(0, []);

        table.Sort(0, SortType.INTType);
        Assert.Equal("x b a C -", Texts(table));
        table.Sort(0, SortType.INTType, isUpDir: false);
        Assert.Equal("C b a x -", Texts(table));
        table.Sort(0, SortType.StringType);
        Assert.Equal("x C b a -", Texts(table));
    }

    [Fact]
    public void A_grid_is_filled_row_by_row()
    {
        var grid = new SortTable2 { ColumnCount = 2 };
        for (var i = 0; i < 3; i++)
        {
            var (row, column) = grid.GetAddableRowAndColumn();
            grid.AddData(row, column, new SortingData2 { Text = $"{row}{column}" });
        }

        Assert.Equal((1, 1), grid.GetAddableRowAndColumn());
        Assert.Equal("10", grid[1, 0]?.Text);
    }

    [Fact]
    public void A_ranking_looks_at_its_fourth_key_first()
    {
        var ranking = new StructSort();
        ranking.AddData(1, 9, key4: 0);
        ranking.AddData(2, 5, 7, key4: 1);
        ranking.AddData(3, 5, 8, key4: 1);

        ranking.Sort();
        Assert.Equal([3, 2, 1], ranking.Rows.Select(row => row.KeyValue));
        ranking.Sort(reverse2: true);
        Assert.Equal([2, 3, 1], ranking.Rows.Select(row => row.KeyValue));
    }
}
