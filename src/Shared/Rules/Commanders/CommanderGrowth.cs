namespace Larkon.Shared;

/// <summary>What a commander can learn with the points that levels bring: values below 100, skills from there on.</summary>
public static class CommanderGrowth
{
    public const long FirstSkill = 100;

    const string Steps = "Growth_Commander";
    const string ActiveSkills = "Skill_Active";

    /// <summary>More levels of a value than this take a second request.</summary>
    const long MostAtOnce = 9;

    // What the steps from 100 on improve: the table of the skills, and where a commander's own stands.
    static readonly (string Table, long Var)[] Skills =
    [
        ("Skill_Passive", ENUMLIST._FIN_TPSK_SP), (ActiveSkills, ENUMLIST._FIN_TASK_CMD1), (ActiveSkills, ENUMLIST._FIN_TASK_CMD2),
        (ActiveSkills, ENUMLIST._FIN_TASK_BS), (ActiveSkills, ENUMLIST._FIN_TASK_MOS1), (ActiveSkills, ENUMLIST._FIN_TASK_MOS2),
    ];

    // What the steps below improve: the column of their table, the value, and where the part that was learnt is kept.
    static readonly (string Column, long Value, long Learnt)[] Values =
    [
        ("GROW_GET_PATK", ENUMLIST._FIN_MOS_PATK, ENUMLIST._ADD_MOS_PATK), ("GROW_GET_PDEF", ENUMLIST._FIN_MOS_PDEF, ENUMLIST._ADD_MOS_PDEF),
        ("GROW_GET_TATK", ENUMLIST._FIN_MOS_TATK, ENUMLIST._ADD_MOS_TATK), ("GROW_GET_TDEF", ENUMLIST._FIN_MOS_TDEF, ENUMLIST._ADD_MOS_TDEF),
    ];

    /// <summary>The table of the skill that a step improves, and the var of the commander's own one; none for a value.</summary>
    public static (string Table, long Var)? SkillOf(long step) =>
        step - FirstSkill is >= 0 and var index && index < Skills.Length ? Skills[index] : null;

    /// <summary>The value that a step improves, where the learnt part of it is kept, and how much one level adds; none for a skill.</summary>
    public static (long Value, long Learnt, long PerLevel)? ValueOf(GameTables tables, long step)
    {
        foreach (var (column, value, learnt) in Values)
        {
            if (step < FirstSkill && tables.GetCSVIntData(Steps, column, step) is > 0 and var perLevel)
                return (value, learnt, perLevel);
        }
        return null;
    }

    /// <summary>Whether a step is open to a commander: old enough, of use to the troops, and with something left to learn.</summary>
    public static bool IsOpen(GameTables tables, IVarRecord commander, long step)
    {
        if (step <= 0 || commander.GetCount(ENUMLIST._FIN_LV) < tables.GetCSVIntData(Steps, "GROW_CMD_REQ_LV", step))
            return false;
        if (SkillOf(step) is { } skill)
            return commander.GetCount(skill.Var) > 0 && LevelsLeft(tables, commander, skill) > 0;
        // Fighters have no use for better ruses, mages none for better blows.
        var troops = tables.GetCSVIntData("Mos", "MOS_TYPE", commander.GetCount(ENUMLIST._FIN_CUR_TMOS));
        return step < FirstSkill && (step, troops) is not ((4, 1) or (2, 2));
    }

    /// <summary>How many levels of a step one request can add.</summary>
    public static long MostLevels(GameTables tables, IVarRecord commander, long step)
    {
        var points = commander.GetCount(ENUMLIST._FIN_GROW_POINT);
        return step <= 0 || points <= 0 ? 0
            : step < FirstSkill ? Math.Min(points, MostAtOnce)
            : SkillOf(step) is { } skill ? Math.Clamp(LevelsLeft(tables, commander, skill), 0, points)
            : 0;
    }

    /// <summary>Whether a commander can take all points back: the young have spent too few to ask for them.</summary>
    public static bool CanForget(GameTables tables, IVarRecord commander) => commander.GetCount(ENUMLIST._FIN_LV) is >= 10 and var level
        && commander.GetCount(ENUMLIST._FIN_GROW_POINT) < level - 1 && !CommanderRules.IsTutor(tables, commander.GetCount(ENUMLIST._FIN_ORIGIN_ID));

    static long LevelsLeft(GameTables tables, IVarRecord commander, (string Table, long Var) skill)
    {
        var own = commander.GetCount(skill.Var);
        return tables.GetCSVIntData(skill.Table, skill.Table == ActiveSkills ? "ASK_MAX_LV" : "PSK_MAX_LV", own) - SkillLevels.Of(own);
    }
}
