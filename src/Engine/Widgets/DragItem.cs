using System.Numerics;

namespace Larkon.Engine;

/// <summary>
/// Lets a widget be carried to another one. Its picture follows the pointer, the widget itself stays, and so does the list
/// around it meanwhile.
/// </summary>
public class DragItem : Behaviour, IPointerListener
{
    Vector2 from;
    bool isCarried;
    bool canLand;

    /// <summary>The widget comes off only after it was held for a moment: before that a drag moves the list.</summary>
    public bool NeedsHold { get; set; }

    /// <summary>The widget was let go over another one.</summary>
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

    /// <summary>The button was let go, wherever that was.</summary>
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
