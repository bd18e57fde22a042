/*
 * Lets a player draw a limited number of missions each day, the first ones free and the later ones
 * for gold. Two counts work together: the day's total decides whether a lot costs anything, and
 * Player.Lots decides how many are left in each grade. Draw raises both and BeginDay clears both.
 * Each change ends in Tell, which sends the grades and their counts.
 */
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>The lottery for missions. It has the same lots each day, and those that were drawn don't return until midnight.</summary>
sealed class Lottery(World world)
{
    const string Table = "LotteryInfo";
    const long RowId = 1;
    const long FirstLevel = 36;

    [OnNewDay]
    void BeginDay(Player lord)
    {
        lord[_FIN_PC_LOTTERY_TODAY_COUNT] = 0;
        lord.Lots.Clear();
        Tell(lord);
    }

    [Request(PCCOMMAND_CG_REQUEST_LOTTERYINFO_VAR0)]
    void Open(Player lord)
    {
        Tell(lord);
        lord.Serialized(PCCOMMAND_GC_OPEN_LOTTERYINFO_VAR0);
    }

    /// <summary>Draws a mission. The client sends whether it has shown a price. If it hasn't shown the right one, nothing is drawn.</summary>
    [Request(PCCOMMAND_CG_CHOOSE_LOTTERYQUEST_VAR1)]
    void Draw(Player lord, byte[] body)
    {
        if (lord.BuildingLevel(GameConstants.MainBuildingID) < FirstLevel || lord[_FIN_PC_LOTTERY_TODAY_COUNT] >= Limits.LotsEachDay)
            return;
        var isPaid = lord[_FIN_PC_LOTTERY_TODAY_COUNT] >= Limits.FreeLotsEachDay;
        // Missions that the player holds already can't be drawn again.
        var missions = world.Rows("Quest").Where(row => Cell("TYPE", row) == MissionRules.Drawn && !lord.Quests.ContainsKey(row)).ToLookup(row => Cell("GRADE", row));
        // A grade without a free mission is dropped, or the pick within the grade below could find
        // nothing.
        var urn = Enumerable.Range(1, Limits.GradesOfLots).Select(GradeOf).Where(grade => missions.Contains(grade.Grade))
            .Select(grade => (grade.Grade, Left: Left(lord, grade))).ToList();
        if (urn.Sum(grade => grade.Left) < 1)
        {
            lord.Message("NSYS_LOTTERY_ALL_HELD");
            return;
        }
        // Read as isPaid != (number > 0): what the client showed must match what the lot costs
        // now. Gold is taken only after that.
        if (isPaid != new CInputBuffer(body).ReadVarint64() > 0 || (isPaid && !lord.Pay(Goods.Gold(Prices.Lot))))
            return;
        // First a grade is drawn from the lots left, then one of its missions, each with the same
        // chance.
        var drawn = world.Random.Draw(urn);
        var mission = missions[drawn].ElementAt(world.Random.Next(missions[drawn].Count()));
        // A mission that was finished before can come up again, so its mark is removed before it
        // begins.
        lord.FinishedQuests.Remove(mission);
        Missions.Begin(world, lord, mission);
        lord.Lots[drawn] = lord.Lots.GetValueOrDefault(drawn) + 1;
        lord[_FIN_PC_LOTTERY_TODAY_COUNT]++;
        lord.Message("TEXTBOX_LotteryQuest_Drawn", mission);
        Tell(lord);
    }

    (long Grade, long Most) GradeOf(int number) => (world.Cell(Table, $"LOTTERY_TYPE_{number}", RowId), world.Cell(Table, $"LOTTERY_MAXCOUNT_{number}", RowId));

    /// <summary>
    /// With 5 lots in a grade and 2 drawn, 3 are left. It stays at 0 if more were drawn than the
    /// table allows.
    /// </summary>
    static long Left(Player lord, (long Grade, long Most) grade) => Math.Max(0, grade.Most - lord.Lots.GetValueOrDefault(grade.Grade));

    /// <summary>
    /// The number of grades comes first, then each grade with its drawn lots: four grades make 1 +
    /// 4 * 2 = 9 numbers.
    /// </summary>
    void Tell(Player lord) => lord.Serialized(
        PCCOMMAND_GC_LOTTERYINFO_VAR9,
        [
            Limits.GradesOfLots,
            .. Enumerable.Range(1, Limits.GradesOfLots).Select(number => GradeOf(number).Grade)
                .SelectMany(grade => new[] { grade, lord.Lots.GetValueOrDefault(grade) }),
        ]);

    long Cell(string column, long mission) => world.Cell("Quest", "QUEST_" + column, mission);
}

sealed partial class Player
{
    /// <summary>The number of missions that the player has drawn today, by their grade.</summary>
    public KeptMap<long, long> Lots { get; } = [];
}
