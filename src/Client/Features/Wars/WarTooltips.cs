/*
 * Opens a fixed tooltip for each of two reward boxes, and builds a buff's tooltip from the PBuff
 * table, with the name in its own colour before the description.
 */
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Tooltips for the rewards of wars, and for the buffs of flags.</summary>
sealed class WarTooltips : WindowCode<WarTooltips>
{
    static void Over_5564_BOX_CompenCountryQ(PnxBox box) => Gui.AddFixedTooltip(box, GUIPath("GUI/ToolTips/5338_TLT_CwarCompenCountry"), 0, 0);

    static void Over_5564_BOX_CompenGuildQ(PnxBox box) => Gui.AddFixedTooltip(box, GUIPath("GUI/ToolTips/5339_TLT_CwarCompenGuild"), 0, 0);

    static string Onxxx_5347_LBL_BuffToolTip(long buff) =>
        $"{{C FFC85A}}{Data.GetKoreanName("PBuff", "PBUFF_NAME", buff)}{{C ?}}{{N}}{Data.GetKoreanName("PBuff", "PBUFF_DESC", buff)}";
}
