using System.Collections.Immutable;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Shared;

public partial class ItemRules
{
    public const long GoldForReset = 20;

    /// <summary>What the smith can do to an extra: draw what it is good for, or how good it is.</summary>
    public const int OtherKind = 1, OtherValue = 2;

    const int TranscendMaterials = 3;
    const int ReviveMaterials = 4;

    /// <summary>In how many of a hundred tries an item of this level takes its next step.</summary>
    public long GetChanceToStrengthen(long level) =>
        Math.Clamp(100 - Math.Max(0, level + 1 - Calculation("StrengthenSurely")) * Calculation("StrengthenLoss"), Calculation("StrengthenLeast"), 100);

    /// <summary>How far the smith of a market can strengthen an item. Tempered gear takes more.</summary>
    public static long GetMarketLimit(long market, long transcend) => transcend switch
    {
        >= 2 => market + market * 80 / 100,
        1 => market + market / 2,
        _ => market,
    };

    /// <summary>What comes back when all steps of an item are undone.</summary>
    public long GetSilverOfReset(IVarRecord item) =>
        GetExpectedEnchantValue(GetACCReqSilverOnStrengthenItem(item.GetCount(_FIN_ITEM_CUR_ENCHANT), Cell(item.GetVarValue(_FIN_ITEM_ID), "ITEM_GRADE")));

    /// <summary>What is still to be had of what went into an item's steps.</summary>
    public static long GetExpectedEnchantValue(long spent) => spent * 50 / 100;

    public bool CanTranscend(IVarRecord item) =>
        item.GetCount(_FIN_ITEM_TRANSCEND_LEVEL) < GetMaxTranscendLevel() && Cell(item.GetVarValue(_FIN_ITEM_ID), "ITEM_TSEND_OPTION") == 1;

    public bool CanRevive(IVarRecord item) =>
        item.GetCount(_FIN_ITEM_TRANSCEND_LEVEL) == 1 && Cell(item.GetVarValue(_FIN_ITEM_ID), "ITEM_REVIVE_OPTION") == 1;

    public Goods GetTranscendPrice(long itemID) =>
        Materials(itemID, "ITEM_TSEND", TranscendMaterials) + Goods.Iron(Math.Max(0, Cell(itemID, "ITEM_TSEND_IRON")));

    public Goods GetRevivePrice(long itemID) => Materials(itemID, "ITEM_REVIVE", ReviveMaterials);

    /// <summary>What the plus effects of a kind of gear can be good for.</summary>
    public static ImmutableArray<ItemPlusProperty> GetPlusKinds(ItemType type) => [.. ItemProperties.All.Where(kind => PlusRate(type, kind) > 0)];

    /// <summary>Between these a plus effect is drawn, each value as likely as the others.</summary>
    public (long Least, long Most) GetPlusRange(IVarRecord item, ItemPlusProperty kind)
    {
        var most = (long)GetMaxPlusValueOfItem(item, Cell(item.GetVarValue(_FIN_ITEM_ID), "ITEM_GRADE"), kind);
        return (Math.Max(1, most / 5), most);
    }

    /// <summary>What is left of a plus effect once the tempering is undone.</summary>
    public long GetPlusAfterReset(IVarRecord item, ItemPlusProperty kind, long value) =>
        Math.Min(value, (long)MostPlus(item, Cell(item.GetVarValue(_FIN_ITEM_ID), "ITEM_GRADE"), kind, tempered: 0));

    Goods Materials(long itemID, string columns, int count)
    {
        var price = Goods.None;
        for (var number = 1; number <= count; number++)
        {
            if (Cell(itemID, $"{columns}_MATITEM_{number}") is > 0 and var material)
                price += Goods.Thing(material, Cell(itemID, $"{columns}_MATITEM_COUNT_{number}"));
        }
        return price;
    }

    long Calculation(string name) => tables["Calculation"]?.GetIntData(name, "CALC_VALUE") ?? 0;
}
