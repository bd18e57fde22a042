namespace Larkon.Client;

/// <summary>
/// Checks every few minutes in the map scene whether the game server still answers, and closes the connection if it has sent
/// nothing after several requests. Also requests the server's time as soon as the machine wakes from sleep.
/// </summary>
public sealed class CSPingGameServer : Component
{
    const double Interval = 300;
    const int AllowedSilence = 3;

    static readonly TimeSpan ShortestSleep = TimeSpan.FromSeconds(5);

    TimeSpan leapt;

    protected override void OnStarted()
    {
        leapt = Game.Current.Time.Leapt;
        CSPlayer.Instance.UnansweredPings = 0;
        // Shows whether the server answers pings at all. Otherwise a stalled connection can't be told from a server that doesn't.
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_PING_GAME_SERVER);
        Run(Ping());
    }

    protected override void OnFrame()
    {
        if ((Game.Current.Time.Leapt - leapt).Duration() < ShortestSleep)
            return;
        leapt = Game.Current.Time.Leapt;
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_PING_GAME_SERVER);
    }

    static IEnumerable<Wait> Ping()
    {
        var (player, received) = (CSPlayer.Instance, 0L);
        yield return Wait.Seconds(Interval);
        while (true)
        {
            yield return Wait.Seconds(Interval);
            // Some servers don't answer pings. As long as they send anything else, they are still there.
            if (CSGameConnector.Instance.Traffic.Received is var now && now != received)
                (received, player.UnansweredPings) = (now, 0);
            CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_PING_GAME_SERVER);
            if (++player.UnansweredPings <= AllowedSilence || GlobalConfig.Instance.IsEditor)
                continue;
            CSGameConnector.Instance.Disconnect();
            ConnectionMessages.Raise("SYS_Connect_CloseServer");
            yield break;
        }
    }
}
