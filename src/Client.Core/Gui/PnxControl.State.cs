namespace Larkon.Client;

/// <summary>Shows and enables controls, at once or after a delay.</summary>
public abstract partial class PnxControl
{
    bool enabled = true;
    bool visible = true;
    (bool Flag, double At)? pendingEnable;
    (bool Flag, double At)? pendingShow;

    /// <summary>Whether the control reacts; false while its window is resting. Setting it also sets all controls inside and cancels a delayed change.</summary>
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

    /// <summary><see cref="Enabled"/>, whether or not the window is resting.</summary>
    public bool EnabledItself => enabled;

    /// <summary>
    /// Whether the control itself is visible. It is seen only if everything around it is
    /// visible, too: see <see cref="IsShown"/>. Setting it doesn't change the controls inside.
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

    /// <summary>Set while the control still has to be filled because it was hidden when its container was filled. Called when the control is shown.</summary>
    public Action<PnxControl>? FillWhenShown { get; set; }

    /// <summary>Hides the control because it has nothing to show. Unlike other hidden controls, it is asked again when its window is filled.</summary>
    public bool IsBlank { get; set; }

    /// <summary>Sets a value and raises the event if it differs from the old one.</summary>
    protected void Change<T>(ref T value, T next, ValueChangedEventHandler? hear) where T : IEquatable<T>
    {
        if (value.Equals(next))
            return;
        value = next;
        hear?.Invoke(this, next);
    }

    /// <summary>Shows and enables, or hides and disables. Controls inside are only enabled or disabled.</summary>
    public void SetHidableControl(bool flag) => (Enabled, Visible) = (flag, flag);

    /// <summary>Enables or disables after some seconds. A later call replaces this one, and setting <see cref="Enabled"/> cancels it.</summary>
    public void SetDelayEnable(bool flag, float delay) => pendingEnable = (flag, Game.Current.Time.Now + delay);

    /// <summary>Shows and enables, or hides and disables, after some seconds.</summary>
    public void SetDelayHidable(bool flag, float delay) => pendingShow = (flag, Game.Current.Time.Now + delay);

    /// <summary>Applies the delayed changes that are due. The form calls it in each frame.</summary>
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
