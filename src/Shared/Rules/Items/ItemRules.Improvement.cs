using System.Collections.Immutable;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Shared;

public partial class ItemRules
{
    public const long GoldForReset = 20;

    /// <summary>What to draw again for a plus effect: its kind or its value.</summary>
    public const int OtherKind = 1, OtherValue = 2;

    const int TranscendMaterials = 3;
    const int ReviveMaterials = 4;

    /// <summary>The chance, in percent, that strengthening an item of this level succeeds.</summary>
    public long GetChanceToStrengthen(long level) =>
        Math.Clamp(100 - Math.Max(0, level + 1 - Calculation("StrengthenSurely")) * Calculation("StrengthenLoss"), Calculation("StrengthenLeast"), 100);

    /// <summary>The level up to which a market of this level can strengthen an item. Tempering raises it.</summary>
    public static long GetMarketLimit(long market, long transcend) => transcend switch
    {
        >= 2 => market + market * 80 / 100,
        1 => market + market / 2,
        _ => market,
    };

    /// <summary>The silver that is returned when an item's strengthening is undone.</summary>
    public long GetSilverOfReset(IVarRecord item) =>
        GetExpectedEnchantValue(GetACCReqSilverOnStrengthenItem(item.GetCount(_FIN_ITEM_CUR_ENCHANT), Cell(item.GetVarValue(_FIN_ITEM_ID), "ITEM_GRADE")));

    /// <summary>Half of the silver that was spent on strengthening.</summary>
    public static long GetExpectedEnchantValue(long spent) => spent * 50 / 100;

    public bool CanTranscend(IVarRecord item) =>
        item.GetCount(_FIN_ITEM_TRANSCEND_LEVEL) < GetMaxTranscendLevel() && Cell(item.GetVarValue(_FIN_ITEM_ID), "ITEM_TSEND_OPTION") == 1;

    public bool CanRevive(IVarRecord item) =>
        item.GetCount(_FIN_ITEM_TRANSCEND_LEVEL) == 1 && Cell(item.GetVarValue(_FIN_ITEM_ID), "ITEM_REVIVE_OPTION") == 1;

    public Goods GetTranscendPrice(long itemID) =>
        Materials(itemID, "ITEM_TSEND", TranscendMaterials) + Goods.Iron(Math.Max(0, Cell(itemID, "ITEM_TSEND_IRON")));

    public Goods GetRevivePrice(long itemID) => Materials(itemID, "ITEM_REVIVE", ReviveMaterials);

    /// <summary>The properties that plus effects can have on this type of gear.</summary>
    public static ImmutableArray<ItemPlusProperty> GetPlusKinds(ItemType type) => [.. ItemProperties.All.Where(kind => PlusRate(type, kind) > 0)];

    /// <summary>The lowest and the highest value of a plus effect. All values between them have the same chance.</summary>
    public (long Least, long Most) GetPlusRange(IVarRecord item, ItemPlusProperty kind)
    {
        var most = (long)GetMaxPlusValueOfItem(item, Cell(item.GetVarValue(_FIN_ITEM_ID), "ITEM_GRADE"), kind);
        return (Math.Max(1, most / 5), most);
    }

    /// <summary>The value of a plus effect after tempering is undone, since the lower maximum applies again.</summary>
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
