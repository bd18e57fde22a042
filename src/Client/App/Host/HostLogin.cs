using ZPGUIManager;

namespace Larkon.Client;

/// <summary>
/// Logs in with the data from a web page: the page around the game, or a portal's page
/// over it. If no data comes, or the servers refuse it, the window for the login opens.
/// </summary>
static class HostLogin
{
    const double PagePatience = 10;

    /// <summary>Asks the page around the game for the player's login. It answers through <see cref="HostPage.OnRequestLogin"/>.</summary>
    public static void Ask(IHostPage page)
    {
        page.Call("GiveMeCode", "The game says hello!");
        ExpectLogin(PagePatience);
    }

    /// <param name="login">Must be kept as secret as a password.</param>
    public static void Enter(string login)
    {
        LoginSelectWindow.Delete_5157_WIN_LoginSelect();
        CSLoginConnector.Instance.LogIn(login);
        ExpectLogin();
    }

    static void ExpectLogin(double seconds = 0.5)
    {
        Game.Current.Calls.Cancel(nameof(HostLogin));
        Game.Current.Calls.Book(seconds, nameof(HostLogin), () =>
        {
            if (CSLoginConnector.Instance.IsLogining)
                ExpectLogin();
            else if (!CSPlayer.Instance.IsBindingIDInMobile)
                LoginSelectWindow.Open_5157_WIN_LoginSelect();
        });
    }
}
