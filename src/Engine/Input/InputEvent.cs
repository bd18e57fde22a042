using System.Numerics;

namespace Larkon.Engine;

public enum InputKind : byte { PointerMoved, ButtonDown, ButtonUp, Wheel, KeyDown, KeyUp, Text, Composing, FocusLost }

public enum PointerButton : byte { Left, Right, Middle }

/// <summary>The keys that the game tells apart; typed characters come as text.</summary>
public enum Key : byte
{
    None, Enter, KeypadEnter, Escape, Tab, Backspace, Delete, Left, Right, Up, Down, Home, End, PageUp, PageDown, Space,
    Shift, Control, Alt, Command,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
    D0, D1, D2, D3, D4, D5, D6, D7, D8, D9,
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
}

/// <summary>One thing that the player did, with the pointer in virtual screen units.</summary>
public readonly record struct InputEvent(InputKind Kind)
{
    public Vector2 Position { get; init; }

    public PointerButton Button { get; init; }

    /// <summary>How far the wheel was turned: one notch is 1, towards the player is negative.</summary>
    public float Wheel { get; init; }

    public Key Key { get; init; }

    /// <summary>A held key reports itself again and again.</summary>
    public bool IsRepeat { get; init; }

    /// <summary>What was held when the key went down. By the end of a slow step it may have been let go.</summary>
    public bool WithShift { get; init; }

    /// <summary>Control, or what stands for it on other keyboards.</summary>
    public bool WithCommand { get; init; }

    /// <summary>Typed characters, or the characters that are still being composed.</summary>
    public string Text { get; init; } = "";
}
