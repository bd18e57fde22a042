namespace Larkon.Shared;

/// <summary>Orders that are bought, so many times a day.</summary>
public static class MoreOrders
{
    public const long Count = 10;
    public const long Price = 20;
    public const long MostPurchases = 50;
}
