namespace Larkon.Client;

/// <summary>Connects to a game server from the list.</summary>
public sealed class CSSecuritySocketPolicy
{
    Action<bool>? entered;
    double answerDue;

    public static CSSecuritySocketPolicy Instance => Singleton<CSSecuritySocketPolicy>.Instance;

    /// <summary>The server to enter right after the login; 0 for none.</summary>
    public int QuickLoginServerID { get; set; }

    /// <summary>The seconds in which a game server has to answer.</summary>
    public double AnswerLimit { get; set; } = 20;

    /// <summary>
    /// Connects to a server and asks to enter it. <paramref name="done"/> gets true when the server
    /// begins to answer. It gets false if that fails; the player has already got a message then.
    /// </summary>
    public void ConnectGameServer(long serverID, Action<bool>? done = null)
    {
        Finish(false);
        entered = done ?? (_ => { });
        if (CSGlobalGameServerInfo.Instance.FindServerData(serverID) is not { } server
            || (server.ServerFlag == GameServerData.OnlyForGM && !CSPlayer.IsGMAtLogin))
        {
            Refuse("SYS_ConnectFail_CheckUpServer");
            return;
        }
        answerDue = double.MaxValue;
        CSGameConnector.Instance.DisableAlert = false;
        CSGameConnector.Instance.Connect(server.Host, server.ServerPort, connected =>
        {
            if (connected)
                Enter(server);
            else if (CSGameConnector.Instance.DisableAlert)
                Finish(false); // The player has returned to the list in the meantime.
            else
                Refuse("SYS_ConnectFail_CloseServer");
        });
    }

    /// <summary>Checks in each frame whether the server has answered.</summary>
    internal void Check()
    {
        var game = CSGameConnector.Instance;
        if (entered == null || game.IsConnecting)
            return;
        if (!game.IsConnected)
        {
            Finish(false);
        }
        else if (game.Traffic.Received > 0)
        {
            Finish(true);
        }
        else if (Game.Current.Time.Real > answerDue)
        {
            game.Disconnect();
            Refuse("SYS_ConnectFail_CloseServer");
        }
    }

    void Enter(GameServerData server)
    {
        var config = GlobalConfig.Instance;
        config.CurGameServerID = server.ServerID;
        config.CurGameServerName = server.ServerName;
        if (server.ServerID != CSGlobalGameServerInfo.Instance.GetShareGameServerID())
            config.OriginGameServerID = server.ServerID;
        CSGameConnector.Instance.RequestLoginToGameServer(config.OriginGameServerID);
        answerDue = Game.Current.Time.Real + AnswerLimit;
    }

    void Refuse(string message)
    {
        ConnectionMessages.Raise(message);
        Finish(false);
    }

    void Finish(bool succeeded)
    {
        var done = entered;
        entered = null;
        done?.Invoke(succeeded);
    }
}
