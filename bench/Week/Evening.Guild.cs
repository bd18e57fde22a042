/*
 * Gets the player into a guild of his own and keeps it going. LookAfterGuild is one of the duties
 * that Play tries in turn: a call sends at most one request, and by returning true makes Play
 * begin again with the most urgent duty. He applies to a guild of his country, leaves it once he
 * is a member, and founds his own when he has the fame and silver. BeginJobs runs once, after the
 * last round of the evening.
 */
using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.JOB_TYPE;
using static Larkon.Shared.PacketCommandID;

// The player's guild: he founds one and works for it.
sealed partial class Evening
{
    /// <summary>
    /// Stays set after he has left that guild, so that he then founds one instead of applying
    /// again. Each new Evening starts with null.
    /// </summary>
    DateTime? applied;

    /// <summary>How long a guild of simulated players took to answer the application.</summary>
    public TimeSpan? Answer { get; private set; }

    /// <summary>Applies to another guild first, before founding one, to measure the time for the answer.</summary>
    bool LookAfterGuild()
    {
        if (Lord.Guild is not { } guild)
        {
            if (applied is null)
            {
                applied = World.Now;
                var nearest = World.State.Guilds.Values.Where(one => one[_FIN_GLD_NATION] == Lord[_FIN_PC_COUNTRY]).MinBy(one => one[_FIN_GLD_LEVEL])!;
                resident.Do(client => client.Words(new(PCCOMMAND_CG_APPLY_GUILD_STR, nearest.Id), "Is there soup?"));
                return true;
            }
            if (Lord[_FIN_PC_GUILD_ID] != 0 || Lord[_FIN_PC_FAME] < GameConstants.CONST_GLD_REQ_FAME || Lord[_FIN_PC_SILVER] < GameConstants.CONST_GLD_REQ_SILVER)
                return false;
            resident.Do(client => client.Words(new(PCCOMMAND_CG_REQ_MAKEGUILD_BIN), "WWickside"));
            resident.Ledger.Spend("guild");
            return Lord.Guild is not null;
        }
        // The time runs until this duty gets its turn, and Answer stays null if he applied on an
        // earlier evening. In his own guild, only the first step that applies is taken. He donates
        // only if he has twice the cost, which leaves him at least half of his silver.
        if (guild.Master != Lord)
        {
            Answer = World.Now - applied;
            resident.Ask(PCCOMMAND_CG_WITHDRAW_GUILD_PAR1, Lord.Id);
        }
        else if (guild.House.Count == 0)
            resident.Ask(PCCOMMAND_CG_CREATE_GUILDAGIT_PAR0);
        else if (!Lord.HasAttended)
            resident.Ask(PCCOMMAND_CG_REQ_ATTENDANCE);
        else if (guild.Applicants().FirstOrDefault() is { } applicant && guild.HasRoom)
            resident.Ask(PCCOMMAND_CG_UPDATE_GLDMEM_DUTY_PAR2, applicant.Id, (long)GuildDuty.GuildDuty_Commoner);
        else if (GuildRules.CanRise(World.Tables, guild[_FIN_GLD_LEVEL], guild[_FIN_GLD_CURSCORE]))
            resident.Ask(PCCOMMAND_CG_REQ_UPGRADE_GUILDLV_PAR0);
        else if (GuildRules.MostPointsForSilver - Lord.PointsForSilver is > 0 and var points && Lord[_FIN_PC_SILVER] >= 2 * points * GuildRules.SilverForPoint)
            Spend("guild", PCCOMMAND_CG_REQ_DONATION_SIL_PAR1, points * GuildRules.SilverForPoint);
        else
            return false;
        return true;
    }

    /// <summary>Starts jobs in the guild house that run while the player is away.</summary>
    void BeginJobs()
    {
        if (Lord.Guild is not { House.Count: > 0 } guild || Lord.Field is not null)
            return;
        resident.Ask(PCCOMMAND_CG_REQ_ENTER_GUILDAGIT_PAR2, guild.Id, 0);
        foreach (var job in (JOB_TYPE[])[JOBTYPE_GUILDBLDG_BUILD, JOBTYPE_GUILDBLDG_MINE1, JOBTYPE_GUILDBLDG_MINE2, JOBTYPE_GUILDBLDG_MINE3, JOBTYPE_GUILDBLDG_MINE4])
            resident.Ask(PCCOMMAND_CG_START_GUILD_JOB_PAR3, (long)job, 0, 0);
        resident.Ask(PCCOMMAND_CG_REQ_LEAVE_GUILDAGIT_PAR0);
    }
}
