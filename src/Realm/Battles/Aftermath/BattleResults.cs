using Larkon.Shared;
using static Larkon.Shared.BattleWinType;

namespace Larkon.Realm;

static class BattleResults
{
    /// <summary>The number of soldiers that a side has lost.</summary>
    public static long Fallen(this Battle battle, BattleSide side) =>
        battle.Fighters.Where(one => one.Side == side).Sum(one => one.Most - one.Men);

    /// <summary>The result for one side, which depends on the share of soldiers that the winner has left.</summary>
    public static BattleWinType ResultFor(this Battle battle, BattleSide side) => battle.Winner == side
        ? battle.Standing(side) switch { >= 0.75 => WinType_WIN_3, < 0.4 => WinType_WIN_1, _ => WinType_WIN_2 }
        : battle.Standing(Battle.Against(side)) switch { < 0.25 => WinType_LOST_1, > 0.6 => WinType_LOST_3, _ => WinType_LOST_2 };
}
