using System.Runtime.InteropServices;
using Larkon.Engine;

namespace Larkon.Desktop;

/// <summary>A picture and its smaller versions, each half as large as the one before, for drawing it small without flicker.</summary>
/// <param name="Density">How many pixels the largest version has for each design unit.</param>
/// <param name="IsWhole">There is no larger version.</param>
/// <param name="Opaque">The part of its height, from 0 to 1, through which nothing behind it can be seen.</param>
sealed record Mipmaps(IReadOnlyList<Pixels> Levels, float Density, bool IsWhole, (float From, float To) Opaque)
{
    /// <summary>A smaller opaque part is not worth a run of its own.</summary>
    const int LeastOpaque = 1 << 17;

    /// <param name="width">The picture's width in design units.</param>
    /// <param name="size">How many pixels of the window a design unit has: versions that are larger than that are left out.</param>
    /// <param name="withSmaller">The picture is drawn much smaller than that somewhere else. Without other versions it is drawn faster.</param>
    /// <param name="isWhole">The picture has no more pixels than these.</param>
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

    /// <summary>Finds the highest stack of opaque rows, less the ones that are mixed with their neighbours when it is drawn.</summary>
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
