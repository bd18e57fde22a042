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

    /// <summary>For a click: seconds since the previous one on the same target, if there was none on another in between. Otherwise infinite.</summary>
    public double SinceLastClick { get; init; } = double.PositiveInfinity;

    public IPointerTarget? Dragged { get; init; }
}
