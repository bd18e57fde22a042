using Larkon.Client;

namespace ZPGUIManager;

/// <summary>The help of windows, shown at their question marks: a title and a page of text (5403). The tooltip's var is the page.</summary>
sealed class HelpPages : WindowCode<HelpPages>
{
    const long Handbooks = 1;

    /// <summary>An empty line.</summary>
    const long Gap = 0;

    /// <summary>The line about the end of the feuds. It is replaced by the date, once the server has sent it.</summary>
    const long EndOfFeuds = 3901027;

    static readonly Dictionary<string, long> PageBehind = new()
    {
        ["5402_BOX_Question"] = Handbooks,
        ["5518_BOX_RankQuestion"] = 2,
        ["5405_BOX_Question"] = 3,
        ["5361_BOX_Question"] = 4,
        ["5366_BOX_Question"] = 5,
        ["5602_BOX_Question"] = 6,
        ["5361_BOX_Question2"] = 7,
        ["5361_BOX_Question3"] = 8,
        ["5361_BOX_Question4"] = 10,
        ["5570_BOX_Question"] = 11,
        ["5597_BOX_Question"] = 12,
        ["5361_BOX_Question6"] = 13,
        ["5361_BOX_Question7"] = 14,
    };

    /// <summary>The title and the lines of each page, as text ids. Negative ones are headings.</summary>
    static readonly Dictionary<long, (long Title, long[] Lines)> Pages = new()
    {
        [Handbooks] = (3900938, [
            -3900949, 3900920, Gap, -3900921, 3900922, Gap, -3900950, 3900923, Gap, -3900924, 3900925, Gap,
            -3900926, 3900927, 3900928, 3900929, 3900930, 3900931, 3900932]),
        [2] = (3900939, [3900940, Gap, 3900941, 3900942, 3900943]),
        [3] = (3900973, [-3900975, 3900976, 3900977, Gap, -3900978, 3900979, 3900980]),
        [4] = (1223, [-3900990, 3900991, 3900992, Gap, -3900993, 3900994, 3900995, Gap, -3900926, 3900996]),
        [5] = (272, [-3900997, 3900998, 3900999, 3901000, 3941058]),
        [6] = (3901016, [
            -3901017, 3901018, Gap, -3901019, 3901020, 3901021, Gap, -3901022, 3901023, 3901024, 3901025, Gap, -3901026, EndOfFeuds]),
        [7] = (3901113, [3901118, 3901119, 3901120, 3901121, Gap, 6600008, 6600009, 6600010, 6600011]),
        [8] = (3901125, [
            3901126, 3901127, 3901128, Gap, -3901129, 3901130, 3901131, 3901132, 3901133, Gap, 3901134, 3901135, 3901136, 3901137, Gap, 3901138]),
        [10] = (3901144, [-3901145, 3901146, Gap, -3901147, 3901148, Gap, -3901149, 3901150]),
        [11] = (3901152, [-3901153, 3901154]),
        [12] = (3901155, [-3901156, 3901157]),
        [13] = (3901158, [
            3901159, 3901160, 3901161, Gap, -3901162, 3901163, 3901164, 3901165, 3901166, Gap, 3901167, 3901168, 3901169, 3901170, Gap, 3901171]),
        [14] = (3901177, [
            3901178, 3901179, 3901180, Gap, -3901181, 3901182, 3901183, 3901184, 3901185, 3901186, Gap, 3901187, 3901188, Gap, 3901189]),
    };

    [Serves(
        "5361_BOX_Question2..4", "5361_BOX_Question6", "5361_BOX_Question7", "5366_BOX_Question", "5402_BOX_Question", "5405_BOX_Question",
        "5518_BOX_RankQuestion", "5570_BOX_Question", "5597_BOX_Question", "5602_BOX_Question")]
    static void Over_5361_BOX_Question(PnxBox question) =>
        Gui.AddTooltip(question, GUIPath("GUI/CompulsoryGUI/TooltipUI/5403_TLT_SkillBookCmd"), PageBehind[question.Name], question.VarKeyValue);

    static string? Onxxx_5403_LBL_Title(long page, long key) => Pages.TryGetValue(page, out var found) ? Text(found.Title) : null;

    /// <summary>The text of a page. In the Tessel edition, the last line about handbooks is left out, which says how long they last.</summary>
    static string? Onxxx_5403_LBL_Desc(long page, long key) => !Pages.TryGetValue(page, out var found) ? null
        : Written(page == Handbooks && GlobalConfig.Instance.IsTessel ? found.Lines[..^1] : found.Lines);

    /// <summary>A bar in a text separates two columns.</summary>
    static string Written(long[] lines) => string.Join('\n', lines.Select(line => line switch
    {
        Gap => "",
        EndOfFeuds when CSRankManager.Instance.GetStrSettleTime(SettleContentType.PK) is { } day => day,
        < 0 => $"{{C FFC85AFF}}{Text(-line)}{{C ?}}",
        _ => (Text(line) ?? "").Replace("xxx", $"{Limits.DuelsEachDay}").Replace("\\n", "\n").TrimEnd('\n').Replace('|', '\t'),
    }));
}
