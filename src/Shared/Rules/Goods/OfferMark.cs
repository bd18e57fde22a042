namespace Larkon.Shared;

/// <summary>The marks of items in the gold store.</summary>
public static class OfferMark
{
    public const int Hot = 1;
    public const int New = 2;

    /// <summary>The item is a special offer.</summary>
    public const int Featured = 1000;
}
