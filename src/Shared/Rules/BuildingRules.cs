using static Larkon.Shared.GameConstants;

namespace Larkon.Shared;

/// <summary>The limits and prices of building levels. Each building has its own table, named in "BldBase".</summary>
public static class BuildingRules
{
    /// <summary>The name of the table with a building's levels.</summary>
    public static string TableOf(GameTables tables, long building) => tables.GetCSVData("BldBase", "BLD_BASE_INFO_FILENAME", building) ?? "";

    /// <summary>The price of one level.</summary>
    public static Goods Price(GameTables tables, long building, long level)
    {
        return Goods.Fame(Cost("_REQ_FAME")) + Goods.Silver(Cost("_REQ_SILVER")) + Goods.Iron(Cost("_REQ_IRON"));

        long Cost(string column) => Math.Max(Cell(tables, building, column, level), 0);
    }

    /// <summary>The price of several levels together.</summary>
    public static Goods Price(GameTables tables, long building, long level, long levels)
    {
        var price = Goods.None;
        for (var next = level + 1; next <= level + levels; next++)
            price += Price(tables, building, next);
        return price;
    }

    /// <summary>The highest level that a player's building can have now. The province limits the castle, and the castle limits all other buildings.</summary>
    public static long HighestLevel(GameTables tables, ILord lord, long building) => building == MainBuildingID
        ? tables.GetCSVIntData("WorldProvince", "WP_REQ_LV", lord[ENUMLIST._FIN_PC_PROVINCEID])
        : lord.BuildingLevel(MainBuildingID);

    /// <summary>The building level from which on a menu entry is available; <see cref="long.MaxValue"/> if the building has no such entry.</summary>
    public static long OpensAt(GameTables tables, long building, string menu)
    {
        const int entries = 5;
        var entry = Enumerable.Range(1, entries).FirstOrDefault(number => tables.GetCSVData("BldBase", $"BLD_MENU_ID_{number}", building) == menu);
        return entry > 0 ? tables.GetCSVIntData("BldBase", $"BLD_MENU_REQ_{entry}", building) : long.MaxValue;
    }

    /// <summary>The buildings that count as the same in conditions: all houses together, any other building alone.</summary>
    public static IEnumerable<long> SameKind(long building)
    {
        if (building is < PrivateHouseBID_Start or > PrivateHouseBID_End)
            return [building];
        return Enumerable.Range((int)PrivateHouseBID_Start, (int)(PrivateHouseBID_End - PrivateHouseBID_Start + 1)).Select(house => (long)house);
    }

    /// <summary>A number from a building's own table. All columns there begin with the prefix that "BldBase" contains.</summary>
    internal static long Cell(GameTables tables, long building, string column, long level) =>
        tables.GetCSVIntData(TableOf(tables, building), tables.GetCSVData("BldBase", "BLD_BASE_INFO_COLNAME", building) + column, level);

    public static bool Exists(GameTables tables, long building, long level) =>
        level > 0 && tables[TableOf(tables, building)]?.GetStringData(level, tables[TableOf(tables, building)]!.KeyColumn) != null;
}
