using System.Numerics;

namespace Larkon.Client;

public enum ScaleMode { StretchToFill, ScaleAndCrop, ScaleToFit }

/// <summary>A picture that can be scaled, mirrored and rotated, such as the icon of an item or skill.</summary>
public class PnxDrawTexture : PnxControl
{
    float angle;
    Sprite? figure;

    protected override string TypeName => "DrawTexture";

    public ScaleMode ScaleMode { get; set; }

    /// <summary>Width divided by height, as assumed when the picture is scaled; 0 for its own ratio.</summary>
    public float ImageAspect { get; set; }

    /// <summary>An object whose animated sprite is shown in place of the picture.</summary>
    public SceneObject? SpriteObject
    {
        get;
        set
        {
            field = value;
            figure = value?.Get<Sprite>();
            figure?.IsOnScreen = true;
            figure?.PlayDefault();
        }
    }

    public bool IsFlipX { get; set; }

    public bool IsRotation { get; set; }

    /// <summary>The rotation in degrees, clockwise.</summary>
    public float RotAngle
    {
        get => angle;
        set => angle = value > 360 ? value % 360 : value;
    }

    /// <summary>The centre of the rotation, in the parent's coordinates.</summary>
    public Vector2 PrivotPoint { get; set; }

    protected override void DoDraw(Canvas canvas)
    {
        var (image, piece) = figure.Exists() ? figure.Shown : (Image, new Rect(0, 0, Image?.Width ?? 0, Image?.Height ?? 0));
        if (image is null)
            return;
        var (source, target) = Fit(piece);
        if (IsFlipX)
            source = source with { X = source.Right, Width = -source.Width };
        canvas.Save();
        if (IsRotation)
            canvas.Transform(Matrix3x2.CreateRotation(float.DegreesToRadians(angle), PrivotPoint));
        canvas.Picture(image, source, target, Tint);
        canvas.Restore();
    }

    (Rect Source, Rect Target) Fit(Rect whole)
    {
        if (ScaleMode == ScaleMode.StretchToFill || whole.IsEmpty || Rect.IsEmpty)
            return (whole, Rect);
        var shape = ImageAspect > 0 ? new Vector2(whole.Height * ImageAspect, whole.Height) : whole.Size;
        var times = Rect.Size / shape;
        if (ScaleMode == ScaleMode.ScaleAndCrop)
        {
            var seen = whole.Size * times / Math.Max(times.X, times.Y);
            return (new Rect(whole.Position + (whole.Size - seen) / 2, seen), Rect);
        }
        var size = shape * Math.Min(times.X, times.Y);
        return (whole, new Rect(Rect.Position + (Rect.Size - size) / 2, size));
    }
}
