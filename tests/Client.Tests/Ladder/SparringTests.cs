/*
 * Plays Corunne in a client with windows against guests without any, all in one test realm, and
 * checks what becomes of an invitation to a duel. Each test raises Arden to the duel level in the
 * realm's world, lets guests ask, and then runs the game until a window appears or a guest has
 * heard the outcome.
 */
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client.Tests;

/// <summary>Three players who invite each other to duels.</summary>
public class SparringTests
{
    [Fact]
    public void An_invitation_waits_for_whoever_logs_in_again()
    {
        using var game = TestGame.Started();
        game.Realm.Realm.Do(world => world.FindPlayer("Arden")![_FIN_PC_LEVEL] = Limits.LevelForDuels);
        game.EnterAs("corunne");
        game.Realm.Enter("arden").Ask(PCCOMMAND_CG_REQ_DUEL_PAR1, CSPlayer.Instance.AID);
        game.Until(() => game.Sees("5324_BTN_Acceptance"));
        // Nobody has answered yet, so the second wait checks that the invitation is offered again
        // after the new login.
        SceneRoads.ReturnToTitle();
        game.EnterRealm();
        game.Until(() => game.Sees("5324_BTN_Acceptance"));
        game.Click("5324_BTN_Acceptance");
        game.BothUntil(() => game.Sees("WIN_TBattleField"));

        // Whoever was invited is on the right. New players read who is winning.
        game.Realm.Realm.Do(world => world.FindPlayer("Corunne")![_FIN_PC_LEVEL] = 10);
        // The level is changed in the realm and the wording depends on it, so the client has to
        // hear of it before the screen is updated.
        game.Until(() => CSPlayer.Instance.Level == 10);
        ZPGUIManager.BattleScreen.Update5485_LBL_Count(501);
        Assert.Equal("They have the upper hand", game.Text("780_LBL_Words"));
    }

    [Fact]
    public void A_battle_does_not_answer_an_invitation()
    {
        using var game = TestGame.Started();
        game.Realm.Realm.Do(world => world.FindPlayer("Arden")![_FIN_PC_LEVEL] = Limits.LevelForDuels);
        game.EnterAs("corunne");
        game.Pass(2);
        var arden = game.Realm.Enter("arden");
        arden.Ask(PCCOMMAND_CG_REQ_DUEL_PAR1, CSPlayer.Instance.AID);
        game.Until(() => game.Sees("5324_BTN_Acceptance"));
        // This battle starts while the invitation is open and is given up again, which must count
        // neither as acceptance nor as refusal.
        CSGameConnector.Instance.Request(PCCOMMAND_CG_GOTOWARONSCENARIO_PAR2, 120, 21);
        game.BothUntil(() => game.Sees("WIN_TBattleField"));
        CSGameConnector.Instance.Request(PCCOMMAND_CG_GIVEUP_BATTLE_PAR0);
        game.BothUntil(() => game.Sees("5322_LBL_ResultData"));
        game.BothUntil(() => game.Realm.Lord("Corunne").Battle is null);
        game.Pass(2);
        // The invitation that is still open must not push the result aside once the battle is
        // over.
        Assert.True(game.Sees("5322_LBL_ResultData"), game.Screen);
        game.Pass(60);
        Assert.Equal("CHATLOG_Duel_Unanswered", arden.Last(PCCOMMAND_GC_MSGSYSTEM_BIN).Ascii);
    }

    [Fact]
    public void Who_asks_second_has_his_answer_after_the_first()
    {
        using var game = TestGame.Started(new TestRealm(hasNeighbours: true));
        game.Realm.Realm.Do(world => world.FindPlayer("Arden")![_FIN_PC_LEVEL] = Limits.LevelForDuels);
        game.EnterAs("corunne");
        var (arden, oruna) = (game.Realm.Enter("arden"), game.Realm.Enter("oruna"));
        foreach (var one in (Guest[])[arden, oruna])
            one.Ask(PCCOMMAND_CG_REQ_DUEL_PAR1, CSPlayer.Instance.AID);
        // Both invitations use the same window, so the wait checks the name too; the button alone
        // could still belong to the other one.
        game.Until(() => game.Sees("5324_BTN_Refusal") && game.Text("5324_LBL_Message").StartsWith("Arden", StringComparison.Ordinal));
        game.Click("5324_BTN_Refusal");
        game.Until(() => game.Sees("5324_BTN_Refusal") && game.Text("5324_LBL_Message").StartsWith("Oruna", StringComparison.Ordinal));
        game.Click("5324_BTN_Acceptance");
        game.BothUntil(() => game.Sees("WIN_TBattleField"));
        Assert.Equal("CHATLOG_Duel_Declined", arden.Last(PCCOMMAND_GC_MSGSYSTEM_BIN).Ascii);

        // The realm is killed during the battle, and both fighters must hear of it when they enter
        // the next one.
        using var next = game.Realm.AfterKill();
        foreach (var fighter in (string[])["corunne", "oruna"])
            Assert.Contains(next.Enter(fighter).Heard, one => one.Ascii == "NSYS_BATTLE_BROKEN_OFF");
    }
}
