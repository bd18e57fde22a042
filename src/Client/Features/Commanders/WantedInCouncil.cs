using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The icon of a commander who is needed for appointments in the council hall, and the tooltip with those who could be appointed (5401).</summary>
sealed class WantedInCouncil : WindowCode<WantedInCouncil>
{
    [Serves("5402_BOX_DetailResol", "5589_BOX_DetailResol")]
    static void Over_5554_BOX_DetailResol(PnxControl sign, long commander)
    {
        if (Player.GetCommander(commander) is { } found)
            Gui.AddTooltip(sign, GUIPath("GUI/CompulsoryGUI/TooltipUI/5401_TLT_EIDCmdResol"), _FIN_ORIGIN_ID, found.OriginCMDID);
    }

    /// <summary>A warning on the tab for merging: the commander may be needed for an appointment.</summary>
    static void Over_5554_PIC_GeneralResol(PnxControl sign, long commander)
    {
        if (TroopsWindow.Tab == TroopsWindow.MergeTab)
            Over_5554_BOX_DetailResol(sign, commander);
    }

    static RowKeys Rows_5401_TXT_CmdList(long origin) => new(Data.GetContainsValueList_GaResolution(origin), _FIN_ORIGIN_ID);

    public static string Onxxx_5401_LBL_PassiveSkill(long origin) =>
        SkillTexts.NameOfPassive(Data.GetCSVIntData("Commander2", "CMD_TPSK_SP", origin));
}
