using System.Numerics;
using Larkon.Engine;
using Microsoft.Xna.Framework.Graphics;
using Blend = Larkon.Engine.Blend;
using Xna = Microsoft.Xna.Framework;

namespace Larkon.Desktop;

/// <summary>Paints recorded commands at the resolution of the window.</summary>
sealed class Painter(GraphicsDevice device) : IDisposable
{
    static readonly Xna.Color Ground = new(8, 7, 6);

    readonly QuadBatch batch = new(device);
    readonly Pictures pictures = new(device);
    readonly TextPainter texts = new(device);
    readonly Surround surround = new(device);
    readonly Xna.Rectangle[] everything = new Xna.Rectangle[1];
    Placed[] placed = new Placed[1024];

    /// <summary>The position of a command in the window.</summary>
    readonly record struct Placed(Matrix3x2 Place, Xna.Rectangle Clip, Rect Bounds);

    /// <summary>Counts the pictures that were loaded or replaced by sharper ones. When it changes, the window has to be painted again.</summary>
    public int PicturesRead => pictures.Uploads;

    /// <summary>Whether all pictures are as sharp as they need to be now.</summary>
    public bool IsSharp => pictures.IsSharp;

    /// <inheritdoc cref="Surround"/>
    public void SurroundWith(Engine.Texture board) => surround.Board = board;

    /// <summary>Starts to load the pictures that the commands need.</summary>
    /// <returns>False while a picture is missing.</returns>
    public bool Prepare(ReadOnlySpan<DrawCommand> commands, in View view, double now) => pictures.Prepare(commands, view.Scale, now);

    /// <summary>Paints everything.</summary>
    public void Paint(ReadOnlySpan<DrawCommand> commands, in View view)
    {
        everything[0] = device.Viewport.Bounds;
        Paint(commands, view, everything);
    }

    /// <summary>Paints some parts of the window again. The rest stays as it is.</summary>
    public void Paint(ReadOnlySpan<DrawCommand> commands, in View view, IReadOnlyList<Xna.Rectangle> parts)
    {
        texts.Begin();
        Place(commands, view);
        var whole = device.Viewport.Bounds;
        for (var i = 0; i < parts.Count; i++)
        {
            var first = FirstSeen(commands, parts[i]);
            if (first < 0)
            {
                batch.Add(texts.White, new Rect(parts[i].X, parts[i].Y, parts[i].Width, parts[i].Height), Matrix3x2.Identity, Ground, parts[i], whole);
                surround.Paint(view, parts[i], batch);
            }
            for (var at = Math.Max(0, first); at < commands.Length; at++)
                Paint(commands[at], placed[at], parts[i], whole);
        }
        batch.Send();
    }

    /// <summary>Makes a thin line at least one pixel high. Otherwise it could be invisible in small windows.</summary>
    static Rect Visible(Rect target, in Matrix3x2 place) =>
        target.Height > 0 && place is { M12: 0, M22: > 0 } && target.Height * place.M22 < 1 ? target with { Height = 1 / place.M22 } : target;

    public void Dispose()
    {
        batch.Dispose();
        pictures.Dispose();
        texts.Dispose();
        surround.Dispose();
    }

    /// <summary>Converts to premultiplied alpha. A colour that is added to what is below has no alpha.</summary>
    public static Xna.Color ColorOf(Engine.Color color, Blend blend = Blend.Over) => new(
        (byte)(color.R * color.A / 255), (byte)(color.G * color.A / 255), (byte)(color.B * color.A / 255), blend == Blend.Add ? (byte)0 : color.A);

    /// <summary>The area that a command may change. Letters can be a little larger than their line.</summary>
    public static Rect BoundsOf(in DrawCommand command, in Matrix3x2 place) =>
        (command.Text is null ? Visible(command.Target, place) : command.Target.Shrunk(-4 - command.Outline)).Transformed(place);

    void Place(ReadOnlySpan<DrawCommand> commands, in View view)
    {
        if (placed.Length < commands.Length)
            placed = new Placed[commands.Length * 2];
        var toWindow = view.ToWindow;
        for (var i = 0; i < commands.Length; i++)
        {
            var place = commands[i].Transform * toWindow;
            placed[i] = new Placed(place, ClipOf(commands[i].Clip, view), BoundsOf(commands[i], place));
        }
    }

    void Paint(in DrawCommand command, in Placed at, in Xna.Rectangle part, in Xna.Rectangle whole)
    {
        if (at.Bounds.X >= part.Right || at.Bounds.Y >= part.Bottom || at.Bounds.Right <= part.X || at.Bounds.Bottom <= part.Y)
            return;
        var clip = Xna.Rectangle.Intersect(at.Clip, part);
        if (clip.IsEmpty)
            return;
        if (command.Text != null)
            texts.Paint(command, at.Place, clip, whole, batch);
        else if (command.Texture == Engine.Texture.White)
            batch.Add(texts.White, Visible(command.Target, at.Place), at.Place, ColorOf(command.Tint, command.Blend), clip, whole);
        else
            Pictures.Paint(command, at.Place, ColorOf(command.Tint, command.Blend), clip, whole, batch);
    }

    /// <summary>The last command that covers the whole part; -1 for none. Commands below it don't have to be painted.</summary>
    int FirstSeen(ReadOnlySpan<DrawCommand> commands, in Xna.Rectangle part)
    {
        for (var i = commands.Length - 1; i >= 0; i--)
        {
            ref readonly var command = ref commands[i];
            ref readonly var at = ref placed[i];
            if (command.Text is null && command is { Tint.A: 255, Blend: Blend.Over } && at.Place is { M12: 0, M21: 0 } && at.Clip.Contains(part)
                && Holds(at.Bounds, part) && (command.Texture == Engine.Texture.White || Holds(Pictures.OpaquePart(command).Transformed(at.Place), part)))
                return i;
        }
        return -1;

        static bool Holds(in Rect outer, in Xna.Rectangle inner) =>
            outer.X <= inner.X && outer.Y <= inner.Y && outer.Right >= inner.Right && outer.Bottom >= inner.Bottom;
    }

    static Xna.Rectangle ClipOf(in Rect clip, in View view)
    {
        var inWindow = view.ToWindowRect(clip);
        var (left, top) = ((int)MathF.Round(Math.Max(inWindow.X, view.X)), (int)MathF.Round(Math.Max(inWindow.Y, view.Y)));
        var (right, bottom) = ((int)MathF.Round(Math.Min(inWindow.Right, view.X + view.Width)), (int)MathF.Round(Math.Min(inWindow.Bottom, view.Y + view.Height)));
        return right <= left || bottom <= top ? Xna.Rectangle.Empty : new Xna.Rectangle(left, top, right - left, bottom - top);
    }
}
