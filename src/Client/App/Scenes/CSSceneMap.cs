namespace Larkon.Client;

/// <summary>The game itself.</summary>
public sealed class CSSceneMap : CSSceneBase
{
    protected override void OnStarted()
    {
        GlobalConfig.Instance.ReqChangeServerState = false;
        Owner.Add<CSPingGameServer>();
        PlayerCalls.Do(PlayerCall.ChangeMapState, (long)BGMapState.BGMapS_MYCity, 1);
        PlayerCalls.Do(PlayerCall.OpenGameMasterTools);
        PlayerCalls.Do(PlayerCall.OpenChat);
        KXTimer.ReserveFunctions(2, "PlayTownBGM");
        KXTimer.ReserveFunctions(1, "ClientLoadingComplete");
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        PlayerCalls.Do(PlayerCall.CheckInputKey);
    }
}
