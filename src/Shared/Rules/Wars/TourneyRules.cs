namespace Larkon.Shared;

/// <summary>The rewards of the tourney.</summary>
public static class TourneyRules
{
    /// <summary>The extra item for the winner.</summary>
    public const long Ribbon = 60201;

    /// <summary>The items for the places 1, 2 and 3, and for all others who get a reward.</summary>
    public static readonly long[] Prizes = [52397, 52396, 52395, 52394];
}
