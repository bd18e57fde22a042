using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>The additional bonuses of gear: one from named gear on, two from rare gear on. They are drawn when the item is created.</summary>
static class Extras
{
    static readonly (long Kind, long Value, long FromGrade)[] Places =
    [
        (_FIN_ITEM_PLUS_TYPE1, _FIN_ITEM_PLUS_MOUNT1, ItemGradeGlobalInfo.ItemGradeGI_Named),
        (_FIN_ITEM_PLUS_TYPE2, _FIN_ITEM_PLUS_MOUNT2, ItemGradeGlobalInfo.ItemGradeGI_Rare),
    ];

    public static void Add(Random chance, ItemRules rules, Record gear, long grade)
    {
        var kinds = ItemRules.GetPlusKinds(rules.GetItemType(gear[_FIN_ITEM_ID])).ToList();
        foreach (var (kind, value, from) in Places)
        {
            if (grade < from || kinds.Count == 0)
                return;
            (gear[kind], gear[value]) = Draw(chance, rules, gear, kinds);
            kinds.Remove((ItemPlusProperty)gear[kind]);
        }
    }

    /// <summary>Limits the bonuses of gear that is no longer tempered.</summary>
    public static void Lower(ItemRules rules, Record gear)
    {
        foreach (var (kind, value, _) in Places.Where(place => gear[place.Kind] > 0))
            gear[value] = rules.GetPlusAfterReset(gear, (ItemPlusProperty)gear[kind], gear[value]);
    }

    public static (long Kind, long Value) Draw(Random chance, ItemRules rules, Record gear, IReadOnlyList<ItemPlusProperty> kinds)
    {
        var kind = kinds[chance.Next(kinds.Count)];
        var (least, most) = rules.GetPlusRange(gear, kind);
        return ((long)kind, chance.NextInt64(least, most + 1));
    }
}
