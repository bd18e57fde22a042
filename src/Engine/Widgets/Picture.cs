using System.Numerics;

namespace Larkon.Engine;

/// <summary>An icon or a part of the skin. Without a size it is as large as its picture.</summary>
public class Picture : Widget
{
    const byte PaleAlpha = 90;

    public Texture? Texture { get; set; }

    /// <summary>The sides of the picture that keep their size when it is stretched.</summary>
    public Edges Border { get; set; }

    protected override Vector2 ActualSize => Size == Vector2.Zero && Texture is { } texture ? new Vector2(texture.Width, texture.Height) : Size;

    protected override void Draw(Canvas canvas)
    {
        base.Draw(canvas);
        if (Texture is { } texture)
            canvas.Sliced(texture, Border, Box, IsPale ? Tint with { A = PaleAlpha } : Tint);
    }

    /// <summary>Whether the picture is part of a button that can't be used now, and is drawn paler.</summary>
    bool IsPale => (this as Button ?? Owner.Parent?.Get<Button>()) is { IsEnabled: false };
}
