namespace Larkon.Shared;

/// <summary>The gem mine: its galleries with their floors, what fights there cost, and how its people come to trust a lord.</summary>
public static class MineRules
{
    /// <summary>Kinds of rows in "Nation": a floor of a gallery, and where its foreman belongs.</summary>
    public const long Floor = 4, ForemansFloor = 5;

    /// <summary>
    /// Galleries by their numbers. The last one is the bottom of the mine, which looks the same to everybody and has a foreman for the whole realm.
    /// </summary>
    public const long FirstGallery = 10001, Bottom = 10005;

    /// <summary>A lord whom they trust so much can call out the foreman.</summary>
    public const long FullTrust = 10_000;

    /// <summary>How much trust a victory brings for each point of "TPOS_GETREPUTE".</summary>
    public const long TrustForPoint = 100;

    /// <summary>Gets a beaten troop up where it fell.</summary>
    public const long RallyHorn = 60240;

    /// <summary>So many orders are bought at once.</summary>
    public const long OrdersAtOnce = 100;

    /// <summary>How many orders come by themselves.</summary>
    public static long MostOrders(long level) => 50 + 2 * level;

    /// <summary>Gold for more orders.</summary>
    /// <param name="bought">How often the lord has bought some today.</param>
    public static long PriceOfOrders(long bought) => 50 + 2 * Math.Max(bought, 0);
}
