using System.Numerics;

namespace Larkon.Engine;

public enum PointerAct : byte
{
    /// <summary>The pointer came over the target; the old one has heard <see cref="Out"/> before.</summary>
    Over,
    Out,
    Press,
    /// <summary>The button is still held: again and again, after a first pause.</summary>
    Held,
    Release,
    /// <summary>Press and release on the same target. A double click is two clicks and one <see cref="DoubleClick"/> after them.</summary>
    Click,
    DoubleClick,
    /// <summary>The pressed left button began to move; from now on a release drops and does not click.</summary>
    DragStart,
    Drag,
    DragEnd,
    /// <summary>Somebody else's drag ended here; <see cref="PointerEvent.Dragged"/> is where it came from.</summary>
    Drop,
    Wheel,
}

/// <summary>Something that the pointer did to a target, with positions on the virtual screen.</summary>
public readonly record struct PointerEvent(PointerAct Act, Vector2 Position)
{
    public PointerButton Button { get; init; }

    /// <summary>How far a drag moved since the last event.</summary>
    public Vector2 Moved { get; init; }

    public float Wheel { get; init; }

    public IPointerTarget? Dragged { get; init; }
}

/// <summary>Something that can lie under the pointer. It keeps what was pressed on it until the release, wherever that is.</summary>
public interface IPointerTarget
{
    bool IsAlive { get; }

    /// <summary>When the target came onto the screen, in real seconds. Whoever clicks twice in a hurry doesn't mean what has come in between.</summary>
    double Since => double.NegativeInfinity;

    /// <summary>Whether it only goes on with what was there, as the next line of a talk does. It can be clicked at once.</summary>
    bool GoesOn => false;

    /// <summary>Hears what is left over: a wheel that nothing inside has used.</summary>
    IPointerTarget? Outer => null;

    /// <returns>Whether the target used a wheel; other answers are not looked at.</returns>
    bool OnPointer(in PointerEvent e);
}

/// <summary>One of the layers that the pointer goes through from the front to the back.</summary>
public interface IPointerLayer
{
    /// <summary>The frontmost target at this point; none lets the point through to the next layer.</summary>
    IPointerTarget? Hit(Vector2 point);
}

/// <summary>Something that can be typed into.</summary>
public interface ITypingTarget : IKeyTarget;

/// <summary>Takes keys while it has the focus.</summary>
public interface IKeyTarget
{
    bool IsAlive { get; }

    void OnFocus(bool has);

    void OnKey(in InputEvent e);
}
