namespace Larkon.Client;

/// <summary>The content of the cells. Changes are shown by <see cref="ReMakeTable"/>.</summary>
public partial class PnxTextureTable
{
    /// <summary>The entry of an empty cell in the result of <see cref="KeepPlaces"/>.</summary>
    public const long EmptyPlace = -1;

    List<long> order = [];
    List<long> places = [];

    public PnxTextureTable() => Data = new SortTable((key, _) => [new SortingData { VarName = IntKeyVarName, KeyValue = key }]);

    /// <summary>A row for each cell, so that the order doesn't depend on the number of columns.</summary>
    public SortTable Data { get; }

    /// <summary>The id of the var that the cells' keys belong to.</summary>
    public long IntKeyVarName { get; set; }

    protected override IEnumerable<KeyValuePair<int, SortingData>> Known => Data.Made.Select(cell => KeyValuePair.Create(cell.Key, cell.Value[0]));

    /// <summary>Replaces the content by one cell for each key.</summary>
    public override void Fill(IReadOnlyList<long> keys, long keyVar)
    {
        IntKeyVarName = keyVar;
        Data.Fill(keys);
        ReMakeTable();
    }

    /// <summary>
    /// Assigns keys to cells, in their order. If only one key has come or gone since the last call, all others keep their cells, and one may be
    /// empty: if they moved up, a quick click on the next entry would hit its neighbour.
    /// </summary>
    /// <returns>The key of each cell, or <see cref="EmptyPlace"/>.</returns>
    public IReadOnlyList<long> KeepPlaces(List<long> keys)
    {
        var (before, added) = (order, keys.Except(order).ToList());
        order = keys;
        if (added.Count > 1 || before.Except(keys).Count() > 1 || !before.Intersect(keys).SequenceEqual(keys.Intersect(before)))
            return places = keys;
        var free = places.FindIndex(key => key != EmptyPlace && !keys.Contains(key));
        if (free < 0)
            free = places.IndexOf(EmptyPlace);
        if (free < 0)
            places.AddRange(added);
        else
            places[free] = added is [var key] ? key : EmptyPlace;
        return places;
    }

    /// <summary>Lets the next call of <see cref="KeepPlaces"/> leave no cell empty.</summary>
    public void CloseGaps() => (order, places) = ([], []);

    /// <summary>Empties all cells.</summary>
    public void InitDataWithoutDelete() => Data.Reset();

    /// <summary>Sets the content of a cell. Cells that are skipped stay empty.</summary>
    public void AddData(int index, string? iconPath, long keyValue, SortingDataType stype = SortingDataType.SDT_Normal, bool isHavingData = true) =>
        AddData(index, iconPath, keyValue, 0, 0, 0, stype, isHavingData);

    /// <inheritdoc cref="AddData(int, string, long, SortingDataType, bool)"/>
    public void AddData(int index, string? iconPath, long keyValue, long par3, long par4, long par5,
        SortingDataType stype = SortingDataType.SDT_Normal, bool isHavingData = true) =>
        AddData(index, new SortingData
        {
            Text = iconPath, KeyValue = keyValue, Par3 = par3, Par4 = par4, Par5 = par5, Stype = stype, IsHavingData = isHavingData,
        });

    /// <inheritdoc cref="AddData(int, string, long, SortingDataType, bool)"/>
    /// <param name="data">The content. Its key will belong to the table's var.</param>
    public void AddData(int index, SortingData data)
    {
        if (index < 0)
            return;
        Reach(index);
        data.VarName = IntKeyVarName;
        Data.AddData(index, 0, data);
    }

    /// <summary>Puts something into the first empty cell that is usable.</summary>
    /// <returns>False if there is none.</returns>
    public bool AddDataAnywhere(string? iconPath, long varName, long keyValue)
    {
        if (!GetFirstEmptyChild(out var row, out var column))
            return false;
        Data.AddData(PointToIndex(row, column), 0, new SortingData { Text = iconPath, VarName = varName, KeyValue = keyValue });
        Refresh();
        return true;
    }

    /// <summary>Empties a cell.</summary>
    /// <returns>Whether there is one.</returns>
    public bool ResetData(int row, int column) => GetSortData(row, column) != null && Data.ResetData(PointToIndex(row, column), 0);

    /// <summary>Empties the first cell with this key.</summary>
    /// <returns>Whether there was one.</returns>
    public bool ResetDataByKeyValue(long keyValue) => GetIndexByKeyValue(keyValue) is >= 0 and var index && Data.ResetData(index, 0);

    public override SortingData? GetSortData(int index)
    {
        if ((uint)index >= (uint)SlotCount)
            return null;
        Reach(index + 1);
        return Data[index, 0];
    }

    public SortingData? GetSortData(int row, int column) => IsValidIndex(row, column) ? GetSortData(PointToIndex(row, column)) : null;

    /// <summary>Sorts the cells by key or icon, in the same direction as the last time.</summary>
    public void SortData(SortType sortType) => Data.Sort(0, sortType);

    /// <summary>Shows the present data. If the cells in view still exist, they stay there; otherwise the table is scrolled to its top.</summary>
    public void ReMakeTable() => RefreshInPlace(GetIndexByKeyValue);

    /// <summary>Adds empty cells until there are at least this many.</summary>
    void Reach(int count)
    {
        while (Data.RowSize < count)
            Data.AddData(Data.RowSize, 0, new SortingData { IsHavingData = false });
    }
}
