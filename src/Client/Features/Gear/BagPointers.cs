using Larkon.Client;
using Larkon.Shared;
using static ZPGUIManager.BagWindow;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>Shows young lords whose bag is too full for a reward what they can sell.</summary>
static class BagPointers
{
    public static bool IsFull => Player.ItemCount >= Player.GetPlayerData(0, ENUMLIST._FIN_PC_MAX_ITEMSLOT);

    /// <returns>Whether there was something to point at.</returns>
    public static bool Show()
    {
        if (Gui.FindGUIWindow(BagPath) is not { IsClosing: false } bag)
            Gui.HighLightControl(Convert(WindowPaths.HudFolder + "5118_WIN_Reinforce"), "5118_BTN_HUDBOTTOM_Reinforce", GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LS);
        else if (bag.GetControlByType<PnxTextureTable>(BagCells) is { } cells)
        {
            var next = cells.GetSelectedItemList() is [var marked] && IsSpare(marked) ? bag.GetControl("5202_BTN_Sell") : FirstSpare(cells)?.GetControl("5202_PIC_Item");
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

    static PnxSlot? FirstSpare(PnxTextureTable cells)
    {
        if (Enumerable.Range(0, cells.SlotCount).Cast<int?>().FirstOrDefault(index => cells.GetSortData(index!.Value) is { } thing && IsSpare(thing)) is not { } found)
            return null;
        cells.ScrollTo(found);
        return cells.GetSlot(found);
    }

    /// <summary>Ordinary gear on which nobody has worked, and that nobody who marches along could use.</summary>
    static bool IsSpare(SortingData thing)
    {
        var rules = CSItemBasicInfo.Instance;
        return Player.MyNation?.GetItemByEID(thing.Par4) is { } item && rules.IsEquipable(rules.GetItemType(item.ID)) && rules.IsAbleToSell(item.ID) && !rules.IsAbleToMultiSellOfGrade(item.ID)
            && !BagSale.IsImproved(item) && !ArmyPointers.WhoFights().Any(one => ThingsFor(one).Contains(item.ID));
    }
}
