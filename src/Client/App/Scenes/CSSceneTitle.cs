namespace Larkon.Client;

/// <summary>The title: pictures and tips while everything is prepared, then the login.</summary>
public sealed class CSSceneTitle : CSSceneBase
{
    const double PictureSeconds = 4;
    const double ShortestSeconds = 1.2;

    CSLoginView? view;
    double started;
    volatile string? trouble;

    /// <summary>
    /// The pictures go, the title comes, and with it the window to log in. When there was little to prepare, the first picture
    /// still stays until people have seen what it is.
    /// </summary>
    public void StartLogin()
    {
        StopRoutines(nameof(ChangePictures));
        Run(OpenLogin(), nameof(OpenLogin));
    }

    /// <summary>There will be no login.</summary>
    public void GiveUp(string why)
    {
        StopRoutines(nameof(ChangePictures));
        view!.Release();
        trouble = why;
    }

    protected override void OnStarted()
    {
        Log.Written += Remember;
        view = new CSLoginView(Owner);
        view.StartLoading();
        started = Game.Current.Time.Now;
        Run(ChangePictures(), nameof(ChangePictures));
        SceneMusic.PlayTitle();
        ResourceMgr.Instance.Prepare();
        MsgSystem.Instance.CheckMsgSystemQueue(); // It may tell why the player is here again.
    }

    /// <summary>When the files are damaged from which windows are made, there is none that could say so.</summary>
    protected override void OnFrame()
    {
        base.OnFrame();
        view?.Tell(PnxFormsManager.Instance.Forms.Count == 0 ? trouble : null);
    }

    protected override void OnDestroyed() => Log.Written -= Remember;

    void Remember(LogEntry entry)
    {
        if (entry.Level >= LogLevel.Error)
            trouble ??= entry.Text;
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
