using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>
/// What a battle has cost a lord. Some of the wounded stand up again, and the barracks replace the others, the first line first. When
/// they are empty the gaps stay.
/// </summary>
static class Losses
{
    /// <returns>The soldiers who do not come back.</returns>
    public static long Take(Player lord, Battle battle, BattleSide side)
    {
        var lost = 0L;
        foreach (var one in battle.Fighters.Where(one => one.Side == side).OrderBy(one => BattlePlaces.Line(one.FirstPlace)))
        {
            if (!lord.Commanders.TryGetValue(one.Id, out var commander))
                continue;
            var fallen = Math.Max(0, commander[_FIN_CUR_FORCE] - one.Men);
            var gone = fallen - fallen * Math.Clamp(one[AE_Field.CAE_CURE] + lord[_FIN_PC_CURE_ALL], 0, 1000) / 1000;
            var replaced = Math.Min(gone, lord[_FIN_PC_TROOPS]);
            commander[_FIN_CUR_FORCE] -= gone - replaced;
            lord[_FIN_PC_TROOPS] -= replaced;
            lost += gone;
        }
        return lost;
    }
}
