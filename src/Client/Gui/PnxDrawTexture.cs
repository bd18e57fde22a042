/*
 * Paints the control's image by letting Fit pair a part of the image with a place in the parent's
 * frame, then mirroring that part and turning the canvas as the flags ask.
 */
using System.Numerics;

namespace Larkon.Client;

public enum ScaleMode { StretchToFill, ScaleAndCrop, ScaleToFit }

/// <summary>A picture: scaled, mirrored or turned. Icons of items and skills are made of it.</summary>
public class PnxDrawTexture : PnxControl
{
    float angle;

    protected override string TypeName => "DrawTexture";

    public ScaleMode ScaleMode { get; set; }

    public bool IsFlipX { get; set; }

    public bool IsRotation { get; set; }

    /// <summary>Degrees, clockwise on the screen.</summary>
    public float RotAngle
    {
        get => angle;
        // Only values above 360 wrap, so 725 becomes 5, while 360 and negative angles stay as
        // given.
        set => angle = value > 360 ? value % 360 : value;
    }

    /// <summary>The point to turn about, in the parent's frame.</summary>
    public Vector2 PrivotPoint { get; set; }

    protected override void DoDraw(Canvas canvas)
    {
        if (Image is not { } image)
            return;
        var (source, target) = Fit(image);
        // A negative width from the right edge reads the same part backwards.
        if (IsFlipX)
            source = source with { X = source.Right, Width = -source.Width };
        canvas.Save();
        if (IsRotation)
            canvas.Transform(Matrix3x2.CreateRotation(float.DegreesToRadians(angle), PrivotPoint));
        canvas.Picture(image, source, target, Tint);
        canvas.Restore();
    }

    (Rect Source, Rect Target) Fit(Texture image)
    {
        var whole = new Rect(0, 0, image.Width, image.Height);
        // Empty sizes leave here too, before the divisions below.
        if (ScaleMode == ScaleMode.StretchToFill || whole.IsEmpty || Rect.IsEmpty)
            return (whole, Rect);
        var (across, down) = (Rect.Width / image.Width, Rect.Height / image.Height);
        if (ScaleMode == ScaleMode.ScaleAndCrop)
        {
            // The larger scale fills both directions: 100x50 in a 50x50 rectangle shows the middle
            // 50x50, from X 25.
            var seen = Rect.Size / Math.Max(across, down);
            return (new Rect((whole.Size - seen) / 2, seen), Rect);
        }
        // The smaller scale keeps everything visible: 100x50 in 50x50 becomes 50x25, centred 12.5
        // down.
        var size = whole.Size * Math.Min(across, down);
        return (whole, new Rect(Rect.Position + (Rect.Size - size) / 2, size));
    }
}
