namespace Larkon.Client;

/// <summary>The title: pictures and tips while everything is prepared, then the login.</summary>
public sealed class CSSceneTitle : CSSceneBase
{
    const double PictureSeconds = 4;

    CSLoginView? view;

    /// <summary>The pictures go, the title comes, and with it the window to log in.</summary>
    public void StartLogin()
    {
        StopPictures();
        view?.StartLogin();
    }

    protected override void OnStarted()
    {
        view = new CSLoginView(Owner);
        view.StartLoading();
        Run(ChangePictures(), nameof(ChangePictures));
        SceneMusic.PlayTitle();
        ResourceMgr.Instance.Prepare();
    }

    void StopPictures() => StopRoutines(nameof(ChangePictures));

    IEnumerable<Wait> ChangePictures()
    {
        while (true)
        {
            yield return Wait.Seconds(PictureSeconds);
            view!.ShowNext();
        }
    }
}
