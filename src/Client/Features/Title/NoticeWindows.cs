using Larkon.Client;
using static ZPGUIManager.WindowPaths;

namespace ZPGUIManager;

/// <summary>What stands before the login now and then: a notice, a program or data that is too old, the way out.</summary>
sealed class NoticeWindows : WindowCode<NoticeWindows>
{
    /// <summary>Whether something stands before the login that the player has to read first.</summary>
    public static bool IsNoticeOpen => IsOpened(StartPath("165_WIN_VersionUpdateNotice")) || IsOpened(DownloadPath);

    static string NoticePath => StartPath("166_WIN_Notice");

    static string DownloadPath => StartPath("163_WIN_DataDownloadNotice");

    /// <summary>Shows a notice, on a picture if there is one. The notice that is open already stays.</summary>
    public static void OpenNoticeWindow(string message, Texture? picture = null)
    {
        if (IsOpened(NoticePath) || AddGUIObject(NoticePath)?.GetControlByType<PnxLabel>("166_LBL_Header") is not { } label)
            return;
        WindowLook.SetPage(label, message);
        if (picture != null)
            label.Style.Normal.Background = picture;
    }

    static void DeleteNoticeWindow() => DeleteGUIObject(NoticePath);

    /// <summary>There is more to download than the player has agreed to.</summary>
    public static void Open_163_WIN_DataDownloadNotice() => AddGUIObject(DownloadPath);

    public static void Open_165_WIN_VersionUpdateNotice()
    {
        if (AddGUIObject(StartPath("165_WIN_VersionUpdateNotice")) != null)
            PlayerPrefsInfo.Instance.DownloadedBundleVersion = 0;
    }

    public static void Open_164_WIN_EndApp() => ToggleGUIObject(StartPath("164_WIN_EndApp"));

    /// <summary>Something has come that the player should see first.</summary>
    public static void Close_164_WIN_EndApp() => DeleteGUIObject(StartPath("164_WIN_EndApp"));

    static void ButtonClicked_163_BTN_Confirm()
    {
        PlayerPrefsInfo.Instance.DownloadedBundleVersion = GlobalConfig.Instance.DefaultBundleVersion;
        DeleteGUIObject(DownloadPath);
    }

    static void ButtonClicked_166_BTN_Confirm() => DeleteNoticeWindow();

    /// <summary>Leads to where the new program can be had.</summary>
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
