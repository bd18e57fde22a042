/*
 * Lets the player choose a piece of gear, shows what taking it apart yields, and asks before the
 * job is sent. Open_5596_WIN_AgitDecompose puts the place in the window's var, and
 * OnDropUpdate_5596_GRP_DecomposeInfo carries it on to the groups together with the selected
 * piece. One group has the piece's id as its key, the other its kind, from which the handlers for
 * goods, experience and time work out their texts. When the player's items change, the lists are
 * refreshed and a vanished piece empties the window.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GUILD_AGITBLDG;
using static Larkon.Shared.JOB_TYPE;

namespace ZPGUIManager;

/// <summary>The window for taking apart a piece of gear, with what the player gets for it. The window's var is the place in the workshop.</summary>
sealed class TakeApartWindow : WindowCode<TakeApartWindow>
{
    const long NothingThere = 5596903;

    static HouseJobRules Jobs => HouseBuildings.Jobs;

    public static string Path => GUIPath("GUI/UIGuildAgit/5596_WIN_AgitDecompose");

    /// <summary>
    /// Built anew at each read, so it follows the player's items without a refresh of its own. It
    /// is empty while there is no nation.
    /// </summary>
    static long[] GearToTakeApart =>
        [.. (Player.MyNation?.Items ?? []).Where(item => Jobs.CanTakeApart(item.ID))
            .OrderBy(item => item.Index).Select(item => item.EID)];

    public static void Open_5596_WIN_AgitDecompose(long place)
    {
        if (AddGUIObject(Path, place) is not { } window)
            return;
        // Nothing is selected in a window just opened, so both buttons start disabled. Each is
        // enabled by its own step: a click in the list for Select, a laid piece for Decompose.
        window.SetEnableControl<PnxButton>("5596_BTN_Decompose", false);
        window.SetEnableControl<PnxButton>("5596_BTN_Select", false);
    }

    /// <summary>Returns to the workshop.</summary>
    static void ButtonClicked_5596_BTN_End()
    {
        DeleteGUIObject(Path);
        HouseBuildings.RequestStatusGuildAgit(GUILDAGIT_CRAFT_BLDG, 0);
    }

    static IReadOnlyList<long> Rows_5596_TXT_MaterialItemList() => GearToTakeApart;

    static ControlContent Onxxx_5596_LBL_NothingToTakeApart() => GearToTakeApart.Length > 0 ? ControlContent.Nothing : Text(NothingThere);

    static IReadOnlyList<long> Rows_5596_TXT_PieceItemList() =>
        [.. (Player.MyNation?.Items ?? []).Where(item =>
        CSItemBasicInfo.Instance.IsMatiralOfMakingItem(item.ID)).OrderBy(item => item.ID).Select(item => item.EID)];

    /// <summary>
    /// This only allows the Select button. The piece isn't laid in the box before a double click,
    /// that button or a drop.
    /// </summary>
    static void Clicked_5596_TXT_MaterialItemList(PnxTextureTable list, long item) =>
        list.ParentWindow?.SetEnableControl<PnxButton>("5596_BTN_Select", item > 0);

    static void DoubleClicked_5596_TXT_MaterialItemList(PnxTextureTable list, long item) =>
        OnDropUpdate_5596_GRP_DecomposeInfo(list.ParentWindow, item);

    static void ButtonClicked_5596_BTN_Select(PnxButton button) =>
        OnDropUpdate_5596_GRP_DecomposeInfo(button.ParentWindow, button.ParentWindow?.GetSelectedKeyValueInTable("5596_TXT_MaterialItemList") ?? 0);

    static bool Takes_5596_BOX_SlotItem() => Cargo.Current?.Source.Name == "5596_TXT_MaterialItemList";

    static void Dropped_5596_BOX_SlotItem(PnxBox place)
    {
        if (Cargo.Current is { Source.Name: "5596_TXT_MaterialItemList", Data.KeyValue: var item })
            OnDropUpdate_5596_GRP_DecomposeInfo(place.ParentWindow, item);
    }

    static void Over_5596_BOX_SlotItem(PnxBox place, long item) => ItemTooltips.OpenEIDItemTooltip(place, item);

    /// <summary>Selects the piece to take apart.</summary>
    static void OnDropUpdate_5596_GRP_DecomposeInfo(PnxWindow? window, long item)
    {
        // An id of 0 or of a piece that is gone ends here and leaves the earlier selection as it
        // was.
        if (window is null || Player.MyNation?.GetItemByEID(item) is not { } found)
            return;
        // The two groups get different keys: the piece's id, by which it is taken apart, and its
        // kind, on which the gains depend. The place is passed each time so that the button still
        // has it.
        UpdateContentsGroup(window, "5596_GRP_ItemSlotInfo", window.VarKeyName, item);
        UpdateContentsGroup(window, "5596_GRP_ItemInfo", window.VarKeyName, found.ID);
        window.SetEnableControl<PnxButton>("5596_BTN_Decompose", true);
    }

    static ControlContent Onxxx_5596_BOX_GainItem(long kind) => ItemValues.Onxxx_ItemID_BOX_ItemIconImg(LeftOf(kind).Id);

    static ControlContent Onxxx_5596_PIC_GainItem(long kind) => ItemValues.Onxxx_ItemID_BOX_ItemGradeImg(LeftOf(kind).Id);

    static string Onxxx_5596_LBL_GainItemNum(long kind) => kind < 1 ? "" : $"{LeftOf(kind).Amount}";

    static void Over_5596_BOX_GainItem(PnxBox box, long kind) => ItemTooltips.OpenIDItemTooltip(box, LeftOf(kind).Id);

    static ControlContent Onxxx_5596_PIC_GainExp(long kind) => ControlContent.Picture(kind < 1 ? null : "CompulsoryImg/Icon/Icon_64_Exp");

    static string Onxxx_5596_LBL_GainExpNum(long kind) => kind < 1 ? "" : $"{GainsFrom(kind).Kept}";

    static string Onxxx_5596_LBL_RemainTimeConts(long kind) =>
        kind < 1 ? "" : CSUtils.GetTimeStr(Jobs.TimeFor(JOBTYPE_GUILDBLDG_DECOMPOSE1, kind));

    /// <summary>Asks before an item is taken apart. The button's var is the place in the workshop, its key the selected item.</summary>
    static void ButtonClicked_5596_BTN_Decompose(long place, long item)
    {
        // Looked up again, because the piece may have gone since it was selected.
        if (Player.MyNation?.GetItemByEID(item) is not { ID: var kind } piece)
            return;
        // The place is added to the first job type: place 0 gives JOBTYPE_GUILDBLDG_DECOMPOSE1
        // itself, place 2 the value two above it. The job types of the places must therefore
        // follow one another. The cast drops part minutes, so 90 seconds are shown as 1.
        MsgSystem.Ask(
            BagSale.IsImproved(piece) ? "GASYS_DECOMPOSE_STEPS_LOST" : "GASYS_DECOMPOSE_GACRAFT", [(long)JOBTYPE_GUILDBLDG_DECOMPOSE1 + place, item, 0],
            LeftOf(kind).Id, LeftOf(kind).Amount, GainsFrom(kind).Kept, (long)Jobs.TimeFor(JOBTYPE_GUILDBLDG_DECOMPOSE1, kind).TotalMinutes, kind);
    }

    /// <summary>Removes the selected piece from the window if it was sold or equipped meanwhile.</summary>
    [OnRecordChanged(_FIN_ITEM_ID)]
    static void Update_5596_WIN_AgitDecompose()
    {
        if (FindGUIWindow(Path) is not { } window)
            return;
        UpdateContentsGroup(window, "5596_GRP_Yours", window.VarKeyName);
        // The lists are refreshed in any case, but the window is opened again only if the selected
        // piece is gone. That uses the same place and disables both buttons.
        if (window.GetControl("5596_BOX_SlotItem") is { VarKeyValue: > 0 and var item } && Player.MyNation?.GetItemByEID(item) is null)
            Open_5596_WIN_AgitDecompose(window.VarKeyName);
    }

    /// <summary>
    /// Reckons with the first job type whatever the place, so the gains shown are the same for each
    /// place.
    /// </summary>
    static JobGains GainsFrom(long kind) => Jobs.GainsOf(JOBTYPE_GUILDBLDG_DECOMPOSE1, 0, kind, isBlessed: false);

    /// <summary>
    /// Kinds below 1 must be caught first, as they stand for no selection. For other kinds the
    /// gains must hold at least one good, since All[0] throws on an empty list.
    /// </summary>
    static Good LeftOf(long kind) => kind < 1 ? default : GainsFrom(kind).Own.All[0];
}
