namespace Larkon.Client;

/// <summary>What the rows of a table are sorted by: the keys of a column or its texts.</summary>
public enum SortType { INTType, StringType }

/// <summary>
/// The rows of cells behind a list or grid. Rows may differ in length, and a cell outside the table is none:
/// <c>rows[2, 0]?.Text = name</c> changes it if it is there.
/// </summary>
public abstract class SortRows<TCell> where TCell : SortingCell, new()
{
    bool isUp = true;

    public List<List<TCell>> RowList { get; } = [];

    /// <summary>The size that the owner asks for. How many rows there are says <see cref="RowList"/>.</summary>
    public int RowCount { get; set; }

    public int ColumnCount { get; set; }

    public TCell? this[int row, int column] =>
        (uint)row < (uint)RowList.Count && (uint)column < (uint)RowList[row].Count ? RowList[row][column] : null;

    /// <summary>
    /// Puts a cell into the table. A row or column past the end becomes the next one, however far past it was asked for.
    /// </summary>
    /// <returns>The row that the cell is in.</returns>
    public int AddData(int row, int column, TCell cell)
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

    /// <summary>Removes all rows and forgets the size.</summary>
    public void Reset()
    {
        RowList.Clear();
        RowCount = ColumnCount = 0;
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

    /// <summary>Finds the first cell without a text, row by row.</summary>
    public bool GetFirstEmptyData(out int row, out int column) => Find(cell => string.IsNullOrEmpty(cell.Text), out row, out column);

    bool Find(Predicate<TCell> isWanted, out int row, out int column)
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

    IEnumerable<List<TCell>> Order<TKey>(IEnumerable<List<TCell>> rows, Func<List<TCell>, TKey> key, IComparer<TKey> order) =>
        isUp ? rows.OrderBy(key, order) : rows.OrderByDescending(key, order);
}
