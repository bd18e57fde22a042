/*
 * Shows how near a grade is to a certain merge, reading counters that are kept among the player's
 * amounts. MergeRules.FailuresOf names the counter of a grade, or 0 if it has none. Merging asks
 * IsReady before it promises a better commander.
 */
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Counts the merges of each grade without a better commander. After five of them, the next merge succeeds.</summary>
sealed class MergeLuck : WindowCode<MergeLuck>
{
    static void Over_5554_BOX_MixQuestion(PnxBox question) => Gui.AddFixedTooltip(question, GUIPath("GUI/ToolTips/5337_TLT_CmdMixBufInfo"), 0, 0);

    static string Onxxx_5554_LBL_MixBuffGrade() =>
        CSCMDBasicInfo.Instance.GetCMDGrade(Merging.Instance.MergingOne) is > 0 and var grade ? grade + Text(3900079) : "";

    static void Onxxx_5554_GAU_CurMixBuff(PnxGauge gauge) => Show(gauge, CSCMDBasicInfo.Instance.GetCMDGrade(Merging.Instance.MergingOne));

    /// <summary>
    /// The last digit of the control's name is the grade, so 5554_GAU_MixBuff6 shows grade 6;
    /// renaming a control changes what it shows.
    /// </summary>
    [Serves("5554_GAU_MixBuff5..8")]
    static void Onxxx_5554_GAU_MixBuff4(PnxGauge gauge) => Show(gauge, gauge.Name[^1] - '0');

    [Serves("5554_LBL_MixBuff5..8")]
    static string Onxxx_5554_LBL_MixBuff4(PnxLabel label) => label.Name[^1] + Text(3900079);

    public static bool IsReady(long grade) =>
        MergeRules.FailuresOf(grade) is not 0 and var count && Player.Amount(count) >= MergeRules.FailuresForLuck;

    static void Show(PnxGauge gauge, long grade)
    {
        gauge.Max_Value = MergeRules.FailuresForLuck;
        // A grade without a counter shows an empty gauge.
        gauge.CurrentValue = MergeRules.FailuresOf(grade) is not 0 and var count ? Player.Amount(count) : 0;
    }
}
