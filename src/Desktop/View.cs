using System.Numerics;
using Larkon.Engine;

namespace Larkon.Desktop;

/// <summary>The position of the virtual screen in the window. It is centred, and as large as possible without distortion.</summary>
readonly record struct View(float Scale, int X, int Y, int Width, int Height)
{
    /// <summary>
    /// The size and place at which a window opens: in the middle of the free part of a screen, with room for its frame. On a screen with more than 1080
    /// lines the window grows in proportion, in steps at which pictures are sharp.
    /// </summary>
    /// <param name="room">The free part of the screen; an empty one counts as just large enough.</param>
    /// <param name="wanted">The window's size, if the player has chosen one.</param>
    public static Rect FirstPlace(Rect room, Vector2? wanted = null)
    {
        // Some window managers move the window's content to the place that they are given, others the upper left corner of its frame. Both have to fit.
        const float designedFor = 1080, title = 40, bothWays = 2 * title;
        var design = new Vector2(1152, 720);
        if (room.Width <= bothWays || room.Height <= bothWays)
            room = new Rect(room.X, room.Y, design.X + bothWays, design.Y + bothWays);
        var largest = Math.Min((room.Width - bothWays) / design.X, (room.Height - bothWays) / design.Y);
        var size = wanted ?? design * Math.Min(Math.Max(1, MathF.Round(room.Height / designedFor * 2) / 2), largest);
        return new Rect(room.X + Math.Max(0, (room.Width - size.X) / 2), room.Y + Math.Max(0, (room.Height - size.Y) / 2), size.X, size.Y);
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
