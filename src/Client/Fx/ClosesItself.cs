/*
 * Starts a timed routine that waits for the set seconds, then deletes the window found on its own
 * object.
 */
using ZPGUIManager;

namespace Larkon.Client;

/// <summary>Closes a window that only announces something.</summary>
public sealed class ClosesItself : Behaviour
{
    public float Seconds { get; set; } = 2;

    protected override void OnStarted() => Run(Close());

    IEnumerable<Wait> Close()
    {
        yield return Wait.Seconds(Seconds);
        GUIManager.Instance.DeleteGUIObject(Owner.Get<PnxWindow>());
    }
}
