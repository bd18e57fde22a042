namespace Larkon.Shared;

public partial class ItemRules
{
    static readonly (string Thing, string Count)[] WaysToBarter = [("ITEM_REQ_TYPE", "ITEM_REQ_COUNT"), ("ITEM_REQ_TYPE2", "ITEM_REQ_COUNT2")];

    /// <summary>The daily free item of the market. Players with a patron's pass get a better one.</summary>
    public static long GetFreeItem(bool isPatron) => isPatron ? 52911 : 52910;

    /// <summary>The price of an item in a store; null if the store doesn't sell it.</summary>
    /// <param name="payment">The row id of the item to pay with, in stores that exchange items.</param>
    /// <param name="sale">The current discount of the gold store, in percent.</param>
    public Goods? GetStorePrice(Shop shop, long item, long payment, long count, long sale)
    {
        if (Cell(item, "ITEM_STORE_ACTIVE") != 1 || count < 1)
            return null;
        if (!shop.IsBarter)
            return (shop.Type == ShopType.Gold ? GetGoldShopPrice(item, count, sale) : Cell(item, shop.Column) * count) is > 0 and var price
                ? Goods.Of(shop.Money, price) : null;
        foreach (var (thing, number) in WaysToBarter)
        {
            if (payment > 0 && Cell(item, thing) == payment && Cell(item, number) is > 0 and var each)
                return Goods.Thing(payment, each * count);
        }
        return null;
    }
}
