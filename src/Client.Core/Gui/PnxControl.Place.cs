using System.Numerics;

namespace Larkon.Client;

/// <summary>Moves and resizes a control. All values are in screen units and take effect at once.</summary>
public abstract partial class PnxControl
{
    /// <summary>The rectangle on the screen, as everything is scrolled now.</summary>
    public Rect CurViewPosition => Rect.Moved(ScreenOffset);

    public Vector2 AbsoluteLocation => CurViewPosition.Position;

    Vector2 ScreenOffset => Parent is PnxContainerControl parent
        ? parent.CurViewPosition.Position - parent.ScrollPosition
        : Parent is { } other ? other.CurViewPosition.Position : Vector2.Zero;

    public void Set_Location(float x, float y) => ForceSetPosition(x, y);

    public virtual void ForceSetPosition(float x, float y) => Rect = Rect with { X = x, Y = y };

    public void ForceSetXPosition(float x) => ForceSetPosition(x, Rect.Y);

    public void ForceSetYPosition(float y) => ForceSetPosition(Rect.X, y);

    public virtual void ForceSetSize(float width, float height) => Rect = Rect with { Width = width, Height = height };
}
