namespace Larkon.Client;

/// <summary>What is in the cells. Changes show with <see cref="ReMakeTable"/>.</summary>
public partial class PnxTextureTable
{
    readonly KeyedRows<SortingData> data;

    public PnxTextureTable() => data = new KeyedRows<SortingData>((key, _) => new SortingData { VarName = IntKeyVarName, KeyValue = key });

    /// <summary>The var that the keys of the cells belong to.</summary>
    public long IntKeyVarName { get; set; }

    protected override IEnumerable<KeyValuePair<int, SortingData>> Known => data.Made;

    /// <summary>Shows one cell for each key, from the first one on.</summary>
    public override void Fill(IReadOnlyList<long> keys, long keyVar)
    {
        if (keyVar != 0)
            IntKeyVarName = keyVar;
        data.Fill(keys);
        ReMakeTable();
    }

    /// <summary>Empties all cells.</summary>
    public void InitDataWithoutDelete() => data.Clear();

    /// <summary>Puts something into a cell. The cells that are left out stay empty.</summary>
    public void AddData(int index, string? iconPath, long keyValue, SortingDataType stype = SortingDataType.SDT_Normal, bool isHavingData = true) =>
        AddData(index, iconPath, keyValue, 0, 0, 0, stype, isHavingData);

    /// <inheritdoc cref="AddData(int, string, long, SortingDataType, bool)"/>
    public void AddData(int index, string? iconPath, long keyValue, long par3, long par4, long par5,
        SortingDataType stype = SortingDataType.SDT_Normal, bool isHavingData = true)
    {
        if (index < 0)
            return;
        for (var left = data.Count; left < index; left++)
            data.Put(left, 0, new SortingData { IsHavingData = false });
        data.Put(index, keyValue, new SortingData
        {
            Text = iconPath, VarName = IntKeyVarName, KeyValue = keyValue, Par3 = par3, Par4 = par4, Par5 = par5, Stype = stype, IsHavingData = isHavingData,
        });
    }

    public override SortingData? GetSortData(int index)
    {
        if ((uint)index >= (uint)SlotCount)
            return null;
        for (var left = data.Count; left <= index; left++)
            data.Put(left, 0, new SortingData { IsHavingData = false });
        return data[index];
    }

    /// <summary>Shows the data as they are now. What was in view stays there; a table of other things begins at its top.</summary>
    public void ReMakeTable() => RefreshInPlace(GetIndexByKeyValue);
}
