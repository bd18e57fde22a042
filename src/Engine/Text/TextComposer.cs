/*
 * Turns a text with markup into a TextLayout. Compose gathers the glyphs of one paragraph at a
 * time, Wrap cuts the paragraph into lines, and Place sets each line below the one before, adding
 * its runs, carets, bars and links. Align moves the lines sideways only at the end, because the
 * widest line must be known first. The fields gather results across these calls and are handed to
 * the layout, so an instance serves a single Compose.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using System.Text;

namespace Larkon.Engine;

/// <summary>Breaks a text into lines and places every glyph. Text after a tab stands at the right edge of its line.</summary>
sealed class TextComposer(TextFormat format)
{
    /// <param name="Span">The index of its piece in <see cref="spans"/>.</param>
    readonly record struct Glyph(Rune Character, int Index, int Span, FontFace Face, float Size, float Advance, float Space);

    List<TextSpan> spans = [];
    readonly List<GlyphRun> runs = [];
    readonly List<TextLine> lines = [];
    readonly List<TextBar> bars = [];
    readonly List<PlacedLink> links = [];
    /// <summary>
    /// One entry per line, at the same index as in lines. EndRun is the index after the line's last
    /// run.
    /// </summary>
    readonly List<(int Align, int FirstRun, int EndRun, float Width)> placements = [];
    /// <summary>
    /// Carries over from line to line until a span sets another.
    /// </summary>
    int align = format.Align;
    float top;
    float widest;

    public TextLayout Compose(string text)
    {
        var line = new List<Glyph>(text.Length);
        var index = 0;
        spans = MarkupReader.Read(text, format.Markup);
        for (var part = 0; part < spans.Count; part++)
        {
            var span = spans[part];
            var space = span.Space;
            foreach (var character in span.Text.EnumerateRunes())
            {
                // The line feed gets no glyph; its index ends the paragraph, so the caret can
                // stand before it.
                if (character.Value == '\n')
                {
                    Wrap(line, index);
                    line.Clear();
                }
                else if (character.Value != '\r')
                {
                    var bold = span.Bold || format.Bold;
                    var size = span.Size > 0 ? span.Size : format.Size;
                    var shown = character.Value == '\t' ? ' ' : character.Value;
                    var face = Fonts.System.For(shown, bold);
                    line.Add(new Glyph(character, index, part, face, size, face.Advance(shown) * size, space));
                    // Only the first glyph of a span carries the span's space.
                    space = 0;
                }
                // Counts UTF-16 units, also those of skipped characters, so that indexes stay
                // positions in the shown text.
                index += character.Utf16SequenceLength;
            }
        }
        // Runs even without glyphs, so an empty text still has one line, which TextLayout.LineOf
        // relies on.
        Wrap(line, index);
        Align();
        return new TextLayout(runs, lines, bars, links, new Vector2(Math.Max(widest, format.Width), top));
    }

    /// <summary>
    /// Places one paragraph in as many lines as it needs. Lines break at white space
    /// and before ideographs; a word breaks only if it is longer than a line.
    /// </summary>
    void Wrap(List<Glyph> paragraph, int end)
    {
        var start = 0;
        while (format.Wrap > 0)
        {
            var width = 0f;
            var breakAt = -1;
            var at = start;
            for (; at < paragraph.Count; at++)
            {
                var glyph = paragraph[at];
                // Noted before the width is tested, so that an ideograph which is itself too wide
                // for the line can start the next one.
                if (at > start && (Rune.IsWhiteSpace(paragraph[at - 1].Character) || IsIdeograph(glyph.Character)))
                    breakAt = at;
                width += glyph.Space + glyph.Advance;
                // The first glyph is accepted at any width, or the loop would never advance. White
                // space may hang over the edge.
                if (width > format.Wrap + 0.01f && at > start && !Rune.IsWhiteSpace(glyph.Character))
                    break;
            }
            if (at == paragraph.Count)
                break;
            // With advances of 10 and a wrap of 35, "ab cd" overflows at c and gives "ab " and
            // "cd"; "abcd" has no break and gives "abc" and "d".
            var next = breakAt > start ? breakAt : at;
            Place(CollectionsMarshal.AsSpan(paragraph)[start..next], paragraph[next].Index);
            start = next;
        }
        Place(CollectionsMarshal.AsSpan(paragraph)[start..], end);
    }

    static bool IsIdeograph(Rune character) => character.Value is >= 0x2e80 and <= 0x9fff or >= 0xac00 and <= 0xd7a3;

    void Place(ReadOnlySpan<Glyph> glyphs, int end)
    {
        // Starting from the main font gives a line without glyphs its height.
        var main = Fonts.System.Main(format.Bold);
        var (ascent, descent) = (main.Ascent * format.Size, main.Descent * format.Size);
        foreach (var glyph in glyphs)
        {
            (ascent, descent) = (Math.Max(ascent, glyph.Face.Ascent * glyph.Size), Math.Max(descent, glyph.Face.Descent * glyph.Size));
            align = spans[glyph.Span].Align ?? align;
        }
        var height = format.LineHeight > 0 ? format.LineHeight : ascent + descent;
        var baseline = top + (height - ascent - descent) / 2 + ascent;
        var start = glyphs.Length > 0 ? glyphs[0].Index : end;
        // One caret per UTF-16 unit and one for the end; an empty line has just that one.
        var carets = new float[end - start + 1];
        var x = 0f;
        var visibleWidth = 0f;
        var first = runs.Count;
        var tab = TabIn(glyphs);
        Span<char> letter = stackalloc char[2];
        for (var i = 0; i < glyphs.Length;)
        {
            var from = i;
            var head = glyphs[i];
            x += head.Space;
            var left = x;
            var text = new StringBuilder(glyphs.Length - i);
            var places = new List<float>(glyphs.Length - i);
            // The head is taken untested: with a space of its own it would not match even itself,
            // and the loop would stand still.
            for (; i < glyphs.Length && (i == from || BelongTogether(head, glyphs[i])); i++)
            {
                var glyph = glyphs[i];
                // Both halves of a surrogate pair get the same caret.
                for (var unit = 0; unit < glyph.Character.Utf16SequenceLength; unit++)
                    carets[glyph.Index - start + unit] = x;
                text.Append(glyph.Character.Value == '\t' ? " " : letter[..glyph.Character.EncodeToUtf16(letter)]);
                places.Add(x);
                x += glyph.Advance + (tab.At == i ? tab.Width : 0);
                if (!Rune.IsWhiteSpace(glyph.Character))
                    visibleWidth = x;
            }
            var runBaseline = spans[head.Span].IsAtBottom ? top + height - head.Face.Descent * head.Size : baseline;
            runs.Add(new GlyphRun(text.ToString(), [.. places], runBaseline, head.Size, ColorOf(spans[head.Span]), head.Face));
            Decorate(head, new Rect(left, top, x - left, height), runBaseline);
        }
        // Units after the last glyph, such as a skipped carriage return, get the caret of the
        // line's end instead of 0.
        carets.AsSpan(glyphs.Length == 0 ? 0 : Math.Min(carets.Length - 1, glyphs[^1].Index - start + glyphs[^1].Character.Utf16SequenceLength)).Fill(x);
        widest = Math.Max(widest, format.Wrap > 0 ? visibleWidth : x);
        lines.Add(new TextLine(start, top, height, carets));
        placements.Add((align, first, runs.Count, visibleWidth));
        top += height;
    }

    /// <summary>The last tab of a line (-1 if there is none), and the width it needs to push the rest to the right edge.</summary>
    (int At, float Width) TabIn(ReadOnlySpan<Glyph> glyphs)
    {
        // Without a width there is no right edge to push to, so tabs stay as wide as a space.
        var at = format.Width > 0 ? glyphs.Length - 1 : -1;
        while (at >= 0 && glyphs[at].Character.Value != '\t')
            at--;
        if (at < 0)
            return (-1, 0);
        var room = format.Width;
        foreach (var glyph in glyphs)
            room -= glyph.Space + glyph.Advance;
        // With a width of 100 and glyphs that take 60, the tab grows by 40; an overfull line
        // leaves it as it is.
        return (at, Math.Max(0, room));
    }

    /// <summary>
    /// Spans are compared because colour, link and bars are taken from the head's span for the
    /// whole run.
    /// </summary>
    static bool BelongTogether(in Glyph a, in Glyph b) => a.Face == b.Face && a.Size == b.Size && b.Space == 0 && a.Span == b.Span;

    Color? ColorOf(in TextSpan span) => span.Link is { } link && format.LinkColor?.Invoke(link) is { } own ? own : span.Color;

    void Decorate(in Glyph head, Rect room, float baseline)
    {
        var span = spans[head.Span];
        var thickness = Math.Max(1, head.Size / 14);
        if (span.Background is { } background)
            bars.Add(new TextBar(room, background));
        if (span.Underline)
            bars.Add(new TextBar(new Rect(room.X, baseline + thickness, room.Width, thickness), ColorOf(span)));
        if (span.Strike)
            bars.Add(new TextBar(new Rect(room.X, baseline - head.Size * 0.28f, room.Width, thickness), ColorOf(span)));
        if (span.Link is { } link)
            links.Add(new PlacedLink(room, link));
    }

    /// <summary>Aligns the lines, now that the largest width is known.</summary>
    void Align()
    {
        var width = Math.Max(widest, format.Width);
        for (var i = 0; i < lines.Count; i++)
        {
            var (side, firstRun, endRun, lineWidth) = placements[i];
            // A line of 60 in a width of 100 moves by 20 to the middle or by 40 to the right.
            var shift = side < 0 ? 0 : (width - lineWidth) * (side == 0 ? 0.5f : 1);
            if (shift == 0)
                continue;
            var line = lines[i];
            // Changes the arrays in place, which the lines and runs already hold.
            Shift(line.Carets, shift);
            for (var run = firstRun; run < endRun; run++)
                Shift(runs[run].X, shift);
            // Bars and links do not record their line, so they are found by height. Moving
            // sideways leaves that unchanged.
            for (var bar = 0; bar < bars.Count; bar++)
            {
                if (IsIn(line, bars[bar].Rect))
                    bars[bar] = bars[bar] with { Rect = bars[bar].Rect.Moved(new Vector2(shift, 0)) };
            }
            for (var link = 0; link < links.Count; link++)
            {
                if (IsIn(line, links[link].Rect))
                    links[link] = links[link] with { Rect = links[link].Rect.Moved(new Vector2(shift, 0)) };
            }
        }

        static bool IsIn(TextLine line, Rect rect) => rect.Y >= line.Top && rect.Y < line.Top + line.Height;

        static void Shift(float[] places, float by)
        {
            for (var i = 0; i < places.Length; i++)
                places[i] += by;
        }
    }
}
