using static Larkon.Shared.ENUMLIST;

namespace Larkon.Shared;

/// <summary>How a player gets soldiers, and what they cost.</summary>
public static class BarracksRules
{
    /// <summary>The castle level from which on soldiers are limited and cost food. Below it, lost soldiers are replaced for free.</summary>
    public const long FirstLevel = 12;

    public const long SoldiersPerFood = 30;
    public const long SoldiersPerGold = 5000;
    public const long MustersPerDay = 10;

    /// <summary>The food for calling up soldiers.</summary>
    /// <param name="discount">In percent.</param>
    public static long Food(long soldiers, long discount)
    {
        var food = (soldiers + SoldiersPerFood - 1) / SoldiersPerFood;
        return food - food * Math.Max(0, discount) / 100;
    }

    /// <summary>The gold for filling the barracks, or all the gold that the player has if this is less.</summary>
    public static long GoldForRefill(long missing, long money) => Math.Min((missing + SoldiersPerGold - 1) / SoldiersPerGold, money);

    /// <summary>The number of soldiers for which there is still room.</summary>
    public static long Missing(GameTables tables, ILord lord) => Math.Max(0, Stores.Troops(tables, lord) - Math.Max(0, lord[_FIN_PC_TROOPS]));

    /// <summary>The message that tells why a muster is not possible now; null if it is.</summary>
    public static string? WhyNoMuster(GameTables tables, ILord lord, bool isResting) =>
        lord[_FIN_PC_SELF_CALL_UP_LEFT] < 1 ? "NSYS_NO_RAISEARMY"
        : isResting ? "NSYS_COOLTIME_LEFT"
        : Missing(tables, lord) == 0 ? "NSYS_RAISEARMY_FULL"
        : null;

    /// <summary>The number of soldiers that a muster brings, by the level of the barracks.</summary>
    public static long Muster(long barracks) => 2000 + 100 * barracks;
}
