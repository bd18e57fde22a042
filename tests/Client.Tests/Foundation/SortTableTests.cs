/*
 * Checks the tables behind lists and grids: SortTable with its sorting, its rows made on demand
 * and its fixed size, SortTable2 for widgets, and StructSort for rankings. Most tests run one
 * table through several steps, so later asserts depend on the state that earlier calls left.
 */
namespace Larkon.Client.Tests;

public class SortTableTests
{
    /// <summary>
    /// A row number past the end appends, so int.MaxValue puts each cell into a new row.
    /// </summary>
    static SortTable Table(params (string Text, long Key)[] rows)
    {
        var table = new SortTable();
        foreach (var (text, key) in rows)
            table.AddData(int.MaxValue, 0, Cell(text, key));
        return table;
    }

    static SortingData Cell(string text, long key) => new() { Text = text, KeyValue = key };

    /// <summary>
    /// Shows the first cell of each row, with a dot for a cell without text and a dash for a
    /// missing cell.
    /// </summary>
    static string Texts(SortTable table) =>
        string.Join(' ', Enumerable.Range(0, table.RowSize).Select(row => table[row, 0] is { } cell ? cell.Text ?? "." : "-"));

    [Fact]
    public void A_cell_past_the_end_becomes_the_next_one()
    {
        var table = new SortTable();

        Assert.Equal(0, table.AddData(5, 3, Cell("a", 1)));
        Assert.Equal(0, table.AddData(0, 7, Cell("b", 2)));
        // A negative row stores nothing but returns 0 as well, so the result alone does not tell
        // whether the cell was added.
        Assert.Equal(0, table.AddData(-1, 0, Cell("c", 3)));
        Assert.Equal("a b", string.Join(' ', table.GetRow(0).Select(cell => cell.Text)));
        Assert.Equal(1, table.RowSize);
        Assert.True(table.GetDataByKeyValue(2, out var row, out var column));
        Assert.Equal((0, 1), (row, column));
        Assert.Null(table[0, 2]);
    }

    [Fact]
    public void Sorting_keeps_its_direction_and_the_order_of_equals()
    {
        var table = Table(("b", 2), ("x", 1), ("a", 2), ("C", 3));

        table.Sort(0, SortType.INTType);
        Assert.Equal("x b a C", Texts(table));
        // The rows with key 2 stay in the order b, a. Reversing the ascending result would give a,
        // b.
        table.Sort(0, SortType.INTType, isUpDir: false);
        Assert.Equal("C b a x", Texts(table));
        // Without a direction the last one is kept, here downwards. Case is ignored: by character
        // code, C would come last.
        table.Sort(0, SortType.StringType);
        Assert.Equal("x C b a", Texts(table));

        // Row 1 is C at this point. Rows without a cell in the sorted column follow behind it in
        // their old order.
        table.AddData(1, 1, Cell("only here", 0));
        table.Sort(1, SortType.StringType);
        Assert.Equal("C x b a", Texts(table));
    }

    [Fact]
    public void Rows_are_found_and_deleted_without_being_made()
    {
        var made = new List<long>();
        // The function makes the cells of a row from its key, and the list records which rows were
        // made.
        var table = new SortTable((key, _) =>
        {
            made.Add(key);
            return [Cell($"{key}", key), Cell("", key + 100)];
        });
        table.Fill([10, 20, 30, 40]);

        Assert.Equal("30", table[2, 0]?.Text);
        table.DeleteData(1);
        Assert.True(table.GetDataByKeyValue(40, out var row, out _));
        Assert.Equal((2, 3), (row, table.RowSize));
        // Key 130 exists only in the second cell of the row made for 30, which moved up to row 1
        // after the deletion.
        Assert.True(table.GetDataByKeyValue(130, out row, out var column));
        Assert.Equal((1, 1), (row, column));
        Assert.False(table.GetDataByKeyValue(20, out _, out _));
        // This has to come before Texts, which reads the first cell of each row and so has them
        // made.
        Assert.Equal([30], made);
        Assert.Equal("10 30 40", Texts(table));
    }

    [Fact]
    public void A_table_of_a_fixed_size_is_blanked_and_filled_again()
    {
        var table = new SortTable();
        table.Init(2, 2);
        table.AddData(0, 0, Cell("a", 1));
        var old = table[0, 0];
        Assert.True(table.GetFirstEmptyData(out var row, out var column));
        Assert.Equal((0, 1), (row, column));
        // The place gets a blank cell while the old cell object keeps its text, so code still
        // holding it sees no change. Row 2 is outside the table and gives false.
        Assert.True(table.ResetData(0, 0));
        Assert.Equal(("a", null, false), (old?.Text, table[0, 0]?.Text, table.ResetData(2, 0)));
        table.Reset();
        Assert.Equal(0, table.RowSize);
    }

    [Fact]
    public void A_grid_of_widgets_is_filled_row_by_row_and_keeps_its_cells()
    {
        var grid = new SortTable2();
        grid.InitRowColumn(2, 2, isFixedHeight: true);
        for (var i = 0; i < 3; i++)
        {
            var (row, column) = grid.GetAddableRowAndColumn();
            grid.AddData(row, column, new SortingData2 { Text = $"{row}{column}", VarName = i });
        }

        Assert.Equal((1, 1), grid.GetAddableRowAndColumn());
        Assert.True(grid.GetDataByKeyName(2, out var last, out _));
        var cell = grid[last, 0];
        Assert.Equal("10", cell?.Text);
        // Unlike ResetData above, this blanks the cell objects themselves, so a widget bound to
        // one sees the change.
        grid.ResetWithOutDelete();
        Assert.Equal((null, 2), (cell?.Text, grid.RowSize));
    }

    [Fact]
    public void A_ranking_looks_at_its_fourth_key_first()
    {
        var ranking = new StructSort();
        ranking.AddData(1, 9, key4: 0);
        ranking.AddData(2, 5, 7, key4: 1);
        ranking.AddData(3, 5, 8, key4: 1);

        ranking.Sort();
        // Row 1 has the highest first key, 9, but its fourth key 0 puts it last. Rows 2 and 3 tie
        // on 5, and 8 goes before 7.
        Assert.Equal([3, 2, 1], ranking.Rows.Select(row => row.KeyValue));
        // Only the second key turns round, so 7 now precedes 8 and row 1 stays last.
        ranking.Sort(reverse2: true);
        Assert.Equal([2, 3, 1], ranking.Rows.Select(row => row.KeyValue));
        ranking.Reset();
        Assert.Empty(ranking.Rows);
    }
}
