namespace Larkon.Shared;

/// <summary>Each level of a skill has its own row. The last digit of the row id is the level.</summary>
public static class SkillLevels
{
    public static long Of(long skill) => skill % 10;

    public static long First(long skill) => At(skill, 1);

    public static long At(long skill, long level) => skill - Of(skill) + level;
}
