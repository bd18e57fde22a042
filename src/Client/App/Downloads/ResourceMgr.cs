using ZPGUIManager;

namespace Larkon.Client;

/// <summary>
/// What has to be there before anybody can log in: it asks the patch server who may play, fetches the data tables of each set
/// of rules, and hands over to the login.
/// </summary>
public sealed partial class ResourceMgr : TSingleton<ResourceMgr>
{
    const int Attempts = 4;

    Routine? preparing;

    /// <summary>How far the preparation is: steps done, and how many there are.</summary>
    public event Action<int, int>? Progress;

    public AppVersionInfo? CurAppVersionInfo { get; private set; }

    /// <summary>Which tables could not be fetched, and from where.</summary>
    public SortedSet<string> DownloadErrors { get; } = [];

    /// <summary>Prepares everything, unless that is under way, and opens the login.</summary>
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
            // What was read once goes on counting while the patch server is down.
            if (CurAppVersionInfo is { } version && MayPlay(version))
                break;
            // The player reads why, and the answer asks again.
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

    /// <summary>Whether the servers take this program. Who develops the game is not asked.</summary>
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

    /// <summary>Without the tables of a set of rules the shipped ones serve.</summary>
    IEnumerable<Wait> Load(ServerMode mode, string name)
    {
        var version = CurAppVersionInfo!.TextDataBundleVersion;
        var config = GlobalConfig.Instance;
        var address = $"{config.TextDataUrl}TextBundle_{name}_{config.ExeVer}.vantor3d";
        var cache = Singleton<BundleCache>.Instance;
        // A kept file may have been damaged since: then it is fetched again.
        var kept = cache.Find(name, version) is { } old && TextBundle.Read(name, old) != null ? old : null;
        for (var attempt = 1; kept is null && attempt <= Attempts; attempt++)
        {
            if (attempt > 1)
                yield return Wait.Seconds(1);
            var file = Web.Get(address);
            yield return Wait.For(file);
            if (file.Result is { } fetched && TextBundle.Read(name, fetched) != null)
                cache.Keep(name, version, kept = fetched);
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
