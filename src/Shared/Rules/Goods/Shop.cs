using System.Collections.Immutable;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Shared;

/// <summary>The stores. Each sells for another kind of money, or in exchange for items.</summary>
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

/// <summary>How a store is paid.</summary>
/// <param name="Column">The column of the table "Item" with the prices. For exchange, the column with the first possible item.</param>
/// <param name="Kind">The var id of that column. Requests to buy contain it.</param>
/// <param name="Money">The var of the player's money.</param>
/// <param name="FirstLevel">The castle level from which on the store can be used.</param>
public sealed record Shop(ShopType Type, string Column, long Kind, long Money, long FirstLevel = 1)
{
    /// <summary>The highest number of items in a purchase.</summary>
    public const long MostAtOnce = 10_000;

    /// <summary>The fame for a trophy.</summary>
    public const long FameForTrophy = 100;

    /// <summary>The gold that has to be spent for one credit.</summary>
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

    /// <summary>The store of a type. Types without a store return the silver store.</summary>
    public static Shop Of(ShopType type) => All.FirstOrDefault(shop => shop.Type == type) ?? All[0];

    /// <summary>The bonus for a purchase with gold: a tally for each gold, and some credits.</summary>
    public static Goods ThanksFor(long gold) => Goods.Of(_FIN_PC_GOLD_MILEAGE, gold) + Goods.Of(_FIN_PC_CASHPOINT, gold / GoldForCredit);

    /// <summary>Whether the store takes items instead of money.</summary>
    public bool IsBarter => Kind == _ITEM_REQ_TYPE;
}
