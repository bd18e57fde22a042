using System.Numerics;

namespace Larkon.Engine;

/// <summary>What a panel shows in the present picture, from back to front.</summary>
sealed class Sheet
{
    readonly record struct Shown(Component Thing, int Depth, float Alpha);

    readonly List<Shown> things = [];

    /// <summary>Transforms the coordinates of the widgets' world into those of the virtual screen.</summary>
    public Matrix3x2 View { get; private set; }

    /// <summary>The part of the virtual screen in which the panel is visible.</summary>
    public Rect Clip { get; private set; }

    public void Begin(Matrix3x2 view, Rect clip)
    {
        things.Clear();
        (View, Clip) = (view, clip);
    }

    public void Narrow(Rect clip) => Clip = Clip.Intersect(clip);

    /// <summary>Inserts a thing in front of all with the same or a lower depth. Most come in that order, so few have to be moved.</summary>
    public void Add(Component thing, int depth, float alpha)
    {
        if (alpha <= 0)
            return;
        var at = things.Count;
        while (at > 0 && things[at - 1].Depth > depth)
            at--;
        things.Insert(at, new Shown(thing, depth, alpha));
    }

    public void Draw(Canvas canvas)
    {
        canvas.Save();
        canvas.ClipTo(Clip);
        foreach (var (thing, _, alpha) in things)
        {
            canvas.Save();
            canvas.Tint(Color.White.WithAlpha(alpha));
            if (thing is Widget widget)
                widget.Draw(canvas, View);
            else
                ((Drawable)thing).Draw(canvas, View);
            canvas.Restore();
        }
        canvas.Restore();
    }

    /// <summary>The frontmost touchable widget at a point of the screen, or null.</summary>
    public Widget? Hit(Vector2 point)
    {
        if (!Clip.Contains(point))
            return null;
        for (var i = things.Count - 1; i >= 0; i--)
        {
            if (things[i].Thing is Widget { IsTouchable: true } widget && Matrix3x2.Invert(widget.Owner.Flat * View, out var inverse)
                && widget.Box.Contains(Vector2.Transform(point, inverse)))
                return widget;
        }
        return null;
    }
}
