using System.Numerics;
using Larkon.Engine;

namespace Larkon.Desktop;

/// <summary>Where the virtual screen lies in the window: as large as fits, in its own shape, in the middle.</summary>
readonly record struct View(float Scale, int X, int Y, int Width, int Height)
{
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
