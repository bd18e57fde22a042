using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Texts that are the same in several controls, whatever their key is.</summary>
sealed class FixedTexts : WindowCode<FixedTexts>
{
    /// <summary>Without this method the controls would show their text from the table.</summary>
    [Serves(
        "5344_LBL_UseState", "5523_LST_DunRankList$4", "5527_LBL_GainExpConts", "5527_LST_ChartList$8",
        "5580_LST_MyGWarInfoList$8", "5581_LST_ChartList$6", "5582_LST_ChartList$6")]
    static string Onxxx_NoData_DescIsNull() => "";

    /// <summary>The text for unknown values.</summary>
    static string Onxxx_NoData_DescIsQuestionMark() => "???";

    /// <summary>The buttons that show another player's formation, and the title of the window that they open.</summary>
    [Serves("5290_BTN_Spy", "5324_BTN_Spy", "5346_BTN_Spy", "5540_BTN_Spy", "5601_BTN_Spy", "5606_LBL_Title")]
    public static string? Onxxx_Zembo() => Text(3901078);
}
