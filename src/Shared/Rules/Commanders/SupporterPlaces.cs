namespace Larkon.Shared;

/// <summary>The ways to pay for a support position.</summary>
public enum SupporterPayment
{
    /// <summary>Gold and vouchers together.</summary>
    Money,
    Justice,
    Vouchers,
    Gold,
}

/// <summary>The prices and required castle levels of the support positions. They are counted from 0; the first one is free.</summary>
public static class SupporterPlaces
{
    public const int Count = 6;

    /// <summary>The castle level from which on formations have supporters.</summary>
    public const long FirstLevel = 51;

    static readonly (SupporterPayment Payment, long[] Costs)[] Prices =
    [
        (SupporterPayment.Money, [0, 500, 1000, 2000, 2000, 7000]), (SupporterPayment.Justice, [0, 10000, 20000, 0, 0, 0]),
        (SupporterPayment.Vouchers, [0, 500, 1000, 2000, 2000, 7000]), (SupporterPayment.Gold, [0, 500, 1000, 1000, 1000, 3500]),
    ];

    /// <summary>The price of a position; 0 if it can't be paid with this means.</summary>
    public static long Cost(long place, SupporterPayment payment) =>
        place is > 0 and < Count ? Array.Find(Prices, price => price.Payment == payment).Costs[place] : 0;

    /// <summary>Whether a position can be paid with this means. Positions 1 and 2 cost laurels or any money, the others vouchers or gold only.</summary>
    public static bool IsOffered(long place, SupporterPayment payment) =>
        (payment is SupporterPayment.Justice or SupporterPayment.Money) == (place < 3) && Enum.IsDefined(payment);

    public static long Level(long place) => place switch { < 3 => FirstLevel, 3 => 81, 4 or 5 => 91, _ => 140 };
}
