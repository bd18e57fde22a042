using Larkon.Client;

namespace ZPGUIManager;

/// <summary>
/// The tooltip of a set of commanders (5372): its members, which of them the player has, and what they do if all are in one formation. The var is the
/// formation, the key the set.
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

    /// <summary>The portrait of a commander. It is disabled if the player doesn't have him.</summary>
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

    /// <summary>A line about the effects of a set, in the colour of a gain or a loss.</summary>
    /// <param name="line">Counted from 1.</param>
    public static string? GetString_CommanderSetInfo(PnxLabel label, long set, int line)
    {
        if (set < 1)
            return "";
        var text = CSBuffBasicManager.Instance.GetString_NameOfAEPowerList(EffectOf(set), line, out var isGain);
        label.Style.Normal.TextColor = isGain ? CSColors.GreenColor : CSColors.DarkPinkColor;
        return text;
    }

    /// <summary>The description of the skill that the set gives, or null.</summary>
    static string? Onxxx_5372_LBL_PassiveDesc(long set) =>
        Data.GetCSVIntData("AE_Commander", "CAE_CMD_SET_PSKILLID", EffectOf(set)) is > 0 and var skill
            ? Data.GetKoreanName("Skill_Passive", "PSK_DESC", skill)
            : null;

    static long EffectOf(long set) => Data.GetCSVIntData("CommanderSetInfo", "CSI_CAE", set);

    static bool IsThere(long form) => Player.MyNation?.IsOrigindCmdFormIDInMyCmdList(form) == true;
}
