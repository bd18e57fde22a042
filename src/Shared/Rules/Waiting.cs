namespace Larkon.Shared;

/// <summary>What it costs not to wait for a work.</summary>
public static class Waiting
{
    /// <summary>One gold for every stretch of time that is left, also for the one that has begun.</summary>
    public static long Gold(double secondsLeft, long secondsPerGold) => (long)secondsLeft / secondsPerGold + 1;
}
