using static Larkon.Shared.ItemType;

namespace Larkon.Shared;

/// <summary>The uses of items, the limits for improving them, and the prices.</summary>
public partial class ItemRules(GameTables tables)
{
    /// <summary>The kinds of gems, in the order of a commander's slots.</summary>
    public static readonly ItemType[] Gems =
    [
        ITEMTYPE_Jewel_Red_1, ITEMTYPE_Jewel_Green_2, ITEMTYPE_Jewel_Blue_3, ITEMTYPE_Jewel_Yellow_4, ITEMTYPE_Jewel_Purple_5, ITEMTYPE_Jewel_White_6,
    ];

    public ItemType GetItemType(long itemID) => (ItemType)Cell(itemID, "ITEM_TYPE");

    public bool IsView_MaxEnchant(ItemType type) => type == ITEMTYPE_Helmet || IsStrengthenable(type);

    public bool IsStrengthenable(ItemType type) =>
        type is ITEMTYPE_Weapon or ITEMTYPE_Armor or ITEMTYPE_Vehicle or ITEMTYPE_Accessory or ITEMTYPE_Cape or ITEMTYPE_3_1;

    public bool IsDecomposeMaterial(ItemType type) => IsStrengthenable(type) && type != ITEMTYPE_Vehicle;

    public bool IsGem(ItemType type) => Gems.Contains(type);

    public bool IsEquipable(ItemType type) => IsView_MaxEnchant(type) || IsGem(type);

    public bool IsConsumables(ItemType type) => type is ITEMTYPE_Consume or ITEMTYPE_ConsumeMaterial;

    /// <summary>Whether items of this type are stacked: one entry with a count.</summary>
    public bool IsOverlapItemCounts(ItemType type) => type == ITEMTYPE_ConsumeMaterial;

    public bool IsOverlapItemCounts(long itemID) => IsOverlapItemCounts(GetItemType(itemID));

    public bool IsAbleToSell(long itemID) =>
        GetItemType(itemID) is var type && (type is ITEMTYPE_Material or ITEMTYPE_ConsumeMaterial || IsEquipable(type));

    /// <summary>Whether several items of this kind and with the same id can be sold at once.</summary>
    public bool IsAbleToSell_Group(long itemID) =>
        GetItemType(itemID) is ITEMTYPE_Weapon or ITEMTYPE_Armor or ITEMTYPE_Vehicle or ITEMTYPE_Accessory or ITEMTYPE_Cape;

    public bool IsAbleToMultiSellOfGrade(long itemID) => Cell(itemID, "ITEM_GRADE") is 40 or 50 or 60 or 70;

    public bool IsMatiralOfMakingItem(long itemID) => itemID is >= 60034 and <= 60040;

    public bool IsMaterialFromGem(long itemID) => itemID is GameConstants.CONST_REQGEM_ITEMID or 60200;

    public bool IsSilveBox(long itemID) => itemID is
        GameConstants.CONST_SILVERBOX_01 or GameConstants.CONST_SILVERBOX_02 or GameConstants.CONST_SILVERBOX_03 or
        GameConstants.CONST_SILVERBOX_04 or GameConstants.CONST_SILVERBOX_05 or GameConstants.CONST_SILVERBOX_06;

    public bool IsRandomGainItem(long itemID) => Cell(itemID, "ITEM_REQ_UP_LV") < 110;

    /// <summary>Whether a gem is the material that the target names. Raising it is cheaper then.</summary>
    public bool IsEqual_Field_Jewel(long requiredID, long targetID) => Cell(targetID, "ITEM_CRV_UMATRL") == requiredID;

    /// <summary>The last of the item's properties, which is the most characteristic one; 0 if it has none.</summary>
    public ItemPlusProperty GetItemBasicPropery(long itemID) =>
        ItemProperties.All.LastOrDefault(kind => Cell(itemID, kind.Column()) >= 1);

    /// <summary>The mission that counts the purchases of an item that can be bought only a few times; below 1 for all other items.</summary>
    public long Get_QuestID_OnceItem(long itemID) => itemID switch
    {
        52187 => 185,
        52193 => 186,
        52493 => 200,
        52509 => 203,
        _ => Cell(itemID, "ITEM_BUY_QUEST"),
    };

    protected long Cell(long itemID, string column) => tables.GetCSVIntData("Item", column, itemID);
}
