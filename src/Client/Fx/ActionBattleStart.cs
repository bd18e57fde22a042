using ZPGUIManager;

namespace Larkon.Client;

/// <summary>Closes a window after some seconds, for windows that only announce something.</summary>
public sealed class ActionBattleStart : Behaviour
{
    public float DelayTime { get; set; } = 2;

    protected override void OnStarted() => Run(Close());

    IEnumerable<Wait> Close()
    {
        yield return Wait.Seconds(DelayTime);
        GUIManager.Instance.DeleteGUIObject(Owner.Get<PnxWindow>());
    }
}
