using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>The bag: all items that no commander wears, in the order in which they were added.</summary>
public sealed partial class Nation
{
    readonly List<ItemComponent> items = [];

    public IReadOnlyList<ItemComponent> Items => items;

    /// <summary>The item that a record is about, found by its unique id, or else by its row id and index. It is added if it is missing.</summary>
    public ItemComponent AddNewItem(long itemID, long itemIndex, long itemEID, out bool isNew)
    {
        var item = (itemEID > 0 ? GetItemByEID(itemEID) : null) ?? GetItem(itemID, itemIndex);
        isNew = item is null;
        if (item is null)
            items.Add(item = new ItemComponent());
        // The item may have been turned into another one: the unique id stays, the row id changes.
        if (item.ID != itemID)
            item.Update(_FIN_ITEM_ID, itemID);
        return item;
    }

    public bool DeleteItem(long itemID, long itemIndex) => GetItem(itemID, itemIndex) is { } item && items.Remove(item);

    public void DeleteAllItem() => items.Clear();

    public void DeleteItems(Predicate<ItemComponent> which) => items.RemoveAll(which);

    /// <summary>Finds an item by its unique id.</summary>
    public ItemComponent? GetItemByEID(long itemEID) => First(_FIN_ITEM_EID, itemEID);

    /// <summary>The first item with this row id.</summary>
    public ItemComponent? GetItemByID(long itemID) => First(_FIN_ITEM_ID, itemID);

    public ItemComponent? GetItem(long itemID, long itemIndex)
    {
        foreach (var item in items)
        {
            if (item.ID == itemID && item.Index == itemIndex)
                return item;
        }
        return null;
    }

    public IEnumerable<ItemComponent> GetItems(long itemID) => items.Where(item => item.ID == itemID);

    public List<long> GetItemEIDListByItemID(long itemID) => [.. GetItems(itemID).Select(item => item.EID)];

    public bool IsItemInMyItemList(long itemID) => GetItemByID(itemID) != null;

    /// <summary>The unique id of the first item with this row id, or -1.</summary>
    public long GetItemEIDInMyItemList(long itemID) => GetItemByID(itemID)?.EID ?? Sentinel.NonSelectedValue;

    /// <summary>The unique ids of the items with this row id, if it is a material for making other items. Otherwise the list is empty.</summary>
    public List<long> GetList_MaterialItem(long reqItemID) =>
        reqItemID > 0 && CSVDataParser.Instance.ListMakeMaterialItem.Contains(reqItemID) ? GetItemEIDListByItemID(reqItemID) : [];

    /// <summary>The items of a type with this grade, or with any grade from rare on if <paramref name="isMultGrade"/> is set.</summary>
    public List<long> GetList_GainItem(ItemType itemType, long reqGrade, bool isMultGrade) =>
    [
        .. items
            .Where(item => CSItemBasicInfo.Instance.GetItemType(item.ID) == itemType
                && (isMultGrade ? CSItemBasicInfo.Instance.IsAbleToMultiSellOfGrade(item.ID) : Cell(item, "ITEM_GRADE") == reqGrade))
            .Select(item => item.EID),
    ];

    /// <summary>The handbooks that a commander with this type of troops can use.</summary>
    public List<long> GetSkillBookItemListByMosType(long mosType) =>
    [
        .. items
            .Where(item => IsSkillBook(item) && Cell(item, "ITEM_USE_CMD_TYPE") is var type && (type == 0 || type == mosType))
            .Select(item => item.EID),
    ];

    /// <summary>The blank books, which are exchanged for handbooks, the latest first, followed by the handbooks.</summary>
    public List<long> GetSBookAndExchangeItemList() =>
    [
        .. GetItems(GlobalVar.CONST_ITEMID_SBEXCHANGE).Reverse().Select(item => item.EID),
        .. items.Where(item => item.ID != GlobalVar.CONST_ITEMID_SBEXCHANGE && IsSkillBook(item)).Select(item => item.EID),
    ];

    static bool IsSkillBook(ItemComponent item) => Cell(item, "ITEM_SKILLBOOK") > 0;

    static long Cell(ItemComponent item, string column) => CSVDataParser.Instance.GetCSVIntData("Item", column, item.ID);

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
