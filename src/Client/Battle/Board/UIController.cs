using System.Numerics;

namespace Larkon.Client;

/// <summary>Moves and scales windows. A new movement starts where the last one has got to.</summary>
public static class UIController
{
    /// <summary>Moves a window to a position. With 0 seconds it jumps there after the delay.</summary>
    public static void MoveTo(PnxWindow? window, double seconds, double delay, float x, float y, string ease) =>
        Move(window, seconds, delay, window?.Location, new Vector2(x, y), ease);

    /// <summary>Moves a window from a position to its present one.</summary>
    public static void MoveFrom(PnxWindow? window, double seconds, double delay, float x, float y, string ease) =>
        Move(window, seconds, delay, new Vector2(x, y), window?.Location, ease);

    /// <summary>Scales a window with everything in it. Its upper left corner stays in place.</summary>
    public static void ScaleMultiply(PnxWindow? window, double seconds, double delay, float xMultiple, float yMultiple, string ease) =>
        Scale(window, seconds, delay, null, ScaleOf(window) * new Vector2(xMultiple, yMultiple), window?.Rect.Position, ease);

    /// <summary>Shrinks a window into its <see cref="PnxWindow.OnDestoryAlignment"/> until it disappears.</summary>
    public static void ScaleZero(PnxWindow? window, double seconds, double delay, string ease) =>
        Scale(window, seconds, delay, null, Vector2.Zero, window?.PointAt(window.OnDestoryAlignment), ease);

    /// <summary>Grows a window out of its <see cref="PnxWindow.OnCreateAlignment"/> to its present size.</summary>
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

    /// <param name="from">Null for the scale that the window has after the delay.</param>
    /// <param name="still">The point of the window that stays in place.</param>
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
