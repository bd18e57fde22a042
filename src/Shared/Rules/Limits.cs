namespace Larkon.Shared;

/// <summary>Limits, and the castle levels at which features start.</summary>
public static class Limits
{
    /// <summary>The level from which on a player can use letters.</summary>
    public const long LevelForLetters = 10;

    /// <summary>Players below this level can't duel and can't be challenged.</summary>
    public const long LevelForDuels = 11;

    public const long LevelForCountry = 20;

    /// <summary>The level from which on the castle shows the guild war.</summary>
    public const long LevelForGuildWar = 31;

    public const long DuelsEachDay = 8;
    public const long LaurelsForDuel = 30;

    public const long FreeLotsEachDay = 5, LotsEachDay = 10;
    public const int GradesOfLots = 4;

    /// <summary>The highest number of players on a block list.</summary>
    public const int Blocked = 10;
}
