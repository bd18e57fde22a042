using ZPGUIManager;

namespace Larkon.Client;

/// <summary>Lets the label that it sits on show its time anew, second by second. When there is nothing left to show, the group around it goes.</summary>
public sealed class KXPnxLabelTimer : Behaviour
{
    double next;

    protected override void OnStarted() => next = Game.Current.Time.Now + 1;

    protected override void OnFrame()
    {
        if (Game.Current.Time.Now < next || Owner.Get<PnxLabel>() is not { } label)
            return;
        next += 1;
        GUIManager.Instance.UpdateContentsControl(label, label.VarKeyName, label.VarKeyValue);
        if (label.Text.Length == 0)
            label.Parent?.SetHidableControl(false);
    }
}
