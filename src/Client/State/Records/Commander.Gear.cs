namespace Larkon.Client;

/// <summary>What a commander wears: at most one item of each row.</summary>
public sealed partial class Commander
{
    // The slots of the window that shows a commander's gear, by a part of their names.
    static readonly (string Control, ItemType Type)[] Slots =
    [
        ("5554_PIC_Jewelry", ItemType.ITEMTYPE_Accessory), ("5554_PIC_Armor", ItemType.ITEMTYPE_Armor),
        ("5554_PIC_Horse", ItemType.ITEMTYPE_Vehicle), ("5554_PIC_Weapon", ItemType.ITEMTYPE_Weapon),
        ("5554_PIC_Cape", ItemType.ITEMTYPE_Cape), ("5554_PIC_Helmet", ItemType.ITEMTYPE_Helmet),
        ("5554_PIC_Gem_01", ItemType.ITEMTYPE_Jewel_Red_1), ("5554_PIC_Gem_02", ItemType.ITEMTYPE_Jewel_Green_2),
        ("5554_PIC_Gem_03", ItemType.ITEMTYPE_Jewel_Blue_3), ("5554_PIC_Gem_04", ItemType.ITEMTYPE_Jewel_Yellow_4),
        ("5554_PIC_Gem_05", ItemType.ITEMTYPE_Jewel_Purple_5), ("5554_PIC_Gem_06", ItemType.ITEMTYPE_Jewel_White_6),
    ];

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
            item.Update(ENUMLIST._FIN_ITEM_ID, itemID);
        }
        return item;
    }

    public ItemComponent? GetItem(long itemID) => Find(ENUMLIST._FIN_ITEM_ID, itemID);

    public ItemComponent? GetItemByEID(long itemEID) => Find(ENUMLIST._FIN_ITEM_EID, itemEID);

    public ItemComponent? GetItemByType(ItemType type) => equipedItems.Find(item => CSItemBasicInfo.Instance.GetItemType(item.ID) == type);

    /// <summary>What he wears in the slot that a control of his window stands for.</summary>
    public ItemComponent? GetItemByEquipControlName(string controlName) =>
        Array.Find(Slots, slot => controlName.Contains(slot.Control, StringComparison.Ordinal)) is { Control: not null, Type: var type }
            ? GetItemByType(type)
            : null;

    public bool DeleteItem(long itemID) => GetItem(itemID) is { } item && equipedItems.Remove(item);

    public void Clear_EquipedItem() => equipedItems.Clear();

    public List<long> GetAllEquipedItemIDList() => [.. equipedItems.Select(item => item.ID).Where(id => id > 0)];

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
