using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.MissionRules;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>Missions: which ones a player can accept, whether their goals are reached, and the rewards.</summary>
sealed class Missions(World world)
{
    const string Table = "Quest";

    /// <summary>Goals from this kind on count only what is done after the mission has begun.</summary>
    const long FirstGoalFromZero = 20000;

    /// <summary>Reports missions with invalid goals, so that the authors of the table can correct them.</summary>
    public static void ReportUnknownGoals(World world)
    {
        foreach (var mission in world.Rows(Table))
        {
            foreach (var kind in MissionRules.UnknownGoals(world.Tables, mission))
                world.Report($"Mission {mission} has a goal of the kind {kind}, which does not exist. Nobody can reach it.");
        }
    }

    [Request(PCCOMMAND_CG_REQ_ACCEPT_QUEST_PAR1)]
    void Accept(Player player, long mission)
    {
        if (Cell("TYPE", mission) is not (Lesson or FromList) || player.Quests.ContainsKey(mission) || player.HasFinished(mission)
            || !MissionRules.MayBegin(world.Tables, player, mission))
            return;
        Begin(world, player, mission);
        player.Command(PCCOMMAND_GC_ACCEPTED_QUEST_PAR1, mission);
    }

    /// <summary>Begins a mission. What the player has done before counts, unless the goal excludes that, or is a field that he has lost.</summary>
    public static void Begin(World world, Player player, long mission)
    {
        var quest = player.Quests[mission] = new Record { [_FIN_QUESTING_FLAG] = MissionFlag.UnderWay };
        if (MissionRules.Goal(world.Tables, mission) is not { } goal || world.Cell(Table, "QUEST_COM_SORT1", mission) >= FirstGoalFromZero)
            return;
        FirstField.Begin(player, goal.Deed);
        if (goal.Deed == Deed.PlaceCommander && goal.Target > 0)
            Count(quest, player.HasInFront(goal.Target) ? 1 : 0, goal.Amount);
        else if (goal.Deed == Deed.WearGear)
            Count(quest, player.Wears(goal.Target) ? 1 : 0, goal.Amount);
        else if (goal.Deed == Deed.UseThing)
            return; // The number of used items doesn't tell which ones they were.
        else if (goal.Deed != Deed.TakeField || world.EstateOf(player, Land.Farm) is not null)
            Count(quest, player.Done.GetValueOrDefault((long)goal.Deed), goal.Amount);
    }

    /// <summary>Counts what a player has done for all his missions.</summary>
    [OnDeed]
    void Count(Player player, Deed deed, long target, long amount)
    {
        foreach (var (mission, quest) in player.Quests)
        {
            if (MissionRules.Goal(world.Tables, mission) is { } goal && goal.Deed == deed && (goal.Target == 0 || goal.Target == target || IsGone(player, goal)))
                Count(quest, amount, goal.Amount);
        }
    }

    /// <summary>Whether the goal is about a commander who has left or an item that the player has sold. Then any other one counts too.</summary>
    static bool IsGone(Player player, (Deed Deed, long Target, long) goal) =>
        (goal.Deed == Deed.PlaceCommander && !player.Knows(goal.Target)) || (goal.Deed is Deed.WearGear or Deed.UseThing && player.CountOf(goal.Target) == 0);

    /// <summary>Completes a mission whose goal is reached, as the client reports.</summary>
    [Request(PCCOMMAND_CG_REQ_UPDATE_QUESTCOMPLETE_PAR1)]
    void Reach(Player player, long mission)
    {
        if (!player.Quests.TryGetValue(mission, out var quest))
            return;
        var isReached = MissionRules.Goal(world.Tables, mission) is { } goal
            ? MissionRules.IsLook(goal.Deed) || quest[_FIN_QUESTING_COUNT] >= goal.Amount
            : MissionRules.IsReached(world.Tables, player, mission);
        // The client has changed its own value meanwhile, so it has to be told in any case.
        if (isReached)
            quest.Say(_FIN_QUESTING_FLAG, MissionFlag.Done);
    }

    [Request(PCCOMMAND_CG_REQ_FINISH_QUEST_PAR1)]
    void Finish(Player player, long mission)
    {
        if (player.Quests.GetValueOrDefault(mission)?[_FIN_QUESTING_FLAG] != MissionFlag.Done || !Deeds.MayTake(world, player, mission)
            || !player.Receive(RewardOf(player, mission)))
            return;
        player.Quests.Remove(mission);
        player.FinishedQuests[mission] = new Record { [_FIN_QUESTCOM_COUNT] = 1 };
        if (IsInCircle(mission) && !world.Rows(Table).Any(one => IsInCircle(one) && Before(one) == mission))
            player.ClosedCircles.Add(mission);
        player.Command(PCCOMMAND_GC_FINISHED_QUEST_PAR1, mission);
        if (Cell("RETURN_CMD", mission) > 0)
            player.Command(PCCOMMAND_GC_GAINCMD_BYQUEST_PAR1, player.Commanders.Keys.Max()); // the newest one has the highest id
    }

    /// <summary>
    /// Lessons that can be repeated form circles, in which one follows another. On the day after the last one of a circle, all of them are open again. If they
    /// were open at once, players could earn without limit.
    /// </summary>
    [OnNewDay]
    void BeginAgain(Player player)
    {
        foreach (var last in player.ClosedCircles)
        {
            for (var lesson = last; IsInCircle(lesson); lesson = Before(lesson))
                player.FinishedQuests.Remove(lesson);
        }
        player.ClosedCircles.Clear();
    }

    bool IsInCircle(long lesson) => Cell("TYPE", lesson) == Lesson && Cell("FIN_COUNT", lesson) > 1;

    long Before(long lesson) => Cell("REQ_SORT2", lesson) == MissionRules.Mission ? Cell("REQ_TYPE2", lesson) : 0;

    [Request(PCCOMMAND_CG_REQ_DELETE_QUEST_PAR1)]
    void GiveUp(Player player, long mission)
    {
        if (MayGiveUp(world.Tables, mission))
            player.Quests.Remove(mission);
    }

    Goods RewardOf(Player player, long mission)
    {
        var reward = Goods.None;
        for (var number = 1; number <= 3; number++)
        {
            if (PurseOf(Cell($"RETURN_TYPE{number}", mission)) is > 0 and var purse)
                reward += Goods.Of(purse, Cell($"RETURN_VALUE{number}", mission));
        }
        if (FullDays.BoxFor(player, mission, Cell("RETURN_ITEM", mission)) is > 0 and var item)
            reward += Goods.Thing(item, Math.Max(1, Cell("RETURN_ITEM_VALUE", mission)));
        if (Cell("RETURN_CMD", mission) is > 0 and var commander)
            reward += Goods.Person(commander, Math.Max(1, player.BuildingLevel(GameConstants.MainBuildingID)));
        return reward;
    }

    long Cell(string column, long mission) => world.Cell(Table, "QUEST_" + column, mission);

    static void Count(Record quest, long amount, long goal)
    {
        quest[_FIN_QUESTING_COUNT] = Math.Min(quest[_FIN_QUESTING_COUNT] + amount, goal);
        if (quest[_FIN_QUESTING_COUNT] == goal && quest[_FIN_QUESTING_FLAG] == MissionFlag.UnderWay)
            quest[_FIN_QUESTING_FLAG] = MissionFlag.Done;
    }
}

sealed partial class Player
{
    /// <summary>The total of each <see cref="Deed"/> that the player has done.</summary>
    public KeptMap<long, long> Done { get; } = [];

    /// <summary>The last lessons of the circles that the player has finished today.</summary>
    public KeptSet<long> ClosedCircles { get; } = [];
}
