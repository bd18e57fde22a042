namespace Larkon.Client;

/// <summary>
/// The windows that are made of widgets, by the names under which they were opened. The one that was opened last lies in front of
/// all others; a closed one keeps its state until it is opened again or deleted.
/// </summary>
public sealed class UIPrefabManager : IAccountState, IDisposable
{
    /// <summary>What stays when everything else goes: dialogs, notices, and the frame around them, which alone stays open.</summary>
    static readonly string[] Kept =
        ["s1_1", "s1_7", "s2_1", "g2_14", OuterFrame, "Internal/UI/2D/9999_1_popup", "Internal/UI/2D/9999_2_popup", "g10_5", "g4_1"];

    const string OuterFrame = "c7_1";

    readonly Dictionary<string, UIManager2> windows = [];

    /// <summary>What Escape closes, from the last to the first. The hidden ones among them are passed over.</summary>
    readonly List<string> stack = [];

    public static UIPrefabManager Instance => Singleton<UIPrefabManager>.Instance;

    /// <summary>The names of the open windows, the one that was opened last at the end.</summary>
    public IReadOnlyList<string> mUIStackedList => stack.FindAll(IsUIActivate);

    /// <summary>Opens a window and fills it for a key.</summary>
    /// <param name="name">A row of the table of screens, or the path of a template.</param>
    /// <param name="isUpdate">Without it a window that was open before comes back as it was.</param>
    /// <param name="root">What a new window hangs below, if not the root of everything.</param>
    /// <param name="isKept">Whether it stays when another scene comes. The others go.</param>
    /// <returns>Null when there is no such window.</returns>
    public UIManager2? UIOpen(string name, long keyName = 0, long keyValue = 0, bool isUpdate = true, SceneObject? root = null, bool isKept = false)
    {
        var wasOpen = IsUIActivate(name);
        if ((GetUIManager(name) ?? Make(name, root)) is not { } window)
            return null;
        if (!wasOpen && IsOverMap(window))
            Sounds.PlayOnce(Sounds.WindowOpens);
        AddUIStack(name);
        window.Owner.SurvivesSceneLoad |= isKept;
        window.Owner.ActiveSelf = true;
        CSUIDepthManager.Instance.OpenUIDepth(window.Owner);
        if (isUpdate)
            window.OnMsg2(UIMessage.UI_UPDATE, keyName, keyValue);
        return window;
    }

    /// <summary>Makes a window and fills it before anybody sees it, so that it opens at once later.</summary>
    public void preCreate(string name, long keyName = 0, long keyValue = 0, SceneObject? root = null)
    {
        if (GetUIManager(name) != null || Make(name, root) is not { } window)
            return;
        window.OnMsg2(UIMessage.UI_UPDATE, keyName, keyValue);
        window.Owner.ActiveSelf = false;
    }

    /// <summary>Hides a window as it is.</summary>
    public void UIClose(string name)
    {
        Leave(name);
        Hide(name);
    }

    /// <summary>Shows a hidden window again, in its old place and as it was.</summary>
    public void UIActivate(string name) => GetUIManager(name)?.Owner.ActiveSelf = true;

    /// <summary>Hides all windows as they are.</summary>
    public void UICloseAll() => windows.Keys.ToList().ForEach(Hide);

    public void UIDelete(string name)
    {
        Leave(name);
        Delete(name);
    }

    /// <summary>What the button that closes the front window does. What belongs to a map stays.</summary>
    /// <returns>Whether there was such a window.</returns>
    public bool GoBack()
    {
        if (stack.FindLast(name => IsUIActivate(name) && GetUIManager(name) is { } window && IsOverMap(window)) is not { } front)
            return false;
        GetUIManager(front)!.OnBackButton();
        return true;
    }

    /// <summary>Makes a window the next one that Escape closes, wherever it lies.</summary>
    public void AddUIStack(string name)
    {
        stack.Remove(name);
        stack.Add(name);
    }

    /// <summary>Has Escape pass over a window until that is opened again.</summary>
    public void RemoveUIStack(string name) => stack.Remove(name);

    /// <summary>Has Escape pass over all windows but the one that was opened last.</summary>
    public void ResetUIStack()
    {
        var last = mUIStackedList.LastOrDefault();
        stack.RemoveAll(name => name != last);
    }

    public void UIDeleteAll() => windows.Keys.ToList().ForEach(Delete);

    /// <summary>Clears the screen: what belongs to a place goes, and dialogs are hidden until they are needed again.</summary>
    public void AllUICleanup()
    {
        windows.Keys.Except(Kept).ToList().ForEach(Delete);
        Kept.Except([OuterFrame]).ToList().ForEach(Hide);
    }

    /// <summary>A window that is there, shown or not.</summary>
    public UIManager2? GetUIManager(string name) => windows.GetValueOrDefault(name) is { IsAlive: true } window ? window : null;

    /// <summary>A part of a window by its name, also a hidden one.</summary>
    public SceneObject? GetUIControlObject(string window, string control) => GetUIManager(window)?.Owner.FindBelow(control);

    /// <summary>The first part with this name in any window.</summary>
    public SceneObject? GetUIControlObject(string control) =>
        windows.Keys.Select(window => GetUIControlObject(window, control)).FirstOrDefault(found => found != null);

    /// <summary>Whether a window has a grid that can be seen.</summary>
    public bool IsGridBuilderUI(string name) => GetWdgGridBuilderArr(name).Count > 0;

    /// <summary>The names of the grids that can be seen in a window.</summary>
    public List<string> GetWdgGridBuilderArr(string name) => [.. GridsOf(name, inactiveToo: false).Select(grid => grid.Owner.Name)];

    /// <summary>Empties all grids of a window.</summary>
    public void DeleteGrid(string name) => GridsOf(name, inactiveToo: true).ForEach(grid => grid.ClearAndDestroy());

    public bool IsUIActivate(string name) => GetUIManager(name) is { Owner.ActiveSelf: true };

    /// <summary>Tells a window, if it is there, to show, hide or fill a part of itself.</summary>
    public void SendMsg(string name, UIMessage message, long keyName, long keyValue, string part = "") =>
        GetUIManager(name)?.OnMsg2(message, keyName, keyValue, part);

    /// <summary>Counts the depths from the beginning again. The windows keep their order.</summary>
    public void ResetDepths()
    {
        CSUIDepthManager.Instance.Reset();
        foreach (var window in windows.Values.Where(static window => window.IsAlive).OrderBy(static window => window.Owner.FirstBelow<Panel>()?.Depth).ToList())
            CSUIDepthManager.Instance.OpenUIDepth(window.Owner);
    }

    /// <summary>The windows go with the account.</summary>
    public void Dispose() => UIDeleteAll();

    List<WdgGridBuilder> GridsOf(string name, bool inactiveToo) => GetUIManager(name)?.Owner.AllBelow<WdgGridBuilder>(inactiveToo) ?? [];

    static bool IsOverMap(UIManager2 window) => window.Owner.Get<Panel>() is { SortingOrder: > 0 };

    /// <summary>The sound of a window that the player closes.</summary>
    void Leave(string name)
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
