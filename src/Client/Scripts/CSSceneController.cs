using ZPGUIManager;

namespace Larkon.Client;

/// <summary>Decides where the game begins: at home, or for a new lord with three boats in the harbour.</summary>
public sealed class CSSceneController
{
    const long FirstGreeting = 3900021;
    const int Greetings = 4;

    /// <summary>The second boat of the first front. Who has beaten its crew has seen the opening.</summary>
    const long SecondBoat = 2;

    public static CSSceneController Instance => Singleton<CSSceneController>.Instance;

    /// <summary>How far a new lord has come; 0 until his first front is won.</summary>
    public long GetPhaseNumber() => CSPlayer.Instance.GetPlayerData(0, ENUMLIST._FIN_PC_TPHASE);

    /// <summary>Whether the boats are still in the harbour.</summary>
    public bool IsFirstGame => GetPhaseNumber() == 0;

    public void GameStart()
    {
        if (IsFirstGame && !HasWonSecondBoat())
        {
            BeginFirstGame();
            return;
        }
        CSBackGroundViewController.Instance.ChangeState(IsFirstGame ? BGMapState.BGMapS_Scenario : BGMapState.BGMapS_MYCity);
        KXTimer.ReserveFunctions(1, "ClientLoadingComplete");
    }

    static bool HasWonSecondBoat()
    {
        var front = CSVDataParser.Instance.GetCSVIntData("TroopsPosition", "TPOS_NAT", SecondBoat);
        return CSPlayer.Instance.GetPlayerInfo(0).IsClearTroopsPos(front, SecondBoat);
    }

    static void BeginFirstGame()
    {
        if (CSPlayer.Instance.IsCreatedCharacter)
            CSGameConnector.Instance.RequestChangeNotice(StringManager.Instance.GetString_KR(FirstGreeting + Random.Shared.Next(Greetings)) ?? "Welcome^^");
        CSCameraManager.Instance.MainCamera_FadeIn(Color.White);
        KXTimer.ReserveFunctions(2, "CallTPhase_0");
    }

    [DelayedCall("CallTPhase_0")]
    static void CallTPhase_0()
    {
        CSBackGroundViewController.Instance.ChangeState(BGMapState.BGMapS_Scenario, isMakeHUD: false);
        CSEventController.Instance.OpenESS("TPhase_0");
        KXTimer.ReserveFunctions(1, "ClientLoadingComplete");
    }

    [DelayedCall("CallTPhase_1")]
    static void CallTPhase_1() => CSEventController.Instance.OpenESS("TPhase_1");

    [DelayedCall("CallTPhase_2")]
    static void CallTPhase_2()
    {
        CSBattleObjectMgr.Instance.IsDeputyWinForTutorial = false;
        CSEventController.Instance.OpenESS("TPhase_2");
    }
}
