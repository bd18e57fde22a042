using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>
/// The soldiers of a lord before and after a battle. Some of the wounded stand up again, and the barracks replace the others, the first
/// line first. When they are empty the gaps stay.
/// </summary>
static class Losses
{
    /// <summary>
    /// The soldiers that others can still take from a lord, a third of his barracks. Count them anew for each battle: a lord can join a war with empty
    /// barracks and fill them afterwards.
    /// </summary>
    /// <param name="lost">How many soldiers they have taken before.</param>
    public static long AtStake(Player lord, long lost = 0) => Math.Max(0, (lord[_FIN_PC_TROOPS] + lost) / 3 - lost);

    /// <param name="most">If more have fallen, the others stand up again.</param>
    /// <returns>The soldiers who do not come back.</returns>
    public static long Take(Player lord, Battle battle, BattleSide side, long most = long.MaxValue)
    {
        var lost = 0L;
        foreach (var one in battle.Fighters.Where(one => one.Side == side).OrderBy(one => BattlePlaces.Line(one.FirstPlace)))
        {
            if (!lord.Commanders.TryGetValue(one.Id, out var commander))
                continue;
            var fallen = Math.Max(0, commander[_FIN_CUR_FORCE] - one.Men);
            var gone = Math.Min(fallen - fallen * Math.Clamp(one[AE_Field.CAE_CURE] + lord[_FIN_PC_CURE_ALL], 0, 1000) / 1000, most - lost);
            commander[_FIN_CUR_FORCE] -= gone - Replace(lord, gone);
            lost += HasVillage(lord) ? 0 : gone;
        }
        return lost;
    }

    /// <summary>Whoever leads more men since he has grown gets them before he marches, as far as there are any.</summary>
    public static void FillRanks(Player lord, Record? formation)
    {
        for (var place = 0; place < BattlePlaces.Last; place++)
        {
            if (lord.Commanders.TryGetValue(formation?[_FIN_POS_CMD_ID1 + place] ?? 0, out var commander)
                && commander[_FIN_MAX_FORCE] - commander[_FIN_CUR_FORCE] is > 0 and var missing)
                commander[_FIN_CUR_FORCE] += Replace(lord, missing);
        }
    }

    /// <summary>A young lord has his soldiers from the village, without end.</summary>
    static bool HasVillage(Player lord) => lord.BuildingLevel(GameConstants.MainBuildingID) < BarracksRules.FirstLevel;

    /// <returns>How many men the barracks have sent, or the village.</returns>
    static long Replace(Player lord, long missing)
    {
        if (HasVillage(lord))
            return missing;
        var sent = Math.Min(missing, lord[_FIN_PC_TROOPS]);
        lord[_FIN_PC_TROOPS] -= sent;
        return sent;
    }
}
