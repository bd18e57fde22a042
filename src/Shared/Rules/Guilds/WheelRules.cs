using static Larkon.Shared.ENUMLIST;

namespace Larkon.Shared;

/// <summary>What a turn of the wheels in a guild's house costs and brings.</summary>
public static class WheelRules
{
    /// <summary>The item that pays for a turn, and for the raid bell.</summary>
    public const long Token = 60052;

    /// <summary>What the left wheel gives, a third of the time each: where the guild keeps it, and how much comes for each level of its keep.</summary>
    public static readonly (long Store, long Amount)[] Goods = [(_FIN_GLD_SILVER, 5000), (_FIN_GLD_IRON, 50), (_FIN_GLD_SPIRIT, 5)];

    /// <summary>How many times the right wheel gives it, and in how many turns of a hundred.</summary>
    public static readonly (long Times, long Chance)[] Luck = [(1, 40), (2, 25), (3, 15), (5, 10), (10, 6), (20, 3), (50, 1)];
}
