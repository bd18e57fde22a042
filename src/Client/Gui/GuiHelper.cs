using System.Numerics;

namespace Larkon.Client;

/// <summary>Lines in any direction, in a colour or along a repeated picture.</summary>
public static class GuiHelper
{
    public static void DrawLine(Canvas canvas, Vector2 start, Vector2 end, Color color, int thickness = 1) =>
        Along(canvas, start, end, thickness, line => canvas.Fill(line, color));

    /// <summary>Draws in a frame that is turned about the line's start, so that the line lies across.</summary>
    static void Along(Canvas canvas, Vector2 start, Vector2 end, int thickness, Action<Rect> draw)
    {
        if (start == end)
            return;
        thickness = Math.Max(1, thickness);
        canvas.Save();
        canvas.Transform(Matrix3x2.CreateRotation(MathF.Atan2(end.Y - start.Y, end.X - start.X), start));
        draw(new Rect(start.X, start.Y - thickness / 2, Vector2.Distance(start, end), thickness));
        canvas.Restore();
    }
}
