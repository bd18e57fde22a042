namespace Larkon.Shared;

public partial class ItemRules
{
    /// <summary>Gold for rolling one or both plus effects anew.</summary>
    /// <param name="option">1 for one effect, 2 for both.</param>
    public long GetReqGoldChangePlusEffect(long grade, long option) => option switch
    {
        1 => ByGrade(grade, [2, 4, 6, 8, 10, 8, 12]),
        2 => ByGrade(grade, [5, 10, 15, 20, 25, 20, 30]),
        _ => 0,
    };

    /// <summary>Silver for the same.</summary>
    public long GetReqSilverChangePlusEffect(long grade) => ByGrade(grade, [5_000, 10_000, 20_000, 60_000, 180_000, 60_000, 180_000]);

    /// <summary>Gold for making an item as weak as it was at first.</summary>
    public long GetReqGoldInitStrengthItem(long grade) => ByGrade(grade, [10, 20, 40, 80, 200, 80, 250]);

    /// <summary>Gold for turning a gem into another one.</summary>
    public long GetChangeGemGold(long grade, long mythGrade) => ByGrade(grade, [5, 10, 20, 40, 100, 0, mythGrade < 5 ? 100 : 300]);

    /// <summary>Gold for taking a gem apart.</summary>
    public long GetReqGoldDecomposeJewel(long itemID)
    {
        var ofMyth = Cell(itemID, "ITEM_MYTH_GRADE") switch { 1 => 72, 2 => 144, _ => 288 };
        return ByGrade(Cell(itemID, "ITEM_GRADE"), [1, 3, 6, 13, 27, 0, ofMyth]);
    }

    /// <summary>Gold for having the guild house take an item apart at once.</summary>
    public long GetReqGoldByGAgitDecomposeSkip(long itemID) => ByGrade(Cell(itemID, "ITEM_GRADE"), [1, 2, 5, 10, 50, 10, 100]);

    /// <summary>Gold for having the guild house make an item at once.</summary>
    public long GetReqGoldByGAgitMakingSkip(long itemID) => Cell(itemID, "ITEM_GRADE") > ItemGradeGlobalInfo.ItemGradeGI_Set ? 200 : 100;

    /// <summary>Silver for strengthening an item once more.</summary>
    public long GetStrengthItemSilverValue(long grade, long currentLevel)
    {
        var next = (float)(currentLevel + 1);
        var steepness = Math.Max(next * next / 200, 0.48f);
        return 3 * (int)(((double)(steepness * next) + 20) * GetBasicValOfStrength(grade));
    }

    /// <summary>All silver that went into an item of this level.</summary>
    public long GetACCReqSilverOnStrengthenItem(long level, long grade)
    {
        var sum = 0L;
        for (var done = 0; done < level; done++)
            sum += GetStrengthItemSilverValue(grade, done);
        return sum;
    }

    /// <summary>What a merchant pays for everything in one place of the bag, with half of the silver that made it stronger.</summary>
    public long GetSellPrice(IVarRecord item)
    {
        var id = item.GetVarValue(ENUMLIST._FIN_ITEM_ID);
        var one = Cell(id, "ITEM_SELL_PRICE") + GetSilverOfReset(item);
        return IsOverlapItemCounts(id) ? one * item.GetCount(ENUMLIST._FIN_ITEM_VAL) : one;
    }

    /// <summary>Seven tenths of the price, for gems of the right material.</summary>
    public int GetCost_Jewel_Discount(long cost) => (int)MathF.Floor(cost * 0.7f);

    /// <summary>The price in the gold shop. Some at once cost as much as one by one.</summary>
    /// <param name="sale">By how many percent the shop is cheaper now.</param>
    public long GetGoldShopPrice(long itemID, long count, long sale)
    {
        var price = Cell(itemID, "ITEM_REQ_GOLD");
        return count * (sale >= 1 ? (100 - sale) * price / 100 : price);
    }

    static long GetBasicValOfStrength(long grade) => ByGrade(grade, [1, 4, 9, 16, 25, 16, 36], other: 5);

    /// <summary>One of seven values, for the grades 10 to 70.</summary>
    static long ByGrade(long grade, ReadOnlySpan<long> values, long other = 0) =>
        grade is >= 10 and <= 70 && grade % 10 == 0 ? values[(int)grade / 10 - 1] : other;
}
