namespace Larkon.Shared;

/// <summary>The flag war, in which guilds plunder each other's houses.</summary>
public static class FlagWarRules
{
    /// <summary>A raider takes one tenth of what is in a building.</summary>
    const int Parts = 10;

    /// <summary>All raiders together can take one fifth of what is in a building in a day.</summary>
    const int PartsOfDay = 5;

    /// <summary>The time that a raider has in another guild's house.</summary>
    public static readonly TimeSpan Visit = TimeSpan.FromMinutes(10);

    /// <summary>The time that it takes to plunder a building.</summary>
    public static readonly TimeSpan Search = TimeSpan.FromSeconds(5);

    /// <summary>The time after a raid in which even the free visits to the same house cost gold.</summary>
    public static readonly TimeSpan Tidying = TimeSpan.FromHours(1);

    /// <summary>The gold for a visit soon after a raid.</summary>
    public const long PriceOfHaste = 20;

    /// <summary>The reward for the members of a guild, by its place in the weekly ranking.</summary>
    public static long RewardFor(long place) => place switch { 1 => 1_000, 2 => 800, 3 => 700, 4 => 600, _ => 500 };

    /// <summary>How much raiders find, in percent of the normal amount. On Mondays nothing can be taken.</summary>
    public static long PercentOn(DayOfWeek day) => day switch { DayOfWeek.Monday => 0, DayOfWeek.Saturday or DayOfWeek.Sunday => 150, _ => 100 };

    /// <summary>The amount that a raider takes: at least 1 if there is anything.</summary>
    public static long TakenOf(long amount, long percent) => amount <= 0 ? 0 : Math.Max(1, amount * percent / 100 / Parts);

    /// <summary>The amount that raiders can still take today.</summary>
    /// <param name="gone">The amount that was taken today.</param>
    public static long Unlocked(long amount, long gone) => Math.Max(0, (amount + gone + PartsOfDay - 1) / PartsOfDay - gone);
}
