namespace Larkon.Shared;

/// <summary>Battles against bosses that were called with the bell of a guild house.</summary>
public static class RaidRules
{
    /// <summary>The row id of the bosses' group in the table "NationGroup".</summary>
    public const long CalledByBell = 12;

    /// <summary>The orders that an attack costs, by the level of the boss.</summary>
    public static long OrdersAgainst(long level) => level switch { < 26 => 2, <= 50 => 3, <= 100 => 4, _ => 5 };
}
