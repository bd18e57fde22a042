namespace Larkon.Client;

/// <summary>The rows behind the lists and icon tables of windows.</summary>
/// <inheritdoc cref="SortRows{TCell}(Func{long, int, List{TCell}}?)"/>
public sealed class SortTable(Func<long, int, List<SortingData>>? make = null) : SortRows<SortingData>(make)
{
    /// <summary>Sets the size and fills it with blank cells.</summary>
    public void Init(int rowCount, int columnCount)
    {
        (RowCount, ColumnCount) = (rowCount, columnCount);
        Clear();
    }

    /// <summary>Puts a blank cell in every place of the size that was asked for.</summary>
    public void Clear()
    {
        for (var row = 0; row < RowCount; row++)
        {
            for (var column = 0; column < ColumnCount; column++)
                AddData(row, column, new SortingData { IsHavingData = false });
        }
    }

    /// <summary>Puts a blank cell in place of one that is there; whoever holds the old one keeps its values.</summary>
    public bool ResetData(int row, int column)
    {
        if (this[row, column] is null)
            return false;
        AddData(row, column, new SortingData { IsHavingData = false });
        return true;
    }
}
