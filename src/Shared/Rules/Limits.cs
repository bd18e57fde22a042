namespace Larkon.Shared;

/// <summary>How much of something there is, and from which castle level on, for the client that shows it and the realm that checks it.</summary>
public static class Limits
{
    /// <summary>From this level on a lord has a letter box.</summary>
    public const long LevelForLetters = 10;

    /// <summary>Younger lords are left in peace, and leave others in peace.</summary>
    public const long LevelForDuels = 11;

    public const long LevelForCountry = 20;

    /// <summary>From this level on the castle shows how the war of the guilds stands.</summary>
    public const long LevelForGuildWar = 31;

    public const long DuelsEachDay = 8;
    public const long LaurelsForDuel = 30;

    public const long FreeLotsEachDay = 5, LotsEachDay = 10;
    public const int GradesOfLots = 4;

    /// <summary>So many lords can be silenced in the chat.</summary>
    public const int Blocked = 10;
}
