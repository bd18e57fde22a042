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
    public static Mipmaps Of(Pixels pixels, float width, float size, bool withSmaller)
    {
        var isWhole = true;
        while (pixels.Width / 2 >= width * size && pixels is { Width: > 1, Height: > 1 })
            (pixels, isWhole) = (Half(pixels), false);
        var density = pixels.Width / width;
        var (levels, opaque) = (new List<Pixels> { pixels }, OpaquePart(pixels));
        while (withSmaller && (pixels.Width > 1 || pixels.Height > 1))
            levels.Add(pixels = Half(pixels));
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

    static Pixels Half(Pixels from)
    {
        var (width, height) = (Math.Max(1, from.Width / 2), Math.Max(1, from.Height / 2));
        var data = new byte[width * height * 4];
        var to = MemoryMarshal.Cast<byte, uint>(data.AsSpan());
        var source = MemoryMarshal.Cast<byte, uint>(from.Data);
        var (step, beside) = from.Width > 1 ? (2, 1) : (1, 0);
        for (var y = 0; y < height; y++)
        {
            var upper = source.Slice(Math.Min(y * 2, from.Height - 1) * from.Width, from.Width);
            var lower = source.Slice(Math.Min(y * 2 + 1, from.Height - 1) * from.Width, from.Width);
            for (var x = 0; x < width; x++)
                to[y * width + x] = Mean(upper[x * step], upper[x * step + beside], lower[x * step], lower[x * step + beside]);
        }
        return new Pixels(width, height, data);
    }

    /// <summary>The mean of four pixels, two of their bytes at a time.</summary>
    static uint Mean(uint a, uint b, uint c, uint d)
    {
        const uint bytes = 0x00ff00ff, half = 0x00020002;
        var even = (a & bytes) + (b & bytes) + (c & bytes) + (d & bytes) + half;
        var odd = (a >> 8 & bytes) + (b >> 8 & bytes) + (c >> 8 & bytes) + (d >> 8 & bytes) + half;
        return even >> 2 & bytes | (odd >> 2 & bytes) << 8;
    }
}
