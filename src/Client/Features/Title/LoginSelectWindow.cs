using Larkon.Client;

namespace ZPGUIManager;

/// <summary>The two roads into the game: the portal's own page to log in, and an account of the game itself.</summary>
public sealed partial class GUIManager
{
    static string LoginSelectPath => StartPath("5157_WIN_LoginSelect");

    /// <summary>Opens the window to log in that belongs to this edition.</summary>
    public void OpenLogin()
    {
        if (GlobalConfig.Instance.ServerType == ServerType.FERRA_TEST)
            Open_5152_WIN_Login();
        else
            Open_5157_WIN_LoginSelect();
    }

    public void Open_5157_WIN_LoginSelect()
    {
        if (AddGUIObject(LoginSelectPath) is not { } window)
            return;
        var type = GlobalConfig.Instance.ServerType;
        var portal = type switch { ServerType.TOLMI => "No Working", ServerType.FERRA_TEST => "Test Server", ServerType.FERRA_MOBILE_Test => "Mobile Test", _ => null };
        if (portal != null)
            window.GetControl("5157_BTN_SelectFerra")?.Text = portal;
        window.SetEnableControl<PnxButton>("5157_BTN_SelectFerra", true);
        window.SetEnableControl<PnxButton>("5157_BTN_Register", true);
        window.SetVisibleControl<PnxButton>("5157_BTN_SelectTolmi", type is not (ServerType.FERRA or ServerType.FERRA_MOBILE or ServerType.TOLMI_VEL_S));
        window.SetVisibleControl<PnxButton>("5157_BTN_ViewNotice", GlobalConfig.Instance.IsMobile);
        CloseRanks(window, "5157_BTN_SelectTolmi", "5157_BTN_Register", "5157_BTN_ViewNotice");
    }

    /// <summary>Moves the lowest controls of a window up to where others are hidden, and the window's edge with them.</summary>
    static void CloseRanks(PnxWindow window, params string[] controls)
    {
        var rows = controls.Select(window.GetControl).OfType<PnxControl>().ToArray();
        var places = rows.Select(row => row.InitRect.Y).ToArray();
        var shown = 0;
        foreach (var row in rows.Where(row => row.Visible))
            row.ForceSetPosition(row.Rect.X, places[shown++]);
        if (shown > 0)
            window.ForceSetSize(window.Size.X, window.InitRect.Height - (places[^1] - places[shown - 1]));
    }

    public void Delete_5157_WIN_LoginSelect() => DeleteGUIObject(LoginSelectPath);

    static string Onxxx_5157_BTN_SelectTolmi() => "Tolmi Server";

    static string? Onxxx_5157_BTN_ViewNotice() => StringManager.Instance.GetString_KR(3900833);

    /// <summary>Where no web page can be shown over the game, the account is typed in here.</summary>
    void ButtonClicked_5157_BTN_SelectFerra(PnxControl source)
    {
        var staysLoggedIn = source.ParentWindow?.GetControlByType<PnxToggle>("5157_TGL_AutoLogin")?.Value != false;
        if (!WvwDemo2.Instance.OpenWebView(staysLoggedIn ? WvwOpenOption.Wvw_AutoLoginPage : WvwOpenOption.Wvw_ReqLoginPage))
            ButtonClicked_5157_BTN_SelectTolmi();
    }

    void ButtonClicked_5157_BTN_SelectTolmi()
    {
        Delete_5157_WIN_LoginSelect();
        Open_5152_WIN_Login();
    }

    static void ButtonClicked_5157_BTN_Register() => OpenPage("Register");

    static void ButtonClicked_5157_BTN_ViewNotice() => WvwDemo2.Instance.OpenWebView(WvwOpenOption.Wvw_NoticePage);

    /// <summary>Opens one of the publisher's pages in the browser.</summary>
    static void OpenPage(string name)
    {
        if (GlobalConfig.Instance.Settings.Page(name) is { } address)
            Game.Current.Host.Open(address);
        else
            Log.Warning($"The settings have no address for the page '{name}'.");
    }
}
