using ZPGUIManager;

namespace Larkon.Client;

/// <summary>The base of all scenes.</summary>
public abstract class CSSceneBase : Behaviour
{
    protected override void OnStarted() => Owner.Add<SilentRealm>();

    /// <summary>Lets windows handle the keys. On Android, the back key closes the web page over the game, or asks whether to leave.</summary>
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

/// <summary>The scene between two game servers, while the data from the new one arrives.</summary>
public sealed class CSSceneTemp : CSSceneBase;

/// <summary>A scene for special events. It has no code of its own; the player can always return to the title.</summary>
public sealed class CSSceneEvents : CSSceneBase
{
    protected override void OnFrame()
    {
        base.OnFrame();
        if (GUIManager.Instance.OpenWindows.Count == 0)
            NoticeWindows.Open_164_WIN_EndApp();
    }
}
