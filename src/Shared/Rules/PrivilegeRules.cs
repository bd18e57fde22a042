namespace Larkon.Shared;

/// <summary>
/// The privileges of public offices: rows of the table "StipendTech". The last digit of a row id is the level; level 0 is a privilege that isn't
/// learned yet. Each level is a buff of the player.
/// </summary>
public static class PrivilegeRules
{
    const string Table = "StipendTech";

    /// <summary>The value of STPDT_TYPE for castle privileges. The others are for battles.</summary>
    public const long CityBoard = 1;

    public static long Level(long privilege) => privilege % 10;

    public static long BuffOf(GameTables tables, long privilege) => Math.Max(tables.GetCSVIntData(Table, "STPDT_PBUF", privilege), 0);

    public static IEnumerable<long> Held(GameTables tables, ILord lord) =>
        from row in tables.Rows(Table) where lord.HasBuff(row.Number("STPDT_PBUF")) select row.ID;

    /// <summary>The points that the player has spent on castle or battle privileges.</summary>
    public static long Spent(GameTables tables, ILord lord, bool isCity) =>
        Held(tables, lord).Where(one => tables.GetCSVIntData(Table, "STPDT_TYPE", one) == CityBoard == isCity).Sum(Level);

    public static bool CanGrow(GameTables tables, long privilege) =>
        tables.GetCSVIntData(Table, "STPDT_BTL_POINT", privilege + 1) >= 0 && tables.GetCSVIntData(Table, "STPDT_BLD_POINT", privilege + 1) >= 0;

    /// <summary>
    /// Whether the next level of a privilege is unlocked: enough points are spent on both types, and the privilege that it requires is learned.
    /// </summary>
    public static bool IsOpen(GameTables tables, ILord lord, long privilege, long citySpent, long battleSpent)
    {
        var next = privilege + 1;
        return CanGrow(tables, privilege)
            && battleSpent >= tables.GetCSVIntData(Table, "STPDT_BTL_POINT", next)
            && citySpent >= tables.GetCSVIntData(Table, "STPDT_BLD_POINT", next)
            && (tables.GetCSVIntData(Table, "STPDT_REQ_SPAWN", next) is not (> 0 and var asked) || LevelOf(tables, lord, asked) > 0);
    }

    /// <summary>The player's level of a privilege. The argument can be the row id of any of its levels.</summary>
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

    /// <summary>Whether the player can learn the next level now. It costs one point.</summary>
    public static bool MayLearn(GameTables tables, ILord lord, long privilege, long citySpent, long battleSpent) =>
        lord[ENUMLIST._FIN_PC_PUBLIC_OFFICE_POINT] > 0
        && LevelOf(tables, lord, privilege) == Level(privilege)
        && IsOpen(tables, lord, privilege, citySpent, battleSpent);
}
