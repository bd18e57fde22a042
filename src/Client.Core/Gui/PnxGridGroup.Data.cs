namespace Larkon.Client;

/// <summary>The rows of the list. Changes are shown by <see cref="ReMakeTable"/>.</summary>
public partial class PnxGridGroup
{
    public PnxGridGroup() => Data = new SortTable(MakeRow);

    /// <summary>The rows, with a cell for each column.</summary>
    public SortTable Data { get; }

    /// <summary>The id of the var that the rows' keys belong to.</summary>
    public long IntKeyVarName { get; set; }

    /// <summary>Returns the content of a cell for a column, the key of a row, and the row.</summary>
    public Func<int, long, int, ControlContent>? ColumnText { get; set; }

    protected override IEnumerable<KeyValuePair<int, SortingData>> Known =>
        Data.Made.Select(row => KeyValuePair.Create(row.Key, row.Value[0]));

    /// <summary>Replaces the rows by one for each key.</summary>
    public override void Fill(IReadOnlyList<long> keys, long keyVar)
    {
        IntKeyVarName = keyVar;
        Data.Fill(keys);
        RefreshInPlace(GetRowByPar2);
        if (!IsFixedHeight)
            FitToRows();
    }

    /// <summary>Sets the text of a cell. A row number past the end adds a row.</summary>
    /// <returns>The row of the cell, or -1 if the column doesn't exist.</returns>
    public int AddData(int row, int column, string? text, long keyValue, SortingDataType stype = SortingDataType.SDT_Normal)
    {
        if (row < 0 || (uint)column >= (uint)GridItemColumn.Length)
            return -1;
        if (row >= Data.RowSize)
            row = PushNewRow(keyValue);
        return Data.AddData(row, column, Cell(text, keyValue, stype));
    }

    /// <summary>Adds a row without texts.</summary>
    /// <returns>The number of the row.</returns>
    public int PushNewRow(long keyValue)
    {
        var row = Data.RowSize;
        for (var column = 0; column < GridItemColumn.Length; column++)
            Data.AddData(row, column, Cell(null, keyValue));
        return row;
    }

    public void DeleteRow(int row) => Data.DeleteData(row);

    /// <summary>Deletes the first row with this key, if there is one.</summary>
    public void DeleteRowByKeyValue(long keyValue)
    {
        if (GetRowByPar2(keyValue) is >= 0 and var row)
            DeleteRow(row);
    }

    public void ClearData() => Data.Reset();

    /// <summary>The first cell of a row. It holds the row's key and state.</summary>
    public override SortingData? GetSortData(int row) => GetSortData(row, 0);

    public SortingData? GetSortData(int row, int column) => (uint)column < (uint)GridItemColumn.Length ? Data[row, column] : null;

    /// <summary>The first row with this key, or 0 if there is none.</summary>
    public int GetRowByKeyValue(long keyValue) => Math.Max(0, GetRowByPar2(keyValue));

    /// <summary>The first row with this key, or -1.</summary>
    public int GetRowByPar2(long keyValue) => Data.GetDataByKeyValue(keyValue, out var row, out _) ? row : -1;

    /// <summary>Sorts the rows by a column, in the same direction as the last time.</summary>
    public void SortData(int column, SortType sortType) => Data.Sort(column, sortType);

    public void SortData(int column, SortType sortType, bool isUpDir) => Data.Sort(column, sortType, isUpDir);

    /// <summary>Asks for the texts of some rows again. The rows keep their keys and stay selected.</summary>
    public void ReadAnew(params IEnumerable<int> rows)
    {
        foreach (var row in rows)
        {
            if (GetSortData(row) is not { } known)
                continue;
            foreach (var (column, cell) in MakeRow(known.KeyValue, row).Index())
            {
                cell.Stype = known.Stype;
                Data.AddData(row, column, cell);
            }
        }
        Refresh();
    }

    /// <summary>Shows the rows as they are now.</summary>
    public void ReMakeTable()
    {
        Refresh();
        if (!IsFixedHeight)
            FitToRows();
    }

    List<SortingData> MakeRow(long key, int row)
    {
        var cells = new List<SortingData>(GridItemColumn.Length);
        for (var column = 0; column < GridItemColumn.Length; column++)
        {
            var content = ColumnText?.Invoke(column, key, row) ?? default;
            var cell = Cell(content.IsPicture ? content.Value + PictureMark : content.Value, key);
            cell.IsTyped = content.IsTyped;
            cells.Add(cell);
        }
        return cells;
    }

    SortingData Cell(string? text, long key, SortingDataType stype = SortingDataType.SDT_Normal) =>
        new() { Text = text, VarName = IntKeyVarName, KeyValue = key, Stype = stype };

    void FitToRows()
    {
        var height = TopMargin * 2 + Data.RowSize * Pitch;
        if (height == Rect.Height)
            return;
        ParentWindow?.ForceSetSize(ParentWindow.Rect.Width, ParentWindow.Rect.Height + height - Rect.Height);
        ForceSetSize(Rect.Width, height);
    }
}
