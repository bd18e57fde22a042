namespace Larkon.Client;

/// <summary>The effects of the server's messages: at once, or when the player has read them.</summary>
static class ServerMessageEffects
{
    [OnRaised("SYS_LogOut_Banishment")]
    static void EndAllConnections()
    {
        CSGameConnector.Instance.Disconnect();
        CSLoginConnector.Instance.Disconnect();
    }

    [OnRaised("SYS_LogIn_DoubleOut")]
    static void EndGame() => CSGameConnector.Instance.Disconnect();

    [OnRaised("SYS_LogOut_Double")]
    static void EndGameSoon() => KXTimer.ReserveFunctions(0.8, "SYSLogOutDouble");

    /// <summary>Closes the questions about automatic battles when these are over.</summary>
    [OnRaised("NSYS_AUTOBATTLE_COMPLETED"), OnRaised("NSYS_AUTOBATTLE_LOST")]
    static void ForgetQuestionsAboutBattles()
    {
        MsgSystem.Instance.DeleteMsgUI("NSYS_AUTOBATTLE_STOP");
        MsgSystem.Instance.DeleteMsgUI("NSYS_AUTOBATTLE_PROMPT");
    }

    [OnRaised("SYS_Realm_SavedAgain")]
    static void ForgetThatNothingWasSaved() => MsgSystem.Instance.DeleteMsgUI("SYS_Realm_NotSaved");

    [OnRaised("USERLOG_Login")]
    static void SomebodyCame(long account)
    {
        if (account > 0)
            CSPlayer.Instance.GetPlayerInfo(account).NormalData.Update(ENUMLIST._FIN_PC_ISONLINE, 1);
    }

    /// <summary>Ends the other login with this account, or else the program.</summary>
    [DialogAnswer("SYS_LogIn_DoubleIn")]
    static void ForceDisconnectAnotherLogin(DialogAnswer answer)
    {
        if (answer.Clicked != MSGButtonClickType.Select)
        {
            Game.Current.Host.Quit();
            return;
        }
        CSLoginConnector.Instance.SendCommandOne(PacketCommandID.PCOMMANDID_CL_FORCE_DISCONNECT_ANOTHERLOGIN, VarOwnerType.CommandOwnerType, 0);
        MsgSystem.OnMsg("SYS_LogIn_DoubleOut");
    }

    [DialogAnswer("SYS_Server_Mobile")]
    [DialogAnswer("SYS_LogOut_Banishment")]
    static void NobodyMayPlay() => Game.Current.Host.Quit();

    /// <summary>Returns to the player's own server when the server for players of all servers has closed.</summary>
    [DialogAnswer("SYS_CLOSED_SHARESERVER")]
    static void ReturnHome(DialogAnswer answer) => CSPlayer.Instance.ReqChangeGameServer();
}
