using Larkon.Client;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>Guides new players in their bag: to an item that a mission wants to be used, and to what to sell when a reward needs room.</summary>
static class BagPointers
{
    const long PlacesToFree = 6;

    public static bool IsFull => Player.ItemCount >= Player.Amount(ENUMLIST._FIN_PC_MAX_ITEMSLOT);

    /// <summary>Whether items from the next battles would be lost. While the bag is open more room is required, so that several items are sold.</summary>
    public static bool IsCramped =>
        Player.ItemCount + (Gui.IsOpened(BagWindow.Path) ? PlacesToFree : 0) >= Player.Amount(ENUMLIST._FIN_PC_MAX_ITEMSLOT);

    /// <summary>Whether the bag has room, or can have some after a sale.</summary>
    public static bool CanHaveRoom => !IsFull || HasSpare;

    static bool HasSpare => Player.MyNation?.Items.Any(IsSpare) == true;

    /// <summary>Whether the bag is open and contains an item that a mission wants to be used.</summary>
    public static bool IsAboutThing => Gui.IsOpened(BagWindow.Path) && Player.MyNation?.Items.Any(IsAskedFor) == true;

    /// <returns>Whether there was something to point at.</returns>
    public static bool ShowSpare()
    {
        if (!HasSpare)
            return false;
        if (Gui.IsOpened(BagWindow.Path))
            return Show(IsSpare, "5202_BTN_Sell");
        // Beside the commanders' window the bag would cover what comes next there.
        return Gui.IsOpened(TroopsWindow.Path) ? WayOut.Leave(TroopsWindow.Path)
            : PhoneGuidance.PointAtBar("5118_WIN_Reinforce", "5118_BTN_HUDBOTTOM_Reinforce");
    }

    /// <summary>
    /// Points at the item that the player should use. If the bag is full, he is first shown what to sell, because the item's content needs room.
    /// </summary>
    /// <returns>Whether there was something to point at.</returns>
    public static bool ShowThing() => IsFull ? ShowSpare() : GlobalConfig.Instance.IsMobile ? Show(IsAskedFor, "5202_BTN_Use") : Show(IsAskedFor);

    /// <summary>Points at an item, and once it is selected at the button for it. Without a button a right click is enough.</summary>
    static bool Show(Predicate<ItemComponent> isMeant, string? button = null)
    {
        if (Gui.FindGUIWindow(BagWindow.Path) is { IsClosing: false } bag && bag.GetControlByType<PnxTextureTable>(BagWindow.BagCells) is { } cells)
        {
            var isMarked = button != null && cells.GetSelectedItemList() is [var marked] && ThingAt(marked) is { } thing && isMeant(thing);
            Gui.HighLightControl(isMarked ? bag.GetControl(button!) : First(cells, isMeant)?.GetControl("5202_PIC_Item"),
                button is null ? GlobalVar.CONST_TUTORIAL_TEMPQUESTID_RW : GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LW);
        }
        return Gui.IsHavingMouseLeftUI;
    }

    /// <summary>Removes the frames when an item was selected or sold, because the next step is a different one.</summary>
    [OnRecordChanged(ENUMLIST._FIN_ITEM_ID)]
    public static void BeginAnew()
    {
        if (Gui.FindGUIWindow(BagWindow.Path) is { } bag)
            DeHighLightControls(bag);
    }

    /// <summary>Scrolls to the matching item that is easiest to do without: not improved, and cheapest. Others may suit commanders at a higher level.</summary>
    static PnxSlot? First(PnxTextureTable cells, Predicate<ItemComponent> isMeant)
    {
        var places =
            from index in Enumerable.Range(0, cells.SlotCount)
            let thing = ThingAt(cells.GetSortData(index))
            where thing != null && isMeant(thing)
            orderby BagSale.IsImproved(thing), Data.GetCSVIntData("Item", "ITEM_SELL_PRICE", thing.ID)
            select (int?)index;
        if (places.FirstOrDefault() is not { } found)
            return null;
        cells.ScrollTo(found);
        return cells.GetSlot(found);
    }

    static ItemComponent? ThingAt(SortingData? place) => place is null ? null : Player.MyNation?.GetItemByEID(place.EID);

    static bool IsAskedFor(ItemComponent item) =>
        BagWindow.IsUsable(item.ID, item.GetCount(ENUMLIST._FIN_ITEM_VAL)) && MissionTexts.IsAskedFor(Deed.UseThing, item.ID);

    /// <summary>Whether an item is gear below the grade "rare" that no commander in the formation could use.</summary>
    static bool IsSpare(ItemComponent item)
    {
        var rules = CSItemBasicInfo.Instance;
        return rules.IsEquipable(rules.GetItemType(item.ID)) && rules.IsAbleToSell(item.ID) && !rules.IsAbleToMultiSellOfGrade(item.ID)
            && !ArmyPointers.WhoFights().Any(one => Dressing.ThingsFor(one).Contains(item.ID));
    }
}
