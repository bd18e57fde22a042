namespace Larkon.Shared;

/// <summary>Waiting times, and the price of ending them.</summary>
public static class Waiting
{
    /// <summary>The duration of a time line's activity, in seconds. The player's bonus shortens it.</summary>
    public static long Seconds(GameTables tables, ILord lord, long timeLine) =>
        tables.GetCSVIntData("TimeLine", "TIME_SECONDS", timeLine) * 100 / (100 + Math.Max(0, lord[ENUMLIST._FIN_PC_TRAINING_TIME]));

    /// <summary>The gold for ending a waiting time: one for each interval that has begun.</summary>
    public static long Gold(double secondsLeft, long secondsPerGold) => (long)secondsLeft / secondsPerGold + 1;
}
