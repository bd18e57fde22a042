using System.Numerics;

namespace Larkon.Engine;

/// <summary>The input of a widget. Behaviours on the same object get it next, then the list around the widget.</summary>
public partial class Widget : IDragSource
{
    bool wasDragged;

    /// <summary>Whether the pointer can hit the widget. Otherwise it hits what lies behind.</summary>
    public bool IsTouchable { get; set; }

    /// <summary>Whether the widget can be used. If not, it still notices the pointer over it, and can be dragged with its list.</summary>
    public bool IsEnabled { get; set; } = true;

    protected Pressable press;

    IPointerTarget? IPointerTarget.Outer => Owner.GetAbove<ScrollView>()?.Owner.Parent?.GetAbove<Widget>();

    bool IPointerTarget.OnPointer(in PointerEvent e)
    {
        press.OnPointer(e);
        if (!Owner.IsActive)
            return false;
        if (e is { Act: PointerAct.Press, Button: PointerButton.Left })
        {
            wasDragged = false;
            Game.Current.Widgets.Selected = this;
        }
        var isUsed = (IsEnabled || e.Act is PointerAct.Over or PointerAct.Out) && Tell(e);
        // A list that got the press also needs the release.
        if ((!isUsed || e.Act == PointerAct.Release) && this.Exists())
            isUsed |= Owner.GetAbove<ScrollView>()?.OnPointer(e) == true;
        wasDragged |= isUsed && e.Act != PointerAct.Wheel;
        return isUsed;
    }

    bool IDragSource.IsClick(bool afterDrag) => !wasDragged;

    /// <summary>Handles what happens to the widget before its behaviours do.</summary>
    /// <returns>As in <see cref="IPointerListener.OnPointer"/>.</returns>
    protected virtual bool OnInput(in PointerEvent e) => false;

    /// <summary>Converts a point of the virtual screen to the widget's own coordinates, y downwards.</summary>
    protected Vector2 Inside(Vector2 point) =>
        Owner.GetAbove<Panel>() is { } panel && Matrix3x2.Invert(Owner.Flat * panel.Sheet.View, out var inverse)
            ? Vector2.Transform(point, inverse)
            : point;

    bool Tell(in PointerEvent e)
    {
        var isUsed = OnInput(e);
        if (e is { Act: PointerAct.Drop, Dragged: Widget { IsAlive: true } from } && this.Exists())
            from.Owner.Get<DragItem>()?.Land(this);
        for (var i = 0; this.Exists() && i < Owner.Components.Count; i++)
        {
            if (Owner.Components[i] is IPointerListener listener)
                isUsed |= listener.OnPointer(e);
        }
        return isUsed;
    }
}

/// <summary>A behaviour that handles what the pointer does to the widget on its object.</summary>
public interface IPointerListener
{
    /// <returns>Whether the event was used. Then the list around the widget ignores it, and the press does not end with a click.</returns>
    bool OnPointer(in PointerEvent e);
}
