namespace Larkon.Shared;

/// <summary>What is so rare that everybody may hear of it.</summary>
public static class RareFinds
{
    /// <summary>The stars of a commander.</summary>
    public const long Stars = 7;

    /// <summary>The grade of a thing.</summary>
    public const long Grade = 40;
}
