namespace Larkon.Shared;

/// <summary>How often a lord may go on expeditions and trials, and how many cards he may turn at their ends.</summary>
public static class DungeonRules
{
    public const long RunsPerDay = 10;
    public const long CardsPerDay = 3;
    public const long Cards = 5;
    public const int SecondsForCards = 10;

    /// <summary>Gold for one more card today.</summary>
    public const long PriceOfCard = 30;

    /// <summary>Passwords of rooms have four digits or more. Clients hear this number of every room that has one.</summary>
    public const long LeastPassword = 1000;

    /// <summary>From so many lords of one guild on there is more silver.</summary>
    public const long GuildParty = 3;
    public const long SilverOfGuildParty = 3;
}
