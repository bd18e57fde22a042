using System.Globalization;

namespace Larkon.Client;

/// <summary>Finds, adds, deletes and changes controls by name and type.</summary>
public abstract partial class PnxContainerControl
{
    /// <summary>The first control of this type and name anywhere below, including hidden ones. Null finds any name.</summary>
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

    /// <summary>The whole number in a text field; 0 if it is empty or contains something else.</summary>
    public long GetNumber(string field) => long.TryParse(GetControl(field)?.Text, CultureInfo.InvariantCulture, out var number) ? number : 0;

    /// <summary>Adds a control as the last child. The window manager binds its handlers through <see cref="PnxWindow.ControlAdded"/>.</summary>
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

    /// <summary>Copies a control with everything inside it. The caller sets the content and the key of the copy.</summary>
    public T AddControl_Duplicate<T>(T target, string name) where T : PnxControl
    {
        var copy = target.Owner.Duplicate(Owner, name).Get<T>()!;
        copy.FillWhenShown = null; // Otherwise, if the original is hidden, showing the copy would overwrite them.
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

    /// <summary>Whether a toggle is on; false if it is missing.</summary>
    public bool GetTglValue(string name) => GetControlByType<PnxToggle>(name)?.Value == true;

    /// <summary>Sets a toggle without raising its event.</summary>
    public void SetToggleValue(string name, bool flag) => With<PnxToggle>(name, toggle => toggle.SetValueWithoutEvent(flag));

    /// <summary>Sets a toggle and raises its event, as a click does.</summary>
    public void SetToggleValueEvent(string name, bool flag) => With<PnxToggle>(name, toggle => toggle.Value = flag);

    /// <summary>The first other toggle that is on: the tab that was open before.</summary>
    public PnxToggle? GetPreviousToggle(PnxToggle toggle) => GetControlByTypes<PnxToggle>().Find(other => other != toggle && other.Value);

    public bool IsEnableControl<T>(string name) where T : PnxControl => GetControlByType<T>(name)?.Enabled == true;

    void With<T>(string name, Action<T> change) where T : PnxControl
    {
        if (GetControlByType<T>(name) is { } control)
            change(control);
    }
}
