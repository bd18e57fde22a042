namespace Larkon.Shared;

/// <summary>What a tourney brings.</summary>
public static class TourneyRules
{
    /// <summary>The champion has it besides his prize.</summary>
    public const long Ribbon = 60201;

    /// <summary>For the first, the second, the third, and for everybody else who gets one.</summary>
    public static readonly long[] Prizes = [52397, 52396, 52395, 52394];
}
