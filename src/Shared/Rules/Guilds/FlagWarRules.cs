namespace Larkon.Shared;

/// <summary>The war in which guilds raid each other's houses.</summary>
public static class FlagWarRules
{
    /// <summary>What the members of a guild get for its place in the ranking of a week.</summary>
    public static long RewardFor(long place) => place switch { 1 => 1_000, 2 => 800, 3 => 700, 4 => 600, _ => 500 };
}
