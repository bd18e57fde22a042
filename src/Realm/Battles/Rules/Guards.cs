namespace Larkon.Realm;

/// <summary>Skills whose user takes attacks in place of his neighbours.</summary>
static class Guards
{
    // The ids of these skills, without their levels.
    const long CloseRanks = 17, GateStand = 41, HedgeOfSpears = 42, FieldRepairs = 49;

    // The icons that clients show beside the guard.
    const long Shield = 3, Spear = 4, Tool = 5;

    /// <summary>The icon for a skill of this family; 0 if the skill protects nobody.</summary>
    public static long StateOf(long family) => family switch
    {
        CloseRanks or GateStand => Shield,
        HedgeOfSpears => Spear,
        FieldRepairs => Tool,
        _ => 0,
    };

    /// <summary>Whether a guard protects a fighter: he is in the same or a neighbouring row, and not behind him.</summary>
    public static bool Covers(Fighter guard, Fighter other) =>
        guard.Line >= 1 && guard != other && guard.Line <= other.Line && Math.Abs(guard.Row - other.Row) < 2;
}
