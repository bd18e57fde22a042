namespace Larkon.Client;

/// <summary>The rows behind a grid of widgets, which are made once and then only filled and blanked.</summary>
public sealed class SortTable2 : SortRows<SortingData2>
{
    /// <summary>Sets the size; a grid of fixed height blanks its cells and keeps them.</summary>
    public void InitRowColumn(int rowCount, int columnCount, bool isFixedHeight)
    {
        (RowCount, ColumnCount) = (rowCount, columnCount);
        if (isFixedHeight)
            ResetWithOutDelete();
    }

    /// <summary>Blanks all cells within the size that was asked for.</summary>
    public void ResetWithOutDelete()
    {
        foreach (var cell in RowList.Take(RowCount).SelectMany(row => row.Take(ColumnCount)))
            cell.Clear();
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
}
