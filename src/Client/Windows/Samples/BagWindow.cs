/*
 * Supplies the cells of an item table: the first 30 keys of the Item table become the rows, and
 * from each key come its background, icon and count.
 */
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Icons that can be chosen and carried to other places.</summary>
public sealed partial class GUIManager
{
    static IReadOnlyList<long> Rows_9003_TXT_Bag() => [.. CSVDataParser.Instance.GetCSVTable("Item")!.tablekeyList.Take(30).Select(long.Parse)];

    /// <summary>
    /// The integer division groups ten grades per picture: 35 gives cell-3.
    /// </summary>
    static ControlContent Onxxx_9003_PIC_Grade(long item) =>
        ControlContent.Picture($"skin/cell-{CSVDataParser.Instance.GetCSVIntData("Item", "ITEM_GRADE", item) / 10}");

    static ControlContent Onxxx_9003_PIC_Item(long item) =>
        ControlContent.Picture(CSVDataParser.Instance.GetCSVData("Item", "ITEM_ICON", item));

    static string Onxxx_9003_LBL_Count(long item) => $"+{item % 10}";
}
