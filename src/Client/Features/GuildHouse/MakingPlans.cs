using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>What the workshop needs to make an item, and whether the player has it.</summary>
static class MakingPlans
{
    /// <summary>The highest level of the first group. Each further group has ten levels.</summary>
    public const long Const_ItemFilter_FirstGroupMaxLevel = 80;

    public static long GroupOf(long item) =>
        Math.Max(Const_ItemFilter_FirstGroupMaxLevel, (Data.GetCSVIntData("Item", "ITEM_REQ_UP_LV", item) + 9) / 10 * 10);

    /// <summary>The id of the gear that is used up; 0 for none.</summary>
    public static long MaterialOf(long item) => item < 1 ? 0 : Math.Max(0, Data.GetCSVIntData("Item", "ITEM_MNF_REQ_MATRL", item));

    /// <summary>What an item needs in one of the four columns; the default value for nothing.</summary>
    public static Good NeededAt(int column, long item)
    {
        if (item < 1)
            return default;
        var (what, count) = column switch
        {
            0 => ("ITEM_MNF_REQ_ITEM_01", "ITEM_MNF_REQ_COUNT_01"),
            2 => ("ITEM_MNF_REQ_STONE", "ITEM_MNF_REQ_COUNT"),
            3 => ("ITEM_MNF_REQ_ADD", "ITEM_MNF_REQ_ADDCOUNT"),
            _ => ("", "ITEM_MNF_REQ_IRON"),
        };
        var amount = Math.Max(0, Data.GetCSVIntData("Item", count, item));
        return what.Length == 0 ? new(GoodKind.Amount, _FIN_PC_IRON, amount)
            : Data.GetCSVIntData("Item", what, item) is > 0 and var needed ? new(GoodKind.Thing, needed, amount)
            : default;
    }

    /// <summary>Whether the player has enough. Items must be in a single place of the bag.</summary>
    public static bool HasEnough(Good needed) => needed.Kind == GoodKind.Amount
        ? Player.Amount(_FIN_PC_IRON) >= needed.Amount
        : (Player.MyNation?.Items ?? []).Any(item => item.ID == needed.Id && item.GetCount(_FIN_ITEM_VAL) >= needed.Amount);

    /// <summary>Whether the player has everything to make an item.</summary>
    /// <param name="material">The id of the selected gear. It must be the one that is needed, and the player must have it.</param>
    public static bool IsMakeItme(long item, long material) =>
        Enumerable.Range(0, 4).Select(column => NeededAt(column, item)).All(needed => needed.Amount == 0 || HasEnough(needed))
        && MaterialOf(item) is var asked && (asked == 0 || (material == asked && Player.CountOf(asked) > 0));
}
