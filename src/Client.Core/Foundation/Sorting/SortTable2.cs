namespace Larkon.Client;

/// <summary>The rows behind a grid of widgets. Its cells are emptied and filled again, not replaced.</summary>
public sealed class SortTable2 : SortRows<SortingData2>
{
    /// <summary>Sets the size. For a grid of fixed height, also empties the cells.</summary>
    public void InitRowColumn(int rowCount, int columnCount, bool isFixedHeight)
    {
        (RowCount, ColumnCount) = (rowCount, columnCount);
        if (isFixedHeight)
            ResetWithOutDelete();
    }

    /// <summary>Empties all cells within the set size.</summary>
    public void ResetWithOutDelete()
    {
        for (var row = 0; row < RowCount; row++)
        {
            for (var column = 0; column < ColumnCount; column++)
                ResetData(row, column);
        }
    }

    /// <summary>Empties a cell. Code that holds the cell sees the change.</summary>
    public bool ResetData(int row, int column)
    {
        var cell = this[row, column];
        cell?.Clear();
        return cell != null;
    }

    /// <summary>The place for the next cell, if the grid is filled row by row.</summary>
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
