/*
 * Sells places for commanders: a click checks the limit and asks with the price, the answer sends
 * the request, and the server's reply redraws a label in the window of troops.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The button that buys more places for commanders.</summary>
sealed class CommanderBedsButton : WindowCode<CommanderBedsButton>
{
    static string? Tip_5554_BTN_SlotAdd(PnxButton button) => DescriptionFromTable(button, Goods.Gold(CommanderBeds.Price));

    public static void ButtonClicked_5554_BTN_SlotAdd()
    {
        // The whole purchase has to fit. If AtOnce were 5 and Most 100, a player with 95 places
        // could buy, one with 96 couldn't.
        if (Player.Amount(_FIN_PC_MAX_CMDSLOT) + CommanderBeds.AtOnce > CommanderBeds.Most)
            MsgSystem.OnMsg("NSYS_NOADDSLOT_COMMANDER");
        else
            MsgSystem.OnMsg("NSYS_ADDSLOT_COMMANDER", CommanderBeds.Price);
    }

    [DialogAnswer("NSYS_ADDSLOT_COMMANDER")]
    [DialogAnswer("NSYS_NOCMDSLOT_ADDCMDSLOT")]
    static void BuyBeds()
    {
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_ADD_CMDSLOT);
        Player.CheckSpecialQuestComplete(Deed.BuyBeds);
    }

    [OnCommand(PacketCommandID.PCCOMMAND_GC_ACK_ADD_CMDSLOT)]
    static void BedsBought() => UpdateControlSpecial(TroopsWindow.Path, "5554_LBL_General");
}
