using ZPGUIManager;

namespace Larkon.Client;

/// <summary>Fills the list of commanders again after a change. It waits a moment each time, because many changes can come at once.</summary>
public sealed class CommanderListUpdator : Behaviour
{
    const float First = 1;
    const float Interval = 0.4f;

    double next;

    protected override void OnStarted() => next = Game.Current.Time.Now + First;

    protected override void OnFrame()
    {
        if (Game.Current.Time.Now < next)
            return;
        next = Game.Current.Time.Now + Interval;
        if (CommanderList.Instance.IsNeedUpdateCommanderList && !AutomaticMerging.Instance.IsAutoMixing)
            CommanderList.Instance.UpdateCommanderList();
    }
}
