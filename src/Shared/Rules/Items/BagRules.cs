namespace Larkon.Shared;

/// <summary>The highest number of places in a bag, and the price of more places.</summary>
public static class BagRules
{
    public const long MostPlaces = 220;
    public const long NewPlaces = 5;
    public const long GoldForPlaces = 20;
}
