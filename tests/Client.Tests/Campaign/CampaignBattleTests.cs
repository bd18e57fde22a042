/*
 * Tries campaign battles against idle, hasty, absent and senseless players, and checks that the
 * realm still brings them to a proper end. Tests enter through GoToWar, answer as the captain's
 * guest with raw packets, and move time with Pass. What the client was told is read from the
 * captain's scenes and the guest's messages, while Lord gives the realm's own record, which some
 * tests change directly to set the stage.
 */
using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client.Tests;

/// <summary>Battles of the campaign, whatever the player does or doesn't do.</summary>
public sealed class CampaignBattleTests : CampaignStory
{
    [Fact]
    public void Whoever_does_nothing_is_played_by_the_clock()
    {
        var captain = GoToWar("corunne");
        Assert.True(captain.WatchUntilMyTurn());
        // Both are kept before time passes: the commander whose turn it is, and the index that the
        // next scene will get.
        var (current, scenes) = (captain.Current, captain.Scenes.Count);

        // The limit of a turn lies between 31 and 32. Nothing may happen at 31, and one more step
        // makes the realm choose.
        Pass(31);
        Assert.Equal(scenes, Scenes(captain));
        Pass(1);

        Assert.Equal(scenes + 1, Scenes(captain));
        Assert.True(captain.WatchUntilMyTurn() || captain.IsOver);
        // The first new scene must belong to the commander who was waiting, so the clock plays his
        // turn and doesn't skip it.
        Assert.Equal(current, captain.Scenes[scenes][1]);
    }

    [Fact]
    public void A_scene_without_an_end_does_not_hold_up_the_battle()
    {
        var captain = GoToWar("corunne");
        captain.WatchUntilMyTurn();
        // The end of this scene is never reported. The realm waits for it through 9 and goes on by
        // itself at 10.
        captain.Guest.Ask(PCCOMMAND_CG_USESKILL_PAR2, BattleSkill.Wait, 0);
        var heard = captain.Guest.Heard.Count;

        Pass(9);
        Assert.Equal(heard, captain.Guest.Heard.Count);
        Pass(1);

        Assert.Contains(captain.Guest.Heard.Skip(heard), one => one.Command == PCCOMMAND_GC_SELECT_TARGET_AND_SKILL_PAR2);
    }

    [Fact]
    public void Steps_that_nobody_may_take_do_not_count()
    {
        var captain = GoToWar("corunne");
        // Sent before the first turn. Had it been remembered, a scene of withdrawal would turn up
        // in the last check.
        captain.Guest.Ask(PCCOMMAND_CG_USESKILL_PAR2, BattleSkill.Withdraw, 0); // too early
        captain.WatchUntilMyTurn();
        var (scenes, own, enemy) = (Scenes(captain), captain.Of(own: true).Last(id => id != captain.Current), captain.Of(own: false).First());

        // A skill that the commander doesn't have, used on his own side. The computer chooses instead.
        captain.Guest.Ask(PCCOMMAND_CG_USESKILL_PAR2, 645, own);
        // Two more choices in the same turn.
        captain.Guest.Ask(PCCOMMAND_CG_USESKILL_PAR2, BattleSkill.Withdraw, 0);
        // The extreme numbers must neither overflow nor be taken as a commander. The first choice
        // has used up the turn, so the three requests together add one scene.
        captain.Guest.Ask(PCCOMMAND_CG_USESKILL_PAR2, long.MinValue, long.MaxValue);
        // The end of another scene.
        captain.Guest.Ask(PCCOMMAND_CG_SKILLUSE_ANICOMPLETE_PAR2, 1, 1);

        Assert.Equal(scenes + 1, Scenes(captain));
        Assert.Contains(captain.Guest.Heard, one => one.Command == PCCOMMAND_GC_BLOCK_RANGESKILL_PAR2 && one.Numbers[1] == 645);
        // The men of the other side may not drop below zero through the refused choices.
        Assert.True(captain.Men(enemy) >= 0);
        Assert.InRange(captain.FightToTheEnd()[0], 3, 5);
        Assert.DoesNotContain(captain.Scenes, scene => scene[4] is BattleSkill.Withdraw or 645);
    }

    [Fact]
    public void A_cut_connection_ends_the_battle_by_its_rules()
    {
        var captain = GoToWar("corunne");
        captain.WatchUntilMyTurn();
        var fame = Lord("corunne")[_FIN_PC_FAME];

        captain.Guest.Socket.Close();
        // Gives the realm the chance to notice the closed socket and finish the battle before the
        // record is read.
        realm.Settle();

        Assert.Null(Lord("corunne").Battle);
        Assert.True(Lord("corunne")[_FIN_PC_FAME] > fame);
        var again = realm.Enter("corunne");
        Assert.Equal(0, again.Know(_FIN_PC_ID, Lord("corunne").Id, _FIN_SYSTEM_STATE));
        Assert.Equal("NSYS_BATTLE_WON_WITHOUT", again.Last(PCCOMMAND_GC_MSGSYSTEM_BIN).Ascii);
        // There is no battle to use a skill in. The request after it must still be served, which
        // shows that the stray one did no harm to the connection.
        again.Ask(PCCOMMAND_CG_USESKILL_PAR2, BattleSkill.Wait, 0);
        again.Ask(PCCOMMAND_CG_GOTOWARONSCENARIO_PAR2, Front, LandingSteps);
        Assert.Equal(PCCOMMAND_GC_MAKE_START_BATTLE_UI, again.Heard[^1].Command);
        Assert.Empty(realm.Reports);
    }

    [Fact]
    public void Giving_up_is_a_defeat()
    {
        var captain = GoToWar("corunne");
        captain.WatchUntilMyTurn();

        captain.Guest.Serialized(PCCOMMAND_CG_GIVEUP_BATTLE_PAR0, 0);

        Assert.Equal([2L], captain.Guest.Last(PCCOMMAND_GC_BATTLE_END_PAR1).Numbers);
        // Results 0 to 2 are defeats and 3 to 5 are victories, as the winning battles in these
        // tests expect.
        Assert.InRange(captain.Result()[0], 0, 2);
        Assert.Null(Lord("corunne").Battle);
    }

    [Fact]
    public void Commanders_choose_for_themselves_once_the_larder_is_won()
    {
        var novice = GoToWar("corunne");
        var lord = Lord("corunne");
        // Written directly, so the test doesn't depend on what the sample lord has already won.
        lord.TroopPositions[Front][FrontRules.Larder][_FIN_TROOPS_POS_WIN] = 0;
        novice.WatchUntilMyTurn();
        novice.Guest.Ask(PCCOMMAND_CG_TOGGLE_ENTRUST_PAR1, 1);
        novice.Guest.Ask(PCCOMMAND_CG_USESKILL_PAR2, BattleSkill.Automatic, 0);
        // The last message is still the offer of a turn, so neither the toggle nor the automatic
        // choice has led to anything.
        Assert.Equal(PCCOMMAND_GC_SELECT_TARGET_AND_SKILL_PAR2, novice.Guest.Heard[^1].Command);
        Assert.Equal(0, novice.Guest.Know(_FIN_PC_ID, lord.Id, _FIN_PC_OPTION_ENTRUST));

        lord.TroopPositions[Front][FrontRules.Larder][_FIN_TROOPS_POS_WIN] = 1;
        novice.Guest.Ask(PCCOMMAND_CG_TOGGLE_ENTRUST_PAR1, 1);
        novice.Guest.Ask(PCCOMMAND_CG_USESKILL_PAR2, BattleSkill.Automatic, 0);
        // The bound of 100 turns lets a battle that doesn't end fail the test instead of hanging
        // it.
        for (var turn = 0; turn < 100 && !novice.IsOver; turn++)
            novice.WatchUntilMyTurn();

        Assert.InRange(novice.Result()[0], 3, 5);
    }

    [Fact]
    public void The_turns_of_every_effect_are_counted_down_before_the_client()
    {
        const long steadyDrum = 481;
        // Everybody gets the skill, because it isn't known beforehand whose turn comes first. It
        // has to be there before the battle begins.
        foreach (var commander in Lord("corunne").Commanders.Values)
            commander[_FIN_TASK_MOS1] = steadyDrum;
        var captain = GoToWar("corunne");
        captain.WatchUntilMyTurn();
        var drummer = captain.Current;
        captain.Guest.Ask(PCCOMMAND_CG_USESKILL_PAR2, steadyDrum, drummer);
        while (captain.WatchUntilMyTurn())
            captain.Guest.Ask(PCCOMMAND_CG_USESKILL_PAR2, BattleSkill.Wait, 0);

        // Picks the records that tell the drummer's effects: the first pair names the commander,
        // the second the effect. Grouping by effect keeps the countdowns apart.
        var told = captain.Guest.Records.Where(record => record[0].Value == drummer && record[1].Var == _FIN_BTL_BO_AE_INDEX)
            .GroupBy(record => record[1].Value, record => record.Single(pair => pair.Var == _FIN_BTL_BO_AE_LEFT_TURN).Value);

        // The effect told last must read exactly 2 and then 1, without a repeated or missing turn.
        Assert.Equal([2L, 1], told.Last());
    }

    [Fact]
    public void Whatever_a_client_sends_every_battle_ends()
    {
        // The fixed seed makes the same choices each time, so a failure can be repeated.
        var (guest, lord, chance) = (realm.Enter("corunne"), Lord("corunne"), new Random(5));
        int[] requests =
        [
            PCCOMMAND_CG_USESKILL_PAR2, PCCOMMAND_CG_USESKILL_PAR2, PCCOMMAND_CG_SKILLUSE_ANICOMPLETE_PAR2, PCCOMMAND_CG_TOGGLE_ENTRUST_PAR1,
            PCCOMMAND_CG_CHANGE_NEXTSUPPORTOR_POS_PAR1, PCCOMMAND_CG_GOTOWARONSCENARIO_PAR2, PCCOMMAND_CG_REQ_MANTOMAN_PAR0,
        ];
        for (var battle = 0; battle < 5; battle++)
        {
            // Refilled before each battle, so that spent orders don't keep the later ones from
            // starting.
            lord[_FIN_PC_ORDER] = 60;
            // The upper bound is exclusive, so positions 21 to 25 are drawn. If the realm refuses
            // one, Battle stays null and the loop below is skipped.
            guest.Ask(PCCOMMAND_CG_GOTOWARONSCENARIO_PAR2, Front, chance.Next(21, 26));
            for (var step = 0; lord.Battle is not null; step++)
            {
                Assert.True(step < 2000, "The battle does not end.");
                guest.Ask(requests[chance.Next(requests.Length)], Anything(), Anything());
                // Up to 4 pass between requests, so some turns are ended by requests and others
                // may run into the clock.
                Pass(chance.NextDouble() * 4);
            }
        }
        Assert.Empty(realm.Reports);

        // Some numbers are valid, others make no sense.
        long Anything() => chance.Next(5) switch
        {
            0 => chance.Next(4),
            1 => chance.Next(1000, 1200),
            2 => lord.Commanders.Values.ElementAt(chance.Next(lord.Commanders.Count))[_FIN_TASK_BS],
            3 => chance.NextInt64(),
            _ => 970 + chance.Next(20),
        };
    }

    [Fact]
    public void Long_battles_tell_nothing_of_those_who_have_fallen()
    {
        var captain = GoToWar("corunne");
        var lord = Lord("corunne");
        captain.FightToTheEnd();
        foreach (var position in (long[])[10113, 10119, 10121, 10123])
        {
            realm.Realm.Do(world =>
            {
                var front = world.Cell("TroopsPosition", "TPOS_NAT", position);
                // A front is opened only if the position isn't there yet, since several of the
                // positions may share one.
                if (!lord.TroopPositions[front].ContainsKey(position))
                    Fronts.Open(world, lord, front);
                // With all positions of the front won, their order can't stand in the way of the
                // request.
                lord.TroopPositions[front].Values.ToList().ForEach(one => one[_FIN_TROOPS_POS_WIN] = 1);
                captain.Guest.Ask(PCCOMMAND_CG_GOTOWARONSCENARIO_PAR2, front, position);
            });
            // A new captain for the same guest, as the one before has finished his battle.
            new Captain(realm, captain.Guest).FightToTheEnd();
        }
        Assert.Null(lord.Battle);
        Assert.Empty(realm.Reports);
    }
}
