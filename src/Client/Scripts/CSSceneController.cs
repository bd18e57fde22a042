using ZPGUIManager;

namespace Larkon.Client;

/// <summary>Chooses the first map of the game: the player's own city, or for new players the harbour with three boats to fight.</summary>
public sealed class CSSceneController
{
    const long FirstGreeting = 3900021;
    const int Greetings = 4;

    public static CSSceneController Instance => Singleton<CSSceneController>.Instance;

    /// <summary>The progress of a new player; 0 until the first front is won.</summary>
    public long GetPhaseNumber() => CSPlayer.Instance.GetPlayerData(0, ENUMLIST._FIN_PC_TPHASE);

    /// <summary>Whether the player still has to win the first front.</summary>
    public bool IsFirstGame => GetPhaseNumber() == 0;

    public void GameStart()
    {
        if (IsFirstGame && !FirstBattles.HasWon)
        {
            BeginFirstGame();
            return;
        }
        Show(IsFirstGame ? BGMapState.BGMapS_Scenario : BGMapState.BGMapS_MYCity, isMakeHUD: true);
        KXTimer.ReserveFunctions(1, "ClientLoadingComplete");
    }

    static void BeginFirstGame()
    {
        if (CSPlayer.Instance.IsCreatedCharacter)
            CSGameConnector.Instance.RequestChangeNotice(StringManager.Instance.GetString_KR(FirstGreeting + Game.Current.Random.Next(Greetings)) ?? "Welcome^^");
        // The map has to be visible when the view fades in.
        ShowHarbour();
        CSCameraManager.Instance.MainCamera_FadeIn(Color.Black);
        KXTimer.ReserveFunctions(2, "CallTPhase_0");
    }

    static void ShowHarbour() => Show(BGMapState.BGMapS_Scenario, isMakeHUD: false);

    /// <summary>Shows a map, unless a battle has begun in the meantime. It returns to the map by itself.</summary>
    static void Show(BGMapState map, bool isMakeHUD)
    {
        if (!CSPlayer.Instance.IsSpecialState)
            CSBackGroundViewController.Instance.ChangeState(map, isMakeHUD);
    }

    [DelayedCall("CallTPhase_0")]
    static void CallTPhase_0()
    {
        if (MsgSystem.Instance.IsMSGDialogOpend)
        {
            KXTimer.ReserveFunctions(0.5, "CallTPhase_0");
            return;
        }
        if (CSPlayer.Instance.CurBGMapState != BGMapState.BGMapS_Scenario)
            ShowHarbour();
        HudMenu.Instance.InitHUDMenu();
        CSEventController.Instance.OpenESS("TPhase_0");
        KXTimer.ReserveFunctions(1, "ClientLoadingComplete");
    }

    [DelayedCall("CallTPhase_1")]
    static void CallTPhase_1() => KXTimer.ReserveFunctions(0, "CallESS", ("ESSName", "TPhase_1"));

    [DelayedCall("CallTPhase_2")]
    static void CallTPhase_2()
    {
        CSBattleObjectMgr.Instance.IsDeputyWinForTutorial = false;
        KXTimer.ReserveFunctions(0, "CallESS", ("ESSName", "TPhase_2"));
    }
}
