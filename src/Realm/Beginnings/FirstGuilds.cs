using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>Creates the guilds of the neighbours, each of them once. After that they are like any other guild.</summary>
sealed class FirstGuilds(World world)
{
    const string List = "Guilds.txt";

    public void Found()
    {
        var rows = RealmTables.List(world, List, numbers: "level", texts: "letter emblem country notice greeting");
        foreach (var (index, row) in rows.Index())
        {
            if (world.State.FirstGuilds.Add(row.Key))
                Found(row, index);
        }
    }

    void Found(TableRow row, int index)
    {
        var lords = world.Neighbours.Where(lord => lord.Habits!.Row.Text("guild") == row.Key && lord[_FIN_PC_GUILD_ID] == 0).ToLookup(DutyOf);
        if (lords[GuildDuty.GuildDuty_Master].FirstOrDefault() is not { } master)
            return;
        var guild = Guild.Found(world, master, row.Key, row.Text("letter") ?? "");
        (guild.Notice, guild.Intro) = (row.Text("notice") ?? "", row.Text("greeting") ?? "");
        guild[_FIN_GLD_FLAG_ID] = Neighbours.RowIn(row, "emblem");
        guild[_FIN_GLD_NATION] = Neighbours.RowIn(row, "country");
        Grow(guild, row.Number("level"), index);
        HouseNeighbours.MoveIn(guild, index);
        foreach (var lord in lords.SelectMany(one => one))
        {
            if (DutyOf(lord) == GuildDuty.GuildDuty_Pending)
                guild.Apply(lord, lord.Notice);
            else
                Serve(guild, lord, DutyOf(lord));
        }
    }

    /// <summary>Gives a guild a level, with most of the skills for it and a part of the points for the next level.</summary>
    void Grow(Guild guild, long level, int index)
    {
        guild[_FIN_GLD_LEVEL] = level;
        guild[_FIN_GLD_CURSCORE] = GuildRules.PriceOfLevel(world.Tables, level) * (20 + index * 37 % 70) / 100;
        guild[_FIN_GLD_ACCSCORE] = guild[_FIN_GLD_CURSCORE];
        for (var past = 1; past < level; past++)
            guild[_FIN_GLD_ACCSCORE] += GuildRules.PriceOfLevel(world.Tables, past);
        foreach (var (line, first) in guild.Skills.Keys.ToList().Index())
        {
            var skill = first;
            while (GuildRules.CanLearn(world.Tables, skill, level - (index + line) % 3 * 2, long.MaxValue))
                skill++;
            guild.Skills.Remove(first);
            guild.Teach(skill);
        }
    }

    /// <summary>Adds a neighbour to a guild. Members with higher duties have attended for more days.</summary>
    static void Serve(Guild guild, Player lord, GuildDuty duty)
    {
        guild.TakeIn(lord, duty);
        var days = duty switch
        {
            GuildDuty.GuildDuty_Commoner => 1,
            GuildDuty.GuildDuty_Decan => 6,
            _ => lord[_FIN_PC_LEVEL] * (GuildDuty.GuildDuty_Commoner - duty) / 2,
        };
        var member = guild.Members[lord.Id];
        member[_FIN_GMEM_ACC_PRESENT] = member[_FIN_GMEM_PRESENT] = days * GuildRules.PresentForAttendance;
        member[_FIN_GMEM_ACC_CONTRI] = member[_FIN_GMEM_CONTRI] = days * GuildNeighbours.PointsOfVisit;
        HouseNeighbours.Remember(member, days);
        CellarGuides.Remember(guild, lord);
        FeudNeighbours.Remember(guild, lord);
    }

    static GuildDuty DutyOf(Player lord) => (GuildDuty)Neighbours.RowIn(lord.Habits!.Row, "duty");
}

sealed partial class RealmState
{
    /// <summary>The names of the neighbours' guilds that have already been created.</summary>
    public KeptSet<string> FirstGuilds { get; } = [];
}
