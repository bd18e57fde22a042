namespace Larkon.Engine;

/// <summary>What can happen to a widget. The numbers are those by which windows ask for it.</summary>
public enum TriggerKind
{
    HoverOver, HoverOut, Press, Release,
    /// <summary>The widget was pressed last; after another one was, it is deselected.</summary>
    Select, Deselect,
    Click, DoubleClick, DragStart, DragEnd,
    /// <summary>Something else that is being dragged came over the widget, and left it.</summary>
    DragOver, DragOut,
    Drag,
}

/// <summary>Makes any widget touchable, and keeps lists of those who want to hear what the left button and the pointer do to it.</summary>
public sealed class EventTrigger : Behaviour, IPointerListener
{
    readonly Callbacks?[] lists = new Callbacks?[Enum.GetValues<TriggerKind>().Length];

    public Callbacks this[TriggerKind kind] => lists[(int)kind] ??= new Callbacks();

    /// <summary>Nobody hears of this any more, whoever has asked for it.</summary>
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
