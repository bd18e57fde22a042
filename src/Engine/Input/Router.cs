using System.Numerics;
using static Larkon.Engine.InputTargets;

namespace Larkon.Engine;

/// <summary>Turns raw input into events for pointer and key targets.</summary>
public sealed class Router
{
    /// <summary>The longest time between the two clicks of a double click.</summary>
    public const double DoubleClickSeconds = 0.4;

    const float DragDistance = 5;

    /// <summary>How far apart two touches of the same place may be. Fingers are less exact than a mouse.</summary>
    const float FingerDistance = 30;

    const double FirstRepeat = 0.4;
    const double NextRepeat = 0.1;

    readonly Press[] presses = [new(), new(), new()];
    IPointerTarget? over;
    IPointerTarget? firstClicked;
    double firstClickedAt = double.NegativeInfinity;
    (Vector2 At, IPointerTarget? Target, int Meaning) lastClick;
    Haste haste = new();
    // Where the mouse rests, what a click there means, and since when: negative infinity if the mouse moved to it.
    (Vector2 At, int Meaning, double Since) resting;
    IKeyTarget? keyTarget;
    IKeyTarget? keyReceiver;

    sealed class Press
    {
        public IPointerTarget? Target;
        public Vector2 At;
        public Vector2 Last;
        public bool IsDrag;
        public double NextHeld;
        public bool IsUnseen;
    }

    /// <summary>The layers in the order in which they are asked: the front one first.</summary>
    public List<IPointerLayer> Layers { get; } = [];

    /// <summary>The target under the pointer, or null.</summary>
    public IPointerTarget? Over => Living(over);

    /// <summary>Whether the pointer is a finger. Between two touches it stays where it touched last.</summary>
    public bool IsFinger { get; set; }

    /// <summary>The target that is being dragged, or null.</summary>
    public IPointerTarget? Dragged => presses[0] is { IsDrag: true } press ? Living(press.Target) : null;

    /// <summary>
    /// The field, list, slider or menu that gets the keys. If the game changes it, the new one gets keys from the next step on, so that a
    /// key which opens a window is not typed into its field. If a key or a click changes it, the new one gets the very next key.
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

    /// <summary>The field that the player is typing into, or null. Meanwhile keys have no other meaning.</summary>
    public ITypingTarget? Typing => KeyTarget as ITypingTarget;

    /// <summary>The frontmost target at a point, or null.</summary>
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

    /// <summary>Keeps the other keys of this step from <see cref="KeyTarget"/>, because they have already done something else.</summary>
    public void TakeKeys() => keyReceiver = null;

    /// <summary>Starts dragging the pressed target, even if the pointer has not moved far enough.</summary>
    public void BeginDrag() => BeginDrag(presses[0].Last);

    /// <summary>Releases all buttons without a click: the window has lost the input, or other code ends a drag.</summary>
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

    internal void BeginStep() => keyReceiver = KeyTarget;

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
                    TurnWheel(e);
                    break;
                case InputKind.FocusLost:
                    LetGo();
                    break;
                default:
                    if (keyReceiver != null && keyReceiver == KeyTarget)
                        Tell(keyReceiver, e);
                    break;
            }
            if (KeyTarget != before)
                keyReceiver = KeyTarget;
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
        press.IsUnseen = IsUnseen(at, target);
        // A press that will be ignored leaves the focus where it is. So does a quick second press on a button, whose first click may have led to a field.
        if (button == PointerButton.Left && !press.IsUnseen && (target is IKeyTarget || !haste.IsGoingOn || target != lastClick.Target))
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
        if (press.IsUnseen || IsUnseen(at, target))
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
        var isSecond = firstClicked == target && now - firstClickedAt <= DoubleClickSeconds;
        (firstClicked, firstClickedAt) = (isSecond ? null : target, now);
        if (isSecond)
            Tell(target, new PointerEvent(PointerAct.DoubleClick, at));
    }

    /// <summary>
    /// Whether the player has probably not seen yet what the pointer is over: it came under the resting mouse less than a reaction time ago, or it has
    /// replaced the target of the last click. Quick clicks are all meant for what was there when the first of them did something.
    /// </summary>
    bool IsUnseen(Vector2 at, IPointerTarget? target) => target is not { GoesOn: true }
        && (Game.Current.Time.Real < resting.Since + Haste.Reaction
            || (haste.IsGoingOn && Vector2.Distance(at, lastClick.At) < (IsFinger ? FingerDistance : DragDistance)
                && Hit(lastClick.At) is var there && (there != lastClick.Target || there?.Meaning != lastClick.Meaning)));

    void TurnWheel(in InputEvent e)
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
        {
            Point(now, at);
            // Something may have opened because the pointer has come, as the skills on a commander's icon do. The player expects it there.
            now = Hit(at);
        }
        var meaning = now?.Meaning ?? 0;
        // A player who moves the pointer sees what it comes to. What appears under a resting mouse may be unexpected, so its time is kept.
        if (IsFinger || Vector2.Distance(at, resting.At) >= DragDistance)
            resting = (at, meaning, double.NegativeInfinity);
        else if (meaning != resting.Meaning && meaning != 0)
            resting = (resting.At, meaning, Game.Current.Time.Real);
    }

    void Point(IPointerTarget? now, Vector2 at)
    {
        var old = over;
        over = now;
        Tell(old, new PointerEvent(PointerAct.Out, at));
        Tell(now, new PointerEvent(PointerAct.Over, at));
    }
}
