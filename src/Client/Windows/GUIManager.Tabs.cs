using Larkon.Client;

namespace ZPGUIManager;

/// <summary>
/// Tabs: toggles in a group whose name ends in "TAB", of which one is on and shows its page. A window that does more when a tab is
/// clicked has a method for the group, <c>Changed_5554_GRP_TAB</c>; that one turns to the tab when it wants to.
/// </summary>
public sealed partial class GUIManager
{
    internal const string PhonePage = "Txt";

    /// <summary>Turns to a tab, on which a click would do the same.</summary>
    public void OpenTab(PnxWindow? window, string tab)
    {
        if (window?.GetControlByType<PnxToggle>(tab) is { } found)
            OpenTab(found);
    }

    /// <summary>Fills a window whose feature has not opened it, as if each tab that is on had just been clicked.</summary>
    internal void OpenCurrentTabs(PnxWindow window)
    {
        foreach (var group in window.Owner.AllBelow<PnxGroup>().Where(IsTabGroup))
        {
            if (group.IsShown && CurrentTab(window, group.Name) is { } tab)
                OpenTab(tab);
        }
    }

    /// <summary>The tab that is on. When none is, the first one goes on.</summary>
    public static PnxToggle? CurrentTab(PnxWindow? window, string group)
    {
        var tabs = window?.GetControlByType<PnxGroup>(group)?.GetControlByTypes<PnxToggle>() ?? [];
        if (tabs.Find(tab => tab.Value) is { } current)
            return current;
        tabs.FirstOrDefault()?.SetTABValueWithoutEvent(true);
        return tabs.FirstOrDefault();
    }

    /// <summary>Switches a tab on and the others off, and shows its page instead of theirs, filled for the window's key.</summary>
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

    /// <summary>Shows a tab or takes it away. The others close up.</summary>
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

    /// <summary>Of each row of tabs in a new window, one page can be seen.</summary>
    static void ShowFirstPages(PnxWindow window)
    {
        foreach (var group in window.Owner.AllBelow<PnxGroup>().Where(IsTabGroup))
        {
            if (CurrentTab(window, group.Name) is { } tab)
                ShowPage(window, tab);
        }
    }

    /// <summary>A finger can't rest on a picture to learn its name. Where a page has a twin with names, phones show that.</summary>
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
        AskWindowsAnew();
    }

    /// <summary>A click has turned a tab over. Whether that holds is for the window to say.</summary>
    void TabClicked(PnxToggle tab)
    {
        tab.SetTABValueWithoutEvent(!tab.Value);
        OpenTab(tab);
    }
}
