using Larkon.Client;
using static ZPGUIManager.BagWindow;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>Shows young lords whose bag is too full for a reward what they can sell.</summary>
static class BagPointers
{
    public static bool IsFull => Player.ItemCount >= Player.GetPlayerData(0, ENUMLIST._FIN_PC_MAX_ITEMSLOT);

    /// <summary>Whether anything can be sold for which nobody has a use.</summary>
    public static bool HasSpare => Player.MyNation?.Items.Any(IsSpare) == true;

    /// <returns>Whether there was something to point at.</returns>
    public static bool Show()
    {
        if (Gui.FindGUIWindow(BagPath) is not { IsClosing: false } bag)
            Gui.HighLightControl(Convert(WindowPaths.HudFolder + "5118_WIN_Reinforce"), "5118_BTN_HUDBOTTOM_Reinforce", GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LS);
        else if (bag.GetControlByType<PnxTextureTable>(BagCells) is { } cells)
        {
            var next = cells.GetSelectedItemList() is [var marked] && ThingAt(marked) is { } thing && IsSpare(thing) ? bag.GetControl("5202_BTN_Sell") : FirstSpare(cells)?.GetControl("5202_PIC_Item");
            Gui.HighLightControl(next, GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LW);
        }
        return Gui.IsHavingMouseLeftUI;
    }

    /// <summary>Something has been marked or sold: the next step is another one.</summary>
    [OnRecordChanged(ENUMLIST._FIN_ITEM_ID)]
    public static void BeginAnew()
    {
        if (Gui.FindGUIWindow(BagPath) is { } bag)
            DeHighLightControls(bag);
    }

    /// <summary>What nobody has worked on goes first.</summary>
    static PnxSlot? FirstSpare(PnxTextureTable cells)
    {
        if (Enumerable.Range(0, cells.SlotCount).Where(index => ThingAt(cells.GetSortData(index)) is { } thing && IsSpare(thing))
            .OrderBy(index => BagSale.IsImproved(ThingAt(cells.GetSortData(index))!)).Cast<int?>().FirstOrDefault() is not { } found)
            return null;
        cells.ScrollTo(found);
        return cells.GetSlot(found);
    }

    static ItemComponent? ThingAt(SortingData? place) => place is null ? null : Player.MyNation?.GetItemByEID(place.Par4);

    /// <summary>Ordinary gear that nobody who marches along could use.</summary>
    static bool IsSpare(ItemComponent item)
    {
        var rules = CSItemBasicInfo.Instance;
        return rules.IsEquipable(rules.GetItemType(item.ID)) && rules.IsAbleToSell(item.ID) && !rules.IsAbleToMultiSellOfGrade(item.ID)
            && !ArmyPointers.WhoFights().Any(one => ThingsFor(one).Contains(item.ID));
    }
}
