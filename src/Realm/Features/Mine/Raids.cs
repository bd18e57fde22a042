using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>Raids: enemies whom a whole guild fights. Calls them out, counts the attacks and gives the rewards.</summary>
sealed class Raids(World world)
{
    const string End = "RaidEnd", Rewards = "RaidRandomReward";
    const long OfPlaces = 0, OfCaller = 1, OfLastBlow = 2;
    const int Kinds = 10;

    /// <summary>The levels by which the next enemy is stronger after a victory, or weaker after a defeat.</summary>
    const long Step = 5;

    /// <summary>All neighbours of a guild together reach this part of the points of its best player.</summary>
    const long PartOfNeighbours = 3;

    static readonly TimeSpan Patience = TimeSpan.FromDays(1);

    /// <summary>The id of the player's guild; 0 for none.</summary>
    public static long GuildOf(Player lord) => lord.Guild?.Id ?? 0;

    /// <summary>The current raids of a guild.</summary>
    public static IEnumerable<Raid> Standing(World world, long guild) =>
        world.State.Raids.Values.Where(raid => raid.End == RaidEnd.None && raid.Guild == guild);

    /// <summary>Calls out an enemy, and tells all players who can fight him.</summary>
    public static Raid Call(Player caller, long position, long guild)
    {
        var world = caller.World;
        var level = LevelOf(world, position, guild);
        var men = Raid.MenOf(world, position, level);
        var raid = new Raid
        {
            Id = world.State.NextId(), Guild = guild, Position = position, Level = level,
            Caller = caller.Id, Called = world.Now, Most = men, Men = men,
        };
        world.State.Raids.Add(raid);
        world.At(world.Now + Patience, End, raid.Id);
        var gallery = world.Cell("Nation", "NAT_INDEX", world.Cell("TroopsPosition", "TPOS_NAT", position));
        foreach (var lord in world.Online.Where(raid.IsFor))
        {
            Names.Tell(lord, caller);
            lord.Message(gallery == RaidRules.CalledByBell ? "CHATLOG_Raid_Called" : "CHATLOG_Foreman_Called", caller.Id, position, gallery);
        }
        return raid;
    }

    /// <summary>Counts a player's attack, and the soldiers that the enemy has lost in it. Without any, the attack doesn't count.</summary>
    public static void Strike(Player lord, Raid raid, long men)
    {
        if (raid.End != RaidEnd.None || men < 1)
            return;
        var (world, points) = (lord.World, Math.Min(men, raid.Men));
        var before = raid.Points.GetValueOrDefault(lord.Id) ?? new RaidPoints(0, 0, points, default);
        raid.Points[lord.Id] = before with { Points = before.Points + points, Attacks = before.Attacks + 1, Last = world.Now };
        raid.LastBlow = lord.Id;
        raid.Men -= points;
        raid.Shown[_FIN_TROOPOBJ_HP] = raid.Health;
        if (raid.Men == 0)
            Finish(world, raid, RaidEnd.Won);
    }

    /// <summary>Ends a raid whose time is over as lost.</summary>
    [OnTime(End)]
    void Expire(long id)
    {
        if (world.State.Raids.TryGetValue(id, out var raid) && raid.End == RaidEnd.None)
            Finish(world, raid, RaidEnd.Lost);
    }

    /// <summary>Lets a neighbour attack once in a visit. The last attack is left to players.</summary>
    [OnVisit(GoesOn = true)]
    void Help(Player neighbour)
    {
        if (GuildOf(neighbour) == 0)
            return;
        foreach (var raid in Standing(world, GuildOf(neighbour)).Where(raid => !(raid.Points.GetValueOrDefault(neighbour.Id)?.Last >= neighbour.CameAt)).ToList())
        {
            var best = raid.Points.Where(one => !IsNeighbour(one.Key)).Select(one => one.Value.Points).DefaultIfEmpty().Max();
            var left = best / PartOfNeighbours - raid.Points.Where(one => IsNeighbour(one.Key)).Sum(one => one.Value.Points);
            if (Math.Min(left * world.Random.Next(30, 70) / 100, raid.Men - 1) is > 0 and var men)
                Strike(neighbour, raid, men);
        }
    }

    static void Finish(World world, Raid raid, RaidEnd end)
    {
        raid.End = end;
        world.Cancel(End, raid.Id);
        foreach (var (id, goods) in RewardsOf(world, raid).GroupBy(one => one.Lord).Select(own => (own.Key, own.Aggregate(Goods.None, (sum, one) => sum + one.Goods))))
        {
            if (world.State.Players.TryGetValue(id, out var lord))
                Pay(lord, raid, goods);
        }
        raid.Over?.Invoke();
    }

    static void Pay(Player lord, Raid raid, Goods goods)
    {
        var message = raid.End == RaidEnd.Won ? "CHATLOG_Raid_Won" : "CHATLOG_Raid_Lost";
        if (lord.Client is null)
        {
            // Neighbours need no rewards.
            if (lord.Habits is null)
                lord.Write(goods, message, raid.Position);
            return;
        }
        lord.Message(message, raid.Position);
        var received = lord.ReceiveOrWrite(goods, message, raid.Position);
        Loot.Show(lord, received.All);
        lord.TellGain(received, isShown: true);
        if (lord.Battle?.IsWatchedBy(lord) != true) // otherwise the client shows it after the battle
            lord.Serialized(PCCOMMAND_GC_SHOW_GETREWARDUI_s5_1_VAR0);
    }

    /// <summary>The rewards for the caller, the last attack and the ranks. If the enemy isn't beaten, only the ranks get some, and half as much.</summary>
    static IEnumerable<(long Lord, Goods Goods)> RewardsOf(World world, Raid raid)
    {
        var places = raid.Places.ToList();
        foreach (var row in world.Rows(Rewards))
        {
            if (Cell("TPOS_ID") != raid.Position || raid.Level < Cell("ENEMYLV_FROM") || raid.Level > Cell("ENEMYLV_TO"))
                continue;
            IEnumerable<long> lords = Cell("RANK_TYPE") switch
            {
                OfPlaces => places.Take((int)Cell("RANK_TO")).Skip((int)Cell("RANK_FROM") - 1),
                OfCaller when raid.End == RaidEnd.Won => [raid.Caller],
                OfLastBlow when raid.End == RaidEnd.Won => [raid.LastBlow],
                _ => [],
            };
            foreach (var lord in lords.Where(world.State.Players.ContainsKey))
                yield return (lord, Draw(world, row, raid.End == RaidEnd.Won ? 1 : 2));

            long Cell(string column) => world.Cell(Rewards, "RAIDRANDOM_REWARD_" + column, row);
        }
    }

    /// <summary>Draws one of the rewards in a row.</summary>
    static Goods Draw(World world, long row, long part)
    {
        if (world.Random.Draw(Enumerable.Range(1, Kinds).Select(kind => (kind, Cell("RATE", kind)))) is not (> 0 and var drawn))
            return Goods.None;
        var (thing, count) = (Cell("DEATIL_TYPE", drawn), Math.Max(1, Cell("COUNT", drawn) / part));
        return Loot.Of((LootKind)Cell("CLASS_TYPE", drawn), thing, count);

        long Cell(string column, int kind) => world.Cell(Rewards, $"RAIDRANDOM_REWARD_{column}_{kind}", row);
    }

    /// <summary>The level of the next enemy.</summary>
    public static long LevelOf(World world, long position, long guild)
    {
        var least = world.Cell("TroopsPosition", "TPOS_LV", position);
        return Last(world, position, guild) switch
        {
            null => least,
            { End: RaidEnd.Won } won => won.Level + Step,
            var lost => Math.Max(least, lost.Level - Step),
        };
    }

    /// <summary>The last raid of a guild against this enemy; null for none. The level of the next one depends on it.</summary>
    public static Raid? Last(World world, long position, long guild) =>
        world.State.Raids.Values.LastOrDefault(raid => raid.Position == position && raid.Guild == guild);

    bool IsNeighbour(long lord) => world.State.Players.GetValueOrDefault(lord)?.Habits is not null;
}
