/*
 * Lays out and fills the controls that the store windows share: prices, grades, ticks, page
 * buttons and the player's money. A content method is written once under one window's number, and
 * its attribute lists the controls of other windows that it also serves. The layout methods
 * instead find controls by the end of their names, so renaming a control can drop it from a line
 * without an error. Prices and currencies come from StoreItemsInven by the store's type, and a
 * row's slot tells which of an item's two prices is meant. When an amount of money changes, the
 * held amount is filled and aligned again in the open stores.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>What all stores have in common. The names of their controls differ only in the number of the window.</summary>
sealed class Wares : WindowCode<Wares>
{
    /// <summary>
    /// Goes to both LengthOf and LayInLine. The two must get the same value, or the line is no
    /// longer centred or flush right.
    /// </summary>
    const float Gap = 6;
    /// <summary>
    /// The alpha of a row's parts when its item can't be bought.
    /// </summary>
    const float Sold = 0.4f;

    /// <summary>
    /// Parts returns the controls in this order, so it is also their order in the line: picture,
    /// name of the currency, amount.
    /// </summary>
    static readonly string[] PriceParts = ["_PIC_Money", "_LBL_PurchasePrice", "_LBL_InPrice", "_LBL_PurchasePriceConts", "_LBL_InPriceConts"];
    /// <summary>
    /// ShowHeld takes the group from the last part that is found, so these controls must lie in a
    /// PnxGroup.
    /// </summary>
    static readonly string[] HeldParts = ["_LBL_RetainJustice", "_PIC_Held", "_LBL_RetainJusticeConts"];

    /// <summary>Centres the price. An item that can't be bought again is pale, except for its tick.</summary>
    public static void Arrange(PnxSlot? ware)
    {
        if (ware is null)
            return;
        // The key of a slot is the id of its item.
        var isSold = !Player.IsBuyable(ware.Data.KeyValue);
        // The alpha is set in both cases, so that a part that was pale becomes opaque again when
        // its slot shows an item that can be bought.
        foreach (var part in ware.ChildControls)
            part.Color = Color.White.WithAlpha(isSold && !part.Name.EndsWith("OnceCheck", StringComparison.Ordinal) ? Sold : 1);
        var price = Parts(ware, PriceParts);
        // In a slot 200 wide, a price 120 long starts at (200 - 120) / 2 = 40.
        WindowLook.LayInLine(price, (ware.Rect.Width - WindowLook.LengthOf(price, Gap)) / 2, Gap);
    }

    /// <summary>Shows how much the player has of the store's currency, at the right edge.</summary>
    public static void ShowHeld(PnxWindow window)
    {
        var held = Parts(window, HeldParts);
        // Stops if no part is visible or the last one isn't in a group, since the group's width is
        // needed below.
        if (held is not [.., { Parent: PnxGroup group }])
            return;
        // The contents are updated before the line is measured, because a new amount can change
        // its length.
        Gui.UpdateContentsGroup(window, group.Name, window.VarKeyName, window.VarKeyValue);
        WindowLook.LayInLine(held, group.Rect.Width - WindowLook.LengthOf(held, Gap), Gap);
    }

    public static void ShowPageButtons(PnxTextureTable table)
    {
        if (table.ParentWindow is not { } window)
            return;
        var pages = StoreItemsInven.Instance.BuyInven;
        // The number of the window, such as 5367 from 5367_TXT_Gear. It is put before the names of
        // the buttons and the page label, which lets this work for each store that keeps to the
        // naming.
        var number = CSUtilManager.FirstPrevSTR(table.Name, "_");
        window.SetEnableControl<PnxButton>(number + "_BTN_ArrowLeft", pages.CurPageNumber > 1);
        // On page 1 of 3 only the right arrow is enabled; on page 3 only the left one.
        window.SetEnableControl<PnxButton>(number + "_BTN_ArrowRight", pages.CurPageNumber < pages.MaxPageCount);
        // The text comes from the label's own content method, so both ways of updating it agree. A
        // window without this label is skipped.
        window.GetControl(number + "_LBL_Mark")?.Text = Onxxx_5367_LBL_Mark();
    }

    /// <summary>Whether an item is selected that the player can still buy.</summary>
    [Serves("5375_BTN_Buy")]
    static bool CanClick_5367_BTN_Buy(PnxButton button) =>
        button.ParentWindow?.GetControlByType<PnxTextureTable>(button.Name.Replace("BTN_Buy", "TXT_Gear", StringComparison.Ordinal))
            is { FirstSelected: >= 0, SelectedKey: var ware } && Player.IsBuyable(ware);

    /// <summary>Closes the dialogs of a store, because they don't apply to the next one.</summary>
    public static void CloseStoreQuestions()
    {
        DeleteGUIObject(PurchaseWindow.Path);
        DeleteGUIObject(ExchangeWindow.Path);
    }

    /// <summary>Updates which buttons are enabled.</summary>
    [Serves("5367_WIN_Store", "5576_WIN_Trade")]
    static void Enabled_5375_WIN_CashStore(PnxWindow store) => UpdateContents(store, store.VarKeyName, store.VarKeyValue);

    [Serves("5375_LBL_Mark")]
    static string Onxxx_5367_LBL_Mark() => $"{StoreItemsInven.Instance.BuyInven.CurPageNumber} / {StoreItemsInven.Instance.BuyInven.MaxPageCount}";

    /// <summary>
    /// An id below 1 means that there is no item; the text is then empty and the label keeps its
    /// colour.
    /// </summary>
    [Serves("5375_LBL_ItemGreade", "5540_LBL_InItemGrade")]
    static string Onxxx_5367_LBL_ItemGreade(PnxLabel label, long item)
    {
        if (item < 1)
            return "";
        label.Style.Normal.TextColor = CSItemBasicInfo.Instance.GetItemColor(item);
        return $"[{ItemSymbolicManager.Instance.GetStrGradeName(Data.GetCSVIntData("Item", "ITEM_GRADE", item))}]";
    }

    /// <summary>
    /// Names the currency before the amount. It is empty for a free item, for which the amount's
    /// label shows a text instead of a price.
    /// </summary>
    [Serves("5375_LBL_PurchasePrice")]
    static string Onxxx_5367_LBL_PurchasePrice(PnxLabel label, long store, long item) => item < 1 || Data.IsSpecialFreeItem(item)
        ? ""
        : $"{Text(StoreItemsInven.Instance.GetStringNumberOfItemStore((ShopType)store, GetReqItmeTypeID(label), item))}:";

    [Serves("5375_LBL_PurchasePriceConts")]
    static string? Onxxx_5367_LBL_PurchasePriceConts(PnxLabel label, long store, long item)
    {
        if (item < 1)
            return "";
        var isFree = Data.IsSpecialFreeItem(item);
        // Set for free and paid items alike, so that a label that showed a free item doesn't keep
        // that colour for the next one.
        label.Style.Normal.TextColor = isFree ? CSItemBasicInfo.Instance.GetItemGradeColor(20) : CSColors.GoldColor;
        return isFree ? Text(3901140)
            : CSUtils.GetString_Currency(StoreItemsInven.Instance.GetItemStorePrice((ShopType)store, GetReqItmeTypeID(label), item));
    }

    /// <summary>The picture of the item that a store takes instead of money. Other stores show none.</summary>
    static ControlContent Onxxx_5367_PIC_Money(PnxControl picture, long store, long item) =>
        Shop.Of((ShopType)store).IsBarter && !Data.IsSpecialFreeItem(item)
            ? ControlContent.Picture(StoreItemsInven.Instance.GetStringStoreItemPath((ShopType)store, GetReqItmeTypeID(picture), item))
            : ControlContent.Nothing;

    /// <summary>
    /// The name of the currency is put in lower case because it follows another text here.
    /// </summary>
    [Serves("5375_LBL_RetainJustice")]
    static string Onxxx_5367_LBL_RetainJustice(long store, long key) =>
        $"{Text(3900438)} {Text(StoreItemsInven.Instance.GetItemStorePriceStr((ShopType)store))?.ToLowerInvariant()}";

    static string? Tip_5367_LBL_RetainJustice(long store, long key) => Text(StoreItemsInven.Instance.GetItemStorePriceDescStrNum((ShopType)store));

    [Serves("5375_LBL_RetainJusticeConts")]
    static string Onxxx_5367_LBL_RetainJusticeConts(long store, long key) =>
        CSUtils.GetString_Currency(StoreItemsInven.Instance.GetMyCurrentMoney((ShopType)store));

    /// <summary>
    /// This control isn't in a row, so zeros are passed where the picture of a row passes its price
    /// slot and item.
    /// </summary>
    [Serves("5375_PIC_Held")]
    static ControlContent Onxxx_5367_PIC_Held(long store, long key) =>
        ControlContent.Picture(StoreItemsInven.Instance.GetStringStoreItemPath((ShopType)store, 0, 0));

    /// <summary>
    /// The tick appears when the item can't be bought; otherwise the picture is empty. Each of
    /// these names ends with "OnceCheck", by which Arrange recognises the tick and keeps it opaque.
    /// </summary>
    [Serves("5367_BOX_InOnceCheck", "5540_BOX_InOnceCheck", "5607_BOX_InOnceCheck", "5608_BOX_OnceCheck")]
    static ControlContent Onxxx_5375_BOX_OnceCheck(long item) => ControlContent.Picture(
        Player.IsBuyable(item) ? ControlContent.NoPicture
            : GlobalConfig.Instance.IsTessel ? "CompulsoryImg/UI/check_on" : "CompulsoryImg/UI/check_on_3");

    /// <summary>
    /// The held amount is redrawn only for the variables listed here, so a store with another
    /// currency needs its variable added.
    /// </summary>
    [OnVarChanged(_FIN_PC_SILVER)]
    [OnVarChanged(_FIN_PC_JUSTICE)]
    [OnVarChanged(_FIN_PC_KEEPSAKE)]
    [OnVarChanged(_FIN_PC_COMPETE_MONEY)]
    [OnVarChanged(_FIN_PC_GOLD)]
    [OnVarChanged(_FIN_PC_GOLD_MILEAGE)]
    [OnVarChanged(_FIN_PC_CASHPOINT)]
    static void ShowMoney()
    {
        foreach (var path in (string[])[StoreWindow.Path, GoldStoreWindow.Path])
        {
            // A store that isn't open is skipped.
            if (FindGUIWindow(path) is { } window)
                ShowHeld(window);
        }
    }

    /// <summary>Which of an item's two prices a control in a row belongs to, 1 or 2; negative outside of rows.</summary>
    static long GetReqItmeTypeID(PnxControl control) => control.Parent is PnxSlot { Data.Option: var option } ? option : Sentinel.ErrorValue;

    /// <summary>
    /// Finds the visible controls whose names have these endings, ordered by ending first. Hidden
    /// ones are left out so that they take no space in the line. The whole ending must match:
    /// "_LBL_InPrice" doesn't find a control ending with "_LBL_InPriceConts".
    /// </summary>
    static PnxControl[] Parts(PnxContainerControl container, string[] endings) =>
        [.. endings.SelectMany(ending => container.GetControlByTypes<PnxControl>()
            .Where(part => part.Visible && part.Name.EndsWith(ending, StringComparison.Ordinal)))];
}
