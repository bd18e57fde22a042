using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>
/// The rewards for the raids of a week: merit for the best members of the best guilds and for the best of all players, and items for the best first attacks. A
/// raid counts in the week in which it ends.
/// </summary>
sealed class RaidWeek(World world)
{
    const string Merit = "GARaidCompensate", Things = "RaidReward";

    /// <summary>The number of guilds that get merit, and of players in each of them.</summary>
    const int Honoured = 20;

    /// <summary>The player's points since the last rewards.</summary>
    public static long PointsOf(Player lord) =>
        lord.World.State.Raids.Values.Where(raid => !raid.IsSettled).Sum(raid => raid.Points.GetValueOrDefault(lord.Id)?.Points ?? 0);

    /// <summary>Gives the rewards. The weekly contest, which can count the same points, has been paid a minute earlier.</summary>
    [Every(Pace.Week, After = 1)]
    void Settle()
    {
        var raids = world.State.Raids.Values.Where(raid => raid is { End: not RaidEnd.None, IsSettled: false }).ToList();
        var best = Best(raids.Where(raid => raid.Guild > 0).GroupBy(raid => raid.Guild), PointsIn).Where(world.State.Guilds.ContainsKey).Take(Honoured);
        foreach (var (place, guild) in best.Select(id => world.State.Guilds[id]).Index())
            Honour(guild, place + 1, raids.Where(raid => raid.Guild == guild.Id));
        foreach (var (place, lord) in BestLords(raids, own => own.Sum(one => one.Points)).Take(Honoured).Index())
            Honour(lord, MeritOf(place + 1, "USER_RANK_1"), "TEXTBOX_Raids_BestLords", place + 1);
        PayFirstBlows(BestLords(raids, own => own.Max(one => one.First)));
        Forget(raids);
    }

    /// <summary>The players who have attacked in these raids, the best first.</summary>
    IEnumerable<Player> BestLords(IEnumerable<Raid> raids, Func<IEnumerable<RaidPoints>, long> count) =>
        Best(raids.SelectMany(raid => raid.Points).GroupBy(one => one.Key, one => one.Value), count).Select(world.State.Players.GetValueOrDefault).OfType<Player>();

    void Honour(Guild guild, int place, IEnumerable<Raid> raids)
    {
        foreach (var (index, lord) in BestLords(raids, own => own.Sum(one => one.Points)).Where(lord => lord.Guild == guild).Take(Honoured).Index())
            Honour(lord, MeritOf(index + 1, $"GUILD_RANK_{place}"), "TEXTBOX_Raids_BestGuilds", place, index + 1);
    }

    /// <summary>Gives a player merit in his guild. Without a guild he gets nothing.</summary>
    static void Honour(Player lord, long merit, string message, long place, long placeInGuild = 0)
    {
        if (lord.Guild is not { } guild)
            return;
        guild.Honour(lord, merit);
        lord.Write(message, merit, place, placeInGuild);
    }

    void PayFirstBlows(IEnumerable<Player> best)
    {
        foreach (var (index, lord) in best.Index())
        {
            var place = index + 1;
            if (world.Rows(Things).FirstOrDefault(row => place >= Cell("RANK_FROM", row) && place <= Cell("RANK_TO", row)) is not (> 0 and var row))
                return;
            // Neighbours need no rewards.
            if (lord.Habits is null)
                lord.Write(Enumerable.Range(1, 3).Aggregate(Goods.None, (sum, number) => sum + Part(row, number)), "TEXTBOX_Raids_FirstBlows", place);
        }

        Goods Part(long row, int number) =>
            Loot.Of((LootKind)Cell($"CLASS_TYPE_{number}", row), Cell($"DEATIL_TYPE_{number}", row), Cell($"COUNT_{number}", row));

        long Cell(string column, long row) => world.Cell(Things, "RAIDREWARD_" + column, row);
    }

    /// <summary>Keeps only the last raid against each enemy. The level of the next one depends on it.</summary>
    void Forget(List<Raid> settled)
    {
        settled.ForEach(raid => raid.IsSettled = true);
        foreach (var raid in world.State.Raids.Values.Where(raid => raid.IsSettled && Raids.Last(world, raid.Position, raid.Guild) != raid).ToList())
            world.State.Raids.Remove(raid);
    }

    static IEnumerable<long> Best<T>(IEnumerable<IGrouping<long, T>> all, Func<IEnumerable<T>, long> count) =>
        all.Select(one => (Id: one.Key, Points: count(one))).Where(one => one.Points > 0).OrderByDescending(one => one.Points).Select(one => one.Id);

    static long PointsIn(IEnumerable<Raid> raids) => raids.Sum(raid => raid.Points.Values.Sum(one => one.Points));

    long MeritOf(int place, string column) => world.Cell(Merit, "GARAID_" + column, place);
}
