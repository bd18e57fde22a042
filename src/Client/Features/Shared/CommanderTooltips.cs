/*
 * Opens tooltips about commanders and fills the controls inside them. The Over methods pass a
 * control's key to the matching Open method, which puts it into the tooltip as the value of a var;
 * the Onxxx and Rows methods then take such a key and look up a text or rows. Two sorts of id must
 * not be mixed: an origin is a row of the Commander2 table, while a commander is a single one that
 * Player has to look up. Where only the kind matters, the single one is first turned into its
 * origin.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The tooltips of a kind of commander (5364) and of a single one (5374).</summary>
sealed class CommanderTooltips : WindowCode<CommanderTooltips>
{
    /// <summary>
    /// A grade of items, used only to borrow its colour for the label of commanders who can't be
    /// traded.
    /// </summary>
    const long Unsaleable = 40;

    public static string CommanderPath => GUIPath("GUI/CompulsoryGUI/TooltipUI/5374_TLT_EIDCmdInfo");

    /// <summary>Shows the tooltip of a commander, if the player knows him.</summary>
    public static PnxWindow? OpenEIDCmdInfo(PnxControl source, long commander) =>
        Player.GetCommander(commander) is null ? null : Gui.AddTooltip(source, CommanderPath, _FIN_CMD_ID, commander);

    /// <summary>Shows the tooltip of a kind of commander.</summary>
    public static PnxWindow? OpenIDCmdInfo(PnxControl source, long origin) =>
        origin < 1 ? null : Gui.AddTooltip(source, GUIPath("GUI/CompulsoryGUI/TooltipUI/5364_TLT_IDCmdInfo"), _FIN_ORIGIN_ID, origin);

    /// <summary>
    /// A place whose commander can't be found opens no tooltip, because OpenEIDCmdInfo checks that
    /// first.
    /// </summary>
    [Serves(
        "5173_TXT_Support", "5174_TXT_Support", "5526_TXT_CMD", "5526_TXT_CMD_Support", "5537_TXT_CMD", "5537_TXT_CMD_Support", "5606_TXT_CMD",
        "5606_TXT_CMD_Support")]
    static void Over_5554_TXT_Traning(PnxTextureTable places, long commander) => OpenEIDCmdInfo(places, commander);

    /// <summary>The places for commanders who learn or teach, or who are the result of a merge.</summary>
    [Serves("5554_PIC_Card_CMD_Result", "5361_BOX_SlotData1..4", "5361_BOX_TranscendCol", "5361_BOX_ReviveCol", "5361_BOX_AwakeCol",
        "5361_BOX_EvolutionCol", "5402_BOX_Cmd")]
    static void Over_5361_BOX_ResultCmd(PnxControl place, long commander) => OpenEIDCmdInfo(place, commander);

    [Serves("5364_LBL_DetailCmdName")]
    static string? Onxxx_5364_LBL_CmdName(PnxLabel label, long origin) => CommanderKinds.Onxxx_OriginCmdID_LBL_GradeCmdName(label, origin);

    /// <summary>The number of a kind of commander, for game masters. Others see nothing, because a kind has no level.</summary>
    static string Onxxx_5364_LBL_CmdLevel(long key) => Player.IsGM ? $"({CSCMDBasicInfo.Instance.GetCMDTID(key)})" : "";

    [Serves("5516_LBL_Tradable")]
    static string? Onxxx_5364_LBL_UseState(PnxLabel label, long origin) => Trade(label, Player.IsTradableCMD_OriginID(origin));

    [Serves("5554_LBL_Tradable")]
    static string? Onxxx_5374_LBL_UseState(PnxLabel label, long commander) => Trade(label, Player.IsTradableCMD_EID(commander));

    /// <summary>
    /// The kind passed to GetSkillName has to fit the column that the id comes from: this skill, a
    /// commander's own skills and those of his troops each use a different one.
    /// </summary>
    static string Onxxx_5364_LBL_DurationSkillName(long origin) =>
        SkillTexts.GetSkillName(_FIN_TPSK_SP, Data.GetCSVIntData("Commander2", "CMD_TPSK_SP", origin));

    static string Onxxx_5364_LBL_OwnSkillName_1(long origin) => OwnSkill("CMD_GET_SKILL_1", origin);

    static string Onxxx_5364_LBL_OwnSkillName_2(long origin) => OwnSkill("CMD_GET_SKILL_2", origin);

    static string Onxxx_5364_LBL_TroopsSkillName_1(long origin) => TroopsSkill("MOS_TASK_BS", origin);

    static string Onxxx_5364_LBL_TroopsSkillName_2(long origin) => TroopsSkill("MOS_TASK_1", origin);

    static string Onxxx_5364_LBL_TroopsSkillName_3(long origin) => TroopsSkill("MOS_TASK_2", origin);

    /// <summary>
    /// Each row has a set as its key, under _FIN_PBUF_ID; the method for the name of a set takes
    /// that key.
    /// </summary>
    public static RowKeys Rows_5364_LST_CmdBufList(long origin) => new(CSCMDSetBufInfo.Instance.GetCMDSetBufList(origin), _FIN_PBUF_ID);

    /// <summary>
    /// Sets are listed by kind, so the commander is turned into his origin before the lookup.
    /// </summary>
    static RowKeys Rows_5374_LST_CmdBufList(long commander) => Rows_5364_LST_CmdBufList(Player.GetOriginCMDID(commander));

    [Serves("5364_LST_CmdBufList0", "5516_LBL_BufName")]
    public static string? Onxxx_5374_LST_CmdBufList0(long set) => set < 1 ? "" : Data.GetKoreanName("CommanderSetInfo", "CSI_NAME", set);

    /// <summary>
    /// Sets the colour in both cases, so a label that is filled again doesn't keep the colour of
    /// the previous commander.
    /// </summary>
    static string? Trade(PnxLabel label, bool isFree)
    {
        label.Style.Normal.TextColor = isFree ? CSColors.BrightGreenColor : CSItemBasicInfo.Instance.GetItemGradeColor(Unsaleable);
        return Text(isFree ? 3941042 : 3941043);
    }

    static string OwnSkill(string column, long origin) =>
        SkillTexts.GetSkillName(_FIN_TASK_CMD1, Data.GetCSVIntData("Commander2", column, origin));

    /// <summary>
    /// Takes two lookups: CMD_CUR_TMOS of the commander's row gives a row of Mos, and the column of
    /// that row gives the skill. With 12 in CMD_CUR_TMOS, for example, the skill is read from row
    /// 12 of Mos.
    /// </summary>
    static string TroopsSkill(string column, long origin) =>
        SkillTexts.GetSkillName(_FIN_TASK_BS, Data.GetCSVIntData("Mos", column, Data.GetCSVIntData("Commander2", "CMD_CUR_TMOS", origin)));
}
