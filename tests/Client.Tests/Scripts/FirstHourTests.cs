/*
 * Follows a new player through his first battles and out into the world. Each test has a game and
 * a realm with the opening of its own, since xUnit creates the class anew for every case. Three
 * tests set up a special situation, by changing the player in the realm's world or by sending
 * battle requests directly, and check which lessons and buttons the client then offers. The last
 * one leaves all decisions to ObedientLord.
 */
using Larkon.Shared;

namespace Larkon.Client.Tests;

/// <summary>A new player who does only what the game points at.</summary>
public sealed class FirstHourTests : IDisposable
{
    /// <summary>
    /// Ropewalk is compared with the player's province. Petrel and LandingSteps go together into a
    /// battle request, as the campaign and the position in it.
    /// </summary>
    const long Ropewalk = 2, Petrel = 120, LandingSteps = 21;

    readonly TestGame game = TestGame.Started(new TestRealm(hasOpening: true));

    public void Dispose() => game.Dispose();

    [Fact]
    public void Nobody_goes_home_before_the_boats_are_gone()
    {
        const long secondBoat = 2;
        // The win has to be in the realm's state before the player enters, so that the client
        // starts with it.
        game.Realm.Realm.Do(world => world.FindPlayer("Arden")!.TroopPositions[FrontRules.Ternholm][secondBoat][ENUMLIST._FIN_TROOPS_POS_WIN] = 1);
        game.EnterRealm();
        game.Until(() => game.Sees("5462_BTN_Skip"));
        game.PointAt(game.Get("5133_BTN_Castle"));
        Assert.False(game.Get("5133_BTN_Castle").Enabled);
        Assert.Contains("First win Ternholm", game.Text("5131_LBL_Tip"));
        // Skipping asks first and names the reward. Only the confirmation below carries it out and
        // enables the castle button.
        game.Click("5462_BTN_Skip");
        Assert.Contains("2,880 silver, 44 fame", game.Text("160_LBL_Message"));
        game.Click("160_BTN_Select");
        game.Until(() => game.Get("5133_BTN_Castle").Enabled);

        // The lessons of the skipped battles come in this one.
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_GOTOWARONSCENARIO_PAR2, Petrel, LandingSteps);
        game.Until(() => game.Sees("5460_BTN_SkipAll"), seconds: 30);
        game.Click("5460_BTN_SkipAll");
        game.Until(() => game.Sees("5471_BTN_End"));
        game.Click("5471_BTN_End");
        // The player can strike only when it is his turn and the battle no longer holds back the
        // mouse.
        game.BothUntil(() => CSBattleObjectMgr.Instance is { PlayerAttackTurn: true, ForceOffDetectMouseOnBattle: false });

        // The next lesson comes after an attack.
        var enemy = CSBattleObjectMgr.Instance.Battledata.BattleObjects.First(one => one.Value.BOType == KXTarget.ANOTHER_01).Value.BattleWindow!;
        // The skills are offered for the enemy under the pointer, so the pointer goes to a spot on
        // his card before the click.
        game.MoveTo(enemy.Rect.Position + new System.Numerics.Vector2(20, 80));
        game.Click("693_BTN_Skill_1");
        // The end of the turn shows that the attack was made. Giving up earlier could leave the
        // next lesson without its condition.
        game.BothUntil(() => !CSBattleObjectMgr.Instance.PlayerAttackTurn);
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_GIVEUP_BATTLE_PAR0);
        game.BothUntil(() => CSPlayer.Instance.PlayerSpecialState == SPECIALSTATE.None);
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_GOTOWARONSCENARIO_PAR2, Petrel, LandingSteps);
        game.Until(() => FirstBattles.Lesson == GameConstants.CONST_TUTORIAL_TROOPSID_02, seconds: 30);
    }

    [Fact]
    public void Whoever_leaves_his_first_battle_before_he_has_struck_learns_how_in_the_next_one()
    {
        const long secondBoat = 2;
        game.EnterRealm();
        Fight(GameConstants.CONST_TUTORIAL_TROOPSID_01);
        SceneRoads.ReturnToTitle();
        // Returning to the title leaves the battle running in the realm, so it is ended there
        // before the player enters again.
        game.Realm.Realm.Do(world => world.FindPlayer("Arden")!.Battle!.EndNow());
        game.EnterRealm();
        Fight(secondBoat);
        // The second boat was requested, yet the lesson is the one of the first, because no blow
        // was struck there.
        Assert.Equal(GameConstants.CONST_TUTORIAL_TROOPSID_01, FirstBattles.Lesson);
    }

    /// <summary>Begins a battle, and waits for the first page of its lesson.</summary>
    void Fight(long position)
    {
        // After entering, the request has to wait until the campaign map is shown.
        game.Until(() => CSPlayer.Instance.CurBGMapState == BGMapState.BGMapS_Scenario);
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_GOTOWARONSCENARIO_PAR2, FrontRules.Ternholm, position);
        game.Until(() => FirstBattles.Lesson > 0, seconds: 30);
    }

    [Fact]
    public void Whoever_has_left_in_the_first_battle_does_not_hear_the_opening_again()
    {
        game.Realm.Realm.Do(world => world.FindPlayer("Arden")!.TroopPositions[FrontRules.Ternholm][1][ENUMLIST._FIN_TROOPS_POS_WIN] = 1);
        game.EnterRealm();
        game.Until(() => game.Sees("5462_BTN_Skip"));
        // The opening gets time to start. Without the wait, the check below would pass before it
        // could have.
        game.Wait(4);
        Assert.False(CSPlayer.Instance.IsESSOpened);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_follows_the_pointer_comes_out_into_the_world_and_moves_his_castle(bool isPhone)
    {
        GlobalConfig.Instance.IsTestTolmiUI = game.Game.Router.IsFinger = isPhone;
        var lord = new ObedientLord(game);
        lord.Begin();
        var knowsShortWay = false;
        // GoOn returns false after two minutes with nothing to do, so a player who is stuck fails
        // the test instead of looping forever.
        while (CSPlayer.Instance.GetPlayerData(0, ENUMLIST._FIN_PC_PROVINCEID) != Ropewalk)
        {
            Assert.True(lord.GoOn(), $"There is nothing to do.\n{lord.Road}");
            // Deed holds the control's name followed by " for " and the quest, so only its
            // beginning is compared. One such click on the way is enough.
            knowsShortWay |= lord.Deed.StartsWith("5133_BTN_UpgradeCastle", StringComparison.Ordinal);
        }
        Assert.True(knowsShortWay, "The castle can be raised from the bar.");
    }
}
