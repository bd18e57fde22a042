namespace Larkon.Client;

/// <summary>How the bar beside a long content looks, wherever there is one.</summary>
static class ScrollBar
{
    public const float Width = 12;

    public static void Draw(Canvas canvas, Rect bar, Scroller scroller)
    {
        var skin = Game.Current.Templates.Skin;
        if (skin.Find("VerticalScrollbar") is { Normal.Background: { } track } trackStyle)
            canvas.Sliced(track, trackStyle.Border, bar, Color.White);
        var (start, length) = scroller.Thumb(bar.Height);
        if (skin.Find("VerticalScrollbarThumb") is { Normal.Background: { } thumb } thumbStyle)
            canvas.Sliced(thumb, thumbStyle.Border, bar with { Y = bar.Y + start, Height = length }, Color.White);
    }
}
