using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>
/// The bag: all items that no commander wears, each in its own place, or only the items of one kind. A right click uses an item; phones have a button for this.
/// </summary>
sealed class BagWindow : WindowCode<BagWindow>
{
    public const string BagCells = "5202_TXT_Gear";
    public const long FirstLevelToSell = 7;

    bool isBagLastStep;

    /// <summary>The bag's x before it was moved beside the commanders; null if it wasn't moved.</summary>
    float? usualX;

    public static string Path => GUIPath("GUI/CompulsoryGUI/CommanderUI/5202_WIN_Gear");

    /// <summary>Opens the bag, or closes it.</summary>
    public static void Open_5202_WIN_Gear()
    {
        if (ToggleGUIObject(Path) is not { } window)
            return;
        HudAlarms.Instance.IsReinforceAlarmState = false;
        TroopsWindow.BeAloneBesideCommanders(Path);
        PutBagBesideCommanders();
        MissionView.Instance.ShowMissionView();
        window.SetVisibleControl<PnxButton>("5202_BTN_Use", GlobalConfig.Instance.IsMobile);
        BagSorting.Instance.ShowTimeToSort();
        Player.CheckSpecialQuestComplete(Deed.SeeGear);
    }

    /// <summary>Moves the bag to the left while the commanders' window is open. On the right it would cover the gear of the selected commander.</summary>
    public static void PutBagBesideCommanders()
    {
        if (TroopsWindow.Window is null || FindOpen(Path) is not { } bag)
            return;
        Instance.usualX ??= bag.Location.X;
        bag.ForceSetPosition(0, bag.Location.Y);
        TroopsLessons.RefreshTroopsLesson();
    }

    public static void Delete_5202_WIN_Gear() => DeleteGUIObject(Path);

    /// <summary>Closes the bag, but not the commanders' window, even if the player has just finished the lesson about gear.</summary>
    public void PutBagAway()
    {
        isBagLastStep = false;
        Delete_5202_WIN_Gear();
    }

    static void ButtonClicked_5118_BTN_HUDBOTTOM_Reinforce()
    {
        HudMenu.CloseSubMenus();
        Open_5202_WIN_Gear();
    }

    [OnBuildingMenu("SHOP_SELL")]
    static void OpenBagToSell()
    {
        if (!IsOpened(Path))
            Open_5202_WIN_Gear();
    }

    /// <summary>
    /// Remembers that the player has finished the lesson about gear while the bag is open. Then the commanders' window closes together with the bag, once.
    /// </summary>
    [OnVarChanged(_FIN_QUESTING_FLAG)]
    void LearnToDress(long flag, long before, long quest) =>
        isBagLastStep |= quest == LessonOf.Gear && flag == MissionFlag.Done && IsOpened(Path);

    void Closed_5202_WIN_Gear(PnxWindow bag)
    {
        // A window that players can drag opens next time where it was closed, so the bag has to be moved back.
        if (usualX is { } x && bag.Location.X == 0)
            bag.ForceSetPosition(x, bag.Location.Y);
        usualX = null;
        if (isBagLastStep && ArmyPointers.WhoLacksGear <= 0)
            DeleteGUIObject(TroopsWindow.Path);
        isBagLastStep = false;
        MissionView.Instance.ShowMissionView();
        TroopsLessons.RefreshTroopsLesson();
    }

    static void Changed_5202_GRP_TAB(PnxToggle tab)
    {
        if (tab.ParentWindow is not { } window)
            return;
        ShowPage(window, tab);
        if (window.GetControlByType<PnxTextureTable>(BagCells) is not { } cells)
            return;
        cells.CloseGaps();
        Rows_5202_TXT_Gear(cells);
        cells.ScrollPosition = default;
    }

    /// <summary>Updates the items, except while the server is sorting them.</summary>
    [OnRecordChanged(_FIN_ITEM_ID)]
    [OnVarChanged(_FIN_PC_MAX_ITEMSLOT)]
    public static void Update5202_TXT_Gear()
    {
        if (!BagSorting.Instance.IsRequestArrangeItem)
            Refresh(Path);
    }

    static void Rows_5202_TXT_Gear(PnxTextureTable cells)
    {
        if (cells.ParentWindow is not { } window)
            return;
        var things = Player.MyNation?.Items ?? [];
        var belongs = FilterOf(window);
        cells.IntKeyVarName = _FIN_ITEM_ID;
        cells.InitDataWithoutDelete();
        if (belongs is null && HavePlaces(things))
        {
            foreach (var thing in things)
                cells.AddThing((int)thing.Index, thing);
        }
        else
        {
            cells.AddThings(things.OrderBy(thing => thing.Index)
                .Where(thing => belongs is null || belongs(CSItemBasicInfo.Instance.GetItemType(thing.ID))));
        }
        cells.PossibleCount = belongs is null ? (int)Player.Amount(_FIN_PC_MAX_ITEMSLOT) : -1;
        cells.RowCount = (int)Math.Max(BagRules.MostPlaces, things.Count + cells.ColumnCount - 1) / cells.ColumnCount;
        cells.ReMakeTable();
        BagSale.ShowSellPrice(window);
    }

    /// <summary>Whether each item has a place of its own. On some servers <see cref="ItemComponent.Index"/> only counts equal items.</summary>
    static bool HavePlaces(IReadOnlyList<ItemComponent> things) =>
        things.Select(thing => thing.Index).Where(place => place is >= 0 and < BagRules.MostPlaces).Distinct().Count() == things.Count;

    static string? Tip_5202_BTN_Sell(PnxButton button) =>
        GlobalConfig.Instance.IsMobile ? null : Player.Level < FirstLevelToSell ? Text(5202953) : DescriptionFromTable(button);

    /// <summary>Whether an item can be selected. Several items can be selected to sell them together, but one that can't be sold only alone.</summary>
    static bool MayChoose_5202_TXT_Gear(PnxTextureTable cells, long item)
    {
        if (cells.SelectionMode != SelectionMode.MULTIPLE || cells.FirstSelected < 0
            || cells.SelectedKey == item || CSItemBasicInfo.Instance.IsAbleToSell(item))
            return true;
        MsgSystem.OnMsg("TEXTBOX_NO_SELLBLOCK");
        return false;
    }

    /// <summary>Opens the tabs with the place where the dragged gear can be worn.</summary>
    static void Lifted_5202_TXT_Gear(long item)
    {
        var type = CSItemBasicInfo.Instance.GetItemType(item);
        if (TroopsWindow.Window is not { } window || !CSItemBasicInfo.Instance.IsEquipable(type))
            return;
        Gui.OpenTab(window, TroopsWindow.GeneralTab);
        Gui.OpenTab(window, CSItemBasicInfo.Instance.IsGem(type) ? CommanderGear.GemTab : CommanderGear.GearTab);
    }

    static void Touched_5202_TXT_Gear(PnxTextureTable cells, int place)
    {
        if (cells.GetSortData(place) is { KeyValue: > 0 and var item, Index: var index })
            ChatInput.LinkChat_Item(item, index);
    }

    static void Clicked_5202_TXT_Gear(PnxTextureTable cells)
    {
        BagSale.ShowSellPrice(cells.ParentWindow);
        BagPointers.BeginAnew();
    }

    static void Unselected_5202_TXT_Gear(PnxTextureTable cells) => BagSale.ShowSellPrice(cells.ParentWindow);

    static void DoubleClicked_5202_TXT_Gear(PnxTextureTable cells, int place) => Held_5202_TXT_Gear(cells, place);

    static bool Held_5202_TXT_Gear(PnxTextureTable cells, int place) =>
        cells.GetSortData(place) is { KeyValue: > 0 and var item, Index: var index } && ItemUse.EquipItem(item, index);

    /// <summary>What a right click on an item does, while the bag is open.</summary>
    static string? Onxxx_5371_LBL_UseHint(long item)
    {
        if (!IsOpened(Path) || GlobalConfig.Instance.IsMobile || Player.MyNation?.GetItemByEID(item) is not { } thing)
            return "";
        return CSItemBasicInfo.Instance.IsEquipable(CSItemBasicInfo.Instance.GetItemType(thing.ID)) ? Text(TroopsWindow.Window != null ? 5202952 : 5202954)
            : IsUsable(thing.ID, thing.GetCount(_FIN_ITEM_VAL)) ? Text(5202951) : "";
    }

    static void Over_5202_TXT_Gear(PnxTextureTable cells, int place)
    {
        if (cells.GetSortData(place) is not { KeyValue: > 0 } thing || cells.GetSlot(place) is not { } slot)
            return;
        // On phones the tooltip stays open. It must not cover what the player may touch next.
        ItemTooltips.CompareItem(cells, thing.EID, GlobalConfig.Instance.IsMobile ? null : slot.CurViewPosition);
        if (cells.FirstSelected < 0 && cells.ParentWindow is { } window)
            BagSale.ShowSellPrice(window, [thing]);
    }

    static void Out_5202_TXT_Gear(PnxTextureTable cells) => BagSale.ShowSellPrice(cells.ParentWindow);

    /// <summary>Moves the dropped item to this cell. That works only if all items are shown: only then each cell is a place of the bag.</summary>
    static void Dropped_5202_TXT_Gear(PnxTextureTable cells, int place)
    {
        if (cells.ParentWindow is not { } window)
            return;
        CommanderGear.TakeOffCarried(FilterOf(window) is null ? place : 0);
        if (Cargo.Current is not { Source.Name: BagCells, Data: var thing })
            return;
        if (FilterOf(window) != null)
            CSTextBoardManager.Instance.OnTextBoard(Text(3941083) ?? "");
        else if (place < cells.PossibleCount && cells.GetSortData(place)?.EID != thing.EID && !CSSupportManager.Instance.IsRequestConsumeMaterial)
            CSGameConnector.Instance.Request(
                PacketCommandID.PCCOMMAND_CG_REQ_MOVEITEM_PAR4, thing.KeyValue, thing.Index, cells.GetSortData(place)?.KeyValue ?? 0, place);
    }

    static void ButtonClicked_5202_BTN_Use()
    {
        if (FindGUIWindow(Path)?.GetSelectedItemInTable(BagCells) is { KeyValue: > 0 and var item, Index: var index })
            ItemUse.EquipItem(item, index);
    }

    static void ButtonClicked_5202_BTN_Link()
    {
        if (FindGUIWindow(Path)?.GetSelectedItemInTable(BagCells) is not { KeyValue: > 0 and var item, Index: var index })
            return;
        ChatOutput.Instance.SetActive_5101_WIN_ChatingOutput(true);
        ChatInput.SetActive_5100_WIN_ChatingInput(true);
        ChatInput.LinkChat_Item(item, index);
    }

    static string? Tip_5202_BTN_SpaceExpansion(PnxButton button) => DescriptionFromTable(button, Goods.Gold(BagRules.GoldForPlaces));

    static void ButtonClicked_5202_BTN_SpaceExpansion()
    {
        if (Player.Amount(_FIN_PC_MAX_ITEMSLOT) >= BagRules.MostPlaces)
            MsgSystem.OnMsg("NSYS_NOADDSLOT_ITEM");
        else
            MsgSystem.OnMsg("NSYS_ADDSLOT_ITEM_USINGGOLD", BagRules.GoldForPlaces, BagRules.NewPlaces);
    }

    [DialogAnswer("NSYS_ADDSLOT_ITEM_USINGGOLD")]
    [DialogAnswer("NSYS_NOINVENTORY_GETITEM")]
    static void BuyPlaces()
    {
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_EXPENDITEMSLOT);
        Player.CheckSpecialQuestComplete(Deed.EnlargeBag);
    }

    static string Onxxx_5202_LBL_Gear() => $"{Text(5202950)} [{Player.Amount(_FIN_PC_MAX_ITEMSLOT)}/{BagRules.MostPlaces}]";

    static ControlContent Onxxx_5202_BOX_Transcend(PnxControl picture) => CommanderGear.TranscendMark(ThingIn(picture));

    /// <summary>The number of items in a cell, or how many steps a single item has been strengthened.</summary>
    [Serves("5261_LBL_ItemCount", "5262_LBL_ItemCount", "5556_LBL_ItemCount")]
    static string Onxxx_5202_LBL_ItemCount(PnxControl label, long item) => CSItemBasicInfo.Instance.IsOverlapItemCounts(item)
        ? CSUtils.GetString_Currency(ThingIn(label)?.GetCount(_FIN_ITEM_VAL) ?? 0)
        : CommanderGear.EnchantText(ThingIn(label));

    /// <summary>The item in the cell that a control belongs to.</summary>
    static ItemComponent? ThingIn(PnxControl control) =>
        control.Parent is PnxSlot { Data.EID: var thing } ? Player.GetItemByEID(thing) : null;

    /// <summary>Which types of items the selected tab shows; null for all.</summary>
    static Func<ItemType, bool>? FilterOf(PnxWindow window) => CurrentTab(window, "5202_GRP_TAB")?.Name switch
    {
        "5202_TAB_Equip" => CSItemBasicInfo.Instance.IsView_MaxEnchant,
        "5202_TAB_Box" => type => type == ItemType.ITEMTYPE_Consume,
        "5202_TAB_Resource" => type => type is ItemType.ITEMTYPE_Material or ItemType.ITEMTYPE_ConsumeMaterial,
        "5202_TAB_Jewel" => CSItemBasicInfo.Instance.IsGem,
        _ => null,
    };

    /// <summary>Whether an item can be used: supplies, handbooks, and pieces if there are enough of them.</summary>
    public static bool IsUsable(long item, long count)
    {
        var tables = CSVDataParser.Instance;
        return CSItemBasicInfo.Instance.GetItemType(item) == ItemType.ITEMTYPE_Consume
            || (CSItemBasicInfo.Instance.IsOverlapItemCounts(item)
                && (tables.GetCSVIntData("Item", "ITEM_SKILLBOOK", item) == 1
                    || (tables.GetCSVIntData("Item", "ITEM_PIECE_COUNT", item) is > 0 and var pieces && count >= pieces)));
    }
}
