using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>Gives an attacker's commanders experience after a battle. A defeat gives a quarter.</summary>
static class Lessons
{
    /// <returns>The experience for each commander.</returns>
    public static long Give(Player lord, Party army, Battle battle, long experience)
    {
        var more = battle.Sum(BattleSide.Left, AE_Field.CAE_DROP_EXP_PRO) + Math.Max(0, lord[_FIN_PC_EXP_PRO]) + Math.Max(0, lord[_FIN_PC_CMDEXP_PRO])
            + lord.World.State.GlobalValues[_FIN_GLOVAR_CMDEXP_GMDIR];
        var learned = experience * (100 + more) / 100 / (battle.Winner == BattleSide.Left ? 1 : 4);
        foreach (var commander in army.People.Values.Where(one => lord.Commanders.ContainsKey(one[_FIN_CMD_ID])))
            Learning.Give(lord, commander, learned);
        return learned;
    }
}
