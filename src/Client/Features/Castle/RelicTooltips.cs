/*
 * Gives the texts and pictures for the tooltips of a relic piece and of a set, and for some
 * controls of the relic window. Nothing is kept here: a method gets the ID of a piece or set as
 * its key and reads the tables, and only the held count comes from the player's nation, through
 * RelicWindow.Held.
 */
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>The tooltips of relics and of sets.</summary>
sealed class RelicTooltips : WindowCode<RelicTooltips>
{
    [Serves("5421_LBL_HalidomName")]
    static string? Onxxx_5333_LBL_HalidomName(PnxLabel label, long piece)
    {
        label.Style.Normal.TextColor = CSItemBasicInfo.Instance.GetItemGradeColor(GradeOf(piece));
        return Data.GetKoreanName("Halidom", "HALIDOM_NAME", piece);
    }

    static string Onxxx_5333_LBL_Grade(PnxLabel label, long piece)
    {
        label.Style.Normal.TextColor = CSItemBasicInfo.Instance.GetItemGradeColor(GradeOf(piece));
        return $"[{ItemSymbolicManager.Instance.GetStrGradeName(GradeOf(piece))}]";
    }

    static ControlContent Onxxx_5333_PIC_Item(long piece) => ControlContent.Picture(Data.GetStringData("Halidom", "HALIDOM_ICON", piece));

    [Serves("5421_LBL_HalidomCount")]
    static string Onxxx_5333_LBL_HaliCountConts(long piece) => $"{RelicWindow.Held(piece)}";

    static ControlContent Onxxx_5421_BOX_ReturnItem(long set) => ItemValues.Onxxx_ItemID_BOX_ItemIconImg(UsualReward(set));

    static string Onxxx_5380_LBL_ReturnItem(PnxLabel label, long set) => ItemValues.Onxxx_ItemID_LBL_ItemName(label, UsualReward(set));

    /// <summary>The more likely reward for a complete set.</summary>
    static long UsualReward(long set) => Data.GetCSVIntData("HalidomSet", "HALISET_RETURN_ITEM1", set);

    /// <summary>
    /// Both the colors and the name of the grade come from here, so they agree.
    /// </summary>
    static long GradeOf(long piece) => Data.GetCSVIntData("Halidom", "HALIDOM_GRADE", piece);
}
