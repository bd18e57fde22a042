namespace Larkon.Client;

/// <summary>The game itself.</summary>
public sealed class CSSceneMap : CSSceneBase
{
    protected override void OnStarted()
    {
        GlobalConfig.Instance.ReqChangeServerState = false;
        Owner.Add<CSPingGameServer>();
        PlayerCalls.Do(PlayerCall.ChangeMapState, (long)BGMapState.BGMapS_MYCity, 1);
        MapEvents.Begun(0);
        KXTimer.ReserveFunctions(2, "PlayTownBGM");
        KXTimer.ReserveFunctions(1, "ClientLoadingComplete");
    }

    protected override void OnDestroyed() => MapEvents.Left();

    protected override void OnFrame()
    {
        base.OnFrame();
        PlayerCalls.Do(PlayerCall.CheckInputKey);
    }
}
