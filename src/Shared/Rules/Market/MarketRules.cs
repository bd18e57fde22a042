using System.Collections.Immutable;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.ItemGradeGlobalInfo;

namespace Larkon.Shared;

/// <summary>What can be offered on the market, for how long and for how much at least, and what that costs.</summary>
public static class MarketRules
{
    /// <summary>How often a lord can rent more places for his offers.</summary>
    public const long MostExpansions = 4;

    public const long MostGold = 1_000_000;

    const long PlacesOfExpansion = 2;

    /// <summary>Nothing is ever cheaper, however far game masters lower the prices.</summary>
    const long LeastPrice = 10;

    /// <summary>For how many days an offer can stand. A request names one of them by its place.</summary>
    public static readonly ImmutableArray<long> Periods = [2, 6, 10, 14];

    /// <summary>How many times the fee each of these periods costs.</summary>
    static readonly ImmutableArray<long> PeriodFees = [1, 2, 4, 6];

    /// <summary>The fee and the price by a commander's grade, 1 to 9.</summary>
    static readonly ImmutableArray<(long Fee, long Price)> OfCommanders =
        [(1000, 10), (1000, 10), (1000, 10), (1000, 10), (3000, 15), (5000, 50), (10_000, 150), (20_000, 350), (30_000, 1000)];

    /// <summary>How many things a lord can offer at a time, and as many commanders.</summary>
    /// <param name="expansions">How often he has rented more places.</param>
    public static long Places(long expansions) => GameConstants.CONST_TRADESLOT_DEFAULT + PlacesOfExpansion * Math.Max(0, expansions);

    /// <summary>Gold for the next places.</summary>
    public static long AddTradeSlotGold(long slotCount) => slotCount switch { 0 => 100, 1 => 200, 2 => 400, 3 => 800, _ => 0 };

    /// <summary>Whether lords only fight one another, and everybody's gear is his own.</summary>
    public static bool SellsOnlySupplies(ServerMode mode) => mode == ServerMode.COMBAT;

    /// <summary>Whether a thing can change hands. What has been tempered stays with its owner.</summary>
    public static bool IsTradable(GameTables tables, IVarRecord item, ServerMode mode) =>
        tables.GetCSVIntData("Item", "ITEM_TRADE_AVAILABLE", item.GetCount(_FIN_ITEM_ID)) == 0 && item.GetCount(_FIN_ITEM_TRANSCEND_LEVEL) < 1
        && (!SellsOnlySupplies(mode) || tables.GetCSVIntData("Item", "ITEM_TYPE", item.GetCount(_FIN_ITEM_ID)) == (long)ItemType.ITEMTYPE_Consume);

    /// <summary>Whether commanders of a row can go over to another lord.</summary>
    public static bool IsTradable(GameTables tables, long commander) =>
        tables.GetCSVIntData("Commander", "CMD_REQ_TRADE", commander) == 0 && !CommanderRules.IsLocked(tables, commander);

    /// <summary>Whether somebody can go over to a lord: no commander stands above his castle.</summary>
    public static bool CanServe(ILord buyer, IVarRecord commander) => commander.GetCount(_FIN_LV) <= buyer.BuildingLevel(GameConstants.MainBuildingID);

    /// <summary>What goods are worth to somebody who lives by trade.</summary>
    public static long Worth(GameTables tables, TRADE_TYPE type, IVarRecord goods, long lowered) => 2 * Terms(tables, type, goods, 0, lowered).LeastGold;

    /// <summary>The fee in silver and the least price in gold for an offer.</summary>
    /// <param name="lowered">By how many percent the least prices are lowered at present.</param>
    public static (long Silver, long LeastGold) Terms(GameTables tables, TRADE_TYPE type, IVarRecord goods, long period, long lowered)
    {
        if (type == TRADE_TYPE.TRADE_TYPE_ITEM)
        {
            var itemGrade = tables.GetCSVIntData("Item", "ITEM_GRADE", goods.GetCount(_FIN_ITEM_ID));
            var silver = new ItemRules(tables).GetACCReqSilverOnStrengthenItem(goods.GetCount(_FIN_ITEM_CUR_ENCHANT), itemGrade);
            return GetTradeChargeAndMinPrice(type, silver, itemGrade, period, lowered);
        }
        var mastery = goods.GetCount(_FIN_CMD_ENCHANT_LV) + (goods.GetCount(_FIN_CMD_INTPAR3) >= 1 ? 10 : 0);
        return GetTradeChargeAndMinPrice(type, mastery, tables.GetCSVIntData("Commander", "CMD_GRADE", goods.GetCount(_FIN_ORIGIN_ID)), period, lowered);
    }

    /// <inheritdoc cref="Terms"/>
    /// <param name="accReqSilver">What has gone into the goods: silver into a thing, mastery into a commander.</param>
    public static (long Silver, long LeastGold) GetTradeChargeAndMinPrice(TRADE_TYPE type, long accReqSilver, long grade, long endTimeType, long lowered)
    {
        var (fee, price) = type == TRADE_TYPE.TRADE_TYPE_ITEM ? OfItem(grade) : OfCommanders[(int)Math.Clamp(grade, 1, OfCommanders.Length) - 1];
        if (type == TRADE_TYPE.TRADE_TYPE_ITEM)
        {
            var root = ((long)Math.Sqrt((float)accReqSilver) + 5) / 10 * 10;
            price = Math.Max(price, (price + root) / 2);
        }
        else
        {
            price += Math.Max(0, accReqSilver) * price / 2;
        }
        if (lowered >= 1)
            price = Math.Max(LeastPrice, price - price * lowered / 100);
        return (fee * PeriodFees[(int)endTimeType], price);
    }

    static (long Fee, long Price) OfItem(long grade) => grade switch
    {
        ItemGradeGI_General or ItemGradeGI_Quality => (1000, 10),
        ItemGradeGI_Named => (3000, 10),
        ItemGradeGI_Rare or ItemGradeGI_Set => (5000, 10),
        ItemGradeGI_Legend => (10_000, 30),
        ItemGradeGI_Mix => (50_000, 200),
        _ => (10_000, 100),
    };
}
