/*
 * Builds the tooltip that shows what a dungeon can give. One label joins the fixed rewards into a
 * text, while a table lists four amounts followed by the items of the cards. The table's rows
 * carry only a number, so the cell methods use the row's place to tell an amount from an item id.
 * During the event, IsFeast switches the columns that are read from the table of dungeons.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.DungeonWindows;

namespace ZPGUIManager;

/// <summary>The possible rewards of a dungeon: what everybody gets, and what the cards can contain.</summary>
sealed class RewardTooltip : WindowCode<RewardTooltip>
{
    /// <summary>
    /// The index here is the row in the table, and the cell methods look up name and picture by it.
    /// A new entry shifts the items down by itself, because they start at Amounts.Length.
    /// </summary>
    static readonly (string Column, long Var)[] Amounts =
    [
        ("DG_DROP_FAME", _FIN_PC_FAME), ("DG_DROP_FOOD", _FIN_PC_FOOD), ("DG_DROP_ORDER", _FIN_PC_ORDER), ("DG_DROP_SILVER", _FIN_PC_SILVER),
    ];

    /// <summary>Whether the event with more rewards is on.</summary>
    public static bool IsFeast => GlobalInfo.Instance.GetVarValue(_FIN_GLO_DUNGEON_DROPEVENT) == 1;

    public static void Open_5341_TLT_DunCompensationInfo(PnxControl source, long dungeon)
    {
        // Rooms that are no longer known yield dungeon 0, for which no tooltip opens.
        if (dungeon > 0)
            Gui.AddTooltip(source, GUIPath("GUI/ToolTips/5341_TLT_DunCompensationInfo"), 0, dungeon);
    }

    static string Onxxx_5341_LBL_Title(long dungeon) => $"{Data.GetKoreanName("Dungeon", "DG_NAME", dungeon)} ({Text(3900655)})";

    static string Onxxx_5341_LBL_BasicGem(long dungeon)
    {
        // Rewards of 0 are left out, so a dungeon without fixed rewards gives an empty text.
        List<string> parts = [];
        if (Cell("DG_RETURN_JEWEL", dungeon) is > 0 and var gems)
            parts.Add($"{NameOf(GameConstants.CONST_REQGEM_ITEMID)}: {gems}");
        if (Cell("DG_RETURN_SILVER", dungeon) is > 0 and var silver)
            parts.Add($"{Text(GoodsLook.NameOf(_FIN_PC_SILVER))}: {CSUtils.GetString_Currency(silver)}");
        // Each pair forms two column names: DG_ and 01 give DG_RETURN_ITEM_01 and
        // DG_RETURN_ITEM_COUNT_01. The event adds a third pair from the DGE_ columns.
        foreach (var (column, of) in IsFeast ? [("DG_", "01"), ("DG_", "02"), ("DGE_", "01")] : ((string, string)[])[("DG_", "01"), ("DG_", "02")])
        {
            // An item is listed only if both its id and its count are above 0.
            if ((Cell($"{column}RETURN_ITEM_{of}", dungeon), Cell($"{column}RETURN_ITEM_COUNT_{of}", dungeon)) is ( > 0 and var item, > 0 and var count))
                parts.Add($"{NameOf(item)}: {count}");
        }
        return string.Join(GlobalConfig.Instance.IsMobile ? "\n\n" : " / ", parts);
    }

    /// <summary>Lists the rewards of a dungeon: amounts in the first four rows, items in the others.</summary>
    static void Rows_5341_TXT_AddComepnItem(PnxTextureTable table, long dungeon)
    {
        table.InitDataWithoutDelete();
        // Amounts of 0 keep their row too. Skipping one would move the items into the first four
        // places, where they would be taken for amounts.
        foreach (var (place, column) in Amounts.Index())
            table.AddData(place, null, Cell(column.Column, dungeon));
        foreach (var (place, item) in GetDunCompenItemList(dungeon).Index())
            table.AddData(Amounts.Length + place, null, item);
        table.ReMakeTable();
    }

    /// <summary>
    /// In places 0 to 3 the number is an amount, not an item id, so it must not be looked up in the
    /// table of items. Place 4 is the first item.
    /// </summary>
    static ControlContent Onxxx_5341_BOX_InItem(long item, int place) =>
        ControlContent.Picture(place < Amounts.Length ? GoodsLook.PictureOf(Amounts[place].Var) : Data.GetStringData("Item", "ITEM_ICON", item));

    /// <summary>
    /// Amounts have no grade, so their background stays empty.
    /// </summary>
    static ControlContent Onxxx_5341_BOX_InItemGrade(long item, int place) =>
        ControlContent.Picture(place < Amounts.Length ? ControlContent.NoPicture : ItemSymbolicManager.Instance.GetItemGradeBgPath(item));

    static string? Onxxx_5341_LBL_InItemName(long item, int place) => place < Amounts.Length ? Text(GoodsLook.NameOf(Amounts[place].Var)) : NameOf(item);

    /// <summary>The ids of the items that the cards can contain, without duplicates.</summary>
    static List<long> GetDunCompenItemList(long dungeon) =>
    [
        .. Enumerable.Range(1, 5).Select(number => Cell($"{(IsFeast ? "DGE" : "DG")}_DROPITEM_{number}", dungeon)).Where(item => item > 0).Distinct(),
        .. IsFeast && Cell("DGE_RETURN_ITEM_01", dungeon) is > 0 and var gift ? (long[])[gift] : [],
    ];

    static string? NameOf(long item) => Data.GetKoreanName("Item", "ITEM_NAME", item);
}
