namespace Larkon.Engine;

/// <summary>A long content behind a small opening, along one direction: how far it is moved, and its bar.</summary>
public sealed class Scroller
{
    const float LeastThumb = 40;

    float offset;
    float grabbed;

    public float View { get; private set; }

    public float Content { get; private set; }

    /// <summary>How much of the content lies before the opening; always within what can be reached.</summary>
    public float Offset
    {
        get => offset;
        set => offset = Math.Clamp(value, 0, Furthest);
    }

    public float Furthest => Math.Max(0, Content - View);

    public bool CanScroll => Furthest > 0;

    public bool IsAtEnd => offset >= Furthest - 0.5f;

    /// <summary>How far one notch of the wheel goes.</summary>
    public float Notch { get; set; } = 48;

    /// <summary>Tells the sizes again. A content that was read to its end stays there when <paramref name="follow"/> asks for it.</summary>
    public void Resize(float view, float content, bool follow = false)
    {
        var wasAtEnd = IsAtEnd;
        (View, Content) = (view, content);
        Offset = follow && wasAtEnd ? Furthest : offset;
    }

    /// <returns>Whether anything moved: a wheel at the end of a list is left to what lies around it.</returns>
    public bool Wheel(float notches)
    {
        var before = offset;
        Offset -= notches * Notch;
        return offset != before;
    }

    /// <summary>Moves just as far as it takes to show this piece of the content.</summary>
    public void Show(float start, float length)
    {
        if (start < offset)
            Offset = start;
        else if (start + length > offset + View)
            Offset = start + length - View;
    }

    /// <summary>Where the thumb lies on a bar of this length.</summary>
    public (float Start, float Length) Thumb(float bar)
    {
        if (!CanScroll)
            return (0, bar);
        var length = Math.Min(bar, Math.Max(LeastThumb, bar * View / Content));
        return ((bar - length) * offset / Furthest, length);
    }

    /// <summary>A press on the bar: on the thumb it takes hold of it, beside it the content moves by a page.</summary>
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
