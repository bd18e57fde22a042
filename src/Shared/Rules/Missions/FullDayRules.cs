namespace Larkon.Shared;

/// <summary>The reward for a player who has done all activities of the day.</summary>
public static class FullDayRules
{
    /// <summary>The mission that gives the reward. It restarts each day.</summary>
    public const long Mission = 280;

    /// <summary>The item that replaces the normal reward for players with a patron's pass.</summary>
    public const long PatronsBox = 52819;

    /// <summary>The number of dungeon cards that the player has to turn.</summary>
    public const long Cards = 5;
}
