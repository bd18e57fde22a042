namespace Larkon.Client;

/// <summary>The scroll bar at the right edge of content that is longer than its view.</summary>
sealed class ScrollBar(Scroller scroller)
{
    public const float Width = 12;

    /// <summary>Whether the player is dragging the bar.</summary>
    public bool IsHeld { get; private set; }

    /// <summary>The rectangle of the bar in a view.</summary>
    public static Rect In(Rect view) => view with { X = view.Right - Width, Width = Width };

    public void Draw(Canvas canvas, Rect view)
    {
        if (!scroller.CanScroll)
            return;
        var bar = In(view);
        var (start, length) = scroller.Thumb(bar.Height);
        Part(canvas, "VerticalScrollbar", bar);
        Part(canvas, "VerticalScrollbarThumb", bar with { Y = bar.Y + start, Height = length });
    }

    /// <summary>Handles the wheel anywhere in the view, and presses on the bar.</summary>
    /// <param name="view">The view on the screen.</param>
    /// <returns>Whether the event was used for scrolling.</returns>
    public bool OnPointer(in PointerEvent e, Rect view)
    {
        var bar = In(view);
        switch (e.Act)
        {
            case PointerAct.Wheel:
                return scroller.Wheel(e.Wheel);
            case PointerAct.Press when e.Button == PointerButton.Left && scroller.CanScroll && e.Position.X >= bar.X:
                scroller.Press(e.Position.Y - bar.Y, bar.Height);
                return IsHeld = true;
            case PointerAct.Drag when IsHeld:
                scroller.Drag(e.Position.Y - bar.Y, bar.Height);
                return true;
            case PointerAct.Release:
                IsHeld = false;
                return false;
            default:
                return false;
        }
    }

    internal static void Part(Canvas canvas, string style, Rect target)
    {
        if (Game.Current.Templates.Skin.Find(style) is { Normal.Background: { } picture } found)
            canvas.Sliced(picture, found.Border, target, Color.White);
    }
}
