using System.Text.Json;
using ZPGUIManager;

namespace Larkon.Client;

public enum WvwOpenOption
{
    /// <summary>The portal's login page.</summary>
    Wvw_ReqLoginPage,
    /// <summary>The login page for players who stay logged in.</summary>
    Wvw_AutoLoginPage,
    Wvw_NoticePage,
}

/// <summary>Shows the portal's pages over the game and handles their messages, above all the login.</summary>
public sealed class WvwDemo2
{
    const string LoginPage = "/apiweb/velarkon_mobile_login.asp";

    IWebView? view;
    WvwOpenOption last;

    public static WvwDemo2 Instance => Singleton<WvwDemo2>.Instance;

    public bool IsOpen => view != null;

    /// <summary>Whether web pages can be shown, and the edition has this one.</summary>
    public static bool CanOpen(WvwOpenOption option) => HostBridges.Instance.MakeWebView != null && AddressOf(option) != null;

    /// <summary>Opens a page. It replaces the one that is open.</summary>
    /// <returns>False if <see cref="CanOpen"/> is false.</returns>
    public bool OpenWebView(WvwOpenOption openOption)
    {
        if (HostBridges.Instance.MakeWebView is not { } make || AddressOf(openOption) is not { } address)
            return false;
        if (view is null)
        {
            view = make();
            view.MessageReceived += OnReceiveMessage;
            view.ShouldClose += OnShouldClose;
        }
        last = openOption;
        if (openOption == WvwOpenOption.Wvw_ReqLoginPage)
            view.ClearCache();
        view.Show(address);
        return true;
    }

    public void CloseWebView()
    {
        view?.Close();
        view = null;
    }

    public void CallJavaScript(string fnName, string strPar) => view?.Run($"{fnName}({JsonSerializer.Serialize(strPar)})");

    /// <summary>Deletes the cookies, so that the page forgets the login.</summary>
    public void CleanData() => view?.ClearCookies();

    static Uri? AddressOf(WvwOpenOption option)
    {
        var config = GlobalConfig.Instance;
        if (option == WvwOpenOption.Wvw_NoticePage)
            return config.Settings.Page("Notice");
        var host = config.ServerType switch
        {
            ServerType.FERRA => config.Settings.Page("Member"),
            ServerType.FERRA_TEST => config.Settings.Page("MemberTest"),
            _ => null,
        };
        return host is null ? null : new Uri(host, option == WvwOpenOption.Wvw_AutoLoginPage ? LoginPage + "?LoginMode=AUTO" : LoginPage);
    }

    /// <summary>Handles the first message of a page, which also closes the page. Its texts must be kept as secret as a password.</summary>
    void OnReceiveMessage(string path, IReadOnlyDictionary<string, string> arguments)
    {
        CloseWebView();
        switch (path)
        {
            case "login" when arguments.TryGetValue("loginString", out var login):
                HostLogin.Enter(login);
                break;
            case "loginerr" when arguments.TryGetValue("message", out var message):
                NoticeWindows.OpenNoticeWindow(message);
                break;
            case "open_url" or "open_url_new" when arguments.TryGetValue("url", out var url):
                if (Web.IsWebAddress(url))
                    Game.Current.Host.Open(new Uri(url));
                if (path == "open_url")
                    Game.Current.Host.Quit();
                break;
        }
    }

    void OnShouldClose()
    {
        CloseWebView();
        if (last == WvwOpenOption.Wvw_ReqLoginPage)
            LoginSelectWindow.Open_5157_WIN_LoginSelect();
    }
}
