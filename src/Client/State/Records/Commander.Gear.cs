/*
 * Keeps worn items in a private list, where AddNewItem looks for the row id before it creates
 * anything, so a repeated record from RecordIntake lands in the same item.
 */
namespace Larkon.Client;

/// <summary>What a commander wears: at most one item of each row.</summary>
public sealed partial class Commander
{
    readonly List<ItemComponent> equipedItems = [];

    public IReadOnlyList<ItemComponent> EquipedItems => equipedItems;

    public int EquipedItemCount => equipedItems.Count;

    public bool IsEquipedItem => equipedItems.Count > 0;

    /// <summary>The worn item of this row, or a new one.</summary>
    public ItemComponent AddNewItem(long itemID, out bool isNew)
    {
        var item = GetItem(itemID);
        isNew = item is null;
        if (item is null)
        {
            equipedItems.Add(item = new ItemComponent());
            // GetItem compares this stored id; without it the next call would add a second item
            // for the row.
            item.Update(ENUMLIST._FIN_ITEM_ID, itemID);
        }
        return item;
    }

    public ItemComponent? GetItem(long itemID) => Find(ENUMLIST._FIN_ITEM_ID, itemID);

    public ItemComponent? GetItemByEID(long itemEID) => Find(ENUMLIST._FIN_ITEM_EID, itemEID);

    public ItemComponent? GetItemByType(ItemType type) => equipedItems.Find(item => CSItemBasicInfo.Instance.GetItemType(item.ID) == type);

    public bool DeleteItem(long itemID) => GetItem(itemID) is { } item && equipedItems.Remove(item);

    /// <summary>
    /// The first match in order of adding wins. An item without the var reads as
    /// Sentinel.ErrorValue, so searching for that value would match it.
    /// </summary>
    ItemComponent? Find(long var, long value)
    {
        foreach (var item in equipedItems)
        {
            if (item.GetVarValue(var) == value)
                return item;
        }
        return null;
    }
}
