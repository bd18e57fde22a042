using System.Globalization;

namespace Larkon.Client;

/// <summary>The whole numbers that may stand for a key in a text. What begins with a 0 and goes on is a name, not a number.</summary>
static class PlainInteger
{
    public static long? Read(ReadOnlySpan<char> text) =>
        text is not ['0', _, ..] && long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : null;
}
