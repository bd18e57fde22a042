namespace Larkon.Client;

/// <summary>The ways into the map scene and out of it.</summary>
static class SceneRoads
{
    /// <summary>The game server has sent all of the player's data.</summary>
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

    /// <summary>Back at the title the player reads why: the message of the connection went with the scene.</summary>
    [OnConnection(ConnectionStep.ServerChangeFailed)]
    static void ServerIsOutOfReach()
    {
        ReturnToTitle();
        MsgSystem.Instance.AddMsgFromServer("SYS_ConnectFail_CheckUpServer", 0, []);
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
