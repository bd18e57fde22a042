using static Larkon.Shared.ItemType;

namespace Larkon.Shared;

/// <summary>What stables and weavers of a guild's house do with mounts and capes: send them to pasture, trade them up, and swap their extras.</summary>
public static class StableRules
{
    const string Items = "Item";

    /// <summary>For gold a pasture yields so many times as much.</summary>
    public const long BetterPasture = 3;

    public static long PastureGold(long grade) => grade switch
    {
        ItemGradeGlobalInfo.ItemGradeGI_Mix => 200,
        ItemGradeGlobalInfo.ItemGradeGI_Legend => 50,
        _ => 10,
    };

    public static long SwapGold(ItemType type) => type == ITEMTYPE_Cape ? 300 : 200;

    /// <summary>What is left when one of this kind goes to pasture.</summary>
    public static Goods Yield(GameTables tables, long kind) => Goods.Thing(Cell(tables, "ITEM_DCP_GAINITEM", kind), Cell(tables, "ITEM_DCP_GAINCOUNT", kind));

    /// <summary>What it takes to get one of this kind for an old one.</summary>
    public static Goods PriceOf(GameTables tables, long better) =>
        Goods.Thing(Cell(tables, "ITEM_DCP_GAINITEM", better), Cell(tables, "ITEM_MNF_REQ_ADDCOUNT", better));

    /// <summary>What is asked for with an old one, or 0 for one that nobody takes.</summary>
    public static long TargetOf(GameTables tables, long old) =>
        Better(tables, Cell(tables, "ITEM_TYPE", old)).FirstOrDefault(one => Cell(tables, "ITEM_MNF_REQ_MATRL", one) == old);

    /// <summary>What may come when this one is asked for, and how likely each is. Where that is drawn by lot, the next better one comes half as often.</summary>
    public static IReadOnlyList<(long Kind, long Chance)> Outcomes(GameTables tables, long target)
    {
        if (!new ItemRules(tables).IsRandomGainItem(target))
            return [(target, 1)];
        var all = Better(tables, Cell(tables, "ITEM_TYPE", target)).ToList();
        return [.. all.Index().Select(one => (one.Item, 1L << (all.Count - one.Index - 1)))];
    }

    /// <summary>What can be had for old ones, as the table lists it.</summary>
    static IEnumerable<long> Better(GameTables tables, long type) =>
        from row in tables.Rows(Items)
        where (ItemType)type is ITEMTYPE_Vehicle or ITEMTYPE_Cape && row.Number("ITEM_TYPE") == type
            && row.Number("ITEM_MNF_VIEW") == 1 && row.Number("ITEM_MNF_REQ_MINELV") > 0
        select row.ID;

    static long Cell(GameTables tables, string column, long kind) => Math.Max(0, tables.GetCSVIntData(Items, column, kind));
}
