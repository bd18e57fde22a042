using Larkon.Shared;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>Missions: who may take one, whether its goal is reached, and what it pays.</summary>
sealed class Missions(World world)
{
    const string Table = "Quest";
    const long Lesson = 1;
    const long FromList = 2;
    const long UnderWay = 1;
    const long Done = 2;

    /// <summary>What a mission may ask for, with its target and an amount. A mission that asks for anything else cannot be taken yet.</summary>
    readonly Dictionary<long, Func<Player, long, long, bool>> goals = new()
    {
        [1001] = HasBuilt,
        [1002] = (player, position, _) => HasWon(world, player, position),
        [1005] = (player, item, _) => player.Bag.Values.Any(one => one[ENUMLIST._FIN_ITEM_ID] == item),
        // Taxes: the rest after them has begun.
        [13008] = (player, _, _) => player.TimeLines.ContainsKey(GameConstants.COMMAND_ID_LEVY),
        // What a lord has looked at, his missions or his castle, only his client can know.
        [13020] = (_, _, _) => true,
        [13021] = (_, _, _) => true,
    };

    /// <summary>What has to be before a mission begins.</summary>
    readonly Dictionary<long, Func<Player, long, long, bool>> beginnings = new()
    {
        [1001] = HasBuilt,
        [1002] = (player, position, _) => HasWon(world, player, position),
        [1003] = (player, mission, _) => player.FinishedQuests.ContainsKey(mission),
    };

    /// <summary>Where the amounts go that a mission pays.</summary>
    static readonly Dictionary<long, long[]> Purses = new()
    {
        [15001] = [ENUMLIST._FIN_PC_SILVER],
        [15002] = [ENUMLIST._FIN_PC_FOOD],
        [15003] = [ENUMLIST._FIN_PC_ORDER],
        [15004] = [ENUMLIST._FIN_PC_IRON],
        [15005] = [ENUMLIST._FIN_PC_FAME, ENUMLIST._FIN_PC_ACC_FAME],
        [15006] = [ENUMLIST._FIN_PC_JUSTICE],
        [15007] = [ENUMLIST._FIN_PC_TROOPS],
        [15008] = [ENUMLIST._FIN_PC_SILVERCHECK],
        [15010] = [ENUMLIST._FIN_PC_TROOPS],
    };

    readonly Supply supply = new(world);

    [Request(PCCOMMAND_CG_REQ_ACCEPT_QUEST_PAR1)]
    void Accept(Player player, long mission)
    {
        if (Cell("TYPE", mission) is not (Lesson or FromList) || !goals.ContainsKey(Cell("COM_SORT1", mission))
            || player.Quests.ContainsKey(mission) || player.FinishedQuests.ContainsKey(mission) || !Holds(player, mission, "REQ", beginnings))
            return;
        player.Quests[mission] = new Record { [ENUMLIST._FIN_QUESTING_ID] = mission, [ENUMLIST._FIN_QUESTING_FLAG] = UnderWay };
        player.Command(PCCOMMAND_GC_ACCEPTED_QUEST_PAR1, mission);
    }

    /// <summary>The client says that a goal is reached.</summary>
    [Request(PCCOMMAND_CG_REQ_UPDATE_QUESTCOMPLETE_PAR1)]
    void Reach(Player player, long mission)
    {
        if (player.Quests.TryGetValue(mission, out var record) && Holds(player, mission, "COM", goals))
            record[ENUMLIST._FIN_QUESTING_FLAG] = Done;
    }

    [Request(PCCOMMAND_CG_REQ_FINISH_QUEST_PAR1)]
    void Finish(Player player, long mission)
    {
        if (player.Quests.GetValueOrDefault(mission)?[ENUMLIST._FIN_QUESTING_FLAG] != Done || !Deeds.MayTake(world, player, mission) || !Pay(player, mission))
            return;
        player.Quests.Remove(mission);
        player.FinishedQuests[mission] = new Record { [ENUMLIST._FIN_QUESTCOM_ID] = mission, [ENUMLIST._FIN_QUESTCOM_COUNT] = 1 };
        player.Command(PCCOMMAND_GC_FINISHED_QUEST_PAR1, mission);
    }

    /// <summary>Lessons cannot be given up.</summary>
    [Request(PCCOMMAND_CG_REQ_DELETE_QUEST_PAR1)]
    void GiveUp(Player player, long mission)
    {
        if (Cell("TYPE", mission) == FromList)
            player.Quests.Remove(mission);
    }

    /// <returns>False when there is no room for the reward: then the mission waits.</returns>
    bool Pay(Player player, long mission)
    {
        var (item, commander) = (Cell("RETURN_ITEM", mission), Cell("RETURN_CMD", mission));
        if (item > 0 && player.Bag.Count >= player[ENUMLIST._FIN_PC_MAX_ITEMSLOT])
        {
            player.Message("MSYS_ITEM_FULL");
            return false;
        }
        if (commander > 0 && player.Commanders.Count >= player[ENUMLIST._FIN_PC_MAX_CMDSLOT])
        {
            player.Message("MSYS_COMMANDER_FULL");
            return false;
        }

        for (var number = 1; number <= 3; number++)
        {
            foreach (var purse in Purses.GetValueOrDefault(Cell($"RETURN_TYPE{number}", mission)) ?? [])
                player[purse] += Cell($"RETURN_VALUE{number}", mission);
        }
        if (item > 0)
            supply.Item(player, item, Math.Max(1, Cell("RETURN_ITEM_VALUE", mission)));
        if (commander > 0)
            supply.Commander(player, commander, level: 1);
        return true;
    }

    /// <summary>Whether both conditions of a mission hold; one that is not set does.</summary>
    bool Holds(Player player, long mission, string when, Dictionary<long, Func<Player, long, long, bool>> checks)
    {
        for (var number = 1; number <= 2; number++)
        {
            var sort = Cell($"{when}_SORT{number}", mission);
            if (sort > 0 && checks.GetValueOrDefault(sort)?.Invoke(player, Cell($"{when}_TYPE{number}", mission), Cell($"{when}_VALUE{number}", mission)) != true)
                return false;
        }
        return true;
    }

    long Cell(string column, long mission) => world.Cell(Table, "QUEST_" + column, mission);

    static bool HasBuilt(Player player, long building, long level) => player.BuildingLevel(building) >= level;

    static bool HasWon(World world, Player player, long position) =>
        player.TroopPositions.GetValueOrDefault(world.Cell("TroopsPosition", "TPOS_NAT", position))?
            .GetValueOrDefault(position)?[ENUMLIST._FIN_TROOPS_POS_WIN] == 1;
}
