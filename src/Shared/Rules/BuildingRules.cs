using static Larkon.Shared.GameConstants;

namespace Larkon.Shared;

/// <summary>How far a building may grow, and what a level costs. Each building has a table of its own, which "BldBase" names.</summary>
public static class BuildingRules
{
    /// <summary>The table with the levels of a building.</summary>
    public static string TableOf(GameTables tables, long building) => tables.GetCSVData("BldBase", "BLD_BASE_INFO_FILENAME", building) ?? "";

    /// <summary>What a building costs to reach a level from the one below.</summary>
    public static Goods Price(GameTables tables, long building, long level)
    {
        return Goods.Fame(Cost("_REQ_FAME")) + Goods.Silver(Cost("_REQ_SILVER")) + Goods.Iron(Cost("_REQ_IRON"));

        long Cost(string column) => Math.Max(Cell(tables, building, column, level), 0);
    }

    /// <summary>What several levels cost together.</summary>
    public static Goods Price(GameTables tables, long building, long level, long levels)
    {
        var price = Goods.None;
        for (var next = level + 1; next <= level + levels; next++)
            price += Price(tables, building, next);
        return price;
    }

    /// <summary>The highest level that a lord's building may have now: the province limits the castle, the castle everything else.</summary>
    public static long HighestLevel(GameTables tables, ILord lord, long building) => building == MainBuildingID
        ? tables.GetCSVIntData("WorldProvince", "WP_REQ_LV", lord[ENUMLIST._FIN_PC_PROVINCEID])
        : lord.BuildingLevel(MainBuildingID);

    /// <summary>The level from which on a building offers something, by the name that its menu has for it.</summary>
    public static long OpensAt(GameTables tables, long building, string menu)
    {
        const int entries = 5;
        var entry = Enumerable.Range(1, entries).FirstOrDefault(number => tables.GetCSVData("BldBase", $"BLD_MENU_ID_{number}", building) == menu);
        return entry > 0 ? tables.GetCSVIntData("BldBase", $"BLD_MENU_REQ_{entry}", building) : long.MaxValue;
    }

    /// <summary>The buildings that count as one: any house is as good as another.</summary>
    public static IEnumerable<long> SameKind(long building)
    {
        if (building is < PrivateHouseBID_Start or > PrivateHouseBID_End)
            return [building];
        return Enumerable.Range((int)PrivateHouseBID_Start, (int)(PrivateHouseBID_End - PrivateHouseBID_Start + 1)).Select(house => (long)house);
    }

    /// <summary>What a building's table says of a level. All its columns begin in the same way, which "BldBase" knows as well.</summary>
    internal static long Cell(GameTables tables, long building, string column, long level) =>
        tables.GetCSVIntData(TableOf(tables, building), tables.GetCSVData("BldBase", "BLD_BASE_INFO_COLNAME", building) + column, level);

    /// <summary>Whether the table knows a level of a building.</summary>
    public static bool Exists(GameTables tables, long building, long level) =>
        level > 0 && tables[TableOf(tables, building)]?.GetStringData(level, tables[TableOf(tables, building)]!.KeyColumn) != null;
}
