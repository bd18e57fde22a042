namespace Larkon.Shared;

/// <summary>The kinds of goods at the trading post.</summary>
public enum TRADE_TYPE
{
    TRADE_TYPE_ITEM,
    TRADE_TYPE_COMMANDER,
    TRADE_TYPE_NONE = 100,
}

/// <summary>The state of an offer at the trading post.</summary>
public enum TRADE_STATUS
{
    /// <summary>The offer isn't open for buyers yet.</summary>
    TRADE_STATUS_INIT,
    TRADE_STATUS_SELLING,
    /// <summary>Nobody has bought it in time. The seller can take the goods back.</summary>
    TRADE_STATUS_EXPIRED,
    /// <summary>It is sold. The seller can collect the money.</summary>
    TRADE_STATUS_SOLD,
    /// <summary>A game master has stopped the offer.</summary>
    TRADE_STATUS_SUSPEND,
}

/// <summary>The order of search results. 0 leaves it to the server.</summary>
public enum TRADE_SORT
{
    TRADE_SORT_ITEM_PRICE_ASCE = 1,
    TRADE_SORT_ITEM_PRICE_DESC,
    TRADE_SORT_CMD_PRICE_ASCE,
    TRADE_SORT_CMD_PRICE_DESC,
    TRADE_SORT_CMD_NATION_ASCE,
    TRADE_SORT_CMD_NATION_DESC,
    TRADE_SORT_CMD_PASSIVE_ASCE,
    TRADE_SORT_CMD_PASSIVE_DESC,
}

/// <summary>The request that an answer of the trading post belongs to.</summary>
public enum TRADE_COMMAND_TYPE
{
    TRADE_COMMAND_ADD,
    TRADE_COMMAND_REMOVE,
    TRADE_COMMAND_EXPIRED,
    TRADE_COMMAND_BUY,
    TRADE_COMMAND_GET,
    TRADE_COMMAND_SUSPEND,
}

/// <summary>The result of a request to the trading post.</summary>
public enum TRADE_RESULT
{
    TRADE_RESULT_OK,
    TRADE_RESULT_NOT_FOUND_ITEM,
    TRADE_RESULT_NOT_FOUND_COMMANDER,
    TRADE_RESULT_INVALID_COMMANDER_STATE,
    TRADE_RESULT_ALREADY_EXIST,
    TRADE_RESULT_NOT_ENOUGH_GOLD,
    TRADE_RESULT_NOT_ENOUGH_CHARGE,
    TRADE_RESULT_INVALID_PRICE,
    TRADE_RESULT_FULL,
    TRADE_RESULT_ABNORMAL,
    TRADE_RESULT_CANT_BUY_MINE,
    TRADE_RESULT_ALREADY_SOLD,
    TRADE_RESULT_GOLD_OVERFLOW,
    TRADE_RESULT_NOSPACE_SLOT,
    TRADE_RESULT_NOT_PERMIT_ITEM,
    TRADE_RESULT_SUSPEND_ONLY_SELLING,
}
