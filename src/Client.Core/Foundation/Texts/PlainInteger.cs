using System.Globalization;

namespace Larkon.Client;

/// <summary>Reads whole numbers that stand for keys in a text. Digits after a leading 0, as in "007", are a name and no number.</summary>
static class PlainInteger
{
    public static long? Read(ReadOnlySpan<char> text) =>
        text is not ['0', _, ..] && long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : null;
}
