/*
 * Fills and serves a grid whose rows are only the numbers 1 to 2000: each column computes its text
 * from the row's number, so nothing is stored and a row looks the same each time.
 */
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>A list of 2,000 rows that its column titles sort.</summary>
public sealed partial class GUIManager
{
    static readonly string[] SampleLords = ["Arden", "Beshko", "Corunne", "Dorvane", "Ekkar", "Ferrane", "Galdren", "Halveh", "Ilvaru", "Juvane"];

    static IReadOnlyList<long> Rows_9002_LST_Lords() => [.. Enumerable.Range(1, 2000).Select(lord => (long)lord)];

    /// <summary>
    /// Row 1234 takes entries 4 and 3: "Ekkar of Dorvane 1234".
    /// </summary>
    static string Onxxx_9002_LST_Lords0(long lord) => $"{SampleLords[lord % 10]} of {SampleLords[lord / 10 % 10]} {lord}";

    static string Onxxx_9002_LST_Lords1(long lord) => lord % 3 == 0 ? "Kiln" : "Reed";

    /// <summary>
    /// The remainder is taken before the addition, so values run from 10 to 99.
    /// </summary>
    static string Onxxx_9002_LST_Lords2(long lord) => (10 + lord * 7919 % 90).ToString();

    static string Onxxx_9002_LST_Lords3(long lord) => $"{lord * 7919 % 100_000:N0}";

    static string Onxxx_9002_LST_Lords4(long lord) => $"{lord * 104_729 % 1_000_000:N0}";

    void Clicked_9002_LST_Lords(PnxGridGroup list, long lord) =>
        list.ParentWindow?.GetControl("9002_LBL_Chosen")?.Text = $"{Onxxx_9002_LST_Lords0(lord)} is at home.";
}
