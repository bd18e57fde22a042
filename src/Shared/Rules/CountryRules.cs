namespace Larkon.Shared;

public static class CountryRules
{
    /// <summary>Whether something that belongs to a country is for a player: the country is the player's own, or none of the three.</summary>
    public static bool IsFor(long country, long own) => country is < GameConstants.CONST_COUNTRY_YUI or > GameConstants.CONST_COUNTRY_O || country == own;
}
