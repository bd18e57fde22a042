using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>Who has fought his duels, challenges and feuds and turned his cards today has earned a box. It is a mission that comes anew each day.</summary>
static class FullDays
{
    [OnNewDay]
    static void Begin(Player lord)
    {
        // Who has forgotten yesterday's box finds it among his letters.
        if (lord.Quests.GetValueOrDefault(FullDayRules.Mission)?[_FIN_QUESTING_FLAG] == MissionFlag.Done)
            lord.Write(Goods.Thing(BoxFor(lord, FullDayRules.Mission, lord.World.Cell("Quest", "QUEST_RETURN_ITEM", FullDayRules.Mission))), "CHATLOG_FullDay_Paid");
        lord.FinishedQuests.Remove(FullDayRules.Mission);
        lord.Quests[FullDayRules.Mission] = new Record { [_FIN_QUESTING_FLAG] = MissionFlag.UnderWay };
    }

    /// <summary>Something of today is done. Members of a guild with a house have its feuds, too; without one nobody gets to the camps.</summary>
    public static void Check(Player lord)
    {
        if (lord.Quests.GetValueOrDefault(FullDayRules.Mission) is { } day && day[_FIN_QUESTING_FLAG] == MissionFlag.UnderWay
            && lord[_FIN_PC_MANTOMAN_TODAY_COUNT] >= Limits.DuelsEachDay && lord[_FIN_PC_DUN_GOT_REWARDCOUNT] >= FullDayRules.Cards && lord[_FIN_PC_COMPE_PRESENT] < 1
            && (lord.Guild is not { House.Count: > 0 } || lord[_FIN_PC_CONQUER_ORDER_PLAYLEFTCOUNT] < 1))
            day[_FIN_QUESTING_FLAG] = MissionFlag.Done;
    }

    /// <summary>What a patron gets instead of the ordinary box, if it is for a full day.</summary>
    public static long BoxFor(Player lord, long mission, long item) =>
        mission == FullDayRules.Mission && Stores.IsPatron(lord) ? FullDayRules.PatronsBox : item;
}
