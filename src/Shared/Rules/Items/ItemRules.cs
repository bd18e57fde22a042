using static Larkon.Shared.ItemType;

namespace Larkon.Shared;

/// <summary>What can be done with an item, how far it can be improved, and what that costs.</summary>
public partial class ItemRules(GameTables tables)
{
    /// <summary>The kinds of gems, in the order in which commanders wear them.</summary>
    public static readonly ItemType[] Gems =
    [
        ITEMTYPE_Jewel_Red_1, ITEMTYPE_Jewel_Green_2, ITEMTYPE_Jewel_Blue_3, ITEMTYPE_Jewel_Yellow_4, ITEMTYPE_Jewel_Purple_5, ITEMTYPE_Jewel_White_6,
    ];

    public ItemType GetItemType(long itemID) => (ItemType)Cell(itemID, "ITEM_TYPE");

    public bool IsView_MaxEnchant(ItemType type) => type == ITEMTYPE_Helmet || IsStrengthenable(type);

    public bool IsStrengthenable(ItemType type) =>
        type is ITEMTYPE_Weapon or ITEMTYPE_Armor or ITEMTYPE_Vehicle or ITEMTYPE_Accessory or ITEMTYPE_Cape or ITEMTYPE_3_1;

    /// <summary>Whether an item of this kind can become material for others.</summary>
    public bool IsDecomposeMaterial(ItemType type) => IsStrengthenable(type) && type != ITEMTYPE_Vehicle;

    public bool IsGem(ItemType type) => Gems.Contains(type);

    public bool IsEquipable(ItemType type) => IsView_MaxEnchant(type) || IsGem(type);

    public bool IsConsumables(ItemType type) => type is ITEMTYPE_Consume or ITEMTYPE_ConsumeMaterial;

    /// <summary>Items that lie in one place with a count.</summary>
    public bool IsOverlapItemCounts(ItemType type) => type == ITEMTYPE_ConsumeMaterial;

    /// <inheritdoc cref="IsOverlapItemCounts(ItemType)"/>
    public bool IsOverlapItemCounts(long itemID) => IsOverlapItemCounts(GetItemType(itemID));

    public bool IsAbleToSell(long itemID) =>
        GetItemType(itemID) is var type && (type is ITEMTYPE_Material or ITEMTYPE_ConsumeMaterial || IsEquipable(type));

    /// <summary>Whether items of this kind can be sold together, all of a grade at once.</summary>
    public bool IsAbleToSell_Group(long itemID) =>
        GetItemType(itemID) is ITEMTYPE_Weapon or ITEMTYPE_Armor or ITEMTYPE_Vehicle or ITEMTYPE_Accessory or ITEMTYPE_Cape;

    public bool IsAbleToMultiSellOfGrade(long itemID) => Cell(itemID, "ITEM_GRADE") is 40 or 50 or 60 or 70;

    public bool IsMatiralOfMakingItem(long itemID) => itemID is >= 60034 and <= 60040;

    public bool IsMaterialFromGem(long itemID) => itemID is GameConstants.CONST_REQGEM_ITEMID or 60200;

    public bool IsSilveBox(long itemID) => itemID is
        GameConstants.CONST_SILVERBOX_01 or GameConstants.CONST_SILVERBOX_02 or GameConstants.CONST_SILVERBOX_03 or
        GameConstants.CONST_SILVERBOX_04 or GameConstants.CONST_SILVERBOX_05 or GameConstants.CONST_SILVERBOX_06;

    public bool IsRandomGainItem(long itemID) => Cell(itemID, "ITEM_REQ_UP_LV") < 110;

    /// <summary>Whether a gem is made of the very material that the target asks for, which makes it cheaper.</summary>
    public bool IsEqual_Field_Jewel(long requiredID, long targetID) => Cell(targetID, "ITEM_CRV_UMATRL") == requiredID;

    /// <summary>What an item is best known for: the last of its properties; 0 when it has none.</summary>
    public ItemPlusProperty GetItemBasicPropery(long itemID) =>
        ItemProperties.All.LastOrDefault(kind => Cell(itemID, kind.Column()) >= 1);

    /// <summary>The mission that is done when an item was bought that can be bought only once; below 1 for all others.</summary>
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
