using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The supporters of both sides, who wait beside the board until they join the battle (5173, 5174).</summary>
sealed class Supporters : WindowCode<Supporters>
{
    [Serves("5174_TXT_Support")]
    static void Rows_5173_TXT_Support(PnxTextureTable table) =>
        CSBattleObjectMgr.Instance.Update_BattleUI_TXT_Support(table,
            table.Name.StartsWith("5173", StringComparison.Ordinal) ? KXDirection.LEFT : KXDirection.RIGHT);

    /// <summary>Hides empty places.</summary>
    [Serves("5174_BOX_SupportorCell")]
    static ControlContent Onxxx_5173_BOX_SupportorCell(long side, long commander) => ControlContent.ShownIf(commander > 0);

    /// <summary>Highlights the supporter whom the player has chosen to join next.</summary>
    [Serves("5174_BOX_SupportorBg")]
    static void Onxxx_5173_BOX_SupportorBg(PnxBox box, long side, long commander)
    {
        var battle = CSBattleObjectMgr.Instance;
        var isNext = commander > 0 && (KXDirection)side is KXDirection.LEFT or KXDirection.RIGHT && battle.IsMyCMD(commander)
            && commander == battle.Battledata.Get_Supportor((KXDirection)side).GetCMD(Player.Amount(_FIN_PC_NEXTSUPPORTOR_POSID));
        box.Style.Normal.Background = isNext ? box.Style.Active.Background : null;
    }

    /// <summary>Chooses the player's supporter who joins next.</summary>
    [Serves("5174_TXT_Support")]
    static void Clicked_5173_TXT_Support(PnxTextureTable table, long commander, int cell)
    {
        if (CSBattleObjectMgr.Instance.IsMyCMD(commander))
            CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_CHANGE_NEXTSUPPORTOR_POS_PAR1,
                CSBattleSupportor.PositionOfCell((KXDirection)table.IntKeyVarName, cell));
    }
}
