namespace Larkon.Shared;

/// <summary>The gem mine: its galleries and floors, the price of attacks, and the player's reputation there.</summary>
public static class MineRules
{
    /// <summary>Types of rows in the table "Nation": a floor of a gallery, and the floor of its boss.</summary>
    public const long Floor = 4, ForemansFloor = 5;

    /// <summary>
    /// The ids of the first and the last gallery. The last one is the bottom of the mine, where all players of the server fight the same boss.
    /// </summary>
    public const long FirstGallery = 10001, Bottom = 10005;

    /// <summary>The reputation with which a player can call the boss of a gallery.</summary>
    public const long FullTrust = 10_000;

    /// <summary>The reputation that a victory gives for each point in the column "TPOS_GETREPUTE".</summary>
    public const long TrustForPoint = 100;

    /// <summary>The item that lets a defeated troop continue where it fell.</summary>
    public const long RallyHorn = 60240;

    /// <summary>The lamp oil in a purchase.</summary>
    public const long OrdersAtOnce = 100;

    /// <summary>The amount up to which lamp oil refills by itself.</summary>
    public static long MostOrders(long level) => 50 + 2 * level;

    /// <summary>The gold for more lamp oil.</summary>
    /// <param name="bought">The number of purchases today.</param>
    public static long PriceOfOrders(long bought) => 50 + 2 * Math.Max(bought, 0);
}
