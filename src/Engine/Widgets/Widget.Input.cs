using System.Numerics;

namespace Larkon.Engine;

/// <summary>What the pointer does to a widget. Behaviours on the same object hear it too, then the list that the widget lies in.</summary>
public partial class Widget : IDragSource
{
    bool wasDragged;

    /// <summary>Whether the pointer meets the widget at all, or what lies behind it.</summary>
    public bool IsTouchable { get; set; }

    /// <summary>A widget that is switched off still tells that the pointer lies over it, and can still be dragged with its list.</summary>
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
        // A list that heard of the press also has to hear of its end.
        if ((!isUsed || e.Act == PointerAct.Release) && this.Exists())
            isUsed |= Owner.GetAbove<ScrollView>()?.OnPointer(e) == true;
        wasDragged |= isUsed && e.Act != PointerAct.Wheel;
        return isUsed;
    }

    bool IDragSource.IsClick(bool afterDrag) => !wasDragged;

    /// <summary>Hears what happens to the widget before its behaviours do.</summary>
    /// <returns>As in <see cref="IPointerListener.OnPointer"/>.</returns>
    protected virtual bool OnInput(in PointerEvent e) => false;

    /// <summary>Where a point of the virtual screen lies in the widget's own frame, y downwards.</summary>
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

/// <summary>A behaviour that hears what the pointer does to the widget on its object.</summary>
public interface IPointerListener
{
    /// <returns>Whether a drag or a wheel was used: then the list around the widget rests, and the press ends without a click.</returns>
    bool OnPointer(in PointerEvent e);
}
