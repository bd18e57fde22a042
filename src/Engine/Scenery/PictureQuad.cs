using System.Numerics;

namespace Larkon.Engine;

/// <summary>A picture in the world, centred on its object.</summary>
public class PictureQuad : Drawable
{
    public Texture? Texture { get; set; }

    /// <summary>The size in world units. Zero means that of the picture, with one world unit for each design unit.</summary>
    public Vector2 Size { get; set; }

    protected override void Draw(Canvas canvas)
    {
        if (Texture is not { } texture)
            return;
        var size = Size == Vector2.Zero ? new Vector2(texture.Width, texture.Height) : Size;
        canvas.Picture(texture, new Rect(-size / 2, size), Color, Blend);
    }
}
