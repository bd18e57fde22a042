namespace Larkon.Client;

/// <summary>Whether a table is sorted by the keys of a column or by its texts.</summary>
public enum SortType { INTType, StringType }

/// <summary>
/// The rows of cells behind a list or grid. The cells of a row are created when they are first read, so that even a very long
/// list is filled quickly. Rows may differ in length. A cell outside of the table is null: <c>rows[2, 0]?.Text = name</c>.
/// </summary>
/// <param name="make">Creates the cells of a row from its key and index; null for a single cell.</param>
public abstract class SortRows<TCell>(Func<long, int, List<TCell>>? make = null) where TCell : SortingCell, new()
{
    readonly Dictionary<int, List<TCell>> made = [];
    long[] keys = [];
    bool isUp = true;

    /// <summary>The size set by the owner. The real number of rows is <see cref="RowSize"/>.</summary>
    public int RowCount { get; set; }

    public int ColumnCount { get; set; }

    public int RowSize { get; private set; }

    /// <summary>The rows whose cells have been created, in no particular order.</summary>
    public IEnumerable<KeyValuePair<int, List<TCell>>> Made => made;

    public TCell? this[int row, int column] => GetRow(row) is var cells && (uint)column < (uint)cells.Count ? cells[column] : null;

    /// <summary>The cells of a row; empty outside of the table.</summary>
    public IReadOnlyList<TCell> GetRow(int row) => (uint)row < (uint)RowSize ? Cells(row) : [];

    /// <summary>Replaces all rows by one for each key.</summary>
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

    /// <summary>Sets a cell. A row or column past the end adds a single new one, whatever its number.</summary>
    /// <returns>The row of the cell.</returns>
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

    /// <summary>Removes a row. The following rows move up.</summary>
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

    /// <summary>Removes all rows and sets the size to 0.</summary>
    public void Reset()
    {
        made.Clear();
        RowSize = RowCount = ColumnCount = 0;
    }

    /// <summary>Sorts the rows by a column, in the same direction as the last time; at first ascending.</summary>
    public void Sort(int column, SortType sortType) => Sort(column, sortType, isUp);

    /// <summary>Sorts the rows by a column. Equal rows keep their order. Rows without this column come last.</summary>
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
        // As long as the cells of a row don't exist, the row's key is that of its first cell.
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
