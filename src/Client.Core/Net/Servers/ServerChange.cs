namespace Larkon.Client;

/// <summary>
/// Moves the player to another game server: the client asks, the server agrees, the connection
/// is closed, and a new one is opened from an empty scene. Each step has a time limit.
/// </summary>
public sealed class ServerChange
{
    enum State { None, Asked, Granted, Left }

    const double AnswerLimit = 15;

    State state;
    double due;

    public static ServerChange Instance => Singleton<ServerChange>.Instance;

    /// <summary>The server where all players meet, or from there the player's own one.</summary>
    public static long TargetServerID
    {
        get
        {
            var share = CSGlobalGameServerInfo.Instance.GetShareGameServerID();
            return share == GlobalConfig.Instance.CurGameServerID ? GlobalConfig.Instance.OriginGameServerID : share;
        }
    }

    /// <summary>Asks the server for the change, unless one is running.</summary>
    internal void Request()
    {
        var config = GlobalConfig.Instance;
        if (config.ReqChangeServerState)
            return;
        config.ReqChangeServerState = true;
        Enter(State.Asked, AnswerLimit);
        CSGameConnector.Instance.SendSerialized(PacketCommandID.PCCOMMAND_CG_REQ_CHANGE_SERVER_VAR1, TargetServerID);
    }

    /// <summary>Called when the server has agreed. The connection stays open for a moment, for data that is still arriving.</summary>
    [OnSerialized(PacketCommandID.PCCOMMAND_GC_ACK_REQ_CHANGE_SERVER_VAR1)]
    void Granted()
    {
        if (state == State.Asked)
            Enter(State.Granted, 0.1);
    }

    /// <summary>Called when the game connection has ended. Returns true if that was part of the change.</summary>
    internal bool TakeDisconnect()
    {
        if (state != State.Granted)
        {
            Abandon();
            return false;
        }
        PacketRouter.Instance.OnStep(ConnectionStep.ChangingServer);
        Enter(State.Left, 0.5);
        return true;
    }

    /// <summary>Begins the next step in time. Called in each frame.</summary>
    internal void Check()
    {
        if (state == State.None || Game.Current.Time.Real < due)
            return;
        switch (state)
        {
            case State.Asked:
                Abandon();
                ConnectionMessages.Raise("SYS_ConnectFail_CloseServer");
                break;
            case State.Granted:
                CSGameConnector.Instance.Close();
                break;
            case State.Left:
                state = State.None;
                CSSecuritySocketPolicy.Instance.ConnectGameServer(TargetServerID, connected =>
                {
                    if (connected)
                        return;
                    Abandon();
                    PacketRouter.Instance.OnStep(ConnectionStep.ServerChangeFailed);
                });
                break;
        }
    }

    /// <summary>Cancels the change, because it failed or the client has closed the connection.</summary>
    internal void Abandon()
    {
        state = State.None;
        GlobalConfig.Instance.ReqChangeServerState = false;
    }

    void Enter(State next, double seconds) => (state, due) = (next, Game.Current.Time.Real + seconds);
}
