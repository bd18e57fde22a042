namespace Larkon.Shared;

/// <summary>Feuds: members of different guilds attack each other at any time, for points that count until the end of the week.</summary>
public static class FeudRules
{
    /// <summary>The daily number of attacks. Attacks on other players' castles are included.</summary>
    public const int AttacksPerDay = 12;

    public const long SilverForPractice = 100_000;

    /// <summary>The highest number of players on a watch list.</summary>
    public const int MostWatched = 20;

    /// <summary>The time for which a defeated player can't be attacked.</summary>
    public static readonly TimeSpan Truce = TimeSpan.FromHours(2);

    /// <summary>The points for a victory. A stronger opponent gives more.</summary>
    /// <param name="own">The power of the attacker's formation.</param>
    /// <param name="theirs">The power of the defender's formation.</param>
    public static long PointsFor(long own, long theirs) => Math.Max((theirs / 4 + own / 4 + (theirs - own) / 5) / 550, 10) + 10;
}
