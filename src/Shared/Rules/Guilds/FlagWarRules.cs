namespace Larkon.Shared;

/// <summary>The war in which guilds raid each other's houses.</summary>
public static class FlagWarRules
{
    /// <summary>Raiders take one of so many parts of what lies in a building.</summary>
    const int Parts = 10;

    /// <summary>All raiders of a day together get one of so many parts.</summary>
    const int PartsOfDay = 5;

    /// <summary>So long raiders have from the gate to the postern.</summary>
    public static readonly TimeSpan Visit = TimeSpan.FromMinutes(10);

    /// <summary>So long a building is searched.</summary>
    public static readonly TimeSpan Search = TimeSpan.FromSeconds(5);

    /// <summary>After a raid the next ones cost more for so long.</summary>
    public static readonly TimeSpan Tidying = TimeSpan.FromHours(1);

    /// <summary>Gold for whoever doesn't want to wait until then.</summary>
    public const long PriceOfHaste = 20;

    /// <summary>What the members of a guild get for its place in the ranking of a week.</summary>
    public static long RewardFor(long place) => place switch { 1 => 1_000, 2 => 800, 3 => 700, 4 => 600, _ => 500 };

    /// <summary>How much raiders find, of a hundred as always. On Mondays everybody has his doors locked.</summary>
    public static long PercentOn(DayOfWeek day) => day switch { DayOfWeek.Monday => 0, DayOfWeek.Saturday or DayOfWeek.Sunday => 150, _ => 100 };

    /// <summary>What a raider takes of what lies there. Where there is anything, he finds something.</summary>
    public static long TakenOf(long amount, long percent) => amount <= 0 ? 0 : Math.Max(1, amount * percent / 100 / Parts);

    /// <summary>How much of what lies there raiders can still get, after others have been there.</summary>
    /// <param name="gone">What those have taken.</param>
    public static long Unlocked(long amount, long gone) => Math.Max(0, (amount + gone + PartsOfDay - 1) / PartsOfDay - gone);
}
