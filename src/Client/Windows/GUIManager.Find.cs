using System.Numerics;
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Which windows are open. Each has one path, and a path has one window.</summary>
public sealed partial class GUIManager
{
    /// <summary>The paths of the open windows, the newest last.</summary>
    public IReadOnlyList<string> OpenWindows => Windows.Order;

    static WindowInventory Windows => WindowInventory.Instance;

    public PnxForm? FindGUIForm(string? path) =>
        path != null && Windows.Forms.TryGetValue(path, out var form) && form.Exists() ? form : null;

    public SceneObject? FindGUIObject(string? path) => FindGUIForm(path)?.Owner;

    public PnxWindow? FindGUIWindow(string? path) => FindGUIForm(path)?.SingleWindow;

    public bool IsOpened(string? path) => FindGUIForm(path) != null;

    /// <summary>A control of an open window.</summary>
    public T? FindControl<T>(string? path, string control) where T : PnxControl => FindGUIWindow(path)?.GetControlByType<T>(control);

    /// <summary>The frontmost window at a point of the screen. Those that let clicks through don't count.</summary>
    public PnxWindow? GetRandomGUI(Vector2 point) => (PnxFormsManager.Instance.Hit(point) as PnxControl)?.ParentWindow;

    /// <summary>Lets the player use a window, or not. Whoever fills it hears when it can be used again.</summary>
    public void SetWindowEnable(string? path, bool flag)
    {
        if (FindGUIWindow(path) is { } window)
            SetWindowEnable(window, flag);
    }

    /// <inheritdoc cref="SetWindowEnable(string?, bool)"/>
    public void SetWindowEnable(PnxWindow window, bool flag)
    {
        window.IsResting = !flag;
        if (flag)
            Serve(Service.Enabled, window);
    }

    public void SetWindowVisible(string? path, bool flag)
    {
        if (FindGUIWindow(path) is { } window)
            window.Visible = flag;
    }

    /// <summary>Puts a window back where its template has it, as large as it is there.</summary>
    public static void GotoInitSizeAndPosition(PnxWindow window)
    {
        window.ForceSetSize(window.InitRect.Width, window.InitRect.Height);
        window.ForceSetPosition(window.InitRect.X, window.InitRect.Y);
    }

    /// <summary>Gives a button of an open window another ground, whatever the pointer does there.</summary>
    public void SetBtnAllBGChange(string? path, string button, Texture? ground)
    {
        if (FindControl<PnxButton>(path, button)?.Style is { } style)
            (style.Normal.Background, style.Hover.Background, style.Active.Background) = (ground, ground, ground);
    }

    /// <summary>Nothing on the screen takes a click until each window is enabled again.</summary>
    public void DisableAllUI()
    {
        foreach (var path in Windows.Order.ToArray())
            SetWindowEnable(path, false);
    }

    /// <summary>Puts the foremost windows behind all others, so that what is opened next lies in front of them.</summary>
    public void AllGUIFormDepthLow()
    {
        foreach (var form in PnxFormsManager.Instance.Forms.ToArray())
        {
            if (form.FormDepth == GUIDepth.MostTop)
                form.FormDepth = GUIDepth.Bottom;
        }
    }

    /// <summary>Brings a window to the front and puts the caret into one of its fields.</summary>
    public void SetWindowInTextfieldFocus(string path, string field)
    {
        FindGUIForm(path)?.Focus();
        FindControl<PnxTextInput>(path, field)?.SetFocus();
    }
}
