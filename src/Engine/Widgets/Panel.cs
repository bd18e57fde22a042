using System.Numerics;

namespace Larkon.Engine;

/// <summary>
/// A sheet of widgets: all that hang below it, up to the next panel. Panels cover each other as a whole, wherever they hang.
/// Effects and figures below a panel are drawn with it, in front of its widgets.
/// </summary>
public class Panel : Widget
{
    /// <summary>Comes before the depth when panels are ordered. Above 0 they also cover what always lies around the screen.</summary>
    public int SortingOrder { get; set; }

    /// <summary>Hides what reaches beyond the panel's size.</summary>
    public bool Clips { get; set; }

    /// <summary>Moves the visible part against the content, x to the right and y upwards.</summary>
    public Vector2 ClipOffset { get; set; }

    protected internal override Rect Box => base.Box.Moved(new Vector2(ClipOffset.X, -ClipOffset.Y));

    internal Sheet Sheet { get; } = new();

    internal bool IsBehind(Panel other) =>
        SortingOrder != other.SortingOrder ? SortingOrder < other.SortingOrder : Depth < other.Depth;
}
