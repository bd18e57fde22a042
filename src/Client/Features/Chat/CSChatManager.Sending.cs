using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>What the player says.</summary>
public sealed partial class CSChatManager
{
    const int Whispers = 3900482;
    const int Hears = 3900481;

    readonly CSRequestTimeout flood = new(GlobalVar.CONST_REQTIMEOUT_TERM_CHAT, GlobalVar.CONST_REQTIMEOUT_TIMES_CHAT);

    /// <summary>Whom the player whispers to.</summary>
    public string? WhisperUserName { get; set; }

    static CSPlayer Player => CSPlayer.Instance;

    static CSGameConnector Server => CSGameConnector.Instance;

    /// <summary>Says what the player has typed, or does it if it is a command.</summary>
    /// <returns>False when it was not sent and he may want to keep it.</returns>
    public bool RequestChat(string typed)
    {
        var text = typed.Replace('{', ' ').Replace('}', ' ');
        if (string.IsNullOrWhiteSpace(text))
            return true;
        if (text.StartsWith('/'))
        {
            Obey(text);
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

    /// <summary>The platform has read what the player wants to say.</summary>
    [OnNGWord("Enter_Chating", TellsRefusal = true, IsTalk = true)]
    void Running_Enter_Chating(CheckedText text)
    {
        if (text.IsValid)
            Send(text.Text);
        else
            MsgSystem.OnMsg("CHATLOG_BanChat");
    }

    /// <summary>Whether the player may talk now: nobody has silenced him, and he does not talk too fast.</summary>
    bool IsSendableChatting()
    {
        if (Player.GetPlayerData(0, _FIN_PC_CHATTING_STATE) == 1)
            MsgSystem.OnMsg("USERLOG_Chatting_Block");
        else if (!flood.Check_ReqTime())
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
        // What a name leads to takes room. Where there is none, the name alone will do.
        else if (!Whisper(linked) && !Whisper(message))
        {
            MsgSystem.OnMsg(WhisperUserName is { Length: > 0 } ? "CHATLOG_Whisper_TooLong" : "CHATLOG_Whisper_ToWhom");
            return false;
        }
        links.Clear();
        return true;
    }

    static void SendTo(long channel, string message, bool isNotice = false) =>
        Server.SendChatting(Signed(message), channel, Player.GetPlayerData(0, _FIN_PC_PROVINCEID), isNotice);

    /// <summary>The server does not send a whisper back, so the player's own log has to show it.</summary>
    bool Whisper(string message)
    {
        if (WhisperUserName is not { Length: > 0 } name || !Server.SendWhisper(Signed($"{Text(Whispers)} {message}"), name))
            return false;
        var own = ChatMarkup.Sign(Player.AID, name) + $"{Text(Hears)} {message}";
        Update_Chat(ChatType.NORMAL, ChatChannel.WHISPER, Read(CSBanString.Instance.GetFiltedContainingBanChat(own), ChatChannel.WHISPER));
        return true;
    }

    static string Signed(string message) => ChatMarkup.Sign(Player.AID, CSUsersInfo.Instance.GetPlayerName(Player.AID)) + message;

    static string? Text(long text) => StringManager.Instance.GetString_KR(text);
}
