using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.CommanderHelp;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>What the pointer is told in the windows of commanders, beyond the sentences that are always the same.</summary>
public sealed partial class GUIManager
{
    /// <summary>Where the commander comes from.</summary>
    static string? Tip_5554_LBL_DetailCmdFlag(long commander) => Text(Data.GetCSVIntData("Commander", "CMD_NATION", commander) switch
    {
        GlobalVar.CONST_COUNTRY_YUI => 3900458,
        GlobalVar.CONST_COUNTRY_CHOC => 3900459,
        GlobalVar.CONST_COUNTRY_O => 3900460,
        _ => 3900461,
    });

    /// <summary>What the stars mean, for each of the three kinds of commanders.</summary>
    static string? Tip_5554_LBL_DetailInGrade(long commander) =>
        Text(Player.GetCommander(commander)?.GetVarValue(_FIN_CMD_TYPE) switch { 2 => 3900881, 1 => 3900468, _ => 3900467 });

    /// <summary>What the sign of a master says. Those who have outgrown all signs have one for their stars.</summary>
    static string? Tip_5554_BOX_DetailMastery(long commander) => Player.GetCommander(commander) is not { EnchantLevel: >= 1 } master ? null
        : Data.GetKoreanName("CMDMastery", "CMDMSTR_DESC", !master.IsEvolution ? master.EnchantLevel + 1 : master.Grade switch { <= 8 => 311, 9 => 312, _ => 313 });

    static string? Tip_5554_BOX_DetailLock(PnxControl sign, long commander)
    {
        var origin = Player.GetOriginCMDID(commander);
        return (Data.GetCSVIntData("Commander2", "CMD_REQ_MIX_1", origin), Data.GetCSVIntData("Commander2", "CMD_REQ_PLV", origin)) switch
        {
            (2, _) => Text(3901070),
            (1, _) => Text(3901065),
            (_, >= 1) => Data.GetKoreanName("Description", "DESC_DETAIL", sign.Name),
            _ => null,
        };
    }

    static string? Tip_5554_BTN_CmdInitMos() => Text(5554916);

    static string? Tip_5554_BTN_CmdInitSkill() => Text(5554917);

    static string? Tip_5554_BTN_MixGrade() => Text(5554918);

    /// <summary>Somebody is needed to win others over: who they are.</summary>
    void Over_5554_BOX_DetailResol(PnxControl sign, long commander)
    {
        if (Player.GetCommander(commander) is { } found)
            AddTooltip(sign, Convert("GUI/CompulsoryGUI/TooltipUI/5401_TLT_EIDCmdResol"), _FIN_ORIGIN_ID, found.OriginCMDID);
    }

    static string? Onxxx_5401_LBL_Title() => Text(3900944);

    static RowKeys Rows_5401_TXT_CmdList(long origin) => new(Data.GetContainsValueList_GaResolution(origin), _FIN_ORIGIN_ID);

    /// <summary>The talent without its level.</summary>
    static string? Onxxx_5401_LBL_PassiveSkill(long origin) =>
        Data.GetKoreanName("Skill_Passive", "PSK_NAME", Data.GetCSVIntData("Commander2", "CMD_TPSK_SP", origin)) is { } talent
            ? talent[..(talent.LastIndexOf(" L", StringComparison.Ordinal) is > 0 and var level ? level : talent.Length)]
            : null;

    static string Tip_5554_BOX_MixQuestion() => Page(3900678, 3900680, 3900681, 3941047, 3941073);

    void Over_5554_PIC_Card_CMD_1(PnxBox card) => OpenEIDCmdInfo(card, MixLeftCMDID);

    void Over_5554_PIC_Card_CMD_2(PnxBox card) => OpenEIDCmdInfo(card, MixRightCMDID);

    /// <summary>What a place beside the formation is good for, or what it brings with the one who stands there.</summary>
    void Over_5554_TXT_DispositionSupport(PnxTextureTable places, long commander, int place)
    {
        if (place >= SupportPlaces.Length)
            return;
        var (free, closed) = SupportPlaces[place];
        Open_5131_TLT_DescriptionTip(places, $"{Heading(CSCMDBasicInfo.Instance.GetStringNameOfSupprotTitle(place + 10))}{{N}}" + (commander > 0
            ? CSBuffBasicManager.Instance.GetStringNameOfSupprotBuff(place + 10, Player.GetCommander(commander))
            : Text(free) + (place < Player.GetPlayerData(0, _FIN_PC_CHEER_COUNT) ? "" : "{N}" + Text(closed))));
    }

    void Over_5555_TXT_PubSlot(PnxTextureTable guests, long commander) => OpenIDCmdInfo(guests, Player.GetOriginCMDID(commander));

    /// <summary>Who is on leave comes back for a large castle only.</summary>
    void Over_5555_TXT_OfficePubSlot(PnxTextureTable guests, long origin)
    {
        if (Data.GetCSVIntData("Commander2", "CMD_REQ_PLV", origin) is var level && level > Player.GetBuildingLV(Larkon.Shared.GameConstants.MainBuildingID))
            Open_5131_TLT_DescriptionTip(guests, $"{Heading(GetCommanderName(origin))}{{N}}{Text(3900409)}{level}");
        else
            OpenIDCmdInfo(guests, origin);
    }

    /// <summary>A skill that can grow: what it does now, and one level further.</summary>
    void Over_5201_TXT_BildUp(PnxTextureTable steps, long growth)
    {
        if (steps.ParentWindow?.VarKeyValue is { } commander && Larkon.Shared.CommanderGrowth.SkillOf(growth) is { } skill)
            Open_5131_TLT_DescriptionTip(steps, $"{GetGrothSkillExpl(commander, skill.Var, 0)}{{N}}{{C 54A518FF}}{GetGrothSkillExpl(commander, skill.Var, 1)}");
    }
}

file static class CommanderHelp
{
    /// <summary>The texts for a free place and for one that has to be opened.</summary>
    public static readonly (long Free, long Closed)[] SupportPlaces =
        [(3900718, 3900719), (3900722, 3900723), (3900725, 3900726), (3901108, 3901109), (3901122, 3901123), (3941015, 3941016)];

    public static string Heading(string? text) => $"{{C FFC85AFF}}{text}{{C ?}}";

    /// <summary>A heading, and a paragraph for each text.</summary>
    public static string Page(long heading, params long[] texts) => Heading(Text(heading)) + string.Concat(texts.Select(text => "{N}" + Text(text)));
}
