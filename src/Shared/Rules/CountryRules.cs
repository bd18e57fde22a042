namespace Larkon.Shared;

public static class CountryRules
{
    /// <summary>Whether something of a country is for a lord: of his own one, or of none of the three.</summary>
    public static bool IsFor(long country, long own) => country is < GameConstants.CONST_COUNTRY_YUI or > GameConstants.CONST_COUNTRY_O || country == own;
}
