namespace Larkon.Shared;

public partial class ItemRules
{
    const long BestCut = ItemGradeGlobalInfo.ItemGradeGI_Legend;

    /// <summary>The gem that results from cutting: the next grade of the same kind, or a peerless gem after the best cut. 0 if the gem can't be cut.</summary>
    public long GetCarvedGem(long gem)
    {
        var (type, grade) = (GetItemType(gem), Cell(gem, "ITEM_GRADE"));
        if (!IsGem(type) || grade > BestCut)
            return 0;
        return grade == BestCut
            ? GemsOf(type).FirstOrDefault(other => Cell(other, "ITEM_MYTH_GRADE") == 1)
            : GemsOf(type).FirstOrDefault(other => Cell(other, "ITEM_GRADE") == grade + 10 && GetItemBasicPropery(other) == GetItemBasicPropery(gem));
    }

    public Goods GetCarvePrice(long gem) => GemPrice(gem, isCheap: false);

    /// <summary>The gems that can result from swapping a gem, each with the same chance: all others of the same grade.</summary>
    public List<long> GetSwappedGems(long gem) => !IsGem(GetItemType(gem)) ? [] :
    [
        .. tables.Rows("Item").Select(row => row.ID).Where(other => other != gem && IsGem(GetItemType(other))
            && Cell(other, "ITEM_GRADE") == Cell(gem, "ITEM_GRADE") && Cell(other, "ITEM_MYTH_GRADE") == Cell(gem, "ITEM_MYTH_GRADE")),
    ];

    /// <summary>Whether a peerless gem can be raised to this other one.</summary>
    public bool CanRise(long gem, long target) => IsGem(GetItemType(gem)) && GetItemType(gem) == GetItemType(target)
        && Cell(gem, "ITEM_MYTH_GRADE") is > 0 and var rise && Cell(target, "ITEM_MYTH_GRADE") == rise + 1;

    /// <summary>The price of raising a gem to a better one. It is lower if the gem is the right material.</summary>
    public Goods GetRisePrice(long gem, long target) => GemPrice(target, IsEqual_Field_Jewel(gem, target));

    /// <summary>The material from taking a gem apart. If gold is paid for it, there is three times as much.</summary>
    public Goods GetPiecesOfGem(long gem, bool isCareful)
    {
        var pieces = Goods.None;
        foreach (var number in (string[])["", "2"])
        {
            if (Cell(gem, "ITEM_DCP_GAINITEM" + number) is > 0 and var piece && Cell(gem, "ITEM_DCP_GAINCOUNT" + number) is > 0 and var count)
                pieces += Goods.Thing(piece, count);
        }
        return pieces * (isCareful ? 3 : 1);
    }

    Goods GemPrice(long row, bool isCheap)
    {
        var (pieces, silver) = (Cell(row, "ITEM_CRV_COUNT"), Cell(row, "ITEM_CRV_REQ_SILVER"));
        return isCheap
            ? Goods.Thing(Cell(row, "ITEM_CRV_MATRL"), GetCost_Jewel_Discount(pieces)) + Goods.Silver(GetCost_Jewel_Discount(silver))
            : Goods.Thing(Cell(row, "ITEM_CRV_MATRL"), pieces) + Goods.Silver(silver);
    }

    IEnumerable<long> GemsOf(ItemType type) => tables.Rows("Item").Where(row => row.Number("ITEM_TYPE") == (long)type).Select(row => row.ID);
}
