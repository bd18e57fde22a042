using System.Numerics;

namespace Larkon.Engine;

/// <summary>
/// Lets the player drag a widget onto another one. Meanwhile its picture follows the pointer; the widget itself and the list around it do not move.
/// </summary>
public class DragItem : Behaviour, IPointerListener
{
    Vector2 from;
    bool isCarried;
    bool canLand;

    /// <summary>Whether the widget must be held for a moment before it can be dragged. An earlier drag scrolls the list.</summary>
    public bool NeedsHold { get; set; }

    /// <summary>Raised when the widget was dropped on another one.</summary>
    public event Action<Widget>? Dropped;

    bool IPointerListener.OnPointer(in PointerEvent e)
    {
        if (e.Button != PointerButton.Left)
            return false;
        switch (e.Act)
        {
            case PointerAct.Press:
                (from, canLand) = (e.Position, false);
                return false;
            case PointerAct.Held when NeedsHold && !isCarried:
            case PointerAct.DragStart when !NeedsHold:
                isCarried = true;
                OnDragStarted();
                break;
            case PointerAct.Release when isCarried:
                (isCarried, canLand) = (false, true);
                OnDragEnded();
                return true;
        }
        if (isCarried)
            Game.Current.Widgets.Carried = (Owner, e.Position - from);
        return isCarried;
    }

    internal void Land(Widget surface)
    {
        if (!canLand)
            return;
        canLand = false;
        OnDropped(surface);
    }

    protected virtual void OnDragStarted() { }

    /// <summary>Runs when the button is released, wherever the pointer is.</summary>
    protected virtual void OnDragEnded() => Game.Current.Widgets.Carried = null;

    protected virtual void OnDropped(Widget surface) => Dropped?.Invoke(surface);

    protected internal override void OnCreated()
    {
        if (Owner.Get<Widget>() is { } widget)
            widget.IsTouchable = true;
    }

    protected internal override void OnDisabled()
    {
        if (!isCarried)
            return;
        isCarried = false;
        OnDragEnded();
    }
}
