using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Shows which tables could not be downloaded, in every scene, as they may be the reason for errors in the game.</summary>
sealed class DownloadErrors : WindowCode<DownloadErrors>
{
    static string DownloadErrorsPath => WindowPaths.StartPath("DownloadErrors");

    [OnMapBegun]
    public static void ShowDownloadErrors()
    {
        const float margin = 8;
        if (ResourceMgr.Instance.DownloadErrors.Count > 0 && AddGUIObject(DownloadErrorsPath)?.GetControl("DownloadErrors_LBL_Text") is { } label)
            label.ParentWindow?.ResizingWindow(label, label.Text, margin);
    }

    static string Onxxx_DownloadErrors_LBL_Text() => string.Join('\n', ResourceMgr.Instance.DownloadErrors);
}
