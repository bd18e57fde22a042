using System.Collections.Immutable;

namespace Larkon.Shared;

/// <summary>What guests, seats and commanders on leave cost in the tavern.</summary>
public static class TavernRules
{
    public const int MostSeats = 6;

    /// <summary>Those who are on leave from somewhere else, by their rows of "Commander".</summary>
    public static readonly ImmutableArray<long> OnLeave = [.. Enumerable.Range(5690, 24).Select(row => (long)row)];

    /// <summary>Silver for a guest.</summary>
    /// <param name="discount">Percent that come off.</param>
    public static long Silver(long grade, long discount)
    {
        var full = 500 * new CommanderRules().GetReqSeedOnTavern(grade);
        return full - full * Math.Max(0, discount) / 100;
    }

    /// <summary>Silver for somebody on leave.</summary>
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

    /// <summary>Gold for new guests who come at once, by how often that was done today.</summary>
    public static long GoldForVisit(long visits) => 2 + 2 * visits;

    /// <summary>Gold for one more seat.</summary>
    public static long GoldForSeat(long seats) => seats switch { 2 => 50, 3 => 100, 4 => 200, _ => 400 };
}
