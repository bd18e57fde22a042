using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>A daily mission: players who have fought their duels, challenges and feuds and turned their cards get a box.</summary>
static class FullDays
{
    [OnNewDay]
    static void Begin(Player lord)
    {
        // If the player hasn't taken yesterday's box, he gets it by letter.
        if (lord.Quests.GetValueOrDefault(FullDayRules.Mission)?[_FIN_QUESTING_FLAG] == MissionFlag.Done)
            lord.Write(Goods.Thing(BoxFor(lord, FullDayRules.Mission, lord.World.Cell("Quest", "QUEST_RETURN_ITEM", FullDayRules.Mission))), "CHATLOG_FullDay_Paid");
        lord.FinishedQuests.Remove(FullDayRules.Mission);
        lord.Quests[FullDayRules.Mission] = new Record { [_FIN_QUESTING_FLAG] = MissionFlag.UnderWay };
    }

    /// <summary>Updates the mission. Feuds count only for members of a guild with a house, because others can't get to the camps.</summary>
    public static void Check(Player lord)
    {
        if (lord.Quests.GetValueOrDefault(FullDayRules.Mission) is { } day && day[_FIN_QUESTING_FLAG] == MissionFlag.UnderWay
            && lord[_FIN_PC_MANTOMAN_TODAY_COUNT] >= Limits.DuelsEachDay && lord[_FIN_PC_DUN_GOT_REWARDCOUNT] >= FullDayRules.Cards && lord[_FIN_PC_COMPE_PRESENT] < 1
            && (lord.Guild is not { House.Count: > 0 } || lord[_FIN_PC_CONQUER_ORDER_PLAYLEFTCOUNT] < 1))
            day[_FIN_QUESTING_FLAG] = MissionFlag.Done;
    }

    /// <summary>The item that a mission gives. For a full day, players with the patron's pass get a better box.</summary>
    public static long BoxFor(Player lord, long mission, long item) =>
        mission == FullDayRules.Mission && Stores.IsPatron(lord) ? FullDayRules.PatronsBox : item;
}
