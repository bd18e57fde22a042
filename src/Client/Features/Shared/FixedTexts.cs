using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Texts that several controls share, whatever their window is about.</summary>
sealed class FixedTexts : WindowCode<FixedTexts>
{
    /// <summary>Keeps the text of the table of texts away.</summary>
    [Serves(
        "5344_LBL_UseState", "5523_LST_DunRankList$4", "5527_LBL_GainExpConts", "5527_LST_ChartList$8",
        "5580_LST_MyGWarInfoList$8", "5581_LST_ChartList$6", "5582_LST_ChartList$6")]
    static string Onxxx_NoData_DescIsNull() => "";

    /// <summary>For what nobody knows yet.</summary>
    static string Onxxx_NoData_DescIsQuestionMark() => "???";

    /// <summary>The buttons that look into another lord's formation, and what they open.</summary>
    [Serves("5290_BTN_Spy", "5324_BTN_Spy", "5346_BTN_Spy", "5540_BTN_Spy", "5601_BTN_Spy", "5606_LBL_Title")]
    public static string? Onxxx_Zembo() => Text(3901078);
}
