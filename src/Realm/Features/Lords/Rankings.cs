using System.Buffers.Binary;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>The rankings of all players: in total, and for this week. Weeks begin on Monday.</summary>
sealed class Rankings
{
    const int Listed = 100;
    const int RowSize = 12;

    readonly World world;
    readonly Census<Ranking[]> all;

    public Rankings(World world)
    {
        this.world = world;
        all = new(world, Rank);
    }

    [Request(PCCOMMAND_CG_REQ_RANK_LIST_PAR1)]
    void Tell(Player lord)
    {
        lord.Command(PCCOMMAND_GC_RESET_RANK_PAR1, 1);
        GuildList.TellAll(lord);
        var told = new HashSet<long> { lord.Id };
        foreach (var (command, first, rows) in all.Answer)
        {
            foreach (var other in first.Where(one => told.Add(one.Id)))
                OtherLords.Introduce(lord, other);
            lord.Rows(new(command), rows, RowSize);
        }
        lord.Command(PCCOMMAND_GC_SENDCOMPLETE_RANK, FameOf(lord, ThisMonday), LaurelsOf(lord, ThisMonday));
    }

    Ranking[] Rank()
    {
        var monday = ThisMonday;
        (int Command, Func<Player, long> ScoreOf, Podium First)[] rankings =
        [
            (PCCOMMAND_GC_RANK_FAME_LIST, one => one[_FIN_PC_ACC_FAME], new(Listed)),
            (PCCOMMAND_GC_RANK_JUSTICE_LIST, one => one[_FIN_PC_ACCUMULATE_JUSTICE], new(Listed)),
            (PCCOMMAND_GC_RANK_PVP_LIST, one => one[_FIN_COMPE_RP], new(Listed)), (PCCOMMAND_GC_RANK_WEEK_FAME_LIST, one => FameOf(one, monday), new(Listed)),
            (PCCOMMAND_GC_RANK_WEEK_JUSTICE_LIST, one => LaurelsOf(one, monday), new(Listed)),
        ];
        foreach (var lord in world.State.Players.Values)
        {
            foreach (var (_, scoreOf, first) in rankings)
                first.Pass(lord, scoreOf(lord));
        }
        return Array.ConvertAll(rankings, one => new Ranking(one.Command, one.First.Places.ConvertAll(place => place.Lord), Written(one.First.Places)));
    }

    /// <summary>For each player his id, his score and his place.</summary>
    static byte[] Written(List<(Player Lord, long Score)> first)
    {
        var body = new byte[RowSize * first.Count];
        foreach (var (index, (lord, score)) in first.Index())
        {
            var row = body.AsSpan(RowSize * index);
            BinaryPrimitives.WriteInt32LittleEndian(row, (int)lord.Id);
            BinaryPrimitives.WriteInt32LittleEndian(row[4..], (int)Math.Min(score, int.MaxValue));
            BinaryPrimitives.WriteInt32LittleEndian(row[8..], index + 1);
        }
        return body;
    }

    /// <summary>The players in a ranking, and the rows for clients.</summary>
    sealed record Ranking(int Command, List<Player> First, byte[] Rows);

    /// <summary>The fame that a player has gained in the week from a Monday on; 0 if he wasn't counted in that week.</summary>
    public static long FameOf(Player lord, DateOnly monday) => IsCounted(lord, monday) ? lord[_FIN_PC_ACC_FAME] - lord.FameBefore : 0;

    static long LaurelsOf(Player lord, DateOnly monday) => IsCounted(lord, monday) ? lord[_FIN_PC_ACCUMULATE_JUSTICE] - lord.LaurelsBefore : 0;

    /// <summary>Whether a player's count is that of this week. If the clock was wrong, it may have begun in the middle of a week.</summary>
    static bool IsCounted(Player lord, DateOnly monday) => lord.Week >= monday && lord.Week < monday.AddDays(7);

    DateOnly ThisMonday => MondayOf(world.Now);

    public static DateOnly MondayOf(DateTime time) => DateOnly.FromDateTime(time.AddDays(-(((int)time.DayOfWeek + 6) % 7)));

    [OnEnter]
    [Every(Pace.Week)]
    void Begin(Player lord)
    {
        if (lord.Week < ThisMonday)
            (lord.Week, lord.FameBefore, lord.LaurelsBefore) = (ThisMonday, lord[_FIN_PC_ACC_FAME], lord[_FIN_PC_ACCUMULATE_JUSTICE]);
        TellSettlements(lord);
    }

    /// <summary>
    /// Adds the fame and laurels of an evening to a neighbour's week, so that players have competitors. His totals stay as they are, because his castle doesn't
    /// grow either. A tenth of them is the limit: nobody gains more in a week than in his life.
    /// </summary>
    [OnVisit]
    void Compete(Player neighbour)
    {
        const int battles = 20, duels = 4;
        Begin(neighbour);
        neighbour.FameBefore -= Math.Min(battles * War.FameFor(neighbour), neighbour[_FIN_PC_ACC_FAME] / 10);
        neighbour.LaurelsBefore -= Math.Min(duels, neighbour[_FIN_PC_ACCUMULATE_JUSTICE] / Limits.LaurelsForDuel / 10) * Limits.LaurelsForDuel;
    }

    /// <summary>Sends the dates of all rankings that end regularly: the number in the protocol, the next end, and the last one.</summary>
    void TellSettlements(Player lord)
    {
        const long ladder = 1, trials = 2, flags = 3, feuds = 4, raids = 5, laurels = 6, fame = 7;
        var (next, last) = (ThisMonday.AddDays(7), ThisMonday);
        var (ladderNext, ladderLast) = Contests.SettlementsOfLadder(ThisMonday);
        (long, DateOnly, DateOnly)[] all = [(ladder, ladderNext, ladderLast),
            .. ((long[])[trials, flags, feuds, raids, laurels, fame]).Select(counted => (counted, next, last))];
        var told = new COutputBuffer(stackalloc byte[200]);
        told.WriteVariant64(all.Length);
        foreach (var (number, after, before) in all)
        {
            told.WriteVariant64(number);
            told.WriteVariant64(AsNumber(after));
            told.WriteVariant64(AsNumber(before));
        }
        lord.Client?.Words(new(PCCOMMAND_GC_SETTLEMENT_TIME_INFO), told.Written);

        static long AsNumber(DateOnly day) => ServerTime.FromDate(day.ToDateTime(TimeOnly.MinValue));
    }
}
