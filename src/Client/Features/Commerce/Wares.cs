using Larkon.Client;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>How wares look on all shelves, whatever is paid for them: the names of the controls differ in the window's number alone.</summary>
static class Wares
{
    const float Gap = 6;
    const float Sold = 0.4f;

    static readonly string[] PriceParts = ["_PIC_Money", "_LBL_PurchasePrice", "_LBL_InPrice", "_LBL_PurchasePriceConts", "_LBL_InPriceConts"];
    static readonly string[] HeldParts = ["_LBL_RetainJustice", "_PIC_Held", "_LBL_RetainJusticeConts"];

    /// <summary>The price stands in the middle, and what can't be bought again is pale below its tick.</summary>
    public static void Arrange(PnxSlot? ware)
    {
        if (ware is null)
            return;
        var isSold = !Player.IsBuyable(ware.Data.KeyValue);
        foreach (var part in ware.ChildControls)
            part.Color = Color.White.WithAlpha(isSold && !part.Name.EndsWith("OnceCheck", StringComparison.Ordinal) ? Sold : 1);
        var price = Parts(ware, PriceParts);
        WindowLook.LayInLine(price, (ware.Rect.Width - WindowLook.LengthOf(price, Gap)) / 2, Gap);
    }

    /// <summary>How much the player has of the store's money, at the upper right.</summary>
    public static void ShowHeld(PnxWindow window)
    {
        var held = Parts(window, HeldParts);
        if (held is not [.., { Parent: PnxGroup group }])
            return;
        Gui.UpdateContentsGroup(window, group.Name, window.VarKeyName, window.VarKeyValue);
        WindowLook.LayInLine(held, group.Rect.Width - WindowLook.LengthOf(held, Gap), Gap);
    }

    /// <summary>What leads to the other pages, where there are any.</summary>
    public static void ShowPageButtons(PnxTextureTable table)
    {
        if (table.ParentWindow is not { } window)
            return;
        var pages = StoreItemsInven.Instance.BuyInven;
        var number = CSUtilManager.FirstPrevSTR(table.Name, "_");
        window.SetEnableControl<PnxButton>(number + "_BTN_ArrowLeft", pages.CurPageNumber > 1);
        window.SetEnableControl<PnxButton>(number + "_BTN_ArrowRight", pages.CurPageNumber < pages.MaxPageCount);
        window.GetControl(number + "_LBL_Mark")?.Text = $"{pages.CurPageNumber} / {pages.MaxPageCount}";
        AllowToBuy(table, number + "_BTN_Buy");
    }

    /// <summary>There is something to buy once it is chosen, unless it has been bought for good.</summary>
    public static void AllowToBuy(PnxTextureTable table, string button) =>
        table.ParentWindow?.SetEnableControl<PnxButton>(button, table.FirstSelected >= 0 && Player.IsBuyable(table.SelectedKey));

    static PnxControl[] Parts(PnxContainerControl container, string[] endings) =>
        [.. endings.SelectMany(ending => container.GetControlByTypes<PnxControl>().Where(part => part.Visible && part.Name.EndsWith(ending, StringComparison.Ordinal)))];
}
