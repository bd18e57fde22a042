using System.Collections.Immutable;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Shared;

/// <summary>The stores. Each takes a money of its own, or things in exchange.</summary>
public enum ShopType : long
{
    Silver = 1,
    Fame,
    Keepsake,
    Gold,
    Contest,
    Mileage,
    Item,
    SkillBook,
    CashBag,
    Contribute,
    ItemEvent,
    Default,
}

/// <summary>What a store takes for its goods.</summary>
/// <param name="Column">The column of "Item" with its prices. In stores that take things it names the first of them.</param>
/// <param name="Kind">The number of that column, by which a purchase tells how it is paid.</param>
/// <param name="Money">The lord's own value that it is paid from.</param>
/// <param name="FirstLevel">The level of the castle from which on it sells.</param>
public sealed record Shop(ShopType Type, string Column, long Kind, long Money, long FirstLevel = 1)
{
    /// <summary>Nobody buys more of a thing at once.</summary>
    public const long MostAtOnce = 10_000;

    /// <summary>A trophy can be had for this much fame.</summary>
    public const long FameForTrophy = 100;

    /// <summary>So much gold brings one credit.</summary>
    const long GoldForCredit = 20;

    public static readonly ImmutableArray<Shop> All =
    [
        new(ShopType.Silver, "ITEM_REQ_SILVER", _ITEM_REQ_SILVER, _FIN_PC_SILVER),
        new(ShopType.Fame, "ITEM_PRICE_JUSTICE", _ITEM_PRICE_JUSTICE, _FIN_PC_JUSTICE, 20),
        new(ShopType.Keepsake, "ITEM_REQ_KEEPSAKE", _ITEM_REQ_KEEPSAKE, _FIN_PC_KEEPSAKE, 31),
        new(ShopType.Gold, "ITEM_REQ_GOLD", _ITEM_REQ_GOLD, _FIN_PC_GOLD),
        new(ShopType.Contest, "ITEM_REQ_CONTEST", _ITEM_REQ_CONTEST, _FIN_PC_COMPETE_MONEY, 11),
        new(ShopType.Mileage, "ITEM_REQ_MILEAGE", _ITEM_REQ_MILEAGE, _FIN_PC_GOLD_MILEAGE),
        new(ShopType.Item, "ITEM_REQ_TYPE", _ITEM_REQ_TYPE, _FIN_PC_SILVER),
        new(ShopType.SkillBook, "ITEM_REQ_TYPE", _ITEM_REQ_TYPE, _FIN_PC_SILVER),
        new(ShopType.CashBag, "ITEM_REQ_CASHPOINT", _ITEM_REQ_CASHPOINT, _FIN_PC_CASHPOINT),
        new(ShopType.Contribute, "ITEM_REQ_CONTRIBUTE", _ITEM_REQ_CONTRIBUTE, _FIN_GMEM_CONTRI),
        new(ShopType.ItemEvent, "ITEM_REQ_TYPE", _ITEM_REQ_TYPE, _FIN_PC_SILVER),
    ];

    /// <summary>A store by its type. Whatever is none sells for silver.</summary>
    public static Shop Of(ShopType type) => All.FirstOrDefault(shop => shop.Type == type) ?? All[0];

    /// <summary>What somebody gets back who pays in gold: a notch for each, and some credit.</summary>
    public static Goods ThanksFor(long gold) => Goods.Of(_FIN_PC_GOLD_MILEAGE, gold) + Goods.Of(_FIN_PC_CASHPOINT, gold / GoldForCredit);

    /// <summary>Whether it takes things instead of money.</summary>
    public bool IsBarter => Kind == _ITEM_REQ_TYPE;
}
