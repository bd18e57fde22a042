using System.Numerics;

namespace Larkon.Client;

/// <summary>Moves and enlarges a button while the pointer is on it. When the pointer leaves or clicks, the button moves back.</summary>
public sealed class KXButtonAction : Behaviour
{
    Tween? move;
    Rect initialRect;

    /// <summary>How far the button moves, in window coordinates.</summary>
    public Vector2 Offset { get; set; }

    /// <summary>The factor by which the button grows.</summary>
    public Vector2 Scale { get; set; } = Vector2.One;

    /// <summary>The point of the button that stays in place while it grows.</summary>
    public Alignment ScaleAnchor { get; set; } = Alignment.MiddleCentre;

    /// <summary>Seconds for each movement.</summary>
    public float Duration { get; set; } = 1;

    /// <summary>The name of the easing function.</summary>
    public string MoveType { get; set; } = "easeInQuad";

    PnxButtonBase? Button => Owner.Get<PnxButtonBase>();

    protected override void OnStarted()
    {
        if (Button is not { } button)
        {
            Log.Error($"'{Owner.Name}' is not a button, and can't answer to the pointer.");
            return;
        }
        initialRect = button.Rect;
        button.MouseOver += (_, _) =>
        {
            if (button.Enabled)
                MoveHover();
        };
        button.MouseOut += (_, _) => MoveOut();
        button.ButtonClick += (_, _) => MoveOut();
    }

    public void MoveHover()
    {
        var size = initialRect.Size * Scale;
        var anchor = new Vector2((int)ScaleAnchor % 3, (int)ScaleAnchor / 3) / 2;
        MoveTo(new Rect(initialRect.Position + Offset + (initialRect.Size - size) * anchor, size));
    }

    public void MoveOut() => MoveTo(initialRect);

    /// <summary>Moves the button from its present place.</summary>
    void MoveTo(Rect to)
    {
        move?.Cancel();
        if (Button is not { } button || button.Rect == to)
            return;
        var from = button.Rect;
        move = Owner.Tween(0f, 1f, Duration,
            done => button.Rect = new Rect(Vector2.Lerp(from.Position, to.Position, done), Vector2.Lerp(from.Size, to.Size, done)), MoveType);
    }
}
