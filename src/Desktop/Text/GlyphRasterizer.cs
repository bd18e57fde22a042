using Larkon.Engine;
using static StbTrueTypeSharp.StbTrueType;

namespace Larkon.Desktop;

/// <summary>Draws the letters of one font file, white on nothing, with a black edge where it is asked for.</summary>
sealed unsafe class GlyphRasterizer(FontFace face) : IDisposable
{
    readonly stbtt_fontinfo font = CreateFont(face.Data, 0) ?? throw new InvalidDataException($"{face.Name} can't be drawn.");

    /// <param name="size">The font's size in real pixels.</param>
    /// <param name="shift">How far right of a whole pixel the pen stands, from 0 to 1.</param>
    /// <param name="edge">The width of the black edge in real pixels.</param>
    /// <returns>The bitmap and its upper left corner, seen from the pen; an empty one for a blank.</returns>
    public (Pixels Bitmap, int X, int Y) Draw(int character, float size, float shift, float edge)
    {
        var glyph = stbtt_FindGlyphIndex(font, character);
        var scale = stbtt_ScaleForMappingEmToPixels(font, size);
        int left, top, right, bottom;
        stbtt_GetGlyphBitmapBoxSubpixel(font, glyph, scale, scale, shift, 0, &left, &top, &right, &bottom);
        if (right <= left || bottom <= top)
            return default;
        var margin = (int)MathF.Ceiling(edge);
        var (width, height) = (right - left + margin * 2, bottom - top + margin * 2);
        var ink = new byte[width * height];
        fixed (byte* start = ink)
            stbtt_MakeGlyphBitmapSubpixel(font, start + margin * width + margin, right - left, bottom - top, width, scale, scale, shift, 0, glyph);
        var bitmap = new Pixels(width, height, edge > 0 ? Edged(ink, width, height, edge) : Plain(ink));
        return (bitmap, left - margin, top - margin);
    }

    public void Dispose() => font.Dispose();

    static byte[] Plain(byte[] ink)
    {
        var data = new byte[ink.Length * 4];
        for (var i = 0; i < ink.Length; i++)
            data.AsSpan(i * 4, 4).Fill(ink[i]);
        return data;
    }

    /// <summary>Lays the letter on a black one that is wider all around by the edge.</summary>
    static byte[] Edged(byte[] ink, int width, int height, float edge)
    {
        var data = new byte[ink.Length * 4];
        var reach = (int)MathF.Ceiling(edge);
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
            {
                var black = 0f;
                for (var dy = Math.Max(-reach, -y); dy <= Math.Min(reach, height - 1 - y); dy++)
                {
                    for (var dx = Math.Max(-reach, -x); dx <= Math.Min(reach, width - 1 - x); dx++)
                    {
                        var near = Math.Clamp(edge + 0.5f - MathF.Sqrt(dx * dx + dy * dy), 0, 1);
                        black = Math.Max(black, near * ink[(y + dy) * width + x + dx]);
                    }
                }
                var white = ink[y * width + x];
                data.AsSpan((y * width + x) * 4, 3).Fill(white);
                data[(y * width + x) * 4 + 3] = (byte)(white + black * (255 - white) / 255);
            }
        }
        return data;
    }
}
