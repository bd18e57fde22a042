namespace Larkon.Client;

/// <summary>Reads and changes the selection in lists of the window, by their names. If a list is missing, nothing is selected.</summary>
public abstract partial class PnxContainerControl
{
    public long GetSelectedKeyValueInTable(string table) => KeyOf(GetControlByType<PnxSlotList>(table));

    public SortingData? GetSelectedItemInTable(string table) =>
        GetControlByType<PnxTextureTable>(table) is { } found ? found.GetSortData(found.FirstSelected) : null;

    /// <summary>The selected key. If nothing is selected, first selects the first cell with a key above 0.</summary>
    public long GetDefaultSelectedKeyValueInTable(string table)
    {
        var found = GetControlByType<PnxTextureTable>(table);
        if (found is { FirstSelected: < 0 })
            found.SelectFirstNotEmptyChild();
        return KeyOf(found);
    }

    public long GetSelectedGridGroupValue(string grid) => KeyOf(GetControlByType<PnxSlotList>(grid));

    /// <summary>Selects only the row with this key, or the first row if none has it.</summary>
    public void SelectGridGroupByKeyValue(string grid, long key)
    {
        if (GetControlByType<PnxGridGroup>(grid) is { } found)
            found.ChooseOnly(found.GetRowByKeyValue(key));
    }

    /// <summary>Selects the row with this key. A negative key selects the first row if nothing is selected.</summary>
    public void SetSelectedGridGroupDefaultKeyValue(string grid, long key)
    {
        if (key >= 0)
            SelectGridGroupByKeyValue(grid, key);
        else if (GetControlByType<PnxGridGroup>(grid) is { FirstSelected: < 0 } found)
            found.ChooseOnly(0);
    }

    public long GetSelectedDownListValue(string list) =>
        GetControlByType<PnxDropDownList>(list)?.GetSelectedKeyLong() ?? GlobalVar.NonSelectedValue;

    static long KeyOf(PnxSlotList? list) => list?.SelectedKey ?? GlobalVar.NonSelectedValue;
}
