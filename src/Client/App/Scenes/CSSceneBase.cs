using ZPGUIManager;

namespace Larkon.Client;

/// <summary>What a scene does while it is shown.</summary>
public abstract class CSSceneBase : Behaviour
{
    /// <summary>Keys answer windows. The back key of an Android phone closes the web page over the game, or asks whether to leave.</summary>
    protected override void OnFrame()
    {
        if (!GlobalConfig.Instance.IsMobile)
            GUIManager.Instance.CheckRowParts();
        if (GlobalConfig.Instance.Platform != HostPlatform.AndroidPlayer)
        {
            GUIManager.Instance.CheckWindowKeys();
            return;
        }
        if (!Game.Current.Input.WasReleased(Key.Escape))
            return;
        if (WvwDemo2.Instance.IsOpen)
            WvwDemo2.Instance.CloseWebView();
        else
        {
            ChatOutput.Instance.FoldChat();
            NoticeWindows.Open_164_WIN_EndApp();
        }
    }
}

/// <summary>Stands between two game servers, while the player's data of the new one comes in.</summary>
public sealed class CSSceneTemp : CSSceneBase;

/// <summary>A place for events, of which nothing is known here but its file. Whoever gets there can always go to the title.</summary>
public sealed class CSSceneEvents : CSSceneBase
{
    protected override void OnFrame()
    {
        base.OnFrame();
        if (GUIManager.Instance.OpenWindows.Count == 0)
            NoticeWindows.Open_164_WIN_EndApp();
    }
}
