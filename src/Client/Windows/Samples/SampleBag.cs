/*
 * Runs a window with two item tables, the bag and the chest, whose cells hold item ids, with 0 for
 * an empty cell. The bag is filled from the Item table, and the cell methods turn an id into
 * pictures and a level. One set of handlers serves both tables, so each works on the table it is
 * given and finds the other by name. Changes go into the tables' data first and show after a
 * refresh.
 */
using Larkon.Client;
using static ZPGUIManager.SampleChoices;

namespace ZPGUIManager;

/// <summary>Sample: tables with icons, all kinds of selection, and dragging between two tables.</summary>
sealed class SampleBag : WindowCode<SampleBag>
{
    static string BagPath => "GUI/Samples/9003_WIN_Bag";

    static void Onxxx_9003_DDL_Mode(PnxDropDownList list) => Offer(list, "chooses one", "turns it over", "adds to the rest", "does nothing");

    static void Changed_9003_DDL_Mode(PnxDropDownList list)
    {
        if (FindControl<PnxTextureTable>(BagPath, "9003_TXT_Bag") is not { } bag)
            return;
        // Clears what was selected under the old mode, so that it doesn't outlast the switch.
        bag.DeSelectItemAll();
        bag.SelectionMode = list.GetSelectedKeyLong() switch
        {
            0 => SelectionMode.Toggle,
            1 => SelectionMode.ONE,
            2 => SelectionMode.MULTIPLE,
            _ => SelectionMode.NONE,
        };
    }

    static void Rows_9003_TXT_Bag(PnxTextureTable bag)
    {
        bag.InitDataWithoutDelete();
        var items = CSVDataParser.Instance.GetCSVTable("Item")?.tablekeyList.Select(long.Parse).ToArray() ?? [];
        // Fills at most 23 cells but skips 4, 13 and 22, so that there are gaps to drop into. The
        // step of 17 spreads the choice over the item table, and the remainder keeps it in range.
        for (var i = 0; i < 23 && i < items.Length; i++)
        {
            if (i % 9 != 4)
                bag.AddData(i, null, items[i * 17 % items.Length]);
        }
        bag.ReMakeTable();
    }

    /// <summary>
    /// Grades below 10 would give 0, so they are raised to cell-1.
    /// </summary>
    static ControlContent Onxxx_9003_PIC_Grade(long item) =>
        ControlContent.Picture($"skin/cell-{Math.Max(1, CSVDataParser.Instance.GetCSVIntData("Item", "ITEM_GRADE", item) / 10)}");

    static ControlContent Onxxx_9003_PIC_Item(long item) => ControlContent.Picture(IconOf(item));

    /// <summary>
    /// Item 1501 leaves 1 and shows "+3"; multiples of 4 show nothing.
    /// </summary>
    static string Onxxx_9003_LBL_Level(long item) => item % 4 == 0 ? "" : $"+{item % 4 * 3}";

    [Serves("9003_TXT_Chest")]
    static void Clicked_9003_TXT_Bag(PnxTextureTable table, long item)
    {
        var name = StringManager.Instance.GetStringFromCSVTable("Item", "ITEM_NAME", item);
        table.ParentWindow?.GetControl("9003_LBL_Chosen")?.Text = table.GetSelectedItemList().Count > 1 ? $"{name}, and more" : name ?? "";
    }

    /// <summary>Swaps the dropped item with the one below it.</summary>
    [Serves("9003_TXT_Chest")]
    static void Dropped_9003_TXT_Bag(PnxTextureTable table, long item, int index)
    {
        // Only a filled cell that was dragged from a table can be swapped.
        if (Cargo.Current is not { Source: PnxTextureTable from } cargo || cargo.Data.KeyValue == 0)
            return;
        // The item below goes back to the cell where the drag began. If the target was empty, its
        // 0 marks that cell as empty, which makes the swap a plain move.
        from.AddData(cargo.Index, IconOf(item), item, isHavingData: item != 0);
        table.AddData(index, IconOf(cargo.Data.KeyValue), cargo.Data.KeyValue);
        from.Refresh();
        table.Refresh();
    }

    /// <summary>Moves an item to the first free cell of the other table.</summary>
    [Serves("9003_TXT_Chest")]
    static void DoubleClicked_9003_TXT_Bag(PnxTextureTable table, long item, int index)
    {
        var other = table.ParentWindow?.GetControlByType<PnxTextureTable>(table.Name == "9003_TXT_Bag" ? "9003_TXT_Chest" : "9003_TXT_Bag");
        // The item leaves its own table only after the other one has accepted it, so it isn't lost
        // when that table is missing or has no room.
        if (other?.AddDataAnywhere(IconOf(item), other.IntKeyVarName, item) != true)
            return;
        table.Data.ResetData(index, 0);
        table.Refresh();
    }

    [Serves("9003_TXT_Chest")]
    static void Over_9003_TXT_Bag(PnxTextureTable table, long item) => ItemTooltips.OpenIDItemTooltip(table, item);

    static void ButtonClicked_9003_BTN_Pack(PnxButton button) => DeleteGUIObject(button.ParentWindow);

    static string? IconOf(long item) => CSVDataParser.Instance.GetCSVData("Item", "ITEM_ICON", item);
}
