using System.Collections.Immutable;

namespace Larkon.Shared;

/// <summary>
/// The positions of one side in a battle. Positions 1 to 9 are a square of three rows and three lines; 3, 6 and 9 are the line nearest to the
/// enemy. Supporters have the positions 10 to 15 behind it.
/// </summary>
public static class BattlePlaces
{
    public const int Last = 9;
    public const int Rows = 3;
    public const int FirstHelper = 10;
    public const int LastHelper = 15;

    /// <summary>The last position with lasting effects. The last three supporters have none.</summary>
    public const int LastWithEffects = 12;

    public static readonly ImmutableArray<long> All = [1, 2, 3, 4, 5, 6, 7, 8, 9];

    public static bool IsOnField(long place) => place is >= 1 and <= Last;

    /// <summary>The row of a position, from 1 to 3. Supporters count as row 3.</summary>
    public static int Row(long place) => place switch { < 4 => 1, > 6 => 3, _ => 2 };

    /// <summary>The line of a position: 1 is nearest to the enemy, 3 is farthest away.</summary>
    public static int Line(long place) => (place % 3) switch { 1 => 3, 2 => 2, _ => 1 };

    /// <summary>
    /// The best free position for a commander: in the first line, or in the last line if his troops shoot, and there in the row with the fewest others,
    /// because many skills hit a whole row.
    /// </summary>
    /// <param name="taken">The positions of the other commanders, at most eight.</param>
    public static long BestFree(bool shoots, IReadOnlyCollection<long> taken) => All.Except(taken)
        .OrderBy(place => shoots ? -Line(place) : Line(place)).ThenBy(place => taken.Count(other => Row(other) == Row(place)))
        .ThenBy(place => Row(place) != 2).First();
}
