using System.Collections.Immutable;

namespace Larkon.Shared;

/// <summary>
/// What an item can be good for. Each name is also a column of the table "Item", each number a row of "ItemPlusProperty" and the
/// kind of a plus effect.
/// </summary>
public enum ItemPlusProperty : long
{
    ITEM_EQP_PATK = 1,
    ITEM_EQP_HIT,
    ITEM_EQP_CRI,
    ITEM_EQP_PDEF,
    ITEM_EQP_CATK,
    ITEM_EQP_PDOD,
    ITEM_EQP_TDOD,
    ITEM_EQP_GRD,
    ITEM_EQP_TATK,
    ITEM_EQP_TDEF,
    ITEM_EQP_PDMG_COR,
    ITEM_EQP_TDMG_COR,
    ITEM_EQP_SPD,
    ITEM_EQP_CURE,
    ITEM_EQP_MAX_FORCE,
    ITEM_EQP_STR,
    ITEM_EQP_INT,
    ITEM_EQP_WIL,
    ITEM_EQP_END,
}

public static class ItemProperties
{
    /// <summary>What texts and sums go through, in this order.</summary>
    public static readonly ImmutableArray<ItemPlusProperty> All =
    [
        ItemPlusProperty.ITEM_EQP_PATK, ItemPlusProperty.ITEM_EQP_TATK, ItemPlusProperty.ITEM_EQP_PDEF, ItemPlusProperty.ITEM_EQP_TDEF,
        ItemPlusProperty.ITEM_EQP_MAX_FORCE, ItemPlusProperty.ITEM_EQP_HIT, ItemPlusProperty.ITEM_EQP_CRI, ItemPlusProperty.ITEM_EQP_CATK,
        ItemPlusProperty.ITEM_EQP_PDOD, ItemPlusProperty.ITEM_EQP_TDOD, ItemPlusProperty.ITEM_EQP_GRD, ItemPlusProperty.ITEM_EQP_PDMG_COR,
        ItemPlusProperty.ITEM_EQP_TDMG_COR, ItemPlusProperty.ITEM_EQP_SPD, ItemPlusProperty.ITEM_EQP_CURE, ItemPlusProperty.ITEM_EQP_STR,
        ItemPlusProperty.ITEM_EQP_INT, ItemPlusProperty.ITEM_EQP_WIL,
    ];

    /// <summary>The column of the table "Item".</summary>
    public static string Column(this ItemPlusProperty kind) => Enum.GetName(kind) ?? "";

    /// <summary>Stored in thousandths and shown in percent.</summary>
    public static bool IsPercent(this ItemPlusProperty kind) => kind is
        ItemPlusProperty.ITEM_EQP_HIT or ItemPlusProperty.ITEM_EQP_CRI or ItemPlusProperty.ITEM_EQP_CATK or
        ItemPlusProperty.ITEM_EQP_PDOD or ItemPlusProperty.ITEM_EQP_TDOD or ItemPlusProperty.ITEM_EQP_CURE;

    /// <summary>The number that players know: percent, or the value itself.</summary>
    public static decimal GetItemPropertyPercentValue(this ItemPlusProperty kind, long value) => kind.IsPercent() ? value / 10m : value;

    /// <summary>Grows with every level that the item is strengthened by.</summary>
    public static bool GrowsWithEnchant(this ItemPlusProperty kind) => kind is
        ItemPlusProperty.ITEM_EQP_PATK or ItemPlusProperty.ITEM_EQP_PDEF or ItemPlusProperty.ITEM_EQP_TATK or
        ItemPlusProperty.ITEM_EQP_TDEF or ItemPlusProperty.ITEM_EQP_MAX_FORCE;
}
