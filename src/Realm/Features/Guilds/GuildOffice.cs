/*
 * Handles the requests by which a guild is run: duties, succession, expulsion, dissolution, the
 * way of joining and the flag. Each handler first checks the sender's rank with GuildIf, directly
 * or through Subordinate, and drops the request silently if it doesn't fit. Handing over,
 * banishing and dissolving also go through IsProven, which compares the bytes sent with a password
 * from the settings. The changes themselves are made by Guild, or by GuildGate for applicants.
 */
using System.Text;
using System.Text.Json.Nodes;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GuildRules;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>Decisions of the master and the deputies. Those that can't be undone need a password.</summary>
sealed class GuildOffice(World world)
{
    const string Settings = "Configuration/Settings.json";

    /// <summary>From the settings that clients use too.</summary>
    readonly Lazy<string> password = new(() => (string?)JsonNode.Parse(File.ReadAllText(Path.Combine(world.Options.Content, Settings)))?["GuildPassword"] ?? "");

    /// <summary>Gives a member a duty. An applicant is accepted by that, which deputies can do too.</summary>
    [Request(PCCOMMAND_CG_UPDATE_GLDMEM_DUTY_PAR2)]
    static void Appoint(Player lord, long account, long duty)
    {
        // Everybody includes applicants, so that one request can both accept and promote.
        if (lord.GuildIf(IsOfficer) is not { } guild || guild.Everybody().FirstOrDefault(one => one.Id == account) is not { } member)
            return;
        // For an applicant the requested duty is ignored; he is only let in, if there is room.
        if (!IsMember(guild.DutyOf(member)))
            GuildGate.Accept(guild, lord, member);
        else if (guild.Master == lord && member != lord && duty is > (long)GuildDuty.GuildDuty_Master and <= (long)GuildDuty.GuildDuty_Commoner)
            guild.Appoint(member, duty);
    }

    /// <summary>
    /// The member is looked up before the password is checked, so a wrong password is reported only
    /// if the member exists. Subordinate has already found the guild, hence the "!" after Guild.
    /// </summary>
    [Request(PCCOMMAND_CG_DELEGATE_MASTER_BIN)]
    void HandOver(Player lord, long account, byte[] words)
    {
        if (Subordinate(lord, account) is { } member && IsProven(lord, words))
            lord.Guild!.HandOver(member);
    }

    [Request(PCCOMMAND_CG_BANNED_GUILD_BIN)]
    void Banish(Player lord, long account, byte[] words)
    {
        if (Subordinate(lord, account) is not { } member || !IsProven(lord, words))
            return;
        // Fetched before LetGo, because the letter and the message to the guild still need it
        // afterwards.
        var guild = lord.Guild!;
        guild.LetGo(member);
        member.Write("TEXTBOX_Guild_Banned", guild.Id);
        guild.Audience.Message("USERLOG_Guild_Banned", member.Id);
    }

    [Request(PCCOMMAND_CG_DISBAND_GUILD_BIN)]
    void Dissolve(Player lord, byte[] words)
    {
        if (lord.GuildIf(IsMaster) is not { } guild)
            return;
        // The master has to be the last one left, as in GuildGate.Withdraw. This is checked before
        // the password, so he learns of it whatever he typed.
        if (guild.Lords().Count() > 1)
        {
            lord.Message("GDSYS_NOT_ALONE");
            return;
        }
        if (!IsProven(lord, words))
            return;
        guild.End();
        lord.Message("USERLOG_Guild_Disband", lord.Id);
    }

    /// <summary>Sets whether applicants are accepted automatically.</summary>
    [Request(PCCOMMAND_CG_UPDATE_GLD_JOINTYPE_PAR1)]
    static void ChangeDoor(Player lord, long joinType) => lord.GuildIf(IsMaster)?[_FIN_GLD_JOINTYPE] = joinType == 1 ? 1 : 0;

    [Request(PCCOMMAND_CG_REQ_CHANGE_GLDFLAG_PAR1)]
    void RaiseFlag(Player lord, long flag)
    {
        // A flag without a row in the table is ignored without a message, so the lookups below
        // always have a row.
        if (lord.GuildIf(IsMaster) is not { } guild || !world.Rows("GuildFlag").Contains(flag))
            return;
        // Level and points are only conditions here; no points are subtracted.
        if (MayRaise(world.Tables, flag, guild[_FIN_GLD_LEVEL], guild[_FIN_GLD_CURSCORE]))
            guild[_FIN_GLD_FLAG_ID] = flag;
        else
            lord.Message("GDSYS_FLAG_NEEDS", world.Cell("GuildFlag", "GFG_BUY_LV", flag), world.Cell("GuildFlag", "GFG_REQ_GPOINT", flag));
    }

    /// <summary>Another member of the guild whose master the player is; otherwise null.</summary>
    static Player? Subordinate(Player lord, long account)
    {
        // The player himself is excluded, so a master can't banish himself or hand over to
        // himself.
        if (account == lord.Id || lord.GuildIf(IsMaster) is not { } guild)
            return null;
        // Searches Lords and not Everybody, so an id that isn't found there gets the message that
        // the member has left.
        var member = guild.Lords().FirstOrDefault(one => one.Id == account);
        if (member is null)
            lord.Message("GDSYS_MEMBER_LEFT");
        return member;
    }

    bool IsProven(Player lord, byte[] words)
    {
        // The settings are read at the first check and the value is kept, so later changes to the
        // file don't affect this object.
        if (Encoding.ASCII.GetString(words) == password.Value)
            return true;
        lord.Message("GDSYS_WRONG_PASSWORD");
        return false;
    }
}
