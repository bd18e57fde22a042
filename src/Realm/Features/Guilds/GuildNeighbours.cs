using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GuildRules;

namespace Larkon.Realm;

/// <summary>Neighbours in guilds: they answer roll calls and donate, lead their own guilds, and join those of players.</summary>
sealed class GuildNeighbours(World world)
{
    const string Answer = "GuildAnswer";
    const string Follow = "GuildFollow";

    /// <summary>The points for each visit of a neighbour: as many as for a roll call, some silver, a battle and a job in the house.</summary>
    public const long PointsOfVisit = PointsForAttendance + 30;

    /// <summary>The castle level that neighbours require of new members.</summary>
    const long LowestCastle = 10;

    /// <summary>The text of a master's letter to a new member, above the guild's notice.</summary>
    const long Welcome = 5540977;

    const int MostFollowers = 8;
    const int MostAhead = 10;

    const int DaysToRegular = 3;
    const int DaysToVeteran = 10;

    static readonly TimeSpan Soon = TimeSpan.FromMinutes(1);
    static readonly TimeSpan Later = TimeSpan.FromMinutes(10);

    [OnVisit]
    static void Serve(Player neighbour)
    {
        if (neighbour.Guild is not { } guild)
            return;
        GuildMerit.Attend(guild, neighbour);
        guild.Credit(neighbour, PointsOfVisit - PointsForAttendance);
        if (guild.Master != neighbour)
            return;
        foreach (var applicant in guild.Applicants().OrderByDescending(one => one[_FIN_PC_COUNTRY] == guild[_FIN_GLD_NATION]).ToList())
            Decide(guild, applicant);
        Spend(guild);
    }

    /// <summary>Raises the guild's level, and learns skills that are cheap compared with the next one.</summary>
    static void Spend(Guild guild)
    {
        const int cheap = 10;
        GuildMerit.Rise(guild);
        var tables = guild.World.Tables;
        foreach (var skill in guild.Skills.Keys.ToList())
        {
            if (tables.GetCSVIntData("GuildSkill", "GLDSKL_COST_VALUE", skill + 1) * cheap <= PriceOfLevel(tables, guild[_FIN_GLD_LEVEL]))
                GuildMerit.Learn(guild, skill);
        }
    }

    /// <summary>If a neighbour is the master, he answers an application after a while.</summary>
    public static void Consider(Guild guild, Player applicant)
    {
        if (guild.Master.Habits is not null && applicant.Habits is null)
            guild.World.At(guild.World.Now + (guild.Master[_FIN_PC_ISONLINE] == 1 ? Soon : Later), Answer, applicant.Id, guild.Id);
    }

    [OnTime(Answer)]
    void Decide(Player applicant, long id)
    {
        if (world.State.Guilds.TryGetValue(id, out var guild) && guild.Master.Habits is not null && guild.Applicants().Contains(applicant))
            Decide(guild, applicant);
    }

    static void Decide(Guild guild, Player applicant)
    {
        if (applicant[_FIN_PC_LEVEL] < LowestCastle)
        {
            guild.LetGo(applicant);
            applicant.Write("TEXTBOX_Guild_SmallCastle", guild.Id, LowestCastle);
        }
        else if (!guild.HasRoom)
            guild.Refuse(applicant);
        else
        {
            guild.Welcome(applicant);
            if (applicant.Habits is null)
                guild.World.Post(new Letter(applicant) { From = guild.Master.Id, Type = MailType.MailTYPE_User, Title = guild.Name, Text = WelcomeTo(guild) });
        }
    }

    /// <summary>The letter to a new member, with the notice for members. He has read the introduction of the guild before he applied.</summary>
    static string WelcomeTo(Guild guild) => $"{guild.World.Tables["String"]?.GetStringData(Welcome, "STR_STRING_KR")}\n\n{guild.Notice}";

    /// <summary>Promotes a member by the number of his roll calls, if the master is a neighbour.</summary>
    public static void Promote(Guild guild, Player lord)
    {
        if (guild.Master.Habits is null)
            return;
        var duty = (guild.DutyOf(lord), guild.Members[lord.Id][_FIN_GMEM_ACC_PRESENT] / PresentForAttendance) switch
        {
            ((long)GuildDuty.GuildDuty_Commoner, >= DaysToRegular) => GuildDuty.GuildDuty_Decan,
            ((long)GuildDuty.GuildDuty_Decan, >= DaysToVeteran) => GuildDuty.GuildDuty_Centurion,
            var (present, _) => (GuildDuty)present,
        };
        guild.Appoint(lord, (long)duty);
    }

    /// <summary>Lets an invited neighbour join after a minute, if he has no guild.</summary>
    public static void Invite(Guild guild, Player neighbour) => guild.World.At(guild.World.Now + Soon, Follow, neighbour.Id, guild.Id);

    [OnTime(Follow)]
    void Come(Player neighbour, long id)
    {
        if (neighbour[_FIN_PC_GUILD_ID] == 0 && world.State.Guilds.TryGetValue(id, out var guild) && guild.HasRoom)
            guild.Welcome(neighbour);
    }

    /// <summary>Lets a neighbour apply to the guild every hour while its master is online, until there are enough.</summary>
    [Every(Pace.Quarter)]
    void Apply(Player lord)
    {
        if (lord.Client is null || lord.GuildIf(IsMaster) is not { } guild || guild.LastFollower.AddHours(1) > world.Now
            || guild.Everybody().Count(one => one.Habits is not null) >= MostFollowers)
            return;
        var free = world.Neighbours.Where(one => one[_FIN_PC_GUILD_ID] == 0 && !one.Plays("sleeper") && one[_FIN_PC_LEVEL] <= lord[_FIN_PC_LEVEL] + MostAhead
            && (one[_FIN_PC_COUNTRY] == lord[_FIN_PC_COUNTRY] || one[_FIN_PC_COUNTRY] == GameConstants.CONST_COUNTRY_Share));
        if (free.MaxBy(one => one[_FIN_PC_ISONLINE]) is not { } neighbour)
            return;
        guild.LastFollower = world.Now;
        guild.Apply(neighbour, neighbour.Notice);
    }
}

sealed partial class Guild
{
    /// <summary>The time at which a neighbour last applied without an invitation.</summary>
    public DateTime LastFollower { get; set => Set(field, value, one => field = one); }
}
