namespace Larkon.Shared;

/// <summary>The kinds of battles that can be repeated automatically, while the player waits or is offline.</summary>
public enum SeriesKind
{
    /// <summary>Campaign battles at the normal price, with the normal rewards.</summary>
    Campaign,
    /// <summary>Campaign battles that cost neither orders nor soldiers, and give only experience.</summary>
    Drill,
    Trial,
}

/// <summary>The duration of the battles in a series, and the price of finishing them at once.</summary>
public static class SeriesRules
{
    public static TimeSpan TimeOf(SeriesKind kind) => TimeSpan.FromMinutes(kind == SeriesKind.Trial ? 15 : 5);

    /// <summary>The gold for finishing a number of battles at once.</summary>
    public static long PriceOf(SeriesKind kind, long battles) => battles * (kind == SeriesKind.Trial ? 10 : 5);
}
