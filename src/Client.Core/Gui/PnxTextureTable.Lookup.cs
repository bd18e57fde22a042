namespace Larkon.Client;

/// <summary>Finds cells by key or position, and selects them by key.</summary>
public partial class PnxTextureTable
{
    public bool IsValidIndex(int row, int column) => row >= 0 && row < RowSize && column >= 0 && column < ColumnCount;

    public int PointToIndex(int row, int column) => row * ColumnCount + column;

    /// <summary>The row of the cell that the pointer entered last.</summary>
    public int LastFocusedRow => LastFocused / ColumnCount;

    public int LastFocusedColumn => LastFocused % ColumnCount;

    public bool IsEmpty(int row, int column) => GetSortData(row, column)?.IsHavingData != true;

    /// <summary>The index of the first cell with this key, or -1.</summary>
    public int GetIndexByKeyValue(long keyValue) => Data.GetDataByKeyValue(keyValue, out var index, out _) && index < SlotCount ? index : -1;

    /// <summary>Finds the cell with this key and this <see cref="SortingData.Par3"/>, if several have the same key.</summary>
    public bool GetRowAndColumnByKeyValueAndPar3(long keyValue, long par3, out int row, out int column) =>
        Find(index => GetSortData(index) is { } pile && pile.KeyValue == keyValue && pile.Par3 == par3, out row, out column);

    /// <summary>Finds the first empty cell that is usable.</summary>
    public bool GetFirstEmptyChild(out int row, out int column) =>
        Find(index => !GetSortData(index)!.IsHavingData && !IsImpossible(index), out row, out column);

    public bool GetFirstNonEmpty(out int row, out int column) => Find(index => GetSortData(index)!.IsHavingData, out row, out column);

    /// <summary>The visible slots with this key.</summary>
    public List<PnxSlot> GetGroupListBySameKeyValue(long keyValue) =>
        [.. Enumerable.Range(0, SlotCount).Where(index => GetSortData(index)!.KeyValue == keyValue).Select(GetSlot).OfType<PnxSlot>()];

    /// <summary>The data of all cells with this key.</summary>
    public List<SortingData> GetItemLists(long keyValue) =>
        [.. Enumerable.Range(0, SlotCount).Select(index => GetSortData(index)!).Where(cell => cell.KeyValue == keyValue)];

    /// <summary>Selects or deselects the first cell with this key, as a click would.</summary>
    public void SelectByKeyValue(long keyValue, bool raiseEvent = true)
    {
        if (GetIndexByKeyValue(keyValue) is not (>= 0 and var index))
            return;
        if (raiseEvent)
            Choose(index);
        else
            ChooseWithoutEvent(index);
    }

    public void SelectChild(int row, int column) => Choose(PointToIndex(row, column));

    /// <summary>Selects the first cell with a key above 0.</summary>
    /// <returns>Its index, or -1 if there is none.</returns>
    public int SelectFirstNotEmptyChild()
    {
        for (var i = 0; i < SlotCount; i++)
        {
            if (GetSortData(i) is not { KeyValue: > 0 })
                continue;
            // A click could deselect a cell that is already selected.
            if (IsSelected(i))
                ChooseOnly(i);
            else
                Choose(i);
            return i;
        }
        return -1;
    }

    /// <summary>Selects all cells with this key, and deselects all others.</summary>
    public void Update_Selected_ItemAll(long keyValue, bool raiseEvent = true)
    {
        foreach (var index in SelectedIndexes)
        {
            if (GetSortData(index) is { } other && other.KeyValue != keyValue)
                other.Stype = SortingDataType.SDT_Normal;
        }
        for (var i = GetIndexByKeyValue(keyValue); i >= 0 && i < SlotCount; i++)
        {
            if (GetSortData(i)!.KeyValue != keyValue || IsSelected(i) || IsImpossible(i))
                continue;
            if (raiseEvent)
                Choose(i);
            else
                ChooseWithoutEvent(i);
        }
    }

    /// <summary>Scrolls to the first cell with this key.</summary>
    public void Set_VerticalScrollPosByKeyValue(long keyValue)
    {
        var index = GetIndexByKeyValue(keyValue);
        if (index >= 0)
            ScrollPosition = ScrollPosition with { Y = index / ColumnCount * Pitch };
    }

    bool Find(Predicate<int> isMeant, out int row, out int column)
    {
        var index = 0;
        while (index < SlotCount && !isMeant(index))
            index++;
        (row, column) = index < SlotCount ? (index / ColumnCount, index % ColumnCount) : (0, 0);
        return index < SlotCount;
    }
}
