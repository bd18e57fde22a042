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
    }

    protected override void OnDestroyed() => MapEvents.Left();

    protected override void OnFrame()
    {
        base.OnFrame();
        News.Tell(new MapFrame());
    }
}
