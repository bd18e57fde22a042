namespace Larkon.Shared;

public partial class ItemRules
{
    static readonly (string Thing, string Count)[] WaysToBarter = [("ITEM_REQ_TYPE", "ITEM_REQ_COUNT"), ("ITEM_REQ_TYPE2", "ITEM_REQ_COUNT2")];

    /// <summary>What the market gives away once a day. Patrons get something better.</summary>
    public static long GetFreeItem(bool isPatron) => isPatron ? 52911 : 52910;

    /// <summary>What the stores take for some of an item; none when they do not sell it that way.</summary>
    /// <param name="payment">The thing that is given for it, where stores take things.</param>
    /// <param name="sale">By how many percent the gold shop is cheaper now.</param>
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
