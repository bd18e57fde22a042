using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>An offer at the trading post: the seller, the price, the end, and the status of the sale.</summary>
public abstract class Trade() : InventoryBase(_FIN_TRD_START, _FIN_TRD_END)
{
    public abstract TRADE_TYPE GetMyType { get; }

    /// <summary>The item or commander for sale.</summary>
    public abstract InventoryBase Goods { get; }

    public long ID => GetVarValue(_FIN_TRD_EID);

    public long Seller => GetVarValue(_FIN_TRD_SELLERAID);

    public long Price => GetVarValue(_FIN_TRD_PRICE);

    /// <summary>The status that the server has sent last. It doesn't tell clients when an offer ends.</summary>
    public TRADE_STATUS SentStatus => (TRADE_STATUS)GetVarValue(_FIN_TRD_STATUS);

    /// <summary>The status, with the end of the offer according to the time.</summary>
    public TRADE_STATUS Status => SentStatus == TRADE_STATUS.TRADE_STATUS_SELLING
        && EndTime > 0 && CSUtils.GetConvertedDateTimeFromLong(EndTime) <= CSPlayer.Instance.CurSyncTime ? TRADE_STATUS.TRADE_STATUS_EXPIRED : SentStatus;

    public long EndTime => GetVarValue(_FIN_TRD_ENDTIME);
}

public sealed class TradeItem : Trade
{
    public override TRADE_TYPE GetMyType => TRADE_TYPE.TRADE_TYPE_ITEM;

    public override ItemComponent Goods { get; } = new();
}

public sealed class TradeCommander : Trade
{
    public override TRADE_TYPE GetMyType => TRADE_TYPE.TRADE_TYPE_COMMANDER;

    public override Commander Goods { get; } = new();
}
