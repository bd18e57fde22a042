using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Names the tables that could not be fetched, on every scene: what is wrong in the game then may come from there.</summary>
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
