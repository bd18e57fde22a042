namespace Larkon.Client;

/// <summary>The rows behind the list controls of windows and behind paged lists.</summary>
public sealed class SortTable : SortRows<SortingData>
{
    /// <inheritdoc cref="SortRows{TCell}.AddData(int, int, TCell)"/>
    public int AddData(int row, int column, string? text, long varName, long keyValue,
        SortingDataType stype = SortingDataType.SDT_Normal, bool isHavingData = true) =>
        AddData(row, column, new SortingData { Text = text, VarName = varName, KeyValue = keyValue, Stype = stype, IsHavingData = isHavingData });
}
