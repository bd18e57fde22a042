using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client;

/// <summary>
/// The offers on the present page of the trading post, and the requests to it. Only one request is possible at a time, and not too many in a row. The
/// methods return whether the request was sent.
/// </summary>
public sealed class TradeManager : IAccountState
{
    readonly List<Trade> m_tradesList = [];
    readonly CSRequestTimeout _reqTimeout = new(GlobalVar.CONST_REQTIMEOUT_TERM_TRADE, GlobalVar.CONST_REQTIMEOUT_TIMES_TRADE);

    /// <summary>The real time in seconds after which no answer is expected any more.</summary>
    double answerDue;

    /// <summary>Whether another page has been requested. The old one stays visible until the first offer of the new one arrives.</summary>
    bool isOutdated;

    public static TradeManager Instance => Singleton<TradeManager>.Instance;

    /// <summary>How many items the player has for sale.</summary>
    public long MyGoodsItemCount { get; set; }

    public long MyGoodsCmdCount { get; set; }

    /// <summary>Whether the client is waiting for an answer. Nothing else is possible meanwhile.</summary>
    public bool IsTradeSendRequest
    {
        get => Game.Current.Time.Real < answerDue;
        set
        {
            if (value == IsTradeSendRequest)
                return;
            answerDue = value ? Game.Current.Time.Real + GUIManager.LongestBlocking : 0;
            if (value)
                GUIManager.Instance.AddBlockStateUI();
            else
                GUIManager.Instance.DeleteBlockStateUI();
        }
    }

    public Trade? FindTrade(long tradeID) => m_tradesList.Find(trade => trade.ID == tradeID);

    [Finds(Sought.TradeItem)]
    public static ItemComponent? FindTradeItem(long tradeID) => (Instance.FindTrade(tradeID) as TradeItem)?.Goods;

    public Commander? FindTradeCmd(long tradeID) => (FindTrade(tradeID) as TradeCommander)?.Goods;

    [Finds(Sought.Item)]
    static ItemComponent? GetItemInfoFromTradeByEID(long item) =>
        Instance.m_tradesList.OfType<TradeItem>().FirstOrDefault(trade => trade.Goods.EID == item)?.Goods;

    [Finds(Sought.Commander)]
    static Commander? GetCommanderInfoFromTradeByEID(long commander) =>
        Instance.m_tradesList.OfType<TradeCommander>().FirstOrDefault(trade => trade.Goods.CMDID == commander)?.Goods;

    /// <summary>The ids of all offers on the page, in the order of the server.</summary>
    public List<long> GetTradeList() => m_tradesList.ConvertAll(trade => trade.ID);

    public List<long> GetTradeTypeList(TRADE_TYPE type) => [.. m_tradesList.Where(trade => trade.GetMyType == type).Select(trade => trade.ID)];

    public long GetTradeTypeCount(TRADE_TYPE type) => m_tradesList.Count(trade => trade.GetMyType == type);

    /// <summary>Stores an offer. It arrives in two records: one about the sale, and one with the item or commander.</summary>
    [OnRecord(_FIN_TRD_EID)]
    static void OnTrade(CategoryRecord record)
    {
        Instance.ClearOutdated();
        if (Instance.GetNewTrade(record.Category.Value, (TRADE_TYPE)record.Sub.Value) is not { } trade)
            return;
        if (record.Sub.Var == _FIN_TRD_TYPE)
            trade.UpdateDataPair(record.Fields);
        else if ((record.Sub.Var, trade) is (_FIN_ITEM_ID, TradeItem) or (_FIN_CMD_ID, TradeCommander))
            trade.Goods.UpdateDataPair(record.Fields);
        if (trade is TradeItem { Goods: var item })
            CSPlayer.Instance.EnsureItemID(item);
    }

    /// <summary>Removes the old page when the new one arrives. That can also be empty.</summary>
    public void ClearOutdated()
    {
        if (isOutdated)
            m_tradesList.Clear();
        isOutdated = false;
    }

    Trade? GetNewTrade(long tradeID, TRADE_TYPE type)
    {
        if (FindTrade(tradeID) is { } known)
            return known;
        Trade? trade = type switch { TRADE_TYPE.TRADE_TYPE_ITEM => new TradeItem(), TRADE_TYPE.TRADE_TYPE_COMMANDER => new TradeCommander(), _ => null };
        if (trade is null)
            return null;
        trade.UpdateVar(_FIN_TRD_EID, tradeID);
        m_tradesList.Add(trade);
        return trade;
    }

    public bool MakeRequestItemList(ItemSearch search) => Search(PCCOMMAND_CG_REQ_TRADE_ITEM_LIST_BIN, search);

    public bool MakeRequestCmdList(CommanderSearch search) => Search(PCCOMMAND_CG_REQ_TRADE_COMMANDER_LIST_BIN, search);

    /// <summary>Requests the player's own offers.</summary>
    public bool RequestTraadeMyList(long page)
    {
        if (!Request(PCCOMMAND_CG_REQ_TRADE_MYLIST_PAR1, page))
            return false;
        return isOutdated = true;
    }

    /// <param name="id">The id of the item or commander.</param>
    /// <param name="endTimeType">The index in <see cref="TradeRules.Periods"/>.</param>
    public bool RequestTraadeAddGoods(TRADE_TYPE type, long id, long price, long endTimeType) =>
        Request(PCCOMMAND_CG_TRADE_ADD_PAR4, (long)type, id, price, endTimeType);

    public bool RequestTraadeCancel(long tradeID, bool expired) => Request(PCCOMMAND_CG_TRADE_REMOVE_PAR2, tradeID, expired ? 1 : 0);

    public bool RequestTraadeBuy(long tradeID) => Request(PCCOMMAND_CG_TRADE_BUY_PAR1, tradeID);

    /// <param name="useItem">Whether a waiver is used, which lowers the fee.</param>
    public bool RequestTraadeGetMoney(long tradeID, bool useItem) => Request(PCCOMMAND_CG_TRADE_GET_PAR2, tradeID, useItem ? 1 : 0);

    /// <summary>Lets a game master stop a sale or continue it.</summary>
    public bool RequestTraadeGoodsHold(long tradeID, bool isHeld) => Request(PCCOMMAND_CG_REQ_TRADE_SUSPEND_PAR2, tradeID, isHeld ? 1 : 0);

    [DialogAnswer("TRDSYS_SLOTADD_TRADE")]
    static void RequestTraadeAddSlot() => CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_EXPENDTRADESLOT);

    /// <summary>Allows the next request, and marks an offer as sold. Some servers don't say which.</summary>
    [OnCommand(PCCOMMAND_GC_TRADE_SOLD_PAR2)]
    static void OnSold()
    {
        Instance.IsTradeSendRequest = false;
        var isNamed = GlobalVar.Instance.PopMyVar(VarTypeDef.VTD_LOCALVAR_1, out var trade);
        GlobalVar.Instance.PopMyVar(VarTypeDef.VTD_LOCALVAR_2, out _); // the price, which would count for the next command that lacks a parameter
        if (isNamed)
            Instance.FindTrade(trade)?.UpdateVar(_FIN_TRD_STATUS, (long)TRADE_STATUS.TRADE_STATUS_SOLD);
    }

    bool Search(int command, TradeSearch search)
    {
        if (!IsSendableReqSearchTrade())
            return false;
        CSGameConnector.Instance.RequestWithData(new(command), search.ToBytes());
        return isOutdated = IsTradeSendRequest = true;
    }

    bool Request(int command, params ReadOnlySpan<long> parameters)
    {
        if (!IsSendableReqSearchTrade())
            return false;
        CSGameConnector.Instance.Request(command, parameters);
        return IsTradeSendRequest = true;
    }

    /// <summary>Whether a request is possible now. A message appears if there were too many, but not while the client is waiting for an answer.</summary>
    bool IsSendableReqSearchTrade()
    {
        if (_reqTimeout.Check_ReqTime())
            return !IsTradeSendRequest;
        MsgSystem.OnMsg("TRDSYS_SEARCH_WARNING", GlobalVar.CONST_REQTIMEOUT_TERM_TRADE, GlobalVar.CONST_REQTIMEOUT_TIMES_TRADE);
        return false;
    }
}
