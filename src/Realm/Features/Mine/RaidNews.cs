using Larkon.Shared;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>What players are shown about this week's raids: those of their own guild, and the rankings of all guilds and players.</summary>
sealed class RaidNews(World world)
{
    /// <summary>The highest number of players in a ranking.</summary>
    const int Places = 100;

    /// <summary>This number of values always fits into a packet.</summary>
    const int NumbersInPacket = 80;

    /// <param name="gallery">What the player looks at: a row id in the table "NationGroup".</param>
    [Request(PCCOMMAND_CG_REQUEST_RAIDINFO_VAR1)]
    void Tell(Player lord, long gallery)
    {
        if (lord.Field?.Aim is MineFloor && !Foremen.CanCall(lord, gallery))
            lord.Message("TEXTBOX_FOREMAN_GUILD");
        var ofWeek = world.State.Raids.Values.Where(raid => !raid.IsSettled).ToList();
        var raids = ofWeek.Where(raid => raid.IsFor(lord)).ToList();
        foreach (var other in raids.SelectMany(raid => raid.Points.Keys.Append(raid.Caller)).Distinct())
            Introduce(lord, other);
        Send(lord, PCCOMMAND_GC_RAID_GUILDORDER_BIN, 4, ofWeek.Where(raid => raid.Guild > 0).GroupBy(raid => raid.Guild).SelectMany(OfGuild));
        var all = ofWeek.SelectMany(raid => raid.Points).GroupBy(one => one.Key, one => one.Value).ToList();
        Send(lord, PCCOMMAND_GC_RAID_PERSONALORDER_BIN, 2, Best(lord, all, points => points.Sum(one => one.Points)));
        Send(lord, PCCOMMAND_GC_RAID_MYGUILDINFO_BIN, 7, raids.SelectMany(raid =>
            (long[])[raid.Id, raid.Position, raid.Caller, raid.LastBlow, raid.Level, (long)raid.End, ServerTime.FromDate(raid.Called)]));
        Send(lord, PCCOMMAND_GC_RAID_MYGUILDDEALPOINT_DETAIL_BIN, 5, raids.SelectMany(raid =>
            raid.Points.SelectMany(one => (long[])[raid.Id, one.Key, one.Value.Points, one.Value.Attacks, one.Value.First])));
        // With each packet, clients begin this list again, so there can be only one.
        Send(lord, PCCOMMAND_GC_RAID_FIRSTDP_PERSONALORDER_BIN, 2, Best(lord, all, points => points.Max(one => one.First)).Take(NumbersInPacket));
        lord.Command(PCCOMMAND_GC_RAID_SENDCOMPLETE_PAR0);
    }

    static long[] OfGuild(IGrouping<long, Raid> raids)
    {
        var last = raids.MaxBy(raid => raid.Called)!;
        return [raids.Key, raids.Sum(raid => raid.Points.Values.Sum(one => one.Points)), last.Position, last.Level];
    }

    IEnumerable<long> Best(Player lord, List<IGrouping<long, RaidPoints>> all, Func<IEnumerable<RaidPoints>, long> count)
    {
        foreach (var (id, points) in all.Select(one => (one.Key, count(one))).OrderByDescending(one => one.Item2).Take(Places))
        {
            Introduce(lord, id);
            yield return id;
            yield return points;
        }
    }

    void Introduce(Player lord, long other)
    {
        if (other != lord.Id && world.State.Players.TryGetValue(other, out var found))
            OtherLords.Introduce(lord, found);
    }

    static void Send(Player lord, int command, int size, IEnumerable<long> numbers)
    {
        foreach (var some in numbers.Chunk(NumbersInPacket / size * size))
        {
            var body = new COutputBuffer(new byte[some.Length * 10]);
            foreach (var number in some)
                body.WriteVariant64(number);
            lord.Words(new(command), body.Written);
        }
    }
}
