using System.Numerics;
using ZPGUIManager;

namespace Larkon.Client;

/// <summary>
/// Lets a window slide in when it opens and out when it closes. Positions are those of the upper left corner in the design; a
/// window stays where its template puts it when there is no target.
/// </summary>
public sealed class KXWindowAction : Behaviour, IWindowFarewell
{
    enum Stage { New, Opening, Open, Closing, Closed }

    Stage stage;

    public Vector2 StartPosition { get; set; }

    public Vector2? TargetPosition { get; set; }

    public Vector2 EndPosition { get; set; }

    public float Duration { get; set; } = 1;

    /// <summary>The name of the movement's curve.</summary>
    public string MoveType { get; set; } = "easeInQuad";

    PnxWindow? Window => Owner.Get<PnxWindow>();

    /// <summary>The window moves out first, from wherever it is, and is closed then.</summary>
    public bool Delays()
    {
        if (stage == Stage.Closed)
            return false;
        if (stage != Stage.Closing)
        {
            Owner.CancelTweens();
            Slide(Stage.Closing, Screen(EndPosition), Stage.Closed, () => GUIManager.Instance.DeleteGUIObject(Window));
        }
        return true;
    }

    protected override void OnStarted()
    {
        if (stage != Stage.New || Window is not { } window)
            return;
        var target = TargetPosition is { } given ? Screen(given) : window.Location;
        var start = Screen(StartPosition);
        window.ForceSetPosition(start.X, start.Y);
        Slide(Stage.Opening, target, Stage.Open, null);
    }

    static Vector2 Screen(Vector2 design) => MainScreenController.Instance.CalculationSizeByViewRect(design);

    void Slide(Stage during, Vector2 to, Stage after, Action? done)
    {
        stage = during;
        Owner.Tween(Window?.Location ?? to, to, Duration, at => Window?.ForceSetPosition(at.X, at.Y), MoveType, ended: () =>
        {
            stage = after;
            done?.Invoke();
        });
    }
}
