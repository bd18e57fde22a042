using Larkon.Client;
using static ZPGUIManager.WindowPaths;

namespace ZPGUIManager;

/// <summary>Windows that can appear before the login: notices, old versions of the program or its data, and the question whether to quit.</summary>
sealed class NoticeWindows : WindowCode<NoticeWindows>
{
    /// <summary>Whether the player has to read something before the login.</summary>
    public static bool IsNoticeOpen => IsOpened(StartPath("165_WIN_VersionUpdateNotice")) || IsOpened(DownloadPath);

    static string NoticePath => StartPath("166_WIN_Notice");

    static string DownloadPath => StartPath("163_WIN_DataDownloadNotice");

    /// <summary>Shows a notice, on a picture if there is one. If another notice is open, that one stays.</summary>
    public static void OpenNoticeWindow(string message, Texture? picture = null)
    {
        if (IsOpened(NoticePath) || AddGUIObject(NoticePath)?.GetControlByType<PnxLabel>("166_LBL_Header") is not { } label)
            return;
        WindowLook.SetPage(label, message);
        if (picture != null)
            label.Style.Normal.Background = picture;
    }

    static void DeleteNoticeWindow() => DeleteGUIObject(NoticePath);

    /// <summary>Asks the player whether he agrees to the present amount of downloads.</summary>
    public static void Open_163_WIN_DataDownloadNotice() => AddGUIObject(DownloadPath);

    public static void Open_165_WIN_VersionUpdateNotice()
    {
        if (AddGUIObject(StartPath("165_WIN_VersionUpdateNotice")) != null)
            PlayerPrefsInfo.Instance.DownloadedBundleVersion = 0;
    }

    public static void Open_164_WIN_EndApp() => ToggleGUIObject(StartPath("164_WIN_EndApp"));

    /// <summary>Closes the question because there is something that the player should see first.</summary>
    public static void Close_164_WIN_EndApp() => DeleteGUIObject(StartPath("164_WIN_EndApp"));

    static void ButtonClicked_163_BTN_Confirm()
    {
        PlayerPrefsInfo.Instance.DownloadedBundleVersion = GlobalConfig.Instance.DefaultBundleVersion;
        DeleteGUIObject(DownloadPath);
    }

    static void ButtonClicked_166_BTN_Confirm() => DeleteNoticeWindow();

    /// <summary>Opens the page with the new version of the program.</summary>
    static void ButtonClicked_165_BTN_Confirm(PnxControl source)
    {
        var address = ResourceMgr.Instance.CurAppVersionInfo?.AppUrl;
        if (Web.IsWebAddress(address))
            Game.Current.Host.Open(new Uri(address!));
        DeleteGUIObject(source.ParentWindow);
    }

    static void ButtonClicked_164_BTN_EndApp() => Game.Current.Host.Quit();

    static void ButtonClicked_164_BTN_GotoTitle() => SceneRoads.ReturnToTitle();

    static void ButtonClicked_201_BTN_Cancel() => CSSceneManager.Instance.LoadScene("EventScenes");

    [DialogAnswer("SYS_Exit_Game")]
    static void ExitGame() => Game.Current.Host.Quit();
}
