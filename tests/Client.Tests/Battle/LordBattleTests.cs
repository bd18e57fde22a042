/*
 * Lets lords fight each other on the ladder, in sparring matches and in duels, and lets commanders
 * repeat battles alone. A test logs in guests, often changes the lord's numbers directly, sends
 * the client's requests and compares the lord's state with what it was. Time moves only when a
 * test moves it, through Pass, the clock or a Captain, so waiting costs nothing. WatchToTheEnd is
 * for battles in which nobody chooses, and Captain.FightToTheEnd for those in which the client
 * does.
 */
using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client.Tests;

/// <summary>Battles between players, and battles that commanders fight without their player.</summary>
public sealed class LordBattleTests : IDisposable
{
    readonly TestRealm realm = new();

    public void Dispose() => realm.Dispose();

    [Fact]
    public void The_ladder_takes_a_challenge_and_no_soldiers_and_pays_for_victories_in_a_row()
    {
        var (guest, lord) = (realm.Enter("corunne"), Lord("corunne"));
        // Taken before the battle, to show later that the ladder has cost no soldier and that
        // silver comes only with the reward.
        var (men, silver) = (lord.Commanders.Values.Sum(one => one[_FIN_CUR_FORCE]), lord[_FIN_PC_SILVER]);
        guest.Ask(PCCOMMAND_CG_REQ_REFRESH_COMPETE_PAR0);
        Assert.Equal((Lord("arden").Id, 0), (lord[_FIN_COMPE_TAID1], lord[_FIN_COMPE_TAID2]));

        guest.Ask(PCCOMMAND_CG_ATTACK_COMPETE_PAR2, lord[_FIN_COMPE_TAID1], 1);
        var result = new Captain(realm, guest).FightToTheEnd();
        guest.Ask(PCCOMMAND_CG_ATTACK_COMPETE_PAR2, lord[_FIN_COMPE_TAID1], 1); // each opponent can be challenged once

        Assert.Equal(9, result[0]);
        // Nine is the mark for this victory in the result and is also kept with the lord, next to
        // one victory in a row and the points from the result.
        Assert.Equal((9, 1, result[3]), (lord[_FIN_PC_COMPE_PRESENT], lord[_FIN_COMPE_CONWIN], lord[_FIN_COMPE_RP]));
        Assert.Equal(men, lord.Commanders.Values.Sum(one => one[_FIN_CUR_FORCE]));
        Assert.Null(lord.Battle);

        guest.Ask(PCCOMMAND_CG_REQ_MANTOMAN_PAR0);
        guest.Ask(PCCOMMAND_CG_GET_COMPETE_RETURN_PAR0); // refused during a battle, which could end the row of victories
        Assert.Equal((silver, 1), (lord[_FIN_PC_SILVER], lord[_FIN_COMPE_CONWIN]));
        // The Captain is made only now, because he looks for the end of a battle in messages that
        // come after him. One from before the ladder battle would already count as over.
        WatchToTheEnd(new Captain(realm, guest));
        Pass(3);
        guest.Ask(PCCOMMAND_CG_GET_COMPETE_RETURN_PAR0);
        // Asked twice, so that the sum below also shows that the reward is paid only once.
        guest.Ask(PCCOMMAND_CG_GET_COMPETE_RETURN_PAR0);
        Assert.Equal(silver + GameConstants.GetCompeteReturn(31, 1), lord[_FIN_PC_SILVER]);
        Assert.Empty(realm.Reports);
    }

    [Fact]
    public void Two_lords_spar_and_each_plays_his_own_side()
    {
        var (host, guest) = (realm.Enter("corunne"), realm.Enter("arden"));
        // Set before the invitation, because Arden has to have the level for duels.
        Lord("arden")[_FIN_PC_LEVEL] = Limits.LevelForDuels;
        host.Ask(PCCOMMAND_CG_REQ_DUEL_PAR1, Lord("arden").Id);
        Assert.Equal([Lord("corunne").Id], guest.Last(PCCOMMAND_GC_NOTIFY_DUEL_PAR1).Numbers);
        host.Ask(PCCOMMAND_CG_REQ_DUEL_PAR1, Lord("arden").Id); // the other player isn't asked twice
        Assert.Equal("TEXTBOX_Duel_Invited", host.Heard[^1].Ascii);
        Assert.Single(guest.Heard, one => one.Command == PCCOMMAND_GC_NOTIFY_DUEL_PAR1);
        // After 61 seconds the invitation has run out: the host hears that nobody answered, and
        // the late acceptance is refused. That's why the host invites again below.
        Pass(61);
        Assert.Equal("CHATLOG_Duel_Unanswered", host.Heard[^1].Ascii);
        guest.Ask(PCCOMMAND_CG_ACCEPT_DUEL_PAR1, Lord("corunne").Id);
        Assert.Equal("TEXTBOX_Duel_TooLate", guest.Heard[^1].Ascii);
        host.Ask(PCCOMMAND_CG_REQ_DUEL_PAR1, Lord("arden").Id);
        guest.Ask(PCCOMMAND_CG_ACCEPT_DUEL_PAR1, Lord("corunne").Id);
        var (left, right) = (new Captain(realm, host), new Captain(realm, guest));
        Assert.Equal((1, 2), (host.Last(PCCOMMAND_GC_BATTLE_POSITION_PAR1).Numbers[0], guest.Last(PCCOMMAND_GC_BATTLE_POSITION_PAR1).Numbers[0]));

        // Players can neither give up against each other nor send a commander of the other side home.
        host.Ask(PCCOMMAND_CG_GIVEUP_BATTLE_PAR0);
        // WatchUntilMyTurn returns false only when the battle is over. If giving up had ended it,
        // the check in the loop would fail instead of the loop going on.
        while (!left.WatchUntilMyTurn())
            Assert.False(left.IsOver);
        // Sent while the host's commander has his turn. The fifth number of a scene is its skill,
        // so no scene may show a withdrawal.
        guest.Ask(PCCOMMAND_CG_USESKILL_PAR2, BattleSkill.Withdraw, 0);
        left.Watch();
        Assert.DoesNotContain(left.Scenes, scene => scene[4] == BattleSkill.Withdraw);

        // Nobody chooses anything. The end of a scene counts only from the client of the player who has his turn.
        WatchToTheEnd(left, right);

        // Each client gets its own result, and the ranges don't overlap: 3 to 5 for the host who
        // wins, 0 to 2 for the guest who loses.
        Assert.InRange(host.Last(PCCOMMAND_GC_PVP_BATTLE_RESULT_PAR6).Numbers[0], 3, 5);
        Assert.InRange(guest.Last(PCCOMMAND_GC_PVP_BATTLE_RESULT_PAR6).Numbers[0], 0, 2);
        Pass(3);
        Assert.Null(Lord("arden").Battle);
        Assert.Empty(realm.Reports);
    }

    [Fact]
    public void A_lord_who_leaves_a_sparring_match_is_played_to_the_end()
    {
        var (host, guest) = (realm.Enter("corunne"), realm.Enter("arden"));
        Lord("arden")[_FIN_PC_LEVEL] = Limits.LevelForDuels;
        host.Ask(PCCOMMAND_CG_REQ_DUEL_PAR1, Lord("arden").Id);
        guest.Ask(PCCOMMAND_CG_ACCEPT_DUEL_PAR1, Lord("corunne").Id);
        guest.Socket.Close();
        realm.Settle();

        // Only the host has a Captain, and he just waits in every turn. The battle can end only if
        // the realm plays the turns of the lord who has left.
        var captain = new Captain(realm, host);
        while (captain.WatchUntilMyTurn())
            host.Ask(PCCOMMAND_CG_USESKILL_PAR2, BattleSkill.Wait, 0);
        Pass(2);

        Assert.NotNull(host.Last(PCCOMMAND_GC_PVP_BATTLE_RESULT_PAR6));
        Assert.Empty(realm.Reports);
    }

    [Fact]
    public void A_duel_plays_itself_its_laurels_are_taken_once_and_the_beaten_lord_is_a_vassal()
    {
        Lord("arden").Build(GameConstants.VassalsHall_BID, 1);
        var (guest, lord) = (realm.Enter("corunne"), Lord("corunne"));
        guest.Ask(PCCOMMAND_CG_REQ_MANTOMAN_PAR0);
        WatchToTheEnd(new Captain(realm, guest));
        Pass(3);
        Assert.Equal(PCCOMMAND_GC_ENDED_MANTOMAN, guest.Heard[^1].Command);

        // Read after the duel, so the difference shows only what is fetched. The two requests for
        // the same duel must bring 30 together, not 60.
        var laurels = lord[_FIN_PC_JUSTICE];
        var duel = Assert.Single(lord.Duels).Key;
        guest.Ask(PCCOMMAND_CG_REQ_MANTOMANINFO_PAR0);
        guest.Ask(PCCOMMAND_CG_REQ_GAINPOINT_MANTOMAN_PAR1, duel);
        guest.Ask(PCCOMMAND_CG_REQ_GAINPOINT_MANTOMAN_PAR1, duel);

        Assert.Equal((laurels + 30, 1), (lord[_FIN_PC_JUSTICE], lord[_FIN_PC_MANTOMAN_TODAY_COUNT]));
        Assert.Equal(Lord("arden").Id, Assert.Single(lord.Vassals).Key);
        Assert.Empty(realm.Reports);
    }

    [Fact]
    public void The_home_formation_fights_for_a_lord_who_is_challenged()
    {
        var (challenger, lord) = (Lord("arden"), Lord("corunne"));
        var (home, guard) = (lord.Formations.Keys.Last(), lord.Commanders.Values.Last());
        // Puts one commander on the fifth place of the formation that is then named as the one for
        // home. All three kinds of battle must take exactly him for the right side, although no
        // client is connected.
        lord.Formations[home][_FIN_POS_CMD_ID5] = guard[_FIN_CMD_ID];
        lord[_FIN_PC_DEFPOS_UNIQID] = home;
        Assert.All<BattleOfLords>(
            [new LadderBattle(challenger, lord, slot: 1), new DuelBattle(challenger, lord, Goods.None), new Uprising(challenger, lord)],
            battle => Assert.Equal([guard], battle.Right.People.Values));
    }

    [Fact]
    public void Laurels_that_nobody_has_fetched_come_by_themselves_before_their_duel_is_forgotten()
    {
        const int remembered = 20;
        var (guest, lord) = (realm.Enter("corunne"), Lord("corunne"));
        // Fills the memory with 20 duels, of which only the oldest is won and not yet fetched. The
        // next duel makes 21, so number 1 is dropped and its laurels have to be paid first; the
        // count is 20 again.
        for (var duel = 1; duel <= remembered; duel++)
            lord.Duels[duel] = new Duel(Lord("arden").Id, IsWon: duel == 1, 120, lord.World.Now);
        var laurels = lord[_FIN_PC_JUSTICE];
        guest.Ask(PCCOMMAND_CG_REQ_MANTOMAN_PAR0);
        WatchToTheEnd(new Captain(realm, guest));
        Assert.Equal((laurels + Limits.LaurelsForDuel, remembered), (lord[_FIN_PC_JUSTICE], lord.Duels.Count));
    }

    [Fact]
    public void Revenge_is_had_once_for_a_defeat_and_not_lost_with_the_realm()
    {
        const long lost = 1, won = 2;
        var (guest, lord) = (realm.Enter("corunne"), Lord("corunne"));
        foreach (var duel in (long[])[lost, won])
            lord.Duels[duel] = new Duel(Lord("arden").Id, IsWon: duel == won, 120, lord.World.Now);

        // A duel that was won gives no right to revenge, so no battle may begin.
        guest.Ask(PCCOMMAND_CG_REQ_REVENGE_MANTOMAN_PAR1, won);
        Assert.Null(lord.Battle);
        guest.Ask(PCCOMMAND_CG_REQ_REVENGE_MANTOMAN_PAR1, lost);
        Assert.NotNull(lord.Battle);
        // Restarts the realm while the revenge is being fought. The defeat must still be known
        // then, or the lord would have lost his chance without a result.
        using (var next = realm.AfterKill())
            next.Realm.Do(world => Assert.Contains(lost, world.FindPlayer("Corunne")!.Duels.Keys));

        guest.Ask(PCCOMMAND_CG_GIVEUP_BATTLE_PAR0);
        Pass(2);
        Pass(3);
        // The first revenge was given up, and that uses up the chance too. It leaves no third
        // entry among the duels and doesn't count as one of today's.
        guest.Ask(PCCOMMAND_CG_REQ_REVENGE_MANTOMAN_PAR1, lost);
        Assert.Null(lord.Battle);
        Assert.Equal((2, 0), (lord.Duels.Count, lord[_FIN_PC_MANTOMAN_TODAY_COUNT]));
    }

    [Fact]
    public void A_ninth_duel_of_the_day_costs_gold_which_comes_back_as_it_was_when_the_realm_is_killed()
    {
        // Eight duels are done, so the next is the ninth. Gold and vouchers count together: 5 + 4
        // = 9 is refused, and 6 + 4 = 10 is taken, which leaves none of either.
        var (guest, lord) = (realm.Enter("corunne"), Lord("corunne"));
        (lord[_FIN_PC_MANTOMAN_TODAY_COUNT], lord[_FIN_PC_GOLD], lord[_FIN_PC_SILVERCHECK]) = (8, 5, 4);
        guest.Ask(PCCOMMAND_CG_REQ_MANTOMAN_PAR0);
        Assert.Null(lord.Battle);

        lord[_FIN_PC_GOLD] = 6;
        guest.Ask(PCCOMMAND_CG_REQ_MANTOMAN_PAR0);
        Assert.NotNull(lord.Battle);
        Assert.Equal((0, 0), (lord[_FIN_PC_GOLD], lord[_FIN_PC_SILVERCHECK]));

        // The realm is killed during the paid duel, and 6 gold and 4 vouchers must come back
        // separately, not as 10 of one kind.
        using var next = realm.AfterKill();
        next.Realm.Do(world => Assert.Equal((6, 4), (world.FindPlayer("Corunne")![_FIN_PC_GOLD], world.FindPlayer("Corunne")![_FIN_PC_SILVERCHECK])));
    }

    [Theory]
    [InlineData(0, 2, 2)] // a campaign costs orders
    [InlineData(1, 2, 0)] // a drill does not
    public void Commanders_repeat_a_battle_without_their_lord(long kind, long count, long orders)
    {
        const long front = 130, position = 10101;
        var (guest, lord) = (realm.Enter("corunne"), Lord("corunne"));
        var (fame, before) = (lord[_FIN_PC_FAME], lord[_FIN_PC_ORDER]);

        guest.Ask(PCCOMMAND_CG_REQ_AUTOBATTLE_PAR3, kind, count, position);
        guest.Ask(PCCOMMAND_CG_GOTOWARONSCENARIO_PAR2, front, position); // refused, because the player's commanders are busy
        Assert.Equal((count, null), (lord[_FIN_AUTO_BAT_LEFTTURN], lord.Battle));
        // 300 seconds are enough for one battle of the series; the request below finishes the rest
        // at once.
        Pass(300);
        Assert.Equal(count - 1, lord[_FIN_AUTO_BAT_LEFTTURN]);
        guest.Ask(PCCOMMAND_CG_REQ_FINISH_AUTOBATTLE_PAR0);

        Assert.Equal((0, before - orders), (lord[_FIN_AUTO_BAT_LEFTTURN], lord[_FIN_PC_ORDER]));
        // A campaign brings 30 fame per battle, here 2 * 30 = 60, and a drill none. Both use up
        // the position's battles of the day.
        Assert.Equal(kind == 0 ? count * 30 : 0, lord[_FIN_PC_FAME] - fame);
        Assert.Equal(3, lord.TroopPositions[front][position][_FIN_TROOPS_POS_TODAY_LEFT]);
        Assert.Equal("NSYS_AUTOBATTLE_COMPLETED", guest.Last(PCCOMMAND_GC_MSGSYSTEM_BIN).Ascii);
        Pass(1200);
        // In 1,200 seconds one order comes back, but never beyond 60: with 60 before and a drill,
        // 60 + 1 is cut to 60.
        Assert.Equal(Math.Min(60, before - orders + 1), lord[_FIN_PC_ORDER]);
        Assert.Empty(realm.Reports);
    }

    [Theory]
    [InlineData(0, MailType.MailTYPE_SystemAutoBattleReturn_sce)]
    [InlineData(1, MailType.MailTYPE_SystemAutoBattleReturn_exp)]
    public void A_series_goes_on_while_the_realm_sleeps_and_its_lord_reads_what_it_has_brought(long kind, MailType type)
    {
        var (guest, lord) = (realm.Enter("corunne"), Lord("corunne"));
        var orders = lord[_FIN_PC_ORDER];
        guest.Ask(PCCOMMAND_CG_REQ_AUTOBATTLE_PAR3, kind, 2, 10101);
        // Read after the series has begun, so that the difference holds only what the battles
        // bring.
        var silver = lord[_FIN_PC_SILVER];
        guest.Socket.Close();
        // The realm has to notice the closed line before the clock jumps. Otherwise the lord would
        // still count as connected during the twelve hours.
        TestRealm.Until(() => { realm.Settle(); return lord.Client is null; });
        realm.Clock.Now += TimeSpan.FromHours(12);
        realm.Settle();

        Assert.Equal((0, orders), (lord[_FIN_AUTO_BAT_LEFTTURN], lord[_FIN_PC_ORDER])); // the player has got new orders since
        Assert.Equal(5, realm.Look(world => Campaign.Position(world, lord, 130, 10101)![_FIN_TROOPS_POS_TODAY_LEFT])); // the battles were yesterday
        var list = lord.World.State.LettersTo(lord.Id).Single();
        Assert.Equal(type, list.Type);
        // For a campaign, the letter's first number is the count of battles and the third the
        // silver, which must match what the lord really got.
        if (kind == 0)
            Assert.Equal((2, lord[_FIN_PC_SILVER] - silver), (list.Numbers[0], list.Numbers[2]));
        Assert.All(list.Numbers.Take(kind == 0 ? 3 : 1), number => Assert.True(number > 0));
    }

    [Fact]
    public void A_lost_battle_ends_the_series()
    {
        const long position = 10101;
        var (guest, lord) = (realm.Enter("corunne"), Lord("corunne"));
        // The series starts while the commanders still have their soldiers; they are weakened only
        // afterwards.
        guest.Ask(PCCOMMAND_CG_REQ_AUTOBATTLE_PAR3, 0, 3, position);
        lord[_FIN_PC_TROOPS] = 0;
        // Picks a commander who stands in some formation, and leaves him one man and everybody
        // else none. The army can still set out, but it can't win.
        var (leader, _) = lord.Commanders.First(one => lord.Formations.Values.Any(formation => Player.PlaceIn(formation, one.Key) > 0));
        foreach (var (id, commander) in lord.Commanders)
            commander[_FIN_CUR_FORCE] = id == leader ? 1 : 0;
        (lord[_FIN_PC_GOLD], lord[_FIN_PC_SILVERCHECK]) = (3, 20);
        var orders = lord[_FIN_PC_ORDER];

        guest.Ask(PCCOMMAND_CG_REQ_FINISH_AUTOBATTLE_PAR0); // finishes all three at once, but the first is lost

        // Only the lost battle costs an order. The other two are called off, and none of them may
        // follow in the 300 seconds at the end.
        Assert.Equal((0, orders - 1), (lord[_FIN_AUTO_BAT_LEFTTURN], lord[_FIN_PC_ORDER]));
        // Of the 20 vouchers 5 stay paid, 20 - 5 = 15, and the 3 gold are as before.
        Assert.Equal((3, 15), (lord[_FIN_PC_GOLD], lord[_FIN_PC_SILVERCHECK])); // what was paid in vouchers comes back in vouchers
        Assert.Equal("NSYS_AUTOBATTLE_LOST", guest.Last(PCCOMMAND_GC_MSGSYSTEM_BIN).Ascii);
        Pass(300);
        Assert.Equal(orders - 1, lord[_FIN_PC_ORDER]);
    }

    /// <summary>
    /// Passes second by second and lets every captain answer the scenes, because a scene's end
    /// counts only from the player whose turn it is. The first captain decides when it is over.
    /// After 1,000 seconds the loop stops without an error, so the caller's own checks must find a
    /// battle that hasn't ended.
    /// </summary>
    void WatchToTheEnd(params Captain[] captains)
    {
        for (var second = 0; second < 1000 && !captains[0].IsOver; second++)
        {
            Array.ForEach(captains, captain => captain.Watch());
            Pass(1);
        }
        // Two more seconds, so that the result has been sent when the caller looks for it.
        Pass(2);
    }

    void Pass(double seconds) => realm.Pass(seconds);

    Player Lord(string name) => realm.Lord(name);
}
