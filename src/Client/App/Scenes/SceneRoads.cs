namespace Larkon.Client;

/// <summary>Enters and leaves the map scene.</summary>
static class SceneRoads
{
    /// <summary>Called when the game server has sent all data of the player.</summary>
    [OnCommand(PacketCommandID.PCCOMMANDID_GC_LOAD)]
    static void DataIsComplete()
    {
        CSSoundController.Instance.InitSoundVolum();
        CSSceneManager.Instance.LoadScene("SCN_MAP");
    }

    [OnConnection(ConnectionStep.ChangingServer)]
    static void ChangeServer()
    {
        AccountState.Clear();
        CSSceneManager.Instance.LoadScene("SCN_Temp");
    }

    /// <summary>Returns to the title and shows the reason there, as the first message disappeared with the scene.</summary>
    [OnConnection(ConnectionStep.ServerChangeFailed)]
    static void ServerIsOutOfReach()
    {
        var isSentAway = MsgSystem.Instance.LastStr_MSGS_ID is "SYS_LogOut_Double" or "SYS_LogOut_Banishment";
        var reason = isSentAway ? MsgSystem.Instance.LastStr_MSGS_ID : "SYS_ConnectFail_CheckUpServer";
        ReturnToTitle();
        MsgSystem.Instance.AddMsgFromServer(reason, 0, []);
    }

    [DialogAnswer("SYS_GAME_LOGOUT")]
    public static void ReturnToTitle()
    {
        if (!GlobalConfig.Instance.IsTolmiPhone)
            HostBridges.Instance.Page?.Call("vantorClose", "The game says hello!");
        CSGameConnector.Instance.Disconnect();
        CSLoginConnector.Instance.Disconnect();
        CSPlayer.Instance.ForgetAccount();
        AccountState.Clear();
        CSSceneManager.Instance.LoadScene("SCN_Title_Extra");
    }

    [DialogAnswer("SYS_LogOut_Double")]
    [DialogAnswer("SYS_LogIn_DoubleOut")]
    [DialogAnswer("SYS_Connect_CloseServer")]
    [DialogAnswer("SYS_LogOut_Disconnect")]
    static void SessionIsOver(DialogAnswer answer) => ReturnToTitle();
}
