using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>An entry of the market: who offers something, for how much and until when, and how far the sale has come.</summary>
public abstract class Trade() : InventoryBase(_FIN_TRD_START, _FIN_TRD_END)
{
    public abstract TRADE_TYPE GetMyType { get; }

    /// <summary>What is offered.</summary>
    public abstract InventoryBase Goods { get; }

    public long ID => GetVarValue(_FIN_TRD_EID);

    public long Seller => GetVarValue(_FIN_TRD_SELLERAID);

    public long Price => GetVarValue(_FIN_TRD_PRICE);

    public TRADE_STATUS Status => (TRADE_STATUS)GetVarValue(_FIN_TRD_STATUS);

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
