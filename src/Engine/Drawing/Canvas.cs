using System.Numerics;

namespace Larkon.Engine;

/// <summary>
/// Records what a step of the game draws, from back to front. A host paints the commands afterwards; a test reads them.
/// </summary>
public sealed class Canvas
{
    DrawCommand[] commands = new DrawCommand[1024];
    int count;
    readonly Stack<State> saved = new();
    State state = State.Fresh;

    readonly record struct State(Matrix3x2 Transform, Rect Clip, Color Tint, float Zoom)
    {
        public static readonly State Fresh = new(Matrix3x2.Identity, Rect.Everything, Color.White, 1);
    }

    public ReadOnlySpan<DrawCommand> Commands => commands.AsSpan(0, count);

    /// <summary>What follows lives by itself: see <see cref="DrawCommand.IsAmbient"/>.</summary>
    public bool IsAmbient { get; set; }

    public void Clear()
    {
        Array.Clear(commands, 0, count);
        count = 0;
        saved.Clear();
        state = State.Fresh;
        IsAmbient = false;
    }

    /// <summary>Keeps transform, clip and tint, to be put back by <see cref="Restore"/>.</summary>
    public void Save() => saved.Push(state);

    public void Restore() => state = saved.Pop();

    /// <summary>
    /// Lets a thing draw itself in a frame of its own, then puts everything back. A failure is logged and costs that one thing.
    /// </summary>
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

    /// <summary>Everything that follows is drawn in a frame of its own, placed by this transform inside the present one.</summary>
    public void Transform(Matrix3x2 inner) => state = state with { Transform = inner * state.Transform };

    public void Translate(float x, float y) => Transform(Matrix3x2.CreateTranslation(x, y));

    /// <summary>Shows what follows larger or smaller for a moment. Its letters are stretched, for nobody reads them meanwhile.</summary>
    /// <param name="about">The point that stays in place.</param>
    public void Zoom(Vector2 about, float times)
    {
        Transform(Matrix3x2.CreateScale(times, about));
        state = state with { Zoom = state.Zoom * times };
    }

    public void Tint(Color tint) => state = state with { Tint = state.Tint.Times(tint) };

    /// <summary>Hides what follows outside this rectangle. Rotated frames clip by their bounds.</summary>
    public void ClipTo(Rect rect) => state = state with { Clip = state.Clip.Intersect(rect.Transformed(state.Transform)) };

    /// <summary>A whole picture, stretched.</summary>
    public void Picture(Texture texture, Rect target, Color tint, Blend blend = Blend.Over) =>
        Picture(texture, new Rect(0, 0, texture.Width, texture.Height), target, tint, blend);

    /// <summary>A part of a picture, stretched. A negative source width mirrors it.</summary>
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

    /// <summary>A picture whose corners keep their size while edges and middle stretch. Where there is hardly room for them, they are cut.</summary>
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

    /// <summary>What is squeezed to less than half its length would be blurred in the other direction, too.</summary>
    static (float At, float Size) Middle(float at, float size, float room) => size <= 2 * room ? (at, size) : (at + (size - room) / 2, room);

    /// <summary>A rectangle of one colour.</summary>
    public void Fill(Rect target, Color color) => Picture(Texture.White, target, color);

    /// <summary>A laid-out text with its upper left corner at this point.</summary>
    /// <param name="outline">The width of an edge around the letters, for text on pictures.</param>
    /// <param name="edge">The colour of that edge; none for a dark one.</param>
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

    /// <summary>A text in one colour, whatever colours its pieces have: the shadow below the real one.</summary>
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

    /// <summary>Draws again what another picture has shown.</summary>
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
