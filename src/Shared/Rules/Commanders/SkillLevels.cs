namespace Larkon.Shared;

/// <summary>A skill has a row for each of its levels. The last figure of the row's number is the level.</summary>
public static class SkillLevels
{
    public static long Of(long skill) => skill % 10;

    /// <summary>A skill at its first level.</summary>
    public static long First(long skill) => At(skill, 1);

    public static long At(long skill, long level) => skill - Of(skill) + level;
}
