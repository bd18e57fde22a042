/*
 * Takes an id and a password from the player and starts the login with them. Opening the window
 * fills in what is already known, and the button hands both texts to one of two login services,
 * depending on the edition. The button is disabled before the request and enabled again when the
 * login is over. After a refusal, the answered message decides which fields are emptied; after a
 * success the window closes.
 */
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>The login window: id, password, and a button that is disabled while the server answers.</summary>
sealed class LoginWindow : WindowCode<LoginWindow>
{
    static string Path => UIPathInfo.GetConvertPathByPlatfrom("StartView/Prefabs/5152_WIN_Login");

    public static void Open_5152_WIN_Login()
    {
        if (AddGUIObject(Path) is not { } window)
            return;
        var id = window.GetControlByType<PnxTextField>("5152_TXF_IDIn");
        var password = window.GetControlByType<PnxPasswordField>("5152_PWF_PWIn");
        if (id is null || password is null)
            return;
        // The id used last goes before the one in ReadyAccount. The ready password is filled in
        // only if it belongs to the id shown: with "anna" remembered and "ben" ready, the field
        // stays empty.
        var ready = Singleton<ReadyAccount>.Instance;
        id.Text = PlayerPrefsInfo.Instance.Identification is { Length: > 0 } known ? known : ready.Id;
        password.Text = id.Text == ready.Id ? ready.Password : "";
        window.SetHidableControl<PnxButton>("5152_BTN_GameClose", GlobalConfig.Instance.IsMobile);
        (id.Text.Length == 0 ? (PnxTextInput)id : password).BeginTyping();
    }

    /// <summary>Ends the game on phones, where it has no frame with a button for that.</summary>
    static void ButtonClicked_5152_BTN_GameClose()
    {
        if (GlobalConfig.Instance.IsMobile)
            Game.Current.Host.Quit();
    }

    static void Entered_5152_TXF_IDIn(PnxControl id) => Gui.GoOn(id, "5152_PWF_PWIn");

    static void ButtonClicked_5152_BTN_Select(PnxControl source)
    {
        if (source.ParentWindow?.GetControlByType<PnxTextField>("5152_TXF_IDIn") is not { } id
            || source.ParentWindow.GetControlByType<PnxPasswordField>("5152_PWF_PWIn") is not { } password)
            return;
        source.Enabled = false;
        // The id is stored before the server has answered, so it is filled in next time even after
        // a refusal. Blanks around it are removed, but the password is sent exactly as typed.
        PlayerPrefsInfo.Instance.Identification = id.Text.Trim();
        if (GlobalConfig.Instance is { ServerType: ServerType.CHINA, IsWinClient: true, Settings.Passport.Length: > 0 })
        {
            // This way returns with the button still disabled; LoginIsOver enables it.
            CSLoginWWW.Instance.StartWWWPost(id.Text.Trim(), password.Text);
            return;
        }
        CSLoginConnector.Instance.LogIn(id.Text.Trim(), password.Text);
        // If no login is under way after the call, the button is free again at once. Otherwise it
        // waits for LoginIsOver.
        source.Enabled = !CSLoginConnector.Instance.IsLogining;
    }

    [OnConnection(ConnectionStep.LoginOver)]
    static void LoginIsOver()
    {
        if (FindControl<PnxButton>(Path, "5152_BTN_Select") is { } button)
            button.Enabled = true;
    }

    /// <summary>Sets the focus after a refusal, so that the player can type again at once.</summary>
    [DialogAnswer("SYS_LogIn_Discord")]
    [DialogAnswer("SYS_LogIn_OnlyThere")]
    [DialogAnswer("SYS_ConnectFail_ReLogin")]
    [DialogAnswer("SYS_ConnectFail_CloseServer")]
    [DialogAnswer("SYS_Login_Disconnect")]
    static void TypeAgain(DialogAnswer answer)
    {
        if (FindControl<PnxTextField>(Path, "5152_TXF_IDIn") is not { } id
            || FindControl<PnxPasswordField>(Path, "5152_PWF_PWIn") is not { } password)
            return;
        // SYS_LogIn_OnlyThere empties both fields, SYS_LogIn_Discord only the password. The other
        // messages leave both as they are, so the player can simply try again.
        if (answer.Message == "SYS_LogIn_OnlyThere")
            id.Text = "";
        if (answer.Message is "SYS_LogIn_Discord" or "SYS_LogIn_OnlyThere")
            password.Text = "";
        (id.Text.Length == 0 ? (PnxTextInput)id : password).SetFocus();
    }

    [OnConnection(ConnectionStep.LoggedIn)]
    static void IsLoggedIn() => DeleteGUIObject(Path);
}
