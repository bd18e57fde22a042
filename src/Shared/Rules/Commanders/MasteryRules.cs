using static Larkon.Shared.ENUMLIST;

namespace Larkon.Shared;

/// <summary>Mastery: a commander rises in it when other commanders retire to teach him.</summary>
public static class MasteryRules
{
    public const int MostTeachers = 4;

    /// <summary>The highest mastery of commanders who aren't tempered. <see cref="LimitOfTempered"/> is that of the others.</summary>
    public const long Limit = 6;

    public const long LimitOfTempered = 10;

    /// <summary>The chance, in percent, that a lesson gives half as much again.</summary>
    public const int LuckyLessons = 10;

    const string Commanders = "Commander";

    /// <summary>The row ids of two commanders who can be taught, but can't retire or be merged.</summary>
    public static readonly long[] Stubborn = [564, 581];

    public static long LimitOf(IVarRecord commander) => commander.GetCount(_FIN_CMD_INTPAR2) > 0 ? LimitOfTempered : Limit;

    /// <summary>The message that tells why a commander can't be taught; null if he can.</summary>
    public static string? Refusal(GameTables tables, IVarRecord pupil) => CareerRules.Outsider(tables, pupil.GetCount(_FIN_ORIGIN_ID))
        ?? (pupil.GetCount(_FIN_CMD_INTPAR3) >= CareerRules.Crowned || pupil.GetCount(_FIN_CMD_ENCHANT_LV) >= LimitOf(pupil) ? "NSYS_REINFORCE_MAX" : null);

    /// <summary>The message that tells why a commander can't retire to teach others; null if he can. It can contain his row id.</summary>
    public static string? RefusalOfTeacher(GameTables tables, IVarRecord teacher) => teacher.GetCount(_FIN_ORIGIN_ID) switch
    {
        var origin when Stubborn.Contains(origin) => "SYS_CMD_EnhanceMaterial_Impossible",
        var origin when tables.GetCSVIntData(Commanders, "CMD_REQ_MIX_1", origin) == 2 => "NSYS_ECCMD_DISABLE",
        var origin when tables.GetCSVIntData(Commanders, "CMD_REQ_PLV", origin) > 0 => "NSYS_CMDREINFORCE_DISABLE",
        _ => null,
    };

    /// <summary>The mastery points that a retiring commander gives. If he has taken a great step after tempering, he gives extra points.</summary>
    public static long LeftBy(GameTables tables, IVarRecord teacher)
    {
        const long extra = 11;
        var column = $"CMDPRV_REQ_{teacher.GetCount(_FIN_CMD_GRADE)}";
        return tables.GetCSVIntData("CMDProvide", column, teacher.GetCount(_FIN_CMD_ENCHANT_LV) + 1)
            + (teacher.GetCount(_FIN_CMD_INTPAR3) > 0 ? tables.GetCSVIntData("CMDProvide", column, extra) : 0);
    }

    /// <summary>The mastery points needed from the previous level to this one.</summary>
    public static long Needed(GameTables tables, IVarRecord pupil, long level) =>
        tables.GetCSVIntData("CMDMastery", $"CMDMSTR_REQ_{pupil.GetCount(_FIN_CMD_GRADE)}", level);

    /// <summary>The level that a commander reaches with more mastery points, and the points that remain.</summary>
    public static (long Level, long Left) After(GameTables tables, IVarRecord pupil, long more) => Rise(tables, pupil, more, LimitOf(pupil));

    /// <summary>The points that exceed the highest level of a tempered commander, so that they would be lost. Others are kept until he is tempered.</summary>
    public static long Lost(GameTables tables, IVarRecord pupil, long more) =>
        Rise(tables, pupil, more, LimitOfTempered) is var (level, left) && level >= LimitOfTempered ? left : 0;

    static (long Level, long Left) Rise(GameTables tables, IVarRecord pupil, long more, long limit)
    {
        var (level, left) = (pupil.GetCount(_FIN_CMD_ENCHANT_LV), pupil.GetCount(_FIN_CMD_MASTERY) + more);
        while (level < limit && Needed(tables, pupil, level + 1) is > 0 and var needed && left >= needed)
            (level, left) = (level + 1, left - needed);
        return (level, left);
    }

    /// <summary>The increase of a commander's three values for each mastery level. It depends on the grade and the type of the troops.</summary>
    public static (long Force, long Wits, long Will) Gain(GameTables tables, IVarRecord commander)
    {
        var stars = commander.GetCount(_FIN_CMD_GRADE);
        var (less, middle) = (Math.Max(stars - 5, 1), Math.Max(stars - 3, 1));
        return tables.GetCSVIntData(Commanders, "CMD_TYPE_TMOS", commander.GetCount(_FIN_ORIGIN_ID)) switch
        {
            1 => (stars, less, stars),
            2 => (less, stars, stars),
            3 => (middle, middle, stars),
            _ => default,
        };
    }

    /// <summary>The number of mastery levels that count for a commander's values. Each great step after tempering keeps the ten levels before it.</summary>
    public static long Levels(IVarRecord commander) =>
        commander.GetCount(_FIN_CMD_ENCHANT_LV) + LimitOfTempered * commander.GetCount(_FIN_CMD_INTPAR3);
}
