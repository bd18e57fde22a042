using System.Numerics;

namespace Larkon.Client;

public sealed partial class StringManager
{
    const int MostRuns = 6;

    /// <summary>Removes what stands between two signs, and the signs, at most six times.</summary>
    public static string GetDeleteString(char start, char end, string? text)
    {
        text ??= "";
        for (var run = 0; run < MostRuns; run++)
        {
            var open = text.IndexOf(start);
            var close = open < 0 ? -1 : text.IndexOf(end, open);
            if (close < 0)
                break;
            text = text.Remove(open, close - open + 1);
        }
        return text;
    }

    /// <summary>How large a label has to be for a text: as wide as the longest line, and its own height for each line.</summary>
    public static Vector2 GetParsingStrLength(string? text, PnxLabel label)
    {
        if (string.IsNullOrEmpty(text))
            return new Vector2(0, label.Rect.Height);
        var style = label.Style;
        var format = new TextFormat(style.FontSize) { Bold = style.Bold, Markup = Markup.Braces | Markup.Tags };
        var lines = text.Split("{N}", StringSplitOptions.RemoveEmptyEntries).Length;
        return new Vector2(
            MathF.Ceiling(TextLayout.Of(text, format).Size.X) + style.Margin.Across, label.Rect.Height * lines + style.Margin.Down);
    }
}
