using System.Numerics;

namespace Larkon.Engine;

/// <summary>
/// All screens made of widgets, drawn and touched panel by panel. Panels with a sorting
/// order above 0 are a layer of their own, so that other things can lie between the two.
/// </summary>
public sealed class WidgetLayer : IScreen, IPointerLayer
{
    readonly List<WidgetRoot> roots = [];
    readonly List<Panel> panels = [];
    readonly Sheet carried = new();
    Widget? selected;

    public WidgetLayer() => Front = new FrontLayer(this);

    /// <summary>Raised for every click of the player on a button, before the button reacts.</summary>
    public event Action<Button>? Clicked;

    /// <summary>Runs the action of a clicked button. The game replaces this, to ignore clicks while their request is under way.</summary>
    public Action<Button, Action> Do { get; set; } = static (_, deed) => deed();

    public FrontLayer Front { get; }

    /// <summary>The root that new screens belong to, or null.</summary>
    public WidgetRoot? Root => roots.Count == 0 ? null : roots[0];

    /// <summary>The widget that was pressed last, or null.</summary>
    public Widget? Selected
    {
        get => selected.Exists() ? selected : null;
        set
        {
            var old = Selected;
            if (old == value)
                return;
            selected = value;
            old?.Owner.Get<EventTrigger>()?.Run(TriggerKind.Deselect);
            value?.Owner.Get<EventTrigger>()?.Run(TriggerKind.Select);
        }
    }

    /// <summary>The object that is drawn at the pointer during a drag, and its distance from its place.</summary>
    internal (SceneObject Thing, Vector2 Way)? Carried { get; set; }

    public void Draw(Canvas canvas)
    {
        Arrange();
        Draw(canvas, inFront: false);
    }

    /// <summary>The frontmost touchable widget at a point of the screen, or null.</summary>
    public IPointerTarget? Hit(Vector2 point) => Hit(point, inFront: false);

    void Draw(Canvas canvas, bool inFront)
    {
        foreach (var panel in panels)
        {
            if (panel.SortingOrder > 0 == inFront)
                panel.Sheet.Draw(canvas);
        }
    }

    void DrawCarried(Canvas canvas)
    {
        if (Carried is not ({ IsActive: true } thing, var way) || Root is not { } root)
            return;
        carried.Begin(root.View * Matrix3x2.CreateTranslation(way), root.Sheet.Clip);
        Spread(thing, carried, 1);
        carried.Draw(canvas);
    }

    IPointerTarget? Hit(Vector2 point, bool inFront)
    {
        Arrange();
        for (var i = panels.Count - 1; i >= 0; i--)
        {
            if (panels[i].SortingOrder > 0 == inFront && panels[i].Sheet.Hit(point) is { } widget)
                return widget;
        }
        return null;
    }

    internal void TellClicked(Button button) => Clicked?.Invoke(button);

    internal void Add(WidgetRoot root) => roots.Add(root);

    internal void Remove(WidgetRoot root) => roots.Remove(root);

    /// <summary>Whether an object is among the widgets, and not in the scene.</summary>
    internal bool Holds(SceneObject thing)
    {
        if (roots.Count == 0)
            return false;
        for (var at = thing; at != null; at = at.Parent)
        {
            foreach (var root in roots)
            {
                if (root.Owner == at)
                    return true;
            }
        }
        return false;
    }

    void Arrange()
    {
        panels.Clear();
        foreach (var root in roots)
        {
            if (!root.Owner.IsActive)
                continue;
            root.Sheet.Begin(root.View, new Rect(Vector2.Zero, Game.Current.Screen));
            Spread(root.Owner, root.Sheet, 1);
        }
    }

    /// <summary>Adds an object and everything below it to a sheet. What belongs to other panels goes to their sheets.</summary>
    void Spread(SceneObject at, Sheet sheet, float alpha)
    {
        foreach (var component in at.ComponentSpan)
        {
            switch (component)
            {
                case Panel panel when sheet != carried:
                    if (!panel.IsShown)
                        return;
                    alpha *= panel.Alpha;
                    sheet = Open(panel, sheet);
                    sheet.Add(panel, int.MinValue, alpha);
                    break;
                case Widget widget:
                    alpha *= widget.Alpha;
                    if (widget.IsShown)
                        sheet.Add(widget, widget.Depth, alpha);
                    break;
                case Drawable { IsShown: true }:
                    sheet.Add(component, int.MaxValue, alpha);
                    break;
            }
        }
        if (alpha <= 0)
            return;
        foreach (var child in at.ChildSpan)
        {
            if (child.IsActive)
                Spread(child, sheet, alpha);
        }
    }

    Sheet Open(Panel panel, Sheet around)
    {
        if (panel.Sheet != around)
            panel.Sheet.Begin(around.View, around.Clip);
        if (panel.Clips)
            panel.Sheet.Narrow(panel.Box.Transformed(panel.Owner.Flat * around.View));
        var at = panels.Count;
        while (at > 0 && panel.IsBehind(panels[at - 1]))
            at--;
        panels.Insert(at, panel);
        return panel.Sheet;
    }

    /// <summary>The panels with a sorting order above 0. They are drawn after the others, whose drawing has arranged all panels.</summary>
    public sealed class FrontLayer : IScreen, IPointerLayer
    {
        readonly WidgetLayer all;

        internal FrontLayer(WidgetLayer all) => this.all = all;

        public void Draw(Canvas canvas)
        {
            all.Draw(canvas, inFront: true);
            all.DrawCarried(canvas);
        }

        public IPointerTarget? Hit(Vector2 point) => all.Hit(point, inFront: true);
    }
}
