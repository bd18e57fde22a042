namespace Larkon.Client;

/// <summary>What is chosen in the lists of a window, by their names. A missing list is one in which nothing is chosen.</summary>
public abstract partial class PnxContainerControl
{
    public long GetSelectedKeyValueInTable(string table) => KeyOf(GetControlByType<PnxSlotList>(table));

    public SortingData? GetSelectedItemInTable(string table) =>
        GetControlByType<PnxTextureTable>(table) is { } found ? found.GetSortData(found.FirstSelected) : null;

    /// <summary>The chosen key. When there is none, the first cell with something in it is chosen first.</summary>
    public long GetDefaultSelectedKeyValueInTable(string table)
    {
        var found = GetControlByType<PnxTextureTable>(table);
        if (found is { FirstSelected: < 0 })
            found.SelectFirstNotEmptyChild();
        return KeyOf(found);
    }

    public long GetSelectedGridGroupValue(string grid) => KeyOf(GetControlByType<PnxSlotList>(grid));

    /// <summary>Chooses the row of a key as a click does it; an unknown key chooses the first row.</summary>
    public void SelectGridGroupByKeyValue(string grid, long key)
    {
        if (GetControlByType<PnxGridGroup>(grid) is { } found)
            found.ChooseOnly(found.GetRowByKeyValue(key));
    }

    /// <summary>Chooses the row of a key, or without one the first row, if nothing is chosen yet.</summary>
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
