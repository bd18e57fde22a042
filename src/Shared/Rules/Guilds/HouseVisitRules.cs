namespace Larkon.Shared;

/// <summary>The limits and prices of a player's daily visits to other guilds' houses.</summary>
public static class HouseVisitRules
{
    public const long Free = 5;

    /// <summary>The highest number of visits, including those for gold.</summary>
    public const long Most = 25;

    public static long FreeLeft(long visits) => Math.Clamp(Free - visits, 0, Free);

    /// <summary>The gold for the next visit, by the number of earlier visits today.</summary>
    public static long PriceOf(long visits) => visits < Free ? 0 : 5 * visits - 20;
}
