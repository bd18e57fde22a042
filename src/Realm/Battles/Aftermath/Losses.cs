using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>Soldiers lost in battles. Some of the fallen return. The barracks replace the others, first line first, until they are empty.</summary>
static class Losses
{
    /// <summary>
    /// The soldiers that others can still take from a player: a third of his barracks. Calculate it anew for each battle, because a player can join a war with
    /// empty barracks and fill them afterwards.
    /// </summary>
    /// <param name="lost">The number of soldiers that they have already taken.</param>
    public static long AtStake(Player lord, long lost = 0) => Math.Max(0, (lord[_FIN_PC_TROOPS] + lost) / 3 - lost);

    /// <param name="most">The most soldiers that can be lost. Any further ones return.</param>
    /// <returns>The number of soldiers that the player has lost.</returns>
    public static long Take(Player lord, Battle battle, BattleSide side, long most = long.MaxValue)
    {
        var lost = 0L;
        foreach (var fighter in battle.Fighters.Where(fighter => fighter.Side == side).OrderBy(fighter => BattlePlaces.Line(fighter.FirstPlace)))
        {
            if (!lord.Commanders.TryGetValue(fighter.Id, out var commander))
                continue;
            var fallen = Math.Max(0, commander[_FIN_CUR_FORCE] - fighter.Men);
            var gone = Math.Min(fallen - fallen * Math.Clamp(fighter[AE_Field.CAE_CURE] + lord[_FIN_PC_CURE_ALL], 0, 1000) / 1000, most - lost);
            commander[_FIN_CUR_FORCE] -= gone - Replace(lord, gone);
            lost += HasVillage(lord) ? 0 : gone;
        }
        return lost;
    }

    /// <summary>Fills the troops of a formation from the barracks, for example after their size has grown.</summary>
    public static void FillRanks(Player lord, Record? formation)
    {
        for (var place = 0; place < BattlePlaces.Last; place++)
        {
            if (lord.Commanders.TryGetValue(formation?[_FIN_POS_CMD_ID1 + place] ?? 0, out var commander)
                && commander[_FIN_MAX_FORCE] - commander[_FIN_CUR_FORCE] is > 0 and var missing)
                commander[_FIN_CUR_FORCE] += Replace(lord, missing);
        }
    }

    /// <summary>Whether the castle is below the level at which the barracks open. The player has unlimited soldiers then.</summary>
    static bool HasVillage(Player lord) => lord.BuildingLevel(GameConstants.MainBuildingID) < BarracksRules.FirstLevel;

    /// <returns>The number of soldiers that were replaced.</returns>
    static long Replace(Player lord, long missing)
    {
        if (HasVillage(lord))
            return missing;
        var sent = Math.Min(missing, lord[_FIN_PC_TROOPS]);
        lord[_FIN_PC_TROOPS] -= sent;
        return sent;
    }
}
