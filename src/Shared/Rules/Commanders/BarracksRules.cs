using static Larkon.Shared.ENUMLIST;

namespace Larkon.Shared;

/// <summary>How soldiers come to the barracks.</summary>
public static class BarracksRules
{
    /// <summary>The level of the castle from which on a lord has to care for his soldiers. Before, the village sends its sons.</summary>
    public const long FirstLevel = 12;

    public const long SoldiersPerFood = 30;
    public const long SoldiersPerGold = 5000;
    public const long MustersPerDay = 10;

    /// <summary>The food that so many soldiers eat before they march.</summary>
    /// <param name="discount">Percent that come off.</param>
    public static long Food(long soldiers, long discount)
    {
        var food = (soldiers + SoldiersPerFood - 1) / SoldiersPerFood;
        return food - food * Math.Max(0, discount) / 100;
    }

    /// <summary>Gold for filling the barracks, or as much as there is.</summary>
    public static long GoldForRefill(long missing, long money) => Math.Min((missing + SoldiersPerGold - 1) / SoldiersPerGold, money);

    /// <summary>So many soldiers still have room.</summary>
    public static long Missing(GameTables tables, ILord lord) => Math.Max(0, Stores.Troops(tables, lord) - Math.Max(0, lord[_FIN_PC_TROOPS]));

    /// <summary>The message that says why there can't be a muster now, if there can't.</summary>
    public static string? WhyNoMuster(GameTables tables, ILord lord, bool isResting) =>
        lord[_FIN_PC_SELF_CALL_UP_LEFT] < 1 ? "NSYS_NO_RAISEARMY"
        : isResting ? "NSYS_COOLTIME_LEFT"
        : Missing(tables, lord) == 0 ? "NSYS_RAISEARMY_FULL"
        : null;

    /// <summary>How many soldiers a muster brings, by the level of the barracks.</summary>
    public static long Muster(long barracks) => 2000 + 100 * barracks;
}
