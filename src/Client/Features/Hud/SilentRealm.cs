using ZPGUIManager;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client;

/// <summary>
/// Shows a sign when the server has sent nothing for some seconds. Not every packet is answered, so the client sends a ping first.
/// Until the map opens, the client always waits for an answer or for the player's data. Afterwards nothing is shown if the server doesn't answer pings.
/// If the silence lasts, the connection is closed, so that the player can log in again.
/// </summary>
public sealed class SilentRealm : Component
{
    const double SecondsOfSilence = 3;

    /// <summary>Seconds without an answer after which the connection counts as lost. The system may notice that only after many minutes.</summary>
    const double SecondsUntilLost = 60;

    long received;
    long answered;
    double since;
    double waitingSince;
    bool hasAsked;

    static string SignPath => GUIManager.GUIPath("GUI/Utils/5698_WIN_SilentRealm");

    /// <summary>Whether the sign is shown.</summary>
    public bool IsSilent
    {
        get;
        private set
        {
            if (value == field)
                return;
            field = value;
            if (value)
                GUIManager.Instance.AddGUIObject(SignPath);
            else
                GUIManager.Instance.DeleteGUIObject(SignPath);
        }
    }

    protected override void OnFrame()
    {
        CSConnector2 server = CSLoginConnector.Instance.IsLogining ? CSLoginConnector.Instance : CSGameConnector.Instance;
        var (now, traffic) = (Game.Current.Time.Real, server.Traffic);
        if (traffic.Received != received || !server.IsConnected)
        {
            (received, answered, hasAsked) = (traffic.Received, traffic.Sent, false);
            IsSilent = false;
        }
        if (traffic.Sent == answered)
            since = waitingSince = now;
        if (now - since < SecondsOfSilence)
            return;
        if (IsSilent && CSPlayer.Instance.AID != 0 && now - waitingSince > SecondsUntilLost)
            CSGameConnector.Instance.Close();
        since = now;
        IsSilent = hasAsked && (!CSPlayer.Instance.IsMapScene || UnderWay.Instance.AnswersPings);
        if (!hasAsked && CSPlayer.Instance.AID != 0)
            CSGameConnector.Instance.Request(PCCOMMAND_CG_PING_GAME_SERVER);
        hasAsked = true;
    }
}
