/*
 * Fills a ranking list with computed texts. One method returns the keys 1 to 2,000, and the column
 * methods turn a key into the text of a cell, so a text depends on the rank alone and no row is
 * stored. A click on a row names its lord in a label and enables the visit button, whose click
 * then replaces that sentence.
 */
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Sample: a list of 2,000 rows. It gets only their keys, and asks for the texts of the visible rows.</summary>
sealed class SampleList : WindowCode<SampleList>
{
    static readonly string[] SampleLords =
        ["Arden", "Beshko", "Corunne", "김하린", "Ekkar", "Ferrane", "Galdren", "이도윤", "Ilvaru", "Juvane", "Kethira", "Lisharne"];

    static readonly string[] SampleSeats = ["Karsu", "Sildra", "Tavrun", "Ternholm", "Highmoor", "Petrel Stack"];

    static IReadOnlyList<long> Rows_9002_LST_Lords() => [.. Enumerable.Range(1, 2000).Select(rank => (long)rank)];

    /// <summary>
    /// Rank 7 gives 49 % 12 = 1 and 7 / 5 % 6 = 1, so "Beshko of Sildra". The divisors 12 and 6 are
    /// the lengths of the arrays and must change with them.
    /// </summary>
    static string Onxxx_9002_LST_Lords0(long rank) => $"{SampleLords[rank * 7 % 12]} of {SampleSeats[rank / 5 % 6]}";

    static string Onxxx_9002_LST_Lords1(long rank) => new[] { "Kiln", "Reed", "Yoke" }[rank / 5 % 3];

    /// <summary>
    /// Integer division lowers the number by one every 25 ranks, from 99 at rank 1 to 19 at rank
    /// 2,000.
    /// </summary>
    static string Onxxx_9002_LST_Lords2(long rank) => $"{99 - rank / 25}";

    static string Onxxx_9002_LST_Lords3(long rank) => $"{90_000 - rank * 40:N0}";

    static string Onxxx_9002_LST_Lords4(long rank) => $"{rank:N0}";

    /// <summary>The player's own row is green, as in all rankings.</summary>
    static void Shown_9002_LST_Lords(PnxGridGroup list, long rank, int row)
    {
        if (rank == 7)
            list.GetChild(row, 0)?.Style.Normal.TextColor = CSColors.GreenColor;
    }

    static void ButtonClicked_9002_BTN_Visit(PnxButton button) =>
        button.ParentWindow?.GetControl("9002_LBL_Chosen")?.Text = "The gate is open, and somebody has seen you.";

    static void Clicked_9002_LST_Lords(PnxGridGroup list, long rank)
    {
        list.ParentWindow?.GetControl("9002_LBL_Chosen")?.Text = $"{Onxxx_9002_LST_Lords0(rank)} is at home and has made soup.";
        list.ParentWindow?.SetEnableControl<PnxButton>("9002_BTN_Visit", true);
    }
}
