namespace Larkon.Client;

/// <summary>The map is there for another frame, in which keys may have been pressed.</summary>
sealed record MapFrame;

/// <summary>The game itself.</summary>
public sealed class CSSceneMap : CSSceneBase
{
    protected override void OnStarted()
    {
        GlobalConfig.Instance.ReqChangeServerState = false;
        Owner.Add<CSPingGameServer>();
        Owner.Add<SilentRealm>();
        CSSceneController.Instance.GameStart();
        MapEvents.Begun(0);
        KXTimer.ReserveFunctions(2, "PlayTownBGM");
        // The line may have ended while the lord's data came in. What was said of that has gone with the title.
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
