namespace Larkon.Client;

/// <summary>What the rows of a table are sorted by: the keys of a column or its texts.</summary>
public enum SortType { INTType, StringType }

/// <summary>
/// The rows of cells behind a list or grid. Rows that are filled by their keys make their cells when somebody looks at them, so that
/// filling a list costs a copy of the keys, however many there are. Rows may differ in length, and a cell outside the table is none:
/// <c>rows[2, 0]?.Text = name</c> changes it if it is there.
/// </summary>
/// <param name="make">Makes the cells of a row from its key and its place.</param>
public abstract class SortRows<TCell>(Func<long, int, List<TCell>>? make = null) where TCell : SortingCell, new()
{
    readonly Dictionary<int, List<TCell>> made = [];
    long[] keys = [];
    bool isUp = true;

    /// <summary>The size that the owner asks for. How many rows there are says <see cref="RowSize"/>.</summary>
    public int RowCount { get; set; }

    public int ColumnCount { get; set; }

    public int RowSize { get; private set; }

    /// <summary>The rows that somebody has looked at, in no order.</summary>
    public IEnumerable<KeyValuePair<int, List<TCell>>> Made => made;

    public TCell? this[int row, int column] => GetRow(row) is var cells && (uint)column < (uint)cells.Count ? cells[column] : null;

    /// <summary>The cells of a row, which are none outside the table.</summary>
    public IReadOnlyList<TCell> GetRow(int row) => (uint)row < (uint)RowSize ? Cells(row) : [];

    /// <summary>Replaces everything by a row for each key.</summary>
    public void Fill(IReadOnlyList<long> all)
    {
        made.Clear();
        if (all.Count > keys.Length)
            keys = new long[all.Count];
        RowSize = all.Count;
        if (all is ICollection<long> copyable)
        {
            copyable.CopyTo(keys, 0);
            return;
        }
        for (var i = 0; i < all.Count; i++)
            keys[i] = all[i];
    }

    /// <summary>
    /// Puts a cell into the table. A row or column past the end becomes the next one, however far past it was asked for.
    /// </summary>
    /// <returns>The row that the cell is in.</returns>
    public int AddData(int row, int column, TCell cell)
    {
        if (row < 0 || column < 0)
            return 0;
        if (row >= RowSize)
        {
            row = RowSize++;
            if (row == keys.Length)
                Array.Resize(ref keys, Math.Max(4, row * 2));
            made[row] = [];
        }
        var cells = Cells(row);
        if (column < cells.Count)
            cells[column] = cell;
        else
            cells.Add(cell);
        return row;
    }

    /// <summary>Removes a row; those below it move up.</summary>
    public void DeleteData(int row)
    {
        if ((uint)row >= (uint)RowSize)
            return;
        made.Remove(row);
        for (var later = row + 1; later < RowSize; later++)
        {
            keys[later - 1] = keys[later];
            if (made.Remove(later, out var cells))
                made[later - 1] = cells;
        }
        RowSize--;
    }

    /// <summary>Removes all rows and forgets the size.</summary>
    public void Reset()
    {
        made.Clear();
        RowSize = RowCount = ColumnCount = 0;
    }

    /// <summary>Sorts the rows by a column, up or down as the last time; at first up.</summary>
    public void Sort(int column, SortType sortType) => Sort(column, sortType, isUp);

    /// <summary>Sorts the rows by a column. Equal rows keep their order, and those without that column come last.</summary>
    public void Sort(int column, SortType sortType, bool isUpDir)
    {
        isUp = isUpDir;
        var rows = Enumerable.Range(0, RowSize).Select(Cells).ToLookup(cells => (uint)column < (uint)cells.Count);
        var sorted = sortType == SortType.INTType
            ? Order(rows[true], cells => cells[column].KeyValue, Comparer<long>.Default)
            : Order(rows[true], cells => cells[column].Text, TextOrder.Instance);
        foreach (var (row, cells) in sorted.Concat(rows[false]).ToArray().Index())
            made[row] = cells;
    }

    /// <summary>Finds the first cell with this key, row by row.</summary>
    public bool GetDataByKeyValue(long keyValue, out int row, out int column)
    {
        // Where nobody has looked yet, the row's key is that of its cells.
        var unseen = Array.IndexOf(keys, keyValue, 0, RowSize);
        while (unseen >= 0 && made.ContainsKey(unseen))
            unseen = Array.IndexOf(keys, keyValue, unseen + 1, RowSize - unseen - 1);
        (row, column) = (unseen, 0);
        foreach (var (other, cells) in made)
        {
            if ((row < 0 || other < row) && cells.FindIndex(cell => cell.KeyValue == keyValue) is >= 0 and var found)
                (row, column) = (other, found);
        }
        if (row >= 0)
            return true;
        row = 0;
        return false;
    }

    /// <summary>Finds the first cell whose key belongs to this var, row by row.</summary>
    public bool GetDataByKeyName(long keyName, out int row, out int column) => Find(cell => cell.VarName == keyName, out row, out column);

    /// <summary>Finds the first cell without a text, row by row.</summary>
    public bool GetFirstEmptyData(out int row, out int column) => Find(cell => string.IsNullOrEmpty(cell.Text), out row, out column);

    bool Find(Predicate<TCell> isWanted, out int row, out int column)
    {
        for (row = 0; row < RowSize; row++)
        {
            column = Cells(row).FindIndex(isWanted);
            if (column >= 0)
                return true;
        }
        row = column = 0;
        return false;
    }

    List<TCell> Cells(int row)
    {
        if (!made.TryGetValue(row, out var cells))
            made[row] = cells = make?.Invoke(keys[row], row) ?? [new TCell { KeyValue = keys[row] }];
        return cells;
    }

    IEnumerable<List<TCell>> Order<TKey>(IEnumerable<List<TCell>> rows, Func<List<TCell>, TKey> key, IComparer<TKey> order) =>
        isUp ? rows.OrderBy(key, order) : rows.OrderByDescending(key, order);
}
