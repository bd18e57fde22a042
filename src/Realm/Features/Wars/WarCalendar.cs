namespace Larkon.Realm;

/// <summary>
/// When each war is held: so many minutes after the hours at which its period begins, counted from midnight in Greenwich. Wars never
/// overlap, and whoever has no guild finds the next one within forty minutes.
/// </summary>
static class WarCalendar
{
    /// <summary>So many minutes before a war everybody hears of it.</summary>
    public const int Notice = 5;

    public const int CountryWar = 0;
    public const int FreeWar = 35;
    public const int GuildWar = 60;

    /// <summary>So many minutes members can apply before the guilds fight.</summary>
    public const int GuildWarApplications = 10;

    public static readonly WarHours OfCountryWar = new(Period: 120, CountryWar, Length: 30);
    public static readonly WarHours OfFreeWar = new(Period: 60, FreeWar, Length: 20);

    /// <summary>With the time in which members apply.</summary>
    public static readonly WarHours OfGuildWar = new(Period: 120, GuildWar, Length: 30);
}

/// <summary>The hours of one war, in minutes.</summary>
sealed record WarHours(int Period, int Begin, int Length)
{
    /// <summary>When the latest one has begun, whether it is over or not.</summary>
    public DateTime Latest(DateTime now) => now.AddTicks(-((now.Ticks - TimeSpan.TicksPerMinute * Begin) % (TimeSpan.TicksPerMinute * Period)));

    public DateTime Next(DateTime now) => Latest(now).AddMinutes(Period);

    /// <summary>Whether the next one is near enough to be announced.</summary>
    public bool IsNear(DateTime now) => Next(now) <= now.AddMinutes(WarCalendar.Notice);

    /// <summary>When the one ends that is on now; a time that has passed when there is none.</summary>
    public DateTime End(DateTime now) => Latest(now).AddMinutes(Length);
}
