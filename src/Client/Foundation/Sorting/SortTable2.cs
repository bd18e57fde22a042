namespace Larkon.Client;

/// <summary>The rows behind a grid of widgets, whose cells are blanked and filled again.</summary>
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
        for (var row = 0; row < RowCount; row++)
        {
            for (var column = 0; column < ColumnCount; column++)
                ResetData(row, column);
        }
    }

    /// <summary>Blanks a cell; whoever holds it sees it blank.</summary>
    public bool ResetData(int row, int column)
    {
        var cell = this[row, column];
        cell?.Clear();
        return cell != null;
    }

    /// <summary>Where the next cell of a grid goes that is filled row by row.</summary>
    public (int Row, int Column) GetAddableRowAndColumn()
    {
        if (RowSize == 0)
            return (0, 0);
        var last = GetRow(RowSize - 1).Count;
        if (last < ColumnCount)
            return (RowSize - 1, last);
        if (last == ColumnCount)
            return (RowSize, 0);
        Log.Error($"CriticalError SortTable ColumnList.Count {last}");
        return (0, 0);
    }
}
