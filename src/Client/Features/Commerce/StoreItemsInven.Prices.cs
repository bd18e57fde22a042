using ZPGUIManager;

namespace Larkon.Client;

/// <summary>What the stores take, what that is called, and how much of it the player has.</summary>
public sealed partial class StoreItemsInven
{
    /// <summary>The text with the name of a store's money.</summary>
    public long GetItemStorePriceStr(ShopType store) => GoodsLook.NameOf(Shop.Of(store).Money);

    /// <summary>The text that tells where a store's money comes from.</summary>
    public long GetItemStorePriceDescStrNum(ShopType store) => store switch
    {
        ShopType.Fame => 3900463,
        ShopType.Keepsake => 3900464,
        ShopType.Contest => 3900489,
        ShopType.Mileage => 3900490,
        _ => 3900462,
    };

    /// <summary>The text with the name of what is given for an item: money or a thing.</summary>
    public long GetStringNumberOfItemStore(ShopType store, long option, long item) =>
        Shop.Of(store).IsBarter ? Cell(GetItemReqTypeID(option, item), "ITEM_NAME") : GetItemStorePriceStr(store);

    /// <summary>The thing that is given for an item, the first or the second one, or -1.</summary>
    public long GetItemReqTypeID(long option, long item) => option switch
    {
        1 => Cell(item, "ITEM_REQ_TYPE"),
        2 => Cell(item, "ITEM_REQ_TYPE2"),
        _ => Sentinel.NonSelectedValue,
    };

    /// <summary>How much one piece of an item costs now.</summary>
    public long GetItemStorePrice(ShopType store, long option, long item) => Shop.Of(store) switch
    {
        { IsBarter: true } => Cell(item, option == 1 ? "ITEM_REQ_COUNT" : "ITEM_REQ_COUNT2"),
        { Type: ShopType.Gold } => CSItemBasicInfo.Instance.GetGoldShopPrice_CheckingDiscount(item, 1),
        _ => GetItemStoreReqPriceByStoreType_OriginPrice(store, item),
    };

    /// <summary>How much of a store's money it costs when there is no sale.</summary>
    long GetItemStoreReqPriceByStoreType_OriginPrice(ShopType store, long item) => Cell(item, Shop.Of(store).Column);

    /// <summary>How much the player has of a store's money.</summary>
    public long GetMyCurrentMoney(ShopType store) => Math.Max(0, store == ShopType.Contribute
        ? GuildManager.Instance.GetKeyValueByKeyName(CSPlayer.Instance.AID, Shop.Of(store).Money)
        : CSPlayer.Instance.GetPlayerData(0, Shop.Of(store).Money));

    /// <summary>How much the player has of what is given for an item.</summary>
    public long GetMyCurrentMoney(ShopType store, long option, long item) =>
        Shop.Of(store).IsBarter ? CSItemBasicInfo.Instance.GetItemAmountTID(GetItemReqTypeID(option, item)) : GetMyCurrentMoney(store);

    /// <summary>The picture of what is given for an item.</summary>
    public string GetStringStoreItemPath(ShopType store, long option, long item) =>
        Shop.Of(store).IsBarter ? CSItemBasicInfo.Instance.GetItemIconName_TID(GetItemReqTypeID(option, item)) : GoodsLook.PictureOf(Shop.Of(store).Money);
}
