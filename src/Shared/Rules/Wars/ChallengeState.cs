namespace Larkon.Shared;

/// <summary>The result against an opponent on the ladder.</summary>
public static class ChallengeState
{
    public const long NotYetFought = 0, Won = 1, Lost = 2;
}
