namespace Larkon.Shared;

/// <summary>What a full day asks for and brings.</summary>
public static class FullDayRules
{
    /// <summary>The mission behind the box. It comes anew each day.</summary>
    public const long Mission = 280;

    /// <summary>What patrons get in place of the ordinary box.</summary>
    public const long PatronsBox = 52819;

    /// <summary>So many cards have to be turned after dungeons.</summary>
    public const long Cards = 5;
}
