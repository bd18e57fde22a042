namespace Larkon.Shared;

/// <summary>Buying more orders: the number and the gold of a purchase, and the daily limit.</summary>
public static class MoreOrders
{
    public const long Count = 10;
    public const long Price = 20;
    public const long MostPurchases = 50;
}
