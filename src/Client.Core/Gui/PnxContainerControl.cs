using System.Numerics;

namespace Larkon.Client;

/// <summary>A control that holds other controls: those on the child objects of its own object.</summary>
public abstract partial class PnxContainerControl : PnxControl
{
    static readonly GUIDepth[] BackToFront = [GUIDepth.Bottom, GUIDepth.Middle, GUIDepth.Top, GUIDepth.MostTop, GUIDepth.News];

    readonly Scroller scroller = new();
    readonly ScrollBar bar;
    float horizontalOffset;

    protected PnxContainerControl() => bar = new ScrollBar(scroller);

    /// <summary>Whether the content may be higher than the control and can be scrolled.</summary>
    public bool IsScrollView { get; set; }

    /// <summary>The height of the content; 0 for the lower end of the lowest child.</summary>
    public float ContentHeight { get; set; }

    /// <summary>How far the content is scrolled. Scroll bar, wheel and finger scroll it vertically, only code does horizontally.</summary>
    public Vector2 ScrollPosition
    {
        get => IsScrollView ? new Vector2(horizontalOffset, scroller.Offset) : Vector2.Zero;
        set
        {
            horizontalOffset = Math.Max(0, value.X);
            Measure();
            scroller.Offset = value.Y;
            OnScrolled();
        }
    }

    /// <summary>Scrolls just as far as needed to show this piece of the content.</summary>
    public void ScrollTo(float start, float length)
    {
        Measure();
        scroller.Show(start, length);
        OnScrolled();
    }

    /// <summary>Whether the content is higher than the control, which then has a scroll bar at its right edge.</summary>
    protected internal bool HasBar => IsScrollView && scroller.CanScroll;

    /// <summary>How far one notch of the wheel scrolls.</summary>
    protected float WheelStep { get => scroller.Notch; set => scroller.Notch = value; }

    /// <summary>Scrolls with a finger. Long content moves faster than the finger.</summary>
    internal void DragContent(float by)
    {
        Measure();
        ScrollPosition -= new Vector2(0, by * Math.Max(scroller.Content / scroller.View, 1));
    }

    /// <summary>Called when the content has moved or may have moved.</summary>
    protected virtual void OnScrolled() { }

    /// <summary>Draws the children in the coordinates of the content, back layers first. In a scroll view only visible ones are drawn.</summary>
    protected void DrawChildren(Canvas canvas)
    {
        if (IsScrollView)
            Measure();
        canvas.Save();
        canvas.Translate(Rect.X - ScrollPosition.X, Rect.Y - ScrollPosition.Y);
        if (IsScrollView)
            canvas.ClipTo(new Rect(ScrollPosition, Size));
        foreach (var depth in BackToFront)
        {
            foreach (var child in ChildControls)
            {
                if (child.DrawOrderInWindow == depth && IsInView(child))
                    child.Draw(canvas);
            }
        }
        canvas.Restore();
        if (IsScrollView)
            bar.Draw(canvas, Rect);
    }

    /// <summary>The frontmost control with this rank at a point in the parent's coordinates, or null.</summary>
    internal virtual PnxControl? Hit(Vector2 point, PointerRank rank)
    {
        if (!Rect.Contains(point))
            return null;
        if (HasBar && ScrollBar.In(Rect).Contains(point))
            return this;
        var inside = point - Rect.Position + ScrollPosition;
        for (var layer = BackToFront.Length - 1; layer >= 0; layer--)
        {
            for (var i = Owner.Children.Count - 1; i >= 0; i--)
            {
                if (Owner.Children[i] is not { IsActive: true } at || at.Get<PnxControl>() is not { Visible: true, IsClickDetecting: true } child
                    || child.DrawOrderInWindow != BackToFront[layer])
                    continue;
                if (child is PnxContainerControl container && container.Hit(inside, rank) is { } deeper)
                    return deeper;
                if (child.Covers(inside) && child.Rank == rank)
                    return child;
            }
        }
        return null;
    }

    protected bool IsBarHeld => bar.IsHeld;

    protected override bool CanBeCarried => IsBarHeld || base.CanBeCarried;

    protected override bool OnInput(in PointerEvent e)
    {
        if (!IsScrollView || !bar.OnPointer(e, CurViewPosition))
            return base.OnInput(e);
        OnScrolled();
        return true;
    }

    bool IsInView(PnxControl child) => !IsScrollView
        || (child.Rect.Bottom >= scroller.Offset && child.Rect.Y <= scroller.Offset + Rect.Height);

    /// <summary>Tells the scroller the height of the control and of its content.</summary>
    protected void Measure()
    {
        var height = ContentHeight;
        if (height == 0)
        {
            foreach (var child in ChildControls)
                height = Math.Max(height, child.Rect.Bottom);
        }
        scroller.Resize(Rect.Height, height);
        if (horizontalOffset > 0)
            horizontalOffset = Math.Min(horizontalOffset, Math.Max(0, RightEnd() - Rect.Width));
    }

    float RightEnd()
    {
        var end = 0f;
        foreach (var child in ChildControls)
            end = Math.Max(end, child.Rect.Right);
        return end;
    }
}
