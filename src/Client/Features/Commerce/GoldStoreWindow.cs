/*
 * Shows the pages of the gold store and leads from an offer to the purchase dialog. Opening it
 * only sends two requests; the answer with the cash point items creates the window, while the
 * other answer merely refreshes a window that is already open. A tab then selects a store and a
 * category in Pages, loads them into StoreItemsInven.BuyInven and updates the contents, from which
 * ShowOffers fills the table. The store's number travels with the contents, so handlers of cells
 * and buttons receive it as their store parameter.
 */
using Larkon.Client;
using static Larkon.Client.RequestPageType;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace ZPGUIManager;

/// <summary>The store that sells items for gold. Each time it opens, the server sends what it sells.</summary>
sealed class GoldStoreWindow : WindowCode<GoldStoreWindow>
{
    const string FirstPage = "5375_TAB_01";
    const string OfferCells = "5375_TXT_Gear";

    /// <summary>
    /// Gives the store, the category and the number of the title for each tab. The title is looked
    /// up without a check, so a tab served by Onxxx_5375_TAB_01 needs an entry here.
    /// </summary>
    static readonly Dictionary<string, (ShopType Store, CashType Cash, long Title)> Pages = new()
    {
        [FirstPage] = (ShopType.Gold, CashType.Package, 3941068), ["5375_TAB_02"] = (ShopType.Gold, CashType.RecruitBook, 3941067),
        ["5375_TAB_03"] = (ShopType.Gold, CashType.Gain, 3941069), ["5375_TAB_04"] = (ShopType.Gold, CashType.Assist, 3941070),
        ["5375_TAB_05"] = (ShopType.CashBag, CashType.Default, 3901077), ["5375_TAB_06"] = (ShopType.Mileage, CashType.Default, 3900488),
    };

    /// <summary>
    /// Set by the first Welcome and not reset in this class, so the special offers don't pop up at
    /// each opening.
    /// </summary>
    bool hasSeenSpecialOffers;

    public static string Path => GUIPath("GUI/StoreUI/5375_WIN_CashStore");

    /// <summary>The discount of a sale in percent; 0 without a sale.</summary>
    static long Sale => GlobalInfo.Instance.GetCount(_FIN_GOLD_SHOP_SALE);

    static void ButtonClicked_5145_BTN_HUDBOTTOM_Cash()
    {
        HudMenu.CloseSubMenus();
        // A click while the store is open only closes it; requests are sent if there was nothing
        // to delete.
        if (!DeleteGUIObject(Path))
            Open_5375_WIN_CashStore();
    }

    /// <summary>Requests both lists of items at once. The store opens when the second one has arrived.</summary>
    static void Open_5375_WIN_CashStore()
    {
        CSGameConnector.Instance.Request(PCCOMMAND_CG_REQUEST_CASHITEM_PAR0);
        CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_CASHPOINTITEM_PAR0);
    }

    /// <summary>Asks for the offers of the new day.</summary>
    [On<DayBegun>]
    static void AskForNewOffers()
    {
        // A closed store needs no refresh, since opening it requests the lists anyway. For an open
        // one, the answers end in UpdateOffers.
        if (FindOpen(Path) != null)
            Open_5375_WIN_CashStore();
    }

    [OnBinary(PCCOMMAND_GC_ACK_CASHPOINTITEM_BIN, Order = 1)]
    void OpenOffers()
    {
        // An open window keeps its page. Only a newly created one gets the welcome with the first
        // tab and the alarms.
        if (FindOpen(Path) != null)
            UpdateOffers();
        else if (ShowAnswer(Path, (long)ShopType.Gold) is { } window)
            Welcome(window);
    }

    /// <summary>Updates the open window. Some servers answer the request for these offers last.</summary>
    [OnBinary(PCCOMMAND_GC_ACK_CASHITEM_BIN, Order = 1)]
    static void UpdateOffers()
    {
        // Opens the current tab instead of the first, so that a refresh doesn't move the player to
        // another page.
        if (FindOpen(Path) is { } open)
            Gui.OpenTab(open, CurrentTab(open, "5375_GRP_TAB")!.Name);
    }

    /// <summary>Opens the first tab. The first time, the special offers are shown in front of it, if the player can buy any.</summary>
    void Welcome(PnxWindow window)
    {
        Gui.OpenTab(window, FirstPage);
        var isFirstTime = !hasSeenSpecialOffers;
        hasSeenSpecialOffers = true;
        // The flag was set before this check, so the chance is used up even if everything had been
        // bought already.
        if (isFirstTime
            && !CSItemBasicInfo.Instance.IsAllBuyCompleteOnSpecialStore(StoreItemsInven.Instance.List_Contribute.Select(offer => (long)offer.itemOID)))
            SpecialOffers.ButtonClicked_5375_BTN_SpecialBuy();
        StoreAlarms.CheckMileageAlarm();
        StoreAlarms.CheckCashStoreAlarm();
    }

    public static void SetEnable_5375_WIN_CashStore(bool flag) => Gui.SetWindowEnable(Path, flag);

    static void Changed_5375_GRP_TAB(PnxToggle tab)
    {
        if (tab.ParentWindow is not { } window || !Pages.TryGetValue(tab.Name, out var page))
            return;
        ShowPage(window, tab);
        // Must come before UpdateContents, because the rows of the table are read from the
        // BuyInven that is filled here.
        StoreItemsInven.Instance.InitBuyItemInven(page.Store, page.Cash, 0, 0);
        UpdateContents(window, (long)page.Store);
        Wares.ShowHeld(window);
        // Visiting the page counts as having seen its news, so its alarm is switched off.
        if (page.Store == ShopType.CashBag)
            StoreAlarms.Instance.IsCashPointAlarmState = false;
        else if (page.Store == ShopType.Mileage)
            StoreAlarms.Instance.IsMileageAlarmState = false;
    }

    static void Rows_5375_TXT_Gear(PnxTextureTable table, long store, long key) => ShowOffers(table, store, RPType_Refresh);

    static void ShowOffers(PnxTextureTable table, long store, RequestPageType page)
    {
        // Keeps the store with the table, as a later double click has only the table and a place
        // to work from.
        table.IntKeyVarName = store;
        table.InitDataWithoutDelete();
        foreach (var (place, offer) in StoreItemsInven.Instance.BuyInven.GetItemList(page).Index())
        {
            // Marks are kept for the gold store only. Offers of other stores get 0, and so show
            // neither the hot nor the new mark.
            var (icon, flag) = (CSItemBasicInfo.Instance.GetItemIconName_TID(offer.KeyValue), (ShopType)store == ShopType.Gold ? offer.Flag : 0);
            table.AddData(place, new SortingData { Text = icon, KeyValue = offer.KeyValue, Flag = flag });
        }
        table.ReMakeTable();
        Wares.ShowPageButtons(table);
    }

    [Serves("5375_BTN_ArrowRight")]
    static void ButtonClicked_5375_BTN_ArrowLeft(PnxButton button, long store, long key)
    {
        // Both arrows share this handler, and the end of the button's name decides the direction:
        // "5375_BTN_ArrowLeft" goes to the page before, the other to the page after.
        if (button.ParentWindow?.GetControlByType<PnxTextureTable>(OfferCells) is { } table)
            ShowOffers(table, store, button.Name.EndsWith("Left", StringComparison.Ordinal) ? RPType_Before : RPType_After);
    }

    static void ButtonClicked_5375_BTN_Buy(PnxButton button)
    {
        // Buying with the button equals a double click on the first selected offer. Without a
        // selection, nothing happens.
        if (button.ParentWindow?.GetControlByType<PnxTextureTable>(OfferCells) is { FirstSelected: >= 0 and var place } table)
            DoubleClicked_5375_TXT_Gear(table, place);
    }

    static void DoubleClicked_5375_TXT_Gear(PnxTextureTable table, int place)
    {
        // Skips places without an item and items that the player can't buy. Option 0 is passed, as
        // there is no choice between two prices here.
        if (table.GetSortData(place) is { KeyValue: > 0 and var item, VarName: var store } && Player.IsBuyable(item))
            PurchaseWindow.Open_5404_WIN_Purchase((ShopType)store, 0, item);
    }

    static void Shown_5375_TXT_Gear(PnxTextureTable table, int place) => Wares.Arrange(table.GetSlot(place));

    static void Over_5375_TXT_Gear(PnxTextureTable table, long item) => ItemTooltips.OpenIDItemTooltip(table, item);

    [Serves("5375_TAB_02..06")]
    static string? Onxxx_5375_TAB_01(PnxToggle tab) => Text(Pages[tab.Name].Title);

    /// <summary>A banner that is shown during a sale, for what is sold for gold. Pictures with a number exist only for 10, 20 and 30 percent.</summary>
    static ControlContent Onxxx_5375_LBL_StoreSale(PnxLabel label, long store, long key)
    {
        // Nothing is returned where no banner belongs, but an empty text where the picture alone
        // is the content. A sale of 20 loads "20off", one of 15 loads "onsale".
        if (Sale < 1 || (ShopType)store != ShopType.Gold)
            return ControlContent.Nothing;
        label.Style.Normal.Background = ImgFactory.LoadImage($"Img/CompulsoryImg/UI/{(Sale is 10 or 20 or 30 ? $"{Sale}off" : "onsale")}");
        return "";
    }

    /// <summary>
    /// A sale replaces the hot and new marks: both need Sale below 1, while the sale mark needs at
    /// least 1.
    /// </summary>
    static void Onxxx_5375_BOX_ItemFlagHot(PnxAniBox cloth) => WindowLook.PlayWhile(cloth, Sale < 1 && FlagOf(cloth) == OfferMark.Hot);

    static void Onxxx_5375_BOX_ItemFlagNew(PnxAniBox cloth) => WindowLook.PlayWhile(cloth, Sale < 1 && FlagOf(cloth) == OfferMark.New);

    static void Onxxx_5375_BOX_ItemFlagSale(PnxAniBox cloth, long store, long item) =>
        WindowLook.PlayWhile(cloth, Sale >= 1 && (ShopType)store == ShopType.Gold && Player.IsBuyable(item));

    /// <summary>The text of the button for the probability of each commander in a package, which the Tessel edition has to show.</summary>
    static ControlContent Onxxx_5375_BTN_Probability(long item) =>
        GlobalConfig.Instance.IsTessel && CSVDataItemPackage.Instance.Is_ListItemID(item) ? Text(3901058) : ControlContent.Nothing;

    static void ButtonClicked_5375_BTN_Probability(long item) => PackageWindow.Open_5604_WIN_ItemPacakage(item);

    /// <summary>
    /// The package window and the store's questions were opened from here and must not outlive it.
    /// </summary>
    static void Closed_5375_WIN_CashStore()
    {
        DeleteGUIObject(PackageWindow.Path);
        Wares.CloseStoreQuestions();
    }

    /// <summary>
    /// The mark belongs to the slot around the control. Without a slot that has data, it is 0.
    /// </summary>
    static long FlagOf(PnxControl control) => control.Parent is PnxSlot { Data.Flag: var flag } ? flag : 0;
}
