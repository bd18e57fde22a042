namespace Larkon.Realm;

/// <summary>The skills whose user steps in front of his neighbours.</summary>
static class Guards
{
    const long CloseRanks = 17, GateStand = 41, HedgeOfSpears = 42, FieldRepairs = 49;

    // The picture that clients show beside him: a shield, a spear, a tool.
    const long Shield = 3, Spear = 4, Tool = 5;

    /// <summary>What clients call somebody who guards by a skill; 0 when the skill is none of these.</summary>
    public static long StateOf(long family) => family switch
    {
        CloseRanks or GateStand => Shield,
        HedgeOfSpears => Spear,
        FieldRepairs => Tool,
        _ => 0,
    };

    /// <summary>Whoever guards stands in the same or a neighbouring row, and not farther from the enemy.</summary>
    public static bool Covers(Fighter guard, Fighter other) =>
        guard.Line >= 1 && guard != other && guard.Line <= other.Line && Math.Abs(guard.Row - other.Row) < 2;
}
