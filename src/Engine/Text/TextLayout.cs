using System.Numerics;

namespace Larkon.Engine;

/// <summary>Glyphs in one line that share size, colour and font face.</summary>
/// <param name="Text">The characters, one glyph each (a surrogate pair is one glyph).</param>
/// <param name="X">The left edge of each glyph, from the layout's left edge.</param>
/// <param name="Baseline">How far the base line lies below the layout's upper edge.</param>
/// <param name="Color">A colour of its own; null for that of the whole text.</param>
/// <param name="Face">The font file that has these glyphs.</param>
public sealed record GlyphRun(string Text, float[] X, float Baseline, float Size, Color? Color, FontFace Face);

/// <summary>A coloured bar behind or in a text: a background, an underline, a strike.</summary>
public readonly record struct TextBar(Rect Rect, Color? Color);

public readonly record struct PlacedLink(Rect Rect, TextLink Link);

/// <summary>One line of a layout.</summary>
/// <param name="Start">The index of its first character in the shown text.</param>
/// <param name="Carets">Where the caret stands before each character, and after the last one.</param>
public sealed record TextLine(int Start, float Top, float Height, float[] Carets)
{
    public int Length => Carets.Length - 1;

    public float Width => Carets[^1] - Carets[0];
}

/// <summary>A text laid out in lines. Measuring and drawing both use it.</summary>
public sealed class TextLayout
{
    internal TextLayout(List<GlyphRun> runs, List<TextLine> lines, List<TextBar> bars, List<PlacedLink> links, Vector2 size) =>
        (Runs, Lines, Bars, Links, Size) = (runs, lines, bars, links, size);

    public IReadOnlyList<GlyphRun> Runs { get; }

    public IReadOnlyList<TextLine> Lines { get; }

    public IReadOnlyList<TextBar> Bars { get; }

    public IReadOnlyList<PlacedLink> Links { get; }

    public Vector2 Size { get; }

    public bool IsEmpty => Runs.Count == 0;

    public static TextLayout Of(string text, in TextFormat format) => new TextComposer(format).Compose(text);

    /// <summary>The width of a text in one line.</summary>
    public static float WidthOf(string text, float size, bool bold = false)
    {
        var width = 0f;
        foreach (var rune in text.EnumerateRunes())
            width += Fonts.System.For(rune.Value, bold).Advance(rune.Value);
        return width * size;
    }

    /// <summary>The link at a point of the layout, or null.</summary>
    public TextLink? LinkAt(Vector2 point)
    {
        foreach (var link in Links)
        {
            if (link.Rect.Contains(point))
                return link.Link;
        }
        return null;
    }

    /// <summary>The upper end of the caret before the character with this index.</summary>
    public Vector2 CaretAt(int index)
    {
        var line = LineOf(index);
        return new Vector2(line.Carets[Math.Clamp(index - line.Start, 0, line.Length)], line.Top);
    }

    public TextLine LineOf(int index)
    {
        for (var i = Lines.Count - 1; i > 0; i--)
        {
            if (Lines[i].Start <= index)
                return Lines[i];
        }
        return Lines[0];
    }

    /// <summary>The index of the gap between characters that is nearest to a point.</summary>
    public int IndexAt(Vector2 point)
    {
        var line = Lines[^1];
        foreach (var candidate in Lines)
        {
            if (point.Y < candidate.Top + candidate.Height)
            {
                line = candidate;
                break;
            }
        }
        var at = 0;
        for (var i = 1; i <= line.Length; i++)
        {
            if (MathF.Abs(line.Carets[i] - point.X) < MathF.Abs(line.Carets[at] - point.X))
                at = i;
        }
        return line.Start + at;
    }
}
