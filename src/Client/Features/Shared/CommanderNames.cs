/*
 * Turns a commander's number into the texts about him: name, grade, level, strengths, mastery,
 * skill and country. Two kinds of lookup are used. Handlers that need his own values ask the
 * player for the commander and have a fallback if he isn't found, while others read the Commander
 * table directly by the number. A found commander also leads to his OriginCMDID, the key of the
 * Commander2 table. Several handlers recolour their label as well as returning its text.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>Fills controls about a commander in many windows. Their key is the commander (CmdID).</summary>
sealed class CommanderNames : WindowCode<CommanderNames>
{
    /// <summary>The name of a commander. Enemies with the same name have numbers, so that the player can tell them apart.</summary>
    [Serves("3003_LBL_Desc1", "5554_LBL_TrainingName")]
    public static string Onxxx_CmdID_LBL_CmdName(long commander) => commander < 1 ? ""
        : CSBattleObjectMgr.Instance is var battle && !battle.IsPVP() && battle.GetConvertCMDName(commander) is { Length: > 0 } enemy ? enemy
        : Data.GetKoreanName("Commander", "CMD_STRING", commander) ?? "";

    /// <summary>The name in the colour of the grade.</summary>
    [Serves(
        "692_LBL_CmdName", "693_LBL_CmdName", "696_LBL_CmdName", "697_LBL_CmdName", "5361_LBL_AwakeName", "5361_LBL_EvolutionName",
        "5361_LBL_InName", "5361_LBL_ResultCmd", "5361_LBL_ReviveName", "5361_LBL_SlotName1..4", "5361_LBL_TranscendName",
        "5374_LBL_DetailCmdName", "5577_LBL_CmdName")]
    static string Onxxx_CmdID_LBL_GradeCmdName(PnxControl label, long commander)
    {
        // A commander whom the player doesn't have, such as an enemy, still gets his name below,
        // but the label keeps its present colour.
        if (Player.GetCommander(commander) is { } found)
            label.Style.Normal.TextColor = CSCMDBasicInfo.Instance.GetCMDColorByOriginID(found.OriginCMDID);
        return Onxxx_CmdID_LBL_CmdName(commander);
    }

    /// <summary>The name in the colour that the label has for noble, peerless or other commanders.</summary>
    [Serves(
        "5402_LBL_DetailCmdName", "5558_LBL_DetailCmdName",
        "5571_LBL_CmdName", "5575_LBL_DetailCmdName", "5589_LBL_DetailCmdName")]
    static string Onxxx_CmdID_LBL_UniqueCmdName(PnxControl label, long commander)
    {
        // Here an unknown commander gives an empty text, and the style stays untouched.
        if (Player.GetCommander(commander) is not { } found)
            return "";
        var style = label.Style;
        // The label's other style states serve as a palette: Focused holds the colour for noble
        // commanders, OnNormal for peerless ones and Active for the rest. The chosen colour is
        // copied into Normal, so a label listed here needs these states filled in its layout.
        style.Normal.TextColor = (found.GetVarValue(_FIN_CMD_TYPE) switch
        {
            CommanderType.Noble => style.Focused,
            CommanderType.Peerless => style.OnNormal,
            _ => style.Active,
        }).TextColor;
        // This name comes from the Commander2 row, and game masters see the row's number behind
        // it. Onxxx_CmdID_LBL_CmdName reads the Commander table instead and adds no number.
        return GetCommanderName(found.OriginCMDID);
    }

    /// <summary>A commander's name. Ordinary commanders have the colour of their grade, the others that of their kind.</summary>
    [Serves(
        "5201_LBL_CmdName", "5262_LBL_CmdName", "5402_LBL_InName", "5516_LBL_MyCmdName", "5554_LBL_DetailCmdName", "5554_LBL_GeneralName",
        "5802_LBL_MyCmdName", "6010_LBL_MyCmdName")]
    public static string Onxxx_CmdID_LBL_UniqueAndGradeCmdName(PnxControl label, long commander)
    {
        if (Player.GetCommander(commander) is not { } found)
            return "";
        var style = label.Style;
        // Noble and peerless commanders take their colours from the same style states as in
        // Onxxx_CmdID_LBL_UniqueCmdName. The rest get the colour of their grade, so Active isn't
        // read here.
        style.Normal.TextColor = found.GetVarValue(_FIN_CMD_TYPE) switch
        {
            CommanderType.Noble => style.Focused.TextColor,
            CommanderType.Peerless => style.OnNormal.TextColor,
            _ => CSCMDBasicInfo.Instance.GetCMDColorByOriginID(found.OriginCMDID),
        };
        return GetCommanderName(found.OriginCMDID);
    }

    /// <summary>
    /// Colour and grade are looked up by the commander's number itself, so this also works for one
    /// whom the player doesn't have.
    /// </summary>
    [Serves("5361_LBL_InGrade", "5402_LBL_InGrade", "5554_LBL_GeneralGreade", "5555_LBL_Grade")]
    public static string Onxxx_CmdID_LBL_GradeStr(PnxControl label, long commander)
    {
        label.Style.Normal.TextColor = CSCMDBasicInfo.Instance.GetCMDColorByID(commander);
        // Below 1 there is no row to read, and the suffix must not stand alone.
        return commander > 0 ? Data.GetCSVData("Commander", "CMD_GRADE", commander) + Text(3900079) : "";
    }

    /// <summary>The grade, on the background that the label has for noble, peerless or other commanders.</summary>
    [Serves(
        "5374_LBL_DetailInGrade", "5402_LBL_DetailInGrade", "5554_LBL_DetailInGrade", "5558_LBL_DetailInGrade", "5575_LBL_DetailInGrade",
        "5589_LBL_DetailInGrade")]
    public static string Onxxx_CmdID_LBL_UniqueCmdGrade(PnxControl label, long commander)
    {
        if (Player.GetCommander(commander) is not { } found)
            return "";
        var style = label.Style;
        // The backgrounds lie in other states than the name colours: Active for noble, Focused for
        // peerless and Hover for the rest. Focused therefore means noble in a name label but
        // peerless here, and the two choices can't be merged.
        style.Normal.Background = (found.GetVarValue(_FIN_CMD_TYPE) switch
        {
            CommanderType.Noble => style.Active,
            CommanderType.Peerless => style.Focused,
            _ => style.Hover,
        }).Background;
        // The colour still follows the grade, while the background tells the kind.
        style.Normal.TextColor = CSCMDBasicInfo.Instance.GetCMDColorByOriginID(found.OriginCMDID);
        // The bare grade without the suffix, from the Commander2 row. A missing value becomes an
        // empty text.
        return Data.GetCSVData("Commander2", "CMD_GRADE", found.OriginCMDID) ?? "";
    }

    /// <summary>
    /// At level 12 with row 506 a game master reads "Lv 12 (506)" and other players read "Lv 12".
    /// </summary>
    [Serves("5554_LBL_GeneralLevel", "5554_LBL_DetailLevel")]
    static string Onxxx_5374_LBL_CmdLevel(long commander) => Player.GetCommander(commander) is not { } found ? ""
        : Player.IsGM ? $"Lv {found.Level} ({found.OriginCMDID})" : $"Lv {found.Level}";

    [Serves("5361_LBL_CurStr")]
    static string Onxxx_CmdID_LBL_CmdSTRValueStr(long commander) => Strength(commander, 3900633, _FIN_CMD_STR);

    [Serves("5361_LBL_CurInt")]
    static string Onxxx_CmdID_LBL_CmdINTValueStr(long commander) => Strength(commander, 3900634, _FIN_CMD_INT);

    [Serves("5361_LBL_CurWil")]
    static string Onxxx_CmdID_LBL_CmdWILValueStr(long commander) => Strength(commander, 3900635, _FIN_CMD_WIL);

    /// <summary>
    /// The rows of the mastery table are one ahead of the level: level 0 reads row 1, level 4 reads
    /// row 5. CommanderPictures.MasteryPicture uses the same offset, so name and icon belong
    /// together.
    /// </summary>
    [Serves("5361_LBL_CurRating")]
    static string? Onxxx_CmdID_LBL_CmdMasteryName(long commander) => Player.GetCommander(commander) is { } found
        ? Data.GetKoreanName("CMDMastery", "CMDMSTR_NAME", found.EnchantLevel + 1)
        : null;

    /// <summary>
    /// The mastery gathered so far, or 0 if the player doesn't have the commander.
    /// </summary>
    static string Onxxx_CmdID_LBL_CurMasteryExp(long commander) =>
        CSUtils.GetString_Currency(Player.GetCommander(commander)?.GetCount(_FIN_CMD_MASTERY) ?? 0);

    /// <summary>The mastery that the next step requires.</summary>
    static string Onxxx_CmdID_LBL_ReqMasteryExp(long commander) =>
        CSUtils.GetString_Currency(Player.GetCommander(commander) is { } found
            ? Math.Max(0, MasteryRules.Needed(Data.Tables, found, found.EnchantLevel + 1))
            : 0);

    /// <summary>The mastery that another commander gets when this one retires.</summary>
    [Serves("5361_LBL_SlotExp1..4")]
    static string Onxxx_CmdID_LBL_ProvidExp(long commander) =>
        Player.GetCommander(commander) is { } found ? CSUtils.GetString_Currency(MasteryRules.LeftBy(Data.Tables, found)) : "";

    /// <summary>The skill that a commander has from a handbook for some days.</summary>
    [Serves("5374_LBL_SkillBookName", "5402_LBL_SkillBookName", "5554_LBL_SkillBookName", "5589_LBL_SkillBookName")]
    public static string? Onxxx_CmdID_LBL_SkillBook(long commander) => Player.GetCommander(commander) is { IsTimeLeftOfSP2: true } found
        ? Data.GetKoreanName("Skill_Passive", "PSK_NAME", found.GetVarValue(_FIN_CMD_SP2))
        : Text(3900065);

    /// <summary>
    /// The country is read from the Commander table by the commander's number, so he need not
    /// belong to the player.
    /// </summary>
    [Serves(
        "5374_LBL_CountryFlag", "5402_LBL_CountryFlag", "5554_LBL_DetailCmdFlag", "5558_LBL_CountryFlag", "5575_LBL_CountryFlag",
        "5589_LBL_DetailCmdFlag")]
    static string? Onxxx_CmdID_LBL_CmdCountryName(long commander) =>
        PlayerValues.CountryName(Data.GetCSVIntData("Commander", "CMD_NATION", commander));

    /// <summary>The name of a commander's row. Game masters also see its number.</summary>
    public static string GetCommanderName(long origin) => Data.GetKoreanName("Commander2", "CMD_STRING", origin) + (Player.IsGM ? $"{origin}" : "");

    /// <summary>The row of the commander who represents a country.</summary>
    public static long GetRepresentCMDIDOfNation(long country) => country switch
    {
        GlobalVar.CONST_COUNTRY_YUI => 506,
        GlobalVar.CONST_COUNTRY_CHOC => 505,
        GlobalVar.CONST_COUNTRY_O => 507,
        _ => 570,
    };

    /// <summary>
    /// Joins a caption and a value of the player's commander: with a value of 95 the text is the
    /// caption, a colon and 95. The parameter called name is the number of a text, and var is the
    /// variable to read.
    /// </summary>
    static string Strength(long commander, long name, long var) =>
        Player.GetCommander(commander) is { } found ? $"{Text(name)}: {found.GetVarValue(var)}" : "";
}
