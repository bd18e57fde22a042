using System.Numerics;

namespace Larkon.Engine;

/// <summary>
/// Holds all widgets below it, up to the next panel. Panels cover each other as a whole, wherever
/// they are in the tree. Effects and figures below a panel are drawn in front of its widgets.
/// </summary>
public class Panel : Widget
{
    /// <summary>Panels are ordered by this first, then by depth. Those above 0 are also in front of the bars around the screen.</summary>
    public int SortingOrder { get; set; }

    /// <summary>Whether everything outside the panel's size is hidden.</summary>
    public bool Clips { get; set; }

    /// <summary>Moves the visible area relative to the content, x to the right and y upwards.</summary>
    public Vector2 ClipOffset { get; set; }

    protected internal override Rect Box => base.Box.Moved(new Vector2(ClipOffset.X, -ClipOffset.Y));

    internal Sheet Sheet { get; } = new();

    internal bool IsBehind(Panel other) =>
        SortingOrder != other.SortingOrder ? SortingOrder < other.SortingOrder : Depth < other.Depth;
}
