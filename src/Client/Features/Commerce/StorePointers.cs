using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>Shows new players after a defeat which item from the market would help one of their commanders.</summary>
static class StorePointers
{
    /// <summary>An item may cost at most a quarter of the silver that the player can spare.</summary>
    const long PartOfPurse = 4;

    /// <returns>Whether something is highlighted.</returns>
    public static bool Show()
    {
        if (!Defeats.Hurt || !Player.HasLearned(LessonOf.Market))
            return false;
        var ware = WhatIsMissing();
        if (ware > 0 && BagPointers.IsFull)
            return Gui.IsOpened(StoreWindow.Path) ? WayOut.Leave(StoreWindow.Path) : BagPointers.ShowSpare();
        if (ware > 0)
            Gui.HighLightControl(NextStep(ware), GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LS);
        else if (Gui.IsOpened(StoreWindow.Path) && ArmyPointers.WhoLacksGear > 0)
            return WayOut.Leave(StoreWindow.Path);
        return Gui.IsHavingMouseLeftUI;
    }

    /// <summary>Removes the highlighting after a purchase or on another page, because the next step is a different one.</summary>
    [OnRecordChanged(_FIN_ITEM_ID)]
    public static void BeginAnew()
    {
        if (Defeats.Hurt && Gui.FindGUIWindow(StoreWindow.Path) is { } store)
            DeHighLightControls(store);
    }

    static PnxControl? NextStep(long ware)
    {
        if (Gui.FindGUIWindow(PurchaseWindow.Path) is { IsClosing: false } purchase)
            return purchase.GetControl("5404_BTN_Purchase");
        if (Gui.FindGUIWindow(StoreWindow.Path) is not { IsClosing: false } store)
            return PhoneGuidance.FindWayTo(GUIPath(WindowPaths.HudFolder + "5137_WIN_Store"), "5137_BTN_HUDBOTTOM_Store");
        if (store.GetSelectedKeyValueInTable(StoreWindow.WareCells) == ware)
            return store.GetControl("5367_BTN_Buy");
        var cell = store.GetControlByType<PnxTextureTable>(StoreWindow.WareCells)?.SlotsInView
            .FirstOrDefault(cell => cell.IsShown && cell.Data.KeyValue == ware);
        return cell?.GetControl("5367_PIC_Item") ?? WayTo(ware, store);
    }

    /// <summary>The button that leads to the item: to another page or another store.</summary>
    static PnxControl? WayTo(long ware, PnxWindow store)
    {
        var wares = StoreItemsInven.Instance.BuyInven;
        var place = wares.GetItemList(RequestPageType.RPType_AllList).FindIndex(one => one.KeyValue == ware);
        return store.GetControl(place < 0 ? StoreWindow.FirstTab
            : place / StoreItemsInven.OnePage + 1 < wares.CurPageNumber ? "5367_BTN_ArrowLeft"
            : "5367_BTN_ArrowRight");
    }

    /// <summary>The id of the best affordable item that a commander in the formation could use, if the bag has none for that place; 0 for none.</summary>
    static long WhatIsMissing()
    {
        var (purse, rules) = (Purse.Spare / PartOfPurse, CSItemBasicInfo.Instance);
        return ArmyPointers.WhoFights().Select(Player.GetCommander).OfType<Commander>()
            .SelectMany(one =>
            {
                var held = Dressing.ThingsFor(one.CMDID).Select(rules.GetItemType).ToHashSet();
                return StoreItemsInven.WaresOf(ShopType.Silver).Where(row => row.Number("ITEM_REQ_SILVER") <= purse
                    && row.Number("ITEM_REQ_UP_LV") > LevelOfWorn(one, rules.GetItemType(row.ID))
                    && Dressing.IsOfUse(row.ID, one) && !held.Contains(rules.GetItemType(row.ID)));
            })
            .OrderByDescending(row => row.Number("ITEM_REQ_UP_LV")).ThenBy(row => row.Number("ITEM_TYPE")).Select(row => row.ID).FirstOrDefault();
    }

    /// <summary>The level that a worn item needs; 0 for an empty place, or a weapon that doesn't help the commander.</summary>
    static long LevelOfWorn(Commander commander, ItemType place) =>
        commander.GetItemByType(place) is { } worn && Dressing.Helps(worn.ID, commander) ? Data.GetCSVIntData("Item", "ITEM_REQ_UP_LV", worn.ID) : 0;
}
