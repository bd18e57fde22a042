using System.Numerics;
using static Larkon.Engine.InputTargets;

namespace Larkon.Engine;

/// <summary>
/// Turns raw input into events for those whom it concerns: the windows from front to back, then the widgets, then the scene.
/// </summary>
public sealed class Router
{
    /// <summary>The longest time between the two clicks of a double click.</summary>
    public const double DoubleClickSeconds = 0.4;

    const float DragDistance = 5;

    /// <summary>Two touches of one place are further apart than two clicks.</summary>
    const float FingerDistance = 30;

    const double FirstRepeat = 0.4;
    const double NextRepeat = 0.1;

    readonly Press[] presses = [new(), new(), new()];
    IPointerTarget? over;
    IPointerTarget? clicked;
    double clickedAt = double.NegativeInfinity;
    (Vector2 At, IPointerTarget? Target, int Meaning) lastClick;
    Haste haste = new();
    (Vector2 At, int Meaning, double Since) surprise;
    IKeyTarget? keyTarget;
    IKeyTarget? hearing;

    sealed class Press
    {
        public IPointerTarget? Target;
        public Vector2 At;
        public Vector2 Last;
        public bool IsDrag;
        public double NextHeld;
        public bool IsSurprise;
    }

    /// <summary>The layers in the order in which they are asked: the front one first.</summary>
    public List<IPointerLayer> Layers { get; } = [];

    /// <summary>What lies under the pointer.</summary>
    public IPointerTarget? Over => Living(over);

    /// <summary>The pointer is a finger: between two touches it points at what it has touched last.</summary>
    public bool IsFinger { get; set; }

    /// <summary>What is being dragged.</summary>
    public IPointerTarget? Dragged => presses[0] is { IsDrag: true } press ? Living(press.Target) : null;

    /// <summary>
    /// Who hears the keys: a field, or a list, a slider or a menu that they move. A change by the game counts from the next step on, so that a key
    /// which brings a field to the front is not typed into it; a change by a key or a click counts for the very next key.
    /// </summary>
    public IKeyTarget? KeyTarget
    {
        get => Living(keyTarget);
        set
        {
            var old = KeyTarget;
            keyTarget = value;
            if (old == value)
                return;
            Tell(old, false);
            Tell(value, true);
        }
    }

    /// <summary>The field in which somebody is typing: no key means anything else then.</summary>
    public ITypingTarget? Typing => KeyTarget as ITypingTarget;

    /// <summary>The frontmost target at a point.</summary>
    public IPointerTarget? Hit(Vector2 point)
    {
        foreach (var layer in Layers)
        {
            try
            {
                if (layer.Hit(point) is { } target)
                    return target;
            }
            catch (Exception failure)
            {
                Log.Exception(failure, $"Looking for what lies under the pointer in {layer}");
            }
        }
        return null;
    }

    /// <summary>The keys of this step were meant for something else: whoever hears them usually doesn't.</summary>
    public void TakeKeys() => hearing = null;

    /// <summary>What is held is dragged from now on, even if the pointer hasn't moved far enough to tell.</summary>
    public void BeginDrag() => BeginDrag(presses[0].Last);

    /// <summary>What was held counts as let go, without a click: the window has lost the input, or something else has ended a drag.</summary>
    public void LetGo()
    {
        for (var i = 0; i < presses.Length; i++)
        {
            var press = presses[i];
            var target = press.Target;
            var wasDrag = press.IsDrag;
            (press.Target, press.IsDrag) = (null, false);
            Tell(target, new PointerEvent(PointerAct.Release, press.Last) { Button = (PointerButton)i });
            if (wasDrag)
                Tell(target, new PointerEvent(PointerAct.DragEnd, press.Last));
        }
    }

    internal void BeginStep() => hearing = KeyTarget;

    internal void Deliver(List<InputEvent> events)
    {
        foreach (var e in events)
        {
            var before = KeyTarget;
            switch (e.Kind)
            {
                case InputKind.PointerMoved:
                    Move(e.Position);
                    break;
                case InputKind.ButtonDown:
                    Down(e.Button, e.Position);
                    break;
                case InputKind.ButtonUp:
                    Up(e.Button, e.Position);
                    break;
                case InputKind.Wheel:
                    Turn(e);
                    break;
                case InputKind.FocusLost:
                    LetGo();
                    break;
                default:
                    if (hearing != null && hearing == KeyTarget)
                        Tell(hearing, e);
                    break;
            }
            if (KeyTarget != before)
                hearing = KeyTarget;
        }
        var pointer = Game.Current.Input.Pointer;
        Repeat(pointer);
        if (IsPointing)
            Hover(pointer);
    }

    void Move(Vector2 to)
    {
        var press = presses[0];
        if (Living(press.Target) is { } target)
        {
            if (Vector2.Distance(press.At, to) >= DragDistance)
                BeginDrag(to);
            if (press.IsDrag)
                Tell(target, new PointerEvent(PointerAct.Drag, to) { Moved = to - press.Last });
        }
        press.Last = to;
        if (IsPointing)
            Hover(to);
    }

    void BeginDrag(Vector2 to)
    {
        if (presses[0] is not { IsDrag: false } press || Living(press.Target) is not { } target)
            return;
        press.IsDrag = true;
        Tell(target, new PointerEvent(PointerAct.DragStart, press.At) { Moved = to - press.At });
    }

    bool IsPointing => !IsFinger || Game.Current.Input.IsHeld(PointerButton.Left);

    void Down(PointerButton button, Vector2 at)
    {
        if (IsFinger)
            Point(null, at);
        Hover(at);
        var target = Hit(at);
        var press = presses[(int)button];
        (press.Target, press.At, press.Last, press.IsDrag) = (target, at, at, false);
        press.NextHeld = Game.Current.Time.Real + FirstRepeat;
        press.IsSurprise = target != null && IsPointing && IsSurprise(target);
        // Whoever means something else goes on typing, and so does who clicks twice what has led him to a field.
        if (button == PointerButton.Left && !press.IsSurprise && !IsMeantForAnother(at, target)
            && (target is IKeyTarget || !haste.IsGoingOn || target != lastClick.Target))
            KeyTarget = target as IKeyTarget;
        Tell(target, new PointerEvent(PointerAct.Press, at) { Button = button });
    }

    void Up(PointerButton button, Vector2 at)
    {
        var press = presses[(int)button];
        var (pressed, wasDrag) = (press.Target, press.IsDrag);
        (press.Target, press.IsDrag) = (null, false);
        Tell(pressed, new PointerEvent(PointerAct.Release, at) { Button = button });
        var target = Living(pressed);
        var under = Hit(at);
        if (wasDrag)
        {
            Tell(target, new PointerEvent(PointerAct.DragEnd, at));
            if (under != target)
                Tell(under, new PointerEvent(PointerAct.Drop, at) { Dragged = target });
        }
        if (target is null || under != target || (target is IDragSource source && !source.IsClick(wasDrag)))
            return;
        if (press.IsSurprise || IsMeantForAnother(at, target))
        {
            haste.GoOn();
            return;
        }
        lastClick = (at, target, target.Meaning);
        haste.Act();
        Tell(target, new PointerEvent(PointerAct.Click, at) { Button = button });
        if (button != PointerButton.Left)
            return;
        var now = Game.Current.Time.Real;
        var isSecond = clicked == target && now - clickedAt <= DoubleClickSeconds;
        (clicked, clickedAt) = (isSecond ? null : target, now);
        if (isSecond)
            Tell(target, new PointerEvent(PointerAct.DoubleClick, at));
    }

    /// <summary>Whether something has come to the resting pointer that nobody can have seen. The next line of a talk is expected.</summary>
    bool IsSurprise(IPointerTarget target) => Game.Current.Time.Real < surprise.Since + Haste.Reaction
        && !(target.GoesOn && target.Since >= surprise.Since - Haste.Reaction);

    /// <summary>
    /// Whether a quick click still means what was there at the click before: its target has just come, has just been uncovered, or shows another thing now,
    /// like the button of a row from whose list something has gone. That holds for the second click of a double click, and for a series of quick clicks.
    /// </summary>
    bool IsMeantForAnother(Vector2 at, IPointerTarget? target) => haste.IsGoingOn && Vector2.Distance(at, lastClick.At) < (IsFinger ? FingerDistance : DragDistance)
        && (target?.Since >= haste.Since ? !target.GoesOn : Hit(lastClick.At) is var now && (now != lastClick.Target || now?.Meaning != lastClick.Meaning));

    void Turn(in InputEvent e)
    {
        var wheel = new PointerEvent(PointerAct.Wheel, e.Position) { Wheel = e.Wheel };
        for (var target = Hit(e.Position); target != null; target = target.Outer)
        {
            if (Tell(target, wheel))
                return;
        }
    }

    void Repeat(Vector2 at)
    {
        var now = Game.Current.Time.Real;
        for (var i = 0; i < presses.Length; i++)
        {
            var press = presses[i];
            if (press is not { Target: not null, IsDrag: false } || now < press.NextHeld)
                continue;
            press.NextHeld = now + NextRepeat;
            if (Over == press.Target)
                Tell(press.Target, new PointerEvent(PointerAct.Held, at) { Button = (PointerButton)i });
        }
    }

    void Hover(Vector2 at)
    {
        var now = Hit(at);
        if (now != over)
            Point(now, at);
        var meaning = now?.Meaning ?? 0;
        // Whoever moves there sees what he comes to. What comes to a resting pointer was not asked for.
        if (Vector2.Distance(at, surprise.At) >= DragDistance)
            surprise = (at, meaning, double.NegativeInfinity);
        else if (meaning != surprise.Meaning && meaning != 0)
            surprise = (surprise.At, meaning, Game.Current.Time.Real);
    }

    void Point(IPointerTarget? now, Vector2 at)
    {
        var old = over;
        over = now;
        Tell(old, new PointerEvent(PointerAct.Out, at));
        Tell(now, new PointerEvent(PointerAct.Over, at));
    }
}
