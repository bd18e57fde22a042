/*
 * Runs the market window, from opening it and switching stores to paging through wares and
 * starting a purchase. Choosing a tab leads to Changed_5367_GRP_TAB, which sets up the layers and
 * filters, loads the store's wares into the shared StoreItemsInven and then updates the contents.
 * ShowWares fills the table from that inventory, both for a refresh and for the arrow buttons.
 * Purchases start from a double click or the buy button and go on in PurchaseWindow. Changed items
 * or buffs update the parts of an open window that depend on them.
 */
using Larkon.Client;
using static Larkon.Client.RequestPageType;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The market: seven stores, each with its own tab and currency. The window's var is the store.</summary>
sealed class StoreWindow : WindowCode<StoreWindow>
{
    public const string FirstTab = "5367_TAB_Silver";
    public const string WareCells = "5367_TXT_Gear";
    const string FairTab = "5367_TAB_Event";

    /// <summary>
    /// Links the name of a tab control to its store. Toggles that are missing here are ignored when
    /// they are chosen, and Onxxx_5367_WIN_Store neither hides nor moves them.
    /// </summary>
    static readonly Dictionary<string, ShopType> Tabs = new()
    {
        [FirstTab] = ShopType.Silver, ["5367_TAB_Item"] = ShopType.Item, ["5367_TAB_Fame"] = ShopType.Fame, ["5367_TAB_Keepsake"] = ShopType.Keepsake,
        ["5367_TAB_Contest"] = ShopType.Contest, ["5367_TAB_SkillBook"] = ShopType.SkillBook, [FairTab] = ShopType.ItemEvent,
    };

    public static string Path => GUIPath("GUI/CompulsoryGUI/StoreUI/5367_WIN_Store");

    static void Open_5367_WIN_Store() => Add_5367_WIN_Store(FirstTab);

    /// <summary>Opens the market on a tab, or closes it.</summary>
    static void Add_5367_WIN_Store(string tabName)
    {
        // Without a window, as after the toggle has closed it, there is no tab to open.
        if (ToggleGUIObject(Path, (long)ShopType.Silver, StoreItemsInven.All) is not { } window)
            return;
        Gui.OpenTab(window, tabName);
        StoreAlarms.CheckStoreAlarm();
    }

    static void ButtonClicked_5137_BTN_HUDBOTTOM_Store()
    {
        HudMenu.CloseSubMenus();
        Open_5367_WIN_Store();
        Player.CheckSpecialQuestComplete(Deed.SeeMarket);
    }

    [OnBuildingMenu("SHOP_BUY")]
    public static void OpenMarketToBuy()
    {
        // The button's handler toggles the window, so without this check the building menu would
        // close a market that is already open.
        if (!IsOpened(Path))
            ButtonClicked_5137_BTN_HUDBOTTOM_Store();
    }

    static void Changed_5367_GRP_TAB(PnxToggle tab)
    {
        if (tab.ParentWindow is not { } window || !Tabs.TryGetValue(tab.Name, out var store))
            return;
        ShowPage(window, tab);
        Wares.CloseStoreQuestions();
        // Exactly one of the two purchase layers is visible, depending on whether the store
        // barters.
        window.SetHidableControl<PnxGroup>("5367_GRP_PurchaseLayer", !Shop.Of(store).IsBarter);
        window.SetHidableControl<PnxGroup>("5367_GRP_PurchaseLayerItem", Shop.Of(store).IsBarter);
        window.SetHidableControl<PnxGroup>("5367_GRP_TypeFilter_02", store == ShopType.Keepsake);
        window.SetHidableControl<PnxButton>("5367_BTN_Exchange", store == ShopType.Keepsake);
        StoreFilters.Update_5367_DDL_TypeFilter_01(window, store);
        StoreFilters.Update_5367_DDL_TypeFilter_02(window);
        // Must come before the contents are updated, because ShowWares reads the wares from this
        // inventory and would otherwise find those of the store shown before.
        StoreItemsInven.Instance.InitBuyItemInven(store, CashType.Default, StoreItemsInven.All, StoreItemsInven.All);
        UpdateContents(window, (long)store, StoreItemsInven.All);
        StoreFilters.Update_5367_DDL_MoneyType(window, 0);
        Wares.ShowHeld(window);
    }

    static void Closed_5367_WIN_Store() => Wares.CloseStoreQuestions();

    static void Rows_5367_TXT_Gear(PnxTextureTable table, long store, long key) => ShowWares(table, (ShopType)store, RPType_Refresh);

    /// <summary>Shows a page of the open store.</summary>
    public static void ShowWares(PnxTextureTable table, ShopType store, RequestPageType page)
    {
        // The rows added below don't name their store, but DoubleClicked_5367_TXT_Gear needs one
        // for the purchase.
        table.IntKeyVarName = (long)store;
        table.InitDataWithoutDelete();
        foreach (var (place, ware) in StoreItemsInven.Instance.BuyInven.GetItemList(page).Index())
        {
            var icon = CSItemBasicInfo.Instance.GetItemIconName_TID(ware.KeyValue);
            table.AddData(place, new SortingData { Text = icon, KeyValue = ware.KeyValue, Option = ware.Option });
        }
        table.ReMakeTable();
        Wares.ShowPageButtons(table);
        StorePointers.BeginAnew();
    }

    [Serves("5367_BTN_ArrowRight")]
    static void ButtonClicked_5367_BTN_ArrowLeft(PnxButton button, long store, long key)
    {
        // Both arrows share this handler, so the end of the button's name decides:
        // "5367_BTN_ArrowLeft" asks for the page before, the other for the page after.
        if (button.ParentWindow?.GetControlByType<PnxTextureTable>(WareCells) is { } table)
            ShowWares(table, (ShopType)store, button.Name.EndsWith("Left", StringComparison.Ordinal) ? RPType_Before : RPType_After);
    }

    static void ButtonClicked_5367_BTN_Buy(PnxButton button)
    {
        // Acts like a double click on the first selected slot, and does nothing if no slot is
        // selected.
        if (button.ParentWindow?.GetControlByType<PnxTextureTable>(WareCells) is { FirstSelected: >= 0 and var place } table)
            DoubleClicked_5367_TXT_Gear(table, place);
    }

    /// <summary>Opens the dialog for a purchase. Free items need none.</summary>
    static void DoubleClicked_5367_TXT_Gear(PnxTextureTable table, int place)
    {
        // Slots without an item and items that the player can't buy are ignored.
        if (table.GetSortData(place) is not { KeyValue: > 0 and var item, VarName: var store, Option: var option } || !Player.IsBuyable(item))
            return;
        if (Data.IsSpecialFreeItem(item))
            PurchaseWindow.RequestBuyItem(item, (ShopType)store, 0, 1);
        else
            PurchaseWindow.Open_5404_WIN_Purchase((ShopType)store, option, item);
    }

    static void Clicked_5367_TXT_Gear(PnxTextureTable table) => GUIManager.DeHighLightControls(table);

    static void Shown_5367_TXT_Gear(PnxTextureTable table, int place) => Wares.Arrange(table.GetSlot(place));

    /// <summary>Updates the fair, which has another free item for players with a patron's pass.</summary>
    [OnRecordChanged(_FIN_PBUF_ID)]
    static void ShowPresent(long nation, long buff)
    {
        // Runs the whole change of tab again, which loads the wares anew, but only if the fair is
        // the current tab.
        if (Stores.IsPatronBuff(buff) && CurrentTab(FindOpen(Path), "5367_GRP_TAB") is { Name: FairTab } tab)
            Changed_5367_GRP_TAB(tab);
    }

    /// <summary>Called when the player has received or lost an item, which may be a currency.</summary>
    [OnRecordChanged(_FIN_ITEM_ID)]
    static void ShowThingsTaken()
    {
        if (FindGUIWindow(Path) is { } window)
            StoreFilters.Update_5367_LBL_MoneyValue(window);
    }

    /// <summary>Hides the tabs of stores that need a higher level, without gaps. The player's level can rise while the window is open.</summary>
    static void Onxxx_5367_WIN_Store(PnxWindow window)
    {
        var (next, pitch) = (0f, 0f);
        foreach (var tab in window.GetControlByTypes<PnxToggle>().Where(tab => Tabs.ContainsKey(tab.Name)))
        {
            // The first tab sets the start and the spacing even if it is hidden itself. With X 10
            // and width 96 the pitch is 100; if the second tab is hidden, the third moves to 110.
            if (pitch == 0)
                (next, pitch) = (tab.Rect.X, tab.Rect.Width + 4);
            var isOpen = Player.Level >= Shop.Of(Tabs[tab.Name]).FirstLevel;
            tab.SetHidableControl(isOpen);
            if (!isOpen)
                continue;
            // The alarm sign shifts as far as its tab, so it must move first: once the tab is at
            // its new place, the difference would be 0. If a tab goes from 210 to 110, a sign at
            // 280 goes to 180.
            if (window.GetControl(tab.Name + "Alarm") is { } sign)
                sign.ForceSetXPosition(sign.Rect.X + next - tab.Rect.X);
            tab.ForceSetXPosition(next);
            next += pitch;
        }
    }
}
