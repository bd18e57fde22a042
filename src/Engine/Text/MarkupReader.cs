/*
 * Walks through the text once, collecting plain characters in a buffer while commands change a
 * MarkupState. Braces, Tag and Bracket each try to read one command and tell Read how many
 * characters to skip. They call Flush before they touch the state, so that the text collected so
 * far becomes a span with the old look. What they do not recognise goes into the buffer like other
 * text.
 */
using System.Globalization;
using System.Text;

namespace Larkon.Engine;

/// <summary>Splits a text with markup into pieces of one look. Malformed markup is shown as it stands.</summary>
static class MarkupReader
{
    public static List<TextSpan> Read(string text, Markup markup)
    {
        var spans = new List<TextSpan>();
        // Without a character that could begin markup the text is one span, also when it is empty.
        if (markup == Markup.None || !text.AsSpan().ContainsAny(@"{<[\"))
        {
            spans.Add(new TextSpan(text));
            return spans;
        }
        var state = new MarkupState();
        var plain = new StringBuilder();
        for (var i = 0; i < text.Length; i++)
        {
            // A positive length is a command to skip, 0 is plain text, and -1 is a doubled
            // character of which one stays.
            var length = text[i] switch
            {
                '{' when markup.HasFlag(Markup.Braces) => Braces(text, i, state, Flush, plain),
                '<' when markup.HasFlag(Markup.Tags) => Tag(text, i, state, Flush),
                '[' when markup.HasFlag(Markup.Brackets) => Bracket(text, i, state, Flush),
                '\\' when markup.HasFlag(Markup.Braces) && i + 1 < text.Length && text[i + 1] == '\\' => -1,
                _ => 0,
            };
            // One less than the length, because the loop adds one itself.
            if (length > 0)
                i += length - 1;
            else
                plain.Append(text[i]);
            // The first of the pair was appended above, so "{{a" gives "{a".
            if (length < 0)
                i++;
        }
        Flush();
        return spans;

        // An empty buffer makes no span, so a link or space set in the state waits for the next
        // real text.
        void Flush()
        {
            if (plain.Length == 0)
                return;
            spans.Add(state.Dress(plain.ToString()));
            plain.Clear();
        }
    }

    /// <returns>How many characters were read; 0 if this is no command, -1 for a doubled brace, which stands for one.</returns>
    static int Braces(string text, int start, MarkupState state, Action flush, StringBuilder plain)
    {
        if (start + 1 < text.Length && text[start + 1] == '{')
            return -1;
        var end = text.IndexOf('}', start);
        if (end < 0)
            return 0;
        flush();
        var words = text[(start + 1)..end].Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // Several commands can share the braces: in "{FS 20 H x}" each takes two words. Command
        // may report more words than are left, which just ends the loop.
        for (var at = 0; at < words.Length;)
        {
            if (words[at].Equals("N", StringComparison.OrdinalIgnoreCase))
            {
                // The buffer was flushed above, so the line break opens the next piece.
                plain.Append('\n');
                at++;
            }
            else
            {
                at += state.Command(words.AsSpan(at));
            }
        }
        return end - start + 1;
    }

    static int Tag(string text, int start, MarkupState state, Action flush)
    {
        var end = text.IndexOf('>', start);
        if (end < 0)
            return 0;
        var inside = text.AsSpan(start + 1, end - start - 1);
        var isEnd = inside.StartsWith("/");
        var equals = inside.IndexOf('=');
        var name = isEnd ? inside[1..] : equals < 0 ? inside : inside[..equals];
        // Quotes around the value are optional: size="20" and size=20 both give 20.
        var value = isEnd || equals < 0 ? default : inside[(equals + 1)..].Trim('"');
        if (name is not ("color" or "size" or "b" or "i"))
            return 0;
        var color = Color.White;
        var size = 0f;
        // Values are checked before the flush and the state change, so a tag with a bad value has
        // no effect but to be shown.
        if (!isEnd && (name is "color" && !Color.TryParse(value, out color)
            || name is "size" && !float.TryParse(value, CultureInfo.InvariantCulture, out size)))
            return 0;
        flush();
        switch (name)
        {
            case "color" when isEnd:
                // An end tag without a start finds an empty stack and does nothing.
                state.Colors.TryPop(out _);
                break;
            case "color":
                state.Colors.Push(color);
                break;
            case "size" when isEnd:
                state.Sizes.TryPop(out _);
                break;
            case "size":
                state.Sizes.Push(size);
                break;
            // Bold is a switch, not a stack, so one end tag ends it however often it was opened.
            // The tag "i" has no case: it is removed from the text without effect.
            case "b":
                state.Bold = !isEnd;
                break;
        }
        return end - start + 1;
    }

    static int Bracket(string text, int start, MarkupState state, Action flush)
    {
        var end = text.IndexOf(']', start);
        if (end < 0)
            return 0;
        var inside = text.AsSpan(start + 1, end - start - 1);
        // "[-]" drops the latest colour, from the stack shared with the color tag. Otherwise only
        // a colour without a leading # is taken, and other brackets remain text.
        if (inside is "-")
        {
            flush();
            state.Colors.TryPop(out _);
        }
        else if (Color.TryParse(inside, out var color) && inside[0] != '#')
        {
            flush();
            state.Colors.Push(color);
        }
        else
        {
            return 0;
        }
        return end - start + 1;
    }
}
