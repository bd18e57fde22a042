using System.Runtime.InteropServices;

namespace Larkon.Engine;

/// <summary>Premultiplied pixels, four bytes each (red, green, blue, opacity), row by row from the top.</summary>
public readonly record struct Pixels(int Width, int Height, byte[] Data)
{
    /// <summary>The picture at half its width and height.</summary>
    public Pixels Half()
    {
        var (width, height) = (Math.Max(1, Width / 2), Math.Max(1, Height / 2));
        var data = new byte[width * height * 4];
        var to = MemoryMarshal.Cast<byte, uint>(data.AsSpan());
        var source = MemoryMarshal.Cast<byte, uint>(Data);
        var (step, beside) = Width > 1 ? (2, 1) : (1, 0);
        for (var y = 0; y < height; y++)
        {
            var upper = source.Slice(Math.Min(y * 2, Height - 1) * Width, Width);
            var lower = source.Slice(Math.Min(y * 2 + 1, Height - 1) * Width, Width);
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
