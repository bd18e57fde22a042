namespace Larkon.Client;

/// <summary>
/// The windows that are made of widgets, by the names under which they were opened. The one that was opened last lies in front of
/// all others; a closed one keeps its state until it is opened again or deleted.
/// </summary>
public sealed class UIPrefabManager : IAccountState
{
    readonly Dictionary<string, UIManager2> windows = [];
    int nextDepth = 1;

    public static UIPrefabManager Instance => Singleton<UIPrefabManager>.Instance;

    /// <summary>Under what all windows hang.</summary>
    public static SceneObject UIMainRoot =>
        Game.Current.Widgets.Root?.Owner ?? new SceneObject("Wdg_Root") { Tag = "Wdg_Root" }.Add<WidgetRoot>().Owner;

    /// <summary>Opens a window and fills it for a key.</summary>
    /// <param name="name">A row of the table of screens, or the path of a template.</param>
    /// <returns>Null when there is no such window.</returns>
    public UIManager2? UIOpen(string name, long keyName = 0, long keyValue = 0)
    {
        if (GetUIManager(name) is not { } window)
        {
            if (Make(name) is not { } made)
                return null;
            windows[name] = window = made;
        }
        window.Owner.ActiveSelf = true;
        BringToFront(window.Owner);
        window.Refresh(keyName, keyValue);
        return window;
    }

    public void UIClose(string name) => GetUIManager(name)?.Owner.ActiveSelf = false;

    public void UIDelete(string name)
    {
        GetUIManager(name)?.Owner.Destroy();
        windows.Remove(name);
    }

    /// <summary>A window that is there, shown or not.</summary>
    public UIManager2? GetUIManager(string name) => windows.GetValueOrDefault(name) is { IsAlive: true } window ? window : null;

    public bool IsUIActivate(string name) => GetUIManager(name) is { Owner.ActiveSelf: true };

    internal void Forget(UIManager2 window)
    {
        foreach (var (name, _) in windows.Where(one => one.Value == window).ToArray())
            windows.Remove(name);
    }

    static UIManager2? Make(string name)
    {
        var path = CSVDataParser.Instance.GetCSVTable("UI")?.GetStringData(name.ToLowerInvariant(), "PATH") ?? name;
        if (Game.Current.Templates.TryBuild(path, UIMainRoot) is not { } made)
            return null;
        made.Name = name;
        if (made.Get<UIManager2>() is { } window)
            return window;
        made.Destroy();
        Log.Error($"The window '{path}' has no controller on its outermost object.");
        return null;
    }

    /// <summary>Lifts all panels of a window above everything that was opened before. Among themselves they keep their order.</summary>
    void BringToFront(SceneObject window)
    {
        var panels = window.AllBelow<Panel>();
        if (panels.Count == 0)
            return;
        var lowest = panels.Min(panel => panel.Depth);
        var lift = nextDepth - lowest;
        foreach (var panel in panels)
            panel.Depth += lift;
        nextDepth = panels.Max(panel => panel.Depth) + 1;
    }
}
