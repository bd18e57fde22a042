namespace Larkon.Shared;

/// <summary>How often a lord may enter other guilds' houses on one day.</summary>
public static class HouseVisitRules
{
    public const long Free = 5;

    /// <summary>With those that cost gold.</summary>
    public const long Most = 25;

    public static long FreeLeft(long visits) => Math.Clamp(Free - visits, 0, Free);

    /// <summary>Gold for the next visit, after so many. It costs more each time.</summary>
    public static long PriceOf(long visits) => visits < Free ? 0 : 5 * visits - 20;
}
