using System.Numerics;

namespace Larkon.Client;

/// <summary>Moves windows over the screen, and lets them grow and shrink. A new move takes over from where the one before has come to.</summary>
public static class UIController
{
    /// <summary>Moves a window to a place. Without any time it is there as soon as the delay is over.</summary>
    public static void MoveTo(PnxWindow? window, double seconds, double delay, float x, float y, string ease) =>
        Move(window, seconds, delay, window?.Location, new Vector2(x, y), ease);

    /// <summary>Moves a window from a place to where it stands.</summary>
    public static void MoveFrom(PnxWindow? window, double seconds, double delay, float x, float y, string ease) =>
        Move(window, seconds, delay, new Vector2(x, y), window?.Location, ease);

    /// <summary>Makes a window so many times as large, with everything in it. Its upper left corner stays.</summary>
    public static void ScaleMultiply(PnxWindow? window, double seconds, double delay, float xMultiple, float yMultiple, string ease) =>
        Scale(window, seconds, delay, null, ScaleOf(window) * new Vector2(xMultiple, yMultiple), window?.Rect.Position, ease);

    /// <summary>Lets a window vanish into the point that it says.</summary>
    public static void ScaleZero(PnxWindow? window, double seconds, double delay, string ease) =>
        Scale(window, seconds, delay, null, Vector2.Zero, window?.PointAt(window.OnDestoryAlignment), ease);

    /// <summary>Lets a window grow out of the point that it says, to the size that it has.</summary>
    public static void ScaleOriginalFromZero(PnxWindow? window, double seconds, double delay, string ease) =>
        Scale(window, seconds, delay, Vector2.Zero, ScaleOf(window), window?.PointAt(window.OnCreateAlignment), ease);

    static void Move(PnxWindow? window, double seconds, double delay, Vector2? from, Vector2? to, string ease)
    {
        if (!window.Exists() || from is not { } start || to is not { } end)
            return;
        window.Owner.CancelTweens();
        window.Owner.Tween(start, end, seconds, at => window.ForceSetPosition(at.X, at.Y), ease, Math.Max(0, delay));
    }

    static Vector2 ScaleOf(PnxWindow? window) => window?.Owner.Parent is { LocalScale: var scale } ? new(scale.X, scale.Y) : Vector2.One;

    /// <param name="from">None for the scale that the window has when the delay is over.</param>
    /// <param name="still">The point of the window that stays where it is.</param>
    static void Scale(PnxWindow? window, double seconds, double delay, Vector2? from, Vector2 to, Vector2? still, string ease)
    {
        if (!window.Exists() || window.Owner.Parent is not { } form || still is not { } point)
            return;
        var place = form.LocalPosition + new Vector3(point * ScaleOf(window), 0);
        if (from is { } first)
            Set(first);
        form.Tween(0, 1, seconds, part => Set(Vector2.Lerp(from ??= ScaleOf(window), to, part)), ease, Math.Max(0, delay));

        void Set(Vector2 scale) => (form.LocalScale, form.LocalPosition) = (new Vector3(scale, 1), place - new Vector3(point * scale, 0));
    }
}
