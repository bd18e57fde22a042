using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>Shows how many orders the player has for attacks, and sells more for gold.</summary>
sealed class OrdersTag : WindowCode<OrdersTag>
{
    static string? Onxxx_5122_BTN_CoolGoToWar() => Text(GlobalConfig.Instance.IsMobile ? 3900821 : 3900186);

    static string Onxxx_5122_LBL_MilitaryOrderNumber() => $"({Player.Amount(_FIN_PC_ORDER)}/{Player.MyMaxOrder})";

    static string? Tip_5122_BTN_CoolGoToWar(PnxButton tag) => DescriptionFromTable(tag, Goods.Gold(MoreOrders.Price));

    static void ButtonClicked_5122_BTN_CoolGoToWar()
    {
        HudMenu.CloseSubMenus();
        OfferOrders();
    }

    /// <summary>Asks whether the player buys more orders, or says that he can't buy more today.</summary>
    public static void OfferOrders()
    {
        var bought = Player.Amount(_FIN_PC_BUYORD_COUNT);
        if (bought >= MoreOrders.MostPurchases)
            MsgSystem.OnMsg("NSYS_MILITARY_ENDREFILL");
        else
            MsgSystem.OnMsg("NSYS_REFILL_MILITARY", MoreOrders.Price, MoreOrders.Count, bought);
    }

    /// <summary>Asks whether the player wants to buy the missing orders for a battle. The server's own question has no price.</summary>
    [DialogAnswer("NSYS_NO_MILITARY")]
    static void OfferOrders(DialogAnswer answer)
    {
        if (answer.IsYes)
            OfferOrders();
    }

    [DialogAnswer("NSYS_REFILL_MILITARY")]
    static void Buy() => CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_BUY_BATTLE_CMD_PAR1, MoreOrders.Count);
}
