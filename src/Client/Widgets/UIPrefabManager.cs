namespace Larkon.Client;

/// <summary>
/// The windows made of widgets, by the names under which they were opened. The window opened
/// last is in front. A closed window keeps its state until it is opened again or deleted.
/// </summary>
public sealed class UIPrefabManager : IAccountState, IDisposable
{
    /// <summary>Windows that <see cref="AllUICleanup"/> doesn't delete: dialogs, notices and the frame around them, which alone stays visible.</summary>
    static readonly string[] Kept =
        ["s1_1", "s1_7", "s2_1", "g2_14", OuterFrame, "Internal/UI/2D/9999_1_popup", "Internal/UI/2D/9999_2_popup", "g10_5", "g4_1"];

    const string OuterFrame = "c7_1";

    readonly Dictionary<string, UIManager2> windows = [];

    /// <summary>The windows that Escape closes, from last to first. Hidden ones are skipped.</summary>
    readonly List<string> stack = [];

    public static UIPrefabManager Instance => Singleton<UIPrefabManager>.Instance;

    /// <summary>The names of the open windows in the order in which they were opened.</summary>
    public IReadOnlyList<string> mUIStackedList => stack.FindAll(IsUIActivate);

    /// <param name="name">A row of the table of screens, or the path of a template.</param>
    /// <param name="isUpdate">Whether to fill the window. Otherwise one that was open before is shown as it was.</param>
    /// <param name="root">The parent of a new window; null for the root.</param>
    /// <param name="isKept">Whether the window stays when the scene changes.</param>
    /// <returns>Null if there is no such window.</returns>
    public UIManager2? UIOpen(string name, long keyName = 0, long keyValue = 0, bool isUpdate = true, SceneObject? root = null, bool isKept = false)
    {
        var wasOpen = IsUIActivate(name);
        if ((GetUIManager(name) ?? Make(name, root)) is not { } window)
            return null;
        if (!wasOpen && IsOverMap(window))
            Sounds.PlayOnce(Sounds.WindowOpens);
        if (name != "s1_7") // on the stack, Escape would close it
            AddUIStack(name);
        window.Owner.SurvivesSceneLoad |= isKept;
        window.Owner.ActiveSelf = true;
        CSUIDepthManager.Instance.OpenUIDepth(window.Owner);
        if (isUpdate)
            window.OnMsg2(UIMessage.UI_UPDATE, keyName, keyValue);
        return window;
    }

    /// <summary>Creates and fills a hidden window, so that it opens faster later.</summary>
    public void preCreate(string name, long keyName = 0, long keyValue = 0, SceneObject? root = null)
    {
        if (GetUIManager(name) != null || Make(name, root) is not { } window)
            return;
        window.OnMsg2(UIMessage.UI_UPDATE, keyName, keyValue);
        window.Owner.ActiveSelf = false;
    }

    /// <summary>Hides a window. It keeps its state.</summary>
    public void UIClose(string name)
    {
        PlayCloseSound(name);
        Hide(name);
    }

    /// <summary>Shows a hidden window again in its old place, without filling it.</summary>
    public void UIActivate(string name) => GetUIManager(name)?.Owner.ActiveSelf = true;

    public void UICloseAll() => windows.Keys.ToList().ForEach(Hide);

    public void UIDelete(string name)
    {
        PlayCloseSound(name);
        Delete(name);
    }

    /// <summary>Presses the back button of the front window. Windows that belong to a map are skipped.</summary>
    /// <returns>Whether there was such a window.</returns>
    public bool GoBack()
    {
        if (stack.FindLast(name => IsUIActivate(name) && GetUIManager(name) is { } window && IsOverMap(window)) is not { } front)
            return false;
        GetUIManager(front)!.OnBackButton();
        return true;
    }

    /// <summary>Makes a window the next one that Escape closes, whatever is in front of it.</summary>
    public void AddUIStack(string name)
    {
        stack.Remove(name);
        stack.Add(name);
    }

    /// <summary>Excludes a window from Escape until it is opened again.</summary>
    public void RemoveUIStack(string name) => stack.Remove(name);

    /// <summary>Excludes all windows but the one opened last from Escape.</summary>
    public void ResetUIStack()
    {
        var last = mUIStackedList.LastOrDefault();
        stack.RemoveAll(name => name != last);
    }

    public void UIDeleteAll() => windows.Keys.ToList().ForEach(Delete);

    /// <summary>Deletes the windows that belong to a scene, and hides the dialogs.</summary>
    public void AllUICleanup()
    {
        windows.Keys.Except(Kept).ToList().ForEach(Delete);
        Kept.Except([OuterFrame]).ToList().ForEach(Hide);
    }

    /// <summary>A window that exists, visible or not.</summary>
    public UIManager2? GetUIManager(string name) => windows.GetValueOrDefault(name) is { IsAlive: true } window ? window : null;

    /// <summary>A part of a window by its name, visible or not.</summary>
    public SceneObject? GetUIControlObject(string window, string control) => GetUIManager(window)?.Owner.FindBelow(control);

    public SceneObject? GetUIControlObject(string control) =>
        windows.Keys.Select(window => GetUIControlObject(window, control)).FirstOrDefault(found => found != null);

    /// <summary>Whether a window has a visible grid.</summary>
    public bool IsGridBuilderUI(string name) => GetWdgGridBuilderArr(name).Count > 0;

    /// <summary>The names of a window's visible grids.</summary>
    public List<string> GetWdgGridBuilderArr(string name) => [.. GridsOf(name, inactiveToo: false).Select(grid => grid.Owner.Name)];

    /// <summary>Empties all grids of a window.</summary>
    public void DeleteGrid(string name) => GridsOf(name, inactiveToo: true).ForEach(grid => grid.ClearAndDestroy());

    public bool IsUIActivate(string name) => GetUIManager(name) is { Owner.ActiveSelf: true };

    /// <summary>Sends a message to a window if it exists.</summary>
    public void SendMsg(string name, UIMessage message, long keyName, long keyValue, string part = "") =>
        GetUIManager(name)?.OnMsg2(message, keyName, keyValue, part);

    /// <summary>Restarts the depths, and keeps the order of the windows.</summary>
    public void ResetDepths()
    {
        CSUIDepthManager.Instance.Reset();
        foreach (var window in windows.Values.Where(static window => window.IsAlive).OrderBy(static window => window.Owner.FirstBelow<Panel>()?.Depth).ToList())
            CSUIDepthManager.Instance.OpenUIDepth(window.Owner);
    }

    /// <summary>Called when the player logs out.</summary>
    public void Dispose() => UIDeleteAll();

    List<WdgGridBuilder> GridsOf(string name, bool inactiveToo) => GetUIManager(name)?.Owner.AllBelow<WdgGridBuilder>(inactiveToo) ?? [];

    static bool IsOverMap(UIManager2 window) => window.Owner.Get<Panel>() is { SortingOrder: > 0 };

    /// <summary>Plays the sound of a closing window.</summary>
    void PlayCloseSound(string name)
    {
        if (IsUIActivate(name) && GetUIManager(name) is { } window && IsOverMap(window))
            Sounds.PlayOnce(Sounds.WindowCloses);
    }

    void Hide(string name) => GetUIManager(name)?.Owner.ActiveSelf = false;

    void Delete(string name)
    {
        stack.Remove(name);
        if (windows.Remove(name, out var window))
            window.Owner.Destroy();
    }

    UIManager2? Make(string name, SceneObject? root)
    {
        if (CS2DAssetManager.GetUIPrefab(name, root ?? CS2DAssetManager.UIMainRoot) is not { } made)
            return null;
        if (made.Get<UIManager2>() is { } window)
            return windows[name] = window;
        made.Destroy();
        Log.Error($"The window '{name}' has no controller on its outermost object.");
        return null;
    }
}
