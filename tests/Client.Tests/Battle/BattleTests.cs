/*
 * Plays whole battles through the client's windows against a running realm and checks what the
 * player reads on the way. Each test goes to war with GoToWar, which logs in, asks for the battle
 * and waits for the first turn. The longer ones then give one order per turn and wait until
 * PlayerAttackTurn is true again or the result label 5322_LBL_ResultData can be seen. The client's
 * state is reached through the shared CSBattleObjectMgr and CSPlayer instances, while the realm's
 * state is changed directly with Realm.Do.
 */
using Larkon.Shared;
using ZPGUIManager;

namespace Larkon.Client.Tests;

/// <summary>Whole battles of the client against the realm, from the request to the return home.</summary>
public sealed class BattleTests : IDisposable
{
    const long Front = 100;
    const long FirstPosition = 3;

    readonly TestGame game = TestGame.Started();

    static CSBattleObjectMgr Battle => CSBattleObjectMgr.Instance;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Returns only when the player may choose, so callers can click at once. It can run twice in
    /// one test: the second call logs in again from the title.
    /// </summary>
    void GoToWar()
    {
        game.EnterAs("arden");
        GoingToWar.ReqeustGoToWarOnScenario(Front, FirstPosition);
        game.BothUntil(() => Battle.PlayerAttackTurn);
    }

    /// <summary>Uses a skill against the first enemy.</summary>
    void Strike(string place = "693_BTN_Skill_1")
    {
        // The enemy is looked up anew for each blow, because an earlier one may have left
        // BattleObjects. The pointer has to rest on his card before the click, since the skill
        // belongs to whoever is pointed at.
        var enemy = Battle.Battledata.BattleObjects.First(one => one.Value.BOType == KXTarget.ANOTHER_01).Value.BattleWindow!;
        game.MoveTo(enemy.Rect.Position + new System.Numerics.Vector2(20, 80));
        game.Click(place);
        // The turn must be given up by the time the click returns. Otherwise a following wait for
        // PlayerAttackTurn would end at once on the old turn.
        Assert.False(Battle.PlayerAttackTurn);
    }

    [Fact]
    public void Whoever_knows_one_skill_may_click_anywhere_on_the_enemy()
    {
        GoToWar();
        Strike("693_BOX_Veil");
    }

    [Fact]
    public void A_battle_is_won_blow_by_blow_and_leads_home()
    {
        GoToWar();
        Assert.Equal(("Arden", "Lv 1"), (game.Text("780_LBL_Cmd"), game.Text("780_LBL_CmdLv")));
        // A blow can end the battle, so the wait inside has two exits, and this condition is
        // checked again before the next blow.
        while (!game.Sees("5322_LBL_ResultData"))
        {
            Strike();
            game.BothUntil(() => Battle.PlayerAttackTurn || game.Sees("5322_LBL_ResultData"));
        }
        Assert.Contains(game.Text("5322_LBL_ResultData"), (string[])["Triumph", "Victory", "Narrow victory"]);
        Assert.Equal("Enemy soldiers down", game.Text("5322_LBL_EnemyName")); // some of them get up again
        Assert.NotEqual("0", game.Text("5322_LBL_LoosEnemyMilitary"));

        // The player is home while the result is still open, which is why the result can be used
        // further below.
        game.BothUntil(() => CSPlayer.Instance.PlayerSpecialState == SPECIALSTATE.None);
        Assert.True(game.Sees("5133_LBL_Silver"));
        Assert.False(game.Sees("WIN_TBattleField"));
        Assert.Empty(Battle.Battledata.BattleObjects);

        // While a lesson uses the result, it stays open when the player opens another window.
        Battle.IsDeputyWinForTutorial = true;
        game.Click("5115_BTN_HUDBOTTOM_General");
        game.Until(() => game.Sees("5554_BTN_End"));
        Assert.True(game.Sees("5322_LBL_ResultData"));
        game.Click("5554_BTN_End");
        Battle.IsDeputyWinForTutorial = false;

        // Other changes neither extend the pause nor use up one of today's battles.
        game.BothUntil(() => game.Get("5322_BTN_BattleAgain").Enabled);
        // Gives one silver directly in the realm, as a change that has nothing to do with battles.
        // The wait for another silver text shows that the news has reached the client before the
        // button is read: one of five battles is used, so it must still say 4/5.
        game.Realm.Realm.Do(world => world.FindPlayer("Arden")!.Receive(Goods.Silver(1)));
        var silver = game.Text("5133_LBL_Silver");
        game.BothUntil(() => game.Text("5133_LBL_Silver") != silver);
        Assert.Equal("Fight again 4/5", game.Text("5322_BTN_BattleAgain"));
        game.Click("5322_BTN_BattleAgain");
        game.BothUntil(() => Battle.PlayerAttackTurn);
        Assert.False(game.Sees("5322_LBL_ResultData"));
    }

    [Fact]
    public void The_result_tells_all_that_was_learned_through_several_levels()
    {
        const long castle = 3, inPercent = 400;
        var learned = 0L;
        game.Realm.Realm.Do(world =>
        {
            var arden = world.FindPlayer("Arden")!;
            arden.Build(GameConstants.MainBuildingID, castle);
            arden[ENUMLIST._FIN_PC_EXP_PRO] = inPercent;
            // Five times the table's experience: with 400 percent extra, a table value of 200
            // gives 200 * 500 / 100 = 1000, and the result may then show 1000 to 1100.
            learned = world.Cell("TroopsPosition", "TPOS_DROP_EXP", FirstPosition) * (100 + inPercent) / 100;
        });
        GoToWar();
        while (!game.Sees("5322_LBL_ResultData"))
        {
            Strike();
            game.BothUntil(() => Battle.PlayerAttackTurn || game.Sees("5322_LBL_ResultData"));
        }
        Assert.True(CSPlayer.Instance.MyNation!.UsableCommanders.Max(one => one.Level) == 3);
        // Talents can add some experience.
        Assert.InRange(long.Parse(game.Text("5322_LBL_WinExperienceNumber")), learned, learned * 11 / 10);
    }

    [Fact]
    public void Who_gives_up_is_asked_first_and_has_lost()
    {
        GoToWar();
        // The first question is cancelled and must leave the turn as it was; only the second,
        // confirmed one ends the battle.
        game.Click("5487_BTN_GiveUp");
        game.Click("161_BTN_Cancel");
        Assert.True(Battle.PlayerAttackTurn);
        game.Click("5487_BTN_GiveUp");
        game.Click("161_BTN_Select");
        game.BothUntil(() => game.Sees("5322_LBL_ResultData"));
        Assert.False(game.Sees("5322_LBL_WinFameNumber"));
        Assert.Equal("Strengthen your commanders first.", game.Text("5322_LBL_CorpsEnemySpeech"));
        Assert.False(game.Sees("5487_BTN_GiveUp"));
        game.Click("5322_BTN_ResultOccupation");
        // The short limit makes the test fail if the click on the result doesn't lead home
        // promptly.
        game.Until(() => CSPlayer.Instance.PlayerSpecialState == SPECIALSTATE.None, seconds: 0.5);
        Assert.False(game.Sees("5322_LBL_ResultData"));
    }

    [Fact]
    public void Whoever_has_not_won_when_the_rounds_are_over_reads_why_he_has_lost()
    {
        // Raised before GoToWar, so that the battle begins with these commanders. The loop then
        // uses an action on the acting commander's own card and no skill on an enemy, until the
        // rounds run out.
        game.Realm.Realm.Do(world => world.FindPlayer("Arden")!.Commanders.Values.ToList().ForEach(one => one[ENUMLIST._FIN_MAX_FORCE] = 50_000));
        GoToWar();
        while (!game.Sees("5322_LBL_ResultData"))
        {
            game.MoveTo(Battle.GetBattleObject(Battle.CurAttackerID)!.BattleWindow!.Rect.Position + new System.Numerics.Vector2(20, 80));
            game.Click("692_BTN_Act_1");
            game.BothUntil(() => Battle.PlayerAttackTurn || game.Sees("5322_LBL_ResultData"));
        }
        Assert.Equal("The rounds are over, and you have not beaten us.", game.Text("5322_LBL_CorpsEnemySpeech"));
    }

    [Fact]
    public void A_finger_reads_what_the_button_for_the_speed_has_done()
    {
        GlobalConfig.Instance.IsTestTolmiUI = game.Game.Router.IsFinger = true;
        GoToWar();
        game.Click("5479_BTN_Speed02");
        Assert.Equal("The battle goes at a walk. A touch makes it faster.", game.Text("Kelvo_LBL_Text"));
    }

    [Fact]
    public void Whoever_hesitates_is_played_by_the_clock()
    {
        GoToWar();
        var choosing = Battle.CurAttackerID;
        // Seeing 29 first shows that the clock really runs down, and that the 0 isn't left from
        // something else. After 0 the turn must end without any click.
        game.BothUntil(() => game.Text("5485_LBL_Count").EndsWith(": 29"));
        game.BothUntil(() => game.Text("5485_LBL_Count").EndsWith(": 0"));
        game.BothUntil(() => !Battle.PlayerAttackTurn);
        game.BothUntil(() => Battle.PlayerAttackTurn || game.Sees("5322_LBL_ResultData"));
        // The clock has to play for the commander, not send him away, so he must still be on the
        // board.
        Assert.NotNull(Battle.GetBattleObject(choosing));
    }

    [Fact]
    public void A_cut_connection_leads_to_the_title_and_after_the_next_login_the_battle_is_over()
    {
        GoToWar();
        Strike();
        game.BothUntil(() => Battle.CurbattleTurn > 0);
        // ToList makes a copy, so that lines can leave the collection while they are being closed.
        game.Realm.Realm.Lines.ToList().ForEach(line => line.Close());
        game.BothUntil(() => game.Sees("141_BTN_Confirm"));
        game.Click("141_BTN_Confirm");
        game.BothUntil(() => game.Sees("5152_BTN_Select"));
        Assert.Empty(Battle.Battledata.BattleObjects);
        Assert.False(game.Sees("WIN_TBattleField"));

        GoToWar();
        Assert.Equal("12", game.Text("5487_LBL_Number").Split(' ')[^1]);
    }
}
