using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GuildWarRules;

namespace Larkon.Realm;

/// <summary>The leagues of the guild war, with four guilds each. After a war, the first of the lower and the last of the upper one change places.</summary>
static class GuildLeagues
{
    const int All = Leagues * GuildsInLeague;

    /// <summary>
    /// The guilds for the next war, the best first. Those of the last war come before others. A guild with players always takes part: if there are too many,
    /// one with neighbours only leaves the lower league.
    /// </summary>
    public static List<Guild> Gather(World world)
    {
        var able = world.State.Guilds.Values.Where(guild => guild.Fighters().Any()).ToList();
        var chosen = able.Where(guild => guild.NextWarPlace > 0).OrderBy(guild => guild.NextWarPlace).ToList();
        var others = able.Except(chosen).OrderByDescending(PowerOf).ToList();
        chosen.AddRange(others.Where(guild => guild.HasPlayers));
        while (chosen.Count > All)
            chosen.RemoveAt(chosen.FindLastIndex(guild => !guild.HasPlayers) is >= GuildsInLeague and var idle ? idle : All);
        chosen.AddRange(others.Except(chosen).Take(All - chosen.Count));
        return chosen;
    }

    /// <summary>Sets the ranks for the next war, after one that was fought to its end.</summary>
    public static void Settle(World world)
    {
        const long lastOfUpper = GuildsInLeague, firstOfLower = GuildsInLeague + 1;
        foreach (var guild in world.State.Guilds.Values)
            guild.NextWarPlace = guild.WarPlace switch { lastOfUpper => firstOfLower, firstOfLower => lastOfUpper, var place => place };
    }

    /// <summary>Gives the guilds of a new realm ranks, as if there had been a war.</summary>
    public static void Remember(World world)
    {
        var guilds = world.State.Guilds.Values;
        if (guilds.Any(guild => guild.NextWarPlace > 0))
            return;
        if (!guilds.Any(guild => guild.WarPlace > 0))
        {
            foreach (var guild in guilds)
                guild[_FIN_GLD_GWAR_ATTACKPOWER_SUM] = guild.Lords().Sum(lord => lord.Strength);
            foreach (var (index, guild) in guilds.OrderByDescending(guild => guild[_FIN_GLD_GWAR_ATTACKPOWER_SUM]).Take(All).ToList().Index())
                guild.WarPlace = index + 1;
        }
        Settle(world);
    }

    static double PowerOf(Guild guild) => guild.Fighters().Average(lord => lord.Strength);
}
