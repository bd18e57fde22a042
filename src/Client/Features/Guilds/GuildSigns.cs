using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>What the guild shows outside of its window: the mark on its button, its tab of the chat, and what happens when members leave.</summary>
sealed class GuildSigns : WindowCode<GuildSigns>
{
    /// <summary>Whether an applicant waits for the player's answer, or the player could join a guild himself.</summary>
    bool IsGuildApplicant { get; set => HudAlarms.LightSign(ref field, value, "5116_WIN_Guild"); }

    /// <summary>Whether the player has something to do in the guild's window, and can already open it.</summary>
    public bool WaitsInGuild => IsGuildApplicant && HudLevels.IsUnlocked("5116_WIN_Guild");

    [OnRecordChanged(_FIN_GMEM_AID)]
    [OnVarChanged(_FIN_GMEM_DUTY), OnVarChanged(_FIN_PC_GUILD_ID), OnVarChanged(_FIN_PC_COUNTRY)]
    [OnMapBegun(Order = 2)]
    void CheckIsGuildApplicant() => IsGuildApplicant =
        Guilds.GetMyGuild()?.GetApplicantCount(Player.AID, out var count) == true && count > 0
        || (!Guilds.IsGuildJoin() && Player.Amount(_FIN_PC_COUNTRY) > 0);

    void Onxxx_5116_BOX_GuildApplicant(PnxAniBox sign) => WindowLook.PlayWhile(sign, WaitsInGuild);

    /// <summary>The text of the guild's tab in the chat, with the number of members who are online.</summary>
    static string? Onxxx_5101_TAB_Guild() =>
        ChannelLook.Of(ChatChannel.GUILD).Name + (Guilds.GetMyGuild()?.GetOnlineMemberCount() is > 0 and var here ? $"({here})" : "");

    [OnRaised("USERLOG_Login", Order = 1)]
    [OnRecordChanged(_FIN_GMEM_AID), OnVarChanged(_FIN_GMEM_DUTY), OnVarChanged(_FIN_PC_GUILD_ID), OnVarChanged(_FIN_PC_ISONLINE)]
    [OnMapBegun(Order = 2)]
    static void CountMembersInChat() => UpdateControlSpecial(ChatOutput.Path, "5101_TAB_Guild");

    [OnSerialized(PacketCommandID.PCCOMMAND_GC_GUILD_MEMBER_LOGOUT_PAR1)]
    static void MemberLeft(long account)
    {
        Player.GetPlayerInfo(account).NormalData.Update(_FIN_PC_ISONLINE, 0);
        CountMembersInChat();
    }

    /// <summary>Selects the world channel when the player has left his guild, because he can't write in its channel any more.</summary>
    [OnCommand(PacketCommandID.PCCOMMAND_GC_WITHDRAW_GUILD_PAR1, Order = 1)]
    static void TalkToWorld(long account)
    {
        if (Player.IsMe(account))
            ChatInput.Set_ChatChannel_WORLD();
    }

    /// <summary>Selects the world channel if the player was writing in the channel of a guild that is dissolved.</summary>
    [OnCommand(PacketCommandID.PCCOMMAND_GC_DELETED_GUILD_PAR1, Order = 1)]
    static void TalkToWorldAgain(long guild)
    {
        if (Player.CurChatChannelID == guild)
            ChatInput.Set_ChatChannel_WORLD();
    }

    /// <summary>Leaves the guilds' maps when the player no longer belongs to a guild.</summary>
    [OnRaised("USERLOG_Guild_Disband"), OnRaised("USERLOG_Guild_Withdraw"), OnRaised("USERLOG_Guild_Banned")]
    static void LeaveGuildMaps(long account)
    {
        if (Player.IsMe(account))
            CSBackGroundViewController.Instance.CheckGuildRelated();
    }

    [OnRaised("TEXTBOX_Guild_Banned")]
    static void LeaveGuildMaps() => CSBackGroundViewController.Instance.CheckGuildRelated();
}
