using System.Numerics;

namespace Larkon.Engine;

/// <summary>A large picture, or a part of one: a portrait, a landscape, a map.</summary>
public class TextureWidget : Widget
{
    public Texture? Texture { get; set; }

    /// <summary>The part that is shown, in the picture's own units; an empty one stands for the whole.</summary>
    public Rect Part { get; set; }

    /// <summary>Turns the picture round: everybody looks to the left by nature.</summary>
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
