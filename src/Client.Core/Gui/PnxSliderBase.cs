using System.Numerics;

namespace Larkon.Client;

/// <summary>
/// A handle on a track, moved by pointer, wheel and keys. Subclasses define what its position means.
/// Everything is calculated and drawn as for a horizontal slider; for a vertical one x and y are exchanged.
/// </summary>
public abstract class PnxSliderBase : PnxControl, IKeyTarget
{
    /// <summary>Exchanges x and y.</summary>
    protected static readonly Matrix3x2 Exchanged = new(0, 1, 1, 0, 0, 0);

    /// <summary>How far the pointer is from the handle's left edge while it drags the handle; otherwise null.</summary>
    float? grabOffset;

    protected virtual bool IsUpright => false;

    /// <summary>The position of the handle, from 0 at the left or upper end to 1 at the other end.</summary>
    protected abstract float Place { get; }

    /// <summary>The skin's style for the handle.</summary>
    protected virtual string HandleStyle => "SliderHandle";

    protected virtual float HandleLength => 16;

    protected internal override bool TakesPress => true;

    /// <summary>The track, as if the slider was horizontal.</summary>
    protected virtual Rect Track => IsUpright ? Exchange(Rect) : Rect;

    protected Rect Handle => Track with { X = Track.X + Place * (Track.Width - HandleLength), Width = HandleLength };

    /// <summary>Called when the player moves the handle to this position between 0 and 1.</summary>
    protected abstract void MoveTo(float place);

    /// <summary>Called when the player turns the wheel or presses a key. Positive steps lead right or down.</summary>
    protected abstract void Step(int steps);

    protected static Rect Exchange(Rect rect) => new(rect.Y, rect.X, rect.Height, rect.Width);

    protected Vector2 Lying(Vector2 screen)
    {
        var inside = screen - AbsoluteLocation + Rect.Position;
        return IsUpright ? new Vector2(inside.Y, inside.X) : inside;
    }

    protected override bool IsClick(bool afterDrag) => !afterDrag;

    protected override bool OnInput(in PointerEvent e)
    {
        var at = Lying(e.Position).X;
        switch (e.Act)
        {
            case PointerAct.Wheel:
                Step(e.Wheel > 0 == IsUpright ? -1 : 1);
                return true;
            case PointerAct.Press when e.Button == PointerButton.Left && Track.Contains(Lying(e.Position)):
                grabOffset = at >= Handle.X && at < Handle.Right ? at - Handle.X : HandleLength / 2;
                Drag(at);
                break;
            case PointerAct.Drag when grabOffset != null:
                Drag(at);
                break;
            case PointerAct.Release:
                grabOffset = null;
                break;
        }
        return base.OnInput(e);
    }

    void Drag(float at)
    {
        var room = Track.Width - HandleLength;
        if (grabOffset is { } grabbed && room > 0 && Math.Clamp((at - grabbed - Track.X) / room, 0, 1) is var place && place != Place)
            MoveTo(place);
    }

    void IKeyTarget.OnFocus(bool has) { }

    void IKeyTarget.OnKey(in InputEvent e)
    {
        if (e.Kind != InputKind.KeyDown || !HearsKeys)
            return;
        switch (e.Key)
        {
            case Key.Left or Key.Up:
                Step(-1);
                break;
            case Key.Right or Key.Down:
                Step(1);
                break;
            case Key.PageUp or Key.PageDown:
                Step(e.Key == Key.PageUp ? -10 : 10);
                break;
            case Key.Home or Key.End:
                MoveTo(e.Key == Key.Home ? 0 : 1);
                break;
        }
    }

    protected override void DoDraw(Canvas canvas)
    {
        canvas.Save();
        if (IsUpright)
            canvas.Transform(Exchanged);
        DrawTrack(canvas, Track, Handle);
        if (Game.Current.Templates.Skin.Find(HandleStyle) is { } style)
            canvas.Sliced((grabOffset != null || press.IsOver ? style.Hover : style.Normal).Shown ?? Texture.White, style.Border, Handle, Tint);
        canvas.Restore();
    }

    /// <summary>Draws the track and its filled part, whose picture is that of the style's "on" state.</summary>
    protected virtual void DrawTrack(Canvas canvas, Rect track, Rect handle)
    {
        if (Style.Normal.Background is not { } trough)
            return;
        var line = track with { Y = track.Centre.Y - trough.Height / 2, Height = trough.Height };
        canvas.Sliced(trough, Style.Border, line, Tint);
        var filled = IsUpright ? line with { X = handle.Centre.X, Width = line.Right - handle.Centre.X } : line with { Width = handle.Centre.X - line.X };
        if (Style.OnNormal.Background is { } filling)
            canvas.Sliced(filling, Style.Border, filled.Shrunk(2), Tint);
    }
}
