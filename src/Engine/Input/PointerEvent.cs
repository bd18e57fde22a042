using System.Numerics;

namespace Larkon.Engine;

public enum PointerAct : byte
{
    /// <summary>The pointer has come over the target. The target that it left got <see cref="Out"/> before.</summary>
    Over,
    Out,
    Press,
    /// <summary>Sent repeatedly while the button is held, after a first pause.</summary>
    Held,
    Release,
    /// <summary>Press and release on the same target. A double click gives two clicks, then one <see cref="DoubleClick"/>.</summary>
    Click,
    DoubleClick,
    /// <summary>The pointer has begun to move while the left button is held.</summary>
    DragStart,
    Drag,
    DragEnd,
    /// <summary>A drag of another target, <see cref="PointerEvent.Dragged"/>, has ended on this one.</summary>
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
