namespace Larkon.Shared;

/// <summary>Construction times.</summary>
public static class CSBulidingCoolTime
{
    /// <summary>The construction time of a building's level, in seconds.</summary>
    public static long GetCoolTime(GameTables tables, long building, long level) => BuildingRules.Cell(tables, building, "_GET_TIME", level);
}
