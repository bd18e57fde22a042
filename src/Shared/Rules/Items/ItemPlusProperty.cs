using System.Collections.Immutable;

namespace Larkon.Shared;

/// <summary>
/// The values that an item can raise. The names are columns of the table "Item", the numbers are row ids of "ItemPlusProperty" and the kinds of
/// plus effects.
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
    /// <summary>All properties, in the order in which texts show them.</summary>
    public static readonly ImmutableArray<ItemPlusProperty> All =
    [
        ItemPlusProperty.ITEM_EQP_PATK, ItemPlusProperty.ITEM_EQP_TATK, ItemPlusProperty.ITEM_EQP_PDEF, ItemPlusProperty.ITEM_EQP_TDEF,
        ItemPlusProperty.ITEM_EQP_MAX_FORCE, ItemPlusProperty.ITEM_EQP_HIT, ItemPlusProperty.ITEM_EQP_CRI, ItemPlusProperty.ITEM_EQP_CATK,
        ItemPlusProperty.ITEM_EQP_PDOD, ItemPlusProperty.ITEM_EQP_TDOD, ItemPlusProperty.ITEM_EQP_GRD, ItemPlusProperty.ITEM_EQP_PDMG_COR,
        ItemPlusProperty.ITEM_EQP_TDMG_COR, ItemPlusProperty.ITEM_EQP_SPD, ItemPlusProperty.ITEM_EQP_CURE, ItemPlusProperty.ITEM_EQP_STR,
        ItemPlusProperty.ITEM_EQP_INT, ItemPlusProperty.ITEM_EQP_WIL,
    ];

    /// <summary>The property's column in the table "Item".</summary>
    public static string Column(this ItemPlusProperty kind) => Enum.GetName(kind) ?? "";

    /// <summary>Whether the value is stored in thousandths and shown in percent.</summary>
    public static bool IsPercent(this ItemPlusProperty kind) => kind is
        ItemPlusProperty.ITEM_EQP_HIT or ItemPlusProperty.ITEM_EQP_CRI or ItemPlusProperty.ITEM_EQP_CATK or
        ItemPlusProperty.ITEM_EQP_PDOD or ItemPlusProperty.ITEM_EQP_TDOD or ItemPlusProperty.ITEM_EQP_CURE;

    /// <summary>The value as it is shown: converted to percent if necessary.</summary>
    public static decimal GetItemPropertyPercentValue(this ItemPlusProperty kind, long value) => kind.IsPercent() ? value / 10m : value;

    /// <summary>Whether strengthening the item raises the value.</summary>
    public static bool GrowsWithEnchant(this ItemPlusProperty kind) => kind is
        ItemPlusProperty.ITEM_EQP_PATK or ItemPlusProperty.ITEM_EQP_PDEF or ItemPlusProperty.ITEM_EQP_TATK or
        ItemPlusProperty.ITEM_EQP_TDEF or ItemPlusProperty.ITEM_EQP_MAX_FORCE;
}
