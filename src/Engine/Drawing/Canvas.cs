using System.Numerics;

namespace Larkon.Engine;

/// <summary>Records drawing commands, from back to front. The host paints them afterwards; tests read them.</summary>
public sealed class Canvas
{
    DrawCommand[] commands = new DrawCommand[1024];
    int count;
    readonly Stack<State> saved = new();
    State state = State.Initial;

    readonly record struct State(Matrix3x2 Transform, Rect Clip, Color Tint, float Zoom)
    {
        public static readonly State Initial = new(Matrix3x2.Identity, Rect.Everything, Color.White, 1);
    }

    public ReadOnlySpan<DrawCommand> Commands => commands.AsSpan(0, count);

    /// <summary>Whether background animations are being drawn: see <see cref="DrawCommand.IsAmbient"/>.</summary>
    public bool IsAmbient { get; set; }

    public void Clear()
    {
        Array.Clear(commands, 0, count);
        count = 0;
        saved.Clear();
        state = State.Initial;
        IsAmbient = false;
    }

    /// <summary>Stores transform, clip, tint and zoom until <see cref="Restore"/>.</summary>
    public void Save() => saved.Push(state);

    public void Restore() => state = saved.Pop();

    /// <summary>Draws a thing in its own coordinates, then restores the state. An exception is logged; other things are still drawn.</summary>
    public void Draw<T>(T thing, Matrix3x2 place, Action<T, Canvas> draw) where T : class
    {
        var outside = saved.Count;
        Save();
        Transform(place);
        try
        {
            draw(thing, this);
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"Drawing {thing}");
        }
        while (saved.Count > outside)
            Restore();
    }

    /// <summary>Makes what follows use coordinates of its own; <paramref name="inner"/> leads from them to the present ones.</summary>
    public void Transform(Matrix3x2 inner) => state = state with { Transform = inner * state.Transform };

    public void Translate(float x, float y) => Transform(Matrix3x2.CreateTranslation(x, y));

    /// <summary>Scales what follows for an animation. Text is stretched, not drawn sharply at each new size.</summary>
    /// <param name="about">The point that stays in place.</param>
    public void Zoom(Vector2 about, float times)
    {
        Transform(Matrix3x2.CreateScale(times, about));
        state = state with { Zoom = state.Zoom * times };
    }

    public void Tint(Color tint) => state = state with { Tint = state.Tint.Times(tint) };

    /// <summary>Clips what follows to this rectangle, or to its upright bounds if it is rotated.</summary>
    public void ClipTo(Rect rect) => state = state with { Clip = state.Clip.Intersect(rect.Transformed(state.Transform)) };

    /// <summary>Draws a whole picture, stretched to the target.</summary>
    public void Picture(Texture texture, Rect target, Color tint, Blend blend = Blend.Over) =>
        Picture(texture, new Rect(0, 0, texture.Width, texture.Height), target, tint, blend);

    /// <summary>Draws a part of a picture, stretched to the target. A negative source width mirrors it.</summary>
    public void Picture(Texture texture, Rect source, Rect target, Color tint, Blend blend = Blend.Over)
    {
        if (target.IsEmpty || IsHidden(target))
            return;
        Add(new DrawCommand
        {
            Texture = texture, Source = source, Target = target, Tint = tint.Times(state.Tint), Blend = blend, IsAmbient = IsAmbient,
            Transform = state.Transform, Clip = state.Clip,
        });
    }

    /// <summary>Draws a picture whose corners keep their size while edges and middle stretch. If there is no room for the corners, they are squeezed.</summary>
    public void Sliced(Texture texture, Edges border, Rect target, Color tint)
    {
        if (border == default)
        {
            Picture(texture, target, tint);
            return;
        }
        if (target.IsEmpty || IsHidden(target))
            return;
        var across = Math.Min(1, target.Width / Math.Max(1, border.Across));
        var down = Math.Min(1, target.Height / Math.Max(1, border.Down));
        Span<float> targetX = [target.X, target.X + border.Left * across, target.Right - border.Right * across, target.Right];
        Span<float> targetY = [target.Y, target.Y + border.Top * down, target.Bottom - border.Bottom * down, target.Bottom];
        var (middleX, middleWidth) = Middle(border.Left, texture.Width - border.Across, targetX[2] - targetX[1]);
        var (middleY, middleHeight) = Middle(border.Top, texture.Height - border.Down, targetY[2] - targetY[1]);
        Span<(float At, float Size)> sourceX = [(0, border.Left), (middleX, middleWidth), (texture.Width - border.Right, border.Right)];
        Span<(float At, float Size)> sourceY = [(0, border.Top), (middleY, middleHeight), (texture.Height - border.Bottom, border.Bottom)];
        for (var row = 0; row < 3; row++)
        {
            for (var column = 0; column < 3; column++)
            {
                Picture(texture,
                    new Rect(sourceX[column].At, sourceY[row].At, sourceX[column].Size, sourceY[row].Size),
                    new Rect(targetX[column], targetY[row], targetX[column + 1] - targetX[column], targetY[row + 1] - targetY[row]),
                    tint);
            }
        }
    }

    /// <summary>
    /// The piece of the picture's middle to draw. If all of it were squeezed to less than half its length, it would also blur in the other direction.
    /// </summary>
    static (float At, float Size) Middle(float at, float size, float room) => size <= 2 * room ? (at, size) : (at + (size - room) / 2, room);

    public void Fill(Rect target, Color color) => Picture(Texture.White, target, color);

    /// <summary>Draws a laid-out text with its upper left corner at this point.</summary>
    /// <param name="outline">The width of an edge around the letters, for text on pictures; 0 for none.</param>
    /// <param name="edge">The colour of that edge; null for black.</param>
    public void Text(TextLayout text, Vector2 at, Color color, float outline = 0, Color? edge = null)
    {
        var target = new Rect(at, text.Size);
        if (text.IsEmpty || IsHidden(target))
            return;
        for (var i = 0; i < text.Bars.Count; i++)
            Fill(text.Bars[i].Rect.Moved(at), text.Bars[i].Color ?? color);
        Add(new DrawCommand
        {
            Text = text, Target = target, Ink = color, Tint = state.Tint, Transform = state.Transform, Clip = state.Clip, Outline = outline, Edge = edge ?? Color.Black,
            Zoom = state.Zoom,
        });
    }

    /// <summary>Draws a text in one colour, even pieces that have a colour of their own: the shadow below the real text.</summary>
    public void Shadow(TextLayout text, Vector2 at, Color color)
    {
        var target = new Rect(at, text.Size);
        if (!text.IsEmpty && !IsHidden(target))
            Add(new DrawCommand
            {
                Text = text, Target = target, Ink = color, IsPlain = true, Tint = state.Tint,
                Transform = state.Transform, Clip = state.Clip, Zoom = state.Zoom,
            });
    }

    /// <summary>Records earlier commands again, with the present tint.</summary>
    public void Repeat(ReadOnlySpan<DrawCommand> earlier)
    {
        foreach (ref readonly var command in earlier)
            Add(command with { Tint = command.Tint.Times(state.Tint) });
    }

    void Add(in DrawCommand command)
    {
        if (count == commands.Length)
            Array.Resize(ref commands, count * 2);
        commands[count++] = command;
    }

    bool IsHidden(Rect target) => state.Tint.A == 0 || state.Clip.Intersect(target.Transformed(state.Transform)).IsEmpty;
}
