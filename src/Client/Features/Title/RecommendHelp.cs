/*
 * Supplies the help for the sponsors' window: a tooltip with a title and up to four lines, plus
 * labels of the window itself that reuse the same texts. Pointing at a question mark turns the
 * control's name into a subject, whose number goes to the tooltip as its key. The tooltip's labels
 * receive that key as kind, and RecommendText picks the row and line of the table for it.
 */
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>The subjects that the question marks in the sponsors' window explain.</summary>
public enum ReCommendTooltipType { CompenIntrod = 1, CompensRecomm, Introduction, RecommUser }

sealed class RecommendHelp : WindowCode<RecommendHelp>
{
    /// <summary>The text ids for each subject: a title and four lines, 0 for none. The last row is for players who have a sponsor.</summary>
    static readonly long[][] RecommendTexts =
    [
        [3900733, 3900734, 3900735, 3900736, 3900737],
        [3900729, 3900730, 3900731, 3900732, 0],
        [3900738, 3900739, 3900740, 3900741, 3900742],
        [3900747, 3900748, 3900749, 3900737, 0],
        [3900743, 3900744, 3900745, 3900746, 0],
    ];

    static string Path => GUIPath("GUI/CompulsoryGUI/TooltipUI/5355_TLT_RecommendDesc");

    static string? Onxxx_5355_LBL_Title(long kind) => RecommendText(kind, 0);

    static string? Onxxx_5355_LBL_FirstTitle(long kind) => RecommendText(kind, 1);

    static string? Onxxx_5355_LBL_FirstDesc1(long kind) => RecommendText(kind, 2);

    static string? Onxxx_5355_LBL_FirstDesc2(long kind) => RecommendText(kind, 3);

    static string? Onxxx_5355_LBL_FirstDesc3(long kind) => RecommendText(kind, 4);

    static string? Onxxx_5593_LBL_CompenIntrod() => RecommendText((long)ReCommendTooltipType.CompenIntrod, 0);

    static string? Onxxx_5593_LBL_CompensRecomm() => RecommendText((long)ReCommendTooltipType.CompensRecomm, 0);

    static string? Onxxx_5593_LBL_Introduction() => RecommendText((long)ReCommendTooltipType.Introduction, 0);

    static string? Onxxx_5593_LBL_RecommUser() => RecommendText((long)ReCommendTooltipType.RecommUser, 0);

    /// <summary>
    /// Without a sponsor this is 3900740, from the third row; with one, the last row answers
    /// instead and gives 3900745.
    /// </summary>
    static string? Onxxx_5593_LBL_IntrodPossible() => RecommendText((long)ReCommendTooltipType.Introduction, 2);

    static string? Onxxx_5593_LBL_IntrodImPossible() => RecommendText((long)ReCommendTooltipType.Introduction, 4);

    /// <summary>
    /// One handler serves four question marks. The three named here are told apart by control name,
    /// and the fourth, whose name is in the method's own, takes the default case.
    /// </summary>
    [Serves("5593_BOX_CompensRecommQ", "5593_BOX_IntroductionQ", "5593_BOX_RecommUserQ")]
    static void Over_5593_BOX_CompenIntrodQ(PnxBox questionMark) => Gui.AddTooltip(questionMark, Path, 0, (long)(questionMark.Name switch
    {
        "5593_BOX_CompensRecommQ" => ReCommendTooltipType.CompensRecomm,
        "5593_BOX_IntroductionQ" => ReCommendTooltipType.Introduction,
        "5593_BOX_RecommUserQ" => ReCommendTooltipType.RecommUser,
        _ => ReCommendTooltipType.CompenIntrod,
    }));

    static string? RecommendText(long kind, int line)
    {
        // Kinds start at 1, so row kind - 1 needs this check. It also keeps 5 from reaching the
        // last row, which is chosen by the sponsor and not by its number.
        if (kind is < (long)ReCommendTooltipType.CompenIntrod or > (long)ReCommendTooltipType.RecommUser)
            return null;
        var texts = kind == (long)ReCommendTooltipType.Introduction && RecommendWindow.Sponsor >= 1 ? RecommendTexts[^1] : RecommendTexts[kind - 1];
        // A 0 in the table gives an empty line without a lookup; other texts are built with the
        // player's account as their argument.
        return texts[line] == 0 ? "" : StringManager.Instance.MakeString(Text(texts[line]), [Player.AID]);
    }
}
