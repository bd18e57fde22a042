namespace Larkon.Shared;

/// <summary>What the realm says about something in the gold store.</summary>
public static class OfferMark
{
    public const int Hot = 1;
    public const int New = 2;

    /// <summary>It stands among the special offers.</summary>
    public const int Featured = 1000;
}
