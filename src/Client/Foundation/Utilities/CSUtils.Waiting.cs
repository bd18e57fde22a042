using ZPGUIManager;

namespace Larkon.Client;

/// <summary>The window that stands before everything while the game cannot go on without what is still being downloaded.</summary>
public sealed partial class CSUtils
{
    /// <summary>How many of the downloads are there, and how many there are.</summary>
    public string DownLoadCount { get; private set; } = "RMerror ";

    /// <summary>Whether the window stands there. It also goes with its scene.</summary>
    public bool BlockingState
    {
        get => GUIManager.Instance.IsOpened(LoadingStateWindow.Path);
        set
        {
            if (value != BlockingState)
            {
                if (value)
                    AddWaitingUI();
                else
                    DeleteWaitingUI();
            }
            GUIManager.Instance.UpdateContents(LoadingStateWindow.Path);
        }
    }

    public void AddWaitingUI()
    {
        ResourceMgr.Instance.Progress -= Count;
        ResourceMgr.Instance.Progress += Count;
        GUIManager.Instance.AddGUIObject(LoadingStateWindow.Path);
    }

    public void DeleteWaitingUI()
    {
        ResourceMgr.Instance.Progress -= Count;
        GUIManager.Instance.DeleteGUIObject(LoadingStateWindow.Path);
        UpdateMainScene();
    }

    /// <summary>Shows what has had to wait: the lord and the buffs.</summary>
    static void UpdateMainScene()
    {
        if (!CSPlayer.Instance.IsMapScene)
            return;
        var windows = GUIManager.Instance;
        var profile = UIPathInfo.GetGUIPath("GUI/CompulsoryGUI/HUDMainUI/5107_WIN_Profile");
        windows.UpdateContents(profile, ENUMLIST._FIN_PC_ID, CSPlayer.Instance.AID);
        PlayerCalls.Do(PlayerCall.AddPlayerBuffUI);
    }

    void Count(int done, int total)
    {
        DownLoadCount = total < 1 ? "RMerror " : $"{done} / {total}";
        GUIManager.Instance.UpdateContents(LoadingStateWindow.Path);
    }
}
