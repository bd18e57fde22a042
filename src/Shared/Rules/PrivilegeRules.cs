namespace Larkon.Shared;

/// <summary>
/// The privileges of an office, rows of "StipendTech". The last digit of a privilege is its level, and 0 is one that nobody
/// has learned; each level that a lord has is a buff.
/// </summary>
public static class PrivilegeRules
{
    const string Table = "StipendTech";

    /// <summary>The board for the castle. The other one is for battle.</summary>
    public const long CityBoard = 1;

    public static long Level(long privilege) => privilege % 10;

    public static long BuffOf(GameTables tables, long privilege) => Math.Max(tables.GetCSVIntData(Table, "STPDT_PBUF", privilege), 0);

    public static IEnumerable<long> Held(GameTables tables, ILord lord) =>
        from row in tables.Rows(Table) where lord.HasBuff(row.Number("STPDT_PBUF")) select row.ID;

    /// <summary>The points that a lord has spent on the board for his castle, or on the one for battle.</summary>
    public static long Spent(GameTables tables, ILord lord, bool isCity) =>
        Held(tables, lord).Where(one => tables.GetCSVIntData(Table, "STPDT_TYPE", one) == CityBoard == isCity).Sum(Level);

    /// <summary>Whether a privilege has a next level.</summary>
    public static bool CanGrow(GameTables tables, long privilege) =>
        tables.GetCSVIntData(Table, "STPDT_BTL_POINT", privilege + 1) >= 0 && tables.GetCSVIntData(Table, "STPDT_BLD_POINT", privilege + 1) >= 0;

    /// <summary>Whether a lord has done enough for the next level of a privilege: spent points on both boards, and learned what it builds on.</summary>
    public static bool IsOpen(GameTables tables, ILord lord, long privilege, long citySpent, long battleSpent)
    {
        var next = privilege + 1;
        return CanGrow(tables, privilege)
            && battleSpent >= tables.GetCSVIntData(Table, "STPDT_BTL_POINT", next)
            && citySpent >= tables.GetCSVIntData(Table, "STPDT_BLD_POINT", next)
            && (tables.GetCSVIntData(Table, "STPDT_REQ_SPAWN", next) is not (> 0 and var asked) || LevelOf(tables, lord, asked) > 0);
    }

    /// <summary>The level that a lord has of a privilege, whichever of its levels is named.</summary>
    static long LevelOf(GameTables tables, ILord lord, long privilege)
    {
        var first = privilege / 10 * 10;
        for (var level = 9; level > 0; level--)
        {
            if (BuffOf(tables, first + level) is > 0 and var buff && lord.HasBuff(buff))
                return level;
        }
        return 0;
    }

    /// <summary>Whether a lord may learn the next level now, with a point that he has left.</summary>
    public static bool MayLearn(GameTables tables, ILord lord, long privilege, long citySpent, long battleSpent) =>
        lord[ENUMLIST._FIN_PC_PUBLIC_OFFICE_POINT] > 0
        && LevelOf(tables, lord, privilege) == Level(privilege)
        && IsOpen(tables, lord, privilege, citySpent, battleSpent);
}
