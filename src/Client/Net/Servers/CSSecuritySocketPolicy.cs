namespace Larkon.Client;

/// <summary>The way from the list of servers into one of them.</summary>
public sealed class CSSecuritySocketPolicy
{
    Action<bool>? entered;
    double answerDue;

    public static CSSecuritySocketPolicy Instance => Singleton<CSSecuritySocketPolicy>.Instance;

    /// <summary>A server to enter at once after the login, 0 for none.</summary>
    public int QuickLoginServerID { get; set; }

    /// <summary>How many seconds a game server may take to answer.</summary>
    public double AnswerLimit { get; set; } = 20;

    /// <summary>
    /// Connects to a listed server and asks it to let the player in. When that fails, the player has been told why, and
    /// <paramref name="done"/> gets false; when the server has begun to answer, it gets true.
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
                Finish(false); // The player has gone back meanwhile.
            else
                Refuse("SYS_ConnectFail_CloseServer");
        });
    }

    /// <summary>Looks whether the server has answered. Runs every frame.</summary>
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
            Refuse("SYS_ConnectFail_CheckUpServer");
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
