namespace Larkon.Client;

/// <summary>What the rows of a table are sorted by: the keys of a column or its texts.</summary>
public enum SortType { INTType, StringType }

/// <summary>
/// The rows of cells behind a grid of widgets. Rows may differ in length, and a cell outside the table is none:
/// <c>rows[2, 0]?.Text = name</c> changes it if it is there.
/// </summary>
public sealed class SortTable2
{
    bool isUp = true;

    public List<List<SortingData2>> RowList { get; } = [];

    /// <summary>How many cells a row takes.</summary>
    public int ColumnCount { get; set; }

    public SortingData2? this[int row, int column] =>
        (uint)row < (uint)RowList.Count && (uint)column < (uint)RowList[row].Count ? RowList[row][column] : null;

    /// <summary>
    /// Puts a cell into the table. A row or column past the end becomes the next one, however far past it was asked for.
    /// </summary>
    /// <returns>The row that the cell is in.</returns>
    public int AddData(int row, int column, SortingData2 cell)
    {
        if (row < 0 || column < 0)
            return 0;
        if (row >= RowList.Count)
        {
            row = RowList.Count;
            RowList.Add([]);
        }
        if (column < RowList[row].Count)
            RowList[row][column] = cell;
        else
            RowList[row].Add(cell);
        return row;
    }

    /// <summary>Where the next cell of a grid goes that is filled row by row.</summary>
    public (int Row, int Column) GetAddableRowAndColumn()
    {
        if (RowList.Count == 0)
            return (0, 0);
        var last = RowList[^1].Count;
        if (last < ColumnCount)
            return (RowList.Count - 1, last);
        if (last == ColumnCount)
            return (RowList.Count, 0);
        Log.Error($"CriticalError SortTable ColumnList.Count {last}");
        return (0, 0);
    }

    /// <summary>Removes all rows and forgets the size.</summary>
    public void Reset()
    {
        RowList.Clear();
        ColumnCount = 0;
    }

    /// <summary>Sorts the rows by a column, up or down as the last time; at first up.</summary>
    public void Sort(int column, SortType sortType) => Sort(column, sortType, isUp);

    /// <summary>Sorts the rows by a column. Equal rows keep their order, and those without that column come last.</summary>
    public void Sort(int column, SortType sortType, bool isUpDir)
    {
        isUp = isUpDir;
        var rows = RowList.ToLookup(row => (uint)column < (uint)row.Count);
        var sorted = sortType == SortType.INTType
            ? Order(rows[true], row => row[column].KeyValue, Comparer<long>.Default)
            : Order(rows[true], row => row[column].Text, TextOrder.Instance);
        RowList.Clear();
        RowList.AddRange(sorted);
        RowList.AddRange(rows[false]);
    }

    /// <summary>Finds the first cell with this key, row by row.</summary>
    public bool GetDataByKeyValue(long keyValue, out int row, out int column) => Find(cell => cell.KeyValue == keyValue, out row, out column);

    bool Find(Predicate<SortingData2> isWanted, out int row, out int column)
    {
        for (row = 0; row < RowList.Count; row++)
        {
            column = RowList[row].FindIndex(isWanted);
            if (column >= 0)
                return true;
        }
        row = column = 0;
        return false;
    }

    IEnumerable<List<SortingData2>> Order<TKey>(IEnumerable<List<SortingData2>> rows, Func<List<SortingData2>, TKey> key, IComparer<TKey> order) =>
        isUp ? rows.OrderBy(key, order) : rows.OrderByDescending(key, order);
}
