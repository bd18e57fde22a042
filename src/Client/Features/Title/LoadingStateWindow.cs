using Larkon.Client;
using static ZPGUIManager.WindowPaths;

namespace ZPGUIManager;

/// <summary>Stands before everything while the game cannot go on without what is still being downloaded.</summary>
sealed class LoadingStateWindow : WindowCode<LoadingStateWindow>
{
    public static string Path => StartPath("5105_WIN_LoadingState");

    /// <summary>How many of the downloads are there, and how many there are.</summary>
    string DownLoadCount { get; set; } = "RMerror ";

    /// <summary>Whether the window stands there. It also goes with its scene.</summary>
    public bool BlockingState
    {
        get => IsOpened(Path);
        set
        {
            if (value != BlockingState)
            {
                if (value)
                    AddWaitingUI();
                else
                    DeleteWaitingUI();
            }
            UpdateContents(Path);
        }
    }

    void AddWaitingUI()
    {
        ResourceMgr.Instance.Progress -= Count;
        ResourceMgr.Instance.Progress += Count;
        AddGUIObject(Path);
    }

    /// <summary>Shows what has had to wait: the lord and the buffs.</summary>
    void DeleteWaitingUI()
    {
        ResourceMgr.Instance.Progress -= Count;
        DeleteGUIObject(Path);
        if (!Player.IsMapScene)
            return;
        UpdateContents(ProfileWindow.Path, ENUMLIST._FIN_PC_ID, Player.AID);
        BuffIcons.Instance.AddPlayerBuffUI();
        GuildWarBuffs.UpdateGWarBuff();
    }

    void Count(int done, int total)
    {
        DownLoadCount = total < 1 ? "RMerror " : $"{done} / {total}";
        UpdateContents(Path);
    }

    string Onxxx_5105_LBL_LoadingState() => BlockingState ? $"({DownLoadCount})" : "";
}
