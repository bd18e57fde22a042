namespace Larkon.Client;

/// <summary>Names, pictures, colours and prices of commanders.</summary>
public sealed class CSCMDBasicInfo : CommanderRules
{
    static readonly long[] SupportTitles = [3900717, 3900721, 3900724, 3901105, 3901106, 3901107];

    public static CSCMDBasicInfo Instance => Singleton<CSCMDBasicInfo>.Instance;

    static CSVDataParser Parser => CSVDataParser.Instance;

    static bool IsDiscount => Parser.Host.GetPlayerData(ENUMLIST._FIN_GLO_CHANGECMD_DISCOUNT) is not (0 or Sentinel.ErrorValue);

    /// <summary>The colour of a commander's grade, 1 to 10.</summary>
    public Color GetCMDColor(long grade) => ItemGrade.OfCommander(grade).Color;

    /// <summary>The colour of one of the player's commanders.</summary>
    public Color GetCMDColorByID(long commander) => GetCMDColor(Parser.GetCSVIntData("Commander", "CMD_GRADE", commander));

    public Color GetCMDColorByOriginID(long originCmdID) => GetCMDColor(Parser.GetCSVIntData("Commander2", "CMD_GRADE", originCmdID));

    /// <summary>The colour tag of a commander for long texts. Noble and peerless commanders have colours of their own, whatever their grade.</summary>
    public string GetString_Color_ComplexCmd(long type, long grade) => (type switch
    {
        CommanderType.Noble => ItemGrade.Of(ItemGradeGlobalInfo.ItemGradeGI_Set),
        CommanderType.Peerless => ItemGrade.Of(ItemGradeGlobalInfo.ItemGradeGI_Mix),
        _ => ItemGrade.OfCommander(grade),
    }).Tag;

    public string? GetString_CmdType(long type) =>
        StringManager.Instance.GetString_KR(type switch { CommanderType.Noble => 3900358, CommanderType.Peerless => 3900775, _ => 3900193 });

    public string? GetCMDName_BYTID(long originCmdID) => Parser.GetKoreanName("Commander2", "CMD_STRING", originCmdID);

    /// <summary>The name of any commander that the client knows.</summary>
    public string? GetCMDName(long commander) => GetCMDName_BYTID(Parser.Host.GetOriginCMDID(commander));

    /// <summary>The portrait of any commander that the client knows.</summary>
    public string GetCMDIconName(long commander) => GetCMDIconName_TID(Parser.Host.GetOriginCMDID(commander));

    /// <summary>The portrait of a commander; empty if there is none.</summary>
    public string GetCMDIconName_TID(long originCmdID) => Parser.GetStringData("Commander2", "CMD_PORTRAIT_MR", originCmdID) ?? "";

    /// <summary>The grade of any commander that the client knows, or 0.</summary>
    public long GetCMDGrade(long commander) => Parser.Host.GetCommander(commander)?.GetCount(ENUMLIST._FIN_CMD_GRADE) ?? 0;

    /// <summary>The row of "Commander" for one of the player's commanders. Any other id is returned as it is.</summary>
    public long GetCMDTID(long commander) => Parser.Host.GetOriginCMDID(commander) is > 0 and var row ? row : commander;

    /// <inheritdoc cref="CommanderRules.GetReqGoldOfInitCMDMOS_Kor(long, long, bool)"/>
    public long GetReqGoldOfInitCMDMOS_Kor(long grade, long changedCount) => GetReqGoldOfInitCMDMOS_Kor(grade, changedCount, IsDiscount);

    /// <inheritdoc cref="CommanderRules.GetReqSilverCheck_InitCmdSkill(long, bool)"/>
    public long GetReqSilverCheck_InitCmdSkill(long grade) => GetReqSilverCheck_InitCmdSkill(grade, IsDiscount);

    /// <inheritdoc cref="CommanderRules.GetReqGold_InitCmdSkill(long, bool)"/>
    public long GetReqGold_InitCmdSkill(long grade) => GetReqGold_InitCmdSkill(grade, IsDiscount);

    /// <summary>The name of a support position, 10 to 15, or null.</summary>
    public string? GetStringNameOfSupprotTitle(long position) =>
        position is >= 10 and <= 15 ? StringManager.Instance.GetString_KR(SupportTitles[position - 10]) : null;

    /// <summary>The chance that a noble commander gets new values, as text: in all, at first, and the bonus for earlier failures.</summary>
    [TextFunction("FUN_STR_USETICKET2:xxx")]
    public string GetStringCmdStatRate(long failures)
    {
        var (start, bonus) = TalentRules.Chance(failures, Parser.Host.IsGM);
        return $"{{C 63B553FF}}{start + bonus}%{{C A79A77FF}}({start}{{C 5B8254FF}}+{bonus}{{C A79A77FF}})";
    }
}
