using static Larkon.Shared.ENUMLIST;

namespace Larkon.Shared;

/// <summary>Handbooks: who can read them, and who can write one.</summary>
public static class HandbookRules
{
    /// <summary>Nobody younger reads handbooks.</summary>
    public const long ReadersLevel = 51;

    // The one talent that is known under two names.
    const long Talent = 266;
    const long SameTalent = 115;

    public static bool CanRead(GameTables tables, IVarRecord commander, long book) =>
        commander.GetCount(_FIN_LV) >= ReadersLevel && tables.GetCSVIntData("Item", "ITEM_SKILLBOOK", book) > 0
        && tables.GetCSVIntData("Item", "ITEM_USE_CMD_TYPE", book) is var troops
        && (troops == 0 || troops == tables.GetCSVIntData("Commander", "CMD_TYPE_TMOS", commander.GetCount(_FIN_ORIGIN_ID)));

    /// <summary>Whether a commander has by nature what a book teaches, at whatever level.</summary>
    public static bool Knows(IVarRecord commander, long skill) =>
        (commander.GetCount(_FIN_TPSK_SP) / 10, skill / 10) is var (own, taught) && (own == taught || (own, taught) == (Talent, SameTalent));

    /// <summary>What a commander writes before he leaves: a book about his talent, or blank ones.</summary>
    public static Goods WrittenBy(GameTables tables, IVarRecord commander)
    {
        var origin = commander.GetCount(_FIN_ORIGIN_ID);
        return tables.GetCSVIntData("Commander", "CMD_SKILLBOOK", origin) is > 0 and var book
            ? Goods.Thing(book, Math.Max(0, tables.GetCSVIntData("Commander", "CMD_SB_COUNT", origin)))
            : Goods.None;
    }
}
