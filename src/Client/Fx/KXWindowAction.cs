using System.Numerics;
using ZPGUIManager;

namespace Larkon.Client;

/// <summary>
/// Slides a window in when it opens, and out when it closes. Positions are those of its upper left
/// corner, in design units. Without a target, the window slides to the position in its template.
/// </summary>
public class KXWindowAction : Behaviour, IWindowFarewell
{
    Tween? slide;
    Vector2 place;
    bool isLeaving;

    public Vector2 StartPosition { get; set; }

    public Vector2? TargetPosition { get; set; }

    public Vector2 EndPosition { get; set; }

    /// <summary>Seconds for each slide.</summary>
    public float Duration { get; set; } = 1;

    /// <summary>The name of the easing function.</summary>
    public string MoveType { get; set; } = "easeInQuad";

    /// <summary>Whether the window is moving or about to move.</summary>
    public bool IsMoving => !HasStarted || slide is { IsRunning: true };

    PnxWindow? Window => Owner.Get<PnxWindow>();

    /// <summary>Slides the window out from its present position, and then closes it. If the movement was interrupted, the next request closes it.</summary>
    public virtual bool Delays()
    {
        if (isLeaving)
            return IsMoving;
        isLeaving = true;
        Slide(Screen(EndPosition), () => GUIManager.Instance.DeleteGUIObject(Window));
        return true;
    }

    protected override void OnCreated() => WaitAtStart();

    /// <summary>Moves the window to its start position, so that it isn't visible in its place before it slides there.</summary>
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
