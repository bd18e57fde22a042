using Larkon.Engine;

namespace Larkon.Desktop;

/// <summary>Converts the key codes of the window library to those of the game.</summary>
static class Keys
{
    const int Unprintable = 1 << 30;

    /// <summary>Finds a key by its character. On keyboards without Latin letters, its position is used instead.</summary>
    public static Key Of(int keycode, int scancode)
    {
        var key = ByKeycode(keycode);
        return key == Key.None && keycode is > 127 and < Unprintable ? ByPlace(scancode) : key;
    }

    static Key ByKeycode(int keycode) => keycode switch
    {
        >= 'a' and <= 'z' => Nth(Key.A, keycode - 'a'),
        >= '0' and <= '9' => Nth(Key.D0, keycode - '0'),
        8 => Key.Backspace,
        9 => Key.Tab,
        13 => Key.Enter,
        27 => Key.Escape,
        32 => Key.Space,
        127 => Key.Delete,
        >= Unprintable => ByPlace(keycode - Unprintable),
        _ => Key.None,
    };

    static Key ByPlace(int scancode) => scancode switch
    {
        >= 4 and <= 29 => Nth(Key.A, scancode - 4),
        >= 58 and <= 69 => Nth(Key.F1, scancode - 58),
        74 => Key.Home,
        75 => Key.PageUp,
        77 => Key.End,
        78 => Key.PageDown,
        79 => Key.Right,
        80 => Key.Left,
        81 => Key.Down,
        82 => Key.Up,
        88 => Key.KeypadEnter,
        224 or 228 => Key.Control,
        225 or 229 => Key.Shift,
        226 or 230 => Key.Alt,
        227 or 231 => Key.Command,
        _ => Key.None,
    };

    static Key Nth(Key first, int further) => (Key)((int)first + further);
}
