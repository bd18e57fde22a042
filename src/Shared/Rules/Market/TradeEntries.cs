namespace Larkon.Shared;

/// <summary>What kind of goods an entry of the market is about.</summary>
public enum TRADE_TYPE
{
    TRADE_TYPE_ITEM,
    TRADE_TYPE_COMMANDER,
    TRADE_TYPE_NONE = 100,
}

/// <summary>How far the sale of an entry has come.</summary>
public enum TRADE_STATUS
{
    /// <summary>It can't be bought yet.</summary>
    TRADE_STATUS_INIT,
    TRADE_STATUS_SELLING,
    /// <summary>Nobody has bought it in time; it waits for its owner.</summary>
    TRADE_STATUS_EXPIRED,
    /// <summary>The money waits for the seller.</summary>
    TRADE_STATUS_SOLD,
    /// <summary>A game master has stopped the sale.</summary>
    TRADE_STATUS_SUSPEND,
}

/// <summary>The order in which a search lists what it has found; 0 leaves it to the realm.</summary>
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

/// <summary>What an answer of the market is about.</summary>
public enum TRADE_COMMAND_TYPE
{
    TRADE_COMMAND_ADD,
    TRADE_COMMAND_REMOVE,
    TRADE_COMMAND_EXPIRED,
    TRADE_COMMAND_BUY,
    TRADE_COMMAND_GET,
    TRADE_COMMAND_SUSPEND,
}

/// <summary>How a request to the market has ended.</summary>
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
