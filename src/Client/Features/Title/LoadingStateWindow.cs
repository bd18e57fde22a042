using Larkon.Client;
using static ZPGUIManager.WindowPaths;

namespace ZPGUIManager;

/// <summary>Stands before everything while the game cannot go on without what is still being downloaded.</summary>
sealed class LoadingStateWindow : WindowCode<LoadingStateWindow>
{
    public static string Path => StartPath("5105_WIN_LoadingState");

    static string Onxxx_5105_LBL_LoadingState() => CSUtils.Instance.BlockingState ? $"({CSUtils.Instance.DownLoadCount})" : "";
}
