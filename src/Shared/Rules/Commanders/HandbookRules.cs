using static Larkon.Shared.ENUMLIST;

namespace Larkon.Shared;

/// <summary>Handbooks: items that lend a commander a skill, and that some commanders leave behind.</summary>
public static class HandbookRules
{
    /// <summary>The lowest level at which a commander can use a handbook.</summary>
    public const long ReadersLevel = 51;

    // The same passive skill with two different ids.
    const long Talent = 266;
    const long SameTalent = 115;

    public static bool CanRead(GameTables tables, IVarRecord commander, long book) =>
        commander.GetCount(_FIN_LV) >= ReadersLevel && tables.GetCSVIntData("Item", "ITEM_SKILLBOOK", book) > 0
        && tables.GetCSVIntData("Item", "ITEM_USE_CMD_TYPE", book) is var troops
        && (troops == 0 || troops == tables.GetCSVIntData("Commander", "CMD_TYPE_TMOS", commander.GetCount(_FIN_ORIGIN_ID)));

    /// <summary>Whether a commander already has the skill of a handbook as his own passive skill, at any level.</summary>
    public static bool Knows(IVarRecord commander, long skill) =>
        (commander.GetCount(_FIN_TPSK_SP) / 10, skill / 10) is var (own, taught) && (own == taught || (own, taught) == (Talent, SameTalent));

    /// <summary>The handbook that a retiring commander leaves behind, or the blank books; none for some commanders.</summary>
    public static Goods WrittenBy(GameTables tables, IVarRecord commander)
    {
        var origin = commander.GetCount(_FIN_ORIGIN_ID);
        return tables.GetCSVIntData("Commander", "CMD_SKILLBOOK", origin) is > 0 and var book
            ? Goods.Thing(book, Math.Max(1, tables.GetCSVIntData("Commander", "CMD_SB_COUNT", origin)))
            : Goods.None;
    }
}
