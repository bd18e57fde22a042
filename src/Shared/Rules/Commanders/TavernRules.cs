using System.Collections.Immutable;

namespace Larkon.Shared;

/// <summary>Prices in the tavern.</summary>
public static class TavernRules
{
    public const int MostSeats = 6;

    /// <summary>The row ids of the commanders on leave, in the table "Commander".</summary>
    public static readonly ImmutableArray<long> OnLeave = [.. Enumerable.Range(5690, 24).Select(row => (long)row)];

    /// <summary>The silver for hiring a commander.</summary>
    /// <param name="discount">In percent.</param>
    public static long Silver(long grade, long discount)
    {
        var full = 500 * new CommanderRules().GetReqSeedOnTavern(grade);
        return full - full * Math.Max(0, discount) / 100;
    }

    /// <summary>The silver for hiring a commander on leave.</summary>
    public static long SilverOnLeave(long grade) => grade switch
    {
        1 => 10_000,
        2 => 20_000,
        3 => 30_000,
        4 => 50_000,
        5 => 200_000,
        6 => 500_000,
        7 => 2_000_000,
        8 => 5_000_000,
        9 => 10_000_000,
        _ => 20_000_000,
    };

    /// <summary>The gold for inviting new commanders at once, by the number of earlier invitations today.</summary>
    public static long GoldForVisit(long visits) => 2 + 2 * visits;

    /// <summary>The gold for another seat, by the number of seats.</summary>
    public static long GoldForSeat(long seats) => seats switch { 2 => 50, 3 => 100, 4 => 200, _ => 400 };
}
