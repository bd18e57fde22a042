using ZPGUIManager;

namespace Larkon.Client;

/// <summary>
/// Lets the label that it sits on show its time anew, again and again. When there is nothing left to show, the group around it goes, or the window.
/// </summary>
public sealed class KXPnxLabelTimer : Behaviour
{
    double next;

    /// <summary>Seconds from one look at the clock to the next.</summary>
    public double DelayTime { get; set; } = 1;

    /// <summary>Whether the window is there for nothing but the time.</summary>
    public bool ClosesWindow { get; set; }

    protected override void OnStarted() => next = Game.Current.Time.Now + DelayTime;

    protected override void OnFrame()
    {
        if (Game.Current.Time.Now < next || Owner.Get<PnxLabel>() is not { } label)
            return;
        next += DelayTime;
        GUIManager.Instance.UpdateContentsControl(label, label.VarKeyName, label.VarKeyValue);
        if (label.Text.Length == 0)
            Free();
    }

    /// <summary>The time is over, whatever is left of it.</summary>
    public void Free()
    {
        var label = Owner.Get<PnxLabel>();
        if (ClosesWindow)
            GUIManager.Instance.DeleteGUIObject(label?.ParentWindow);
        else
            label?.Parent?.SetHidableControl(false);
    }
}
