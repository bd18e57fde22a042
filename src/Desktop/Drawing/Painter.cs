using System.Numerics;
using Larkon.Engine;
using Microsoft.Xna.Framework.Graphics;
using Blend = Larkon.Engine.Blend;
using Xna = Microsoft.Xna.Framework;

namespace Larkon.Desktop;

/// <summary>Paints recorded commands into the window, as sharp as it is large.</summary>
sealed class Painter(GraphicsDevice device) : IDisposable
{
    static readonly Xna.Color Surround = new(8, 7, 6);

    readonly QuadBatch batch = new(device);
    readonly Pictures pictures = new(device);
    readonly TextPainter texts = new(device);

    /// <summary>Starts to load what the commands need.</summary>
    /// <returns>False as long as a picture is missing.</returns>
    public bool Prepare(ReadOnlySpan<DrawCommand> commands, double now) => pictures.Prepare(commands, now);

    public void Paint(ReadOnlySpan<DrawCommand> commands, in View view)
    {
        device.Clear(Surround);
        var screen = new Xna.Rectangle(view.X, view.Y, view.Width, view.Height);
        var toWindow = view.ToWindow;
        texts.Begin();
        foreach (ref readonly var command in commands)
        {
            var place = command.Transform * toWindow;
            var clip = ClipOf(command, place, screen, view);
            if (clip.IsEmpty)
                continue;
            if (command.Text != null)
                texts.Paint(command, place, clip, batch);
            else if (command.Texture == Engine.Texture.White)
                batch.Add(texts.White, command.Target, place, ColorOf(command.Tint, command.Blend), clip);
            else if (command.Texture is { } texture)
                Paint(command, texture, place, clip);
        }
        batch.Send();
    }

    public void Dispose()
    {
        batch.Dispose();
        pictures.Dispose();
        texts.Dispose();
    }

    /// <summary>Premultiplied; light is added by a colour that covers nothing.</summary>
    public static Xna.Color ColorOf(Engine.Color color, Blend blend = Blend.Over) => new(
        (byte)(color.R * color.A / 255), (byte)(color.G * color.A / 255), (byte)(color.B * color.A / 255), blend == Blend.Add ? (byte)0 : color.A);

    void Paint(in DrawCommand command, Engine.Texture texture, in Matrix3x2 place, in Xna.Rectangle clip)
    {
        var target = command.Target;
        if (pictures.Find(texture, command.Source, ref target) is { } piece)
            batch.Add(piece, target, place, ColorOf(command.Tint, command.Blend), clip);
    }

    /// <summary>The part of the window that the command may touch. What lies inside its clip needs none of its own and joins its neighbours.</summary>
    static Xna.Rectangle ClipOf(in DrawCommand command, in Matrix3x2 place, in Xna.Rectangle screen, in View view)
    {
        var clip = view.ToWindowRect(command.Clip);
        var bounds = Bounds(command.Text is null ? command.Target : command.Target.Shrunk(-4), place);
        if (bounds.X >= clip.X && bounds.Y >= clip.Y && bounds.Right <= clip.Right && bounds.Bottom <= clip.Bottom)
            return screen;
        var (left, top) = ((int)MathF.Round(Math.Max(clip.X, screen.Left)), (int)MathF.Round(Math.Max(clip.Y, screen.Top)));
        var (right, bottom) = ((int)MathF.Round(Math.Min(clip.Right, screen.Right)), (int)MathF.Round(Math.Min(clip.Bottom, screen.Bottom)));
        return right <= left || bottom <= top ? Xna.Rectangle.Empty : new Xna.Rectangle(left, top, right - left, bottom - top);
    }

    static Rect Bounds(in Rect rect, in Matrix3x2 place)
    {
        var (a, b) = (Vector2.Transform(rect.Position, place), Vector2.Transform(new Vector2(rect.Right, rect.Y), place));
        var (c, d) = (Vector2.Transform(new Vector2(rect.X, rect.Bottom), place), Vector2.Transform(new Vector2(rect.Right, rect.Bottom), place));
        var least = Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d));
        return new Rect(least, Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)) - least);
    }
}
