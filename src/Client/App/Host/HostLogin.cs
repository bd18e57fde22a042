using ZPGUIManager;

namespace Larkon.Client;

/// <summary>
/// A login that a page brings: the one around the game, or a portal's over it. When none comes, or the servers don't accept it, the
/// player goes on by hand.
/// </summary>
static class HostLogin
{
    const double PagePatience = 10;

    /// <summary>Asks the page around the game who the player is. It answers by <see cref="HostPage.OnRequestLogin"/>.</summary>
    public static void Ask(IHostPage page)
    {
        page.Call("GiveMeCode", "The game says hello!");
        ExpectLogin(PagePatience);
    }

    /// <param name="login">As secret as a password.</param>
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
