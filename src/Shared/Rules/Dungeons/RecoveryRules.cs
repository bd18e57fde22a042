namespace Larkon.Shared;

/// <summary>How long a player's defeated troop is away, in seconds: first in the camp, then on the way back.</summary>
public static class RecoveryRules
{
    public const int InCamp = 15;

    /// <summary>The time in the camp of a guild house, if a commander in the formation has the handbook skill that shortens it.</summary>
    public const int InCampWithBook = 12;

    public const int WayBack = 4;
}
