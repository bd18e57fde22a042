using System.Numerics;

namespace Larkon.Client;

/// <summary>Lines in any direction, in a colour or along a repeated picture.</summary>
public static class GuiHelper
{
    public static void DrawLine(Canvas canvas, Vector2 start, Vector2 end, Color color, int thickness = 1) =>
        Along(canvas, start, end, thickness, line => canvas.Fill(line, color));

    public static void DrawLineStretched(Canvas canvas, Vector2 start, Vector2 end, Texture texture, int thickness = 1) =>
        Along(canvas, start, end, thickness, line => canvas.Picture(texture, line, Color.White));

    /// <summary>Repeats the picture in its own size, as far as the line reaches.</summary>
    public static void DrawLine(Canvas canvas, Vector2 start, Vector2 end, Texture texture, int thickness = 1) =>
        Along(canvas, start, end, thickness, line =>
        {
            for (var y = 0f; y < line.Height; y += texture.Height)
            {
                for (var x = 0f; x < line.Width; x += texture.Width)
                {
                    var size = Vector2.Min(new Vector2(texture.Width, texture.Height), line.Size - new Vector2(x, y));
                    canvas.Picture(texture, new Rect(Vector2.Zero, size), new Rect(line.Position + new Vector2(x, y), size), Color.White);
                }
            }
        });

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
