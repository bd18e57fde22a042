using Larkon.Engine;

namespace Larkon.Desktop;

/// <summary>A drawn letter: where its picture is, and how it lies around the pen, in real pixels.</summary>
sealed class Glyph(Piece piece, Rect bounds)
{
    /// <summary>A character that leaves no ink.</summary>
    public static readonly Glyph Blank = new(default, default);

    public Piece Piece => piece;

    public Rect Bounds => bounds;

    /// <summary>The letter with the clear pixels around it: turned letters need them for soft edges.</summary>
    public (Piece Piece, Rect Bounds) WithEdge
    {
        get
        {
            var pixel = (piece.To - piece.From) / bounds.Size;
            return (piece with { From = piece.From - pixel, To = piece.To + pixel }, bounds.Shrunk(-1));
        }
    }
}
