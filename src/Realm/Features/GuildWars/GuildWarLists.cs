using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GuildRules;
using static Larkon.Shared.GWAR_APPLY_COMMAND;
using static Larkon.Shared.GWAR_APPLY_STATE;
using static Larkon.Shared.GWAR_ROLE;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>The fighters for the next guild war: members apply, and the master or a deputy chooses among them.</summary>
sealed class GuildWarLists(World world)
{
    /// <summary>The answers in the protocol. Clients understand all other numbers as "too late".</summary>
    enum Answer { Done = 0, NoRight = 1, NoMember = 2, Full = 3, HasLeader = 4, TooLate = 7 }

    bool IsOpen => world.State.Globals[_FIN_GLO_GWAR_STATE] == (long)GuildWarState.Applications;

    /// <summary>Removes all fighters and applicants.</summary>
    public static void Clear(Guild guild)
    {
        foreach (var member in guild.Members.Values)
            member[_FIN_GMEM_GWAR_APPLY_STATE] = member[_FIN_GMEM_GWAR_ROLE] = 0;
    }

    /// <summary>Opens the lists. Neighbours are fighters at once, and make room for players.</summary>
    public static void Open(World world)
    {
        foreach (var guild in world.State.Guilds.Values)
        {
            Clear(guild);
            foreach (var lord in guild.Lords().Where(lord => lord.Habits is not null)
                .OrderByDescending(lord => lord.Strength).Take(GuildWarRules.MostFighters).ToList())
                Take(guild, lord);
        }
    }

    [Request(PCCOMMAND_CG_GWAR_APPLY_PAR3)]
    void Decide(Player lord, long command, long account, long role)
    {
        var answer = !IsOpen ? Answer.TooLate : lord.Guild is not { } guild ? Answer.NoRight : (GWAR_APPLY_COMMAND)command switch
        {
            GWAR_APPLY_COMMAND_APPLY when account == lord.Id => Apply(guild, lord),
            GWAR_APPLY_COMMAND_CANCEL when account == lord.Id => Leave(guild, lord),
            GWAR_APPLY_COMMAND_ACCEPT or GWAR_APPLY_COMMAND_DENY or GWAR_APPLY_COMMAND_ROLE when !IsOfficer(guild.DutyOf(lord)) => Answer.NoRight,
            GWAR_APPLY_COMMAND_ACCEPT => StateOf(guild, account) == GWAR_APPLY_STATE_APPLY ? Accept(guild, world.State.Players[account]) : Answer.NoMember,
            GWAR_APPLY_COMMAND_DENY => StateOf(guild, account) == GWAR_APPLY_STATE_ACCEPT ? Leave(guild, world.State.Players[account]) : Answer.NoMember,
            GWAR_APPLY_COMMAND_ROLE => StateOf(guild, account) == GWAR_APPLY_STATE_ACCEPT ? Appoint(guild, account, role) : Answer.NoMember,
            _ => Answer.NoRight,
        };
        lord.Binary(new(PCCOMMAND_GC_GWAR_APPLY_BIN, command, (long)answer), []);
    }

    static GWAR_APPLY_STATE StateOf(Guild guild, long account) =>
        IsMember(guild.Members.GetValueOrDefault(account)?[_FIN_GMEM_DUTY] ?? 0)
            ? (GWAR_APPLY_STATE)guild.Members[account][_FIN_GMEM_GWAR_APPLY_STATE] : GWAR_APPLY_STATE_DEFAULT;

    /// <summary>Stores an application. Officers are accepted at once. So is everybody else if no officer is online.</summary>
    static Answer Apply(Guild guild, Player lord)
    {
        if (StateOf(guild, lord.Id) != GWAR_APPLY_STATE_INIT)
            return Answer.NoRight;
        if (IsOfficer(guild.DutyOf(lord)) || !IsLedNow(guild))
            return Accept(guild, lord);
        guild.Members[lord.Id][_FIN_GMEM_GWAR_APPLY_STATE] = (long)GWAR_APPLY_STATE_APPLY;
        guild.TellOnce(guild.Officers(), "USERLOG_GuildWar_Applied", lord);
        return Answer.Done;
    }

    /// <summary>
    /// Closes the lists. If no officer is online, waiting applicants are accepted while there is room. The others are told that they have no place.
    /// </summary>
    public static void Close(World world)
    {
        foreach (var guild in world.State.Guilds.Values)
        {
            foreach (var lord in guild.Lords().Where(lord => StateOf(guild, lord.Id) == GWAR_APPLY_STATE_APPLY).ToList())
            {
                if (!IsLedNow(guild) && Accept(guild, lord) == Answer.Done)
                    continue;
                Leave(guild, lord);
                lord.Write("TEXTBOX_GuildWar_NotTaken");
            }
        }
    }

    static bool IsLedNow(Guild guild) => guild.Officers().Any(one => one.Client is not null);

    static Answer Leave(Guild guild, Player lord)
    {
        guild.Members[lord.Id][_FIN_GMEM_GWAR_APPLY_STATE] = (long)GWAR_APPLY_STATE_INIT;
        guild.Members[lord.Id][_FIN_GMEM_GWAR_ROLE] = (long)GWAR_ROLE_NORMAL;
        return Answer.Done;
    }

    /// <summary>Adds a player to the fighters. If there is no place left, the weakest neighbour is removed.</summary>
    static Answer Accept(Guild guild, Player lord)
    {
        var fighters = guild.Fighters().ToList();
        if (fighters.Count >= GuildWarRules.MostFighters)
        {
            if (fighters.Where(one => one.Habits is not null).MinBy(one => one.Strength) is not { } idle)
                return Answer.Full;
            Leave(guild, idle);
        }
        Take(guild, lord);
        return Answer.Done;
    }

    static void Take(Guild guild, Player lord)
    {
        var member = guild.Members[lord.Id];
        member[_FIN_GMEM_GWAR_APPLY_STATE] = (long)GWAR_APPLY_STATE_ACCEPT;
        var role = (long)((GuildDuty)member[_FIN_GMEM_DUTY] switch
        {
            GuildDuty.GuildDuty_Master => GWAR_ROLE_GENERAL,
            GuildDuty.GuildDuty_ViceMaster => GWAR_ROLE_VICE_GENERAL,
            _ => GWAR_ROLE_NORMAL,
        });
        member[_FIN_GMEM_GWAR_ROLE] = IsTaken(guild, lord.Id, role) ? (long)GWAR_ROLE_NORMAL : role;
    }

    /// <summary>Gives a member a role. There is only one war leader, and one second in command.</summary>
    static Answer Appoint(Guild guild, long account, long role)
    {
        if (role is < (long)GWAR_ROLE_NORMAL or > (long)GWAR_ROLE_GENERAL)
            return Answer.NoRight;
        if (IsTaken(guild, account, role))
            return Answer.HasLeader;
        guild.Members[account][_FIN_GMEM_GWAR_ROLE] = role;
        return Answer.Done;
    }

    static bool IsTaken(Guild guild, long account, long role) =>
        role != (long)GWAR_ROLE_NORMAL && guild.Fighters().Any(one => one.Id != account && guild.Members[one.Id][_FIN_GMEM_GWAR_ROLE] == role);
}
