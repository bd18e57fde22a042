using ZPGUIManager;

namespace Larkon.Client;

public enum WvwOpenOption
{
    /// <summary>The portal's page to log in.</summary>
    Wvw_ReqLoginPage,
    /// <summary>The same, for those who stay logged in.</summary>
    Wvw_AutoLoginPage,
    Wvw_NoticePage,
}

/// <summary>The portal's pages over the game, and what they tell it: above all who has logged in there.</summary>
public sealed class WvwDemo2
{
    const string LoginPage = "/apiweb/velarkon_mobile_login.asp";

    IWebView? view;
    WvwOpenOption last;

    public static WvwDemo2 Instance => Singleton<WvwDemo2>.Instance;

    public bool IsOpen => view != null;

    /// <summary>Opens a page, in the place of the one that is open.</summary>
    /// <returns>False where web pages cannot be shown, or the edition has no such page.</returns>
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

    /// <summary>The first thing that a page tells closes it. What comes with it may be as secret as a password.</summary>
    void OnReceiveMessage(string path, IReadOnlyDictionary<string, string> arguments)
    {
        CloseWebView();
        switch (path)
        {
            case "login" when arguments.TryGetValue("loginString", out var login):
                GUIManager.Instance.Delete_5157_WIN_LoginSelect();
                CSLoginConnector.Instance.LogIn(login, GlobalConfig.Instance.Settings.LoginPlaceholder);
                OfferAnotherTry();
                break;
            case "loginerr" when arguments.TryGetValue("message", out var message):
                GUIManager.Instance.OpenNoticeWindow(message);
                break;
            case "open_url" or "open_url_new" when arguments.TryGetValue("url", out var url):
                if (Web.IsWebAddress(url))
                    Game.Current.Host.Open(new Uri(url));
                if (path == "open_url")
                    Game.Current.Host.Quit();
                break;
        }
    }

    /// <summary>When the servers do not accept what the portal has accepted, the window comes back.</summary>
    static void OfferAnotherTry() => Game.Current.Calls.Book(0.5, nameof(OfferAnotherTry), () =>
    {
        if (CSLoginConnector.Instance.IsLogining)
            OfferAnotherTry();
        else if (!CSPlayer.Instance.IsBindingIDInMobile)
            GUIManager.Instance.Open_5157_WIN_LoginSelect();
    });

    void OnShouldClose()
    {
        CloseWebView();
        if (last == WvwOpenOption.Wvw_ReqLoginPage)
            GUIManager.Instance.Open_5157_WIN_LoginSelect();
    }
}
