/*
 * Holds a colour as four bytes, reads it from hex text or fractions, and writes it back as eight
 * digits that TryParse accepts. Operations return a new value. Fractions and mixing round to the
 * nearest byte and clamp, while Times divides whole numbers and so rounds down.
 */
using System.Globalization;

namespace Larkon.Engine;

/// <summary>A colour with its opacity, not premultiplied.</summary>
public readonly record struct Color(byte R, byte G, byte B, byte A = 255)
{
    public static readonly Color White = new(255, 255, 255);
    public static readonly Color Black = new(0, 0, 0);
    /// <summary>
    /// White under zero opacity, so mixing it with White changes only the alpha.
    /// </summary>
    public static readonly Color Clear = new(255, 255, 255, 0);

    public static Color FromFractions(float r, float g, float b, float a = 1) => new(ToByte(r), ToByte(g), ToByte(b), ToByte(a));

    /// <summary>Reads "rrggbb" or "rrggbbaa", with or without a # in front.</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        text = text.TrimStart('#');
        // Set before the check, so a failed parse leaves White in the result.
        color = White;
        if (text.Length is not (6 or 8) || !uint.TryParse(text, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value))
            return false;
        // Six digits get full opacity: ff8000 becomes ff8000ff, and the shifts below fit both
        // lengths.
        if (text.Length == 6)
            value = value << 8 | 0xff;
        color = new Color((byte)(value >> 24), (byte)(value >> 16), (byte)(value >> 8), (byte)value);
        return true;
    }

    public static Color Parse(string text) =>
        TryParse(text, out var color) ? color : throw new FormatException($"'{text}' is not a colour; expected rrggbb or rrggbbaa.");

    public static Color Mix(Color from, Color to, float part) => new(
        Mix(from.R, to.R, part), Mix(from.G, to.G, part), Mix(from.B, to.B, part), Mix(from.A, to.A, part));

    public Color WithAlpha(float alpha) => this with { A = ToByte(alpha) };

    /// <summary>Multiplies the colours, as a tint does.</summary>
    public Color Times(Color tint) => tint == White
        ? this
        : new((byte)(R * tint.R / 255), (byte)(G * tint.G / 255), (byte)(B * tint.B / 255), (byte)(A * tint.A / 255));

    public override string ToString() => $"{R:x2}{G:x2}{B:x2}{A:x2}";

    /// <summary>
    /// Adding 0.5 makes the cast round: halfway from 0 to 255 is 127.5 and gives 128.
    /// </summary>
    static byte Mix(byte from, byte to, float part) => (byte)Math.Clamp(from + (to - from) * part + 0.5f, 0, 255);

    static byte ToByte(float part) => (byte)Math.Clamp(part * 255 + 0.5f, 0, 255);
}
