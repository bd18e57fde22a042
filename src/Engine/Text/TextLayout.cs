using System.Numerics;

namespace Larkon.Engine;

/// <summary>Glyphs in one line that share size, weight, colour and font face.</summary>
/// <param name="Text">The characters, one glyph each (a surrogate pair is one glyph).</param>
/// <param name="X">The left edge of each glyph, from the layout's left edge, in virtual units.</param>
/// <param name="Baseline">How far the base line lies below the layout's upper edge.</param>
/// <param name="Color">A colour of its own, or none: then the whole text's colour counts.</param>
/// <param name="Face">The font file that has these glyphs.</param>
public sealed record GlyphRun(string Text, float[] X, float Baseline, float Size, Color? Color, FontFace Face);

/// <summary>A text in its final lines: the one source for measuring and drawing.</summary>
public sealed partial class TextLayout(IReadOnlyList<GlyphRun> runs, Vector2 size)
{
    public IReadOnlyList<GlyphRun> Runs { get; } = runs;

    public Vector2 Size { get; } = size;

    public bool IsEmpty => Runs.Count == 0;
}
