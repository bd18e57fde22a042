namespace Larkon.Shared;

/// <summary>Fights against whoever the bell of a guild's house has called.</summary>
public static class RaidRules
{
    /// <summary>Whom the bell can call: a group of "NationGroup".</summary>
    public const long CalledByBell = 12;

    /// <summary>How many orders an attack costs.</summary>
    public static long OrdersAgainst(long level) => level switch { < 26 => 2, <= 50 => 3, <= 100 => 4, _ => 5 };
}
