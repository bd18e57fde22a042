using System.Numerics;

namespace Larkon.Engine;

/// <summary>
/// A piece of a screen that is made of widgets. Its object's place counts from the parent's, y upwards; alpha and scale of a
/// widget hold for everything below it too. A bare one shows the background of its style, or nothing: an area that holds
/// others together or takes the pointer.
/// </summary>
public partial class Widget : Component
{
    Style? style;
    Color color = Color.White;

    /// <summary>The size that was asked for. Where it is 0, widgets with a content are as large as that.</summary>
    public Vector2 Size { get; set; }

    /// <summary>How wide the widget is now, also right after its text was set.</summary>
    public float Width => Box.Width;

    public float Height => Box.Height;

    /// <summary>The point of the widget that stands at its object's place.</summary>
    public Alignment Pivot { get; set; } = Alignment.MiddleCentre;

    /// <summary>The order inside the panel: higher ones lie in front. Equal ones follow the tree.</summary>
    public int Depth { get; set; }

    /// <summary>A widget that is not shown takes no input either. What lies below it stays.</summary>
    public bool IsShown { get; set; } = true;

    /// <summary>The widget's own colour. Its opacity is <see cref="Alpha"/>.</summary>
    public virtual Color Color
    {
        get => color.WithAlpha(Alpha);
        set => (color, Alpha) = (value, value.A / 255f);
    }

    /// <summary>How much can be seen of the widget and everything below it, from 0 to 1. At 0 nothing of it can be touched.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>The widget's own look. Without one in the template it is a copy of the skin's style for its kind.</summary>
    public Style Style
    {
        get => style ??= DefaultStyle();
        set => style = value;
    }

    /// <summary>Where a template puts the widget: see <see cref="Place"/>.</summary>
    public Rect? Rect { private get; set; }

    /// <summary>Puts the widget where controls would count it: from the upper left corner of the widget around it, y downwards.</summary>
    public void Place(Rect rect)
    {
        Size = rect.Size;
        var at = rect.Position - Frame.Position;
        var around = Owner.Parent;
        for (; around != null && around.Get<Widget>() is null; around = around.Parent)
            at -= new Vector2(around.LocalPosition.X, -around.LocalPosition.Y);
        at += around?.Get<Widget>()!.Frame.Position ?? -WidgetRoot.Design / 2;
        Owner.LocalPosition = Owner.LocalPosition with { X = at.X, Y = -at.Y };
    }

    /// <summary>The area that everything below an object fills, in that object's frame with y downwards. What is switched off does not count.</summary>
    /// <param name="withOwn">Whether the object's own widget counts too.</param>
    public static Rect Around(SceneObject tree, bool withOwn = true)
    {
        if (!Matrix3x2.Invert(tree.Flat, out var toTree))
            return default;
        var area = withOwn && tree.Get<Widget>() is { } own ? own.Box : default;
        foreach (var child in tree.ChildSpan)
            Add(child, toTree, ref area);
        return area;

        static void Add(SceneObject at, Matrix3x2 toTree, ref Rect area)
        {
            if (!at.IsActive)
                return;
            if (at.Get<Widget>() is { } widget)
                area = area.Union(widget.Box.Transformed(at.Flat * toTree));
            foreach (var child in at.ChildSpan)
                Add(child, toTree, ref area);
        }
    }

    /// <summary>The size on the screen: the one that was asked for, or that of the content.</summary>
    protected virtual Vector2 ActualSize => Size;

    /// <summary>The name of the skin's style for this kind of widget, or none.</summary>
    protected virtual string? StyleName => null;

    /// <summary>Where the widget lies in its own frame, y downwards as on a canvas.</summary>
    protected internal virtual Rect Box => Frame;

    /// <summary>The colour to draw with. Opacity comes with the canvas.</summary>
    protected Color Tint => color with { A = 255 };

    /// <summary>Which look of a style shows the widget's present state.</summary>
    protected internal virtual Look LookOf(Style style) => style.Normal;

    protected virtual Style DefaultStyle() =>
        StyleName is { } name && Game.Current.Templates.Skin.Find(name) is { } found ? found.Copy() : new Style();

    internal void Draw(Canvas canvas, Matrix3x2 view) => canvas.Draw(this, Owner.Flat * view, static (widget, on) => widget.Draw(on));

    /// <summary>Records the widget around its own origin, y downwards.</summary>
    protected virtual void Draw(Canvas canvas)
    {
        if ((style != null || StyleName != null) && LookOf(Style).Shown is { } background)
            canvas.Sliced(background, Style.Border, Box, Tint);
    }

    protected internal override void OnCreated()
    {
        if (Rect is { } rect)
            Place(rect);
    }

    Rect Frame
    {
        get
        {
            var size = ActualSize;
            return new Rect(size * new Vector2((int)Pivot % 3, (int)Pivot / 3) / -2, size);
        }
    }
}
