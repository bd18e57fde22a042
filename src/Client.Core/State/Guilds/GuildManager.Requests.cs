/*
 * Turns calls into commands for the server that carry numbers, a text or a password. Nothing here
 * changes the client's guilds; that happens when the server's records, texts and removals arrive.
 * Notices and introductions go through SendText, which drops empty ones, and the requests with a
 * password share SendWithPassword. The result of Server.Request is ignored, so callers don't learn
 * whether a request was sent.
 */
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client;

/// <summary>The requests about guilds. The server checks whether the player is allowed to make them.</summary>
public sealed partial class GuildManager
{
    /// <summary>
    /// The name search, the feuds and the guild houses in this class send through it too.
    /// </summary>
    static CSGameConnector Server => CSGameConnector.Instance;

    /// <summary>Founds a guild. The first letter of the flag's text is sent in front of the name. Without a letter nothing is sent.</summary>
    public void RequestMakeGuild(string guildName, string guildFlag)
    {
        // The check also guards the slice, which would throw on an empty string. With the flag
        // "AB" and the name "Wolves" the text is "AWolves".
        if (guildFlag.Length > 0)
            SendText(PCCOMMAND_CG_REQ_MAKEGUILD_BIN, guildFlag[..1] + guildName);
    }

    public void RequestGuildDetailInfo(long guildID) => Server.Request(PCCOMMAND_CG_REQ_GUILDDETAIL_PAR1, guildID);

    public void RequestGuildMyGuildInfo() => Server.Request(PCCOMMAND_CG_REQ_MYGUILDINFO_PAR0);

    /// <summary>
    /// Goes to RequestWithText directly, so SendText's check for an empty text doesn't apply to the
    /// message.
    /// </summary>
    public void ApplyGuild(long guildID, string applyMessage) => Server.RequestWithText(new(PCCOMMAND_CG_APPLY_GUILD_STR, guildID), applyMessage);

    public void RequestInviteUserToGuild(string playerName) => Server.RequestWithText(new(PCCOMMAND_CG_REQ_INVITEGUILD_STR), playerName);

    public void AckAcceptGuildInvite(long invitorAID) => Server.Request(PCCOMMAND_CG_ACCEPT_INVITEGUILD_PAR1, invitorAID);

    public void AckDenyGuildInvite(long invitorAID) => Server.Request(PCCOMMAND_CG_DENY_INVITEGUILD_PAR1, invitorAID);

    public void AckDenyGuildJoin(long applicantID) => Server.Request(PCCOMMAND_CG_REJECT_GUILD_PAR1, applicantID);

    /// <summary>Leaves the guild, or withdraws an application.</summary>
    public void AckyGuilWithdrawal(long memberID) => Server.Request(PCCOMMAND_CG_WITHDRAW_GUILD_PAR1, memberID);

    /// <summary>
    /// SendText drops an empty notice, so this call can't blank the existing one.
    /// </summary>
    public void RequestUpdateGuildNotice(string notice) => SendText(PCCOMMAND_CG_UPDATE_GLDNOTICE_BIN, notice);

    public void RequestUpdateGuildIntro(string intro) => SendText(PCCOMMAND_CG_UPDATE_GLDINTRO_BIN, intro);

    public void RequestUpdateMyIntroOfGuild(string intro) => SendText(PCCOMMAND_CG_UPDATE_MYGUILD_INTRO_BIN, intro);

    public void RequestUpdateGuildMemberDuty(long memberAID, GuildDuty duty) => Server.Request(PCCOMMAND_CG_UPDATE_GLDMEM_DUTY_PAR2, memberAID, (long)duty);

    public void RequestAttendance() => Server.Request(PCCOMMAND_CG_REQ_ATTENDANCE);

    public void RequestDonateSilver(long silver) => Server.Request(PCCOMMAND_CG_REQ_DONATION_SIL_PAR1, silver);

    public void RequestUpdateGuildFlag(long flagID) => Server.Request(PCCOMMAND_CG_REQ_CHANGE_GLDFLAG_PAR1, flagID);

    public void RequestUpdateGuildFlagName(string flagName) => Server.RequestWithText(new(PCCOMMAND_GC_GLD_CHANGE_FLAGNAME_BIN), flagName, Player.AID);

    /// <summary>
    /// The account id of the chosen member travels in the request's parameter, the password as its
    /// text.
    /// </summary>
    public void RequestDelegateGuildMaster(long memberAID, string password) => SendWithPassword(new(PCCOMMAND_CG_DELEGATE_MASTER_BIN, memberAID), password);

    public void RequestBannedGuildMember(long memberAID, string password) => SendWithPassword(new(PCCOMMAND_CG_BANNED_GUILD_BIN, memberAID), password);

    public void RequestDisbandGuild(string password) => SendWithPassword(new(PCCOMMAND_CG_DISBAND_GUILD_BIN), password);

    /// <summary>
    /// Sends without asking Guild.IsCanLevelUp, so a caller that wants to avoid a pointless request
    /// has to ask it first.
    /// </summary>
    public void ReqGuildLevelUp() => Server.Request(PCCOMMAND_CG_REQ_UPGRADE_GUILDLV_PAR0);

    /// <summary>
    /// Sends the present id and the one to change to: 2003 is sent as 2003 and 2004. This relies on
    /// the next level of a skill having the next higher id.
    /// </summary>
    public void ReqGuildBuilingLevelUp(long buildingID) => Server.Request(PCCOMMAND_CG_REQ_CHANGE_GUILDSKILL_PAR2, buildingID, buildingID + 1);

    public void ActUseGuildSkill(long buildingID) => Server.Request(PCCOMMAND_CG_USE_GUILDSKILL_PAR1, buildingID);

    /// <param name="joinType">1 if everybody who applies is accepted at once.</param>
    public void RequestUpdateGuildJoinType(long joinType)
    {
        // The join type goes ahead as a variable, because the command below carries no number
        // itself. In reverse order the command would leave before its value.
        Server.SendVarOne(VarTypeDef.VTD_LOCALVAR_1, joinType, VarOwnerType.DataVarValueList, 0);
        Server.SendCommandOne(PCCOMMAND_CG_UPDATE_GLD_JOINTYPE_PAR1, VarOwnerType.DataVarValueList, 0);
    }

    public void RequestGWarApply(long command, long memberAID, long role) => Server.Request(PCCOMMAND_CG_GWAR_APPLY_PAR3, command, memberAID, role);

    public void RequestGWarRankList() => Server.Request(PCCOMMAND_CG_GWAR_RANK_PAR0);

    /// <summary>Sends a text. An empty one is not sent.</summary>
    static void SendText(int command, string text)
    {
        if (text.Length > 0)
            Server.RequestWithText(new(command), text);
    }

    /// <summary>Sends a request that can't be undone, with the player's password. The text must not be logged.</summary>
    static void SendWithPassword(in VariableStringPacket_Parameter request, string password) =>
        Server.SendCommandWithVariableASCIIString(request, password, VarOwnerType.DataVarValueList, 0);
}
