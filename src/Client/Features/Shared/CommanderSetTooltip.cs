using Larkon.Client;

namespace ZPGUIManager;

/// <summary>
/// The tooltip of commanders who belong together (5372): who they are, which of them the player has, and what they do when all of
/// them stand in one formation. Its var is that formation, its key the set.
/// </summary>
sealed class CommanderSetTooltip : WindowCode<CommanderSetTooltip>
{
    [Serves("5516_TXT_CmdBufList")]
    static void Over_5554_TXT_CmdBufList(PnxTextureTable sets, long formation, long set)
    {
        if (set > 0)
            Gui.AddTooltip(sets, GUIPath("GUI/CompulsoryGUI/TooltipUI/5372_TLT_CmdBufInfo"), sets.Name == "5516_TXT_CmdBufList" ? 0 : formation, set);
    }

    static string? Onxxx_5372_LBL_BufName(long set) => Data.GetKoreanName("CommanderSetInfo", "CSI_NAME", set);

    static string? Onxxx_5372_LBL_BufDesc(long set) => Data.GetKoreanName("CommanderSetInfo", "CSI_DESC", set);

    static ControlContent Onxxx_5372_PIC_UseingBuf(long formation, long set) => !SetBuffs.IsAtWork(set, formation) ? ControlContent.Nothing
        : ControlContent.Picture(Data.GetCSVIntData("AE_Commander", "CAE_BUFF_TYPE", EffectOf(set)) < 1
            ? "CompulsoryImg/UI/Heart_Good" : "CompulsoryImg/UI/Heart_Broken");

    static string? Onxxx_5372_LBL_BuffState(long formation, long set) => SetBuffs.IsAtWork(set, formation) ? $"({Text(3900368)})" : null;

    static RowKeys Rows_5372_TXT_Cmd(long set) => new(CSCMDSetBufInfo.Instance.GetCmdSetBufinfoCmdList(set));

    /// <summary>A commander whom the player has looks as he does there; the others are pale.</summary>
    static ControlContent Onxxx_5372_PIC_Cmd(PnxControl picture, long form)
    {
        var own = Player.MyNation?.UsableCommanders.FirstOrDefault(commander => commander.CmdFormID == form);
        picture.Enabled = own != null;
        return CommanderKinds.Onxxx_OriginCmdID_BOX_CmdImgMR(own?.OriginCMDID ?? form);
    }

    static string Onxxx_5372_LBL_CmdName(PnxLabel label, long form)
    {
        label.Style.Normal.TextColor = IsThere(form) ? CSColors.DarkBeigeColor : CSColors.GrayColor;
        return CommanderNames.GetCommanderName(form);
    }

    static string? Onxxx_5372_LBL_RetentionState(long form) => IsThere(form) ? "" : Text(3900367);

    [Serves("5372_LBL_Property_2..7")]
    static string? Onxxx_5372_LBL_Property_1(PnxLabel label, long set) => GetString_CommanderSetInfo(label, set, label.Name[^1] - '0');

    /// <summary>A line about what a set does, in the colour of a gain or of a loss.</summary>
    /// <param name="line">Counted from 1.</param>
    public static string? GetString_CommanderSetInfo(PnxLabel label, long set, int line)
    {
        if (set < 1)
            return "";
        var text = CSBuffBasicManager.Instance.GetString_NameOfAEPowerList(EffectOf(set), line, out var isGain);
        label.Style.Normal.TextColor = isGain ? CSColors.GreenColor : CSColors.DarkPinkColor;
        return text;
    }

    /// <summary>What the last line's skill does, if the set gives one.</summary>
    static string? Onxxx_5372_LBL_PassiveDesc(long set) =>
        Data.GetCSVIntData("AE_Commander", "CAE_CMD_SET_PSKILLID", EffectOf(set)) is > 0 and var skill
            ? Data.GetKoreanName("Skill_Passive", "PSK_DESC", skill)
            : null;

    static long EffectOf(long set) => Data.GetCSVIntData("CommanderSetInfo", "CSI_CAE", set);

    static bool IsThere(long form) => Player.MyNation?.IsOrigindCmdFormIDInMyCmdList(form) == true;
}
