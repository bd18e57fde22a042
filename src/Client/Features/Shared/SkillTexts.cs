using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>What there is to say about a commander's skill. The var says which of his skills is meant.</summary>
static class SkillTexts
{
    const string Kind = "{C 1FBD32FF}";
    const string Reach = "{C 53A616FF}";
    const string Known = "{C 5BAAC9FF}";
    const string Forgotten = "{C DB1B1AFF}";

    /// <summary>The kind of skill, and what using it takes; for one out of a book, until when he knows it.</summary>
    /// <param name="plusLv">How many levels further than the skill itself.</param>
    public static string GetSkillHead(Commander? commander, long skillVar, long skill, long plusLv = 0) => skillVar switch
    {
        _FIN_CMD_SP2 => Kind + Text(3900917) + "{N}" + BookTime(commander),
        _FIN_TPSK_SP => Kind + Text(3900147),
        _ => Kind + Title(skillVar) + ReachAndCost(skill + plusLv),
    };

    /// <summary>A skill without its level, which is the last word of its name.</summary>
    static string WithoutLevel(string? name) => CSUtilManager.LastPrevSTR(name ?? "", " L");

    /// <summary>The name of a skill that is used in battle, without its level.</summary>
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

    /// <summary>When a skill out of a book will be forgotten.</summary>
    public static string KnownUntil(Commander commander) =>
        $"{Text(5402913)} {CSUtils.Write(commander.GetVarValue(_FIN_CMD_SP2_EXPIRETIME), "yyyy-MM-dd, HH:mm")}";

    /// <summary>How far a skill reaches, and what it takes. Most take as many points as one needs to have.</summary>
    public static string ReachAndCost(long skill)
    {
        var needed = Column("ASK_REQ_AP");
        return $"{Reach}{Text(3900395)}: {Column("ASK_MAX_DIST")}{GetASK_USE_BACTStr(skill)}"
            + (needed == Column("ASK_USE_BACT") ? "" : $" / {Text(3900476)}{needed}");

        long Column(string name) => Data.GetCSVIntData("Skill_Active", name, skill);
    }

    /// <summary>How many of his points a commander spends on a skill; some take all that he has.</summary>
    public static string GetASK_USE_BACTStr(long skill) => Data.GetCSVIntData("Skill_Active", "ASK_USE_BACT", skill) is >= 0 and var cost
        ? $" / {Text(3900017)}: {cost}"
        : $" / {Text(3900018)}";

    /// <summary>A skill that grows, at its present level or one further.</summary>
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

    /// <summary>Until when the skill is known. That is nobody's business but the commander's lord's.</summary>
    static string BookTime(Commander? commander)
    {
        if (commander is null || (!Player.IsGM && !Player.IsMyCommander(commander.CMDID)))
            return "";
        return commander.IsTimeLeftOfSP2 ? Known + KnownUntil(commander) : Forgotten + Text(5402918);
    }
}
