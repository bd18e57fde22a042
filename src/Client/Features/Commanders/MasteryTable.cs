using Larkon.Client;

namespace ZPGUIManager;

/// <summary>The mastery that commanders can teach, by their stars and their own mastery (6005).</summary>
sealed class MasteryTable : WindowCode<MasteryTable>
{
    static void Over_5361_BOX_Question5(PnxBox question) =>
        Gui.AddFixedTooltip(question, GUIPath("GUI/CompulsoryGUI/TooltipUI/6005_TLT_CMDReinforceInfo"), 0, 0);

    static RowKeys Rows_6005_TXT_Experience() => new([1, 2, 3, 4, 5, 6, 7, 8, 9, 10]);

    [Serves("6005_LBL_Column2..7")]
    static string Onxxx_6005_LBL_Column1(PnxLabel label) => $"{label.Name[^1] - '1'}";

    static string Onxxx_6005_LBL_Grade(long stars) => $"{stars}{Text(3900079)}";

    /// <summary>A cell of the table. The first column is for commanders without mastery.</summary>
    [Serves("6005_LBL_Mastery2..7")]
    static string Onxxx_6005_LBL_Mastery1(PnxLabel label, long stars) =>
        CSUtils.GetString_Currency(Data.GetCSVIntData("CMDProvide", $"CMDPRV_REQ_{stars}", label.Name[^1] - '0'));
}
