namespace Larkon.Shared;

/// <summary>How long it takes to build.</summary>
public static class CSBulidingCoolTime
{
    /// <summary>The seconds for a level of a building.</summary>
    public static long GetCoolTime(GameTables tables, long building, long level) => BuildingRules.Cell(tables, building, "_GET_TIME", level);
}
