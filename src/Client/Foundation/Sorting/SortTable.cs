namespace Larkon.Client;

/// <summary>The rows behind the list controls of windows and behind paged lists.</summary>
public sealed class SortTable : SortRows<SortingData>
{
    /// <summary>Sets the size and fills it with blank cells.</summary>
    public void Init(int rowCount, int columnCount)
    {
        (RowCount, ColumnCount) = (rowCount, columnCount);
        Clear();
    }

    /// <summary>Puts a new blank cell in every place of the size that was asked for.</summary>
    public void Clear()
    {
        for (var row = 0; row < RowCount; row++)
        {
            for (var column = 0; column < ColumnCount; column++)
                AddData(row, column, Blank());
        }
    }

    /// <inheritdoc cref="SortRows{TCell}.AddData(int, int, TCell)"/>
    public int AddData(int row, int column, string? text, long varName, long keyValue,
        SortingDataType stype = SortingDataType.SDT_Normal, bool isHavingData = true) =>
        AddData(row, column, new SortingData { Text = text, VarName = varName, KeyValue = keyValue, Stype = stype, IsHavingData = isHavingData });

    /// <summary>Puts a blank cell in place of one that is there; whoever holds the old one keeps its values.</summary>
    public bool ResetData(int row, int column)
    {
        if (this[row, column] is null)
            return false;
        RowList[row][column] = Blank();
        return true;
    }

    static SortingData Blank() => new() { IsHavingData = false };
}
