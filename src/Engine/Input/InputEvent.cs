using System.Numerics;

namespace Larkon.Engine;

public enum InputKind : byte { PointerMoved, ButtonDown, ButtonUp, Wheel, KeyDown, KeyUp, Text, Composing, FocusLost }

public enum PointerButton : byte { Left, Right, Middle }

/// <summary>The keys that the game distinguishes. Typed characters come as text.</summary>
public enum Key : byte
{
    None, Enter, KeypadEnter, Escape, Tab, Backspace, Delete, Left, Right, Up, Down, Home, End, PageUp, PageDown, Space,
    Shift, Control, Alt, Command,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
    D0, D1, D2, D3, D4, D5, D6, D7, D8, D9,
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
}

/// <summary>One input of the player. Positions are on the virtual screen.</summary>
public readonly record struct InputEvent(InputKind Kind)
{
    public Vector2 Position { get; init; }

    public PointerButton Button { get; init; }

    /// <summary>How many notches the wheel was turned; negative towards the player.</summary>
    public float Wheel { get; init; }

    public Key Key { get; init; }

    /// <summary>Whether the event comes from a key that is being held.</summary>
    public bool IsRepeat { get; init; }

    /// <summary>Whether Shift was held when the key went down. It may have been released before a slow step handles the event.</summary>
    public bool WithShift { get; init; }

    /// <summary>Whether Control was held when the key went down, or the key that stands for it on other keyboards.</summary>
    public bool WithCommand { get; init; }

    /// <summary>Typed characters, or those that an input method is still composing.</summary>
    public string Text { get; init; } = "";
}
