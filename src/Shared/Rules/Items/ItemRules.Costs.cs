namespace Larkon.Shared;

public partial class ItemRules
{
    /// <summary>The gold for drawing new plus effects.</summary>
    /// <param name="option">1 for one effect, 2 for both.</param>
    public long GetReqGoldChangePlusEffect(long grade, long option) => option switch
    {
        1 => ByGrade(grade, [2, 4, 6, 8, 10, 8, 12]),
        2 => ByGrade(grade, [5, 10, 15, 20, 25, 20, 30]),
        _ => 0,
    };

    /// <summary>The silver for drawing new plus effects.</summary>
    public long GetReqSilverChangePlusEffect(long grade) => ByGrade(grade, [5_000, 10_000, 20_000, 60_000, 180_000, 60_000, 180_000]);

    /// <summary>The gold for undoing all strengthening of an item.</summary>
    public long GetReqGoldInitStrengthItem(long grade) => ByGrade(grade, [10, 20, 40, 80, 200, 80, 250]);

    /// <summary>The gold for swapping a gem.</summary>
    public long GetChangeGemGold(long grade, long mythGrade) => ByGrade(grade, [5, 10, 20, 40, 100, 0, mythGrade < 5 ? 100 : 300]);

    /// <summary>The gold for taking a gem apart carefully, which gives more material.</summary>
    public long GetReqGoldDecomposeJewel(long itemID)
    {
        var ofMyth = Cell(itemID, "ITEM_MYTH_GRADE") switch { 1 => 72, 2 => 144, _ => 288 };
        return ByGrade(Cell(itemID, "ITEM_GRADE"), [1, 3, 6, 13, 27, 0, ofMyth]);
    }

    /// <summary>The gold for finishing a job that takes an item apart.</summary>
    public long GetReqGoldByGAgitDecomposeSkip(long itemID) => ByGrade(Cell(itemID, "ITEM_GRADE"), [1, 2, 5, 10, 50, 10, 100]);

    /// <summary>The gold for finishing a job that makes an item.</summary>
    public long GetReqGoldByGAgitMakingSkip(long itemID) => Cell(itemID, "ITEM_GRADE") > ItemGradeGlobalInfo.ItemGradeGI_Set ? 200 : 100;

    /// <summary>The silver for strengthening an item once.</summary>
    public long GetStrengthItemSilverValue(long grade, long currentLevel)
    {
        var next = (float)(currentLevel + 1);
        var steepness = Math.Max(next * next / 200, 0.48f);
        return 3 * (int)(((double)(steepness * next) + 20) * GetBasicValOfStrength(grade));
    }

    /// <summary>The silver that it costs to strengthen an item up to this level.</summary>
    public long GetACCReqSilverOnStrengthenItem(long level, long grade)
    {
        var sum = 0L;
        for (var done = 0; done < level; done++)
            sum += GetStrengthItemSilverValue(grade, done);
        return sum;
    }

    /// <summary>The price for which an item can be sold, including half of the silver for its strengthening. A stack is sold as a whole.</summary>
    public long GetSellPrice(IVarRecord item)
    {
        var id = item.GetVarValue(ENUMLIST._FIN_ITEM_ID);
        var one = Cell(id, "ITEM_SELL_PRICE") + GetSilverOfReset(item);
        return IsOverlapItemCounts(id) ? one * item.GetCount(ENUMLIST._FIN_ITEM_VAL) : one;
    }

    /// <summary>The reduced price for raising a gem from the right material: 70 %.</summary>
    public int GetCost_Jewel_Discount(long cost) => (int)MathF.Floor(cost * 0.7f);

    /// <summary>The price in the gold store.</summary>
    /// <param name="sale">The current discount, in percent.</param>
    public long GetGoldShopPrice(long itemID, long count, long sale)
    {
        var price = Cell(itemID, "ITEM_REQ_GOLD");
        return count * (sale >= 1 ? (100 - sale) * price / 100 : price);
    }

    static long GetBasicValOfStrength(long grade) => ByGrade(grade, [1, 4, 9, 16, 25, 16, 36], other: 5);

    /// <summary>Picks the value for a grade from 10 to 70.</summary>
    static long ByGrade(long grade, ReadOnlySpan<long> values, long other = 0) =>
        grade is >= 10 and <= 70 && grade % 10 == 0 ? values[(int)grade / 10 - 1] : other;
}
