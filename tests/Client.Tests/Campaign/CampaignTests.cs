/*
 * Checks the campaign from two sides. Some tests play as a guest: they send the request to go to
 * war, let a Captain fight, and compare what the guest heard with what the realm now holds for the
 * lord. The others work on the world itself inside Do and build a CampaignBattle directly, with
 * seeded chance so that a run can be repeated. A test changes the lord's numbers to reach the case
 * it needs, so the order of changing, attacking and reading matters.
 */
using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client.Tests;

/// <summary>Where players can fight in the campaign, what it costs, and what a victory or a defeat brings.</summary>
public sealed class CampaignTests : CampaignStory
{
    [Fact]
    public void A_victory_costs_orders_and_brings_fame_experience_and_the_next_position()
    {
        var captain = GoToWar("corunne");
        // Both numbers are read after the battle has begun, when the orders for it are already
        // paid. Equal orders at the end therefore mean that the victory takes no more of them.
        var before = Lord("corunne");
        var (orders, fame) = (before[_FIN_PC_ORDER], before[_FIN_PC_FAME]);

        var result = captain.FightToTheEnd();

        // The first number of the result tells the outcome: 3 to 5 for a victory here, 0 to 2 for
        // a defeat further down. The fourth is the fame gained.
        Assert.InRange(result[0], 3, 5);
        Assert.Equal(orders, Lord("corunne")[_FIN_PC_ORDER]);
        Assert.Equal(fame + result[3], Lord("corunne")[_FIN_PC_FAME]);
        Assert.Equal(0, captain.Guest.Know(_FIN_PC_ID, Lord("corunne").Id, _FIN_SYSTEM_STATE));
        Assert.Empty(realm.Reports);
    }

    [Fact]
    public void An_older_lord_is_a_match_for_the_front_that_she_has_reached() => realm.Realm.Do(world =>
    {
        const int battles = 20;
        var lord = world.FindPlayer("Corunne")!;
        // Covers the front that she played last, without the positions that the table marks as
        // last.
        foreach (var position in lord.TroopPositions[lord[_FIN_LAST_PLAYSCENARO_NATID]].Keys.Where(one => world.Cell("TroopsPosition", "TPOS_IS_LAST_POS", one) < 1))
        {
            // Each seed from 0 to 19 gives one battle, so the count of victories is the same on
            // every run with the same rules.
            var won = Enumerable.Range(0, battles).Count(seed =>
            {
                var battle = new CampaignBattle(lord, position) { IsDrill = true, IsWatched = false }.Prepare(world.Book, new Random(seed));
                battle.PlayToTheEnd();
                return battle.Winner == BattleSide.Left;
            });
            // At least 15 of the 20 battles must be won.
            Assert.InRange(won, battles * 3 / 4, battles);
        }
    });

    [Fact]
    public void Nobody_who_serves_a_lord_stands_against_him_and_the_enemy_is_as_strong_as_before() => realm.Realm.Do(world =>
    {
        const long brannok = 113;
        var lord = world.FindPlayer("Corunne")!;
        var before = Enemies();
        // Brannok has to stand there before he is hired, or his absence afterwards would prove
        // nothing.
        Assert.Contains(before, enemy => enemy.Who == brannok);
        world.Supply.Commander(lord, brannok, level: 1);
        var now = Enemies();
        Assert.DoesNotContain(now, enemy => lord.Knows(enemy.Who));
        Assert.Equal(before.Select(enemy => enemy.Power), now.Select(enemy => enemy.Power));

        // Builds a new battle on each call, so the enemies are chosen again after the lord's
        // retinue has changed.
        List<(long Who, long Power)> Enemies() =>
            [.. new CampaignBattle(lord, LandingSteps).Right.People.Values.Select(enemy => (enemy[_FIN_ORIGIN_ID], enemy[_FIN_ATTACK_POWER]))];
    });

    [Fact]
    public void Whomever_a_lord_hires_somebody_else_stands_in_who_was_not_there_yet() => realm.Realm.Do(world =>
    {
        foreach (var position in world.Rows("TroopsPosition").Where(one => world.Cell("Nation", "NAT_TYPE", world.Cell("TroopsPosition", "TPOS_NAT", one)) == 1))
        {
            // Places are counted from 1 up to and including the last helper; a place with no
            // commander holds no positive number and is dropped.
            var enemies = Enumerable.Range(1, BattlePlaces.LastHelper).Select(place => world.Cell("TroopsPosition", $"TPOS_CORD_{place}", position)).Where(one => one > 0).ToList();
            // Each person at the position is taken as hired once, alone.
            foreach (var hired in enemies.Select(Person).Distinct())
            {
                var standIns = StandIns.At(world.Tables, position, person => person == hired);
                var now = enemies.Select(one => Person(standIns.GetValueOrDefault(one, one))).Distinct().ToList();
                Assert.DoesNotContain(hired, now);
                Assert.DoesNotContain(standIns.Values, one => Person(one) == 55); // Umrai carries the lord's own flag
                Assert.Equal(enemies.Select(Person).Distinct().Count(), now.Count);
            }
        }

        // Commanders are compared by person, because different commander numbers can belong to the
        // same one.
        long Person(long commander) => CommanderRules.PersonOf(world.Tables, commander);
    });

    [Theory]
    [InlineData(1, false)] // lost soldiers are replaced for free at low levels
    [InlineData(BarracksRules.FirstLevel, true)]
    public void A_defeat_costs_the_same_and_brings_little(long castle, bool costsSoldiers)
    {
        Lord("arden").Build(GameConstants.MainBuildingID, castle);
        var captain = GoToWar("arden");
        var lord = Lord("arden");
        var fights = lord.TroopPositions[Front][LandingSteps][_FIN_TROOPS_POS_TODAY_LEFT];
        // Experience starts at zero, so what a commander has at the end comes from this battle
        // alone.
        foreach (var commander in lord.Commanders.Values)
            (commander[_FIN_CUR_EXP], commander[_FIN_REQ_EXP]) = (0, 0);

        var result = captain.FightToTheEnd();

        Assert.InRange(result[0], 0, 2);
        // A quarter of 120 percent of the position's experience, rounded down at each division: 50
        // would give 60 and then 15. Max checks that the best-rewarded commander got exactly this.
        Assert.Equal(lord.World.Cell("TroopsPosition", "TPOS_DROP_EXP", LandingSteps) * 120 / 100 / 4, lord.Commanders.Values.Max(one => one[_FIN_CUR_EXP]));
        Assert.Equal([0L, 0, 0, 0], result[3..]);
        // The order stays spent after a defeat, but the position keeps its number of fights for
        // today.
        Assert.Equal((59, fights), (lord[_FIN_PC_ORDER], lord.TroopPositions[Front][LandingSteps][_FIN_TROOPS_POS_TODAY_LEFT]));
        Assert.False(lord.HasWon(Front, LandingSteps));
        Assert.Equal(costsSoldiers, lord[_FIN_PC_TROOPS] < 500);
    }

    [Fact]
    public void Orders_come_back_when_the_realm_is_killed_during_the_battle()
    {
        // Read before the war begins, because the attack takes its orders at the start.
        var orders = Lord("corunne")[_FIN_PC_ORDER];
        GoToWar("corunne");

        using var next = realm.AfterKill();

        Assert.Contains(next.Enter("corunne").Heard, one => one.Ascii == "NSYS_BATTLE_BROKEN_OFF");
        // A second kill shows that the returned orders were kept and aren't paid out again. The
        // loop variable hides the inherited realm, so only the two later realms are asked.
        using var third = next.AfterKill();
        foreach (var realm in (TestRealm[])[next, third])
            realm.Realm.Do(world => Assert.Equal(orders, world.FindPlayer("Corunne")![_FIN_PC_ORDER]));
    }

    [Fact]
    public void Nobody_has_two_lessons_at_once_while_his_lord_is_in_a_battle()
    {
        var (captain, lord) = (GoToWar("corunne"), Lord("corunne"));
        // The pupil gets level 1 and the lord two training slots, so a full school can't be the
        // reason for refusing the second lesson.
        var pupil = lord.Retinue.First()[_FIN_CMD_ID];
        (lord.Commanders[pupil][_FIN_LV], lord[_FIN_PC_TRAING_SLOT_COUNT]) = (1, 2);

        for (var time = 0; time < 2; time++)
            captain.Guest.Ask(PCCOMMAND_CG_REQ_TRAINING_PAR1, pupil);

        // The time line keeps the pupil's number in this field; exactly one may carry it after two
        // requests.
        Assert.Single(lord.TimeLines.Values, work => work[_FIN_COMMAND_COUNT] == pupil);
        Assert.Equal("NSYS_ALREADY_TRAININGCMD", captain.Guest.Last(PCCOMMAND_GC_MSGSYSTEM_BIN).Ascii);
    }

    [Theory]
    [InlineData(Front, 22, null)] // the position before it isn't won
    [InlineData(130, 10109, null)] // a front that the player hasn't reached
    [InlineData(Front, 999_999, null)]
    [InlineData(long.MinValue, -1, null)]
    [InlineData(Front, LandingSteps, "NSYS_NO_MILITARY")] // no orders left
    public void Whoever_cannot_go_to_war_stays_at_home(long front, long position, string? message)
    {
        var guest = realm.Enter("arden");
        // The lord has no orders in any of the cases, yet only the last one is told so. A position
        // that can't be attacked is therefore turned down without a word before the orders matter.
        Lord("arden")[_FIN_PC_ORDER] = 0;
        // Entering already fills the list, so only what comes after this count is judged.
        var heard = guest.Heard.Count;

        guest.Ask(PCCOMMAND_CG_GOTOWARONSCENARIO_PAR2, front, position);

        Assert.DoesNotContain(guest.Heard.Skip(heard), one => one.Command == PCCOMMAND_GC_MAKE_START_BATTLE_UI);
        Assert.Equal(message is null ? [] : [message], guest.Heard.Skip(heard).Where(one => one.Command == PCCOMMAND_GC_MSGSYSTEM_BIN).Select(one => one.Ascii));
        Assert.Null(Lord("arden").Battle);
    }

    [Fact]
    public void A_position_can_be_won_so_often_in_a_day()
    {
        var (guest, lord) = (realm.Enter("corunne"), Lord("corunne"));
        void Attack() => guest.Ask(PCCOMMAND_CG_GOTOWARONSCENARIO_PAR2, Front, LandingSteps);
        Attack();
        // One fight is left for today, and the victory below uses it up. It has to be a victory,
        // since a defeat leaves the count as it was.
        lord.TroopPositions[Front][LandingSteps][_FIN_TROOPS_POS_TODAY_LEFT] = 1;
        Assert.InRange(new Captain(realm, guest).FightToTheEnd()[0], 3, 5);

        Attack();
        Assert.Equal((null, "NSYS_ALREADY_OVER_CHANCE"), (lord.Battle, guest.Last(PCCOMMAND_GC_MSGSYSTEM_BIN).Ascii));
        // After a whole day, 86,400 seconds, the position can be attacked again.
        Pass(24 * 3600);
        Attack();
        Assert.NotNull(lord.Battle);
    }

    [Fact]
    public void Some_of_the_wounded_get_up_and_luck_finds_more() => realm.Realm.Do(world =>
    {
        const long ninthPin = 10119;
        var lord = world.FindPlayer("Corunne")!;
        var battle = new CampaignBattle(lord, ninthPin).Prepare(world.Book, new Random(1));
        // The men are counted before the next line strikes everybody down on both sides.
        var men = battle.Fighters.Where(one => one.Side == BattleSide.Left).Sum(one => one.Men);
        battle.Fighters.ForEach(one => one.Men = 0);
        // With 400 surgeons, 40 percent of the fallen get up: of 1,000 men, the two losses may
        // differ by 380 to 420. The margin of 20 leaves room for rounding.
        Assert.InRange(Lost(surgeons: 0) - Lost(surgeons: 400), men * 4 / 10 - 20, men * 4 / 10 + 20);

        // The fighter in the foremost line is the first to get soldiers from the barracks, so all
        // 10 of them must reach him.
        var first = battle.Fighters.Where(one => one.Side == BattleSide.Left).MinBy(one => BattlePlaces.Line(one.FirstPlace))!;
        Assert.Equal(10, LeftOfFirst(barracks: 10) - LeftOfFirst(barracks: 0));

        var (usual, lucky) = (Found(0), Found(100));
        // Full luck must find at least a quarter more, but no more than three times as much: with
        // 400 usual finds, 500 to 1,200.
        Assert.InRange(lucky, usual * 5 / 4, usual * 3);

        // Fills all commanders up before the losses are taken, so each call starts from the same
        // army and the results can be compared.
        long Lost(long surgeons)
        {
            lord[_FIN_PC_CURE_ALL] = surgeons;
            foreach (var one in lord.Commanders.Values)
                one[_FIN_CUR_FORCE] = one[_FIN_MAX_FORCE];
            return Losses.Take(lord, battle, BattleSide.Left);
        }

        long LeftOfFirst(long barracks)
        {
            lord[_FIN_PC_TROOPS] = barracks;
            Lost(surgeons: 0);
            return lord.Commanders[first.Id][_FIN_CUR_FORCE];
        }

        // Both calls start from the same seed and draw 500 times, so luck is the only difference
        // between them.
        long Found(long luck)
        {
            var finds = new Finds(world.Tables, new Random(7));
            return Enumerable.Range(0, 500).Sum(_ => finds.At(ninthPin, luck).All.Length);
        }
    });

    [Fact]
    public void An_army_without_soldiers_stays_at_home_and_keeps_its_orders()
    {
        var (guest, lord) = (realm.Enter("corunne"), Lord("corunne"));
        var orders = lord[_FIN_PC_ORDER];
        // The reserve and the commanders' own men both have to be gone for the army to count as
        // empty.
        lord[_FIN_PC_TROOPS] = 0;
        foreach (var commander in lord.Commanders.Values)
            commander[_FIN_CUR_FORCE] = 0;

        guest.Ask(PCCOMMAND_CG_GOTOWARONSCENARIO_PAR2, Front, LandingSteps);

        Assert.Equal((null, orders, "NSYS_NOBODY_FIGHTS"), (lord.Battle, lord[_FIN_PC_ORDER], guest.Last(PCCOMMAND_GC_MSGSYSTEM_BIN).Ascii));
    }

    [Fact]
    public void The_last_victory_of_a_front_opens_the_next_one()
    {
        var captain = GoToWar("corunne");
        var lord = Lord("corunne");
        captain.FightToTheEnd();
        // The next front is closed and the wins at the last position are cleared, so the coming
        // victory counts as the first one there.
        lord.Nations.Remove(130);
        lord.TroopPositions[Front][FrontRules.Larder][_FIN_TROOPS_POS_WIN] = 0;

        captain.Guest.Ask(PCCOMMAND_CG_GOTOWARONSCENARIO_PAR2, Front, FrontRules.Larder);
        // The guest is already in the realm and asked for this battle himself, so he gets a new
        // Captain without GoToWar.
        new Captain(realm, captain.Guest).FightToTheEnd();

        Assert.True(lord.HasWon(Front, FrontRules.Larder));
        Assert.Equal([130L], captain.Guest.Last(PCCOMMAND_GC_NEWNATION_ADDEDED_PAR1).Numbers);
        Assert.Contains(lord.TroopPositions[130].Values, position => position[_FIN_TROOPS_POS_TODAY_LEFT] > 0);
    }

    [Theory]
    [InlineData(3)]
    [InlineData(2)]
    [InlineData(1)]
    public void A_lord_wins_the_first_morning_before_he_knows_what_gear_is(long position) => realm.Realm.Do(world =>
    {
        // A hundred seeded battles, of which at most two may be lost by a player with his first
        // commanders.
        var won = Enumerable.Range(0, 100).Count(seed =>
        {
            var battle = new CampaignBattle(world.FindPlayer("arden")!, position).Prepare(world.Book, new Random(seed));
            battle.PlayToTheEnd();
            return battle.Winner == BattleSide.Left;
        });
        Assert.InRange(won, 98, 100);
    });
}
