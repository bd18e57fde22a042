using static Larkon.Shared.ENUMLIST;

namespace Larkon.Shared;

/// <summary>The values that a piece of gear adds to a commander.</summary>
public static class GearValues
{
    static readonly (long Kind, long Amount)[] PlusEffects =
        [(_FIN_ITEM_PLUS_TYPE1, _FIN_ITEM_PLUS_MOUNT1), (_FIN_ITEM_PLUS_TYPE2, _FIN_ITEM_PLUS_MOUNT2)];

    /// <summary>First the values from the table, raised by strengthening, then the plus effects.</summary>
    public static IEnumerable<(ItemPlusProperty Property, long Value, bool IsPlus)> Of(GameTables tables, IVarRecord item)
    {
        var id = item.GetVarValue(_FIN_ITEM_ID);
        var strengthened = Math.Max(0, tables.GetCSVIntData("Item", "ITEM_ADD_ENCHANT", id)) * Math.Max(0, item.GetCount(_FIN_ITEM_CUR_ENCHANT));
        foreach (var property in ItemProperties.All)
        {
            if (tables.GetCSVIntData("Item", property.Column(), id) is > 0 and var value)
                yield return (property, value + (property.GrowsWithEnchant() ? strengthened : 0), false);
        }
        foreach (var (kind, amount) in PlusEffects)
        {
            if ((ItemPlusProperty)item.GetCount(kind) is >= ItemPlusProperty.ITEM_EQP_PATK and var property)
                yield return (property, item.GetCount(amount), true);
        }
    }
}
