namespace Larkon.Client;

/// <summary>The bar at the right edge of something that is longer than its view, wherever there is such a thing.</summary>
sealed class ScrollBar(Scroller scroller)
{
    public const float Width = 12;

    /// <summary>Whether the pointer moves the bar itself.</summary>
    public bool IsHeld { get; private set; }

    /// <summary>Where the bar lies in a view.</summary>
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

    /// <summary>Takes the wheel anywhere in the view, and the pointer on the bar.</summary>
    /// <param name="view">The view on the screen.</param>
    /// <returns>Whether the event was about scrolling.</returns>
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
