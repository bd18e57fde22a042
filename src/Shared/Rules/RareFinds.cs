namespace Larkon.Shared;

/// <summary>From these values on, a gain is announced to other players.</summary>
public static class RareFinds
{
    /// <summary>The grade of a commander.</summary>
    public const long Stars = 7;

    /// <summary>The grade of an item.</summary>
    public const long Grade = 40;
}
