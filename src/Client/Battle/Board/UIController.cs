using System.Numerics;

namespace Larkon.Client;

/// <summary>Moves windows over the screen. A new move takes over from where the one before has come to.</summary>
public static class UIController
{
    /// <summary>Moves a window to a place. Without any time it is there as soon as the delay is over.</summary>
    public static void MoveTo(PnxWindow? window, double seconds, double delay, float x, float y, string ease) =>
        Move(window, seconds, delay, window?.Location, new Vector2(x, y), ease);

    /// <summary>Moves a window from a place to where it stands.</summary>
    public static void MoveFrom(PnxWindow? window, double seconds, double delay, float x, float y, string ease) =>
        Move(window, seconds, delay, new Vector2(x, y), window?.Location, ease);

    static void Move(PnxWindow? window, double seconds, double delay, Vector2? from, Vector2? to, string ease)
    {
        if (!window.Exists() || from is not { } start || to is not { } end)
            return;
        window.Owner.CancelTweens();
        window.Owner.Tween(start, end, seconds, at => window.ForceSetPosition(at.X, at.Y), ease, Math.Max(0, delay));
    }
}
