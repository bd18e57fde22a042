using System.Numerics;

namespace Larkon.Client;

/// <summary>A control that holds others: those on the objects right below its own.</summary>
public abstract partial class PnxContainerControl : PnxControl
{
    const float WheelNotch = 48;

    static readonly GUIDepth[] BackToFront = [GUIDepth.Bottom, GUIDepth.Middle, GUIDepth.Top, GUIDepth.MostTop];

    Vector2 scroll;

    /// <summary>Whether the children can be more than fits, and move.</summary>
    public bool IsScrollView { get; set; }

    /// <summary>How much room the children need; nothing means as much as there is.</summary>
    public Vector2 ContentSize { get; set; }

    /// <summary>How far the children are moved, within what can be reached.</summary>
    public Vector2 ScrollPosition
    {
        get => IsScrollView ? scroll : Vector2.Zero;
        set => scroll = Vector2.Clamp(value, Vector2.Zero, Vector2.Max(Vector2.Zero, ContentSize - Size));
    }

    /// <summary>Draws the children in their own frame, back layers first. In a scroll view only those that can be seen.</summary>
    protected void DrawChildren(Canvas canvas)
    {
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
    }

    /// <summary>
    /// The frontmost control at a point of the parent's frame. Those that take presses come before mere labels and pictures
    /// that may lie over them.
    /// </summary>
    internal PnxControl? Hit(Vector2 point, bool pressable)
    {
        if (!Rect.Contains(point))
            return null;
        var inside = point - Rect.Position + ScrollPosition;
        for (var layer = BackToFront.Length - 1; layer >= 0; layer--)
        {
            for (var i = Owner.Children.Count - 1; i >= 0; i--)
            {
                if (Owner.Children[i] is not { IsActive: true } at || at.Get<PnxControl>() is not { Visible: true, IsClickDetecting: true } child
                    || child.DrawOrderInWindow != BackToFront[layer])
                    continue;
                if (child is PnxContainerControl container && container.Hit(inside, pressable) is { } deeper)
                    return deeper;
                if (child.Covers(inside) && child.TakesPress == pressable)
                    return child;
            }
        }
        return null;
    }

    protected override bool OnInput(in PointerEvent e)
    {
        if (e.Act != PointerAct.Wheel || !IsScrollView)
            return base.OnInput(e);
        var before = scroll;
        ScrollPosition -= new Vector2(0, e.Wheel * WheelNotch);
        return scroll != before;
    }

    bool IsInView(PnxControl child) => !IsScrollView
        || (child.Rect.Bottom >= scroll.Y && child.Rect.Y <= scroll.Y + Rect.Height);
}
