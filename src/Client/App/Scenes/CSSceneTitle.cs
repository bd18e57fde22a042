namespace Larkon.Client;

/// <summary>The title: pictures and tips while everything is prepared, then the login.</summary>
public sealed class CSSceneTitle : CSSceneBase
{
    const double PictureSeconds = 4;
    const double ShortestSeconds = 1.2;

    CSLoginView? view;
    double started;

    /// <summary>
    /// The pictures go, the title comes, and with it the window to log in. When there was little to prepare, the first picture
    /// still stays until people have seen what it is.
    /// </summary>
    public void StartLogin()
    {
        StopRoutines(nameof(ChangePictures));
        Run(OpenLogin(), nameof(OpenLogin));
    }

    protected override void OnStarted()
    {
        view = new CSLoginView(Owner);
        view.StartLoading();
        started = Game.Current.Time.Now;
        Run(ChangePictures(), nameof(ChangePictures));
        SceneMusic.PlayTitle();
        ResourceMgr.Instance.Prepare();
        MsgSystem.Instance.CheckMsgSystemQueue(); // It may tell why the player is here again.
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
