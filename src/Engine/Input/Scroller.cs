namespace Larkon.Engine;

/// <summary>Scrolls long content behind a shorter view in one direction, and places the thumb of its scroll bar.</summary>
public sealed class Scroller
{
    const float LeastThumb = 40;

    float offset;
    float grabbed;

    public float View { get; private set; }

    public float Content { get; private set; }

    /// <summary>How much of the content lies before the view, from 0 to <see cref="Furthest"/>.</summary>
    public float Offset
    {
        get => offset;
        set => offset = Math.Clamp(value, 0, Furthest);
    }

    public float Furthest => Math.Max(0, Content - View);

    public bool CanScroll => Furthest > 0;

    public bool IsAtEnd => offset >= Furthest - 0.5f;

    /// <summary>How far one notch of the wheel scrolls.</summary>
    public float Notch { get; set; } = 48;

    /// <summary>Sets the sizes. With <paramref name="follow"/>, a content whose end was visible stays at its end.</summary>
    public void Resize(float view, float content, bool follow = false)
    {
        var wasAtEnd = IsAtEnd;
        (View, Content) = (view, content);
        Offset = follow && wasAtEnd ? Furthest : offset;
    }

    /// <returns>Whether the content has moved. If not, the wheel is left to what lies around the list.</returns>
    public bool Wheel(float notches)
    {
        var before = offset;
        Offset -= notches * Notch;
        return offset != before;
    }

    /// <summary>Scrolls just as far as needed to make this piece of the content visible.</summary>
    public void Show(float start, float length)
    {
        if (start < offset)
            Offset = start;
        else if (start + length > offset + View)
            Offset = start + length - View;
    }

    /// <summary>Where the thumb lies on a scroll bar of this length.</summary>
    public (float Start, float Length) Thumb(float bar)
    {
        if (!CanScroll)
            return (0, bar);
        var length = Math.Min(bar, Math.Max(LeastThumb, bar * View / Content));
        return ((bar - length) * offset / Furthest, length);
    }

    /// <summary>Handles a press on the scroll bar: on the thumb it begins to drag it, beside it the content scrolls by a page.</summary>
    public void Press(float at, float bar)
    {
        var (start, length) = Thumb(bar);
        if (at < start || at >= start + length)
        {
            Offset += at < start ? -View : View;
            (start, length) = Thumb(bar);
        }
        grabbed = Math.Clamp(at - start, 0, length);
    }

    public void Drag(float at, float bar)
    {
        var (_, length) = Thumb(bar);
        if (bar > length)
            Offset = (at - grabbed) / (bar - length) * Furthest;
    }
}
