namespace Larkon.Client;

/// <summary>The bag: what no commander wears, in the order in which it came.</summary>
public sealed partial class Nation
{
    readonly List<ItemComponent> items = [];

    public IReadOnlyList<ItemComponent> Items => items;

    /// <summary>The item of this row and index, or a new one.</summary>
    public ItemComponent AddNewItem(long itemID, long itemIndex, out bool isNew)
    {
        var item = GetItem(itemID, itemIndex);
        isNew = item is null;
        if (item is null)
        {
            items.Add(item = new ItemComponent());
            item.Update(ENUMLIST._FIN_ITEM_ID, itemID);
        }
        return item;
    }

    public ItemComponent? GetItem(long itemID, long itemIndex)
    {
        foreach (var item in items)
        {
            if (item.ID == itemID && item.Index == itemIndex)
                return item;
        }
        return null;
    }

    /// <summary>The one item of this id.</summary>
    public ItemComponent? GetItemByEID(long itemEID) => First(ENUMLIST._FIN_ITEM_EID, itemEID);

    /// <summary>The first item of this row.</summary>
    public ItemComponent? GetItemByID(long itemID) => First(ENUMLIST._FIN_ITEM_ID, itemID);

    ItemComponent? First(long var, long value)
    {
        foreach (var item in items)
        {
            if (item.GetVarValue(var) == value)
                return item;
        }
        return null;
    }
}
