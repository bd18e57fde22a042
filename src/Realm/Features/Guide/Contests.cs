/*
 * Runs a contest that changes each week, tells players about it and pays its winners. The contest
 * follows from the date alone: On takes the number of the week and picks an entry of Turns, so
 * nothing about the turn is stored. Best ranks the players by that entry's score, both for the
 * places shown during the week and for the rewards in Settle. Settle has to run while the scores
 * of the ended week still stand.
 */
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>The weekly contest. Ladder, raids, feuds and fame take turns. On Monday the best hundred players get rewards.</summary>
sealed class Contests(World world)
{
    const string Table = "RotationWeekEvent";
    const string Ladder = "DUEL";
    /// <summary>
    /// Limits the places that TellPlace can show as well as the rewards.
    /// </summary>
    const int Paid = 100;

    /// <summary>The contests: the number in the protocol, the name in the table of rewards, and the score.</summary>
    static readonly (long Number, string Code, Func<Player, DateOnly, long> Score)[] Turns =
        [
            (1, Ladder, (lord, _) => lord[_FIN_COMPE_RP]), (5, "RAID", (lord, _) => RaidWeek.PointsOf(lord)), (7, "FAME", Rankings.FameOf),
            (4, "FEUD", (lord, _) => Feuds.PointsOf(lord)),
        ];

    readonly Census<List<Player>> ahead = new(world, () => Best(world, Rankings.MondayOf(world.Now)));

    /// <summary>
    /// Week 105700 leaves 0 when divided by 4 and is the ladder's, and week 105701 is that of the
    /// raids. Adding or moving an entry in Turns therefore changes the contest of the running week
    /// too.
    /// </summary>
    static (long Number, string Code, Func<Player, DateOnly, long> Score) On(DateOnly monday) => Turns[WeekOf(monday) % Turns.Length];

    /// <summary>
    /// Day 0 of DateOnly is a Monday, so the division leaves no rest for a Monday.
    /// </summary>
    static int WeekOf(DateOnly monday) => monday.DayNumber / 7;

    /// <summary>The next Monday on which the ladder is paid, and the one before.</summary>
    public static (DateOnly Next, DateOnly Last) SettlementsOfLadder(DateOnly monday)
    {
        while (On(monday).Code != Ladder)
            monday = monday.AddDays(7);
        // The loop has stopped at the Monday that begins a ladder week. Payment follows 7 days
        // later, and with four turns the payment before it was 21 days before that Monday.
        return (monday.AddDays(7), monday.AddDays(7 - 7 * Turns.Length));
    }

    [OnEnter(order: 2)]
    [Every(Pace.Week)]
    void Tell(Player lord)
    {
        var monday = Rankings.MondayOf(world.Now);
        var contest = new COutputBuffer(stackalloc byte[80]);
        contest.WriteVariant64(WeekOf(monday) + 1);
        contest.WriteVariant64(WeekOf(monday));
        contest.WriteVariant64(On(monday).Number);
        contest.WriteASCIIString(On(monday).Code);
        lord.Client?.Words(new(PCCOMMAND_GC_ROTATION_INFO), contest.Written);
    }

    [Request(PCCOMMAND_CG_REQ_ROTATION_MYORDER)]
    void TellPlace(Player lord)
    {
        var answer = new COutputBuffer(stackalloc byte[20]);
        answer.WriteVariant64(On(Rankings.MondayOf(world.Now)).Number);
        // IndexOf gives -1 for a player who isn't in the list, so 0 means no place.
        answer.WriteVariant64(ahead.Answer.IndexOf(lord) + 1);
        lord.Client!.Words(new(PCCOMMAND_GC_ROTATION_MYORDER), answer.Written);
    }

    /// <summary>Pays the contest that has ended, before the scores are reset.</summary>
    [Every(Pace.Week)]
    void Settle(DateTime due)
    {
        // The due time lies in the new week, so the contest to pay began one Monday earlier.
        var ended = Rankings.MondayOf(due).AddDays(-7);
        var contest = On(ended);
        // Neighbours need no rewards.
        foreach (var (index, lord) in Best(world, ended).Index().Where(one => one.Item.Habits is null))
        {
            // The index was given before neighbours were left out, so they still hold places: a
            // player behind one neighbour is second, not first.
            var place = index + 1;
            var row = world.Rows(Table).FirstOrDefault(row => world.Tables.GetCSVData(Table, "RWE_ContentType", row) == contest.Code
                && place >= Cell(row, "RankMin") && place <= Cell(row, "RankMax"));
            var reward = Goods.Silver(ContestRules.Silver(Cell(row, "SilverMoney"), lord[_FIN_PC_LEVEL]));
            for (var number = 1; number <= 3; number++)
            {
                if (Cell(row, $"Item{number}Name") is > 0 and var item && Cell(row, $"Item{number}Count") is > 0 and var count)
                    reward += Goods.Thing(item, count);
            }
            if (contest.Code == Ladder)
            {
                // Read outside the lambda, so the letter has the score of this moment whenever it
                // is built.
                var points = contest.Score(lord, ended);
                lord.Write(reward, () => new Letter(lord)
                {
                    Type = MailType.MailTYPE_SystemCompeteReward, Title = "MSYSM_LadderTitle", Text = "MSYSM_LadderCon", Numbers = [points, place, 0],
                });
            }
            else
                lord.Write(reward, "CHATLOG_Contest_Paid", place);
        }

        long Cell(long row, string column) => Math.Max(0, world.Cell(Table, "RWE_" + column, row));
    }

    /// <summary>The best players of the contest in the week that begins on a Monday.</summary>
    static List<Player> Best(World world, DateOnly monday)
    {
        var score = On(monday).Score;
        // Players without points are left out, so the list can be shorter than a hundred. Equal
        // scores go by id, which keeps the order the same in each call.
        return [.. world.State.Players.Values.Where(lord => score(lord, monday) > 0).OrderByDescending(lord => score(lord, monday)).ThenBy(lord => lord.Id).Take(Paid)];
    }
}
