/*
 * Holds the current look from two sources. Commands in braces set private fields, which last until
 * another command changes them, while MarkupReader pushes and pops the public stacks for tags and
 * brackets. Dress merges both into a span, the stacks going first. It must run before a command
 * changes the look, since it reads the state as it is at that moment.
 */
using System.Globalization;

namespace Larkon.Engine;

/// <summary>The look that the markup so far gives to the following text.</summary>
sealed class MarkupState
{
    Color? color;
    Color? background;
    float size;
    bool bold;
    bool isAtBottom;
    bool underline;
    bool strike;
    /// <summary>
    /// -1 is left, 0 centre and 1 right; null until a command sets it.
    /// </summary>
    int? align;
    float space;
    /// <summary>
    /// Written into the links that later commands create, and not cleared by Dress.
    /// </summary>
    long account;
    TextLink? link;
    /// <summary>
    /// Unlike link, it goes on from piece to piece until "-H" empties it.
    /// </summary>
    string hyperlink = "";

    public Stack<Color> Colors { get; } = new();

    public Stack<float> Sizes { get; } = new();

    public bool Bold { get; set; }

    /// <summary>Creates a piece of text with the present look. A link and a space are for one piece only.</summary>
    public TextSpan Dress(string text)
    {
        // The top of a stack hides the command's colour or size, which returns once the stack is
        // empty. Bold needs only one of the two sources. A link for this piece goes before the
        // lasting hyperlink.
        var span = new TextSpan(text)
        {
            Color = Colors.TryPeek(out var own) ? own : color,
            Background = background,
            Size = Sizes.TryPeek(out var ownSize) ? ownSize : size,
            Bold = Bold || bold, IsAtBottom = isAtBottom, Underline = underline, Strike = strike, Align = align, Space = space,
            Link = link ?? (hyperlink.Length > 0 ? new TextLink(hyperlink, 0, 0, 0) : null),
        };
        (link, space) = (null, 0);
        return span;
    }

    /// <summary>Executes the command at the beginning of these words. An unknown or broken one changes nothing.</summary>
    /// <returns>How many words it took.</returns>
    public int Command(ReadOnlySpan<string> words)
    {
        // A missing argument becomes an empty text, so most cases need no check of the length.
        // They still report two words, and the caller's loop copes with that.
        var first = words.Length > 1 ? words[1] : "";
        switch (words[0].ToUpperInvariant())
        {
            case "C" or "COLOR":
                color = ReadColor(first, color);
                return 2;
            case "BC" or "BACKCOLOR":
                background = ReadColor(first, background);
                return 2;
            case "F" or "FONT" or "FI" or "FB" or "FBI":
                // The font's name and italics are ignored: there is only one font, and it has no italics.
                bold = words[0].ToUpperInvariant() is "FB" or "FBI";
                // The height is optional. In "{F Arial C red}" the third word is no number, so
                // only two are taken and C runs as the next command.
                if (words.Length <= 2 || !int.TryParse(words[2], CultureInfo.InvariantCulture, out var height))
                    return 2;
                size = height;
                return 3;
            case "FS" or "FONTSIZE":
                if (int.TryParse(first, CultureInfo.InvariantCulture, out var points))
                    size = points;
                return 2;
            case "FA" or "FONTATTRIBUTE":
                Attribute(first.ToUpperInvariant());
                return 2;
            case "H" or "HYPERLINK":
                hyperlink = first;
                return 2;
            case "-H" or "-HYPERLINK":
                hyperlink = "";
                return 1;
            case "HA" or "HALIGN":
                // An unknown word keeps the alignment as it was.
                align = first.ToUpperInvariant() switch { "L" or "LEFT" => -1, "C" or "CENTER" => 0, "R" or "RIGHT" => 1, _ => align };
                return 2;
            case "S" or "SPACE":
                // Spaces add up: 5 and then 3 before the same piece give 8.
                if (int.TryParse(first, CultureInfo.InvariantCulture, out var room))
                    space += room;
                return 2;
            case "AID":
                if (long.TryParse(first, CultureInfo.InvariantCulture, out account))
                    link = new TextLink("AID", account, account, 0);
                return 2;
            case "LINK":
                // Only one link is kept, so "{AID 7 LINK 42}" ends with a LINK to 42 that carries
                // account 7.
                if (long.TryParse(first, CultureInfo.InvariantCulture, out var target))
                    link = new TextLink("LINK", account, target, 0);
                return 2;
            case "CMD" or "ITM":
                // Both numbers must be readable before the link is replaced; three words are taken
                // either way.
                if (words.Length > 2 && long.TryParse(first, CultureInfo.InvariantCulture, out var id)
                    && long.TryParse(words[2], CultureInfo.InvariantCulture, out var origin))
                    link = new TextLink(words[0].ToUpperInvariant(), account, id, origin);
                return 3;
            case "VA" or "VALIGN":
                isAtBottom = first.ToUpperInvariant() switch { "B" or "BOTTOM" => true, "?" => false, _ => isAtBottom };
                return 2;
            default:
                // Only the unknown word itself is skipped, so the words after it are tried as
                // commands.
                return 1;
        }
    }

    /// <summary>
    /// "?" removes the colour, while an unreadable word keeps the present one.
    /// </summary>
    static Color? ReadColor(string word, Color? now) => word == "?" ? null : Color.TryParse(word, out var read) ? read : now;

    /// <summary>
    /// Each word changes one of the two flags and hands the other on, so both can be set together.
    /// </summary>
    void Attribute(string word)
    {
        (underline, strike) = word switch
        {
            "U" or "UNDERLINE" => (true, strike),
            "-U" or "-UNDERLINE" => (false, strike),
            "S" or "STRIKETHROUGH" => (underline, true),
            "-S" or "-STRIKETHROUGH" => (underline, false),
            _ => (underline, strike),
        };
    }
}
