namespace Larkon.Shared;

/// <summary>How long a lord waits, and what it costs not to.</summary>
public static class Waiting
{
    /// <summary>Many hands make it quick.</summary>
    public static long Seconds(GameTables tables, ILord lord, long timeLine) =>
        tables.GetCSVIntData("TimeLine", "TIME_SECONDS", timeLine) * 100 / (100 + Math.Max(0, lord[ENUMLIST._FIN_PC_TRAINING_TIME]));

    /// <summary>One gold for every stretch of time that is left, also for the one that has begun.</summary>
    public static long Gold(double secondsLeft, long secondsPerGold) => (long)secondsLeft / secondsPerGold + 1;
}
