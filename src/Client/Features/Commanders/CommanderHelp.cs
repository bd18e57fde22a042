using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>What the pointer is told in the windows of commanders, beyond the sentences that are always the same.</summary>
sealed class CommanderHelp : WindowCode<CommanderHelp>
{
    /// <summary>The texts for a free place and for one that has to be opened.</summary>
    static readonly (long Free, long Closed)[] SupportPlaces =
        [(3900718, 3900719), (3900722, 3900723), (3900725, 3900726), (3901108, 3901109), (3901122, 3901123), (3941015, 3941016)];

    /// <summary>Where the commander comes from.</summary>
    [Serves("5402_LBL_CountryFlag", "5402_PIC_CountryFlag", "5554_PIC_DetailCmdFlag", "5589_LBL_DetailCmdFlag", "5589_PIC_DetailCmdFlag")]
    static string? Tip_5554_LBL_DetailCmdFlag(long commander) => Text(Data.GetCSVIntData("Commander", "CMD_NATION", commander) switch
    {
        GlobalVar.CONST_COUNTRY_YUI => 3900458,
        GlobalVar.CONST_COUNTRY_CHOC => 3900459,
        GlobalVar.CONST_COUNTRY_O => 3900460,
        _ => 3900461,
    });

    /// <summary>What the stars mean, for each of the three kinds of commanders.</summary>
    [Serves("5402_LBL_DetailInGrade", "5402_PIC_Star", "5554_PIC_DetailInGrade", "5589_LBL_DetailInGrade", "5589_PIC_Star")]
    public static string? Tip_5554_LBL_DetailInGrade(long commander) =>
        Text(Player.GetCommander(commander)?.GetVarValue(_FIN_CMD_TYPE) switch { 2 => 3900881, 1 => 3900468, _ => 3900467 });

    /// <summary>Whether the troops fight with steel, with ruse, or either way.</summary>
    static string? Onxxx_5357_LBL_MosTypeExplain(long commander) =>
        Data.GetCSVIntData("Commander", "CMD_TYPE_TMOS", commander) is >= 1 and <= 3 and var way ? Text(3900121 + way) : "";

    /// <summary>What the sign of a master says. Those who have outgrown all signs have one for their stars.</summary>
    [Serves("5402_BOX_DetailMastery", "5589_BOX_DetailMastery")]
    static string? Tip_5554_BOX_DetailMastery(long commander)
    {
        if (Player.GetCommander(commander) is not { EnchantLevel: >= 1 } master)
            return null;
        var sign = !master.IsEvolution ? master.EnchantLevel + 1 : master.Grade switch { <= 8 => 311, 9 => 312, _ => 313 };
        return Data.GetKoreanName("CMDMastery", "CMDMSTR_DESC", sign);
    }

    [Serves("5402_BOX_CmdLock", "5589_BOX_DetailLock")]
    static string? Tip_5554_BOX_DetailLock(long commander)
    {
        var origin = Player.GetOriginCMDID(commander);
        return (Data.GetCSVIntData("Commander2", "CMD_REQ_MIX_1", origin), Data.GetCSVIntData("Commander2", "CMD_REQ_PLV", origin)) switch
        {
            (2, _) => Text(3901070),
            (1, _) => Text(3901065),
            (_, >= 1) => Data.GetKoreanName("Description", "DESC_DETAIL", "5554_BOX_DetailLock"),
            _ => null,
        };
    }

    static string? Tip_5554_BTN_CmdInitMos() => Text(5554916);

    [Serves("5589_PIC_Event")]
    static string? Tip_5554_PIC_Event() => Text(5554917);

    static string? Tip_5554_BTN_CmdInitSkill(PnxButton button) => DescriptionFromTable(
        button, Player.GetCommander(TroopsWindow.GetSelectedCommanderInCommanderListT()) is { } chosen
            ? Goods.Gold(CSCMDBasicInfo.Instance.GetReqGoldOfInitSkillPoint(chosen.Grade)) : Goods.None);

    static string? Tip_5554_BTN_MixGrade() => Text(5554918);

    /// <summary>Somebody is needed to win others over: who they are.</summary>
    [Serves("5402_BOX_DetailResol", "5589_BOX_DetailResol")]
    static void Over_5554_BOX_DetailResol(PnxControl sign, long commander)
    {
        if (Player.GetCommander(commander) is { } found)
            Gui.AddTooltip(sign, GUIPath("GUI/CompulsoryGUI/TooltipUI/5401_TLT_EIDCmdResol"), _FIN_ORIGIN_ID, found.OriginCMDID);
    }

    /// <summary>Who is about to be merged may be worth more to somebody else.</summary>
    static void Over_5554_PIC_GeneralResol(PnxControl sign, long commander)
    {
        if (TroopsWindow.Tab == TroopsWindow.MergeTab)
            Over_5554_BOX_DetailResol(sign, commander);
    }

    static string? Onxxx_5401_LBL_Title() => Text(3900944);

    static RowKeys Rows_5401_TXT_CmdList(long origin) => new(Data.GetContainsValueList_GaResolution(origin), _FIN_ORIGIN_ID);

    /// <summary>The talent without its level.</summary>
    public static string? Onxxx_5401_LBL_PassiveSkill(long origin) =>
        Data.GetKoreanName("Skill_Passive", "PSK_NAME", Data.GetCSVIntData("Commander2", "CMD_TPSK_SP", origin)) is { } talent
            ? talent[..(talent.LastIndexOf(" L", StringComparison.Ordinal) is > 0 and var level ? level : talent.Length)]
            : null;

    static void Over_5554_BOX_MixQuestion(PnxBox question) => Gui.AddFixedTooltip(question, GUIPath("GUI/ToolTips/5337_TLT_CmdMixBufInfo"), 0, 0);

    static string? Onxxx_5337_LBL_Title() => Text(3900678);

    static string? Onxxx_5337_LBL_FirstTitle() => Text(3900679);

    static string? Onxxx_5337_LBL_FirstDesc1() => Text(3900680);

    static string? Onxxx_5337_LBL_FirstDesc2() => Text(3900681);

    static string? Onxxx_5337_LBL_FirstDesc3() => Text(3941047);

    static string? Onxxx_5337_LBL_FirstDesc4() => Text(3941073);

    static void Over_5554_BOX_SupportQuestion(PnxBox question) =>
        Gui.AddFixedTooltip(question, GUIPath("GUI/CompulsoryGUI/TooltipUI/5354_TLT_SupportDesc"), 0, 0);

    static void Over_5555_BOX_Question(PnxBox question) => Gui.AddFixedTooltip(question, GUIPath("GUI/ToolTips/5351_TLT_PubShadowCmdInfo"), 0, 0);

    /// <summary>The formation that is chosen, and how it goes with the others.</summary>
    static void Over_5573_BOX_FormQuestion(PnxBox question) =>
        Gui.AddFixedTooltip(question, GUIPath("GUI/ToolTips/6011_TLT_AVFormTooltip"), _FIN_POS_ID, Player.CurSelectedFormationID);

    static string? Onxxx_6011_LBL_Name(long formation) => Data.GetKoreanName("Formation", "FORM_NAME", formation);

    static string? Onxxx_6011_LBL_Desc(long formation) => Data.GetKoreanName("Formation", "FORM_DESC", formation);

    /// <summary>Beside the list of commanders the chosen one is shown, unless something else takes that place.</summary>
    static void Over_5554_TXT_General(PnxTextureTable list, long commander)
    {
        if (TroopsWindow.Tab != TroopsWindow.GeneralTab)
            CommanderTooltips.OpenEIDCmdInfo(list, commander);
    }

    [Serves(
        "5173_TXT_Support", "5174_TXT_Support", "5526_TXT_CMD", "5526_TXT_CMD_Support", "5537_TXT_CMD", "5537_TXT_CMD_Support", "5606_TXT_CMD",
        "5606_TXT_CMD_Support")]
    static void Over_5554_TXT_Traning(PnxTextureTable places, long commander) => CommanderTooltips.OpenEIDCmdInfo(places, commander);

    /// <summary>Whoever has been put in place to learn or to teach, or has come of a merge.</summary>
    [Serves("5554_PIC_Card_CMD_Result", "5361_BOX_SlotData1..4", "5361_BOX_TranscendCol", "5361_BOX_ReviveCol", "5361_BOX_AwakeCol",
        "5361_BOX_EvolutionCol", "5402_BOX_Cmd")]
    static void Over_5361_BOX_ResultCmd(PnxControl place, long commander) => CommanderTooltips.OpenEIDCmdInfo(place, commander);

    /// <summary>What a step of a career uses up.</summary>
    [Serves("5361_BOX_MaterialOver2..4", "5361_BOX_RMaterialOver1..4", "5361_BOX_AMaterialOver1..4", "5361_BOX_EVMaterialOver1..4")]
    static void Over_5361_BOX_MaterialOver1(PnxBox row, long kind) => ItemTooltips.OpenIDItemTooltip(row, kind);

    static void Over_5554_PIC_Card_CMD_1(PnxControl card) => CommanderTooltips.OpenEIDCmdInfo(card, Merging.Instance.MixLeftCMDID);

    static void Over_5554_PIC_Card_CMD_2(PnxControl card) => CommanderTooltips.OpenEIDCmdInfo(card, Merging.Instance.MixRightCMDID);

    static void Over_5554_TXT_DispositionSupport(PnxTextureTable places, long commander, int place)
    {
        if (place < SupportPlaces.Length)
            Gui.AddTooltip(places, GUIPath("GUI/CompulsoryGUI/TooltipUI/5352_TLT_SupporterInfo"), place, commander);
    }

    static string? Onxxx_5352_LBL_SupproterType(long place, long commander) => CSCMDBasicInfo.Instance.GetStringNameOfSupprotTitle(place + 10);

    /// <summary>What a place beside the formation is good for, or what it brings with the one who stands there.</summary>
    static string? Onxxx_5352_LBL_SupproterDesc(long place, long commander)
    {
        if (commander > 0)
            return CSBuffBasicManager.Instance.GetStringNameOfSupprotBuff(place + 10, Player.GetCommander(commander));
        if (place < 0 || place >= SupportPlaces.Length)
            return "";
        var (free, closed) = SupportPlaces[place];
        var isOpen = place < Player.GetPlayerData(0, _FIN_PC_CHEER_COUNT);
        return Text(free) + (isOpen ? "" : "{N}" + StringManager.Instance.MakeString(Text(closed), [], 0, place));
    }

    static void Over_5555_TXT_PubSlot(PnxTextureTable guests, long commander) =>
        CommanderTooltips.OpenIDCmdInfo(guests, Player.GetOriginCMDID(commander));

    /// <summary>Who is on leave comes back for a large castle only.</summary>
    static void Over_5555_TXT_OfficePubSlot(PnxTextureTable guests, long origin)
    {
        if (origin > 0)
            CommandersOnLeave.Update5555_LBL_EmplyCostConts(origin);
        if (LevelToReturn(origin) > Player.GetBuildingLV(GameConstants.MainBuildingID))
            Gui.AddTooltip(guests, GUIPath("GUI/ToolTips/5363_TLT_PubReqLevel"), _FIN_ORIGIN_ID, origin);
        else
            CommanderTooltips.OpenIDCmdInfo(guests, origin);
    }

    static string? Onxxx_5363_LBL_CmdName(long origin) => CommanderNames.GetCommanderName(origin);

    static string Onxxx_5363_LBL_ReqLevel(long origin) => $"{Text(3900409)}{LevelToReturn(origin)}";

    /// <summary>A skill that can grow: what it does now, and one level further.</summary>
    static void Over_5201_TXT_BildUp(PnxTextureTable steps, long growth)
    {
        if (steps.ParentWindow?.VarKeyValue is { } commander && CommanderGrowth.SkillOf(growth) is { } skill)
            Gui.AddFixedTooltip(steps, GUIPath("GUI/ToolTips/5343_TLT_Growth_SkillDetail"), skill.Var, commander);
    }

    static string Onxxx_5343_LBL_Desc_1(long skillVar, long commander) => SkillTexts.GetGrothSkillExpl(commander, skillVar, 0);

    static string Onxxx_5343_LBL_Desc_2(long skillVar, long commander) => SkillTexts.GetGrothSkillExpl(commander, skillVar, 1);

    static string? Onxxx_6005_LBL_Title() => Text(3901151);

    static void Over_5361_BOX_Question5(PnxBox question) =>
        Gui.AddFixedTooltip(question, GUIPath("GUI/CompulsoryGUI/TooltipUI/6005_TLT_CMDReinforceInfo"), 0, 0);

    static RowKeys Rows_6005_TXT_Experience() => new([1, 2, 3, 4, 5, 6, 7, 8, 9, 10]);

    [Serves("6005_LBL_Column2..7")]
    static string Onxxx_6005_LBL_Column1(PnxLabel label) => $"{label.Name[^1] - '1'}";

    static string Onxxx_6005_LBL_Grade(long stars) => $"{stars}{Text(3900079)}";

    /// <summary>What somebody with so many stars can teach, from no mastery on.</summary>
    [Serves("6005_LBL_Mastery2..7")]
    static string Onxxx_6005_LBL_Mastery1(PnxLabel label, long stars) =>
        CSUtils.GetString_Currency(Data.GetCSVIntData("CMDProvide", $"CMDPRV_REQ_{stars}", label.Name[^1] - '0'));

    static long LevelToReturn(long origin) => Data.GetCSVIntData("Commander2", "CMD_REQ_PLV", origin);
}
