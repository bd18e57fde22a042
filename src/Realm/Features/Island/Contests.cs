using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>The contest of the week: the ladder and fame take turns. On Monday its best hundred are paid.</summary>
sealed class Contests(World world)
{
    const string Table = "RotationWeekEvent";
    const int Paid = 100;

    /// <summary>The contests by their numbers in the protocol, with their names in the table of rewards.</summary>
    static readonly (long Number, string Code, Func<Player, long> Score)[] Turns =
        [(1, "DUEL", lord => lord[_FIN_COMPE_RP]), (7, "FAME", lord => lord[_FIN_PC_ACC_FAME] - lord.FameBefore)];

    static (long Number, string Code, Func<Player, long> Score) On(DateOnly monday) => Turns[WeekOf(monday) % Turns.Length];

    static int WeekOf(DateOnly monday) => monday.DayNumber / 7;

    [OnEnter(order: 2)]
    void Tell(Player lord)
    {
        var monday = Rankings.MondayOf(world.Now);
        var contest = new COutputBuffer(stackalloc byte[80]);
        contest.WriteVariant64(WeekOf(monday) + 1);
        contest.WriteVariant64(WeekOf(monday));
        contest.WriteVariant64(On(monday).Number);
        contest.WriteASCIIString(On(monday).Code);
        lord.Client?.Words(new(PCCOMMAND_GC_ROTATION_INFO), contest.Written);

        if (lord.PlaceInContest > 0)
            lord.Message("CHATLOG_Contest_Paid", lord.PlaceInContest);
        lord.PlaceInContest = 0;
    }

    [Request(PCCOMMAND_CG_REQ_ROTATION_MYORDER)]
    void TellPlace(Player lord)
    {
        var contest = On(Rankings.MondayOf(world.Now));
        var answer = new COutputBuffer(stackalloc byte[20]);
        answer.WriteVariant64(contest.Number);
        answer.WriteVariant64(Best(world, contest.Score).IndexOf(lord) + 1);
        lord.Client!.Words(new(PCCOMMAND_GC_ROTATION_MYORDER), answer.Written);
    }

    /// <summary>Pays the contest that has ended. Who isn't there hears of it when he comes.</summary>
    public static void Settle(World world)
    {
        var contest = On(Rankings.MondayOf(world.Now).AddDays(-7));
        foreach (var (index, lord) in Best(world, contest.Score).Index())
        {
            var place = index + 1;
            var row = world.Rows(Table).FirstOrDefault(row => world.Tables.GetCSVData(Table, "RWE_ContentType", row) == contest.Code
                && place >= Cell(row, "RankMin") && place <= Cell(row, "RankMax"));
            var reward = Goods.Silver(Cell(row, "SilverMoney"));
            for (var number = 1; number <= 3; number++)
            {
                if (Cell(row, $"Item{number}Name") is > 0 and var item && Cell(row, $"Item{number}Count") is > 0 and var count)
                    reward += Goods.Thing(item, count);
            }
            var received = lord.ReceiveOrKeep(reward);
            if (lord.Client is null)
            {
                lord.PlaceInContest = place;
                continue;
            }
            lord.Message("CHATLOG_Contest_Paid", place);
            lord.TellGain(received);
        }

        long Cell(long row, string column) => Math.Max(0, world.Cell(Table, "RWE_" + column, row));
    }

    static List<Player> Best(World world, Func<Player, long> score) =>
        [.. world.State.Players.Values.Where(lord => score(lord) > 0).OrderByDescending(score).ThenBy(lord => lord.Id).Take(Paid)];
}

sealed partial class Player
{
    /// <summary>His place in a contest that was paid while he was away, until he hears of it.</summary>
    public long PlaceInContest { get; set; }
}
