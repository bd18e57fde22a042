using System.Numerics;
using ZPGUIManager;

namespace Larkon.Client;

/// <summary>
/// Lets a window slide in when it opens and out when it closes. Positions are those of the upper left corner in the design; a
/// window stays where its template puts it when there is no target.
/// </summary>
public class KXWindowAction : Behaviour, IWindowFarewell
{
    Tween? slide;
    Vector2 place;
    bool isLeaving;

    public Vector2 StartPosition { get; set; }

    public Vector2? TargetPosition { get; set; }

    public Vector2 EndPosition { get; set; }

    public float Duration { get; set; } = 1;

    /// <summary>The name of the movement's curve.</summary>
    public string MoveType { get; set; } = "easeInQuad";

    /// <summary>Whether the window is still on its way, or about to be.</summary>
    public bool IsMoving => !HasStarted || slide is { IsRunning: true };

    PnxWindow? Window => Owner.Get<PnxWindow>();

    /// <summary>
    /// The window moves out first, from wherever it is, and is closed then. One whose way out was cut short closes at the next request.
    /// </summary>
    public virtual bool Delays()
    {
        if (isLeaving)
            return IsMoving;
        isLeaving = true;
        Slide(Screen(EndPosition), () => GUIManager.Instance.DeleteGUIObject(Window));
        return true;
    }

    protected override void OnCreated() => WaitAtStart();

    /// <summary>The window is never seen in its place before it slides there.</summary>
    protected void WaitAtStart()
    {
        if (Window is not { } window)
            return;
        place = TargetPosition is { } target ? Screen(target) : window.Location;
        var start = Screen(StartPosition);
        window.ForceSetPosition(start.X, start.Y);
    }

    protected override void OnStarted()
    {
        if (!isLeaving)
            Slide(place, null);
    }

    static Vector2 Screen(Vector2 design) => MainScreenController.Instance.CalculationSizeByViewRect(design);

    void Slide(Vector2 to, Action? done)
    {
        slide?.Cancel();
        slide = Owner.Tween(Window?.Location ?? to, to, Duration, at => Window?.ForceSetPosition(at.X, at.Y), MoveType, ended: done);
    }
}
