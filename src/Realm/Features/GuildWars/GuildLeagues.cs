using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GuildWarRules;

namespace Larkon.Realm;

/// <summary>The eight guilds that fight each other, in two leagues. The first of a league rises, and the last one falls.</summary>
static class GuildLeagues
{
    const int All = Leagues * GuildsInLeague;

    /// <summary>
    /// Gives the guilds their places for a war. Those of the last one come first, whoever is new enters behind them. Where players fight nobody has to
    /// wait: a neighbours' guild of the lower league makes room.
    /// </summary>
    /// <returns>The guilds that fight, the best first.</returns>
    public static List<Guild> Gather(World world)
    {
        var able = world.State.Guilds.Values.Where(guild => guild.Fighters().Any()).ToList();
        var chosen = able.Where(guild => guild.WarPlace > 0).OrderBy(guild => guild.WarPlace).ToList();
        if (chosen.Count > GuildsInLeague)
            chosen.Reverse(GuildsInLeague - 1, 2);
        var others = able.Except(chosen).OrderByDescending(PowerOf).ToList();
        chosen.AddRange(others.Where(guild => guild.HasPlayers));
        while (chosen.Count > All)
            chosen.RemoveAt(chosen.FindLastIndex(guild => !guild.HasPlayers) is >= GuildsInLeague and var idle ? idle : All);
        chosen.AddRange(others.Except(chosen).Take(All - chosen.Count));
        foreach (var guild in world.State.Guilds.Values)
            guild.WarPlace = chosen.IndexOf(guild) + 1;
        return chosen;
    }

    /// <summary>A new realm has had its wars before.</summary>
    public static void Remember(World world)
    {
        if (world.State.Guilds.Values.Any(guild => guild.WarPlace > 0))
            return;
        foreach (var guild in world.State.Guilds.Values)
            guild[_FIN_GLD_GWAR_ATTACKPOWER_SUM] = guild.Lords().Sum(lord => lord[_FIN_PC_CURRENT_POWER]);
        foreach (var (index, guild) in world.State.Guilds.Values.OrderByDescending(guild => guild[_FIN_GLD_GWAR_ATTACKPOWER_SUM]).Take(All).ToList().Index())
            guild.WarPlace = index + 1;
    }

    static double PowerOf(Guild guild) => guild.Fighters().Average(lord => lord.Strength);
}
