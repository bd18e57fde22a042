using static Larkon.Shared.ENUMLIST;

namespace Larkon.Shared;

/// <summary>The price and the rewards of the guild's wheel.</summary>
public static class WheelRules
{
    /// <summary>The item that a turn costs. The raid bell costs it too.</summary>
    public const long Token = 60052;

    /// <summary>The left wheel: the kind of reward, each with the same chance. The guild's var, and the amount for each level of the keep.</summary>
    public static readonly (long Store, long Amount)[] Goods = [(_FIN_GLD_SILVER, 5000), (_FIN_GLD_IRON, 50), (_FIN_GLD_SPIRIT, 5)];

    /// <summary>The right wheel: the factor for the amount, and its chance in percent.</summary>
    public static readonly (long Times, long Chance)[] Luck = [(1, 40), (2, 25), (3, 15), (5, 10), (10, 6), (20, 3), (50, 1)];
}
