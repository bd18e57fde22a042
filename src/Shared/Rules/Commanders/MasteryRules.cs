using static Larkon.Shared.ENUMLIST;

namespace Larkon.Shared;

/// <summary>Mastery: what a commander learns from colleagues who retire for him.</summary>
public static class MasteryRules
{
    public const int MostTeachers = 4;

    /// <summary>As far as it goes, and as far as it goes for those who have been tempered.</summary>
    public const long Limit = 6;

    public const long LimitOfTempered = 10;

    /// <summary>So many lessons of a hundred bring half as much again.</summary>
    public const int LuckyLessons = 10;

    const string Commanders = "Commander";

    /// <summary>These two can be taught, and never retire for anybody, nor become one with others.</summary>
    public static readonly long[] Stubborn = [564, 581];

    public static long LimitOf(IVarRecord commander) => commander.GetCount(_FIN_CMD_INTPAR2) > 0 ? LimitOfTempered : Limit;

    /// <summary>The message that says why nobody can teach a commander, or none.</summary>
    public static string? Refusal(GameTables tables, IVarRecord pupil) => CareerRules.Outsider(tables, pupil.GetCount(_FIN_ORIGIN_ID))
        ?? (pupil.GetCount(_FIN_CMD_INTPAR3) >= CareerRules.Crowned || pupil.GetCount(_FIN_CMD_ENCHANT_LV) >= LimitOf(pupil) ? "NSYS_REINFORCE_MAX" : null);

    /// <summary>The message that says why somebody does not retire for others, or none. Its text may take his row.</summary>
    public static string? RefusalOfTeacher(GameTables tables, IVarRecord teacher) => teacher.GetCount(_FIN_ORIGIN_ID) switch
    {
        var origin when Stubborn.Contains(origin) => "SYS_CMD_EnhanceMaterial_Impossible",
        var origin when tables.GetCSVIntData(Commanders, "CMD_REQ_MIX_1", origin) == 2 => "NSYS_ECCMD_DISABLE",
        var origin when tables.GetCSVIntData(Commanders, "CMD_REQ_PLV", origin) > 0 => "NSYS_CMDREINFORCE_DISABLE",
        _ => null,
    };

    /// <summary>The mastery that somebody leaves to others. Whoever has come further than the first step of a career leaves more.</summary>
    public static long LeftBy(GameTables tables, IVarRecord teacher)
    {
        const long extra = 11;
        var column = $"CMDPRV_REQ_{teacher.GetCount(_FIN_CMD_GRADE)}";
        return tables.GetCSVIntData("CMDProvide", column, teacher.GetCount(_FIN_CMD_ENCHANT_LV) + 1)
            + (teacher.GetCount(_FIN_CMD_INTPAR3) > 0 ? tables.GetCSVIntData("CMDProvide", column, extra) : 0);
    }

    /// <summary>What it takes from the level before to this one.</summary>
    public static long Needed(GameTables tables, IVarRecord pupil, long level) =>
        tables.GetCSVIntData("CMDMastery", $"CMDMSTR_REQ_{pupil.GetCount(_FIN_CMD_GRADE)}", level);

    /// <summary>How far more mastery leads: the level, and what is left over there.</summary>
    public static (long Level, long Left) After(GameTables tables, IVarRecord pupil, long more) => Rise(tables, pupil, more, LimitOf(pupil));

    /// <summary>How much of more mastery nobody would ever have. What is too much before tempering counts after it.</summary>
    public static long Lost(GameTables tables, IVarRecord pupil, long more) =>
        Rise(tables, pupil, more, LimitOfTempered) is var (level, left) && level >= LimitOfTempered ? left : 0;

    static (long Level, long Left) Rise(GameTables tables, IVarRecord pupil, long more, long limit)
    {
        var (level, left) = (pupil.GetCount(_FIN_CMD_ENCHANT_LV), pupil.GetCount(_FIN_CMD_MASTERY) + more);
        while (level < limit && Needed(tables, pupil, level + 1) is > 0 and var needed && left >= needed)
            (level, left) = (level + 1, left - needed);
        return (level, left);
    }

    /// <summary>What each level adds: his stars in what his troops fight with and in will, less in the rest.</summary>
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

    /// <summary>All levels that count: with each step of the career after tempering, ten are kept for good.</summary>
    public static long Levels(IVarRecord commander) =>
        commander.GetCount(_FIN_CMD_ENCHANT_LV) + LimitOfTempered * commander.GetCount(_FIN_CMD_INTPAR3);
}
