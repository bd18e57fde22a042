using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The button for giving up a battle. The question before it tells what that costs in this kind of battle.</summary>
sealed class GivingUp : WindowCode<GivingUp>
{
    static readonly string[] Questions = ["NSYS_GIVEUP_CAMPAIGN", "NSYS_GIVEUP_BATTLE", "NSYS_GIVEUP_CONTEST"];

    static void ButtonClicked_5487_BTN_GiveUp()
    {
        var battle = CSBattleObjectMgr.Instance;
        var orders = Data.GetCSVIntData("TroopsPosition", "TPOS_NEED_ORDER", battle.VarValue(_FIN_BTL_ID));
        if (CSBattleObjectMgr.IsContest(battle.GetBattleDetailType()))
            MsgSystem.OnMsg("NSYS_GIVEUP_CONTEST");
        else if (battle.GetBattleDetailType() == BattleDetailType.BattleDetailType_Scenario && orders > 0)
            MsgSystem.OnMsg("NSYS_GIVEUP_CAMPAIGN", orders);
        else
            MsgSystem.OnMsg("NSYS_GIVEUP_BATTLE");
    }

    /// <summary>Hides the button and closes the question when the battle is over.</summary>
    [OnCommand(PacketCommandID.PCCOMMAND_GC_BATTLE_END_PAR1)]
    static void StopAsking()
    {
        FindControl<PnxButton>(BattleScreen.PathOf("5487_WIN_BattleNumber"), "5487_BTN_GiveUp")?.Visible = false;
        foreach (var question in Questions)
            MsgSystem.Instance.DeleteMsgUI(question);
    }

    /// <summary>Tells the server that the player gives up. It ends the battle, which counts as lost.</summary>
    [DialogAnswer("NSYS_GIVEUP_CAMPAIGN"), DialogAnswer("NSYS_GIVEUP_BATTLE"), DialogAnswer("NSYS_GIVEUP_CONTEST")]
    static void GiveUp() => CSGameConnector.Instance.SendSerialPacket(PacketCommandID.PCCOMMAND_CG_GIVEUP_BATTLE_PAR0, []);
}
