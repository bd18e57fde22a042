namespace Larkon.Client;

/// <summary>The title: pictures and tips while the game is being prepared, then the login.</summary>
public sealed class CSSceneTitle : CSSceneBase
{
    const double PictureSeconds = 4;
    const double ShortestSeconds = 1.2;

    CSLoginView? view;
    double started;
    volatile string? error;

    /// <summary>Replaces the pictures by the title and the login window. The first picture stays for at least <see cref="ShortestSeconds"/>.</summary>
    public void StartLogin()
    {
        StopRoutines(nameof(ChangePictures));
        Run(OpenLogin(), nameof(OpenLogin));
    }

    /// <summary>Shows the reason why no login is possible.</summary>
    public void GiveUp(string why)
    {
        StopRoutines(nameof(ChangePictures));
        view!.Release();
        error = why;
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        Log.Written += Remember;
        view = new CSLoginView(Owner);
        view.StartLoading();
        started = Game.Current.Time.Now;
        Run(ChangePictures(), nameof(ChangePictures));
        SceneMusic.PlayTitle();
        ResourceMgr.Instance.Prepare();
        MsgSystem.Instance.CheckMsgSystemQueue(); // A message may tell why the player is back at the title.
    }

    /// <summary>Shows an error as plain text if no window is open: the files from which windows are built may be damaged.</summary>
    protected override void OnFrame()
    {
        base.OnFrame();
        view?.Tell(PnxFormsManager.Instance.Forms.Count == 0 ? error : null);
    }

    protected override void OnDestroyed() => Log.Written -= Remember;

    void Remember(LogEntry entry)
    {
        if (entry.Level >= LogLevel.Error)
            error ??= entry.Text;
    }

    IEnumerable<Wait> OpenLogin()
    {
        yield return Wait.Until(() => Game.Current.Time.Now >= started + ShortestSeconds);
        view!.StartLogin();
    }

    IEnumerable<Wait> ChangePictures()
    {
        while (true)
        {
            yield return Wait.Seconds(PictureSeconds);
            view!.ShowNext();
        }
    }
}
