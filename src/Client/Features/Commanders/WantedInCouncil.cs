using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The sign beside a commander with whom others can be won over in the council, and the tooltip that says who they are (5401).</summary>
sealed class WantedInCouncil : WindowCode<WantedInCouncil>
{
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

    static RowKeys Rows_5401_TXT_CmdList(long origin) => new(Data.GetContainsValueList_GaResolution(origin), _FIN_ORIGIN_ID);

    public static string Onxxx_5401_LBL_PassiveSkill(long origin) =>
        SkillTexts.NameOfPassive(Data.GetCSVIntData("Commander2", "CMD_TPSK_SP", origin));
}
