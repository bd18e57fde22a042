using static StbTrueTypeSharp.StbTrueType;

namespace Larkon.Desktop;

/// <summary>
/// Moves the heights that Latin letters share (the base line, the top of an x, of an H, of an l, the foot of a p) to whole rows
/// of pixels. Small texts get clear edges that way, where they would have grey ones.
/// </summary>
sealed unsafe class LetterHeights
{
    /// <summary>Round letters reach a little further than flat ones; they are cut to the same row.</summary>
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
