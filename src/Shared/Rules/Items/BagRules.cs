namespace Larkon.Shared;

/// <summary>How large a bag can become, and what the next places cost.</summary>
public static class BagRules
{
    public const long MostPlaces = 220;
    public const long NewPlaces = 5;
    public const long GoldForPlaces = 20;
}
