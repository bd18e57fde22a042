using System.Numerics;

namespace Larkon.Client;

/// <summary>A control that holds others: those on the objects right below its own.</summary>
public abstract partial class PnxContainerControl : PnxControl
{
    static readonly GUIDepth[] BackToFront = [GUIDepth.Bottom, GUIDepth.Middle, GUIDepth.Top, GUIDepth.MostTop, GUIDepth.News];

    readonly Scroller scroller = new();
    readonly ScrollBar bar;
    float sideways;

    protected PnxContainerControl() => bar = new ScrollBar(scroller);

    /// <summary>Whether the children can be more than fits, and move up and down.</summary>
    public bool IsScrollView { get; set; }

    /// <summary>How much room the children need; nothing means as far as the lowest one reaches.</summary>
    public float ContentHeight { get; set; }

    /// <summary>How far the children are moved, within what can be reached. Bar, wheel and finger move them up and down, only code to the side.</summary>
    public Vector2 ScrollPosition
    {
        get => IsScrollView ? new Vector2(sideways, scroller.Offset) : Vector2.Zero;
        set
        {
            sideways = Math.Max(0, value.X);
            Measure();
            scroller.Offset = value.Y;
            OnScrolled();
        }
    }

    /// <summary>Moves the children just as far as it takes to show this piece of the content.</summary>
    public void ScrollTo(float start, float length)
    {
        Measure();
        scroller.Show(start, length);
        OnScrolled();
    }

    /// <summary>Whether there is more than fits, and so a bar at the right edge.</summary>
    protected internal bool HasBar => IsScrollView && scroller.CanScroll;

    /// <summary>How far one notch of the wheel goes.</summary>
    protected float WheelStep { get => scroller.Notch; set => scroller.Notch = value; }

    /// <summary>A finger pulls the children along, long ones faster than it goes itself.</summary>
    internal void DragContent(float by)
    {
        Measure();
        ScrollPosition -= new Vector2(0, by * Math.Max(scroller.Content / scroller.View, 1));
    }

    /// <summary>The children have moved, or may have.</summary>
    protected virtual void OnScrolled() { }

    /// <summary>Draws the children in their own frame, back layers first. In a scroll view only those that can be seen.</summary>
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

    /// <summary>The frontmost control of a rank at a point of the parent's frame.</summary>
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

    /// <summary>Compares the room that the children need with the room that there is.</summary>
    protected void Measure()
    {
        var height = ContentHeight;
        if (height == 0)
        {
            foreach (var child in ChildControls)
                height = Math.Max(height, child.Rect.Bottom);
        }
        scroller.Resize(Rect.Height, height);
        if (sideways > 0)
            sideways = Math.Min(sideways, Math.Max(0, RightEnd() - Rect.Width));
    }

    float RightEnd()
    {
        var end = 0f;
        foreach (var child in ChildControls)
            end = Math.Max(end, child.Rect.Right);
        return end;
    }
}
