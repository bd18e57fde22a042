using System.Numerics;

namespace Larkon.Engine;

/// <summary>
/// A part of a screen made of widgets. Its object's position is relative to the parent's, y upwards; alpha and scale also affect
/// everything below. A plain one shows the background of its style, if it has one; it groups other widgets or catches the pointer.
/// </summary>
public partial class Widget : Component
{
    Style? style;
    Color color = Color.White;

    /// <summary>The requested size. Where it is 0, widgets with content are as large as that.</summary>
    public Vector2 Size { get; set; }

    /// <summary>The present width, also right after the text was changed.</summary>
    public float Width => Box.Width;

    public float Height => Box.Height;

    /// <summary>The point of the widget that lies at its object's position.</summary>
    public Alignment Pivot { get; set; } = Alignment.MiddleCentre;

    /// <summary>The order inside the panel: higher ones are in front. Equal ones have the order of the tree.</summary>
    public int Depth { get; set; }

    /// <summary>Whether the widget is drawn and gets input. Those below it are not affected.</summary>
    public bool IsShown { get; set; } = true;

    /// <summary>The widget's own colour. Its opacity is <see cref="Alpha"/>.</summary>
    public virtual Color Color
    {
        get => color.WithAlpha(Alpha);
        set => (color, Alpha) = (value, value.A / 255f);
    }

    /// <summary>The opacity of the widget and everything below it, from 0 to 1. At 0 they can't be touched.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>The widget's own style. Without one in the template it is a copy of the skin's style for this kind of widget.</summary>
    public Style Style
    {
        get => style ??= DefaultStyle();
        set => style = value;
    }

    /// <summary>Where a template places the widget: see <see cref="Place"/>.</summary>
    public Rect? Rect { private get; set; }

    /// <summary>Places the widget in the way of controls: from the upper left corner of the widget around it, y downwards.</summary>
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

    /// <summary>The area that all active widgets below an object fill, in that object's coordinates with y downwards.</summary>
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

    /// <summary>The size on the screen: the requested one, or that of the content.</summary>
    protected virtual Vector2 ActualSize => Size;

    /// <summary>The name of the skin's style for this kind of widget, or null.</summary>
    protected virtual string? StyleName => null;

    /// <summary>The widget's area in its own coordinates, y downwards as on a canvas.</summary>
    protected internal virtual Rect Box => Frame;

    /// <summary>The colour to draw with. The canvas applies the opacity.</summary>
    protected Color Tint => color with { A = 255 };

    /// <summary>The look of a style for the widget's present state.</summary>
    protected internal virtual Look LookOf(Style style) => style.Normal;

    protected virtual Style DefaultStyle() =>
        StyleName is { } name && Game.Current.Templates.Skin.Find(name) is { } found ? found.Copy() : new Style();

    internal void Draw(Canvas canvas, Matrix3x2 view) => canvas.Draw(this, Owner.Flat * view, static (widget, on) => widget.Draw(on));

    /// <summary>Draws the widget around its own origin, with y downwards.</summary>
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
