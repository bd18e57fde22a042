using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GuildWarRules;

namespace Larkon.Realm;

/// <summary>The eight guilds that fight each other, in two leagues. The first of the lower league rises, and the last of the upper one falls.</summary>
static class GuildLeagues
{
    const int All = Leagues * GuildsInLeague;

    /// <summary>
    /// The guilds that can fight in the next war, the best first. Those of the last one come before new ones. Where players fight nobody has to wait: a
    /// neighbours' guild of the lower league makes room.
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

    /// <summary>A war has been fought to its end: gives the guilds their places for the next one.</summary>
    public static void Settle(World world)
    {
        const long lastOfUpper = GuildsInLeague, firstOfLower = GuildsInLeague + 1;
        foreach (var guild in world.State.Guilds.Values)
            guild.NextWarPlace = guild.WarPlace switch { lastOfUpper => firstOfLower, firstOfLower => lastOfUpper, var place => place };
    }

    /// <summary>A new realm has had its wars before.</summary>
    public static void Remember(World world)
    {
        var guilds = world.State.Guilds.Values;
        if (guilds.Any(guild => guild.NextWarPlace > 0))
            return;
        if (!guilds.Any(guild => guild.WarPlace > 0))
        {
            foreach (var guild in guilds)
                guild[_FIN_GLD_GWAR_ATTACKPOWER_SUM] = guild.Lords().Sum(lord => lord[_FIN_PC_CURRENT_POWER]);
            foreach (var (index, guild) in guilds.OrderByDescending(guild => guild[_FIN_GLD_GWAR_ATTACKPOWER_SUM]).Take(All).ToList().Index())
                guild.WarPlace = index + 1;
        }
        Settle(world);
    }

    static double PowerOf(Guild guild) => guild.Fighters().Average(lord => lord.Strength);
}
