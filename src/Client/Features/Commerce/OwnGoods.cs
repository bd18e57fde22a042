/*
 * Shows what the player has put up for trade and lets him cancel offers or collect goods and gold.
 * The kind selected on the left decides which trades fill the table; each row's key is the id of a
 * trade, which the cell handlers receive. They check whether it holds a commander or an item and
 * pass the work on to TradeRows. Buttons follow the offer's status, and those for taking goods
 * back ask a question first, whose answer arrives in a separate DialogAnswer method that sends the
 * request through TradeManager.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.TRADE_STATUS;
using static ZPGUIManager.TradeGoods;

namespace ZPGUIManager;

/// <summary>The player's own offers, with items and commanders in separate lists: for sale, sold, or expired.</summary>
sealed class OwnGoods : WindowCode<OwnGoods>
{
    /// <summary>
    /// Numbers of button texts: FetchGold is for a sold offer, FetchGoods for an expired one.
    /// </summary>
    const long FetchGold = 5576930, FetchGoods = 5576934;

    /// <summary>The texts that replace the remaining time.</summary>
    static readonly Dictionary<TRADE_STATUS, long> States = new()
    {
        [TRADE_STATUS_INIT] = 3900413, [TRADE_STATUS_SOLD] = 3900552, [TRADE_STATUS_SUSPEND] = 3900201,
    };

    /// <summary>Lists the kinds of goods. Servers where commanders can't be sold show them only if some are left from before.</summary>
    static void Rows_5576_LST_GoodsRegistrationList(PnxSlotList kinds)
    {
        const TRADE_TYPE things = TRADE_TYPE.TRADE_TYPE_ITEM, commanders = TRADE_TYPE.TRADE_TYPE_COMMANDER;
        // The count keeps leftover commanders reachable, which their owner could otherwise not
        // take back or collect gold for.
        var hasCommanders = !GlobalConfig.Instance.IsPKServer || TradeManager.Instance.GetTradeTypeCount(commanders) > 0;
        TradeFilters.FillAgain(kinds, hasCommanders ? [(long)things, (long)commanders] : [(long)things]);
    }

    /// <summary>
    /// Kind 0 stands for items, the other for commanders. The text ends with used and available
    /// places, such as 3/10.
    /// </summary>
    static string Onxxx_5576_LST_GoodsRegistrationList0(long kind) =>
        $"{Text(kind == 0 ? 3900559 : 3900560)}: {TradeManager.Instance.GetTradeTypeCount((TRADE_TYPE)kind)}/{TradeRules.Places(TradeWindow.Expansions)}";

    static ControlContent Onxxx_5576_PIC_GoodsKind(long kind) => ControlContent.Picture(kind == 0 ? "icons/sword" : "icons/commander");

    /// <summary>Updates the list on the right after a click in a list on the left.</summary>
    [Serves("5576_LST_ItemTypeList", "5576_LST_CmdGradeList")]
    static void Clicked_5576_LST_GoodsRegistrationList() => Refresh(TradeWindow.Path);

    /// <summary>Highlights sold offers, and shows the free places as empty rows.</summary>
    static void Rows_5576_TXT_GoodsList(PnxTextureTable table)
    {
        // A negative key, as without a selection, becomes 0, so the items are shown.
        var kind = (TRADE_TYPE)Math.Max(0, table.ParentWindow!.GetSelectedKeyValueInTable("5576_LST_GoodsRegistrationList"));
        var offers = TradeManager.Instance.GetTradeTypeList(kind);
        table.InitDataWithoutDelete();
        foreach (var (row, trade) in offers.Index())
            table.AddData(row, null, trade, TradeOf(trade)?.Status == TRADE_STATUS_SOLD ? SortingDataType.SDT_Selected : SortingDataType.SDT_Normal);
        // Fills up to the number of places with rows of key 0. With 3 offers and 10 places, rows 3
        // to 9 are free; with 10 or more offers, none is added.
        for (var row = offers.Count; row < TradeRules.Places(TradeWindow.Expansions); row++)
            table.AddData(row, null, 0);
        table.ReMakeTable();
    }

    /// <summary>
    /// Tests for a commander, so whatever holds none, a free row included, goes to the item's
    /// handler.
    /// </summary>
    static ControlContent Onxxx_5576_PIC_Goods(long trade) =>
        CommanderIn(trade) is null ? TradeRows.Onxxx_5576_PIC_Item(trade) : TradeRows.Onxxx_5576_PIC_Cmd(trade);

    /// <summary>
    /// Only commanders have a rim, a lock and a revive mark; for everything else these cells get no
    /// picture.
    /// </summary>
    static ControlContent Onxxx_5576_BOX_GoodsRim(long trade) =>
        CommanderIn(trade) is null ? ControlContent.Picture(ControlContent.NoPicture) : TradeRows.Onxxx_5576_BOX_CmdRim(trade);

    static ControlContent Onxxx_5576_BOX_GoodLock(long trade) =>
        CommanderIn(trade) is null ? ControlContent.Picture(ControlContent.NoPicture) : TradeRows.Onxxx_5576_BOX_CmdLock(trade);

    static ControlContent Onxxx_5576_BOX_GoodsRevive(long trade) =>
        CommanderIn(trade) is null ? ControlContent.Picture(null) : TradeRows.Onxxx_5576_BOX_CmdRevive(trade);

    static ControlContent Onxxx_5576_LBL_GoodsGrade(PnxLabel label, long trade) =>
        CommanderIn(trade) is null ? ControlContent.Nothing : TradeRows.Onxxx_5576_LBL_CmdGrade(label, trade);

    static string Onxxx_5576_LBL_GoodsName(PnxLabel label, long trade) =>
        CommanderIn(trade) is null ? TradeRows.Onxxx_5576_LBL_ItemName(label, trade) : TradeRows.Onxxx_5576_LBL_CmdName(label, trade);

    /// <summary>
    /// Tests for an item here, unlike the cells above, so a row without one goes to the commander's
    /// handler. That handler therefore has to cope with free rows too.
    /// </summary>
    static string Onxxx_5576_LBL_GoodsLevel(long trade) =>
        ThingIn(trade) is null ? TradeRows.Onxxx_5576_LBL_CmdLevel(trade) : TradeRows.Onxxx_5576_LBL_ItemLevel(trade);

    /// <summary>
    /// An item shows its type, found through its id; a commander shows what TradeRows gives for
    /// him.
    /// </summary>
    static string? Onxxx_5576_LBL_GoodsType(long trade) => ThingIn(trade) is { } thing
        ? ItemSymbolicManager.Instance.GetStrItemType(CSItemBasicInfo.Instance.GetItemType(thing.ID))
        : TradeRows.Onxxx_5576_LBL_CmdMos(trade);

    /// <summary>The remaining time of an offer, or the reason why it has ended.</summary>
    static string? Onxxx_5576_LBL_GoodsTime(PnxLabel label, long trade)
    {
        // Free rows have no offer and stay blank.
        if (TradeOf(trade) is not { } offer)
            return "";
        var left = CSUtils.GetConvertedDateTimeFromLong(offer.EndTime) - Player.CurSyncTime;
        var isOver = offer.Status == TRADE_STATUS_EXPIRED;
        // The colour is set for each state, as the label's style would otherwise keep an earlier
        // one: green for sold, coral for expired, beige for the rest.
        label.Style.Normal.TextColor = offer.Status == TRADE_STATUS_SOLD ? CSColors.GreenColor : isOver ? CSColors.CoralColor : CSColors.DarkBeigeColor;
        // Expired is handled apart from States, and only an offer still selling shows the time
        // that is left. The remaining states take their text from the table.
        return isOver ? Text(3900553) : offer.Status == TRADE_STATUS_SELLING ? TimeLeft.InWords(left) : Text(States.GetValueOrDefault(offer.Status));
    }

    /// <summary>
    /// A free row gets no picture. The hourglass covers each state not named here, including offers
    /// that are still selling.
    /// </summary>
    static ControlContent Onxxx_5576_PIC_GoodsTime(long trade) => ControlContent.Picture(TradeOf(trade)?.Status switch
    {
        null => null,
        TRADE_STATUS_SOLD => "icons/done",
        TRADE_STATUS_EXPIRED => "icons/bell",
        TRADE_STATUS_SUSPEND => "icons/no",
        _ => "icons/hourglass",
    });

    static ControlContent Onxxx_5576_PIC_GoodsPrice(long trade) => ControlContent.Picture(TradeOf(trade) is null ? null : "icons/gold");

    /// <summary>
    /// This button and the three below each have text in a different state, so an offer shows at
    /// most one of them.
    /// </summary>
    static ControlContent Onxxx_5576_BTN_GoodsCancel(long trade) => TradeRows.TextWhile(trade, TRADE_STATUS_SELLING, 3900551);

    static ControlContent Onxxx_5576_BTN_GoodsPeriod(long trade) => TradeRows.TextWhile(trade, TRADE_STATUS_EXPIRED, FetchGoods);

    static ControlContent Onxxx_5576_BTN_GoodsComplete(long trade) => TradeRows.TextWhile(trade, TRADE_STATUS_SOLD, FetchGold);

    static ControlContent Onxxx_5576_BTN_GoodsHold(PnxButton button, long trade)
    {
        // Only tells the state of a suspended offer; there is nothing to click.
        button.Enabled = false;
        return TradeRows.TextWhile(trade, TRADE_STATUS_SUSPEND, 3900201);
    }

    /// <summary>
    /// Sends nothing yet. The trade's id goes along with the question, and TakeBack receives it
    /// with the answer.
    /// </summary>
    [Serves("5576_BTN_GoodsWaiting")]
    static void ButtonClicked_5576_BTN_GoodsCancel(long trade) =>
        TradeRows.Ask(ThingIn(trade) is null ? "TRDSYS_SELLINGCMD_CANCEL" : "TRDSYS_SELLINGITEM_CANCEL", trade);

    /// <summary>
    /// Same pattern for expired offers, but answered by TakeBackUnsold, because the request
    /// differs.
    /// </summary>
    static void ButtonClicked_5576_BTN_GoodsPeriod(long trade) =>
        TradeRows.Ask(ThingIn(trade) is null ? "TRDSYS_PERIOD_OVER_CMD" : "TRDSYS_PERIOD_OVER_ITEM", trade);

    /// <summary>Collects the money. A player with a waiver is asked first whether he wants to use it.</summary>
    static void ButtonClicked_5576_BTN_GoodsComplete(long trade)
    {
        // While MyNation is null, the comparison with true fails, and the money is requested
        // without a waiver.
        if (Player.MyNation?.IsItemInMyItemList(GlobalVar.CONST_TRADEDISCOUNT_ITEMID) == true)
            MsgSystem.Ask("TRDSYS_USECOUPON_COMMISSION", [trade], GlobalInfo.Instance.GetCount(_FIN_GLOVAR_TRADE_CHARGE_DC));
        else
            TradeManager.Instance.RequestTraadeGetMoney(trade, useItem: false);
    }

    /// <summary>
    /// Both questions differ only in wording, so one method answers them. The offer is still
    /// running, hence expired is false.
    /// </summary>
    [DialogAnswer("TRDSYS_SELLINGCMD_CANCEL"), DialogAnswer("TRDSYS_SELLINGITEM_CANCEL")]
    static void TakeBack(long trade) => TradeManager.Instance.RequestTraadeCancel(trade, expired: false);

    /// <summary>Takes back what nobody has bought. If the offer has ended only by the client's clock, it is still for sale to the server.</summary>
    [DialogAnswer("TRDSYS_PERIOD_OVER_CMD"), DialogAnswer("TRDSYS_PERIOD_OVER_ITEM")]
    static void TakeBackUnsold(long trade) =>
        TradeManager.Instance.RequestTraadeCancel(trade, expired: TradeOf(trade)?.SentStatus != TRADE_STATUS_SELLING);

    [OnCommand(PacketCommandID.PCCOMMAND_GC_TRADE_SOLD_PAR2, Order = 1)]
    static void ShowSold() => Refresh(TradeWindow.Path);

    /// <summary>Updates the remaining times once a minute.</summary>
    [On<SecondPassed>]
    static void CountDown(SecondPassed news)
    {
        // The times only matter on the tab with the player's goods, so other tabs are not
        // refreshed.
        if (news.Second % 60 == 0 && TradeWindow.Instance.CurSelectedTogglName == TradeWindow.GoodsTab)
            Refresh(TradeWindow.Path);
    }

    /// <summary>Takes the money for a sale. The player gets it with both answers, only the fee differs.</summary>
    [DialogAnswer("TRDSYS_USECOUPON_COMMISSION")]
    static void TakeMoney(DialogAnswer answer, long trade)
    {
        // No takes the money without the waiver, and a selection passes on whether it was a yes.
        // If the dialog ends in another way, nothing is requested and the sale stays open for
        // collection.
        if (answer.IsNo || answer.Clicked == MSGButtonClickType.Select)
            TradeManager.Instance.RequestTraadeGetMoney(trade, answer.IsYes);
    }
}
