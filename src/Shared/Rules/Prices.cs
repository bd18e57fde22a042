/*
 * Holds compile-time constants that are copied into the code using them, so dependent assemblies
 * need rebuilding after a change.
 */
namespace Larkon.Shared;

/// <summary>Fixed prices in gold.</summary>
public static class Prices
{
    public const long MoreFights = 5;
    public const long NewOpponents = 10;
    public const long MoreDuels = 10;
    public const long Lot = 30;
    public const long ChoiceOfCountry = 70;
    public const long LockedPages = 5_000;
    public const long PointsOfOffice = 30;
}
