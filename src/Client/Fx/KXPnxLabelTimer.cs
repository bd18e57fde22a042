using ZPGUIManager;

namespace Larkon.Client;

/// <summary>Updates the time on its label at intervals. When the text is empty, the group around the label is hidden, or its window closed.</summary>
public sealed class KXPnxLabelTimer : Behaviour
{
    double next;

    /// <summary>Seconds between two updates.</summary>
    public double DelayTime { get; set; } = 1;

    /// <summary>Whether to close the window. Otherwise only the group is hidden.</summary>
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

    /// <summary>Ends the display, even if there is time left.</summary>
    public void Free()
    {
        var label = Owner.Get<PnxLabel>();
        if (ClosesWindow)
            GUIManager.Instance.DeleteGUIObject(label?.ParentWindow);
        else
            label?.Parent?.SetHidableControl(false);
    }
}
