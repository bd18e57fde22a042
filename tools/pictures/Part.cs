/*
 * Splits an optional rectangle off a picture's name: "sword" gets a null part, and a part that
 * isn't four numbers ends in a FormatException, which the aliases report with its line.
 */
using System.Globalization;
using SkiaSharp;

namespace Larkon.Pictures;

/// <summary>A part of a drawing, written after its name: "sword#0,0,32,64".</summary>
readonly record struct Part(float X, float Y, float Width, float Height)
{
    public SKRect Rect => SKRect.Create(X, Y, Width, Height);

    public static (string Name, Part? Part) Split(string text)
    {
        var pieces = text.Split('#', 2);
        if (pieces.Length == 1)
            return (text, null);
        // The decimal sign is a point, whatever the language of the computer.
        var numbers = pieces[1].Split(',').Select(number => float.Parse(number, CultureInfo.InvariantCulture)).ToArray();
        return numbers.Length == 4
            ? (pieces[0], new Part(numbers[0], numbers[1], numbers[2], numbers[3]))
            : throw new FormatException($"'{pieces[1]}' is not 'x,y,width,height'.");
    }
}
