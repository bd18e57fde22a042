using System.Numerics;

namespace Larkon.Client;

/// <summary>Draws lines in any direction, in a colour or with a picture.</summary>
public static class GuiHelper
{
    public static void DrawLine(Canvas canvas, Vector2 start, Vector2 end, Color color, int thickness = 1) =>
        Stretch(canvas, start, end, Texture.White, color, thickness);

    public static void DrawLineStretched(Canvas canvas, Vector2 start, Vector2 end, Texture texture, int thickness = 1) =>
        Stretch(canvas, start, end, texture, Color.White, thickness);

    /// <summary>Repeats the picture at its own size along the line.</summary>
    public static void DrawLine(Canvas canvas, Vector2 start, Vector2 end, Texture texture, int thickness = 1)
    {
        var line = LayAcross(canvas, start, end, thickness);
        for (var y = 0f; y < line.Height; y += texture.Height)
        {
            for (var x = 0f; x < line.Width; x += texture.Width)
            {
                var size = Vector2.Min(new Vector2(texture.Width, texture.Height), line.Size - new Vector2(x, y));
                canvas.Picture(texture, new Rect(Vector2.Zero, size), new Rect(line.Position + new Vector2(x, y), size), Color.White);
            }
        }
        canvas.Restore();
    }

    static void Stretch(Canvas canvas, Vector2 start, Vector2 end, Texture texture, Color color, int thickness)
    {
        canvas.Picture(texture, LayAcross(canvas, start, end, thickness), color);
        canvas.Restore();
    }

    /// <summary>Rotates the canvas so that the line is horizontal, until the caller restores it. Returns the line's rectangle.</summary>
    static Rect LayAcross(Canvas canvas, Vector2 start, Vector2 end, int thickness)
    {
        thickness = Math.Max(1, thickness);
        canvas.Save();
        canvas.Transform(Matrix3x2.CreateRotation(MathF.Atan2(end.Y - start.Y, end.X - start.X), start));
        return new Rect(start.X, start.Y - thickness / 2, Vector2.Distance(start, end), thickness);
    }
}
