using System.Numerics;
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Finds open windows by their paths, and enables or moves them.</summary>
public sealed partial class GUIManager
{
    public IReadOnlyList<string> OpenWindows => Windows.Order;

    static WindowInventory Windows => WindowInventory.Instance;

    public PnxForm? FindGUIForm(string? path) =>
        path != null && Windows.Forms.TryGetValue(path, out var form) && form.Exists() ? form : null;

    public SceneObject? FindGUIObject(string? path) => FindGUIForm(path)?.Owner;

    public PnxWindow? FindGUIWindow(string? path) => FindGUIForm(path)?.SingleWindow;

    public bool IsOpened(string? path) => FindGUIForm(path) != null;

    public T? FindControl<T>(string? path, string control) where T : PnxControl => FindGUIWindow(path)?.GetControlByType<T>(control);

    /// <summary>The frontmost window at a point of the screen. Windows that let clicks through are ignored.</summary>
    public PnxWindow? GetRandomGUI(Vector2 point) => (PnxFormsManager.Instance.Hit(point) as PnxControl)?.ParentWindow;

    /// <summary>Enables or disables a whole window. When it is enabled, its Enabled method is called.</summary>
    public void SetWindowEnable(string? path, bool flag)
    {
        if (FindGUIWindow(path) is { } window)
            SetWindowEnable(window, flag);
    }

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

    /// <summary>Restores the position and size that the window had when it was created.</summary>
    public static void GotoInitSizeAndPosition(PnxWindow window)
    {
        window.ForceSetSize(window.InitRect.Width, window.InitRect.Height);
        window.ForceSetPosition(window.InitRect.X, window.InitRect.Y);
    }

    /// <summary>Sets the background of a button in an open window for all its states.</summary>
    public void SetBtnAllBGChange(string? path, string button, Texture? ground)
    {
        if (FindControl<PnxButton>(path, button)?.Style is { } style)
            (style.Normal.Background, style.Hover.Background, style.Active.Background) = (ground, ground, ground);
    }

    /// <summary>Disables all open windows. Each has to be enabled again.</summary>
    public void DisableAllUI()
    {
        foreach (var path in Windows.Order.ToArray())
            SetWindowEnable(path, false);
    }

    /// <summary>Moves the frontmost windows behind all others, so that new windows appear in front of them.</summary>
    public void AllGUIFormDepthLow()
    {
        foreach (var form in PnxFormsManager.Instance.Forms.ToArray())
        {
            if (form.FormDepth == GUIDepth.MostTop)
                form.FormDepth = GUIDepth.Bottom;
        }
    }

    /// <summary>Brings a window to the front and sets the focus to one of its text fields.</summary>
    public void SetWindowInTextfieldFocus(string path, string field)
    {
        FindGUIForm(path)?.Focus();
        FindControl<PnxTextInput>(path, field)?.SetFocus();
    }
}
