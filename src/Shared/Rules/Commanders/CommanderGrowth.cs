namespace Larkon.Shared;

/// <summary>The growth steps on which commanders spend their growth points. Steps below 100 raise values, steps from 100 on raise skills.</summary>
public static class CommanderGrowth
{
    public const long FirstSkill = 100;

    const string Steps = "Growth_Commander";
    const string ActiveSkills = "Skill_Active";

    /// <summary>The highest number of levels that a single request can add to a value.</summary>
    const long MostAtOnce = 9;

    // For the steps from 100 on: the table of the skill, and the commander's var with its id.
    static readonly (string Table, long Var)[] Skills =
    [
        ("Skill_Passive", ENUMLIST._FIN_TPSK_SP), (ActiveSkills, ENUMLIST._FIN_TASK_CMD1), (ActiveSkills, ENUMLIST._FIN_TASK_CMD2),
        (ActiveSkills, ENUMLIST._FIN_TASK_BS), (ActiveSkills, ENUMLIST._FIN_TASK_MOS1), (ActiveSkills, ENUMLIST._FIN_TASK_MOS2),
    ];

    // For the steps below 100: the column with the increase, the commander's var with the value, and the var with the part that growth points have added.
    static readonly (string Column, long Value, long Learnt)[] Values =
    [
        ("GROW_GET_PATK", ENUMLIST._FIN_MOS_PATK, ENUMLIST._ADD_MOS_PATK), ("GROW_GET_PDEF", ENUMLIST._FIN_MOS_PDEF, ENUMLIST._ADD_MOS_PDEF),
        ("GROW_GET_TATK", ENUMLIST._FIN_MOS_TATK, ENUMLIST._ADD_MOS_TATK), ("GROW_GET_TDEF", ENUMLIST._FIN_MOS_TDEF, ENUMLIST._ADD_MOS_TDEF),
    ];

    /// <summary>The table of the skill that a step raises, and the commander's var with its id; null for steps that raise a value.</summary>
    public static (string Table, long Var)? SkillOf(long step) =>
        step - FirstSkill is >= 0 and var index && index < Skills.Length ? Skills[index] : null;

    /// <summary>
    /// The var that a step raises, the var with the part that growth points have added, and the increase for each level; null for steps that raise
    /// a skill.
    /// </summary>
    public static (long Value, long Learnt, long PerLevel)? ValueOf(GameTables tables, long step)
    {
        foreach (var (column, value, learnt) in Values)
        {
            if (step < FirstSkill && tables.GetCSVIntData(Steps, column, step) is > 0 and var perLevel)
                return (value, learnt, perLevel);
        }
        return null;
    }

    /// <summary>Whether a commander can take a step: he has the level, his troops can use it, and the skill isn't at its highest level.</summary>
    public static bool IsOpen(GameTables tables, IVarRecord commander, long step)
    {
        if (step <= 0 || commander.GetCount(ENUMLIST._FIN_LV) < tables.GetCSVIntData(Steps, "GROW_CMD_REQ_LV", step))
            return false;
        if (SkillOf(step) is { } skill)
            return commander.GetCount(skill.Var) > 0 && LevelsLeft(tables, commander, skill) > 0;
        // Troops that attack by arms can't raise their ruse attack, and the other way round.
        var troops = tables.GetCSVIntData("Mos", "MOS_TYPE", commander.GetCount(ENUMLIST._FIN_CUR_TMOS));
        return step < FirstSkill && (step, troops) is not ((4, 1) or (2, 2));
    }

    /// <summary>The highest number of levels that one request can add.</summary>
    public static long MostLevels(GameTables tables, IVarRecord commander, long step)
    {
        var points = commander.GetCount(ENUMLIST._FIN_GROW_POINT);
        return step <= 0 || points <= 0 ? 0
            : step < FirstSkill ? Math.Min(points, MostAtOnce)
            : SkillOf(step) is { } skill ? Math.Clamp(LevelsLeft(tables, commander, skill), 0, points)
            : 0;
    }

    /// <summary>Whether a commander can take back all growth points: he has reached level 10 and has spent some.</summary>
    public static bool CanForget(GameTables tables, IVarRecord commander) => commander.GetCount(ENUMLIST._FIN_LV) is >= 10 and var level
        && commander.GetCount(ENUMLIST._FIN_GROW_POINT) < level - 1 && !CommanderRules.IsTutor(tables, commander.GetCount(ENUMLIST._FIN_ORIGIN_ID));

    static long LevelsLeft(GameTables tables, IVarRecord commander, (string Table, long Var) skill)
    {
        var own = commander.GetCount(skill.Var);
        return tables.GetCSVIntData(skill.Table, skill.Table == ActiveSkills ? "ASK_MAX_LV" : "PSK_MAX_LV", own) - SkillLevels.Of(own);
    }
}
