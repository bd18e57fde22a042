namespace Larkon.Shared;

/// <summary>How many people live around a castle, and what they pay.</summary>
public static class Taxes
{
    /// <summary>More than this is never added, whatever helps.</summary>
    public const long HighestPercent = 350;

    /// <summary>Below this level of the castle nobody pays.</summary>
    public const long LowestLevel = 2;

    /// <summary>From this level of the castle on, gold makes people pay twice.</summary>
    public const long LevelForGold = 5;

    const long FewestPeople = 250;
    const long MostGold = 5;

    /// <param name="levelOf">Tells the level of a building, 0 when it is not built.</param>
    public static long People(Func<long, long> levelOf, long morePercent)
    {
        var people = 0L;
        // Houses are built one after the other.
        for (var house = GameConstants.PrivateHouseBID_Start; house <= GameConstants.PrivateHouseBID_End && levelOf(house) is > 0 and var level; house++)
            people += 245 + 5 * level;
        return Math.Max(people + people * morePercent / 100, FewestPeople);
    }

    /// <summary>What is added altogether.</summary>
    /// <param name="own">By the lord and the realm.</param>
    /// <param name="ofCountry">By how many percent his country raises that.</param>
    public static long Percent(long own, long ofCountry) => Math.Min(own + own * ofCountry / 100, HighestPercent);

    /// <summary>The silver of one round.</summary>
    public static long Amount(long people, long morePercent) => 15 * (people + people * Math.Max(morePercent, 0) / 100);

    /// <summary>The gold for a round out of turn, after so many of them today.</summary>
    public static long Gold(long rounds) => Math.Min(rounds + 1, MostGold);
}
