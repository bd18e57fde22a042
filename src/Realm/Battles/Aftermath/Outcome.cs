namespace Larkon.Realm;

/// <summary>The result of a battle. The numbers are those of the protocol.</summary>
enum Outcome { Rout, Defeat, NarrowDefeat, NarrowVictory, Victory, Triumph }

static class Outcomes
{
    /// <summary>The number of soldiers that a side has lost.</summary>
    public static long Fallen(this Battle battle, BattleSide side) =>
        battle.Fighters.Where(one => one.Side == side).Sum(one => one.Most - one.Men);

    public static Outcome For(this Battle battle, BattleSide side) => battle.Winner == side
        ? battle.Standing(side) switch { >= 0.75 => Outcome.Triumph, < 0.4 => Outcome.NarrowVictory, _ => Outcome.Victory }
        : battle.Standing(Battle.Against(side)) switch { < 0.25 => Outcome.NarrowDefeat, > 0.6 => Outcome.Rout, _ => Outcome.Defeat };
}
