namespace Larkon.Client;

/// <summary>The rows behind the list. Changes show with <see cref="ReMakeTable"/>.</summary>
public partial class PnxGridGroup
{
    readonly KeyedRows<SortingData[]> rows;

    public PnxGridGroup() => rows = new KeyedRows<SortingData[]>(MakeRow);

    /// <summary>The var that the keys of the rows belong to.</summary>
    public long IntKeyVarName { get; set; }

    /// <summary>Gives what to show for a column, the key of a row, and the row.</summary>
    internal Func<int, long, int, ControlContent>? ColumnText { get; set; }

    protected override IEnumerable<KeyValuePair<int, SortingData>> Known =>
        rows.Made.Select(row => KeyValuePair.Create(row.Key, row.Value[0]));

    /// <summary>Shows one row for each key.</summary>
    public override void Fill(IReadOnlyList<long> keys, long keyVar)
    {
        IntKeyVarName = keyVar;
        rows.Fill(keys);
        RefreshInPlace(rows.IndexOf);
        if (!IsFixedHeight)
            FitToRows();
    }

    /// <summary>The first cell of a row: its key and its state.</summary>
    public override SortingData? GetSortData(int row) => GetSortData(row, 0);

    public SortingData? GetSortData(int row, int column) =>
        (uint)row < (uint)rows.Count && (uint)column < (uint)GridItemColumn.Length ? rows[row][column] : null;

    /// <summary>The first row with this key; an unknown key leads to row 0.</summary>
    public int GetRowByKeyValue(long keyValue) => Math.Max(0, rows.IndexOf(keyValue));

    public void SortData(int column, SortType sortType, bool isUp = true)
    {
        if ((uint)column >= (uint)GridItemColumn.Length)
            return;
        if (sortType == SortType.INTType)
            rows.Sort(row => row[column].KeyValue, Comparer<long>.Default, isUp);
        else
            rows.Sort(row => row[column].Text, TextOrder.Instance, isUp);
    }

    /// <summary>Shows the rows as they are now.</summary>
    public void ReMakeTable()
    {
        Refresh();
        if (!IsFixedHeight)
            FitToRows();
    }

    SortingData[] MakeRow(long key, int row)
    {
        var cells = new SortingData[GridItemColumn.Length];
        for (var column = 0; column < cells.Length; column++)
        {
            var content = ColumnText?.Invoke(column, key, row) ?? default;
            cells[column] = Cell(content.IsPicture ? content.Value + PictureMark : content.Value, key);
            cells[column].IsTyped = content.IsTyped;
        }
        return cells;
    }

    SortingData Cell(string? text, long key, SortingDataType stype = SortingDataType.SDT_Normal) =>
        new() { Text = text, VarName = IntKeyVarName, KeyValue = key, Stype = stype };

    void FitToRows()
    {
        var height = TopMargin * 2 + rows.Count * Pitch;
        if (height == Rect.Height)
            return;
        ParentWindow?.ForceSetSize(ParentWindow.Rect.Width, ParentWindow.Rect.Height + height - Rect.Height);
        ForceSetSize(Rect.Width, height);
    }
}
