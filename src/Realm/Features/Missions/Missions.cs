using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.MissionRules;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>Missions: who may take one, whether its goal is reached, and what it pays.</summary>
sealed class Missions(World world)
{
    const string Table = "Quest";

    /// <summary>Goals of these kinds ask how often something is done from now on.</summary>
    const long HowOften = 20000;

    /// <summary>Whoever writes missions reads which ones nobody can end.</summary>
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

    /// <summary>A mission is under way. What the lord has done before counts, unless it asks how often, or for a field and he has lost his.</summary>
    public static void Begin(World world, Player player, long mission)
    {
        var quest = player.Quests[mission] = new Record { [_FIN_QUESTING_FLAG] = MissionFlag.UnderWay };
        if (MissionRules.Goal(world.Tables, mission) is not { } goal || world.Cell(Table, "QUEST_COM_SORT1", mission) >= HowOften)
            return;
        FirstField.Begin(player, goal.Deed);
        if (goal.Deed == Deed.PlaceCommander && goal.Target > 0)
            Count(quest, player.HasInFront(goal.Target) ? 1 : 0, goal.Amount);
        else if (goal.Deed == Deed.WearGear)
            Count(quest, player.Wears(goal.Target) ? 1 : 0, goal.Amount);
        else if (goal.Deed == Deed.UseThing)
            return; // Other things that were used are not this one.
        else if (goal.Deed != Deed.TakeField || world.EstateOf(player, Land.Farm) is not null)
            Count(quest, player.Done.GetValueOrDefault((long)goal.Deed), goal.Amount);
    }

    /// <summary>All missions hear what a lord has done.</summary>
    [OnDeed]
    void Count(Player player, Deed deed, long target, long amount)
    {
        foreach (var (mission, quest) in player.Quests)
        {
            if (MissionRules.Goal(world.Tables, mission) is { } goal && goal.Deed == deed && (goal.Target == 0 || goal.Target == target || IsGone(player, goal)))
                Count(quest, amount, goal.Amount);
        }
    }

    /// <summary>Whether a mission is about somebody who serves the lord no more, or a thing that he has sold. Anybody or anything else will do then.</summary>
    static bool IsGone(Player player, (Deed Deed, long Target, long) goal) =>
        (goal.Deed == Deed.PlaceCommander && !player.Knows(goal.Target)) || (goal.Deed is Deed.WearGear or Deed.UseThing && player.CountOf(goal.Target) == 0);

    /// <summary>The client says that a goal is reached.</summary>
    [Request(PCCOMMAND_CG_REQ_UPDATE_QUESTCOMPLETE_PAR1)]
    void Reach(Player player, long mission)
    {
        if (!player.Quests.TryGetValue(mission, out var quest))
            return;
        var isReached = MissionRules.Goal(world.Tables, mission) is { } goal
            ? MissionRules.IsLook(goal.Deed) || quest[_FIN_QUESTING_COUNT] >= goal.Amount
            : MissionRules.IsReached(world.Tables, player, mission);
        // Meanwhile the client has put a mark of its own there.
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
            player.Command(PCCOMMAND_GC_GAINCMD_BYQUEST_PAR1, player.Commanders.Keys.Max()); // whoever came last
    }

    /// <summary>
    /// Errands that can be done more than once follow each other in circles. On the day after the last one of a circle all of it is open again: some
    /// take a moment, and would pay without end.
    /// </summary>
    [OnNewDay]
    void BeginAgain(Player player)
    {
        foreach (var last in player.ClosedCircles)
        {
            for (var one = last; IsInCircle(one); one = Before(one))
                player.FinishedQuests.Remove(one);
        }
        player.ClosedCircles.Clear();
    }

    bool IsInCircle(long errand) => Cell("TYPE", errand) == Lesson && Cell("FIN_COUNT", errand) > 1;

    long Before(long errand) => Cell("REQ_SORT2", errand) == MissionRules.Mission ? Cell("REQ_TYPE2", errand) : 0;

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
    /// <summary>How often, or how much, he has done of each <see cref="Deed"/>.</summary>
    public KeptMap<long, long> Done { get; } = [];

    /// <summary>The last errands of the circles that he has closed today.</summary>
    public KeptSet<long> ClosedCircles { get; } = [];
}
