using Larkon.Client;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>Shows young lords what to use in their bag when a lesson asks for it, and what they can sell when it is too full for a reward.</summary>
static class BagPointers
{
    const long ForAWhile = 6;

    public static bool IsFull => Player.ItemCount >= Player.GetPlayerData(0, ENUMLIST._FIN_PC_MAX_ITEMSLOT);

    /// <summary>Whether what the next battles bring would be lost. Whoever makes room makes enough for a while.</summary>
    public static bool IsCramped =>
        Player.ItemCount + (Gui.IsOpened(BagWindow.Path) ? ForAWhile : 0) >= Player.GetPlayerData(0, ENUMLIST._FIN_PC_MAX_ITEMSLOT);

    /// <summary>Whether something new fits in, or could once something is sold.</summary>
    public static bool CanHaveRoom => !IsFull || HasSpare;

    /// <summary>Whether anything can be sold for which nobody has a use.</summary>
    static bool HasSpare => Player.MyNation?.Items.Any(IsSpare) == true;

    /// <summary>Whether the bag is open, and has something that a lesson wants to be used there.</summary>
    public static bool IsAboutThing => Gui.IsOpened(BagWindow.Path) && Player.MyNation?.Items.Any(IsAskedFor) == true;

    /// <returns>Whether there was something to point at.</returns>
    public static bool ShowSpare()
    {
        if (!HasSpare)
            return false;
        if (Gui.IsOpened(BagWindow.Path))
            return Show(IsSpare, "5202_BTN_Sell");
        // Beside the commanders it would lie over what comes next there.
        return Gui.IsOpened(TroopsWindow.Path) ? WayOut.Leave(TroopsWindow.Path)
            : PhoneGuidance.PointAtBar("5118_WIN_Reinforce", "5118_BTN_HUDBOTTOM_Reinforce");
    }

    /// <summary>What comes out of a thing needs room.</summary>
    /// <returns>Whether there was something to point at.</returns>
    public static bool ShowThing() => IsFull ? ShowSpare() : GlobalConfig.Instance.IsMobile ? Show(IsAskedFor, "5202_BTN_Use") : Show(IsAskedFor);

    /// <summary>Points at a thing, and once it is marked at the button for it. Without one, a right click is enough.</summary>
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

    /// <summary>Something has been marked or sold: the next step is another one.</summary>
    [OnRecordChanged(ENUMLIST._FIN_ITEM_ID)]
    public static void BeginAnew()
    {
        if (Gui.FindGUIWindow(BagWindow.Path) is { } bag)
            DeHighLightControls(bag);
    }

    /// <summary>What nobody has worked on goes first, and what is worth least: the rest may be for somebody who is still too young for it.</summary>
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

    /// <summary>Ordinary gear that nobody who marches along could use.</summary>
    static bool IsSpare(ItemComponent item)
    {
        var rules = CSItemBasicInfo.Instance;
        return rules.IsEquipable(rules.GetItemType(item.ID)) && rules.IsAbleToSell(item.ID) && !rules.IsAbleToMultiSellOfGrade(item.ID)
            && !ArmyPointers.WhoFights().Any(one => Dressing.ThingsFor(one).Contains(item.ID));
    }
}
