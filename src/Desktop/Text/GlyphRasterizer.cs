using Larkon.Engine;
using static StbTrueTypeSharp.StbTrueType;

namespace Larkon.Desktop;

/// <summary>Draws the letters of one font in white on a transparent background, and wider letters for outlines.</summary>
sealed unsafe class GlyphRasterizer : IDisposable
{
    const int FirstOtherScript = 0x250;
    const float Flatness = 0.35f;

    /// <summary>Light letters on a dark background look thinner than they are, so partly covered pixels are made stronger.</summary>
    static readonly byte[] StrongerInk = [.. Enumerable.Range(0, 256).Select(ink => (byte)(MathF.Pow(ink / 255f, 0.72f) * 255 + 0.5f))];

    readonly FontFace face;
    readonly stbtt_fontinfo font;
    readonly LetterHeights heights;

    public GlyphRasterizer(FontFace face)
    {
        this.face = face;
        font = CreateFont(face.Data, 0) ?? throw new InvalidDataException($"{face.Name} can't be drawn.");
        heights = new LetterHeights(font);
    }

    /// <param name="size">The font's size in window pixels.</param>
    /// <param name="shift">The position of the pen within a pixel, from 0 to 1.</param>
    /// <param name="edge">The width of the outline in window pixels; 0 for none.</param>
    /// <returns>The bitmap and its upper left corner, relative to the pen; an empty one for a blank.</returns>
    public (Pixels Bitmap, int X, int Y) Draw(int character, float size, float shift, float edge)
    {
        stbtt_vertex* start;
        var count = stbtt_GetGlyphShape(font, face.GlyphOf(character), &start);
        try
        {
            var shape = new Span<stbtt_vertex>(start, count);
            var scale = stbtt_ScaleForMappingEmToPixels(font, size);
            if (character < FirstOtherScript)
                heights.Fit(shape, size, scale);
            return shape.IsEmpty ? default : Draw(shape, scale, shift, edge);
        }
        finally
        {
            stbtt_FreeShape(font, start);
        }
    }

    public void Dispose() => font.Dispose();

    static (Pixels Bitmap, int X, int Y) Draw(Span<stbtt_vertex> shape, float scale, float shift, float edge)
    {
        var (left, top, right, bottom) = Bounds(shape, scale, shift, (int)MathF.Ceiling(edge));
        var (width, height) = (right - left, bottom - top);
        var ink = new byte[width * height];
        fixed (byte* pixels = ink)
        fixed (stbtt_vertex* points = shape)
        {
            var bitmap = new stbtt__bitmap { w = width, h = height, stride = width, pixels = pixels };
            stbtt_Rasterize(&bitmap, Flatness, points, shape.Length, scale, scale, shift, 0, left, top, 1, null, false);
        }
        foreach (ref var part in ink.AsSpan())
            part = StrongerInk[part];
        return (new Pixels(width, height, ToPixels(edge > 0 ? Widen(ink, width, height, edge) : ink)), left, top);
    }

    /// <summary>The pixels that the shape touches. The y counts down.</summary>
    static (int Left, int Top, int Right, int Bottom) Bounds(ReadOnlySpan<stbtt_vertex> shape, float scale, float shift, int margin)
    {
        var (left, top, right, bottom) = (short.MaxValue, short.MinValue, short.MinValue, short.MaxValue);
        foreach (var point in shape)
        {
            Take(point.x, point.y);
            if (point.type >= STBTT_vcurve)
                Take(point.cx, point.cy);
            if (point.type == STBTT_vcubic)
                Take(point.cx1, point.cy1);
        }
        return ((int)MathF.Floor(left * scale + shift) - margin, (int)MathF.Floor(-top * scale) - margin,
            (int)MathF.Ceiling(right * scale + shift) + margin, (int)MathF.Ceiling(-bottom * scale) + margin);

        void Take(short x, short y)
        {
            (left, right) = (Math.Min(left, x), Math.Max(right, x));
            (bottom, top) = (Math.Min(bottom, y), Math.Max(top, y));
        }
    }

    static byte[] ToPixels(byte[] ink)
    {
        var data = new byte[ink.Length * 4];
        for (var i = 0; i < ink.Length; i++)
            data.AsSpan(i * 4, 4).Fill(ink[i]);
        return data;
    }

    static byte[] Widen(byte[] ink, int width, int height, float edge)
    {
        var broad = new byte[ink.Length];
        var reach = (int)MathF.Ceiling(edge);
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
            {
                var most = 0f;
                for (var dy = Math.Max(-reach, -y); dy <= Math.Min(reach, height - 1 - y); dy++)
                {
                    for (var dx = Math.Max(-reach, -x); dx <= Math.Min(reach, width - 1 - x); dx++)
                    {
                        var near = Math.Clamp(edge + 0.5f - MathF.Sqrt(dx * dx + dy * dy), 0, 1);
                        most = Math.Max(most, near * ink[(y + dy) * width + x + dx]);
                    }
                }
                broad[y * width + x] = (byte)most;
            }
        }
        return broad;
    }
}
