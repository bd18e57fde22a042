using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>What the workshop's things take, and whether the player has that.</summary>
static class MakingPlans
{
    /// <summary>Everything up to this level is one group; above it ten levels are.</summary>
    public const long Const_ItemFilter_FirstGroupMaxLevel = 80;

    public static long GroupOf(long item) =>
        Math.Max(Const_ItemFilter_FirstGroupMaxLevel, (Data.GetCSVIntData("Item", "ITEM_REQ_UP_LV", item) + 9) / 10 * 10);

    /// <summary>The gear that has to go into a thing, or 0.</summary>
    public static long MaterialOf(long item) => item < 1 ? 0 : Math.Max(0, Data.GetCSVIntData("Item", "ITEM_MNF_REQ_MATRL", item));

    /// <summary>What a thing asks for in one of the four places on the bench; nothing where it asks for nothing.</summary>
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

    /// <summary>Pieces have to lie in one place of the bag.</summary>
    public static bool HasEnough(Good needed) => needed.Kind == GoodKind.Amount
        ? Player.GetPlayerData(0, _FIN_PC_IRON) >= needed.Amount
        : (Player.MyNation?.Items ?? []).Any(item => item.ID == needed.Id && item.GetCount(_FIN_ITEM_VAL) >= needed.Amount);

    /// <summary>Whether the player has all that a thing takes.</summary>
    /// <param name="material">The gear that is there for it. What is asked for counts as long as the player has one.</param>
    public static bool IsMakeItme(long item, long material) =>
        Enumerable.Range(0, 4).Select(column => NeededAt(column, item)).All(needed => needed.Amount == 0 || HasEnough(needed))
        && MaterialOf(item) is var asked && (asked == 0 || (material == asked && Player.CountOf(asked) > 0));
}
