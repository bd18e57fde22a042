/*
 * Fills the store tab of the guild's window and opens the purchase of an item. The rows come from
 * `StoreItemsInven`, a shared instance that is first set up for `ShopType.Contribute`. The table
 * carries that shop type as its var, and the price and purchase methods cast it back to `ShopType`
 * to address the same store.
 */
using Larkon.Client;
using static Larkon.Client.RequestPageType;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The guild's own store, where members buy rare items for merit. The var of the cells is the store.</summary>
sealed class GuildStore : WindowCode<GuildStore>
{
    static void Rows_5540_TXT_Items(PnxTextureTable table)
    {
        // Has to come before the loop, which reads the wares from `BuyInven` of the same instance.
        StoreItemsInven.Instance.InitBuyItemInven(ShopType.Contribute, CashType.Default, 0, 0);
        table.IntKeyVarName = (long)ShopType.Contribute;
        table.InitDataWithoutDelete();
        // `Index` numbers the wares from zero, so the first one goes to place 0 and the table
        // keeps the order of the inventory. The table is remade once, after the last ware.
        foreach (var (place, ware) in StoreItemsInven.Instance.BuyInven.GetItemList(RPType_AllList).Index())
            table.AddData(place, new SortingData { KeyValue = ware.KeyValue, Option = ware.Option });
        table.ReMakeTable();
    }

    /// <summary>
    /// Gets the place in the table, not the item, because it arranges the slot itself.
    /// </summary>
    static void Shown_5540_TXT_Items(PnxTextureTable table, int place) => Wares.Arrange(table.GetSlot(place));

    static void Over_5540_TXT_Items(PnxTextureTable table, long item) => ItemTooltips.OpenIDItemTooltip(table, item);

    static string Onxxx_5540_LBL_StoreScoreConts_01() => CSUtils.GetString_Currency(StoreItemsInven.Instance.GetMyCurrentMoney(ShopType.Contribute));

    static string Onxxx_5540_LBL_StoreScoreConts_02() => CSUtils.GetString_Currency(Guilds.GetKeyValueByKeyName(Player.AID, _FIN_GMEM_PRESENT));

    static string Onxxx_5540_LBL_InPrice(long store, long item) =>
        $"{Text(StoreItemsInven.Instance.GetStringNumberOfItemStore((ShopType)store, 0, item))}:";

    static string Onxxx_5540_LBL_InPriceConts(long store, long item) =>
        CSUtils.GetString_Currency(StoreItemsInven.Instance.GetItemStorePrice((ShopType)store, 0, item));

    /// <summary>The text of the button. Some items can only be bought a limited number of times.</summary>
    static string Onxxx_5540_BTN_InExchange(PnxButton button, long item)
    {
        // One call decides whether the button is enabled and also sets `left`, which is appended
        // to the button's text.
        button.Enabled = Player.IsBuyable(item, out var left);
        return Text(877) + left;
    }

    static void ButtonClicked_5540_BTN_InExchange(long store, long item) => PurchaseWindow.Open_5404_WIN_Purchase((ShopType)store, 0, item);
}
