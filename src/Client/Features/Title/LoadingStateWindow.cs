using Larkon.Client;
using static ZPGUIManager.WindowPaths;

namespace ZPGUIManager;

/// <summary>Blocks the game while it needs data that is still being downloaded.</summary>
sealed class LoadingStateWindow : WindowCode<LoadingStateWindow>
{
    static string Path => StartPath("5105_WIN_LoadingState");

    /// <summary>The number of finished downloads, and of all.</summary>
    string DownLoadCount { get; set; } = "RMerror ";

    /// <summary>Whether the window is open. It also closes with its scene.</summary>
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

    /// <summary>Updates what had to wait: the player's portrait and the buffs.</summary>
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
