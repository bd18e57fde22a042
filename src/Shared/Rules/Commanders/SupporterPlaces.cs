namespace Larkon.Shared;

/// <summary>What the place of a supporter can be paid with.</summary>
public enum SupporterPayment
{
    /// <summary>Gold, or vouchers that stand for it.</summary>
    Money,
    Justice,
    Vouchers,
    Gold,
}

/// <summary>What the places behind a formation cost, and from which level on they can be had. They count from 0; the first is free.</summary>
public static class SupporterPlaces
{
    public const int Count = 6;

    /// <summary>The level of the castle from which on supporters come along. Before, nobody has a place for them.</summary>
    public const long FirstLevel = 51;

    static readonly (SupporterPayment Payment, long[] Costs)[] Prices =
    [
        (SupporterPayment.Money, [0, 500, 1000, 2000, 2000, 7000]), (SupporterPayment.Justice, [0, 10000, 20000, 0, 0, 0]),
        (SupporterPayment.Vouchers, [0, 500, 1000, 2000, 2000, 7000]), (SupporterPayment.Gold, [0, 500, 1000, 1000, 1000, 3500]),
    ];

    /// <summary>The price of a place; 0 when it can't be had that way.</summary>
    public static long Cost(long place, SupporterPayment payment) =>
        place is > 0 and < Count ? Array.Find(Prices, price => price.Payment == payment).Costs[place] : 0;

    /// <summary>The nearer places are paid with laurels or any money, the farther ones with vouchers or gold alone.</summary>
    public static bool IsOffered(long place, SupporterPayment payment) =>
        (payment is SupporterPayment.Justice or SupporterPayment.Money) == (place < 3) && Enum.IsDefined(payment);

    public static long Level(long place) => place switch { < 3 => FirstLevel, 3 => 81, 4 or 5 => 91, _ => 140 };
}
