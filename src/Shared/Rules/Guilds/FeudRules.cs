namespace Larkon.Shared;

/// <summary>Feuds between guilds: their lords attack each other at any hour, for points that count until the end of the week.</summary>
public static class FeudRules
{
    /// <summary>Marches to other lords' castles are among them.</summary>
    public const int AttacksPerDay = 12;

    public const long SilverForPractice = 100_000;

    /// <summary>So many lords can be on somebody's watch list.</summary>
    public const int MostWatched = 20;

    /// <summary>Whoever was beaten is left alone for so long.</summary>
    public static readonly TimeSpan Truce = TimeSpan.FromHours(2);

    /// <summary>What a victory brings: more over a stronger lord.</summary>
    /// <param name="own">The attacker's power in the field.</param>
    /// <param name="theirs">The other one's power at home.</param>
    public static long PointsFor(long own, long theirs) => Math.Max((theirs / 4 + own / 4 + (theirs - own) / 5) / 550, 10) + 10;
}
