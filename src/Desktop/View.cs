using System.Numerics;
using Larkon.Engine;

namespace Larkon.Desktop;

/// <summary>Where the virtual screen lies in the window: as large as fits, in its own shape, in the middle.</summary>
readonly record struct View(float Scale, int X, int Y, int Width, int Height)
{
    /// <summary>
    /// How large a window opens on a screen: on a finer one it takes about as much room as on one with 1080 lines, in steps at which pictures are sharp,
    /// and it never hangs over the edge.
    /// </summary>
    public static Vector2 FirstSize(int width, int height)
    {
        const float designedFor = 1080, withFrame = 1.1f;
        var design = new Vector2(1152, 720);
        var largest = Math.Min(width / design.X, height / design.Y) / withFrame;
        return design * Math.Min(Math.Max(1, MathF.Round(height / designedFor * 2) / 2), largest);
    }

    public static View Fit(Vector2 screen, int width, int height)
    {
        var scale = Math.Max(1 / screen.X, Math.Min(width / screen.X, height / screen.Y));
        var (across, down) = ((int)MathF.Round(screen.X * scale), (int)MathF.Round(screen.Y * scale));
        return new View(scale, (width - across) / 2, (height - down) / 2, across, down);
    }

    public Matrix3x2 ToWindow => new(Scale, 0, 0, Scale, X, Y);

    public Vector2 ToScreen(float x, float y) => new((x - X) / Scale, (y - Y) / Scale);

    public Rect ToWindowRect(Rect rect) => new(rect.X * Scale + X, rect.Y * Scale + Y, rect.Width * Scale, rect.Height * Scale);
}
