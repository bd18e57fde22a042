using ZPGUIManager;

namespace Larkon.Client;

/// <summary>Lets something that was gained be seen for a moment, and then fly to where it belongs. Its window closes there.</summary>
public sealed class ActionGainGoods : Behaviour
{
    public System.Numerics.Vector2 EndPosition { get; set; }

    public float Delay { get; set; }

    public float PlayTime { get; set; } = 1;

    /// <param name="arrived">Runs once with the thing's id, when the flight is over.</param>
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
