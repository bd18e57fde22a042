using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GUILD_AGITBLDG;

namespace Larkon.Realm;

/// <summary>Neighbours in the cellars. They go as deep as their level allows, and some of them know the whole first cellar.</summary>
sealed class CellarGuides(World world)
{
    /// <summary>The number of neighbours in each guild who know the whole first cellar.</summary>
    const int Guides = 3;

    [OnVisit]
    void GoDown(Player neighbour)
    {
        if (neighbour.Guild is not { } guild || !guild.IsOpen(GUILDAGIT_DUNGEON_BLDG) || guild.DepthOf(neighbour) >= Reach(guild, neighbour))
            return;
        var floor = guild.DepthOf(neighbour);
        guild.Members[neighbour.Id][_FIN_GMEM_AGITDUN_MAX_FLOOR] = floor + 1;
        HouseWork.Book(guild, neighbour, GUILDAGIT_DUNGEON_BLDG, Cellars.GainsAt(world, CellarRules.PositionOf(floor)));
    }

    /// <summary>Lets the best neighbours of a guild know the first cellar, so that new members get their bonus.</summary>
    public static void GoAhead(Guild guild)
    {
        foreach (var guide in guild.Lords().Where(one => one.Habits is not null).OrderByDescending(guild.DepthOf)
            .ThenByDescending(one => one[_FIN_PC_LEVEL]).Take(Guides))
            Reach(guild, guide, CellarRules.FloorsOfCellar);
    }

    /// <summary>Gives a neighbour the floors that he would have won in the past.</summary>
    public static void Remember(Guild guild, Player neighbour) => Reach(guild, neighbour, Reach(guild, neighbour));

    static void Reach(Guild guild, Player neighbour, long depth)
    {
        var member = guild.Members[neighbour.Id];
        for (; member[_FIN_GMEM_AGITDUN_MAX_FLOOR] < depth; member[_FIN_GMEM_AGITDUN_MAX_FLOOR]++)
            member[_FIN_GMEM_AGITDUN_ACCEXP] += LevelAt(guild.World, member[_FIN_GMEM_AGITDUN_MAX_FLOOR]);
    }

    /// <summary>The number of open floors that suit a neighbour's level.</summary>
    static long Reach(Guild guild, Player neighbour)
    {
        var open = Math.Min(CellarRules.Floors, guild.LevelOf(GUILDAGIT_DUNGEON_BLDG) * CellarRules.FloorsOfCellar);
        var depth = 0L;
        while (depth < open && LevelAt(guild.World, depth) <= neighbour[_FIN_PC_LEVEL])
            depth++;
        return depth;
    }

    static long LevelAt(World world, long floor) => world.Cell("TroopsPosition", "TPOS_LV", CellarRules.PositionOf(floor));
}
