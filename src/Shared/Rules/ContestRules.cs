namespace Larkon.Shared;

/// <summary>What the contests of the week pay.</summary>
public static class ContestRules
{
    /// <summary>Up to this level a castle gets what the table says. A larger one needs more.</summary>
    const long SmallCastle = 10;

    /// <param name="listed">The silver for a place in the table of rewards.</param>
    public static long Silver(long listed, long castle) => listed * Math.Max(castle, SmallCastle) / SmallCastle;
}
