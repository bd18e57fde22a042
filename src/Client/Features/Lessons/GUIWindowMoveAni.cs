using System.Numerics;
using ZPGUIManager;

namespace Larkon.Client;

/// <summary>Moves its window once to another place, and closes it there.</summary>
public sealed class GUIWindowMoveAni : Behaviour
{
    /// <summary>Seconds for the movement.</summary>
    public float PlayTime { get; set; } = 0.8f;

    /// <summary>Seconds before the movement begins.</summary>
    public float DelayTime { get; set; } = 0.3f;

    public string StrEaseType { get; set; } = "easeInQuad";

    /// <param name="ended">Called when the window has arrived, but not if it was stopped.</param>
    /// <param name="goesOn">Whether the movement is still needed; it stops when this returns false.</param>
    public void StartMove(Vector2 start, Vector2 end, Action? ended = null, Func<bool>? goesOn = null)
    {
        if (Owner.Get<PnxWindow>() is not { } window)
            return;
        window.ForceSetPosition(start.X, start.Y);
        Owner.Tween(start, end, PlayTime, Step, StrEaseType, DelayTime, End);

        void Step(Vector2 place)
        {
            if (goesOn?.Invoke() == false)
                StopMoveAni();
            else
                window.ForceSetPosition(place.X, place.Y);
        }

        void End()
        {
            ended?.Invoke();
            StopMoveAni();
        }
    }

    public void StopMoveAni()
    {
        Owner.CancelTweens();
        if (Owner.Get<PnxWindow>() is { } window)
            GUIManager.Instance.DeleteGUIObject(window);
    }
}
