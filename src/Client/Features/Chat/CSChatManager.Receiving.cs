using ZPGUIManager;
using static Larkon.Client.AccountUserGrade;

namespace Larkon.Client;

/// <summary>What others say.</summary>
public sealed partial class CSChatManager
{
    /// <summary>The channel of lines that the server itself writes, in plain letters.</summary>
    const long ServerChannelID = -1;

    /// <summary>Who has whispered last, for an answer.</summary>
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
            // He is seen everywhere, so it is told to whom he talks.
            where = channel == ChatChannel.WORLD ? "" : $"[{ChannelLook.Of(channel).Name}] ";
            channel = ChatChannel.GM;
        }
        Update_Chat(channel == ChatChannel.GUILD ? ChatType.GUILD : ChatType.NORMAL, channel,
            where + Read(packet.UnicodeText, channel), (AccountUserGrade)packet.Param.par4);
        if (sender == CSPlayer.Instance.AID)
            return;
        if (channel == ChatChannel.GUILD)
            ChatOutput.IsGuildAlarm = true;
        else if (ConverChatChannelToID(channelID) == ChatChannel.DUNGEON)
            ChatOutput.Instance.CallPlayer();
    }

    /// <summary>
    /// The name has the channel's colour, and the words the usual one, but for what everybody has to notice. Whispers say themselves that the name speaks.
    /// </summary>
    static string Read(string sent, ChatChannel channel) =>
        ChatMarkup.Read(sent, channel is ChatChannel.GM or ChatChannel.DEFAULT ? ChannelLook.Of(channel).Code : "{C ?}", channel == ChatChannel.WHISPER ? "" : ":");
}
