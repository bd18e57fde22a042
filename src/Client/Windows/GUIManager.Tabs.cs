using Larkon.Client;

namespace ZPGUIManager;

/// <summary>
/// Tabs: toggles in a group whose name ends in "TAB". One of them is on, and its page is visible. For further reactions a window has a method for
/// the group, such as <c>Changed_5554_GRP_TAB</c>, which then has to call <see cref="SelectTab"/> itself.
/// </summary>
public sealed partial class GUIManager
{
    internal const string PhonePage = "Txt";

    /// <summary>Opens a tab, as a click does.</summary>
    public void OpenTab(PnxWindow? window, string tab)
    {
        if (window?.GetControlByType<PnxToggle>(tab) is { } found)
            OpenTab(found);
    }

    /// <summary>Opens the current tabs of a window that was not opened by its own code, as if they were clicked.</summary>
    internal void OpenCurrentTabs(PnxWindow window)
    {
        foreach (var group in window.Owner.AllBelow<PnxGroup>().Where(IsTabGroup))
        {
            if (group.IsShown && CurrentTab(window, group.Name) is { } tab)
                OpenTab(tab);
        }
    }

    /// <summary>The tab that is on. If none is, the first one is switched on.</summary>
    public static PnxToggle? CurrentTab(PnxWindow? window, string group)
    {
        var tabs = window?.GetControlByType<PnxGroup>(group)?.GetControlByTypes<PnxToggle>() ?? [];
        if (tabs.Find(tab => tab.Value) is { } current)
            return current;
        tabs.FirstOrDefault()?.SetTABValueWithoutEvent(true);
        return tabs.FirstOrDefault();
    }

    /// <summary>Switches a tab on and the others of its group off, and shows and fills its page.</summary>
    public void SelectTab(PnxToggle? tab)
    {
        if (tab?.ParentWindow is not { } window)
            return;
        using var filling = LateComers.Instance.Filling();
        ShowPage(window, tab);
        foreach (var page in PagesOf(tab))
        {
            var keyVar = window.VarKeyName;
            if (window.GetControl(page) is { } found)
                Fill(found, ref keyVar, window.VarKeyValue);
        }
    }

    /// <summary>Shows or hides a tab, and moves the others so that there is no gap.</summary>
    internal static void ShowTab(PnxWindow? window, string name, bool isShown)
    {
        if (window?.GetControlByType<PnxToggle>(name) is not { Parent: PnxGroup group } changed)
            return;
        changed.SetHidableControl(isShown);
        var tabs = group.GetControlByTypes<PnxToggle>();
        var (x, gap) = (tabs[0].InitRect.X, tabs.Count > 1 ? tabs[1].InitRect.X - tabs[0].InitRect.Right : 0);
        foreach (var tab in tabs.Where(static tab => tab.Visible))
        {
            tab.ForceSetXPosition(x);
            x = tab.Rect.Right + gap;
        }
    }

    internal static void ShowPage(PnxWindow window, PnxToggle tab)
    {
        if (tab.Parent is not PnxGroup group)
            return;
        var pages = PagesOf(tab);
        foreach (var other in group.GetControlByTypes<PnxToggle>())
        {
            other.SetTABValueWithoutEvent(other == tab);
            foreach (var page in NamedPages(other).SelectMany(page => new[] { page, page + PhonePage }).Except(pages))
                window.SetVisibleControl<PnxControl>(page, false);
        }
        foreach (var page in pages)
            window.SetVisibleControl<PnxControl>(page, true);
    }

    /// <summary>Shows the page of the current tab in each group of tabs.</summary>
    static void ShowFirstPages(PnxWindow window)
    {
        foreach (var group in window.Owner.AllBelow<PnxGroup>().Where(IsTabGroup))
        {
            if (CurrentTab(window, group.Name) is { } tab)
                ShowPage(window, tab);
        }
    }

    /// <summary>
    /// The names of a tab's pages. On phones, a page can have a second version with texts, because there are no tooltips to explain its pictures.
    /// </summary>
    internal static string[] PagesOf(PnxToggle tab) => GlobalConfig.Instance.IsMobile
        ? [.. NamedPages(tab).Select(page => tab.ParentWindow?.GetControl(page + PhonePage) is null ? page : page + PhonePage)]
        : NamedPages(tab);

    static string[] NamedPages(PnxToggle tab) => tab.Pages is { Length: > 0 } pages ? pages : [tab.Name.Replace("_TAB_", "_GRP_")];

    static bool IsTab(PnxToggle toggle) => toggle.Parent is PnxGroup group && IsTabGroup(group);

    static bool IsTabGroup(PnxGroup group) => group.Name.EndsWith("TAB", StringComparison.Ordinal);

    void OpenTab(PnxToggle tab)
    {
        if (ControlMethods.Find(Service.Changed, tab.Parent!.Name) is { } method)
            method.Call(tab, tab.VarKeyName, tab.VarKeyValue);
        else
            SelectTab(tab);
        UpdateWindowsLater();
    }

    /// <summary>Handles a click on a tab. The toggle has already changed, which is undone first: the window decides whether the tab opens.</summary>
    void TabClicked(PnxToggle tab)
    {
        tab.SetTABValueWithoutEvent(!tab.Value);
        OpenTab(tab);
    }
}
