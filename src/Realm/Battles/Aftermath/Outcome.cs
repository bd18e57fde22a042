namespace Larkon.Realm;

/// <summary>How a battle has ended, as clients number it: from a rout to a triumph.</summary>
enum Outcome { Rout, Defeat, NarrowDefeat, NarrowVictory, Victory, Triumph }

static class Outcomes
{
    public static Outcome For(this Battle battle, BattleSide side) => battle.Winner == side
        ? battle.Standing(side) switch { >= 0.75 => Outcome.Triumph, < 0.4 => Outcome.NarrowVictory, _ => Outcome.Victory }
        : battle.Standing(Battle.Against(side)) switch { < 0.25 => Outcome.NarrowDefeat, > 0.6 => Outcome.Rout, _ => Outcome.Defeat };
}
