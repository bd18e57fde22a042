using System.Numerics;
using System.Runtime.InteropServices;

namespace Larkon.Engine;

public enum Blend : byte
{
    Over,
    /// <summary>Adds the colours to those behind, for sparks, flames and flashes.</summary>
    Add,
}

/// <summary>
/// One thing to draw, complete in itself: a part of a picture, or a text. <see cref="Transform"/> leads
/// from the command's own coordinates to the virtual screen; <see cref="Clip"/> is on the virtual screen.
/// </summary>
[StructLayout(LayoutKind.Auto)]
public readonly record struct DrawCommand
{
    public Texture? Texture { get; init; }

    /// <summary>The part of the picture, in design units. A negative width mirrors it.</summary>
    public Rect Source { get; init; }

    public Rect Target { get; init; }

    public TextLayout? Text { get; init; }

    /// <summary>The colour of the letters that have none of their own. <see cref="Tint"/> is multiplied with both.</summary>
    public Color Ink { get; init; }

    /// <summary>Whether all letters have the colour <see cref="Ink"/>, as in a shadow.</summary>
    public bool IsPlain { get; init; }

    /// <summary>The width of an edge around the letters; 0 for none.</summary>
    public float Outline { get; init; }

    /// <summary>The colour of the edge around the letters.</summary>
    public Color Edge { get; init; }

    public Matrix3x2 Transform { get; init; }

    /// <summary>The factor by which <see cref="Canvas.Zoom"/> scales the text. <see cref="Transform"/> includes it.</summary>
    public float Zoom { get; init; }

    public Rect Clip { get; init; }

    public Color Tint { get; init; }

    public Blend Blend { get; init; }

    /// <summary>Whether this is part of a background animation such as weather. While only such things change, the screen may be drawn less often.</summary>
    public bool IsAmbient { get; init; }
}
