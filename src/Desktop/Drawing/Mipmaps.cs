using System.Runtime.InteropServices;
using Larkon.Engine;

namespace Larkon.Desktop;

/// <summary>A picture and its smaller versions, each half as large as the one before. Without them, a picture that is drawn small would flicker.</summary>
/// <param name="Density">The number of pixels for a design unit in the largest version.</param>
/// <param name="IsWhole">Whether the file has no larger version.</param>
/// <param name="Opaque">The part of the height, from 0 to 1, that is fully opaque.</param>
sealed record Mipmaps(IReadOnlyList<Pixels> Levels, float Density, bool IsWhole, (float From, float To) Opaque)
{
    /// <summary>The smallest number of opaque pixels that are worth drawing separately.</summary>
    const int LeastOpaque = 1 << 17;

    /// <param name="width">The picture's width in design units.</param>
    /// <param name="size">The number of window pixels for a design unit. Larger versions are left out.</param>
    /// <param name="withSmaller">Whether the picture is also drawn much smaller. Otherwise it has a single version, which is drawn faster.</param>
    /// <param name="isWhole">Whether the file has no larger version.</param>
    public static Mipmaps Of(Pixels pixels, float width, float size, bool withSmaller, bool isWhole)
    {
        while (pixels.Width / 2 >= width * size && pixels is { Width: > 1, Height: > 1 })
            (pixels, isWhole) = (pixels.Half(), false);
        var density = pixels.Width / width;
        var (levels, opaque) = (new List<Pixels> { pixels }, OpaquePart(pixels));
        while (withSmaller && (pixels.Width > 1 || pixels.Height > 1))
            levels.Add(pixels = pixels.Half());
        return new Mipmaps(levels, density, isWhole, opaque);
    }

    /// <summary>Finds the largest group of opaque rows, without the outer ones, which are mixed with their neighbours when they are drawn.</summary>
    static (float From, float To) OpaquePart(Pixels pixels)
    {
        var (first, from, to) = (0, 0, 0);
        for (var row = 0; row < pixels.Height; row++)
        {
            if (MemoryMarshal.Cast<byte, uint>(pixels.Data.AsSpan(row * pixels.Width * 4, pixels.Width * 4)).ContainsAnyInRange(0u, 0xfeffffffu))
                first = row + 1;
            else if (row + 1 - first > to - from)
                (from, to) = (first, row + 1);
        }
        if (to - from == pixels.Height)
            return (0, 1);
        if ((to - from) * pixels.Width < LeastOpaque)
            return default;
        return (from == 0 ? 0 : (from + 1f) / pixels.Height, to == pixels.Height ? 1 : (to - 1f) / pixels.Height);
    }
}
