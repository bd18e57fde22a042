using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>Texts about a commander's skill. The var says which of his skills is meant.</summary>
static class SkillTexts
{
    const string KindColour = "{C 1FBD32FF}";
    const string RangeColour = "{C 53A616FF}";
    const string KnownColour = "{C 5BAAC9FF}";
    const string ForgottenColour = "{C DB1B1AFF}";

    /// <summary>The kind of skill and what it costs; for a skill from a handbook, until when the commander has it.</summary>
    /// <param name="plusLv">Levels above that of the skill.</param>
    public static string GetSkillHead(Commander? commander, long skillVar, long skill, long plusLv = 0) => skillVar switch
    {
        _FIN_CMD_SP2 => KindColour + Text(3900917) + "{N}" + BookTime(commander),
        _FIN_TPSK_SP => KindColour + Text(3900147),
        _ => KindColour + Title(skillVar) + ReachAndCost(skill + plusLv),
    };

    /// <summary>The name of a skill without its level, which is the last word.</summary>
    static string WithoutLevel(string? name) => CSUtilManager.LastPrevSTR(name ?? "", " L");

    public static string NameOfActive(long skill) => WithoutLevel(Data.GetKoreanName("Skill_Active", "ASK_NAME", skill));

    public static string NameOfPassive(long skill) => WithoutLevel(Data.GetKoreanName("Skill_Passive", "PSK_NAME", skill));

    public static string GetSkillName(long skillVar, long skill, long plusLv = 0) => (IsPassive(skillVar)
        ? Data.GetKoreanName("Skill_Passive", "PSK_NAME", skill + plusLv)
        : Data.GetKoreanName("Skill_Active", "ASK_NAME", skill + plusLv)) ?? "";

    public static string GetSkillExpl(long commander, long skillVar, long skill, long plusLv = 0) => (skill + plusLv, skillVar) switch
    {
        ( < 1, _FIN_CMD_SP2) => Text(3900918) ?? "",
        var (row, _) when IsPassive(skillVar) => Data.GetKoreanName("Skill_Passive", "PSK_DESC", row) ?? "",
        var (row, _) => Description(commander, row),
    };

    /// <summary>When a skill from a handbook ends.</summary>
    public static string KnownUntil(Commander commander) =>
        $"{Text(5402913)} {CSUtils.Write(commander.GetVarValue(_FIN_CMD_SP2_EXPIRETIME), "yyyy-MM-dd, HH:mm")}";

    /// <summary>The range of a skill and its cost. The points that a commander must have are only added if they differ from the cost.</summary>
    public static string ReachAndCost(long skill)
    {
        var needed = Column("ASK_REQ_AP");
        return $"{RangeColour}{Text(3900395)}: {Column("ASK_MAX_DIST")}{GetASK_USE_BACTStr(skill)}"
            + (needed == Column("ASK_USE_BACT") ? "" : $" / {Text(3900476)}{needed}");

        long Column(string name) => Data.GetCSVIntData("Skill_Active", name, skill);
    }

    /// <summary>How many points the skill costs. Some cost all that the commander has.</summary>
    public static string GetASK_USE_BACTStr(long skill) => Data.GetCSVIntData("Skill_Active", "ASK_USE_BACT", skill) is >= 0 and var cost
        ? $" / {Text(3900017)}: {cost}"
        : $" / {Text(3900018)}";

    /// <summary>The description of a skill at its present level, or a number of levels above.</summary>
    public static string GetGrothSkillExpl(long commander, long skillVar, long plusLv)
    {
        var row = Player.GetPlayerData(commander, skillVar) + plusLv;
        if (IsPassive(skillVar))
            return Data.GetKoreanName("Skill_Passive", "PSK_DESC", row) ?? "";
        var points = Data.GetCSVIntData("Skill_Active", "ASK_REQ_AP", row);
        return Description(commander, row) + (points < 1 ? "" : $"{{N}}{Text(3900527)} {points}");
    }

    static bool IsPassive(long skillVar) => skillVar is _FIN_CMD_SP2 or _FIN_TPSK_SP;

    static string Title(long skillVar) => skillVar switch
    {
        _FIN_TASK_MOS1 => Text(3900144) + "{N}",
        _FIN_TASK_MOS2 => Text(3900146) + "{N}",
        _FIN_TASK_CMD1 => Text(3900143) + "{N}",
        _FIN_TASK_CMD2 => Text(3900145) + "{N}",
        _ => "",
    };

    /// <summary>What an active skill does when this commander uses it.</summary>
    static string Description(long commander, long skill) =>
        StringManager.Instance.MakeString(Data.GetKoreanName("Skill_Active", "ASK_DESC", skill), [], _FIN_CMD_ID, commander) ?? "";

    /// <summary>Until when the commander has the skill. Only for the player's own commanders.</summary>
    static string BookTime(Commander? commander)
    {
        if (commander is null || (!Player.IsGM && !Player.IsMyCommander(commander.CMDID)))
            return "";
        return commander.IsTimeLeftOfSP2 ? KnownColour + KnownUntil(commander) : ForgottenColour + Text(5402918);
    }
}
