/*
 * Hands each request of a lord in battle straight to his BattleRoom; the null-conditional calls do
 * nothing when he has none. The choice of a supporter is the exception, as it also changes the
 * lord's own values and is answered.
 */
using Larkon.Shared;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>What lords do in their battles. Without a battle it means nothing.</summary>
sealed class BattleSteps
{
    [Request(PCCOMMAND_CG_USESKILL_PAR2)]
    static void Choose(Player lord, long skill, long target) => lord.Battle?.Choose(lord, skill, target);

    [Request(PCCOMMAND_CG_SKILLUSE_ANICOMPLETE_PAR2)]
    static void EndScene(Player lord, long skill, long isSecond) => lord.Battle?.EndScene(lord, skill, isSecond);

    [Request(PCCOMMAND_CG_TOGGLE_ENTRUST_PAR1)]
    static void PlayByItself(Player lord, long isOn) => lord.Battle?.PlayByItself(lord, isOn != 0);

    [Request(PCCOMMAND_CG_GIVEUP_BATTLE_PAR0)]
    static void GiveUp(Player lord) => lord.Battle?.GiveUp(lord);

    /// <summary>Who is to come in when somebody falls.</summary>
    [Request(PCCOMMAND_CG_CHANGE_NEXTSUPPORTOR_POS_PAR1)]
    static void ChooseSupporter(Player lord, long place)
    {
        if (place is < BattlePlaces.FirstHelper or > BattlePlaces.LastHelper)
            return;
        // Stored before the battle hears of it and also without one, so the choice doesn't depend
        // on a running battle. Places outside FirstHelper to LastHelper are dropped unanswered.
        lord[ENUMLIST._FIN_PC_NEXTSUPPORTOR_POSID] = place;
        lord.Battle?.ChooseSupporter(lord, place);
        lord.Command(PCCOMMAND_GC_ACK_CHANGED_NEXTSUPPORTOR_POS_PAR1, place);
    }

    [OnLeave]
    static void Leave(Player lord) => lord.Battle?.Leave(lord);
}
