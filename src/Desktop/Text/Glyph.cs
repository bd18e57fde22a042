using Larkon.Engine;

namespace Larkon.Desktop;

/// <summary>A drawn letter: where its picture is, and how it lies around the pen, in real pixels.</summary>
sealed record Glyph(Piece Piece, Rect Bounds)
{
    /// <summary>A character that leaves no ink.</summary>
    public static readonly Glyph Blank = new(default, default);
}
