using System.Numerics;
using System.Runtime.InteropServices;

namespace Larkon.Engine;

public enum Blend : byte
{
    Over,
    /// <summary>Adds light: sparks, flames, flashes.</summary>
    Add,
}

/// <summary>
/// One thing to draw, complete in itself: a piece of a picture, or a text. <see cref="Transform"/> leads from the command's own
/// units to the virtual screen, <see cref="Clip"/> is on the virtual screen.
/// </summary>
[StructLayout(LayoutKind.Auto)]
public readonly record struct DrawCommand
{
    public Texture? Texture { get; init; }

    /// <summary>The part of the picture, in design units. A negative width mirrors it.</summary>
    public Rect Source { get; init; }

    public Rect Target { get; init; }

    public TextLayout? Text { get; init; }

    /// <summary>The colour of the letters, save those that have one of their own. <see cref="Tint"/> comes on top of both.</summary>
    public Color Ink { get; init; }

    /// <summary>All letters have the colour of the ink, as in a shadow.</summary>
    public bool IsPlain { get; init; }

    /// <summary>The width of an edge around the letters; 0 for none.</summary>
    public float Outline { get; init; }

    /// <summary>The colour of that edge.</summary>
    public Color Edge { get; init; }

    public Matrix3x2 Transform { get; init; }

    /// <summary>How many times as large as usual a text is shown for a moment, as a part of <see cref="Transform"/>.</summary>
    public float Zoom { get; init; }

    public Rect Clip { get; init; }

    public Color Tint { get; init; }

    public Blend Blend { get; init; }

    /// <summary>Part of what lives by itself and by which nobody goes, such as weather: it may be drawn less often.</summary>
    public bool IsAmbient { get; init; }
}
