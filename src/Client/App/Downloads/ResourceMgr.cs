using ZPGUIManager;

namespace Larkon.Client;

/// <summary>Asks the patch server whether this version may play, downloads the data tables for each game mode, and then opens the login.</summary>
public sealed partial class ResourceMgr : TSingleton<ResourceMgr>
{
    const int Attempts = 4;

    Routine? preparing;

    /// <summary>Reports the progress: the number of finished steps, and of all steps.</summary>
    public event Action<int, int>? Progress;

    public AppVersionInfo? CurAppVersionInfo { get; private set; }

    /// <summary>The tables that could not be downloaded, with their addresses.</summary>
    public SortedSet<string> DownloadErrors { get; } = [];

    /// <summary>Starts the preparation, unless it is running already.</summary>
    public void Prepare()
    {
        if (preparing is not { IsRunning: true })
            preparing = Run(Steps(), nameof(Prepare));
    }

    IEnumerable<Wait> Steps()
    {
        var total = ServerModes.WithTables.Length + 1;
        yield return Wait.Frame;
        Progress?.Invoke(0, total);
        yield return Wait.For(GlobalConfig.Instance.ServerOpening);
        if (GlobalConfig.Instance.ServerOpening.Exception?.GetBaseException() is { } failure)
        {
            CSSceneManager.Instance.Get_CurScene<CSSceneTitle>()?.GiveUp(failure.Message);
            yield break;
        }
        PacketHandlers.Prepare();
        while (true)
        {
            var file = Web.Get(GlobalConfig.Instance.AppVersionUrl);
            yield return Wait.For(file);
            if (AppVersionInfo.Read(file.Result) is { } read)
                CurAppVersionInfo = read;
            else if (CurAppVersionInfo is null)
                MsgSystem.OnMsg("SYS_ConnectFail_Temporary", GlobalVar.ErrorCodeAppVersionCantdownload);
            // If the patch server is down later, the last file that was read still counts.
            if (CurAppVersionInfo is { } version && MayPlay(version))
                break;
            // Messages tell the player the reason. When they are closed, the server is asked again.
            yield return Wait.Seconds(1);
            yield return Wait.Until(() => !MsgSystem.Instance.IsMSGDialogOpend && !NoticeWindows.IsNoticeOpen);
        }
        Progress?.Invoke(1, total);
        var loads = ServerModes.WithTables.Select(mode => Run(Load(mode, mode.TablesName()))).ToList();
        for (var done = 1; done <= loads.Count; done++)
        {
            yield return Wait.For(loads[done - 1]);
            Progress?.Invoke(done + 1, total);
        }
        CSSceneManager.Instance.Login_Start();
    }

    /// <summary>Whether the servers accept this program. Not all rules apply to developers.</summary>
    static bool MayPlay(AppVersionInfo version)
    {
        var config = GlobalConfig.Instance;
        if (version.ServerState == 0 && !config.IsEditor)
        {
            MsgSystem.OnMsg("SYS_Server_Mobile");
            return false;
        }
        if ((config.ExeVer < version.AppVersion && !config.IsEditor) || (config.SubExeVer < version.SubWinClientVersion && config.IsWinClient))
        {
            NoticeWindows.Open_165_WIN_VersionUpdateNotice();
            return false;
        }
        if (config.IsTolmiPhone && PlayerPrefsInfo.Instance.DownloadedBundleVersion != config.DefaultBundleVersion)
        {
            NoticeWindows.Open_163_WIN_DataDownloadNotice();
            return false;
        }
        if (version.ShowMsg)
            NoticeWindows.OpenNoticeWindow(version.NoticeMsg);
        return true;
    }

    /// <summary>Downloads the tables of a game mode. If that fails, those that came with the program are used.</summary>
    IEnumerable<Wait> Load(ServerMode mode, string name)
    {
        var version = CurAppVersionInfo!.TextDataBundleVersion;
        var config = GlobalConfig.Instance;
        var address = $"{config.TextDataUrl}TextBundle_{name}_{config.ExeVer}.vantor3d";
        var cache = Singleton<BundleCache>.Instance;
        // A damaged file is downloaded again.
        var kept = cache.Find(name, version, address) is { } old && TextBundle.Read(name, old) != null ? old : null;
        for (var attempt = 1; kept is null && attempt <= Attempts; attempt++)
        {
            if (attempt > 1)
                yield return Wait.Seconds(1);
            var file = Web.Get(address);
            yield return Wait.For(file);
            if (file.Result is { } fetched && TextBundle.Read(name, fetched) != null)
                cache.Keep(name, version, address, kept = fetched);
        }
        if (kept is null)
            DownloadErrors.Add($"{name}: {address}");
        else
            DownloadErrors.Remove($"{name}: {address}");
        var unpacking = Task.Run(() => TextBundle.Read(name, kept));
        yield return Wait.For(unpacking);
        if (unpacking.Result is { Count: > 0 } texts)
            CSVDataParser.Instance.DicTextDataList[mode] = texts;
    }
}
