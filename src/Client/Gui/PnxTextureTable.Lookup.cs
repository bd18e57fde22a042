namespace Larkon.Client;

/// <summary>Finding cells by their keys and positions, and choosing them by key.</summary>
public partial class PnxTextureTable
{
    public bool IsValidIndex(int row, int column) => row >= 0 && row < RowSize && column >= 0 && column < ColumnCount;

    public int PointToIndex(int row, int column) => row * ColumnCount + column;

    /// <summary>Where the cell is that the pointer came to last.</summary>
    public int LastFocusedRow => LastFocused / ColumnCount;

    public int LastFocusedColumn => LastFocused % ColumnCount;

    public bool IsEmpty(int row, int column) => GetSortData(row, column)?.IsHavingData != true;

    /// <summary>The first cell with this key, or -1.</summary>
    public int GetIndexByKeyValue(long keyValue) => Data.GetDataByKeyValue(keyValue, out var index, out _) && index < SlotCount ? index : -1;

    /// <summary>Where one of several piles of the same thing lies.</summary>
    public bool GetRowAndColumnByKeyValueAndPar3(long keyValue, long par3, out int row, out int column) =>
        Find(index => GetSortData(index) is { } pile && pile.KeyValue == keyValue && pile.Par3 == par3, out row, out column);

    /// <summary>The first cell that has nothing in it and can be used.</summary>
    public bool GetFirstEmptyChild(out int row, out int column) =>
        Find(index => !GetSortData(index)!.IsHavingData && !IsImpossible(index), out row, out column);

    public bool GetFirstNonEmpty(out int row, out int column) => Find(index => GetSortData(index)!.IsHavingData, out row, out column);

    /// <summary>The cells with this key, as long as they can be seen.</summary>
    public List<PnxSlot> GetGroupListBySameKeyValue(long keyValue) =>
        [.. Enumerable.Range(0, SlotCount).Where(index => GetSortData(index)!.KeyValue == keyValue).Select(GetSlot).OfType<PnxSlot>()];

    /// <summary>What is known of every cell with this key.</summary>
    public List<SortingData> GetItemLists(long keyValue) =>
        [.. Enumerable.Range(0, SlotCount).Select(index => GetSortData(index)!).Where(cell => cell.KeyValue == keyValue)];

    /// <summary>Does to the first cell with this key what a click does to it.</summary>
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

    /// <summary>Chooses the first cell with a key above 0.</summary>
    /// <returns>Its place, or -1 when the table is empty.</returns>
    public int SelectFirstNotEmptyChild()
    {
        for (var i = 0; i < SlotCount; i++)
        {
            if (!(GetSortData(i) is { KeyValue: > 0 }))
                continue;
            // A click could free what is chosen already.
            if (IsSelected(i))
                ChooseOnly(i);
            else
                Choose(i);
            return i;
        }
        return -1;
    }

    /// <summary>Chooses exactly the cells with this key.</summary>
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
