using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>Sends what the player says.</summary>
public sealed partial class CSChatManager
{
    const int WhispersText = 3900482;
    const int HearsText = 3900481;

    readonly CSRequestTimeout rateLimit = new(GlobalVar.CONST_REQTIMEOUT_TERM_CHAT, GlobalVar.CONST_REQTIMEOUT_TIMES_CHAT);

    /// <summary>The name of the player who gets the whispers; null if none is chosen.</summary>
    public string? WhisperUserName { get; set; }

    static CSPlayer Player => CSPlayer.Instance;

    static CSGameConnector Server => CSGameConnector.Instance;

    /// <summary>Sends a typed text, or carries it out if it is a command.</summary>
    /// <returns>False if the text wasn't sent and should stay in the field.</returns>
    public bool RequestChat(string typed)
    {
        var text = typed.Replace('{', ' ').Replace('}', ' ');
        if (string.IsNullOrWhiteSpace(text))
            return true;
        if (text.StartsWith('/'))
        {
            Execute(text);
            return true;
        }
        if (text.Contains("/lua", StringComparison.Ordinal))
            return true;
        if (!IsSendableChatting())
            return false;
        if (!GlobalConfig.Instance.IsTessel)
            return Send(text);
        Tessel.Instance.getNGWord("Enter_Chating", text);
        return true;
    }

    /// <summary>Sends the text after the platform has checked it.</summary>
    [OnNGWord("Enter_Chating", TellsRefusal = true, IsTalk = true)]
    void Running_Enter_Chating(CheckedText text)
    {
        if (text.IsValid)
            Send(text.Text);
        else
            MsgSystem.OnMsg("CHATLOG_BanChat");
    }

    /// <summary>Whether the player can talk now: he isn't silenced, and he doesn't send too fast.</summary>
    bool IsSendableChatting()
    {
        if (Player.Amount(_FIN_PC_CHATTING_STATE) == 1)
            MsgSystem.OnMsg("USERLOG_Chatting_Block");
        else if (!rateLimit.Check_ReqTime())
            MsgSystem.OnMsg("USERLOG_Chatting_Restraint");
        else
            return true;
        return false;
    }

    bool Send(string message)
    {
        var linked = WithLinks(message);
        if (Player.CurChatChannel != ChatChannel.WHISPER)
            SendTo(Player.CurChatChannelID, $" {linked}");
        // Links make the text longer. If it is too long with them, it is sent with the plain names.
        else if (!Whisper(linked) && !Whisper(message))
        {
            MsgSystem.OnMsg(WhisperUserName is { Length: > 0 } ? "CHATLOG_Whisper_TooLong" : "CHATLOG_Whisper_ToWhom");
            return false;
        }
        links.Clear();
        return true;
    }

    static void SendTo(long channel, string message, bool isNotice = false) =>
        Server.SendChatting(Signed(message), channel, Player.Amount(_FIN_PC_PROVINCEID), isNotice);

    /// <summary>Sends a whisper. The server doesn't send it back, so the player's own line is added here.</summary>
    bool Whisper(string message)
    {
        if (WhisperUserName is not { Length: > 0 } name || !Server.SendWhisper(Signed($"{Text(WhispersText)} {message}"), name))
            return false;
        var own = ChatMarkup.Sign(Player.AID, name) + $"{Text(HearsText)} {message}";
        Update_Chat(ChatType.NORMAL, ChatChannel.WHISPER, Read(CSBanString.Instance.GetFiltedContainingBanChat(own), ChatChannel.WHISPER));
        return true;
    }

    static string Signed(string message) => ChatMarkup.Sign(Player.AID, CSUsersInfo.Instance.GetPlayerName(Player.AID)) + message;

    static string? Text(long text) => StringManager.Instance.GetString_KR(text);
}
