namespace Larkon.Shared;

/// <summary>Battles that commanders repeat without their lord.</summary>
public enum SeriesKind
{
    /// <summary>For the usual price and the usual gain.</summary>
    Campaign,
    /// <summary>With blunt weapons, for experience alone.</summary>
    Drill,
    Trial,
}

/// <summary>How long each battle of a series takes, and what it costs to have it at once.</summary>
public static class SeriesRules
{
    public static TimeSpan TimeOf(SeriesKind kind) => TimeSpan.FromMinutes(kind == SeriesKind.Trial ? 15 : 5);

    /// <summary>Gold that ends the waiting for some battles.</summary>
    public static long PriceOf(SeriesKind kind, long battles) => battles * (kind == SeriesKind.Trial ? 10 : 5);
}
