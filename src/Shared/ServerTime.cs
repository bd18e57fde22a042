namespace Larkon.Shared;

/// <summary>Converts the dates of the servers: ticks of 100 nanoseconds since the year 1601, without a time zone.</summary>
public static class ServerTime
{
    const long Latest = 2650467743999999999;

    static readonly DateTime First = new(1601, 1, 1);

    /// <summary>Converts a number to a date. Numbers out of range return the year 1601.</summary>
    public static DateTime ToDate(long ticks) => First.AddTicks(ticks is < 0 or > Latest ? 0 : ticks);

    public static long FromDate(DateTime date) => Math.Max((date - First).Ticks, 0);
}
