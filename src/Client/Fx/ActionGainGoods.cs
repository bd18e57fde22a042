using ZPGUIManager;

namespace Larkon.Client;

/// <summary>Moves the window of a gained item to the place where the item belongs, and closes it there.</summary>
public sealed class ActionGainGoods : Behaviour
{
    public System.Numerics.Vector2 EndPosition { get; set; }

    /// <summary>Seconds before the movement begins.</summary>
    public float Delay { get; set; }

    /// <summary>Seconds for the movement.</summary>
    public float PlayTime { get; set; } = 1;

    /// <param name="arrived">Called with the item's id at the end of the movement.</param>
    public void Move(long id, Action<long>? arrived = null)
    {
        if (Owner.Get<PnxWindow>() is not { } window)
            return;
        var end = MainScreenController.Instance.CalculationSizeByViewRect(EndPosition);
        Owner.Tween(window.Location, end, PlayTime, at => window.ForceSetPosition(at.X, at.Y), "easeOutExpo", Delay, ended: () =>
        {
            arrived?.Invoke(id);
            GUIManager.Instance.DeleteGUIObject(window);
        });
    }
}
