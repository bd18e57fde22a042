using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>What commanders can learn next.</summary>
public sealed partial class PlayerInfoManager
{
    const string Steps = "Growth_Commander";
    const string ActiveSkills = "Skill_Active";
    const long FirstSkill = 100;

    // What the steps from 100 on improve: the table of the skills, and where a commander's own stands.
    static readonly (string Table, long Skill)[] Skills =
    [
        ("Skill_Passive", _FIN_TPSK_SP), (ActiveSkills, _FIN_TASK_CMD1), (ActiveSkills, _FIN_TASK_CMD2),
        (ActiveSkills, _FIN_TASK_BS), (ActiveSkills, _FIN_TASK_MOS1), (ActiveSkills, _FIN_TASK_MOS2),
    ];

    /// <summary>The steps of growth that are open to a commander, rising: abilities below 100, skills from there on.</summary>
    public List<long> GetGrowthSatisfiedList(long cmdID) =>
        [.. CSVDataParser.Instance.Tables.Rows(Steps).Select(row => row.ID).Where(step => step > 0 && IsSatisfied(cmdID, step)).Order()];

    /// <summary>Whether a commander can improve the skill of a step.</summary>
    public bool IsSatisfiedGrowthSpecial(long cmdID, long growthID)
    {
        var index = growthID - FirstSkill;
        if (index < 0 || index >= Skills.Length || GetCommander(cmdID) is not { } commander)
            return false;
        var (table, var) = Skills[index];
        var skill = commander.GetVarValue(var);
        return skill is not (0 or Sentinel.ErrorValue)
            && skill % 10 < CSVDataParser.Instance.GetCSVIntData(table, table == ActiveSkills ? "ASK_MAX_LV" : "PSK_MAX_LV", skill)
            && IsOldEnough(commander.Level, growthID);
    }

    static bool IsOldEnough(long level, long step) => level >= CSVDataParser.Instance.GetCSVIntData(Steps, "GROW_CMD_REQ_LV", step);

    bool IsSatisfied(long cmdID, long step)
    {
        if (step >= FirstSkill)
            return IsSatisfiedGrowthSpecial(cmdID, step);
        if (!IsOldEnough(GetPlayerData(cmdID, _FIN_LV), step))
            return false;
        // Fighters have no use for better ruses, mages none for better blows.
        var type = CSVDataParser.Instance.GetCSVIntData("Mos", "MOS_TYPE", GetPlayerData(cmdID, _FIN_CUR_TMOS));
        return (step, type) is not ((4, 1) or (2, 2));
    }
}
