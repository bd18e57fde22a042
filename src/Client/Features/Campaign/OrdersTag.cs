using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The orders that an army can still carry out, and more of them for gold.</summary>
sealed class OrdersTag : WindowCode<OrdersTag>
{
    static string? Onxxx_5122_BTN_CoolGoToWar() => Text(GlobalConfig.Instance.IsMobile ? 3900821 : 3900186);

    static string Onxxx_5122_LBL_MilitaryOrderNumber() => $"({Player.GetPlayerData(0, _FIN_PC_ORDER)}/{Player.MyMaxOrder})";

    static string? Tip_5122_BTN_CoolGoToWar(PnxButton tag) => DescriptionFromTable(tag, Goods.Gold(MoreOrders.Price));

    static void ButtonClicked_5122_BTN_CoolGoToWar()
    {
        HudMenu.CloseSubMenus();
        OfferOrders();
    }

    /// <summary>Says what more orders cost, and that there is an end to them.</summary>
    public static void OfferOrders()
    {
        var bought = Player.Amount(_FIN_PC_BUYORD_COUNT);
        if (bought >= MoreOrders.MostPurchases)
            MsgSystem.OnMsg("NSYS_MILITARY_ENDREFILL");
        else
            MsgSystem.OnMsg("NSYS_REFILL_MILITARY", MoreOrders.Price, MoreOrders.Count, bought);
    }

    /// <summary>A server that misses orders for a fight doesn't know what they cost.</summary>
    [DialogAnswer("NSYS_NO_MILITARY")]
    static void OfferOrders(DialogAnswer answer)
    {
        if (answer.IsYes)
            OfferOrders();
    }

    [DialogAnswer("NSYS_REFILL_MILITARY")]
    static void Buy() => CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_BUY_BATTLE_CMD_PAR1, MoreOrders.Count);
}
