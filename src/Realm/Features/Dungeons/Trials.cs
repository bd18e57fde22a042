using System.Buffers.Binary;
using System.Globalization;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>Trials: dungeons for a single player. The best times of each week are ranked.</summary>
sealed class Trials
{
    const int LongestRanking = 100;

    readonly World world;
    readonly Census<Dictionary<long, List<(Player Lord, long Time)>>> rankings;

    public Trials(World world)
    {
        this.world = world;
        rankings = new(world, () => world.Tables.Rows("Dungeon").Select(row => row.ID).Where(IsTrial).ToDictionary(trial => trial, Rank));
    }

    [Request(PCCOMMAND_CG_REQ_PRUN_RANK_LIST_PAR0)]
    void Open(Player lord)
    {
        lord.Binary(new(PCCOMMAND_GC_PDUN_RECORD_BIN), Write(lord.TrialTimes.SelectMany(one => (long[])[one.Key, one.Value.BestOf(world.Now), one.Value.Best])));
        foreach (var (trial, ranking) in rankings.Answer.Where(one => one.Value.Count > 0))
        {
            ranking.ForEach(one => OtherLords.Introduce(lord, one.Lord));
            lord.Binary(new(PCCOMMAND_GC_RANK_PDUN_LIST), Write(ranking.SelectMany(one => (long[])[one.Lord.Id, one.Time, trial, one.Lord[_FIN_PC_LEVEL]])));
        }
        lord.Command(PCCOMMAND_GC_SENDCOMPLETE_PDUN_RANK);
    }

    /// <summary>The best times of this week.</summary>
    List<(Player Lord, long Time)> Rank(long trial) =>
    [
        .. world.State.Players.Values.Select(one => (Lord: one, Time: one.TrialTimes.GetValueOrDefault(trial)?.BestOf(world.Now) ?? 0))
            .Where(one => one.Time > 0).OrderBy(one => one.Time).Take(LongestRanking),
    ];

    [Request(PCCOMMAND_CG_START_PDUNGEON_PAR1)]
    void Begin(Player lord, long trial)
    {
        if (!IsTrial(trial) || BattleRoom.KeepsHimWaiting(lord) || !Dungeons.MayEnter(world, lord, trial) || lord[_FIN_PC_PDUN_PLAYLEFTCOUNT] < 1)
            return;
        lord[_FIN_PC_PDUN_PLAYLEFTCOUNT]--;
        lord.Room?.Leave(lord);
        Field.Open(new Trial(world, trial)).Join(lord, Field.Left);
    }

    /// <summary>Saves the time of a player who has won a trial, if it is his best one and his level isn't above that of the trial.</summary>
    public static void Remember(Player lord, long trial, long time)
    {
        var (now, before) = (lord.World.Now, lord.TrialTimes.GetValueOrDefault(trial));
        var counts = lord[_FIN_PC_LEVEL] <= lord.World.Cell("Dungeon", "DG_CMD_REQLV", trial);
        lord.TrialTimes[trial] = new TrialTime(Better(before?.Best ?? 0), Better(before?.BestOf(now) ?? 0), TrialTime.WeekOf(now));

        long Better(long old) => !counts ? old : old == 0 ? time : Math.Min(old, time);
    }

    bool IsTrial(long dungeon) => Dungeons.KindOf(world, dungeon) == DUNGEON_TYPE.DUNGEON_TYPE_PRIVATE;

    static byte[] Write(IEnumerable<long> numbers) => [.. numbers.SelectMany(number =>
    {
        var bytes = new byte[4];
        BinaryPrimitives.WriteInt32LittleEndian(bytes, (int)Math.Min(number, int.MaxValue));
        return bytes;
    })];
}

/// <summary>A player's best times in a trial, in milliseconds; 0 if he has won it without a time that counts.</summary>
/// <param name="Week">The week of <paramref name="BestOfWeek"/>.</param>
sealed record TrialTime(long Best, long BestOfWeek, int Week)
{
    public static int WeekOf(DateTime time) => ISOWeek.GetYear(time) * 100 + ISOWeek.GetWeekOfYear(time);

    /// <summary>The best time in the current week; 0 for none.</summary>
    public long BestOf(DateTime now) => WeekOf(now) == Week ? BestOfWeek : 0;
}

sealed partial class Player
{
    public KeptMap<long, TrialTime> TrialTimes { get; } = [];
}
