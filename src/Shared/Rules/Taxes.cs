namespace Larkon.Shared;

/// <summary>The number of people around a castle, and the silver that they and the public office bring.</summary>
public static class Taxes
{
    /// <summary>The highest possible bonus on taxes, in percent.</summary>
    public const long HighestPercent = 350;

    /// <summary>The castle level from which on there are taxes.</summary>
    public const long LowestLevel = 2;

    /// <summary>The castle level from which on taxes can be collected again for gold.</summary>
    public const long LevelForGold = 5;

    const long FewestPeople = 250;
    const long MostGold = 5;

    /// <param name="levelOf">Returns the level of a building; 0 if it doesn't exist.</param>
    public static long People(Func<long, long> levelOf, long morePercent)
    {
        var people = 0L;
        // The houses are built in this order, so the first missing one ends the loop.
        for (var house = GameConstants.PrivateHouseBID_Start; house <= GameConstants.PrivateHouseBID_End && levelOf(house) is > 0 and var level; house++)
            people += 245 + 5 * level;
        return Math.Max(people + people * morePercent / 100, FewestPeople);
    }

    /// <summary>The total bonus on taxes, in percent.</summary>
    /// <param name="office">The level of the counting house.</param>
    /// <param name="ofLord">The player's own bonus.</param>
    /// <param name="ofRealm">The server's current bonus for all players.</param>
    /// <param name="ofCountry">The percentage by which the country raises the sum of the others.</param>
    public static long Percent(long office, long ofLord, long ofRealm, long ofCountry)
    {
        var own = office + Math.Max(ofLord, 0) + ofRealm;
        return Math.Min(own + own * ofCountry / 100, HighestPercent);
    }

    /// <summary>The daily silver of a public office.</summary>
    public static long Salary(GameTables tables, long office, long morePercent) =>
        Math.Max(tables["Stipend"]?.GetIntData(office, "STIPEND_GET") ?? 0, 0) * (100 + Math.Max(morePercent, 0)) / 100;

    /// <summary>The silver of one tax collection.</summary>
    public static long Amount(long people, long morePercent) => 15 * (people + people * Math.Max(morePercent, 0) / 100);

    /// <summary>The gold for an extra collection, by the number of extra collections today.</summary>
    public static long Gold(long rounds) => Math.Min(rounds + 1, MostGold);
}
