using System.Numerics;
using Larkon.Engine;
using Xna = Microsoft.Xna.Framework;

namespace Larkon.Desktop;

/// <summary>Finds the parts of the window that have changed since the last frame. Only these are painted again, and most are small.</summary>
sealed class Damage
{
    const int MostParts = 80;

    /// <summary>The number of commands to search for the next one that both frames have.</summary>
    const int LookAhead = 12;

    readonly List<Xna.Rectangle> parts = [];
    DrawCommand[] shown = new DrawCommand[1024];
    int count;
    Xna.Rectangle screen;
    Matrix3x2 toWindow;

    /// <summary>The parts that have to be painted. They may overlap.</summary>
    public IReadOnlyList<Xna.Rectangle> Parts => parts;

    /// <summary>Whether only weather and clouds have changed, which always move.</summary>
    public bool IsAmbient { get; private set; }

    /// <summary>The number of pixels to paint.</summary>
    public long Area => parts.Sum(static part => (long)part.Width * part.Height);

    /// <summary>Finds the changes, and stores the commands for the next comparison.</summary>
    /// <param name="lost">The whole window, if it has lost the last frame; otherwise null.</param>
    public void Compare(ReadOnlySpan<DrawCommand> commands, in View view, Xna.Rectangle? lost = null)
    {
        parts.Clear();
        IsAmbient = true;
        (screen, toWindow) = (new Xna.Rectangle(view.X, view.Y, view.Width, view.Height), view.ToWindow);
        if (lost != null)
            (IsAmbient, count) = (false, 0);
        else
            Find(shown.AsSpan(0, count), commands);
        if (lost is { } window)
            parts.Add(window);
        else if (parts.Count == 0)
            return;
        if (shown.Length < commands.Length)
            shown = new DrawCommand[commands.Length * 2];
        commands.CopyTo(shown);
        if (count > commands.Length)
            Array.Clear(shown, commands.Length, count - commands.Length);
        count = commands.Length;
    }

    void Find(ReadOnlySpan<DrawCommand> old, ReadOnlySpan<DrawCommand> now)
    {
        while (old.Length > 0 || now.Length > 0)
        {
            var same = 0;
            while (same < old.Length && same < now.Length && old[same] == now[same])
                same++;
            old = old[same..];
            now = now[same..];
            var (gone, come) = NextMatch(old, now);
            for (var i = 0; i < gone; i++)
                Add(old[i]);
            for (var i = 0; i < come; i++)
                Add(now[i]);
            old = old[gone..];
            now = now[come..];
        }
    }

    /// <summary>The number of old and new commands before the next one that both frames have.</summary>
    static (int Gone, int Come) NextMatch(ReadOnlySpan<DrawCommand> old, ReadOnlySpan<DrawCommand> now)
    {
        if (old.IsEmpty || now.IsEmpty)
            return (old.Length, now.Length);
        for (var far = 1; far <= LookAhead; far++)
        {
            if (far < old.Length && far < now.Length && old[far] == now[far])
                return (far, far);
            if (far < now.Length && old[0] == now[far])
                return (0, far);
            if (far < old.Length && old[far] == now[0])
                return (far, 0);
        }
        return (1, 1);
    }

    void Add(in DrawCommand command)
    {
        IsAmbient &= command.IsAmbient;
        var bounds = Painter.BoundsOf(command, command.Transform * toWindow);
        var clip = command.Clip.Transformed(toWindow);
        var (left, top) = ((int)MathF.Floor(Math.Max(bounds.X, clip.X)) - 1, (int)MathF.Floor(Math.Max(bounds.Y, clip.Y)) - 1);
        var (right, bottom) = ((int)MathF.Ceiling(Math.Min(bounds.Right, clip.Right)) + 1, (int)MathF.Ceiling(Math.Min(bounds.Bottom, clip.Bottom)) + 1);
        if (right <= left || bottom <= top)
            return;
        var part = Xna.Rectangle.Intersect(screen, new Xna.Rectangle(left, top, right - left, bottom - top));
        if (!part.IsEmpty)
            Add(part);
    }

    /// <summary>Adds a part. It is joined with another one if that adds few pixels; if there are too many parts, with the one that adds the fewest.</summary>
    void Add(Xna.Rectangle part)
    {
        var (best, least) = (-1, long.MaxValue);
        for (var i = 0; i < parts.Count; i++)
        {
            if (parts[i].Contains(part))
                return;
            var waste = Area(Xna.Rectangle.Union(parts[i], part)) - Area(parts[i]) - Area(part);
            if (waste < least)
                (best, least) = (i, waste);
        }
        if (best < 0 || (least > Area(part) / 4 && parts.Count < MostParts))
        {
            parts.Add(part);
            return;
        }
        part = Xna.Rectangle.Union(parts[best], part);
        parts.RemoveAt(best);
        Add(part);

        static long Area(Xna.Rectangle of) => (long)of.Width * of.Height;
    }
}
