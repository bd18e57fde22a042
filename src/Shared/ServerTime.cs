namespace Larkon.Shared;

/// <summary>The dates of the servers: ticks of 100 nanoseconds since the year 1601, always shown as they are, without a time zone.</summary>
public static class ServerTime
{
    const long Latest = 2650467743999999999;

    static readonly DateTime First = new(1601, 1, 1);

    /// <summary>The date that a number stands for; one that is out of range counts as the first.</summary>
    public static DateTime ToDate(long ticks) => First.AddTicks(ticks is < 0 or > Latest ? 0 : ticks);

    public static long FromDate(DateTime date) => Math.Max((date - First).Ticks, 0);
}
