namespace Larkon.Client;

/// <summary>What follows when the player has read that a server is closed, to everybody or to him.</summary>
static class ServerAnswers
{
    [DialogAnswer("SYS_Server_Mobile")]
    [DialogAnswer("SYS_LogOut_Banishment")]
    static void NobodyMayPlay() => Game.Current.Host.Quit();

    /// <summary>Where players of all servers meet, nobody can stay for the night.</summary>
    [DialogAnswer("SYS_CLOSED_SHARESERVER")]
    static void ReturnHome(DialogAnswer answer) => CSPlayer.Instance.ReqChangeGameServer();
}
