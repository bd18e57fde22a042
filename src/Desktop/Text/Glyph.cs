using Larkon.Engine;

namespace Larkon.Desktop;

/// <summary>A drawn letter: its part of the texture, and its bounds relative to the pen, in window pixels.</summary>
sealed class Glyph(Piece piece, Rect bounds)
{
    /// <summary>A character without visible pixels.</summary>
    public static readonly Glyph Blank = new(default, default);

    public Piece Piece => piece;

    public Rect Bounds => bounds;

    /// <summary>The letter with the transparent pixels around it. Rotated letters need them for soft edges.</summary>
    public (Piece Piece, Rect Bounds) WithEdge
    {
        get
        {
            var pixel = (piece.To - piece.From) / bounds.Size;
            return (piece with { From = piece.From - pixel, To = piece.To + pixel }, bounds.Shrunk(-1));
        }
    }
}
