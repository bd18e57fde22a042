namespace Larkon.Shared;

/// <summary>How long it takes to build.</summary>
public static class CSBulidingCoolTime
{
    /// <summary>The seconds for a level of a building. Each building has a table of its own, which "BldBase" names.</summary>
    public static long GetCoolTime(GameTables tables, long building, long level) =>
        tables.GetCSVData("BldBase", "BLD_BASE_INFO_FILENAME", building) is { } table
            ? tables.GetCSVIntData(table, tables.GetCSVData("BldBase", "BLD_BASE_INFO_COLNAME", building) + "_GET_TIME", level)
            : Sentinel.NoCell;
}
