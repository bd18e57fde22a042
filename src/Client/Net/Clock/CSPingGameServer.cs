namespace Larkon.Client;

/// <summary>
/// Asks the game server now and then whether it is still there. It stands in the map scene. When several questions in a row get
/// no answer, the connection is given up.
/// </summary>
public sealed class CSPingGameServer : Component
{
    const double Interval = 300;
    const int AllowedSilence = 3;

    protected override void OnStarted()
    {
        CSPlayer.Instance.UnansweredPings = 0;
        Run(Ping());
    }

    static IEnumerable<Wait> Ping()
    {
        var player = CSPlayer.Instance;
        yield return Wait.Seconds(Interval);
        while (true)
        {
            yield return Wait.Seconds(Interval);
            CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_PING_GAME_SERVER);
            if (++player.UnansweredPings <= AllowedSilence || GlobalConfig.Instance.IsEditor)
                continue;
            CSGameConnector.Instance.Disconnect();
            ConnectionMessages.Raise("SYS_Connect_CloseServer");
            yield break;
        }
    }
}
