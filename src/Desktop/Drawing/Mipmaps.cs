using Larkon.Engine;

namespace Larkon.Desktop;

/// <summary>A picture and its smaller versions, each half as large as the one before, for drawing it small without flicker.</summary>
sealed record Mipmaps(IReadOnlyList<Pixels> Levels)
{
    public static Mipmaps Of(Pixels pixels)
    {
        var levels = new List<Pixels> { pixels };
        while (pixels.Width > 1 || pixels.Height > 1)
            levels.Add(pixels = Half(pixels));
        return new Mipmaps(levels);
    }

    static Pixels Half(Pixels from)
    {
        var (width, height) = (Math.Max(1, from.Width / 2), Math.Max(1, from.Height / 2));
        var (data, source) = (new byte[width * height * 4], from.Data);
        var across = from.Width > 1 ? 4 : 0;
        var down = from.Height > 1 ? from.Width * 4 : 0;
        for (var y = 0; y < height; y++)
        {
            var (at, to) = (y * 2 * from.Width * 4, y * width * 4);
            for (var x = 0; x < width; x++, at += 8)
            {
                for (var part = 0; part < 4; part++, to++)
                {
                    var i = at + part;
                    data[to] = (byte)((source[i] + source[i + across] + source[i + down] + source[i + across + down] + 2) >> 2);
                }
            }
        }
        return new Pixels(width, height, data);
    }
}
