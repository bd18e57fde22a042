using Larkon.Client;

namespace ZPGUIManager;

/// <summary>What stands before the login now and then: a notice, a program that is too old, the way out.</summary>
public sealed partial class GUIManager
{
    static string StartPath(string window) => UIPathInfo.GetConvertPathByPlatfrom("StartView/Prefabs/" + window);

    /// <summary>Whether something stands before the login that the player has to read first.</summary>
    public bool IsNoticeOpen => IsOpened(StartPath("165_WIN_VersionUpdateNotice"));

    public void OpenNoticeWindow(string message)
    {
        var path = StartPath("166_WIN_Notice");
        if (!IsOpened(path) && AddGUIObject(path)?.GetControlByType<PnxLabel>("166_LBL_Header") is { } label)
            label.Text = message;
    }

    public void Open_165_WIN_VersionUpdateNotice()
    {
        if (AddGUIObject(StartPath("165_WIN_VersionUpdateNotice")) != null)
            PlayerPrefsInfo.Instance.DownloadedBundleVersion = 0;
    }

    public void Open_164_WIN_EndApp() => ToggleGUIObject(StartPath("164_WIN_EndApp"));

    void ButtonClicked_166_BTN_Confirm(PnxControl source) => DeleteGUIObject(source.ParentWindow);

    /// <summary>Leads to where the new program can be had.</summary>
    void ButtonClicked_165_BTN_Confirm(PnxControl source)
    {
        var address = ResourceMgr.Instance.CurAppVersionInfo?.AppUrl;
        if (Web.IsWebAddress(address))
            Game.Current.Host.Open(new Uri(address!));
        DeleteGUIObject(source.ParentWindow);
    }

    void ButtonClicked_164_BTN_EndApp() => Game.Current.Host.Quit();

    void ButtonClicked_164_BTN_GotoTitle() => SceneRoads.ReturnToTitle();

    [DialogAnswer("SYS_Exit_Game")]
    static void ExitGame() => Game.Current.Host.Quit();
}
