using System.Collections.Immutable;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.ItemGradeGlobalInfo;

namespace Larkon.Shared;

/// <summary>The trading post: what can be sold, minimum prices, fees and limits.</summary>
public static class TradeRules
{
    /// <summary>How often a player can buy more places for offers.</summary>
    public const long MostExpansions = 4;

    public const long MostGold = 1_000_000;

    const long PlacesOfExpansion = 2;

    /// <summary>The lowest possible minimum price, in gold, even if game masters lower the prices.</summary>
    const long LeastPrice = 10;

    /// <summary>The possible durations of an offer, in days. Requests contain the index.</summary>
    public static readonly ImmutableArray<long> Periods = [2, 6, 10, 14];

    /// <summary>The factor for the fee, for each duration.</summary>
    static readonly ImmutableArray<long> PeriodFees = [1, 2, 4, 6];

    /// <summary>The fee in silver and the minimum price in gold for commanders, by grade from 1 to 9.</summary>
    static readonly ImmutableArray<(long Fee, long Price)> OfCommanders =
        [(1000, 10), (1000, 10), (1000, 10), (1000, 10), (3000, 15), (5000, 50), (10_000, 150), (20_000, 350), (30_000, 1000)];

    /// <summary>The highest number of items that a player can offer at the same time. It is the same for commanders.</summary>
    /// <param name="expansions">How often the player has bought more places.</param>
    public static long Places(long expansions) => GameConstants.CONST_TRADESLOT_DEFAULT + PlacesOfExpansion * Math.Max(0, expansions);

    /// <summary>The gold for more places.</summary>
    public static long AddTradeSlotGold(long slotCount) => slotCount switch { 0 => 100, 1 => 200, 2 => 400, 3 => 800, _ => 0 };

    /// <summary>Whether only supplies can be sold. In this mode, gear and commanders belong to one player for good.</summary>
    public static bool SellsOnlySupplies(ServerMode mode) => mode == ServerMode.COMBAT;

    /// <summary>Whether an item can be sold. Tempered items can't.</summary>
    public static bool IsTradable(GameTables tables, IVarRecord item, ServerMode mode) =>
        tables.GetCSVIntData("Item", "ITEM_TRADE_AVAILABLE", item.GetCount(_FIN_ITEM_ID)) == 0 && item.GetCount(_FIN_ITEM_TRANSCEND_LEVEL) < 1
        && (!SellsOnlySupplies(mode) || tables.GetCSVIntData("Item", "ITEM_TYPE", item.GetCount(_FIN_ITEM_ID)) == (long)ItemType.ITEMTYPE_Consume);

    /// <summary>Whether commanders with this row id can be sold.</summary>
    public static bool IsTradable(GameTables tables, long commander) =>
        tables.GetCSVIntData("Commander", "CMD_REQ_TRADE", commander) == 0 && !CommanderRules.IsLocked(tables, commander);

    /// <summary>Whether a player can buy a commander. His level must not be above the castle's.</summary>
    public static bool CanServe(ILord buyer, IVarRecord commander) => commander.GetCount(_FIN_LV) <= buyer.BuildingLevel(GameConstants.MainBuildingID);

    /// <summary>The price in gold that the server's own traders pay.</summary>
    public static long Worth(GameTables tables, TRADE_TYPE type, IVarRecord goods, long lowered) => 2 * Terms(tables, type, goods, 0, lowered).LeastGold;

    /// <summary>The fee in silver and the minimum price in gold for an offer.</summary>
    /// <param name="lowered">The percentage by which minimum prices are lowered at present.</param>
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
    /// <param name="accReqSilver">The silver spent on strengthening an item, or a commander's mastery.</param>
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
