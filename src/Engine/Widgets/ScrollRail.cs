/*
 * Turns presses and drags on the rail into movements of a ScrollView, and draws the track and
 * thumb from the same state. Both paths use Direction to pick the view's scroller and the rail's
 * length along it; a square rail counts as vertical. Without a living view it neither reacts nor
 * draws.
 */
using System.Numerics;

namespace Larkon.Engine;

public enum RailVisibility { Always, OnlyIfNeeded, WhenDragging }

/// <summary>The scroll bar of a scroll view. It scrolls in the direction of its longer side.</summary>
public sealed class ScrollRail : Widget
{
    public ScrollRail() => IsTouchable = true;

    public ScrollView? View { get; set; }

    public RailVisibility Visibility { get; set; } = RailVisibility.OnlyIfNeeded;

    protected override string StyleName => "VerticalScrollbar";

    protected override bool OnInput(in PointerEvent e)
    {
        if (View is not { IsAlive: true } view || e.Act is not (PointerAct.Press or PointerAct.Drag))
            return false;
        var (scroller, length) = Direction(view);
        var at = Inside(e.Position) - Box.Position;
        var along = Width > Height ? at.X : at.Y;
        if (e.Act == PointerAct.Press)
            scroller.Press(along, length);
        else
            scroller.Drag(along, length);
        // The view takes over the scroller's offset in its next OnFrame, and any glide ends.
        view.Follow();
        return true;
    }

    protected override void Draw(Canvas canvas)
    {
        if (View is not { IsAlive: true } view)
            return;
        var (scroller, length) = Direction(view);
        // Only Always shows a rail that has nothing to scroll; WhenDragging also needs a moving
        // view or a pressed rail.
        if ((!scroller.CanScroll && Visibility != RailVisibility.Always) || (Visibility == RailVisibility.WhenDragging && !view.IsMoving && !press.IsPressed))
            return;
        var box = Box;
        if (Width > Height)
        {
            // The skin has only vertical bars: a horizontal one is drawn with x and y exchanged.
            canvas.Transform(new Matrix3x2(0, 1, 1, 0, 0, 0));
            // Exchanged as well, so that the transform puts it back in place: a 200 by 10 box
            // becomes 10 by 200 here.
            box = new Rect(box.Y, box.X, box.Height, box.Width);
        }
        if (Style.Normal.Background is { } track)
            canvas.Sliced(track, Style.Border, box, Tint);
        var (start, thumbLength) = scroller.Thumb(length);
        if (Game.Current.Templates.Skin.Find("VerticalScrollbarThumb") is { Normal.Background: { } thumb } look)
            canvas.Sliced(thumb, look.Border, box with { Y = box.Y + start, Height = thumbLength }, Tint);
    }

    (Scroller Scroller, float Length) Direction(ScrollView view) => Width > Height ? (view.Across, Width) : (view.Down, Height);
}
