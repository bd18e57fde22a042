using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>The channel on which the player talks.</summary>
static class ChosenChannel
{
    static CSPlayer Player => CSPlayer.Instance;

    /// <summary>Switches to a channel. If the player can't use it, returns false, and shows the reason unless <paramref name="isSilent"/>.</summary>
    public static bool SetCheckChatChannel(this CSPlayer player, ChatChannel channel, bool isSilent = false)
    {
        var guild = player.Amount(_FIN_PC_GUILD_ID);
        var id = channel switch
        {
            ChatChannel.WORLD => CSPlayer.WorldChannelID,
            ChatChannel.DUNGEON => player.CurDunChannelID,
            ChatChannel.GUILD => GuildManager.Instance.CheckGuildMemberDutyID(guild, player.AID) ? guild : 0,
            ChatChannel.NATION => player.MyCountryID == GlobalVar.CONST_COUNTRY_Share ? 0 : CSPlayer.WorldChannelID + player.MyCountryID,
            ChatChannel.WHISPER => CSPlayer.WhisperChannelID,
            _ => player.Amount(_FIN_PC_PROVINCEID),
        };
        var refusal = (channel, id) switch
        {
            (ChatChannel.DUNGEON, < 1) => "USERLOG_Dungeon_NoPlace",
            (ChatChannel.GUILD, < 1) => "USERLOG_Guild_Join_No",
            (ChatChannel.NATION, < 1) => "CHATLOG_Country_NoChoice",
            _ => null,
        };
        if (refusal != null)
        {
            if (!isSilent)
                MsgSystem.OnMsg(refusal, player.AID);
            return false;
        }
        player.SetCurChatChannel(channel, id);
        return true;
    }

    [OnConnection(ConnectionStep.ChatJoined)]
    static void JoinWorldChat() => ZPGUIManager.ChatInput.Set_ChatChannel_WORLD();

    /// <summary>Selects the channel for the player's new area or country, if he has moved or changed his country.</summary>
    [OnVarChanged(_FIN_PC_COUNTRY), OnVarChanged(_FIN_PC_PROVINCEID)]
    static void TalkToNewNeighbours()
    {
        if (Player.CurChatChannel is ChatChannel.NATION or ChatChannel.AREA)
            Player.SetCheckChatChannel(Player.CurChatChannel);
    }
}
