/*
 * Shows the stables and the weavers with one set of handlers; the number at the start of a
 * control's name tells which of the two is meant. Changing a tab empties the window, and choosing
 * a wanted item or one of the player's own leads to Update_5705_GRP_ItemSlotInfo, which hands the
 * new values to the groups and sets the buttons. The controls then draw themselves from their
 * group's var and key, which arrive as the last parameters of their handlers. The selection is
 * stored nowhere else: LaidIn and ItemIn read it back from the group of the left box.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GUILD_AGITBLDG;
using static Larkon.Shared.ItemType;
using static ZPGUIManager.ControlNames;

namespace ZPGUIManager;

/// <summary>
/// The stables (5705) send mounts to pasture, exchange them for better ones, or change their bonuses. The weavers (5517) do the last two with capes. The group
/// of the left box has the selected item as its key. Its var is the item that is needed there while none is selected.
/// </summary>
sealed class StablesWindow : WindowCode<StablesWindow>
{
    /// <summary>
    /// The order matters, because WorkIn casts a number from the last digit of the open tab's name.
    /// In the stables TAB_01 gives '1' - '1' = 0, Pasture. At the weavers it gives '1' - '0' = 1,
    /// TradeUp, so their tabs begin one value later. Without an open tab, '1' is assumed.
    /// </summary>
    enum Work { Pasture, TradeUp, Swap }

    /// <summary>
    /// Read by indexer, so each pair that WorkIn can produce needs an entry, or the lookup throws.
    /// Capes have none for Pasture because their first tab is already TradeUp.
    /// </summary>
    static readonly Dictionary<(ItemType, Work), long> NothingFits = new()
    {
        [(ITEMTYPE_Vehicle, Work.Pasture)] = 5705904, [(ITEMTYPE_Vehicle, Work.TradeUp)] = 5705905, [(ITEMTYPE_Vehicle, Work.Swap)] = 5705906,
        [(ITEMTYPE_Cape, Work.TradeUp)] = 5517905, [(ITEMTYPE_Cape, Work.Swap)] = 5517906,
    };

    public static string StablesPath => GUIPath("GUI/UIGuildAgit/5705_WIN_AgitRanch");

    public static string WeaversPath => GUIPath("GUI/UIGuildAgit/5517_WIN_Laundry");

    [OpensHouseBuilding(GUILDAGIT_HORSE_BLDG)]
    static void Open_5705_WIN_AgitRanch() => OpenStables(StablesPath, GUILDAGIT_HORSE_BLDG);

    [OpensHouseBuilding(GUILDAGIT_LAUNDRY_BLDG)]
    static void Open_5517_WIN_Laundry() => OpenStables(WeaversPath, GUILDAGIT_LAUNDRY_BLDG);

    static void OpenStables(string path, GUILD_AGITBLDG building)
    {
        // Toggling can leave no window, and then there is nothing to fill.
        if (ToggleGUIObject(path) is not { } window)
            return;
        if (window.GetControl(Prefix(window) + "BOX_Question") is { } question)
            question.VarKeyValue = (long)building;
        Gui.OpenTab(window, Prefix(window) + "TAB_01");
    }

    [Serves("5517_LBL_Title")]
    static string? Onxxx_5705_LBL_Title(PnxLabel title)
    {
        var building = TypeIn(title) == ITEMTYPE_Cape ? GUILDAGIT_LAUNDRY_BLDG : GUILDAGIT_HORSE_BLDG;
        return Data.GetKoreanName("GaBldgList", "GA_BLD_BASE_NAME", (long)building + 1);
    }

    /// <summary>Opens a tab without a selected item. In the list of what the player can get, the first item is selected.</summary>
    [Serves("5517_GRP_TAB")]
    static void Changed_5705_GRP_TAB(PnxToggle tab)
    {
        if (tab.ParentWindow is not { } window)
            return;
        var prefix = Prefix(window);
        // The page is shown before MakeRoom, which measures by the open tab. The first row of the
        // upper list is selected last, after the groups were emptied, so that the clearing can't
        // wipe out what the selection shows. On tabs other than TradeUp that list has no rows.
        ShowPage(window, tab);
        MakeRoom(window);
        UpdateContentsGroup(window, prefix + "GRP_ItemInfo_02_01");
        Update_5705_GRP_ItemSlotInfo(window, 0, 0);
        window.GetControlByType<PnxTextureTable>(prefix + "TXT_GainItemList")?.SelectFirstNotEmptyChild();
    }

    /// <summary>Selects an item, or shows what the wanted item needs.</summary>
    public static void Update_5705_GRP_ItemSlotInfo(PnxWindow window, long wanted, long item)
    {
        // All changes of the selection end here. Pass 0 for wanted or item if there is none; both
        // are given each time, since the groups keep no older value.
        var (prefix, type) = (Prefix(window), TypeIn(window));
        UpdateContentsGroup(window, prefix + "GRP_DecomposeList", wanted, item);
        UpdateContentsGroup(window, prefix + "GRP_Pieces", wanted, item);
        // The var of this group is not the wanted item itself but the material it is made from,
        // which the box shows pale while no item is selected.
        UpdateContentsGroup(window, prefix + "GRP_ItemSlotInfo", wanted < 1 ? 0 : Data.GetList_MaterialItem(type, wanted), item);

        var kind = ItemValues.KindOfItem(item);
        // A selected item decides the result by its own kind. Only without one does the item
        // wanted in the upper list count, so its price can be seen before anything is selected.
        // With neither, the target is 0 and the handlers show nothing.
        var target = kind > 0 ? Data.GetGainItemID(type, kind) : wanted;
        UpdateContentsGroup(window, prefix + "GRP_ItemInfo_01", wanted, kind);
        UpdateContentsGroup(window, prefix + "GRP_ItemInfo_02_02", target, item);
        UpdateContentsGroup(window, prefix + "GRP_ItemInfo_03", wanted, item);
        foreach (var button in (string[])["BTN_Butchery", "BTN_ButcheryGold", "BTN_ChangeHorse", "BTN_ChangeAbility"])
            window.SetEnableControl<PnxButton>(prefix + button, item > 0);
        // Trading up needs more than a selected item: its kind must also pass IsMakeItemCount. The
        // other buttons ask only for an item.
        foreach (var button in (string[])["BTN_CarveHorse", "BTN_Making"])
            window.SetEnableControl<PnxButton>(prefix + button, kind > 0 && Data.IsMakeItemCount(type, kind, out _));
    }

    /// <summary>
    /// Only TradeUp offers a choice of results. The empty list elsewhere also means that no wanted
    /// item can be picked there.
    /// </summary>
    [Serves("5517_TXT_GainItemList")]
    static IReadOnlyList<long> Rows_5705_TXT_GainItemList(PnxTextureTable list) =>
        WorkIn(list) == Work.TradeUp ? Data.GetList_GainItem(TypeIn(list)) ?? [] : [];

    /// <summary>
    /// Passes 0 as the item, because the one selected before may not be a material for the newly
    /// wanted one.
    /// </summary>
    [Serves("5517_TXT_GainItemList")]
    static void Clicked_5705_TXT_GainItemList(PnxTextureTable list, long wanted) => Update_5705_GRP_ItemSlotInfo(list.ParentWindow!, wanted, 0);

    [Serves("5517_TXT_GainItemList")]
    static void Over_5705_TXT_GainItemList(PnxTextureTable list, long kind) => ItemTooltips.OpenIDItemTooltip(list, kind);

    /// <summary>The player's items that can be used on the open tab.</summary>
    [Serves("5517_TXT_MaterialItemList")]
    static IReadOnlyList<long> Rows_5705_TXT_MaterialItemList(PnxTextureTable list, long wanted, long item) =>
        [.. OwnFor(list, wanted).OrderBy(own => Player.MyNation!.GetItemByEID(own)!.Index)];

    /// <summary>
    /// Uses the same OwnFor as the list, so the text appears exactly when the list is empty. The
    /// wanted item is a parameter because it narrows the materials on the TradeUp tab.
    /// </summary>
    [Serves("5517_LBL_NothingFits")]
    static ControlContent Onxxx_5705_LBL_NothingFits(PnxLabel label, long wanted, long item) =>
        OwnFor(label, wanted).Count > 0 ? ControlContent.Nothing : Text(NothingFits[(TypeIn(label), WorkIn(label))]);

    [Serves("5517_TXT_MaterialItemList")]
    static void DoubleClicked_5705_TXT_MaterialItemList(PnxTextureTable list, long item) => OnDropUpdate_5705_GRP_ItemSlotInfo(list, item);

    [Serves("5517_BTN_Select")]
    static bool CanClick_5705_BTN_Select(PnxControl button) => ChosenIn(button) > 0;

    [Serves("5517_BTN_Select")]
    static void ButtonClicked_5705_BTN_Select(PnxButton button) => OnDropUpdate_5705_GRP_ItemSlotInfo(button, ChosenIn(button));

    static long ChosenIn(PnxControl button) => button.ParentWindow?.GetSelectedKeyValueInTable(Prefix(button) + "TXT_MaterialItemList") ?? 0;

    /// <summary>
    /// Accepts only what is dragged from the player's own list with the same prefix, so a mount
    /// can't be dropped at the weavers, nor an item from another window.
    /// </summary>
    [Serves("5517_BOX_SlotItem")]
    static bool Takes_5705_BOX_SlotItem(PnxBox place) => Cargo.Current?.Source.Name == Prefix(place) + "TXT_MaterialItemList";

    [Serves("5517_BOX_SlotItem")]
    static void Dropped_5705_BOX_SlotItem(PnxBox place)
    {
        if (Takes_5705_BOX_SlotItem(place) && Cargo.Current is { Data.KeyValue: var item })
            OnDropUpdate_5705_GRP_ItemSlotInfo(place, item);
    }

    /// <summary>
    /// Double click, button and drop all meet here. The wanted item is read again from the upper
    /// list and kept, and an id below 1 changes nothing.
    /// </summary>
    static void OnDropUpdate_5705_GRP_ItemSlotInfo(PnxControl control, long item)
    {
        if (item > 0 && control.ParentWindow is { } window)
            Update_5705_GRP_ItemSlotInfo(window, WantedIn(window), item);
    }

    /// <summary>The picture of the selected item, or a pale one of the item that is needed.</summary>
    [Serves("5517_BOX_SlotItem")]
    static ControlContent Onxxx_5705_BOX_SlotItem(PnxBox place, long asked, long item)
    {
        place.IsAlpha = item < 1;
        return ItemValues.Onxxx_ItemID_BOX_ItemIconImg(item > 0 ? ItemValues.KindOfItem(item) : asked);
    }

    [Serves("5517_BOX_SoltItemGrade")]
    static ControlContent Onxxx_5705_BOX_SoltItemGrade(long asked, long item) =>
        ItemValues.Onxxx_ItemID_BOX_ItemGradeImg(item > 0 ? ItemValues.KindOfItem(item) : asked);

    [Serves("5517_BOX_SlotItem")]
    static void Over_5705_BOX_SlotItem(PnxBox place, long asked, long item)
    {
        if (item > 0)
            ItemTooltips.OpenEIDItemTooltip(place, item);
        else
            ItemTooltips.OpenIDItemTooltip(place, asked);
    }

    /// <summary>The items with which the exchange is paid: tack in the stables, wool at the weavers.</summary>
    [Serves("5517_TXT_PieceItemList")]
    static IReadOnlyList<long> Rows_5705_TXT_PieceItemList(PnxTextureTable list, long wanted, long item)
    {
        // The price of the wanted item names the payment. With nothing wanted, or no price,
        // PriceOf gives id 0, and the window's usual payment item is listed instead.
        var asked = PriceOf(wanted).Id is > 0 and var one ? one
            : TypeIn(list) == ITEMTYPE_Cape ? GlobalVar.CONST_LAUNDRY_ITEMID : GlobalVar.CONST_RANCH_ITEMID;
        return Player.MyNation?.GetItemEIDListByItemID(asked) ?? [];
    }

    static ControlContent Onxxx_5705_BOX_ButcheryItem(long kind) => ItemValues.Onxxx_ItemID_BOX_ItemIconImg(LeftOf(kind).Id);

    static ControlContent Onxxx_5705_PIC_ButcheryItem(long kind) => ItemValues.Onxxx_ItemID_BOX_ItemGradeImg(LeftOf(kind).Id);

    /// <summary>
    /// An amount of 0 becomes an empty text, so no "0" stands beside an empty box.
    /// </summary>
    static string Onxxx_5705_LBL_ButcheryItemNum(long kind) => LeftOf(kind).Amount is > 0 and var count ? $"{count}" : "";

    static void Over_5705_BOX_ButcheryItem(PnxBox picture, long kind) => ItemTooltips.OpenIDItemTooltip(picture, LeftOf(kind).Id);

    /// <summary>The frame of the result, if an item is selected.</summary>
    [Serves("5517_PIC_GainItem")]
    static ControlContent Onxxx_5705_BOX_CarveGainItem(long target, long item) => ItemValues.Onxxx_ItemID_BOX_ItemGradeImg(item > 0 ? target : 0);

    [Serves("5517_BOX_GainItem")]
    static ControlContent Onxxx_5705_PIC_CarveGainItem(long target, long item) =>
        ControlContent.Picture(item > 0 && target > 0 ? Data.GetStringData("Item", "ITEM_ICON", target) : null);

    [Serves("5517_LBL_GainItemName")]
    static string Onxxx_5705_LBL_CarveGainItemName(PnxLabel label, long target, long item)
    {
        if (target < 1 || item < 1)
            return "";
        var grade = ItemSymbolicManager.Instance.GetStrGradeName(Data.GetCSVIntData("Item", "ITEM_GRADE", target));
        return $"[{grade}] {ItemValues.Onxxx_ItemID_LBL_ItemName(label, target)}";
    }

    static string? Onxxx_5705_LBL_ItemSlotDesc(long target, long item) =>
        target > 0 && CSItemBasicInfo.Instance.IsRandomGainItem(target) ? Text(3901062) : "";

    static string? Onxxx_5517_LBL_ItemSlotDesc(PnxLabel label, long target, long item) =>
        WorkIn(label) == Work.Swap || (target > 0 && CSItemBasicInfo.Instance.IsRandomGainItem(target)) ? Text(3901063) : "";

    [Serves("5517_BOX_PieceItem")]
    static ControlContent Onxxx_5705_BOX_CarvePieceItem(long target, long item) => ItemValues.Onxxx_ItemID_BOX_ItemIconImg(PriceOf(target).Id);

    [Serves("5517_PIC_PieceItem")]
    static ControlContent Onxxx_5705_PIC_CarvePieceItem(long target, long item) => ItemValues.Onxxx_ItemID_BOX_ItemGradeImg(PriceOf(target).Id);

    [Serves("5517_LBL_PieceItemNum")]
    static string Onxxx_5705_LBL_CarvePieceItemNum(long target, long item) =>
        PriceOf(target).Amount is > 0 and var count ? CSUtils.GetString_Currency(count) : "";

    /// <summary>A tick, or a cross if the player has too little.</summary>
    [Serves("5517_BOX_PieceItemOver")]
    static ControlContent Onxxx_5705_BOX_CarvePieceItemOver(PnxBox mark, long target, long item)
    {
        // Having exactly the price is enough: with 5 asked, 5 gives the tick and 4 the cross.
        // Target 0 has a price of 0 and would get a tick, but the mark is hidden then.
        var price = PriceOf(target);
        mark.Style.Normal.Background = (Player.CountOf(price.Id) < price.Amount ? mark.Style.Active : mark.Style.OnFocused).Background;
        return ControlContent.ShownIf(target > 0);
    }

    [Serves("5705_BOX_CarvePieceItem", "5517_BOX_PieceItemOver", "5517_BOX_PieceItem")]
    static void Over_5705_BOX_CarvePieceItemOver(PnxBox mark, long target, long item) =>
        ItemTooltips.OpenIDItemTooltip(mark, PriceOf(target).Id, PriceOf(target).Amount);

    /// <summary>The bonuses that are drawn again, each on its own line.</summary>
    [Serves("5517_LBL_ChangeItemOption")]
    static string Onxxx_5705_LBL_ChangeItemOption(PnxLabel label, long item) =>
        (CSItemBasicInfo.Instance.GetStringOfitemAbility(label, item, ItemDescType.EID_PLUSVALUE) ?? "").Replace(" / ", "\n").Replace(", ", "\n");

    [Serves("5517_BTN_ChangeAbility")]
    static string Onxxx_5705_BTN_ChangeHorse(PnxButton button) => $"{StableRules.SwapGold(TypeIn(button))}";

    /// <summary>Removes the selected item from the window if it was sold or equipped meanwhile.</summary>
    [OnRecordChanged(_FIN_ITEM_ID)]
    static void RefreshStables()
    {
        // The change doesn't say which item it concerns, so both windows are checked. An item that
        // still exists is laid in again, which also refreshes its values and buttons; a missing
        // one becomes 0, while the wanted item stays.
        foreach (var path in (string[])[StablesPath, WeaversPath])
        {
            if (FindGUIWindow(path) is { } window && LaidIn(path) is var item)
                Update_5705_GRP_ItemSlotInfo(window, WantedIn(window), Player.MyNation?.GetItemByEID(item) is null ? 0 : item);
        }
    }

    /// <summary>
    /// Any name that doesn't begin with 5517 counts as the stables, so a third window would need
    /// its own case here.
    /// </summary>
    public static ItemType TypeIn(PnxControl control) => control.Name.StartsWith("5517", StringComparison.Ordinal) ? ITEMTYPE_Cape : ITEMTYPE_Vehicle;

    /// <summary>The open tab. The weavers have no tab for the pasture.</summary>
    static Work WorkIn(PnxControl control) =>
        (Work)((CurrentTab(control.ParentWindow, Prefix(control) + "GRP_TAB")?.Name[^1] ?? '1') - (TypeIn(control) == ITEMTYPE_Cape ? '0' : '1'));

    /// <summary>
    /// A negative key from the table is turned into 0, the value that the other methods take as
    /// nothing wanted.
    /// </summary>
    public static long WantedIn(PnxWindow window) => Math.Max(0, window.GetSelectedKeyValueInTable(Prefix(window) + "TXT_GainItemList"));

    static PnxControl? Box(PnxWindow? window) => window?.GetControl(Prefix(window) + "GRP_ItemSlotInfo");

    /// <summary>The id of the selected item; 0 for none.</summary>
    static long LaidIn(string path) => Box(FindGUIWindow(path))?.VarKeyValue ?? 0;

    /// <summary>Whether no item is selected, or it no longer exists. The player may have selected another one since his request.</summary>
    public static bool IsFree(string path) => Player.MyNation?.GetItemByEID(LaidIn(path)) is null;

    /// <summary>
    /// The way for a button to find its item: the key of the left box in its own window, looked up
    /// anew in the player's record. The result is null if nothing is selected or the item is gone.
    /// </summary>
    public static ItemComponent? ItemIn(PnxControl control) => Player.MyNation?.GetItemByEID(Box(control.ParentWindow)?.VarKeyValue ?? 0);

    /// <summary>The ids of the player's items that can be used on the open tab.</summary>
    static List<long> OwnFor(PnxControl control, long wanted) => Player.MyNation is not { } nation ? [] : WorkIn(control) switch
    {
        Work.Pasture => nation.GetList_GainItem(TypeIn(control), 0, isMultGrade: true),
        Work.TradeUp => nation.GetList_MaterialItem(Data.GetList_MaterialItem(TypeIn(control), wanted)),
        _ => nation.GetList_GainItem(TypeIn(control), ItemGradeGlobalInfo.ItemGradeGI_Mix, isMultGrade: false),
    };

    /// <summary>
    /// Only the first good of the yield is used. A kind below 1 or an empty yield gives a default
    /// Good with id and amount 0, which callers take as nothing.
    /// </summary>
    public static Good LeftOf(long kind) => kind < 1 ? default : StableRules.Yield(Data.Tables, kind).All.FirstOrDefault();

    /// <summary>
    /// Works like LeftOf, but takes the item to be gained, not the one given away.
    /// </summary>
    public static Good PriceOf(long target) => target < 1 ? default : StableRules.PriceOf(Data.Tables, target).All.FirstOrDefault();

    /// <summary>Enlarges the list of the player's items on tabs without the upper list.</summary>
    static void MakeRoom(PnxWindow window)
    {
        // On the TradeUp tab the player's list begins lower, at 120 before scaling, to leave room
        // for the upper list. On the other tabs it begins at the top.
        var top = WorkIn(window) == Work.TradeUp ? 120 : 0;
        if (window.GetControl(Prefix(window) + "GRP_DecomposeList") is not { } own
            || window.GetControl(Prefix(window) + "TXT_MaterialItemList") is not { } list)
            return;
        // The position must be set before the sizes, since both read the new Rect.Y. The lower
        // edge stays in place: if the group first lay from 120 to 520 and moves to 0, it becomes
        // 520 high and the list inside grows by 120. Measuring from InitRect keeps repeated tab
        // changes from adding up.
        own.ForceSetPosition(own.Rect.X, MainScreenController.Instance.GetYLength(top));
        own.ForceSetSize(own.Rect.Width, own.InitRect.Bottom - own.Rect.Y);
        list.ForceSetSize(list.Rect.Width, list.InitRect.Height + own.InitRect.Y - own.Rect.Y);
    }
}
