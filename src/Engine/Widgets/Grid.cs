using System.Numerics;

namespace Larkon.Engine;

/// <summary>Lays out the objects right below its own in lines. It acts when it is told to, at once, so that they can be moved afterwards.</summary>
public sealed class Grid : Behaviour
{
    /// <summary>Whether a line runs down and the next one begins to the right of it.</summary>
    public bool RunsDown { get; set; }

    /// <summary>How many fit into a line; 0 for all.</summary>
    public int PerLine { get; set; }

    /// <summary>From one cell to the next.</summary>
    public Vector2 Pitch { get; set; } = new(100, 100);

    /// <summary>Puts the cells that are switched on in their places: the first at the origin, the others to the right of it and below.</summary>
    public void Reposition()
    {
        var place = 0;
        foreach (var cell in Owner.ChildSpan)
        {
            if (!cell.ActiveSelf)
                continue;
            var (line, at) = PerLine > 0 ? (place / PerLine, place % PerLine) : (0, place);
            var (column, row) = RunsDown ? (line, at) : (at, line);
            cell.LocalPosition = cell.LocalPosition with { X = column * Pitch.X, Y = -row * Pitch.Y };
            place++;
        }
    }

    protected internal override void OnCreated() => Reposition();
}
