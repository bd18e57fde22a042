/*
 * Cuts delimited stretches out of a text, searching again from its beginning after each cut.
 */
namespace Larkon.Client;

public sealed partial class StringManager
{
    const int MostRuns = 6;

    /// <summary>Removes everything between two characters, including them, at most six times.</summary>
    public static string GetDeleteString(char start, char end, string? text)
    {
        text ??= "";
        for (var run = 0; run < MostRuns; run++)
        {
            var open = text.IndexOf(start);
            // Searching from the start character skips earlier end characters: with [ and ],
            // "a]b[c]" becomes "a]b".
            var close = open < 0 ? -1 : text.IndexOf(end, open);
            if (close < 0)
                break;
            text = text.Remove(open, close - open + 1);
        }
        return text;
    }
}
