/*
 * Fills two tooltips that open from question marks in the cellar window. Each Over method names
 * the layout to open, and the handlers that carry the layout's number supply its contents. The
 * floor passed to the first tooltip comes back as the argument of its handlers, which look up
 * title and items in "TroopsPosition". The second needs no key, because its list comes from the
 * guild's data.
 */
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>The tooltips of the cellars: the rewards of a floor (5392), and the members who have been deepest (5393).</summary>
sealed class CellarTooltips : WindowCode<CellarTooltips>
{
    static void Over_5510_BOX_CompensationQ(PnxBox question, long floor) =>
        Gui.AddTooltip(question, GUIPath("GUI/ToolTips/5392_TLT_GDunCompensInfo"), 0, floor);

    static string Onxxx_5392_LBL_Title(long floor) => $"{Data.GetKoreanName("TroopsPosition", "TPOS_STRING", floor)} ({Text(3900655)})";

    [Serves("5392_PIC_Item_02_Icon", "5392_PIC_Item_03_Icon")]
    static ControlContent Onxxx_5392_PIC_Item_01_Icon(PnxControl picture, long floor) =>
        FindIn(floor, picture) is > 0 and var item ? ItemValues.Onxxx_ItemID_BOX_ItemIconImg(item) : ControlContent.Nothing;

    [Serves("5392_PIC_Item_02_Grade", "5392_PIC_Item_03_Grade")]
    static ControlContent Onxxx_5392_PIC_Item_01_Grade(PnxControl picture, long floor) =>
        FindIn(floor, picture) is > 0 and var item ? ItemValues.Onxxx_ItemID_BOX_ItemGradeImg(item) : ControlContent.Nothing;

    [Serves("5392_LBL_Item_02", "5392_LBL_Item_03")]
    static ControlContent Onxxx_5392_LBL_Item_01(PnxControl label, long floor) =>
        FindIn(floor, label) is > 0 and var item ? Data.GetKoreanName("Item", "ITEM_NAME", item) : ControlContent.Nothing;

    static void Over_5510_BOX_GDunBuffQ(PnxBox question) => Gui.AddTooltip(question, GUIPath("GUI/ToolTips/5393_TLT_GDunBuffInfo"), 0, 0);

    static string Onxxx_5393_LBL_Desc_03()
    {
        var top = Guilds.GetGuildDungeonTopMemberList() ?? [];
        // The list is flat: a player's id, then the number of floors he has won. A trailing id
        // without a number, or a number of 0, gives a line without a floor. For 8 wins the floor
        // named is PositionOf(7), since floors count from 0.
        return string.Join("{N}", top.Chunk(2)
            .Select((one, place) => $"{(place + 1 + Text(3900670)).Trim()}: {TypedText.Quote(CSUsersInfo.Instance.GetPlayerName(one[0]) ?? "")}"
            + (one is [_, > 0 and var won] ? $" ({CellarWindow.NameOf(CellarRules.PositionOf(won - 1))})" : "")));
    }

    /// <summary>The id of one of the three items that can be found on a floor. The control's name contains its number.</summary>
    static long FindIn(long floor, PnxControl control)
    {
        // From "5392_PIC_Item_02_Icon" this takes the '2' behind "Item_0" and reads column
        // TPOS_DROPITEM_2. Only one digit is read, and a control served here must have "Item_0" in
        // its name.
        const string before = "Item_0";
        var number = control.Name[control.Name.IndexOf(before, StringComparison.Ordinal) + before.Length];
        return Data.GetCSVIntData("TroopsPosition", $"TPOS_DROPITEM_{number}", floor);
    }
}
