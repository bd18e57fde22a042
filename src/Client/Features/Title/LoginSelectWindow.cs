using Larkon.Client;
using static ZPGUIManager.WindowPaths;

namespace ZPGUIManager;

/// <summary>The two ways to log in: the web page of the portal, and an account of the game itself.</summary>
sealed class LoginSelectWindow : WindowCode<LoginSelectWindow>
{
    /// <summary>The names of the portal's button in editions where it isn't for players.</summary>
    static readonly Dictionary<ServerType, string> PortalNames = new()
    {
        [ServerType.TOLMI] = "No Working", [ServerType.FERRA_TEST] = "Test Server", [ServerType.FERRA_MOBILE_Test] = "Mobile Test",
    };

    static string Path => StartPath("5157_WIN_LoginSelect");

    /// <summary>Opens the login window of this edition, or asks the web page in which the game runs who the player is.</summary>
    public static void OpenLogin()
    {
        if (GlobalConfig.Instance.IsSkipLoginWindow && HostBridges.Instance.Page is { } page)
            HostLogin.Ask(page);
        else if (GlobalConfig.Instance.ServerType == ServerType.FERRA_TEST)
            LoginWindow.Open_5152_WIN_Login();
        else
            Open_5157_WIN_LoginSelect();
    }

    public static void Open_5157_WIN_LoginSelect()
    {
        if (AddGUIObject(Path) is not { } window)
            return;
        var type = GlobalConfig.Instance.ServerType;
        var hasPortal = WvwDemo2.CanOpen(WvwOpenOption.Wvw_ReqLoginPage);
        if (hasPortal && PortalNames.TryGetValue(type, out var portal))
            window.GetControl("5157_BTN_SelectFerra")?.Text = portal;
        window.SetEnableControl<PnxButton>("5157_BTN_SelectFerra", true);
        window.SetEnableControl<PnxButton>("5157_BTN_Register", true);
        window.SetVisibleControl<PnxToggle>("5157_TGL_AutoLogin", hasPortal);
        window.SetVisibleControl<PnxButton>("5157_BTN_SelectTolmi",
            hasPortal && type is not (ServerType.FERRA or ServerType.FERRA_MOBILE or ServerType.TOLMI_VEL_S));
        window.SetVisibleControl<PnxButton>("5157_BTN_Register", GlobalConfig.Instance.Settings.Page("Register") != null);
        window.SetVisibleControl<PnxButton>("5157_BTN_ViewNotice", GlobalConfig.Instance.IsMobile && WvwDemo2.CanOpen(WvwOpenOption.Wvw_NoticePage));
        window.FitContent();
    }

    public static void Delete_5157_WIN_LoginSelect() => DeleteGUIObject(Path);

    static string Onxxx_5157_BTN_SelectTolmi() => "Tolmi Server";

    /// <summary>Opens the web page for the login. If that isn't possible, the player logs in with an account of the game.</summary>
    static void ButtonClicked_5157_BTN_SelectFerra(PnxControl source)
    {
        var staysLoggedIn = source.ParentWindow?.GetControlByType<PnxToggle>("5157_TGL_AutoLogin")?.Value != false;
        if (!WvwDemo2.Instance.OpenWebView(staysLoggedIn ? WvwOpenOption.Wvw_AutoLoginPage : WvwOpenOption.Wvw_ReqLoginPage))
            ButtonClicked_5157_BTN_SelectTolmi();
    }

    static void ButtonClicked_5157_BTN_SelectTolmi()
    {
        Delete_5157_WIN_LoginSelect();
        LoginWindow.Open_5152_WIN_Login();
    }

    static void ButtonClicked_5157_BTN_Register()
    {
        if (GlobalConfig.Instance.Settings.Page("Register") is { } address)
            Game.Current.Host.Open(address);
    }

    static void ButtonClicked_5157_BTN_ViewNotice() => WvwDemo2.Instance.OpenWebView(WvwOpenOption.Wvw_NoticePage);
}
