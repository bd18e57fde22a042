namespace Larkon.Client;

/// <summary>Showing and enabling, also later.</summary>
public abstract partial class PnxControl
{
    bool enabled = true;
    bool visible = true;
    (bool Flag, double At)? pendingEnable;
    (bool Flag, double At)? pendingShow;

    /// <summary>
    /// Whether the control reacts, which it never does while its window rests. Setting it also sets everything inside, and replaces a
    /// delayed change.
    /// </summary>
    public bool Enabled
    {
        get => enabled && ParentWindow is not { IsResting: true };
        set
        {
            enabled = value;
            pendingEnable = null;
            foreach (var child in ChildControls)
                child.Enabled = value;
        }
    }

    /// <summary>Whether the control reacts as soon as its window does.</summary>
    internal bool EnabledItself => enabled;

    /// <summary>
    /// Whether the control is there, as far as it is up to itself: it is seen when everything around it is there too (<see cref="IsShown"/>).
    /// What is inside keeps its own flags.
    /// </summary>
    public bool Visible
    {
        get => visible && !IsBlank;
        set
        {
            visible = value;
            if (value)
                FillWhenShown?.Invoke(this);
        }
    }

    /// <summary>Whether the control and everything around it is visible.</summary>
    public bool IsShown => Visible && Owner.IsActive && Parent is not { IsShown: false };

    /// <summary>Whoever has filled the container while the control was hidden fills it as soon as it is shown.</summary>
    internal Action<PnxControl>? FillWhenShown { get; set; }

    /// <summary>There is nothing to show now. Unlike a hidden control, a blank one is asked again when its window is filled.</summary>
    public bool IsBlank { get; set; }

    /// <summary>Gives the control another value, and tells it when it is really another one.</summary>
    protected void Change<T>(ref T value, T next, ValueChangedEventHandler? hear) where T : IEquatable<T>
    {
        if (value.Equals(next))
            return;
        value = next;
        hear?.Invoke(this, next);
    }

    /// <summary>Shows and enables, or hides and disables. What is inside is enabled or disabled too.</summary>
    public void SetHidableControl(bool flag) => (Enabled, Visible) = (flag, flag);

    /// <summary>Enables or disables after some seconds. A later call replaces this one, a direct change cancels it.</summary>
    public void SetDelayEnable(bool flag, float delay) => pendingEnable = (flag, Game.Current.Time.Now + delay);

    /// <summary>Shows and enables, or hides and disables, after some seconds.</summary>
    public void SetDelayHidable(bool flag, float delay) => pendingShow = (flag, Game.Current.Time.Now + delay);

    /// <summary>Applies the delayed changes that are due. The form asks its controls once a frame.</summary>
    internal void ApplyDelayed(double now)
    {
        if (pendingEnable is { } enable && now >= enable.At)
            Enabled = enable.Flag;
        if (pendingShow is { } show && now >= show.At)
        {
            pendingShow = null;
            SetHidableControl(show.Flag);
        }
    }
}
