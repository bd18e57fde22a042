using System.Text;

namespace Larkon.Client;

/// <summary>Requests for the chat, its rooms and the list of blocked players.</summary>
public sealed partial class CSGameConnector
{
    const int WhisperLimit = 128;

    /// <summary>Sends a message to a channel, as others will read it.</summary>
    /// <param name="provinceID">The player's province, to which all channels below 100 lead.</param>
    public void SendChatting(string message, long channelID, long provinceID, bool isGMNotice = false)
    {
        var notice = isGMNotice ? 1 : 0;
        RequestWithText(
            channelID switch
            {
                >= 10000 and <= 999999 => new(PacketCommandID.PCOMMANDID_CHC_DUNCHATTING_DUN, channelID, par3: notice),
                >= 1 and <= 99 => new(PacketCommandID.PCOMMANDID_CHC_CHATTING, provinceID, par3: notice),
                998 => new(PacketCommandID.PCOMMANDID_CHC_CHATTING, 1000, -1, notice),
                _ => new(PacketCommandID.PCOMMANDID_CHC_CHATTING, channelID, par3: notice),
            },
            GlobalConfig.Instance.IsTessel ? message : MaskForbiddenWords(message));
    }

    /// <summary>Sends a message to one player. Returns false if it is too long.</summary>
    public bool SendWhisper(string message, string otherName)
    {
        message = MaskForbiddenWords(message);
        if (message.Length > WhisperLimit || otherName.Length > NameLimit)
            return false;
        var body = new COutputBuffer(stackalloc byte[512]);
        body.WriteInt64(2 * otherName.Length);
        body.WriteInt64(2 * message.Length);
        body.WriteArray(Encoding.Unicode.GetBytes(otherName + message));
        return RequestWithData(new(PacketCommandID.PCCOMMAND_CHC_WHISPERCHATTING_BIN), body.Written);
    }

    /// <summary>Opens a room. The data of other players is deleted, as the server sends it again to all in the room.</summary>
    public void RequestMakeChannel_Dun(string name, long dungeonID, long password)
    {
        CSPlayer.Instance.ResetOtherPlayerMainNationInfo();
        RequestWithText(new(PacketCommandID.PCOMMANDID_CG_MAKE_CHANNEL_DUN, dungeonID, password), name);
    }

    /// <inheritdoc cref="RequestMakeChannel_Dun"/>
    public void RequestJoinChannel(long channelID, long password)
    {
        CSPlayer.Instance.ResetOtherPlayerMainNationInfo();
        RequestWithText(new(PacketCommandID.PCOMMANDID_CG_JOIN_CHANNEL_DUN_PAR2, channelID, password), " ");
    }

    public void RequestLeaveChannel(long channelID) =>
        RequestWithText(new(PacketCommandID.PCOMMANDID_CG_LEAVE_CHANNEL_DUN, channelID), " ");

    /// <summary>Opens a channel of the chat with this name. It isn't connected to a room.</summary>
    public void RequestMakeChannel(string name) => RequestWithText(new(PacketCommandID.PCOMMANDID_CH_MAKE_CHANNEL), name);

    public void RequestJoinChannel(string name) =>
        RequestWithText(new(PacketCommandID.PCOMMANDID_CH_JOIN_CHANNEL, CSPlayer.Instance.GetChannelID(name)), name);

    public void RequestLeaveChannel(string name) =>
        RequestWithText(new(PacketCommandID.PCOMMANDID_CH_LEAVE_CHANNEL, CSPlayer.Instance.GetChannelID(name)), name);

    public bool RequestChatBan(string targetName) => RequestAbout(targetName, PacketCommandID.PCCOMMAND_CG_ADD_BANAID_BIN);

    public void RequestDeleteChatBan(long banAID) => Request(PacketCommandID.PCCOMMAND_CG_DELETE_BANAID_PAR1, banAID);

    /// <summary>Sends a game master's action against a player.</summary>
    public bool RequestGMUserAction(string targetName, long option) =>
        RequestAbout(targetName, PacketCommandID.PCCOMMAND_CG_GM_REQUSER_BIN, option);

    /// <summary>Sends a game master's command with up to four numbers.</summary>
    public void RequestCallLS(string message, params ReadOnlySpan<long> list)
    {
        var numbers = list.ToArray();
        SendCommandWithVariableASCIIString(
            new(PacketCommandID.PCCOMMAND_CG_SYSTEM_LUACOMMAND, At(0), At(1), At(2), At(3)), message, VarOwnerType.DataVarValueList, 0);

        long At(int index) => index < numbers.Length ? numbers[index] : Sentinel.NoCell;
    }

    /// <summary>Masks the forbidden words in a player's message. Game masters may use them.</summary>
    static string MaskForbiddenWords(string message) =>
        CSPlayer.Instance.IsGM ? message : CSBanString.Instance.GetFiltedContainingBanChat(message);
}
