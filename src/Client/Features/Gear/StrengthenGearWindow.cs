/*
 * Lists the gear that can be strengthened and keeps one item of it on the anvil, whose EID is
 * stored as the key of the control 5366_BOX_Item. A click, a double click, the select button and a
 * drop all end in LayOnAnvil, which sets that key and lets Update_5366_GRP_StrengthenGearLayer
 * refresh texts and buttons from it. IsRequestStrengthen locks the anvil while a request runs; a
 * choice made meanwhile is kept in a field. Whoever ends the work must clear the flag first and
 * then call LayNext, or the waiting item is lost.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The smithy: on the left all gear, worn items first, on the right the selected item ("on the anvil") and what can be done to it.</summary>
sealed class StrengthenGearWindow : WindowCode<StrengthenGearWindow>
{
    /// <summary>
    /// Also identifies the source of a drag: the anvil accepts cargo from the control with this
    /// name.
    /// </summary>
    public const string GearList = "5366_TXT_AllKind";

    const long NothingOnAnvil = 5366965;
    const long NothingOfKind = 5366966;

    /// <summary>
    /// These labels are hidden together on a reset and replace each other in ShowResult. A result
    /// label missing here would stay visible beside the next one.
    /// </summary>
    static readonly string[] Results = ["5366_LBL_ResultSuccessful", "5366_LBL_ResultFailed", "5366_LBL_ResultTranscend"];

    public static string Path => GUIPath("GUI/StrengthenGearUI/5366_WIN_StrengthenGear");

    /// <summary>The item that the player has selected while the smith was at work, or 0.</summary>
    long next;

    /// <summary>Whether the smith is at work. Another item that is selected meanwhile has to wait.</summary>
    public bool IsRequestStrengthen { get; set; }

    /// <summary>Whether another item waits. Then the result has to be read first, because it is shown above the item.</summary>
    public bool HasNext => next > 0;

    public static void Add_5366_WIN_StrengthenGear()
    {
        // This toggles, so a call can also end without a window, and then there is nothing to set
        // up.
        if (ToggleGUIObject(Path) is not { } window)
            return;
        DeleteGUIObject(GemWindow.Path);
        Sounds.PlayOnce("CompulsorySound/UISound/UI_GetItem_01");
        InitAdd_5366_WIN_StrengthenGear(window);
        GearLessons.PointInSmithy(window);
    }

    [OnBuildingMenu("SHOP_UP")]
    static void OpenSmithy() => Add_5366_WIN_StrengthenGear();

    /// <summary>
    /// Sets the state for an empty anvil. It runs on opening and again from ClearAnvil, so whatever
    /// laying an item shows or enables has to be undone here.
    /// </summary>
    static void InitAdd_5366_WIN_StrengthenGear(PnxWindow window)
    {
        foreach (var button in GearExtras.All.SelectMany(extra => (string[])[extra.KindButton, extra.ValueButton]))
            window.SetHidableControl<PnxButton>(button, false);
        foreach (var label in (string[])["5366_LBL_NoneItemOption1", "5366_LBL_NoneItemOption2", .. Results])
            window.SetHidableControl<PnxLabel>(label, false);
        // Update_5366_GRP_StrengthenGearLayer enables these one by one, according to what the item
        // on the anvil allows.
        foreach (var button in (string[])["5366_BTN_BuildUp", "5366_BTN_Transcend", "5366_BTN_INITItem", "5366_BTN_UnEquipItem"])
            window.SetEnableControl<PnxButton>(button, false);
        // On mobile a single click just selects a row, so this button is needed to lay the item on
        // the anvil. Elsewhere the click does it.
        window.SetVisibleControl<PnxButton>("5366_BTN_Select", GlobalConfig.Instance.IsMobile);
        window.SetHidableControl<PnxGroup>("5366_GRP_AutoEnable", false);
        window.SetHidableControl<PnxGroup>("5366_GRP_StrengthenPrice", false);
        // A running quest for the smithy lesson is enough, so that the player can use the toggle
        // before the lesson counts as learned.
        window.SetEnableControl<PnxToggle>("5366_TGL_AutoBuild", Player.HasLearned(LessonOf.Smithy) || Player.GetPlayerInfo(0).IsHavingQuestIng(LessonOf.Smithy));
    }

    /// <summary>
    /// The state belongs to the shared instance and not to the window. If the flag stayed set, a
    /// smithy opened again would refuse to change the item, and its buttons would stay disabled.
    /// </summary>
    void Closed_5366_WIN_StrengthenGear()
    {
        (IsRequestStrengthen, GearStrengthening.Instance.IsAutoStrengthen, next) = (false, false, 0);
        TranscendGearWindow.Delete_5930_WIN_TranscendGear();
    }

    /// <summary>All gear that can be strengthened, worn or not.</summary>
    public static IEnumerable<ItemComponent> Gear => Listed(ItemType.ITEMTYPE_Helmet).Select(row => row.Item);

    /// <summary>The selected item, or null.</summary>
    public static ItemComponent? Get5366_BOX_Item(PnxWindow? window) =>
        window?.GetControl("5366_BOX_Item") is { VarKeyValue: > 0 and var item } ? Player.GetItemByEID(0, item) : null;

    static void Changed_5366_GRP_TAB(PnxToggle tab)
    {
        if (tab.ParentWindow is not { } window)
            return;
        // The page is switched before the list is filled, because Listed takes the kind of gear
        // from the current tab.
        ShowPage(window, tab);
        if (window.GetControlByType<PnxTextureTable>(GearList) is { } list)
            Rows_5366_TXT_AllKind(list);
    }

    /// <summary>
    /// Runs when item records change, and at the end of tempering. The right side is updated in
    /// either case, because the item on the anvil may have new values or be gone.
    /// </summary>
    [OnRecordChanged(_FIN_ITEM_ID)]
    public void Update5366_TXT_AllKind()
    {
        if (FindGUIWindow(Path) is not { } window || window.GetControlByType<PnxTextureTable>(GearList) is not { } list)
            return;
        // The list is sorted again only when its items change, so that no row moves away from the pointer.
        var shown = Enumerable.Range(0, list.SlotCount).Select(row => list.GetSortData(row)!).Select(row => (row.KeyValue, row.Wearer));
        // Compares pairs of EID and wearer without regard to order. An item that goes from step 3
        // to 4 leaves the set equal and is redrawn in its row; one that is taken off changes its
        // wearer, say from 12 to 0, and the list is built again.
        if (Listed(window).Select(row => (row.Item.EID, row.Wearer)).ToHashSet().SetEquals(shown))
            list.Refresh();
        else
        {
            // Building the list again would otherwise lose the row that the player has selected.
            using (list.KeepChoice())
                Rows_5366_TXT_AllKind(list);
        }
        Update_5366_GRP_StrengthenGearLayer(window);
    }

    /// <summary>
    /// Fills the list for the current tab. Bag items have wearer 0 and so come after worn ones:
    /// wearers 12, 7, 0 appear in that order, which also keeps the gear of one commander together.
    /// Within a wearer, higher grades come first, then more steps, then the lower place.
    /// </summary>
    static void Rows_5366_TXT_AllKind(PnxTextureTable list)
    {
        if (list.ParentWindow is not { } window)
            return;
        list.IntKeyVarName = _FIN_ITEM_EID;
        list.InitDataWithoutDelete();
        foreach (var (row, (item, wearer)) in Listed(window).OrderByDescending(row => row.Wearer)
            .ThenByDescending(row => Data.GetCSVIntData("Item", "ITEM_GRADE", row.Item.ID))
            .ThenByDescending(row => row.Item.GetCount(_FIN_ITEM_CUR_ENCHANT)).ThenBy(row => row.Item.Index).Index())
            list.AddData(row, new SortingData { KeyValue = item.EID, Wearer = wearer });
        list.ReMakeTable();
        WindowLook.TellIfEmpty(list, NothingOfKind);
        // Marks the row of the item on the anvil again. No event is raised, since this is not a
        // choice of the player.
        if (Get5366_BOX_Item(window) is { EID: var chosen })
            list.Update_Selected_ItemAll(chosen, raiseEvent: false);
    }

    void Clicked_5366_TXT_AllKind(PnxTextureTable list, long item)
    {
        // On mobile the choice still has to be confirmed by the button or a double click, so here
        // just the pointer moves on.
        if (!GlobalConfig.Instance.IsMobile)
            LayOnAnvil(list.ParentWindow, item);
        else if (list.ParentWindow is { } window)
            GearLessons.PointInSmithy(window);
    }

    void DoubleClicked_5366_TXT_AllKind(PnxTextureTable list, long item) => LayOnAnvil(list.ParentWindow, item);

    /// <summary>
    /// Without a window or a selected row the comparison with null or 0 gives false, and the button
    /// can't be clicked.
    /// </summary>
    static bool CanClick_5366_BTN_Select(PnxButton button) => button.ParentWindow?.GetSelectedKeyValueInTable(GearList) > 0;

    void ButtonClicked_5366_BTN_Select(PnxButton button) =>
        LayOnAnvil(button.ParentWindow, button.ParentWindow?.GetSelectedKeyValueInTable(GearList) ?? 0);

    static bool Takes_5366_BOX_Item() => Cargo.Current?.Source.Name == GearList;

    void Dropped_5366_BOX_Item(PnxBox box)
    {
        // Checks the source again and takes the EID from the dragged row, in the same pattern.
        if (Cargo.Current is { Source.Name: GearList, Data.KeyValue: var item })
            LayOnAnvil(box.ParentWindow, item);
    }

    /// <summary>
    /// Lays the item with this EID on the anvil, or remembers it while the smith is at work. If the
    /// item no longer exists, everything stays as it is.
    /// </summary>
    void LayOnAnvil(PnxWindow? window, long id)
    {
        if (window?.GetControl("5366_BOX_Item") is not { } place || Player.GetItemByEID(0, id) is not { } item)
            return;
        if (IsRequestStrengthen)
        {
            // The item that the smith works on stays selected.
            window.GetControlByType<PnxTextureTable>(GearList)?.Update_Selected_ItemAll(place.VarKeyValue, raiseEvent: false);
            // A later choice replaces an earlier one: if items 5 and 8 are selected during the
            // work, 8 comes next.
            next = id;
            return;
        }
        // The tempering window belongs to the item that was on the anvil before, so it can't stay
        // open for the new one.
        TranscendGearWindow.Delete_5930_WIN_TranscendGear();
        (place.VarKeyName, place.VarKeyValue) = (_FIN_ITEM_EID, item.EID);
        place.Image = ImgFactory.LoadImage("Img/" + CSItemBasicInfo.Instance.GetItemIconName_TID(item.ID));
        window.GetControl("5366_BOX_SoltItemGrade")?.Image = ImgFactory.LoadImage("Img/" + ItemSymbolicManager.Instance.GetItemGradeBgPath(item.ID));
        window.GetControlByType<PnxTextureTable>(GearList)?.Update_Selected_ItemAll(id, raiseEvent: false);
        // Reads the item back from the key of the anvil, so the key has to be set before this
        // call.
        Update_5366_GRP_StrengthenGearLayer(window);
        GearLessons.PointInSmithy(window);
    }

    /// <summary>Called when the smith has finished. She gets the item that the player has selected meanwhile.</summary>
    public void LayNext(PnxWindow window)
    {
        // After a refusal the tempering window is still open. It is filled again here, now that
        // the smith is free.
        TranscendGearWindow.RefreshTempering();
        LayOnAnvil(window, next);
        // Cleared after the call, which needs the value. If IsRequestStrengthen were still set,
        // LayOnAnvil would just store the item again, and this line would drop it.
        next = 0;
    }

    /// <summary>Shows the selected item, and enables the buttons for what can be done to it now.</summary>
    public void Update_5366_GRP_StrengthenGearLayer(PnxWindow window)
    {
        // Null means either an empty anvil or an item that has disappeared. ClearAnvil tells the
        // two apart.
        if (Get5366_BOX_Item(window) is not { } item)
        {
            ClearAnvil(window);
            return;
        }
        window.SetHidableControl<PnxGroup>("5366_GRP_StrengthenPrice", true);
        // The key is handed to the content functions of the controls in the group, which receive
        // the EID as their item parameter.
        UpdateContentsGroup(window, "5366_GRP_StrengthenGearLayer", _FIN_ITEM_EID, item.EID);
        UpdateContentsGroup(window, "5366_GRP_StrengthenPrice", _FIN_ITEM_EID, item.EID);
        UpdateContentsGroup(window, "5366_GRP_AutoDisable", _FIN_ITEM_EID, item.EID);
        GearExtras.ShowExtras(window, item);
        // While a request runs, isFree is false and disables the four buttons below, whatever the
        // item allows.
        var (rules, isFree) = (CSItemBasicInfo.Instance, !IsRequestStrengthen);
        // With a maximum of 10, an item at step 9 can be strengthened and one at step 10 can't.
        window.SetEnableControl<PnxButton>("5366_BTN_BuildUp", isFree && item.GetCount(_FIN_ITEM_CUR_ENCHANT) < rules.GetMaxEnchantLevelOfItem(item));
        // One button serves for both actions. CaptionFor names the one that applies, and renewing
        // takes precedence.
        window.SetEnableControl<PnxButton>("5366_BTN_Transcend", isFree && (rules.CanRevive(item) || rules.CanTranscend(item)));
        window.GetControlByType<PnxButton>("5366_BTN_Transcend")?.Text = TranscendGearWindow.CaptionFor(item);
        window.SetEnableControl<PnxButton>("5366_BTN_INITItem", isFree && BagSale.IsImproved(item));
        window.SetEnableControl<PnxButton>("5366_BTN_UnEquipItem", isFree && Player.IsMyCmdEquipedItem(item.EID));
    }

    /// <summary>Clears the right side if the selected item no longer exists.</summary>
    static void ClearAnvil(PnxWindow window)
    {
        // An anvil that is already empty needs no reset, so repeated updates end here.
        if (window.GetControl("5366_BOX_Item") is not { VarKeyValue: > 0 } place)
            return;
        place.VarKeyValue = 0;
        // Both pictures become null. This holds for the first even if the grade control is
        // missing, because the conditional assignment then yields null too.
        place.Image = window.GetControl("5366_BOX_SoltItemGrade")?.Image = null;
        // With key 0 the content functions fall back to their texts for no item, such as an empty
        // level.
        UpdateContentsGroup(window, "5366_GRP_StrengthenGearLayer", _FIN_ITEM_EID, 0);
        UpdateContentsGroup(window, "5366_GRP_AutoDisable", _FIN_ITEM_EID, 0);
        // Also hides the price group, which is why that group gets no key 0 above.
        InitAdd_5366_WIN_StrengthenGear(window);
    }

    static ControlContent Onxxx_5366_PIC_Transcend(long item) => CommanderGear.TranscendMark(Player.GetItemByEID(item));

    static ControlContent Onxxx_5366_PIC_SlotTranscend(long item) => CommanderGear.TranscendMark(Player.GetItemByEID(item));

    static string Onxxx_5366_LBL_UseCmd(PnxLabel label)
    {
        // The wearer comes from the data of the row, as filled in by Rows_5366_TXT_AllKind. Gear
        // in the bag has 0 there and gets no name.
        if (label.Parent is not PnxSlot { Data.Wearer: > 0 and var wearer })
            return "";
        label.Style.Normal.TextColor = CSCMDBasicInfo.Instance.GetCMDColorByID(wearer);
        return Data.GetKoreanName("Commander", "CMD_STRING", wearer) ?? "";
    }

    [Serves("5596_LBL_MaterialItemSteps", "5597_LBL_MaterialItemSteps", "5705_LBL_MaterialItemSteps", "5517_LBL_MaterialItemSteps")]
    static string Onxxx_5366_LBL_EnchantLv(long item) => CommanderGear.EnchantText(Player.GetItemByEID(item));

    [Serves("5517_LBL_ChangeItemLv", "5705_LBL_ChangeItemLv")]
    static string Onxxx_5366_LBL_StrengthenLv(long item) =>
        item < 1 ? "" : $"Lv {Data.GetCSVIntData("Item", "ITEM_REQ_UP_LV", ItemValues.KindOfItem(item))}";

    [Serves("5517_LBL_ChangeItemGrade", "5705_LBL_ChangeItemGrade")]
    static string Onxxx_5366_LBL_StrengthenrGrade(PnxLabel label, long item)
    {
        // An item without a known kind or a grade name gets no text, so that no empty brackets
        // appear.
        if (ItemValues.KindOfItem(item) is not (> 0 and var kind) || Data.GetKoreanName("Item", "ITEM_STRGRADE", kind) is not { Length: > 0 } grade)
            return "";
        label.Style.Normal.TextColor = CSItemBasicInfo.Instance.GetItemColor(kind);
        return $"[{grade}]";
    }

    static string? Onxxx_5366_LBL_StrengthenProperty(PnxLabel label, long item) =>
        CSItemBasicInfo.Instance.GetStringOfitemAbility(label, item, ItemDescType.EID_VALUE);

    /// <summary>The chance that the next step succeeds, in percent, with today's bonus for all players.</summary>
    static string Onxxx_5366_LBL_StrengthenGain(long item) => Player.GetItemByEID(item) is { } found
        && found.GetCount(_FIN_ITEM_CUR_ENCHANT) is var steps && steps < CSItemBasicInfo.Instance.GetMaxEnchantLevelOfItem(found)
        ? $"{Text(5366950)}: {Math.Min(100, CSItemBasicInfo.Instance.GetChanceToStrengthen(steps) + GlobalInfo.Instance.GetCount(_FIN_GLOVAR_STRENGTH_PLUSPRO))}%"
        : "";

    static string? Onxxx_5366_LBL_StrengthenPrice(long item) => item > 0 ? Text(3900209) : "";

    static string Onxxx_5366_LBL_StrengthenPriceNumber(PnxLabel label, long item)
    {
        if (Player.GetItemByEID(item) is not { } found)
            return "";
        var price = Smithy.PriceOfStep(found);
        // The style's Focused and Active colors serve here as the colors for too little and enough
        // silver. Silver equal to the price is enough.
        label.Style.Normal.TextColor = (Player.Amount(_FIN_PC_SILVER) < price ? label.Style.Focused : label.Style.Active).TextColor;
        return CSUtils.GetString_Currency(price);
    }

    /// <summary>A remark of the smith. Which one depends on the item.</summary>
    static string? Onxxx_5366_LBL_OptionDesc(long item) => Text(item > 0 ? 3900380 + item % 2 : NothingOnAnvil);

    /// <summary>The tooltip. There is none while the button is enabled: the smith's remark explains it then, and would be covered.</summary>
    static string? Tip_5366_BTN_BuildUp(PnxButton button) => GlobalConfig.Instance.IsMobile || !button.Enabled ? DescriptionFromTable(button) : null;

    /// <summary>Shows the risk of the next step.</summary>
    static void Over_5366_BTN_BuildUp(PnxButton button)
    {
        // A disabled button has its tooltip instead, so the remark stays as it is.
        if (button.Enabled)
            button.ParentWindow?.GetControl("5366_LBL_OptionDesc")?.Text = Text(3900382) ?? "";
    }

    static void Out_5366_BTN_BuildUp(PnxButton button)
    {
        // Restores the remark from the item in the label's own key. The button's state isn't
        // checked, because it may have been disabled while the pointer was over it.
        if (button.ParentWindow?.GetControl("5366_LBL_OptionDesc") is { } hint)
            hint.Text = Onxxx_5366_LBL_OptionDesc(hint.VarKeyValue) ?? "";
    }

    /// <summary>Shows for some seconds how the work has ended.</summary>
    public static void ShowResult(PnxWindow window, string label, float seconds)
    {
        foreach (var result in Results)
            window.SetHidableControl<PnxLabel>(result, result == label);
        // Hides the label again after the given time without holding up the caller, which has to
        // wait by itself if it needs to.
        window.SetDelayHidableControl<PnxLabel>(label, false, seconds);
    }

    /// <summary>The type of gear on the selected tab. ITEMTYPE_Helmet stands for all gear, because helmets can't be strengthened.</summary>
    static ItemType KindOnTab(PnxWindow window) => CurrentTab(window, "5366_GRP_TAB")?.Name switch
    {
        "5366_TAB_Armor" => ItemType.ITEMTYPE_Armor,
        "5366_TAB_Jewelry" => ItemType.ITEMTYPE_Accessory,
        "5366_TAB_Horse" => ItemType.ITEMTYPE_Vehicle,
        "5366_TAB_Cape" => ItemType.ITEMTYPE_Cape,
        "5366_TAB_Weapon" => ItemType.ITEMTYPE_Weapon,
        _ => ItemType.ITEMTYPE_Helmet,
    };

    /// <summary>The gear of the selected tab, with the commander who wears it, or 0.</summary>
    static List<(ItemComponent Item, long Wearer)> Listed(PnxWindow window) => Listed(KindOnTab(window));

    /// <summary>
    /// Collects worn gear of usable commanders first and then the bag. Without a nation both parts
    /// are empty, and so is the list.
    /// </summary>
    static List<(ItemComponent Item, long Wearer)> Listed(ItemType kind)
    {
        var nation = Player.MyNation;
        var rows = new List<(ItemComponent Item, long Wearer)>();
        foreach (var commander in nation?.Commanders.Select(one => one.Value).Where(one => one.IsUsable) ?? [])
            rows.AddRange(commander.EquipedItems.Where(item => IsListed(item, kind, isWorn: true)).Select(item => (item, commander.CMDID)));
        rows.AddRange((nation?.Items ?? []).Where(item => IsListed(item, kind, isWorn: false)).Select(item => (item, 0L)));
        return rows;
    }

    /// <summary>
    /// A tab for one kind compares the type directly. For all gear, worn and unworn items are
    /// tested by different rules of CSItemBasicInfo. In both cases the item table must also allow
    /// strengthening with the value 1.
    /// </summary>
    static bool IsListed(ItemComponent item, ItemType kind, bool isWorn)
    {
        var (rules, type) = (CSItemBasicInfo.Instance, CSItemBasicInfo.Instance.GetItemType(item.ID));
        return (kind != ItemType.ITEMTYPE_Helmet ? type == kind : isWorn ? rules.IsView_MaxEnchant(type) : rules.IsStrengthenable(type))
            && Data.GetCSVIntData("Item", "ITEM_ABLE_ENCHANT", item.ID) == 1;
    }
}
