using ZPGUIManager;
using static Larkon.Client.AccountUserGrade;

namespace Larkon.Client;

/// <summary>Shows what other players say.</summary>
public sealed partial class CSChatManager
{
    /// <summary>The channel id of lines that the server itself writes, in ASCII.</summary>
    const long ServerChannelID = -1;

    /// <summary>Part of the line that some servers write to a guild when a member logs in. It needs no answer.</summary>
    const string LoginNotice = "님이 접속하셨습니다.";

    /// <summary>The name of the last player who has whispered, for an answer; null if there is none.</summary>
    public string? ReplyWhisperUserName { get; private set; }

    [OnText(PacketCommandID.PCCOMMAND_GC_GMNOTICE_BIN)]
    void OnReceiveNotice(Packet packet) =>
        Update_Chat(ChatType.NORMAL, ChatChannel.GM, ChatMarkup.Read(packet.UnicodeText, ChannelLook.Of(ChatChannel.GM).Code), UserGrade_Special);

    [OnText(PacketCommandID.PCOMMANDID_CHC_CHATTING)]
    void OnReceiveChat(Packet packet)
    {
        var (channelID, sender, userType) = (packet.Param.par1, packet.Param.par2, packet.Param.par3);
        if (CSPlayer.Instance.IsHavingChatBanID(sender, userType))
            return;
        if (channelID == ServerChannelID)
        {
            ChatLog(packet.AsciiText);
            return;
        }
        var (channel, where) = (ConverChatChannelToID(channelID), "");
        if (channel == ChatChannel.WHISPER)
        {
            ReplyWhisperUserName = CSUsersInfo.Instance.GetPlayerName(sender) is { Length: > 0 } known ? known : ChatMarkup.SignerOf(packet.UnicodeText);
            ChatOutput.IsWhisperAlarm = true;
        }
        else if (userType == 1)
        {
            // A game master's lines are in all views, so they contain the name of his channel.
            where = channel == ChatChannel.WORLD ? "" : $"[{ChannelLook.Of(channel).Name}] ";
            channel = ChatChannel.GM;
        }
        Update_Chat(channel == ChatChannel.GUILD ? ChatType.GUILD : ChatType.NORMAL, channel,
            where + Read(packet.UnicodeText, channel), (AccountUserGrade)packet.Param.par4);
        if (sender == CSPlayer.Instance.AID)
            return;
        if (channel == ChatChannel.GUILD && !packet.UnicodeText.Contains(LoginNotice, StringComparison.Ordinal))
            ChatOutput.IsGuildAlarm = true;
        else if (ConverChatChannelToID(channelID) == ChatChannel.DUNGEON)
            ChatOutput.Instance.CallPlayer();
    }

    /// <summary>
    /// Converts a received line to markup. The name has the channel's colour, and the text the usual one unless everybody has to notice it. A whisper needs no
    /// colon after the name, because its text begins with "whispers:".
    /// </summary>
    static string Read(string sent, ChatChannel channel) =>
        ChatMarkup.Read(sent, channel is ChatChannel.GM or ChatChannel.DEFAULT ? ChannelLook.Of(channel).Code : "{C ?}", channel == ChatChannel.WHISPER ? "" : ":");
}
