namespace Larkon.Client;

/// <summary>The rows behind the lists and icon tables of windows.</summary>
/// <inheritdoc cref="SortRows{TCell}(Func{long, int, List{TCell}}?)"/>
public sealed class SortTable(Func<long, int, List<SortingData>>? make = null) : SortRows<SortingData>(make)
{
    /// <summary>Sets the size and adds that many empty cells.</summary>
    public void Init(int rowCount, int columnCount)
    {
        (RowCount, ColumnCount) = (rowCount, columnCount);
        Clear();
    }

    /// <summary>Puts an empty cell in every place of the set size.</summary>
    public void Clear()
    {
        for (var row = 0; row < RowCount; row++)
        {
            for (var column = 0; column < ColumnCount; column++)
                AddData(row, column, new SortingData { IsHavingData = false });
        }
    }

    /// <summary>Replaces a cell by an empty one. Code that still holds the old cell keeps its values.</summary>
    public bool ResetData(int row, int column)
    {
        if (this[row, column] is null)
            return false;
        AddData(row, column, new SortingData { IsHavingData = false });
        return true;
    }
}
