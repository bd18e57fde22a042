using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>
/// The tooltip of a skill (5501). If the var is one of a commander's skills, the key is the commander, otherwise a row of commanders or the skill.
/// </summary>
sealed class SkillTooltips : WindowCode<SkillTooltips>
{
    /// <summary>The levels by which a talent grows.</summary>
    const long LevelsOfTalent = 4;

    public static string Path => GUIPath("GUI/CompulsoryGUI/TooltipUI/5501_TLT_SkillInfo");

    /// <summary>Shows a skill that a commander can learn.</summary>
    public static void AddSkillTooltip(PnxControl name, long skill) => Gui.AddTooltip(name, Path, _ASK_ID, skill);

    /// <summary>The labels with the names of a commander's skills show what the skills do.</summary>
    [Serves("5374_LBL_DurationSkillName", "5374_LBL_OwnSkillName_1..2", "5374_LBL_SkillBookName", "5374_LBL_TroopsSkillName_1..3",
        "5402_LBL_DurationSkillName", "5402_LBL_OwnSkillName_1..2", "5402_LBL_SkillBookName", "5402_LBL_TroopsSkillName_1..3",
        "5554_LBL_OwnSkillName_1..2", "5554_LBL_SkillBookName", "5554_LBL_TroopsSkillName_1..3",
        "5589_LBL_DurationSkillName", "5589_LBL_OwnSkillName_1..2", "5589_LBL_SkillBookName")]
    static void Over_5554_LBL_DurationSkillName(PnxLabel name, long commander)
    {
        var skill = VarOf(name);
        if (name.Enabled && Player.GetCommander(commander) is { } found && found.GetCount(skill) > 0
            && (skill != _FIN_CMD_SP2 || found.IsTimeLeftOfSP2))
            Gui.AddTooltip(name, Path, skill, commander);
    }

    /// <summary>The talent of a kind of commander, at its highest level.</summary>
    static void Over_5516_LBL_SelectCmdSkill(PnxLabel name, long origin) => Gui.AddTooltip(name, Path, _FIN_ORIGIN_ID, origin);

    static string Onxxx_5501_LBL_Name(long kind, long key) => SkillTexts.GetSkillName(VarOf(kind), SkillOf(kind, key));

    static string Onxxx_5501_LBL_Head(long kind, long key) =>
        SkillTexts.GetSkillHead(IsSkillVar(kind) ? Player.GetCommander(key) : null, VarOf(kind), SkillOf(kind, key));

    static string Onxxx_5501_LBL_Desc(long kind, long key) =>
        SkillTexts.GetSkillExpl(IsSkillVar(kind) ? key : 0, VarOf(kind), SkillOf(kind, key));

    [Serves("5374_LBL_OwnSkillName_1..2", "5374_LBL_TroopsSkillName_1..3",
        "5402_LBL_DurationSkillName", "5402_LBL_OwnSkillName_1..2", "5402_LBL_TroopsSkillName_1..3",
        "5554_LBL_DurationSkillName", "5554_LBL_OwnSkillName_1..2", "5554_LBL_TroopsSkillName_1..3",
        "5589_LBL_DurationSkillName", "5589_LBL_OwnSkillName_1..2")]
    public static string Onxxx_5374_LBL_DurationSkillName(PnxLabel label, long commander)
    {
        var skill = VarOf(label);
        return SkillTexts.GetSkillName(skill, SkillOf(skill, commander));
    }

    /// <summary>A guest's talent; the key is one of the player's commanders.</summary>
    static string Onxxx_5358_LBL_DuranSkillName(long commander) => SkillTexts.GetSkillName(_FIN_TPSK_SP, SkillOf(_FIN_TPSK_SP, commander));

    static string Onxxx_5358_LBL_DuranSkillDesc(long commander) => SkillTexts.GetSkillExpl(commander, _FIN_TPSK_SP, SkillOf(_FIN_TPSK_SP, commander));

    /// <summary>Whether the var is one of a commander's skills.</summary>
    static bool IsSkillVar(long kind) => kind is >= _FIN_TPSK_SP and <= _FIN_TASK_CMD2 or _FIN_CMD_SP2;

    /// <summary>The var of the skill that the tooltip describes. A row of the table "Commander" stands for the talent.</summary>
    static long VarOf(long kind) => IsSkillVar(kind) ? kind : kind == _ASK_ID ? _FIN_TASK_CMD1 : _FIN_TPSK_SP;

    static long VarOf(PnxControl name) => name.Name[(name.Name.LastIndexOf("LBL_", StringComparison.Ordinal) + 4)..] switch
    {
        "OwnSkillName_1" => _FIN_TASK_CMD1,
        "OwnSkillName_2" => _FIN_TASK_CMD2,
        "TroopsSkillName_1" => _FIN_TASK_BS,
        "TroopsSkillName_2" => _FIN_TASK_MOS1,
        "TroopsSkillName_3" => _FIN_TASK_MOS2,
        "SkillBookName" => _FIN_CMD_SP2,
        _ => _FIN_TPSK_SP,
    };

    static long SkillOf(long kind, long key) => true switch
    {
        _ when IsSkillVar(kind) => Player.GetCommander(key)?.GetCount(kind) ?? 0,
        _ when kind == _FIN_ORIGIN_ID => Data.GetCSVIntData("Commander2", "CMD_TPSK_SP", key) + LevelsOfTalent,
        _ => key,
    };
}
