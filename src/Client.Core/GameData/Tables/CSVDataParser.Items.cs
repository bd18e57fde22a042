namespace Larkon.Client;

/// <summary>Lists from the table "Item", about making, buying and wearing items.</summary>
public sealed partial class CSVDataParser
{
    static readonly string[] UniqueUsers =
        ["ITEM_UNIQUE_USER", "ITEM_UNIQUE_USER2", "ITEM_UNIQUE_USER3", "ITEM_UNIQUE_USER4", "ITEM_UNIQUE_USER5", "ITEM_UNIQUE_USER6"];

    readonly List<long> listMakeGainItem = [];
    readonly HashSet<long> listMakeMaterialItem = [];
    readonly List<long> listStoreMoneyType = [];
    readonly List<long> listStoreMoneyType_Event = [];
    readonly MultiSortedDictionary<long, long> dicPrivateItem = new();
    readonly MultiSortedDictionary<(ItemType, long), long> dicMyth_Grade = new();

    // For the stables and weavers of the guild house: the item that is made from each material.
    readonly Dictionary<ItemType, OrderedDictionary<long, long>> dicGainItemList = new()
    {
        [ItemType.ITEMTYPE_Vehicle] = [], [ItemType.ITEMTYPE_Cape] = [],
    };

    /// <summary>The items that can be made in the guild house, in the order of its window.</summary>
    public IReadOnlyList<long> ListMakeGainItem => listMakeGainItem;

    /// <summary>The materials for all items that can be made.</summary>
    public IReadOnlySet<long> ListMakeMaterialItem => listMakeMaterialItem;

    /// <summary>The items that are used as money in the store.</summary>
    public IReadOnlyList<long> ListStoreMoneyType => listStoreMoneyType;

    /// <summary>The items that are used as money in the store of events.</summary>
    public IReadOnlyList<long> ListStoreMoneyType_Event => listStoreMoneyType_Event;

    /// <summary>The item that the stables or weavers make from a material, or 0.</summary>
    public long GetGainItemID(ItemType type, long material) => dicGainItemList.GetValueOrDefault(type)?.GetValueOrDefault(material) ?? 0;

    /// <summary>All items of this type that the stables or weavers make; null for other types.</summary>
    public IReadOnlyList<long>? GetList_GainItem(ItemType type) => dicGainItemList.GetValueOrDefault(type)?.Values.ToArray();

    /// <summary>The material from which the stables or weavers make an item, or 0.</summary>
    public long GetList_MaterialItem(ItemType type, long item) =>
        dicGainItemList.GetValueOrDefault(type)?.FirstOrDefault(made => made.Value == item).Key ?? 0;

    /// <summary>The items that only this commander can wear, or null.</summary>
    public IReadOnlyList<long>? GetPrivateItemList(long commander) => dicPrivateItem.ContainsKey(commander) ? dicPrivateItem[commander] : null;

    /// <summary>The commanders for whom an item is reserved; empty if all can wear it.</summary>
    public IEnumerable<long> GetUniqueUsers(long item) =>
        UniqueUsers.Select(column => Tables.GetCSVIntData("Item", column, item)).Where(commander => commander > 0);

    public IReadOnlyList<long>? GetList_MythGrade(ItemType type, long mythGrade) =>
        dicMyth_Grade.ContainsKey((type, mythGrade)) ? dicMyth_Grade[(type, mythGrade)] : null;

    /// <summary>Whether the player can have an item of this type made from a legendary or peerless one: the additional material must suffice.</summary>
    /// <param name="item">The item that would be made, or 0.</param>
    public bool IsMakeItemCount(ItemType type, long material, out long item)
    {
        item = GetGainItemID(type, material);
        return Tables.GetCSVIntData("Item", "ITEM_GRADE", material) is ItemGradeGlobalInfo.ItemGradeGI_Legend or ItemGradeGlobalInfo.ItemGradeGI_Mix
            && Host.GetItemByID(Tables.GetCSVIntData("Item", "ITEM_DCP_GAINITEM", item)) is { } needed
            && needed.GetCount(ENUMLIST._FIN_ITEM_VAL) >= Tables.GetCSVIntData("Item", "ITEM_MNF_REQ_ADDCOUNT", item);
    }

    /// <summary>Whether this item is free once a day. It is a different one for players with the patron's pass.</summary>
    public bool IsSpecialFreeItem(long item) => item == ItemRules.GetFreeItem(Host.IsHavingVIPbuf);

    void Init_MakeGainItemList()
    {
        listMakeGainItem.Clear();
        listMakeMaterialItem.Clear();
        listStoreMoneyType.Clear();
        listStoreMoneyType_Event.Clear();
        dicPrivateItem.Clear();
        dicMyth_Grade.Clear();
        foreach (var made in dicGainItemList.Values)
            made.Clear();

        var toSort = new StructSort();
        foreach (var row in Tables.Rows("Item"))
        {
            AddMoney(row);
            AddOwners(row);
            AddMyth(row);
            if (row.Number("ITEM_MNF_REQ_MINELV") > 0)
                AddMade(row, toSort);
        }
        toSort.Sort(reverse1: true, reverse3: true);
        listMakeGainItem.AddRange(toSort.Rows.Select(made => made.KeyValue));
    }

    void AddMoney(TableRow row)
    {
        if (row.Number("ITEM_SKILLBOOK") != 0)
            return;
        var list = row.Number("ITEM_STORE_EVENT") switch { 0 => listStoreMoneyType, 1 => listStoreMoneyType_Event, _ => null };
        foreach (var money in (ReadOnlySpan<long>)[row.Number("ITEM_REQ_TYPE"), row.Number("ITEM_REQ_TYPE2")])
        {
            if (money >= 1 && list?.Contains(money) == false)
                list.Add(money);
        }
    }

    void AddOwners(TableRow row)
    {
        foreach (var commander in UniqueUsers.Select(row.Number).Where(commander => commander > 0))
            dicPrivateItem.Add(commander, row.ID);
    }

    void AddMyth(TableRow row)
    {
        if (row.Number("ITEM_MYTH_GRADE") is > 0 and var grade && row.Number("ITEM_MNF_VIEW") > 0)
            dicMyth_Grade.Add(((ItemType)row.Number("ITEM_TYPE"), grade), row.ID);
    }

    void AddMade(TableRow row, StructSort toSort)
    {
        var material = row.Number("ITEM_MNF_REQ_MATRL");
        listMakeMaterialItem.Add(material);
        if (row.Number("ITEM_MNF_VIEW") != 1)
            return;
        if (dicGainItemList.TryGetValue((ItemType)row.Number("ITEM_TYPE"), out var made))
            made.TryAdd(material, row.ID);
        else
            toSort.AddData(row.ID, row.Number("ITEM_REQ_UP_LV"), row.Number("ITEM_GRADE"), row.Number("ITEM_MNF_REQ_MINELV"));
    }
}
