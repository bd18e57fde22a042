using static StbTrueTypeSharp.StbTrueType;

namespace Larkon.Desktop;

/// <summary>
/// Moves the common heights of Latin letters to whole rows of pixels: the base line, the tops of x, H and l, and the lower end of p. Otherwise small texts
/// would have grey edges.
/// </summary>
sealed unsafe class LetterHeights
{
    /// <summary>Round letters are slightly higher than flat ones. They are cut to the same row. In units of the font's size.</summary>
    const float Overshoot = 0.02f;

    const float LargestSize = 40;

    readonly float[] heights;
    readonly float overshoot;

    public LetterHeights(stbtt_fontinfo font)
    {
        overshoot = Overshoot / stbtt_ScaleForMappingEmToPixels(font, 1);
        heights = [Foot('p'), 0, Top('x'), Top('H'), Top('l')];

        float Top(int letter)
        {
            int left, bottom, right, top;
            return stbtt_GetCodepointBox(font, letter, &left, &bottom, &right, &top) == 0 ? 0 : top;
        }

        float Foot(int letter)
        {
            int left, bottom, right, top;
            return stbtt_GetCodepointBox(font, letter, &left, &bottom, &right, &top) == 0 ? 0 : bottom;
        }
    }

    public void Fit(Span<stbtt_vertex> shape, float size, float scale)
    {
        if (size > LargestSize)
            return;
        foreach (ref var point in shape)
        {
            point.y = Fit(point.y, scale);
            point.cy = Fit(point.cy, scale);
            point.cy1 = Fit(point.cy1, scale);
        }
    }

    short Fit(short y, float scale)
    {
        var (below, belowTo) = (float.NegativeInfinity, 0f);
        foreach (var height in heights)
        {
            var to = MathF.Floor(height * scale + 0.5f) / scale;
            var (from, until) = height > 0 ? (height, height + overshoot) : (height - overshoot, height);
            if (y < from)
                return (short)(float.IsInfinity(below) ? y + to - from : belowTo + (y - below) * (to - belowTo) / (from - below));
            if (y <= until)
                return (short)to;
            (below, belowTo) = (until, to);
        }
        return (short)(y + belowTo - below);
    }
}
