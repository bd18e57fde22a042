using ZPGUIManager;

namespace Larkon.Client;

/// <summary>The currencies and prices of the stores, and how much the player has of each currency.</summary>
public sealed partial class StoreItemsInven
{
    /// <summary>The text id for the name of a store's currency.</summary>
    public long GetItemStorePriceStr(ShopType store) => GoodsLook.NameOf(Shop.Of(store).Money);

    /// <summary>The text id for where the player gets a store's currency.</summary>
    public long GetItemStorePriceDescStrNum(ShopType store) => store switch
    {
        ShopType.Fame => 3900463,
        ShopType.Keepsake => 3900464,
        ShopType.Contest => 3900489,
        ShopType.Mileage => 3900490,
        _ => 3900462,
    };

    /// <summary>The text id for the name of what an item costs: a currency or another item.</summary>
    public long GetStringNumberOfItemStore(ShopType store, long option, long item) =>
        Shop.Of(store).IsBarter ? Cell(GetItemReqTypeID(option, item), "ITEM_NAME") : GetItemStorePriceStr(store);

    /// <summary>The id of the item with which an item is paid, the first or the second one; -1 for none.</summary>
    public long GetItemReqTypeID(long option, long item) => option switch
    {
        1 => Cell(item, "ITEM_REQ_TYPE"),
        2 => Cell(item, "ITEM_REQ_TYPE2"),
        _ => Sentinel.NonSelectedValue,
    };

    /// <summary>The present price of one item.</summary>
    public long GetItemStorePrice(ShopType store, long option, long item) => Shop.Of(store) switch
    {
        { IsBarter: true } => Cell(item, option == 1 ? "ITEM_REQ_COUNT" : "ITEM_REQ_COUNT2"),
        { Type: ShopType.Gold } => CSItemBasicInfo.Instance.GetGoldShopPrice_CheckingDiscount(item, 1),
        _ => GetItemStoreReqPriceByStoreType_OriginPrice(store, item),
    };

    /// <summary>The price in the store's currency, without a sale.</summary>
    long GetItemStoreReqPriceByStoreType_OriginPrice(ShopType store, long item) => Cell(item, Shop.Of(store).Column);

    /// <summary>How much the player has of a store's currency.</summary>
    public long GetMyCurrentMoney(ShopType store) => Math.Max(0, store == ShopType.Contribute
        ? GuildManager.Instance.GetKeyValueByKeyName(CSPlayer.Instance.AID, Shop.Of(store).Money)
        : CSPlayer.Instance.Amount(Shop.Of(store).Money));

    /// <summary>How much the player has of what an item costs.</summary>
    public long GetMyCurrentMoney(ShopType store, long option, long item) =>
        Shop.Of(store).IsBarter ? CSItemBasicInfo.Instance.GetItemAmountTID(GetItemReqTypeID(option, item)) : GetMyCurrentMoney(store);

    /// <summary>The picture of what an item costs.</summary>
    public string GetStringStoreItemPath(ShopType store, long option, long item) =>
        Shop.Of(store).IsBarter ? CSItemBasicInfo.Instance.GetItemIconName_TID(GetItemReqTypeID(option, item)) : GoodsLook.PictureOf(Shop.Of(store).Money);
}
