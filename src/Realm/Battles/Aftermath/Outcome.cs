namespace Larkon.Realm;

/// <summary>How a battle has ended, as clients number it: from a rout to a triumph.</summary>
enum Outcome { Rout, Defeat, NarrowDefeat, NarrowVictory, Victory, Triumph }

static class Outcomes
{
    /// <summary>How many men of a side do not stand any more.</summary>
    public static long Fallen(this Battle battle, BattleSide side) =>
        battle.Fighters.Where(one => one.Side == side).Sum(one => one.Most - one.Men);

    public static Outcome For(this Battle battle, BattleSide side) => battle.Winner == side
        ? battle.Standing(side) switch { >= 0.75 => Outcome.Triumph, < 0.4 => Outcome.NarrowVictory, _ => Outcome.Victory }
        : battle.Standing(Battle.Against(side)) switch { < 0.25 => Outcome.NarrowDefeat, > 0.6 => Outcome.Rout, _ => Outcome.Defeat };
}
