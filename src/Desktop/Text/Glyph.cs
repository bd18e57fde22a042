using Larkon.Engine;

namespace Larkon.Desktop;

/// <summary>A drawn letter: where its picture is, and how it lies around the pen, in real pixels.</summary>
sealed record Glyph(Piece Piece, Rect Bounds)
{
    /// <summary>A character that leaves no ink.</summary>
    public static readonly Glyph Blank = new(default, default);

    /// <summary>The letter with the clear pixels around it: turned letters need them for soft edges.</summary>
    public (Piece Piece, Rect Bounds) WithEdge
    {
        get
        {
            var pixel = (Piece.To - Piece.From) / Bounds.Size;
            return (Piece with { From = Piece.From - pixel, To = Piece.To + pixel }, Bounds.Shrunk(-1));
        }
    }
}
