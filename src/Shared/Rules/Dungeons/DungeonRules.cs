namespace Larkon.Shared;

/// <summary>Limits for expeditions and trials, and for the reward cards at their end.</summary>
public static class DungeonRules
{
    public const long RunsPerDay = 10;
    public const long CardsPerDay = 3;
    public const long Cards = 5;
    public const int SecondsForCards = 10;

    /// <summary>The gold for another card after the daily ones.</summary>
    public const long PriceOfCard = 30;

    /// <summary>The lowest password of a room. The server also sends this number in place of the real password, to show that a room has one.</summary>
    public const long LeastPassword = 1000;

    /// <summary>The number of players of one guild from which on an expedition brings more silver.</summary>
    public const long GuildParty = 3;
    public const long SilverOfGuildParty = 3;
}
