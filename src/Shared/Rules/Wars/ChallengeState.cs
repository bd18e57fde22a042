namespace Larkon.Shared;

/// <summary>How a lord of the ladder stands to whoever may challenge him.</summary>
public static class ChallengeState
{
    public const long NotYetFought = 0, Won = 1, Lost = 2;
}
