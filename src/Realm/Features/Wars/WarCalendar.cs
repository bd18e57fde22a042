namespace Larkon.Realm;

/// <summary>
/// The start times of the wars, in UTC: minutes after the beginning of each war's period. They never overlap, and a player without a guild finds
/// the next war within forty minutes.
/// </summary>
static class WarCalendar
{
    /// <summary>How many minutes before its start a war is announced.</summary>
    public const int Notice = 5;

    public const int CountryWar = 0;
    public const int FreeWar = 35;
    public const int GuildWar = 60;

    /// <summary>How many minutes before a guild war its members can apply.</summary>
    public const int GuildWarApplications = 10;

    public static readonly WarHours OfCountryWar = new(Period: 120, CountryWar, Length: 30);
    public static readonly WarHours OfFreeWar = new(Period: 60, FreeWar, Length: 20);

    /// <summary>The length includes the time for applications.</summary>
    public static readonly WarHours OfGuildWar = new(Period: 120, GuildWar, Length: 30);
}

/// <summary>The times of a repeated war, in minutes.</summary>
sealed record WarHours(int Period, int Begin, int Length)
{
    /// <summary>The start of the latest war, which may be over.</summary>
    public DateTime Latest(DateTime now) => now.AddTicks(-((now.Ticks - TimeSpan.TicksPerMinute * Begin) % (TimeSpan.TicksPerMinute * Period)));

    public DateTime Next(DateTime now) => Latest(now).AddMinutes(Period);

    /// <summary>Whether the next war is due to be announced.</summary>
    public bool IsNear(DateTime now) => Next(now) <= now.AddMinutes(WarCalendar.Notice);

    /// <summary>The end of the latest war. It is in the past if no war is on.</summary>
    public DateTime End(DateTime now) => Latest(now).AddMinutes(Length);
}
