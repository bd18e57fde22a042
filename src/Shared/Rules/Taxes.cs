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
    /// <param name="office">The level of the counting house.</param>
    /// <param name="ofLord">What the lord himself adds.</param>
    /// <param name="ofRealm">What the realm gives to everybody.</param>
    /// <param name="ofCountry">By how many percent his country raises that.</param>
    public static long Percent(long office, long ofLord, long ofRealm, long ofCountry)
    {
        var own = office + Math.Max(ofLord, 0) + ofRealm;
        return Math.Min(own + own * ofCountry / 100, HighestPercent);
    }

    /// <summary>The silver of a public office for a day.</summary>
    public static long Salary(GameTables tables, long office, long morePercent) =>
        Math.Max(tables["Stipend"]?.GetIntData(office, "STIPEND_GET") ?? 0, 0) * (100 + Math.Max(morePercent, 0)) / 100;

    /// <summary>The silver of one round.</summary>
    public static long Amount(long people, long morePercent) => 15 * (people + people * Math.Max(morePercent, 0) / 100);

    /// <summary>The gold for a round out of turn, after so many of them today.</summary>
    public static long Gold(long rounds) => Math.Min(rounds + 1, MostGold);
}
