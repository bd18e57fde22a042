namespace Larkon.Engine;

/// <summary>A bar that shows a value from 0 to 1. The style's "on" state is the filling.</summary>
public class ProgressBar : Widget
{
    const float Rim = 2;
    static readonly Edges Ends = new(3, 0, 3, 0);

    public float Value { get; set => field = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1); }

    protected override string StyleName => "Gauge";

    protected override void Draw(Canvas canvas)
    {
        base.Draw(canvas);
        var room = Box.Shrunk(Rim);
        if (Value > 0 && Style.OnNormal.Background is { } filling)
            canvas.Sliced(filling, Ends, room with { Width = room.Width * Value }, Tint);
    }
}
