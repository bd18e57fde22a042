/*
 * Passes what a player does in a battle on to the BattleRoom in his Battle property. Apart from
 * the choice of a supporter, these steps go through Do, which drops them when there is no battle
 * and otherwise runs them inside battle.Try. Leaving also writes a result that the player hasn't
 * seen yet.
 */
using Larkon.Shared;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>The requests of players in battles. Without a battle they are ignored.</summary>
sealed class BattleSteps
{
    [Request(PCCOMMAND_CG_USESKILL_PAR2)]
    static void Choose(Player lord, long skill, long target) => Do(lord, battle => battle.Choose(lord, skill, target));

    [Request(PCCOMMAND_CG_SKILLUSE_ANICOMPLETE_PAR2)]
    static void EndScene(Player lord, long skill, long isSecond) => Do(lord, battle => battle.EndScene(lord, skill, isSecond));

    [Request(PCCOMMAND_CG_TOGGLE_ENTRUST_PAR1)]
    static void PlayByItself(Player lord, long isOn) => Do(lord, battle => battle.PlayByItself(lord, isOn != 0));

    [Request(PCCOMMAND_CG_GIVEUP_BATTLE_PAR0)]
    static void GiveUp(Player lord) => Do(lord, battle => battle.GiveUp(lord));

    /// <summary>Chooses the supporter who enters when a commander falls.</summary>
    [Request(PCCOMMAND_CG_CHANGE_NEXTSUPPORTOR_POS_PAR1)]
    static void ChooseSupporter(Player lord, long place)
    {
        if (place is < BattlePlaces.FirstHelper or > BattlePlaces.LastHelper)
            return;
        // The choice is kept with the player and acknowledged even without a battle. A place out
        // of range gets no answer.
        lord[ENUMLIST._FIN_PC_NEXTSUPPORTOR_POSID] = place;
        lord.Battle?.ChooseSupporter(lord, place);
        lord.Command(PCCOMMAND_GC_ACK_CHANGED_NEXTSUPPORTOR_POS_PAR1, place);
    }

    [OnLeave]
    static void Leave(Player lord)
    {
        Do(lord, battle => battle.Leave(lord));
        if (lord.UnseenResult is { IsUnseen: true } result)
            lord.Write(result.Message);
        // Cleared whether or not it was written, so that the next leave doesn't write it again.
        lord.UnseenResult = null;
    }

    static void Do(Player lord, Action<BattleRoom> step)
    {
        if (lord.Battle is { } battle)
            battle.Try(() => step(battle));
    }
}
