namespace Larkon.Client;

/// <summary>Told in each frame of the map scene, for features that handle keys.</summary>
sealed record MapFrame;

/// <summary>The scene of the game itself.</summary>
public sealed class CSSceneMap : CSSceneBase
{
    protected override void OnStarted()
    {
        base.OnStarted();
        GlobalConfig.Instance.ReqChangeServerState = false;
        Owner.Add<CSPingGameServer>();
        CSSceneController.Instance.GameStart();
        MapEvents.Begun(0);
        KXTimer.ReserveFunctions(2, "PlayTownBGM");
        // The connection may have ended while the data was loaded. The message about that disappeared with the title.
        if (!CSGameConnector.Instance.IsConnected)
            ConnectionMessages.Raise("SYS_Connect_CloseServer");
    }

    protected override void OnDestroyed() => MapEvents.Left();

    protected override void OnFrame()
    {
        base.OnFrame();
        News.Tell(new MapFrame());
    }
}
