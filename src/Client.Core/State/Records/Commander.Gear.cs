namespace Larkon.Client;

/// <summary>The items that a commander wears, at most one for each row id.</summary>
public sealed partial class Commander
{
    static readonly (string Word, ItemType Type)[] Places =
    [
        ("Weapon", ItemType.ITEMTYPE_Weapon), ("Armor", ItemType.ITEMTYPE_Armor), ("Horse", ItemType.ITEMTYPE_Vehicle),
        ("Jewelry", ItemType.ITEMTYPE_Accessory), ("Helmet", ItemType.ITEMTYPE_Helmet), ("Cape", ItemType.ITEMTYPE_Cape),
        .. ItemRules.Gems.Select((gem, place) => ($"Gem_{place + 1:00}", gem)),
    ];

    readonly List<ItemComponent> equipedItems = [];

    public IReadOnlyList<ItemComponent> EquipedItems => equipedItems;

    public int EquipedItemCount => equipedItems.Count;

    public bool IsEquipedItem => equipedItems.Count > 0;

    /// <summary>Returns the worn item with this row id, and adds it if it is missing.</summary>
    public ItemComponent AddNewItem(long itemID, out bool isNew)
    {
        var item = GetItem(itemID);
        isNew = item is null;
        if (item is null)
        {
            equipedItems.Add(item = new ItemComponent());
            item.Update(ENUMLIST._FIN_ITEM_ID, itemID);
        }
        return item;
    }

    public ItemComponent? GetItem(long itemID) => Find(ENUMLIST._FIN_ITEM_ID, itemID);

    public ItemComponent? GetItemByEID(long itemEID) => Find(ENUMLIST._FIN_ITEM_EID, itemEID);

    public ItemComponent? GetItemByType(ItemType type) => equipedItems.Find(item => CSItemBasicInfo.Instance.GetItemType(item.ID) == type);

    /// <summary>The item in the slot that a control's name contains, such as "5554_PIC_Helmet" or "5554_BOX_Gem_03"; null for none.</summary>
    public ItemComponent? GetItemByEquipControlName(string controlName) => PlaceIn(controlName) is { } type ? GetItemByType(type) : null;

    /// <summary>The type of item for the slot that a control's name contains; null if it contains none.</summary>
    public static ItemType? PlaceIn(string controlName) =>
        Array.Find(Places, place => controlName.Contains(place.Word, StringComparison.Ordinal)) is { Word: not null, Type: var type } ? type : null;

    /// <summary>The row ids of the worn items.</summary>
    public List<long> GetAllEquipedItemIDList() => [.. equipedItems.Select(item => item.ID).Where(id => id > 0)];

    public void Clear_EquipedItem() => equipedItems.Clear();

    public bool DeleteItem(long itemID) => GetItem(itemID) is { } item && equipedItems.Remove(item);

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
