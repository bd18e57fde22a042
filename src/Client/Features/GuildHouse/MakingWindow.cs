/*
 * Lets the player pick an item to make in the workshop, lay the gear it uses up, and confirm the
 * job. Opening fills the two filters and then the item list; each choice in the list goes through
 * OnClick_5597_TXT_GainItemList, which refills the detail groups and the making button. The state
 * lives in the controls: the window's var is the place, its key is the EID of the laid piece, the
 * key of 5597_GRP_ItemInfo is the shown item, and the key of 5597_GRP_ItemSlot is the table id of
 * the needed gear. ShownIn and LaidIn read it back, so keys must be set before the button is
 * updated.
 */
using Larkon.Client;
using static Larkon.Client.SortingDataType;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GUILD_AGITBLDG;
using static Larkon.Shared.ItemType;
using static Larkon.Shared.JOB_TYPE;
using static ZPGUIManager.MakingPlans;

namespace ZPGUIManager;

/// <summary>
/// The items that the workshop can make, by type and level, and what each needs. The window's var is the place in the workshop, its key is the selected piece
/// of gear that is used up.
/// </summary>
sealed class MakingWindow : WindowCode<MakingWindow>
{
    /// <summary>
    /// Text id put before the result of Jobs.LevelToMake when the workshop's level is too low for
    /// an item.
    /// </summary>
    const long Workshop = 5597903;

    static HouseJobRules Jobs => HouseBuildings.Jobs;

    public static string Path => GUIPath("GUI/UIGuildAgit/5597_WIN_AgitMaking");

    public static void Open_5597_WIN_AgitMaking(long place)
    {
        if (AddGUIObject(Path, place) is not { } window)
            return;
        // The filters come first because the list is built from their selected keys. Without a
        // selected key neither condition in the list's query can be met, and nothing would be
        // found.
        FillMakingFilters(window);
        Update_5597_TXT_GainItemList(window);
    }

    /// <summary>Returns to the workshop.</summary>
    static void ButtonClicked_5597_BTN_End()
    {
        DeleteGUIObject(Path);
        HouseBuildings.RequestStatusGuildAgit(GUILDAGIT_CRAFT_BLDG, 1);
    }

    static void FillMakingFilters(PnxWindow window)
    {
        var all = ItemSymbolicManager.Instance.GetStrItemType(ITEMTYPE_All);
        if (window.GetControlByType<PnxDropDownList>("5597_DDL_Filter_01") is { } kinds)
        {
            kinds.Clear();
            foreach (var kind in (ItemType[])[ITEMTYPE_ConsumeMaterial, ITEMTYPE_Helmet, ITEMTYPE_Accessory, ITEMTYPE_Armor, ITEMTYPE_Weapon])
                kinds.AddItem((long)kind, ItemSymbolicManager.Instance.GetStrItemType(kind));
            // ITEMTYPE_All is the key for "no restriction" in both filters, and it is selected at
            // the start. The query compares against this same value, so the two places must agree.
            kinds.AddItem((long)ITEMTYPE_All, all).Selected = true;
            kinds.DropDown = false;
        }
        if (window.GetControlByType<PnxDropDownList>("5597_DDL_Filter_02") is { } levels)
        {
            levels.Clear();
            // Distinct keeps the order in which the groups first occur in Data.ListMakeGainItem,
            // and Reverse turns it round. Nothing is sorted here, so the order of the filter
            // depends on that list.
            foreach (var top in Data.ListMakeGainItem.Select(GroupOf).Distinct().Reverse())
                levels.AddItem(top, top == Const_ItemFilter_FirstGroupMaxLevel ? $"1 ~ {top}" : $"{top - 9} ~ {top}");
            levels.AddItem((long)ITEMTYPE_All, all).Selected = true;
            levels.DropDown = false;
        }
    }

    static void Onxxx_5597_TXF_Search(PnxTextField field) => field.Hint = Text(3901090) ?? "";

    /// <summary>
    /// One handler serves both filters, because the update reads the two of them again anyway.
    /// </summary>
    [Serves("5597_DDL_Filter_02")]
    static void Changed_5597_DDL_Filter_01(PnxDropDownList filter) => Update_5597_TXT_GainItemList(filter.ParentWindow!);

    static void Entered_5597_TXF_Search(PnxTextField field) => Update_5597_TXT_GainItemList(field.ParentWindow!);

    static void ButtonClicked_5597_BTN_Search(PnxButton button) => Update_5597_TXT_GainItemList(button.ParentWindow!);

    /// <summary>Shows the items that match the filters and the typed name, and selects the first one.</summary>
    static void Update_5597_TXT_GainItemList(PnxWindow window)
    {
        if (window.GetControlByType<PnxTextureTable>("5597_TXT_GainItemList") is not { } list)
            return;
        var kind = window.GetControlByType<PnxDropDownList>("5597_DDL_Filter_01")?.GetSelectedKeyLong();
        var level = window.GetControlByType<PnxDropDownList>("5597_DDL_Filter_02")?.GetSelectedKeyLong();
        var name = window.GetControlByType<PnxTextField>("5597_TXF_Search")?.Text;
        // A blank search field means the whole list. Otherwise the trimmed name is searched, and a
        // null result counts as no hits.
        var named = string.IsNullOrWhiteSpace(name)
            ? Data.ListMakeGainItem : CSVDataSearch.Instance.GetList_SearchName(SearchType.MAKE_ITEM, name.Trim()) ?? [];
        // An item must pass the type filter, the level filter and have ITEM_MNF_OPTION 1. The
        // selected keys are nullable: if a filter control is missing, its null equals neither
        // ITEMTYPE_All nor a value of an item, so the list stays empty.
        var found = named
            .Where(item => (kind == (long)ITEMTYPE_All || (long)CSItemBasicInfo.Instance.GetItemType(item) == kind)
                && (level == (long)ITEMTYPE_All || GroupOf(item) == level) && Data.GetCSVIntData("Item", "ITEM_MNF_OPTION", item) == 1)
            .ToList();
        list.InitDataWithoutDelete();
        // The table's var carries the workshop's level, which the handlers of the cells take as
        // their parameter level. It is set before ReMakeTable so that the rebuilt rows use the
        // current level.
        list.IntKeyVarName = HouseBuildings.LevelOf(GUILDAGIT_CRAFT_BLDG);
        foreach (var (row, item) in found.Index())
            list.AddData(row, null, item, row == 0 ? SDT_Selected : SDT_Normal);
        list.ReMakeTable();
        window.SetHidableControl<PnxLabel>("5597_LBL_NothingFound", found.Count == 0);
        // Selecting row 0 above only marks it, so its details are filled here by hand. With no
        // hits FirstOrDefault gives 0, which clears the details and disables the making button.
        OnClick_5597_TXT_GainItemList(window, found.FirstOrDefault());
    }

    static void Clicked_5597_TXT_GainItemList(PnxTextureTable list, long item)
    {
        // Ids below 1 stand for no item, and such a click leaves the current details as they are.
        if (item > 0)
            OnClick_5597_TXT_GainItemList(list.ParentWindow!, item);
    }

    /// <summary>Shows what an item needs. The gear that was selected for the previous item is removed.</summary>
    static void OnClick_5597_TXT_GainItemList(PnxWindow window, long item)
    {
        var (place, material) = (window.VarKeyName, MaterialOf(item));
        // The laid piece is dropped before the groups and the button are updated, since LaidIn
        // reads this key. A piece meant for the previous item would otherwise still count for the
        // new one.
        window.VarKeyValue = 0;
        // Hidden controls must be shown first, because only visible ones are filled.
        foreach (var control in (string[])["5597_LBL_ItemSlotDesc", "5597_GRP_ItemSlot", "5597_GRP_MaterialItemList", "5597_BTN_SelectMaterial"])
            window.SetHidableControl<PnxControl>(control, material > 0);
        // This key is what ShownIn returns afterwards, so the making button can be judged only
        // after this call.
        UpdateContentsGroup(window, "5597_GRP_ItemInfo", place, item);
        UpdateContentsGroup(window, "5597_GRP_MakingSlotList", place, item);
        // The slot's key is the table id of the needed gear. OnDropUpdate_5597_GRP_MakingInfo
        // compares each offered piece with it.
        UpdateContentsGroup(window, "5597_GRP_ItemSlot", place, material);
        UpdateContentsGroup(window, "5597_GRP_MaterialItemList", place, material);
        // Stays off until a row of the refilled gear list is clicked.
        window.SetEnableControl<PnxButton>("5597_BTN_SelectMaterial", false);
        Update_5597_BTN_Making(window);
    }

    /// <summary>
    /// Needs a shown item, a workshop of sufficient level, and IsMakeItme for the gear that is laid
    /// now. LaidIn gives 0 when nothing is laid, so the result must be worked out again after each
    /// change of the window's key.
    /// </summary>
    static void Update_5597_BTN_Making(PnxWindow window) => window.SetEnableControl<PnxButton>(
        "5597_BTN_Making", ShownIn(window) is > 0 and var item && Jobs.CanMake(item, HouseBuildings.LevelOf(GUILDAGIT_CRAFT_BLDG))
            && IsMakeItme(item, LaidIn(window)));

    /// <summary>Called when the player's iron or items have changed, and with them what he can make.</summary>
    [OnVarChanged(_FIN_PC_IRON), OnRecordChanged(_FIN_ITEM_ID)]
    static void CountMaterials()
    {
        // The events also arrive while the window is closed; then there is nothing to refresh.
        if (FindGUIWindow(Path) is not { } window)
            return;
        window.GetControlByType<PnxTextureTable>("5597_TXT_GainItemList")?.Refresh();
        // The groups are refilled with the same place and item, so the player's choice is kept.
        // The window's key isn't touched either, and a laid piece stays laid.
        foreach (var group in (string[])["5597_GRP_ItemInfo", "5597_GRP_MakingSlotList"])
            UpdateContentsGroup(window, group, window.VarKeyName, ShownIn(window));
        Update_5597_BTN_Making(window);
    }

    public static ControlContent Onxxx_5597_BOX_GainItemOver(PnxBox box, long level, long item)
    {
        // Dark means that the workshop's grade is sufficient but the item can't be made now.
        // MaterialOf(item) is passed as the gear, so the item is judged as if the right piece were
        // laid. Items above the grade aren't darkened; they get the lock of the next handler.
        var isDark = Jobs.GradeOfWorkshop(level) >= Data.GetCSVIntData("Item", "ITEM_MNF_REQ_MINELV", item) && !IsMakeItme(item, MaterialOf(item));
        box.Style.Normal.Background = (isDark ? box.Style.Active : box.Style.Focused).Background;
        return "";
    }

    /// <summary>
    /// The exact opposite of the grade condition above, so an item is never both locked and dark.
    /// </summary>
    static ControlContent Onxxx_5597_BOX_GainItemLock(long level, long item) =>
        ControlContent.ShownIf(Jobs.GradeOfWorkshop(level) < Data.GetCSVIntData("Item", "ITEM_MNF_REQ_MINELV", item));

    /// <summary>The level that the item needs, the number that the player has of a material, or the required level of the workshop.</summary>
    static ControlContent Onxxx_5597_LBL_GainItemReqLv(PnxLabel label, long level, long item)
    {
        // Set on each call, so that only the branch for a workshop of too low a grade ends with
        // another colour.
        label.Style.Normal.TextColor = CSColors.DarkBeigeColor;
        if (CSItemBasicInfo.Instance.GetItemType(item) == ITEMTYPE_ConsumeMaterial)
            return Player.CountOf(item) is > 0 and var count ? CSUtils.GetString_Currency(count) : ControlContent.Nothing;
        if (Jobs.GradeOfWorkshop(level) < Data.GetCSVIntData("Item", "ITEM_MNF_REQ_MINELV", item))
        {
            label.Style.Normal.TextColor = CSItemBasicInfo.Instance.GetItemGradeColor(ItemGradeGlobalInfo.ItemGradeGI_Legend);
            return Text(Workshop) + Jobs.LevelToMake(item);
        }
        // Levels up to 10 aren't worth a label: 10 shows nothing, 11 shows "Lv 11".
        return Data.GetCSVIntData("Item", "ITEM_REQ_UP_LV", item) is > 10 and var needed ? $"Lv {needed}" : ControlContent.Nothing;
    }

    static string Onxxx_5597_LBL_GainItemName(PnxLabel label, long item) => ItemValues.Onxxx_ItemID_LBL_ItemName(label, item);

    static string Onxxx_5597_LBL_GainItemGrade(PnxLabel label, long item)
    {
        // Item 0 arrives here when the search has found nothing.
        if (item < 1)
            return "";
        label.Style.Normal.TextColor = CSItemBasicInfo.Instance.GetItemColor(item);
        return $"[{Data.GetKoreanName("Item", "ITEM_STRGRADE", item)}]";
    }

    static string Onxxx_5597_LBL_Retention(PnxLabel label, long item)
    {
        if (item < 1)
            return "";
        var isOwned = Player.CountOf(item) > 0;
        // The label's Active and Focused styles serve only as stores for the two colours: Active
        // for owned, Focused for not owned.
        label.Style.Normal.TextColor = (isOwned ? label.Style.Active : label.Style.Focused).TextColor;
        return $"[{Text(isOwned ? 3900587 : 3900367)}]";
    }

    static string Onxxx_5597_LBL_RemainTime(long item) => item < 1 ? "" : CSUtils.GetTimeStr(Jobs.TimeFor(JOBTYPE_GUILDBLDG_MAKING1, item));

    /// <summary>The four columns of material: pieces, iron, steel, and an additional item.</summary>
    static RowKeys Rows_5597_TXT_MakingSlotList(long place, long item) => new([item, item, item, item], place);

    static ControlContent Onxxx_5597_PIC_MakingSlotItemItem(PnxDrawTexture picture, long item, int column)
    {
        var needed = NeededAt(column, item);
        // A column that the item doesn't need is faded to 0.3 instead of being left out.
        picture.Color = Color.White.WithAlpha(needed.Amount > 0 ? 1 : 0.3f);
        // A needed item shows its own icon. Any other good with an amount shows the iron picture,
        // and an amount of 0 shows the lock.
        return needed.Kind == GoodKind.Thing && needed.Id > 0 ? ItemValues.Onxxx_ItemID_BOX_ItemIconImg(needed.Id)
            : ControlContent.Picture(needed.Amount > 0 ? "CompulsoryImg/Icon/Icon_64_Iron" : "CompulsoryImg/UI/Box_Lock_01");
    }

    /// <summary>
    /// Only things have a grade; columns with other goods or with nothing get an empty picture.
    /// </summary>
    static ControlContent Onxxx_5597_BOX_MakingSlotItemGrade(long item, int column) =>
        NeededAt(column, item) is { Kind: GoodKind.Thing, Id: > 0 and var needed }
            ? ItemValues.Onxxx_ItemID_BOX_ItemGradeImg(needed) : ControlContent.Picture(null);

    static string Onxxx_5597_LBL_MakingSlotItemCount(long item, int column) =>
        NeededAt(column, item).Amount is > 0 and var count ? CSUtils.GetString_Currency(count) : "";

    static ControlContent Onxxx_5597_BOX_MakingSlotItemOver(PnxBox box, long item, int column)
    {
        var needed = NeededAt(column, item);
        // The background tells whether HasEnough accepts this column's need. The box is then
        // hidden if the column needs nothing.
        box.Style.Normal.Background = (HasEnough(needed) ? box.Style.OnFocused : box.Style.Active).Background;
        return ControlContent.ShownIf(needed.Amount > 0);
    }

    static void Over_5597_TXT_MakingSlotList(PnxTextureTable list, long item, int column)
    {
        var needed = NeededAt(column, item);
        // Things open an item tooltip with the needed amount. Other goods share one description,
        // that of 5129_PIC_ReqIron, and an unused column opens nothing.
        if (needed is { Kind: GoodKind.Thing, Id: > 0 })
            ItemTooltips.OpenIDItemTooltip(list, needed.Id, needed.Amount);
        else if (needed.Amount > 0)
            Gui.Open_5131_TLT_DescriptionTip(list, GUIManager.DescriptionOfName("5129_PIC_ReqIron") ?? "");
    }

    /// <summary>The gear that is used up. It is pale until the player has selected a piece.</summary>
    static ControlContent Onxxx_5597_BOX_SlotItem(PnxBox box, long material)
    {
        // Picture and alpha depend on the needed gear alone: a lock if none is needed, otherwise
        // its icon, even before a piece is laid.
        box.IsAlpha = material < 1;
        return material < 1 ? ControlContent.Picture("CompulsoryImg/UI/Box_Lock_01") : ItemValues.Onxxx_ItemID_BOX_ItemIconImg(material);
    }

    static ControlContent Onxxx_5597_BOX_SlotItemOver(PnxBox box, long material)
    {
        // The Focused background marks a slot that still waits for a piece. A slot that needs none
        // looks the same as a filled one.
        box.Style.Normal.Background = (material < 1 || LaidIn(box.ParentWindow) > 0 ? box.Style.OnFocused : box.Style.Focused).Background;
        return "";
    }

    static void Over_5597_BOX_SlotItemOver(PnxBox box, long material)
    {
        // A laid piece is known by its EID, so its tooltip describes that very piece. Before that
        // only the table id is known, and the tooltip describes the kind of gear.
        if (box.ParentWindow is { VarKeyValue: > 0 and var laid })
            ItemTooltips.OpenEIDItemTooltip(box, laid);
        else
            ItemTooltips.OpenIDItemTooltip(box, material);
    }

    /// <summary>
    /// The rows are EIDs, because several pieces can share one table id. The least enchanted come
    /// first, and without a nation or a needed gear the list is empty.
    /// </summary>
    static IReadOnlyList<long> Rows_5597_TXT_MaterialItemList(long material) => material < 1 ? []
        :
        [
            .. from item in Player.MyNation?.Items ?? []
               where item.ID == material
               orderby item.GetCount(_FIN_ITEM_CUR_ENCHANT)
               select item.EID,
        ];

    static void Clicked_5597_TXT_MaterialItemList(PnxTextureTable list, long item) =>
        list.ParentWindow?.SetEnableControl<PnxButton>("5597_BTN_SelectMaterial", item > 0);

    /// <summary>
    /// Double click, the select button and dropping are three ways to lay a piece. They all end in
    /// OnDropUpdate_5597_GRP_MakingInfo, which does the checks.
    /// </summary>
    static void DoubleClicked_5597_TXT_MaterialItemList(PnxTextureTable list, long item) => OnDropUpdate_5597_GRP_MakingInfo(list.ParentWindow, item);

    static void ButtonClicked_5597_BTN_SelectMaterial(PnxButton button) =>
        OnDropUpdate_5597_GRP_MakingInfo(button.ParentWindow, button.ParentWindow?.GetSelectedKeyValueInTable("5597_TXT_MaterialItemList") ?? 0);

    /// <summary>
    /// Only rows dragged from the gear list may be dropped on the slot;
    /// Dropped_5597_BOX_SlotItemOver checks the source again before it takes the EID.
    /// </summary>
    static bool Takes_5597_BOX_SlotItemOver() => Cargo.Current?.Source.Name == "5597_TXT_MaterialItemList";

    static void Dropped_5597_BOX_SlotItemOver(PnxBox place)
    {
        if (Cargo.Current is { Source.Name: "5597_TXT_MaterialItemList", Data.KeyValue: var item })
            OnDropUpdate_5597_GRP_MakingInfo(place.ParentWindow, item);
    }

    /// <summary>Selects a piece of gear that is used up, if the item needs it.</summary>
    static void OnDropUpdate_5597_GRP_MakingInfo(PnxWindow? window, long item)
    {
        // Here item is an EID, while material is a table id. The player must have the piece and
        // its table id must match the slot; otherwise the window stays as it was.
        if (window?.GetControl("5597_GRP_ItemSlot") is not { VarKeyValue: var material }
            || Player.MyNation?.GetItemByEID(item) is not { } found || found.ID != material)
            return;
        // Set before the updates below, because the slot's background and the making button read
        // the laid piece from this key.
        window.VarKeyValue = item;
        UpdateContentsGroup(window, "5597_GRP_ItemSlotInfo", window.VarKeyName, material);
        // This control gets the EID, not the table id, since it shows the piece itself.
        if (window.GetControl("5597_BOX_SlotItemTranscend") is { } anvil)
            Gui.UpdateContentsControl(anvil, window.VarKeyName, item);
        Update_5597_BTN_Making(window);
    }

    static void ButtonClicked_5597_BTN_Making(PnxButton button)
    {
        if (button.ParentWindow is not { } window || ShownIn(window) is not (> 0 and var item))
            return;
        // An improved piece leads to a different question, because its improvements go with it.
        var isWorkLost = Player.MyNation?.GetItemByEID(window.VarKeyValue) is { } piece && BagSale.IsImproved(piece);
        // The list in brackets identifies the job: the job type plus the place (place 2 gives the
        // type's number plus 2), the EID of the laid piece, or 0, and the item. The values after
        // it fill the question's text. The cast cuts the minutes, so 90.5 becomes 90.
        MsgSystem.Ask(
            isWorkLost ? "GASYS_MANUFACTURE_STEPS_LOST" : "GASYS_MANUFACTURE_GACRAFT",
            [(long)JOBTYPE_GUILDBLDG_MAKING1 + window.VarKeyName, window.VarKeyValue, item],
            item, Jobs.LearntByMaking(item), (long)Jobs.TimeFor(JOBTYPE_GUILDBLDG_MAKING1, item).TotalMinutes);
    }

    /// <summary>The id of the item whose material is shown; 0 for none.</summary>
    static long ShownIn(PnxWindow window) => window.GetControl("5597_GRP_ItemInfo")?.VarKeyValue ?? 0;

    /// <summary>The id of the selected gear in the table "Item"; 0 for none.</summary>
    static long LaidIn(PnxWindow? window) => Player.MyNation?.GetItemByEID(window?.VarKeyValue ?? 0)?.ID ?? 0;
}
