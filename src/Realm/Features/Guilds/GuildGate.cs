using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>Joining and leaving a guild: applications and invitations.</summary>
sealed class GuildGate(World world)
{
    /// <summary>Invitations without an answer, by officer and player, with the guild.</summary>
    readonly Dictionary<(long Officer, long Lord), Guild> invitations = [];

    /// <summary>The time before a guild can invite a player again who has declined. He can still apply.</summary>
    static readonly TimeSpan PauseAfterRefusal = TimeSpan.FromHours(1);

    /// <summary>The times from which guilds can invite players again who have declined.</summary>
    readonly Dictionary<(long Guild, long Lord), DateTime> declined = [];

    [Request(PCCOMMAND_CG_APPLY_GUILD_STR)]
    void Apply(Player lord, long id, string greeting)
    {
        if (lord[_FIN_PC_GUILD_ID] != 0)
            return;
        if (!world.State.Guilds.TryGetValue(id, out var guild))
            lord.Message("GDSYS_GONE");
        else if (guild.HasRoom)
            guild.Apply(lord, GuildWords.Fitting(greeting, GuildRules.LongestGreeting));
        else
            lord.Message("GDSYS_FULL");
    }

    /// <summary>Accepts an applicant, if the guild has room.</summary>
    public static void Accept(Guild guild, Player officer, Player applicant)
    {
        if (guild.HasRoom)
            guild.Welcome(applicant);
        else
            officer.Message("GDSYS_FULL");
    }

    [Request(PCCOMMAND_CG_REJECT_GUILD_PAR1)]
    static void Refuse(Player lord, long account)
    {
        if (lord.GuildIf(GuildRules.IsOfficer) is { } guild && guild.Applicants().FirstOrDefault(one => one.Id == account) is { } applicant)
            guild.Refuse(applicant);
    }

    /// <summary>Removes a player from his guild. The master can only leave when nobody else is left; then the guild is dissolved.</summary>
    [Request(PCCOMMAND_CG_WITHDRAW_GUILD_PAR1)]
    void Withdraw(Player lord, long account)
    {
        if (account != lord.Id || !world.State.Guilds.TryGetValue(lord[_FIN_PC_GUILD_ID], out var guild))
            return;
        if (guild.Lords().All(one => one == lord))
            guild.End();
        else if (guild.Master != lord)
        {
            if (lord.Guild is not null)
                guild.TellMove(guild.Lords(), "USERLOG_Guild_Withdraw", lord);
            guild.LetGo(lord);
        }
    }

    [Request(PCCOMMAND_CG_REQ_INVITEGUILD_STR)]
    void Invite(Player lord, string name)
    {
        if (lord.GuildIf(GuildRules.IsOfficer) is not { } guild)
            return;
        if (!guild.HasRoom)
            lord.Message("GDSYS_FULL");
        else if (world.FindPlayer(name) is not { } other)
            lord.Message("CHATLOG_NoExist_User");
        else if (guild.Applicants().Contains(other))
            guild.Welcome(other);
        else if (other[_FIN_PC_GUILD_ID] != 0)
            lord.Message("USERLOG_Guild_Bound", other.Id);
        else if (other.Habits is null && other.Client is null)
            lord.Message("CHATLOG_NoConnect_User");
        else if (declined.GetValueOrDefault((guild.Id, other.Id)) > world.Now)
            lord.Message("USERLOG_Guild_Declined", other.Id);
        else if (other.Hears(lord))
        {
            lord.Message("USERLOG_Guild_Invited", other.Id);
            if (other.Habits is not null)
                GuildNeighbours.Invite(guild, other);
            else
                Ask(guild, lord, other);
        }
    }

    void Ask(Guild guild, Player officer, Player other)
    {
        invitations[(officer.Id, other.Id)] = guild;
        OtherLords.Introduce(other, officer);
        other.Command(PCCOMMAND_GC_REQ_INVITINGGUILD_PAR1, officer.Id);
    }

    /// <summary>Repeats invitations that the player had not answered when he left.</summary>
    [OnEnter(order: 10)]
    void Remind(Player lord)
    {
        foreach (var ((officer, _), guild) in invitations.Where(one => one.Key.Lord == lord.Id && Stands(one.Value, one.Key.Officer, lord)).ToList())
            Ask(guild, world.State.Players[officer], lord);
    }

    bool Stands(Guild guild, long officer, Player lord) =>
        lord.Guild is null && !lord.Blocked.Contains(officer) && world.State.Players[officer].GuildIf(GuildRules.IsOfficer) == guild;

    [Request(PCCOMMAND_CG_ACCEPT_INVITEGUILD_PAR1)]
    void Follow(Player lord, long officer)
    {
        if (!invitations.Remove((officer, lord.Id), out var guild) || !Stands(guild, officer, lord))
            lord.Message("GDSYS_INVITATION_OVER");
        else if (guild.HasRoom)
        {
            // A player can only have one guild, so his application to another one ends.
            if (world.State.Guilds.TryGetValue(lord[_FIN_PC_GUILD_ID], out var other) && other != guild)
                other.LetGo(lord);
            guild.Welcome(lord);
        }
        else
            lord.Message("GDSYS_FULL");
    }

    [Request(PCCOMMAND_CG_DENY_INVITEGUILD_PAR1)]
    void Decline(Player lord, long officer)
    {
        if (!invitations.Remove((officer, lord.Id), out var guild))
            return;
        declined[(guild.Id, lord.Id)] = world.Now + PauseAfterRefusal;
        world.State.Players[officer].Message("USERLOG_Guild_Declined", lord.Id);
    }
}
