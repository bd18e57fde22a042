using System.Globalization;

namespace Larkon.Client;

/// <summary>Finding controls by name and type, making and deleting them, and the small changes that window code makes by name.</summary>
public abstract partial class PnxContainerControl
{
    /// <summary>The first control of this type and name anywhere below, hidden ones included.</summary>
    public T? GetControlByType<T>(string? name = null) where T : class
    {
        if (name is null)
            return Owner.FirstBelow<T>();
        return Find(Owner);

        T? Find(SceneObject at)
        {
            if (at.Name == name && at.Get<T>() is { } found)
                return found;
            foreach (var child in at.Children)
            {
                if (Find(child) is { } deeper)
                    return deeper;
            }
            return null;
        }
    }

    public PnxControl? GetControl(string name) => GetControlByType<PnxControl>(name);

    public List<T> GetControlByTypes<T>() where T : class => Owner.AllBelow<T>();

    /// <summary>The whole number that stands in a field; 0 for nothing, and for what is no number.</summary>
    public long GetNumber(string field) => long.TryParse(GetControl(field)?.Text, CultureInfo.InvariantCulture, out var number) ? number : 0;

    /// <summary>Makes a control as the last child. The window manager binds its handlers through <see cref="PnxWindow.ControlAdded"/>.</summary>
    public T AddControl<T>(string name, Rect rect = default, Style? style = null) where T : PnxControl, new()
    {
        var made = SceneObject.Build(name, Owner, built =>
        {
            var control = built.Add(new T { Rect = rect });
            if (style != null)
                control.Style = style.Copy();
        }).Get<T>()!;
        ParentWindow?.Register(made);
        return made;
    }

    /// <summary>Copies a control with everything inside it.</summary>
    public T AddControl_Duplicate<T>(T target, string name) where T : PnxControl
    {
        var copy = target.Owner.Duplicate(Owner, name).Get<T>()!;
        ParentWindow?.Register(copy);
        return copy;
    }

    /// <summary>Deletes the control of this type and name.</summary>
    /// <returns>Whether there was one.</returns>
    public bool DeleteChild<T>(string? name = null) where T : PnxControl
    {
        if (GetControlByType<T>(name) is not { } control)
            return false;
        control.Owner.Destroy();
        return true;
    }

    public void SetEnableControl<T>(string name, bool flag) where T : PnxControl =>
        With<T>(name, control => control.Enabled = flag);

    public void SetDelayEnableControl<T>(string name, bool flag, float delay) where T : PnxControl =>
        With<T>(name, control => control.SetDelayEnable(flag, delay));

    public void SetVisibleControl<T>(string name, bool flag) where T : PnxControl =>
        With<T>(name, control => control.Visible = flag);

    public void SetHidableControl<T>(string name, bool flag) where T : PnxControl =>
        With<T>(name, control => control.SetHidableControl(flag));

    public void SetDelayHidableControl<T>(string name, bool flag, float delay) where T : PnxControl =>
        With<T>(name, control => control.SetDelayHidable(flag, delay));

    /// <summary>Whether a toggle is on; one that is missing is off.</summary>
    public bool GetTglValue(string name) => GetControlByType<PnxToggle>(name)?.Value == true;

    /// <summary>Turns a toggle over without a word to those who listen to it.</summary>
    public void SetToggleValue(string name, bool flag) => With<PnxToggle>(name, toggle => toggle.SetValueWithoutEvent(flag));

    /// <summary>Turns a toggle over as a click does it.</summary>
    public void SetToggleValueEvent(string name, bool flag) => With<PnxToggle>(name, toggle => toggle.Value = flag);

    /// <summary>The first toggle besides this one that is on: the tab from which the player comes.</summary>
    public PnxToggle? GetPreviousToggle(PnxToggle toggle) => GetControlByTypes<PnxToggle>().Find(other => other != toggle && other.Value);

    public bool IsEnableControl<T>(string name) where T : PnxControl => GetControlByType<T>(name)?.Enabled == true;

    void With<T>(string name, Action<T> change) where T : PnxControl
    {
        if (GetControlByType<T>(name) is { } control)
            change(control);
    }
}
