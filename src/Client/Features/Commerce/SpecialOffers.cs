using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Two windows that disable everything behind them: the store's special offers (5607), and a single offer that the server sends (5608).</summary>
sealed class SpecialOffers : WindowCode<SpecialOffers>
{
    bool hasAskedAboutGold;
    bool hasAskedToStay;

    /// <summary>The item that the player has bought since the offer was opened; 0 for none. It is offered once.</summary>
    long boughtOffer;

    static string FeaturedPath => GUIPath("GUI/CompulsoryGUI/StoreUI/5607_WIN_StoreFeatured");

    static string OfferPath => GUIPath("GUI/CompulsoryGUI/StoreUI/5608_WIN_StoreEvent");

    public static bool IsOffer(string window) => window == FeaturedPath || window == OfferPath;

    public static void ButtonClicked_5375_BTN_SpecialBuy()
    {
        GoldStoreWindow.SetEnable_5375_WIN_CashStore(false);
        Open_5607_WIN_StoreFeatured();
    }

    static void Open_5607_WIN_StoreFeatured()
    {
        CSUtils.Instance.IsDisalbeDisPlay = true;
        AddGUIObject(FeaturedPath);
        Gui.FindGUIForm(FeaturedPath)?.Focus();
    }

    static void Closed_5607_WIN_StoreFeatured()
    {
        CSUtils.Instance.IsDisalbeDisPlay = IsOpened(OfferPath);
        GoldStoreWindow.SetEnable_5375_WIN_CashStore(true);
    }

    /// <summary>Centres the offers if there are only a few.</summary>
    static void Rows_5607_TXT_Items(PnxTextureTable table)
    {
        var offers = StoreItemsInven.Instance.List_Contribute.Where(offer => offer.flag == OfferMark.Featured)
            .Select(offer => (long)offer.itemOID).ToList();
        table.InitDataWithoutDelete();
        foreach (var (place, item) in offers.OrderBy(PriceOf).Index())
            table.AddData(place, new SortingData { KeyValue = item, Flag = OfferMark.Featured });
        table.ReMakeTable();
        var free = Math.Max(0, table.ColumnCount - offers.Count);
        table.ForceSetXPosition(table.InitRect.X + free * table.InitRect.Width / table.ColumnCount / 2);
    }

    static void Shown_5607_TXT_Items(PnxTextureTable table, int place) => Wares.Arrange(table.GetSlot(place));

    [Serves("5608_LBL_Name")]
    static string Onxxx_5607_LBL_InName(PnxLabel label, long item) => ItemValues.Onxxx_ItemID_LBL_ItemName(label, item);

    /// <summary>The price, and how often the item can still be bought.</summary>
    [Serves("5608_BTN_Purchase")]
    static string Onxxx_5607_BTN_InPurchase(PnxButton button, long item)
    {
        if (item < 1)
            return "";
        button.Enabled = Player.IsBuyable(item, out var left) && (item != Instance.boughtOffer || button.Name == "5607_BTN_InPurchase");
        return $"{CSUtils.GetString_Currency(PriceOf(item))} {left}".TrimEnd();
    }

    static void ButtonClicked_5607_BTN_InPurchase(long item) => BuyOffer(item);

    /// <summary>Shows an offer once after it has arrived. Called when the map changes.</summary>
    public void Open_5608_WIN_StoreEvent()
    {
        if (!StoreItemsInven.Instance.IsEventCashItem(out var item))
            return;
        CSUtils.Instance.IsDisalbeDisPlay = true;
        (hasAskedToStay, boughtOffer) = (false, 0);
        AddGUIObject(OfferPath, 0, item);
        Gui.FindGUIForm(OfferPath)?.Focus();
    }

    static void Close_5608_WIN_StoreEvent() => DeleteGUIObject(OfferPath);

    static void Closed_5608_WIN_StoreEvent() => CSUtils.Instance.IsDisalbeDisPlay = IsOpened(FeaturedPath);

    /// <summary>Buys the offer. The first time, a question tells that only gold is accepted.</summary>
    void ButtonClicked_5608_BTN_Purchase(long item)
    {
        if (hasAskedAboutGold)
            BuyOffer(item);
        else
            MsgSystem.Ask("NSYS_USEDGOLDONLY_PURCHASE", [item], () => PriceOf(item), item);
        hasAskedAboutGold = true;
    }

    /// <summary>Closes the offer. If the player could still buy it, he is asked once.</summary>
    void ButtonClicked_5608_BTN_End(PnxButton button)
    {
        if (hasAskedToStay || button.ParentWindow?.IsEnableControl<PnxButton>("5608_BTN_Purchase") != true)
            Close_5608_WIN_StoreEvent();
        else
            MsgSystem.OnMsg("NSYS_NO_BUYITEM_CHANCE");
        hasAskedToStay = true;
    }

    [DialogAnswer("NSYS_NO_BUYITEM_CHANCE")]
    static void LeaveOffer() => Close_5608_WIN_StoreEvent();

    /// <summary>Called when the player has bought an item. Updates the offer, and for items that can be bought only once, all windows that sell it.</summary>
    public static void ShowAsBought(long item)
    {
        Instance.boughtOffer = item;
        Refresh(OfferPath);
        if (CSItemBasicInfo.Instance.Get_QuestID_OnceItem(item) < 1)
            return;
        foreach (var path in (string[])[StoreWindow.Path, GoldStoreWindow.Path, GuildWindow.Path, FeaturedPath])
            Refresh(path);
    }

    /// <summary>Called when a sale has begun or ended. The realm already uses the new prices then.</summary>
    [OnVarChanged(ENUMLIST._FIN_GOLD_SHOP_SALE)]
    static void ShowNewPrices()
    {
        foreach (var path in (string[])[GoldStoreWindow.Path, FeaturedPath, OfferPath])
            Refresh(path);
        if (FindControl<PnxTextField>(PurchaseWindow.Path, PurchaseWindow.CountField) is { } count)
            PurchaseWindow.Changed_5404_TXF_InputText(count);
    }

    static long PriceOf(long item) => StoreItemsInven.Instance.GetItemStorePrice(ShopType.Gold, 0, item);

    /// <summary>Whether the player has enough gold for an item, and room in his bag. If not, a message tells it.</summary>
    public static bool CheckPurchase_EventStore(long itemID)
    {
        if (Data.Host.GetPlayerData(ENUMLIST._FIN_PC_GOLD) < CSItemBasicInfo.Instance.GetGoldShopPrice_CheckingDiscount(itemID, 1))
        {
            MsgSystem.OnMsg("NSYS_NOMONEY_CASH");
            return false;
        }
        if (Data.Host.GetPlayerData(ENUMLIST._FIN_PC_MAX_ITEMSLOT) is var slots && (slots >= BagRules.MostPlaces || slots > Data.Host.ItemCount))
            return true;
        MsgSystem.OnMsg("NSYS_NOINVENTORY_GETITEM", BagRules.GoldForPlaces, BagRules.NewPlaces);
        return false;
    }

    [DialogAnswer("NSYS_USEDGOLDONLY_PURCHASE")]
    static void BuyOffer(long item)
    {
        if (CheckPurchase_EventStore(item))
            PurchaseWindow.RequestBuyItem(item, ShopType.Gold, 0, 1);
    }
}
