using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client;

/// <summary>
/// The page of the market that the player looks at, and what he asks of the market: one thing at a time, and not too often. Each
/// request tells whether it has gone out.
/// </summary>
public sealed class TradeManager : IAccountState
{
    readonly List<Trade> m_tradesList = [];
    readonly CSRequestTimeout _reqTimeout = new(GlobalVar.CONST_REQTIMEOUT_TERM_TRADE, GlobalVar.CONST_REQTIMEOUT_TIMES_TRADE);

    /// <summary>An answer that has not come by then is lost.</summary>
    double answerDue;

    /// <summary>Whether another page has been requested. The old one stays visible until the first offer of the new one arrives.</summary>
    bool isOutdated;

    public static TradeManager Instance => Singleton<TradeManager>.Instance;

    /// <summary>How many things the player offers himself.</summary>
    public long MyGoodsItemCount { get; set; }

    public long MyGoodsCmdCount { get; set; }

    /// <summary>Whether an answer is awaited. Until it comes nothing else can be done.</summary>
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

    /// <summary>All entries of the page as they came, things and commanders.</summary>
    public List<long> GetTradeList() => m_tradesList.ConvertAll(trade => trade.ID);

    public List<long> GetTradeTypeList(TRADE_TYPE type) => [.. m_tradesList.Where(trade => trade.GetMyType == type).Select(trade => trade.ID)];

    public long GetTradeTypeCount(TRADE_TYPE type) => m_tradesList.Count(trade => trade.GetMyType == type);

    /// <summary>An entry comes in parts: what is said about the sale, and what is sold.</summary>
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

    /// <summary>Asks what the player offers himself.</summary>
    public bool RequestTraadeMyList(long page)
    {
        if (!Request(PCCOMMAND_CG_REQ_TRADE_MYLIST_PAR1, page))
            return false;
        return isOutdated = true;
    }

    /// <param name="id">The thing or the commander.</param>
    /// <param name="endTimeType">Which of <see cref="MarketRules.Periods"/>.</param>
    public bool RequestTraadeAddGoods(TRADE_TYPE type, long id, long price, long endTimeType) =>
        Request(PCCOMMAND_CG_TRADE_ADD_PAR4, (long)type, id, price, endTimeType);

    public bool RequestTraadeCancel(long tradeID, bool expired) => Request(PCCOMMAND_CG_TRADE_REMOVE_PAR2, tradeID, expired ? 1 : 0);

    public bool RequestTraadeBuy(long tradeID) => Request(PCCOMMAND_CG_TRADE_BUY_PAR1, tradeID);

    /// <param name="useItem">Whether a waiver is used up, which lowers the market's share.</param>
    public bool RequestTraadeGetMoney(long tradeID, bool useItem) => Request(PCCOMMAND_CG_TRADE_GET_PAR2, tradeID, useItem ? 1 : 0);

    /// <summary>A game master stops a sale, or lets it go on.</summary>
    public bool RequestTraadeGoodsHold(long tradeID, bool isHeld) => Request(PCCOMMAND_CG_REQ_TRADE_SUSPEND_PAR2, tradeID, isHeld ? 1 : 0);

    [DialogAnswer("TRDSYS_SLOTADD_TRADE")]
    static void RequestTraadeAddSlot() => CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_EXPENDTRADESLOT);

    [OnCommand(PCCOMMAND_GC_TRADE_SOLD_PAR2)]
    static void OnSold(long trade, long price)
    {
        Instance.IsTradeSendRequest = false;
        Instance.FindTrade(trade)?.UpdateVar(_FIN_TRD_STATUS, (long)TRADE_STATUS.TRADE_STATUS_SOLD);
    }

    bool Search(int command, MarketSearch search)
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

    /// <summary>Whether something may be asked now. A player who is too fast is told; one who has still to wait for an answer sees that.</summary>
    bool IsSendableReqSearchTrade()
    {
        if (_reqTimeout.Check_ReqTime())
            return !IsTradeSendRequest;
        MsgSystem.OnMsg("TRDSYS_SEARCH_WARNING", GlobalVar.CONST_REQTIMEOUT_TERM_TRADE, GlobalVar.CONST_REQTIMEOUT_TIMES_TRADE);
        return false;
    }
}
