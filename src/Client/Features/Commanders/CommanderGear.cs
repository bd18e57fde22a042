/*
 * Fills two kinds of table in the troops window, the bag's wearable items and the places worn by
 * one commander, and turns clicks, double clicks and drags between them into calls to Dressing.
 * The open tab decides whether both deal with gear or with gems. Rows of the worn table carry the
 * item's id and the wearer, and the drag checks, name labels and marks read these back, so they
 * depend on the table having been filled first. Changes to items only set a flag on CommanderList,
 * which refills its list later.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>What the selected commander wears, and the items in the bag that can be worn.</summary>
sealed class CommanderGear : WindowCode<CommanderGear>
{
    /// <summary>
    /// Used both to look up the selected row and to recognise where a drag began, so it has to
    /// equal the control's name.
    /// </summary>
    public const string BagTable = "5554_TXT_Gear";
    public const string GearTab = "5554_TAB_DetailItem";
    public const string GemTab = "5554_TAB_DetailGem";
    /// <summary>
    /// The bag shows at least this many places, even when it holds fewer items.
    /// </summary>
    const int BagPlaces = 10;

    /// <summary>Whether the player drags an item that a commander wears. The dragged data contain the item's row id and the wearer.</summary>
    public static bool IsCarryingWorn => Cargo.Current is { Source.Name: var name, Data: { KeyValue: > 0, Wearer: > 0 } }
        && (name.StartsWith("5554_TXT_Detail", StringComparison.Ordinal) || name.StartsWith("5554_PIC_", StringComparison.Ordinal));

    /// <summary>Whether the tab for gems is open, and not the one for gear.</summary>
    public static bool IsGemTab(PnxWindow window) => CurrentTab(window, "5554_GRP_DetailGoodsTAB")?.Name == GemTab;

    /// <summary>
    /// Both tabs have a table of their own, and phones use a variant with a suffix. Code that reads
    /// the selection has to ask here, or it would look into the table of the other tab.
    /// </summary>
    static string WornTable(PnxWindow window) =>
        (IsGemTab(window) ? "5554_TXT_DetailGemList" : "5554_TXT_DetailItemList") + (GlobalConfig.Instance.IsMobile ? GUIManager.PhonePage : "");

    /// <summary>Moves the controls below the worn items down on phones, where the names of the items need one more line.</summary>
    public static void MakeRoomForNames(PnxWindow window)
    {
        const float line = 22;
        foreach (var name in (string[])["5554_GRP_Bag", "5554_BTN_Equip", "5554_BTN_EquipCancel", "5554_BTN_EquipCancelAll"])
        {
            // The shift is added to the current position, so this should run once for a window: a
            // second run would move the controls from 22 to 44.
            if (GlobalConfig.Instance.IsMobile && window.GetControl(name) is { } below)
                below.ForceSetYPosition(below.Rect.Y + line);
        }
    }

    /// <summary>Opens the tab to which an item belongs.</summary>
    public static void OnSelectDetailGoodsListViewMenu(long item)
    {
        var tab = CSItemBasicInfo.Instance.IsGem(CSItemBasicInfo.Instance.GetItemType(item)) ? GemTab : GearTab;
        // Nothing happens while the window is closed or the right tab is already open.
        if (TroopsWindow.Window is { } window && CurrentTab(window, "5554_GRP_DetailGoodsTAB")?.Name != tab)
            Gui.OpenTab(window, tab);
    }

    /// <summary>Updates the list when an item was received, lost, put on or taken off.</summary>
    [OnRecordChanged(_FIN_ITEM_ID)]
    static void UpdateItemUI(long nation, long item, long type, long index, long commander)
    {
        // On other tabs the method ends here, so neither the sound nor the flag below is reached.
        if (TroopsWindow.Window is not { } window || TroopsWindow.Tab != TroopsWindow.GeneralTab)
            return;
        // Only an item that the selected commander receives is heard. Items taken off, or put on
        // somebody else, just set the flag.
        if (type == (long)ListDataUpdateType.ADD && commander == TroopsWindow.GetSelectedCommanderInCommanderListT())
        {
            Sounds.PlayOnce("CompulsorySound/UISound/item_equip");
            if (ArmyPointers.KnowsGear && !ArmyPointers.HasMoreToDo())
                WayOut.LeaveWhenDone(TroopsWindow.Path);
        }
        // The list isn't filled here; UpdateCommanderList clears the flag when it does so.
        CommanderList.Instance.IsNeedUpdateCommanderList = true;
    }

    static void Changed_5554_GRP_DetailGoodsTAB(PnxToggle tab)
    {
        if (tab.ParentWindow is not { } window)
            return;
        ShowPage(window, tab);
        CommanderDetails.Update5554_GRP_DetailSkill(window);
        TroopsLessons.QuestHighLightWindowTglStep(window);
    }

    /// <summary>The bag's items for this tab, the newest first.</summary>
    static void Rows_5554_TXT_Gear(PnxTextureTable table)
    {
        if (table.ParentWindow is not { } window)
            return;
        var (isGem, rules) = (IsGemTab(window), CSItemBasicInfo.Instance);
        table.IntKeyVarName = _FIN_ITEM_ID;
        table.InitDataWithoutDelete();
        // An item has to be wearable and match the tab, so gems and gear never mix. Without a
        // nation the list is empty, and only free places follow.
        var index = table.AddThings((Player.MyNation?.Items ?? [])
            .Where(item => rules.IsEquipable(rules.GetItemType(item.ID)) && rules.IsGem(rules.GetItemType(item.ID)) == isGem)
            .OrderByDescending(item => item.EID));
        // Adds free places up to the minimum, then up to the end of the last row. With 4 columns,
        // 3 items are filled up to 10 places and on to 12, and 13 items up to 16.
        while (index < BagPlaces || index % table.ColumnCount > 0)
            table.AddData(index++, null, 0, isHavingData: false);
        table.ReMakeTable();
    }

    [Serves(WornPlaces.OtherTables)]
    static void Rows_5554_TXT_DetailItemList(PnxTextureTable table, long commander)
    {
        table.InitDataWithoutDelete();
        table.IntKeyVarName = commander;
        // Every place gets a row, with key 0 if nothing is worn there. The row number is the
        // position in WornPlaces.Of(table), and the handlers below use it to find the type again,
        // so no place may be skipped.
        foreach (var (place, type) in WornPlaces.Of(table).Index())
            table.AddData(place, new SortingData { KeyValue = Player.GetCommander(commander)?.GetItemByType(type)?.ID ?? 0, Wearer = commander });
        table.ReMakeTable();
    }

    /// <summary>Shows a pale picture of what belongs there in an empty place.</summary>
    [Serves(WornPlaces.OtherTables)]
    static void Shown_5554_TXT_DetailItemList(PnxTextureTable table, long item, int place)
    {
        if (table.GetSlot(place)?.GetControlByType<PnxDrawTexture>() is not { } picture)
            return;
        // The colour is set in both cases, as a picture that was pale before must become opaque
        // again once an item is worn.
        picture.Color = Color.White.WithAlpha(item > 0 ? 1 : 0.14f);
        if (item <= 0)
            picture.Image = ImgFactory.LoadImage("Img/" + WornPlaces.Shadow(WornPlaces.Of(table)[place]));
    }

    /// <summary>The name of the item; in an empty place, the type of item that belongs there.</summary>
    static string Onxxx_5554_LBL_DetailItemName(PnxLabel label, long item, int place)
    {
        label.Style.Normal.TextColor = label.Style.Disabled.TextColor;
        // The table is two levels up, because the label lies in a slot and the slot in the table.
        // An item with 3 steps of enchantment reads as its name and "+3".
        return item > 0 ? $"{ItemValues.Onxxx_ItemID_LBL_ItemName(label, item)} {EnchantText(WornBy(label, item))}"
            : label.Parent?.Parent is PnxTextureTable table ? ItemSymbolicManager.Instance.GetStrItemType(WornPlaces.Of(table)[place]) : "";
    }

    [Serves(WornPlaces.OtherTables)]
    static void DoubleClicked_5554_TXT_DetailItemList(long item) => Dressing.TakeOff(item, TroopsWindow.GetSelectedCommanderInCommanderListT());

    static void Clicked_5554_TXT_Gear(PnxTextureTable table)
    {
        if (table.ParentWindow is { } window)
            TroopsLessons.QuestHighLightWindowTglStep(window);
    }

    /// <summary>
    /// The whole row is handed over, not just the item's id.
    /// </summary>
    static void DoubleClicked_5554_TXT_Gear(PnxTextureTable table, int index) => Dressing.PutOn(table.GetSortData(index));

    /// <summary>Whether what the player drags fits into a place: an item from the bag that has the place's type.</summary>
    [Serves(WornPlaces.OtherTables)]
    static bool Takes_5554_TXT_DetailItemList(PnxTextureTable table, int place) =>
        Cargo.Current is { Source.Name: BagTable or BagWindow.BagCells, Data.KeyValue: var item }
        && WornPlaces.Of(table)[place] == CSItemBasicInfo.Instance.GetItemType(item);

    /// <summary>Puts the item on. It goes to its own place, wherever it was dropped.</summary>
    [Serves(WornPlaces.OtherTables)]
    static void Dropped_5554_TXT_DetailItemList()
    {
        // The place isn't passed on, so Dressing alone decides where the item goes.
        if (Cargo.Current is { Source.Name: BagTable or BagWindow.BagCells, Data: var item })
            Dressing.PutOn(item);
    }

    /// <summary>
    /// Items that come from the bag itself are refused, since they have no wearer.
    /// </summary>
    static bool Takes_5554_TXT_Gear() => IsCarryingWorn;

    static void Dropped_5554_TXT_Gear() => TakeOffCarried();

    /// <summary>Takes off an item that was dropped on a bag.</summary>
    public static void TakeOffCarried(long place = 0)
    {
        // The check guarantees that Current isn't null. The wearer comes from the dragged data,
        // not from the selection in the list.
        if (IsCarryingWorn)
            Dressing.TakeOff(Cargo.Current!.Data.KeyValue, Cargo.Current.Data.Wearer, place);
    }

    /// <summary>
    /// A missing window gives null and no selection gives 0; both fail the pattern, and the button
    /// stays disabled.
    /// </summary>
    static bool CanClick_5554_BTN_Equip(PnxButton button) => button.ParentWindow?.GetSelectedKeyValueInTable(BagTable) is > 0 and var item
        && Dressing.CheckUsedItem(item, TroopsWindow.GetSelectedCommanderInCommanderListT());

    static bool CanClick_5554_BTN_EquipCancel(PnxButton button) =>
        button.ParentWindow is { } window && window.GetSelectedKeyValueInTable(WornTable(window)) > 0;

    static void ButtonClicked_5554_BTN_Equip() => Dressing.PutOn(TroopsWindow.Window?.GetSelectedItemInTable(BagTable));

    static void ButtonClicked_5554_BTN_EquipCancel()
    {
        if (TroopsWindow.Window is { } window)
            Dressing.TakeOff(window.GetSelectedKeyValueInTable(WornTable(window)), TroopsWindow.GetSelectedCommanderInCommanderListT());
    }

    static void ButtonClicked_5554_BTN_EquipCancelAll() => Player.EquipCancelAll(TroopsWindow.GetSelectedCommanderInCommanderListT());

    static string? Onxxx_5554_BTN_EquipCancelAll() => Text(GlobalConfig.Instance.IsMobile ? 3901071 : 3901073);

    /// <summary>
    /// A bag row is traced to its exact piece by the EID in the slot, while worn items are found
    /// through their wearer.
    /// </summary>
    static ControlContent Onxxx_5554_PIC_Transcend(PnxControl picture, long item) =>
        TranscendMark(picture.Parent is PnxSlot { Data.EID: var thing } ? Player.MyNation?.GetItemByEID(thing) : null);

    static ControlContent Onxxx_5554_PIC_DetailTranscend(PnxControl picture, long item) => TranscendMark(WornBy(picture, item));

    static string Onxxx_5554_LBL_ItemEnLv(PnxControl label, long item) =>
        EnchantText(label.Parent is PnxSlot { Data.EID: var thing } ? Player.MyNation?.GetItemByEID(thing) : null);

    static string Onxxx_5554_LBL_DetailItemEnLv(PnxControl label, long item) => EnchantText(WornBy(label, item));

    /// <summary>
    /// Items without a required level show nothing; a level of 30 gives "Lv 30".
    /// </summary>
    public static string Onxxx_5554_LBL_DetailReqLv(long item) =>
        Data.GetCSVIntData("Item", "ITEM_REQ_UP_LV", item) is > 0 and var level ? $"Lv {level}" : "";

    /// <summary>
    /// Works only for controls that lie directly in a slot; elsewhere the result is null, and the
    /// texts and marks built on it stay empty.
    /// </summary>
    static ItemComponent? WornBy(PnxControl control, long item) =>
        control.Parent is PnxSlot { Data.Wearer: var wearer } ? Player.GetCommander(wearer)?.GetItem(item) : null;

    public static string EnchantText(ItemComponent? item) => item?.GetCount(_FIN_ITEM_CUR_ENCHANT) is > 0 and var steps ? $"+{steps}" : "";

    /// <summary>
    /// No item or level 0 shows no picture, level 2 has its own, and 1 shares the last one with 3
    /// and above.
    /// </summary>
    public static ControlContent TranscendMark(ItemComponent? item) => ControlContent.Picture(item?.GetCount(_FIN_ITEM_TRANSCEND_LEVEL) switch
    {
        null or < 1 => null,
        2 => ItemValues.RevivedPicture,
        _ => "CompulsoryImg/UI/Cmd_Up_10",
    });
}
