using static Larkon.Shared.ItemType;

namespace Larkon.Shared;

/// <summary>The stables and weavers of a guild house: they take mounts and capes, exchange them for better ones, and change their plus effects.</summary>
public static class StableRules
{
    const string Items = "Item";

    /// <summary>The factor for the yield of a pasture that was paid for with gold.</summary>
    public const long BetterPasture = 3;

    public static long PastureGold(long grade) => grade switch
    {
        ItemGradeGlobalInfo.ItemGradeGI_Mix => 200,
        ItemGradeGlobalInfo.ItemGradeGI_Legend => 50,
        _ => 10,
    };

    public static long SwapGold(ItemType type) => type == ITEMTYPE_Cape ? 300 : 200;

    /// <summary>The items that the player gets for sending a mount or cape of this kind to pasture.</summary>
    public static Goods Yield(GameTables tables, long kind) => Goods.Thing(Cell(tables, "ITEM_DCP_GAINITEM", kind), Cell(tables, "ITEM_DCP_GAINCOUNT", kind));

    /// <summary>The price of exchanging an old mount or cape for this one.</summary>
    public static Goods PriceOf(GameTables tables, long better) =>
        Goods.Thing(Cell(tables, "ITEM_DCP_GAINITEM", better), Cell(tables, "ITEM_MNF_REQ_ADDCOUNT", better));

    /// <summary>The kind that an old mount or cape can be exchanged for; 0 for none.</summary>
    public static long TargetOf(GameTables tables, long old) =>
        Results(tables, Cell(tables, "ITEM_TYPE", old)).FirstOrDefault(one => Cell(tables, "ITEM_MNF_REQ_MATRL", one) == old);

    /// <summary>
    /// The possible results of exchanging an old mount or cape, with their weights. If the result is random, each better kind has half the chance of the one
    /// before.
    /// </summary>
    public static IReadOnlyList<(long Kind, long Chance)> Outcomes(GameTables tables, long target)
    {
        if (!new ItemRules(tables).IsRandomGainItem(target))
            return [(target, 1)];
        var all = Results(tables, Cell(tables, "ITEM_TYPE", target)).ToList();
        return [.. all.Index().Select(one => (one.Item, 1L << (all.Count - one.Index - 1)))];
    }

    /// <summary>All kinds that can be the result of an exchange, in the order of the table.</summary>
    static IEnumerable<long> Results(GameTables tables, long type) =>
        from row in tables.Rows(Items)
        where (ItemType)type is ITEMTYPE_Vehicle or ITEMTYPE_Cape && row.Number("ITEM_TYPE") == type
            && row.Number("ITEM_MNF_VIEW") == 1 && row.Number("ITEM_MNF_REQ_MINELV") > 0
        select row.ID;

    static long Cell(GameTables tables, string column, long kind) => Math.Max(0, tables.GetCSVIntData(Items, column, kind));
}
