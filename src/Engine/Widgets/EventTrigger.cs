namespace Larkon.Engine;

/// <summary>The events of a widget. Windows use their numbers, so these must not change.</summary>
public enum TriggerKind
{
    HoverOver, HoverOut, Press, Release,
    /// <summary>The widget was pressed. It is deselected when another one is pressed.</summary>
    Select, Deselect,
    Click, DoubleClick, DragStart, DragEnd,
    /// <summary>Another target that is being dragged has come over the widget, or has left it.</summary>
    DragOver, DragOut,
    Drag,
}

/// <summary>Makes any widget touchable, and calls actions for what the pointer and its left button do to it.</summary>
public sealed class EventTrigger : Behaviour, IPointerListener
{
    readonly Callbacks?[] lists = new Callbacks?[Enum.GetValues<TriggerKind>().Length];

    public Callbacks this[TriggerKind kind] => lists[(int)kind] ??= new Callbacks();

    /// <summary>Removes all actions for this event, including those added by other code.</summary>
    public void DelEvent(TriggerKind kind) => lists[(int)kind]?.Clear();

    bool IPointerListener.OnPointer(in PointerEvent e)
    {
        var isOther = Game.Current.Router.Dragged is { } dragged && dragged != Owner.Get<Widget>();
        switch (e.Act)
        {
            case PointerAct.Over:
                Run(TriggerKind.HoverOver);
                if (isOther)
                    Run(TriggerKind.DragOver);
                break;
            case PointerAct.Out:
                Run(TriggerKind.HoverOut);
                if (isOther)
                    Run(TriggerKind.DragOut);
                break;
            default:
                if (e.Button == PointerButton.Left && KindOf(e.Act) is { } kind)
                    Run(kind);
                break;
        }
        return false;
    }

    protected internal override void OnCreated()
    {
        if (Owner.Get<Widget>() is { } widget)
            widget.IsTouchable = true;
    }

    internal void Run(TriggerKind kind) => lists[(int)kind]?.Run(this);

    static TriggerKind? KindOf(PointerAct act) => act switch
    {
        PointerAct.Press => TriggerKind.Press,
        PointerAct.Release => TriggerKind.Release,
        PointerAct.Click => TriggerKind.Click,
        PointerAct.DoubleClick => TriggerKind.DoubleClick,
        PointerAct.DragStart => TriggerKind.DragStart,
        PointerAct.Drag => TriggerKind.Drag,
        PointerAct.DragEnd => TriggerKind.DragEnd,
        _ => null,
    };
}
