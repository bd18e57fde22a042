using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GUILD_AGITBLDG;
using static Larkon.Shared.JOB_TYPE;

namespace Larkon.Realm;

/// <summary>Neighbours in the houses of their guilds: what they have done in the past, and a job at each visit.</summary>
sealed class HouseNeighbours(World world)
{
    static readonly JOB_TYPE[] Habits = [JOBTYPE_GUILDBLDG_BUILD, JOBTYPE_GUILDBLDG_MINE1, JOBTYPE_GUILDBLDG_DECOMPOSE1, JOBTYPE_GUILDBLDG_MINE3];

    /// <summary>The experience that a day gives a member in each building.</summary>
    static readonly (long Var, long Gained)[] UsualWork = [(_FIN_GMEM_CASTLE_ACCEXP, 13), (_FIN_GMEM_MINE_ACCEXP, 9), (_FIN_GMEM_DECOMPOSE_ACCEXP, 7)];

    readonly HouseJobRules rules = new(world.Tables);

    /// <summary>Gear that can be taken apart, by the level that it requires.</summary>
    readonly Lazy<SortedDictionary<long, long>> gear = new(() =>
    {
        var rules = new HouseJobRules(world.Tables);
        return new(world.Rows("Item").Where(rules.CanTakeApart)
            .GroupBy(item => world.Cell("Item", "ITEM_REQ_UP_LV", item)).ToDictionary(one => one.Key, one => one.First()));
    });

    [OnVisit]
    void Work(Player neighbour)
    {
        if (neighbour.Guild is not { } guild)
            return;
        if (guild.Master == neighbour)
            guild.Settle();
        if (guild.House.Count == 0)
            return;
        var job = Habits[world.Random.Next(Habits.Length)];
        var building = HouseJobRules.BuildingOf(job)!.Value;
        if (!guild.IsOpen(building))
            (job, building) = (JOBTYPE_GUILDBLDG_BUILD, GUILDAGIT_MAIN_BLDG);
        HouseWork.Book(guild, neighbour, building,
            rules.GainsOf(job, guild.LevelOf(building), job == JOBTYPE_GUILDBLDG_DECOMPOSE1 ? OldGear(neighbour) : 0, isBlessed: false));
    }

    /// <summary>Gives a member the experience of a number of days.</summary>
    public static void Remember(Record member, long days)
    {
        foreach (var (var, gained) in UsualWork)
            member[var] = days * gained;
    }

    /// <summary>Gives a guild of neighbours a grown house, with goods in its stores. No building is higher than the keep.</summary>
    public static void MoveIn(Guild guild, int index)
    {
        guild.Settle();
        (guild[_FIN_GLD_SILVER], guild[_FIN_GLD_IRON], guild[_FIN_GLD_SPIRIT]) =
            (guild[_FIN_GLD_LEVEL] * (8_400 + index * 310), guild[_FIN_GLD_LEVEL] * (120 + index * 13), guild[_FIN_GLD_LEVEL] * (90 + index * 17));
        var keep = Math.Max(1, guild[_FIN_GLD_LEVEL] - 1);
        foreach (var (building, record) in guild.House)
        {
            record[_FIN_GCBLD_LV] = building == (long)GUILDAGIT_MAIN_BLDG ? keep : Math.Max(1, keep - (index + building) % 3);
            record[_FIN_GCBLD_FLAGWAR_POINT] = building <= (long)GUILDAGIT_DUNGEON_BLDG ? 4 * (20 + (index * 7 + building * 13) % 40) : 0;
        }
    }

    long OldGear(Player neighbour) => gear.Value.LastOrDefault(one => one.Key <= neighbour[_FIN_PC_LEVEL], gear.Value.First()).Value;
}
