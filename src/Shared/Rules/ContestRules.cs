namespace Larkon.Shared;

/// <summary>The rewards of the weekly contests.</summary>
public static class ContestRules
{
    /// <summary>The castle level up to which the rewards are those of the table. Above it they rise with the level.</summary>
    const long SmallCastle = 10;

    /// <param name="listed">The silver in the table.</param>
    public static long Silver(long listed, long castle) => listed * Math.Max(castle, SmallCastle) / SmallCastle;
}
