using System.Numerics;

namespace Larkon.Engine;

/// <summary>A large picture, or a part of one: a portrait, a landscape, a map.</summary>
public class TextureWidget : Widget
{
    public Texture? Texture { get; set; }

    /// <summary>The part that is shown, in the picture's own units; empty for all of it.</summary>
    public Rect Part { get; set; }

    /// <summary>Whether the picture is mirrored. People are drawn looking to the left.</summary>
    public bool IsMirrored { get; set; }

    protected override Vector2 ActualSize => Size == Vector2.Zero ? Source.Size : Size;

    protected override void Draw(Canvas canvas)
    {
        base.Draw(canvas);
        if (Texture is not { } texture)
            return;
        var source = Source;
        canvas.Picture(texture, IsMirrored ? source with { X = source.Right, Width = -source.Width } : source, Box, Tint);
    }

    Rect Source => !Part.IsEmpty ? Part : Texture is { } texture ? new Rect(0, 0, texture.Width, texture.Height) : default;
}
