using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Which windows are open. Each has one path, and a path has one window.</summary>
public sealed partial class GUIManager
{
    readonly Dictionary<string, PnxForm> inventory = new(StringComparer.OrdinalIgnoreCase);
    readonly List<string> openOrder = [];

    /// <summary>The paths of the open windows, the newest last.</summary>
    public IReadOnlyList<string> OpenWindows => openOrder;

    public PnxForm? FindGUIForm(string? path) =>
        path != null && inventory.TryGetValue(path, out var form) && form.Exists() ? form : null;

    public SceneObject? FindGUIObject(string? path) => FindGUIForm(path)?.Owner;

    public PnxWindow? FindGUIWindow(string? path) => FindGUIForm(path)?.SingleWindow;

    public bool IsOpened(string? path) => FindGUIForm(path) != null;

    /// <summary>The open window with this short name, wherever its template lies.</summary>
    public PnxWindow? FindWindowNamed(string name)
    {
        for (var i = openOrder.Count - 1; i >= 0; i--)
        {
            if (FindGUIWindow(openOrder[i]) is { } window && window.Name == name)
                return window;
        }
        return null;
    }

    /// <summary>A control of an open window.</summary>
    public T? FindControl<T>(string? path, string control) where T : PnxControl => FindGUIWindow(path)?.GetControlByType<T>(control);

    public void SetWindowEnable(string? path, bool flag)
    {
        if (FindGUIWindow(path) is { } window)
            window.Enabled = flag;
    }

    public void SetWindowVisible(string? path, bool flag)
    {
        if (FindGUIWindow(path) is { } window)
            window.Visible = flag;
    }

    public void DisableAllUI()
    {
        foreach (var path in openOrder.ToArray())
            SetWindowEnable(path, false);
    }

    /// <summary>Brings a window to the front and puts the caret into one of its fields.</summary>
    public void SetWindowInTextfieldFocus(string path, string field)
    {
        FindGUIForm(path)?.Focus();
        FindControl<PnxTextField>(path, field)?.SetFocus();
    }
}
