using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client.Tests;

/// <summary>Battles of the campaign from the request to the way home, as a client sees them.</summary>
public sealed class CampaignTests : IDisposable
{
    const long Front = 120;
    const long LandingSteps = 21;

    readonly TestRealm realm = new();

    public void Dispose() => realm.Dispose();

    [Fact]
    public void A_victory_costs_orders_and_brings_fame_experience_and_the_next_position()
    {
        var captain = GoToWar("corunne");
        var before = Lord("corunne");
        var (orders, fame) = (before[_FIN_PC_ORDER], before[_FIN_PC_FAME]);

        var result = captain.FightToTheEnd();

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
        foreach (var position in lord.TroopPositions[lord[_FIN_LAST_PLAYSCENARO_NATID]].Keys.Where(one => world.Cell("TroopsPosition", "TPOS_IS_LAST_POS", one) < 1))
        {
            var won = Enumerable.Range(0, battles).Count(seed =>
            {
                var battle = new CampaignBattle(lord, position) { IsDrill = true, IsWatched = false }.Prepare(world.Book, new Random(seed));
                battle.PlayToTheEnd();
                return battle.Winner == BattleSide.Left;
            });
            Assert.InRange(won, battles * 3 / 4, battles);
        }
    });

    [Fact]
    public void Nobody_who_serves_a_lord_stands_against_him_and_the_enemy_is_as_strong_as_before() => realm.Realm.Do(world =>
    {
        const long brannok = 113;
        var lord = world.FindPlayer("Corunne")!;
        var before = Enemies();
        Assert.Contains(before, enemy => enemy.Who == brannok);
        world.Supply.Commander(lord, brannok, level: 1);
        var now = Enemies();
        Assert.DoesNotContain(now, enemy => lord.Knows(enemy.Who));
        Assert.Equal(before.Select(enemy => enemy.Power), now.Select(enemy => enemy.Power));

        List<(long Who, long Power)> Enemies() =>
            [.. new CampaignBattle(lord, LandingSteps).Right.People.Values.Select(enemy => (enemy[_FIN_ORIGIN_ID], enemy[_FIN_ATTACK_POWER]))];
    });

    [Theory]
    [InlineData(1, false)] // the village of a young lord sends its sons
    [InlineData(BarracksRules.FirstLevel, true)]
    public void A_defeat_costs_the_same_and_brings_little(long castle, bool costsSoldiers)
    {
        Lord("arden").Build(GameConstants.MainBuildingID, castle);
        var captain = GoToWar("arden");
        var lord = Lord("arden");
        var fights = lord.TroopPositions[Front][LandingSteps][_FIN_TROOPS_POS_TODAY_LEFT];
        foreach (var commander in lord.Commanders.Values)
            (commander[_FIN_CUR_EXP], commander[_FIN_REQ_EXP]) = (0, 0);

        var result = captain.FightToTheEnd();

        Assert.InRange(result[0], 0, 2);
        Assert.Equal(lord.World.Cell("TroopsPosition", "TPOS_DROP_EXP", LandingSteps) * 120 / 100 / 4, lord.Commanders.Values.Max(one => one[_FIN_CUR_EXP]));
        Assert.Equal([0L, 0, 0, 0], result[3..]);
        Assert.Equal((59, fights), (lord[_FIN_PC_ORDER], lord.TroopPositions[Front][LandingSteps][_FIN_TROOPS_POS_TODAY_LEFT]));
        Assert.False(lord.HasWon(Front, LandingSteps));
        Assert.Equal(costsSoldiers, lord[_FIN_PC_TROOPS] < 500);
    }

    [Fact]
    public void Orders_come_back_when_the_realm_is_killed_during_the_battle()
    {
        var orders = Lord("corunne")[_FIN_PC_ORDER];
        GoToWar("corunne");

        using var next = realm.AfterKill();

        Assert.Contains(next.Enter("corunne").Heard, one => one.Ascii == "NSYS_BATTLE_BROKEN_OFF");
        using var third = next.AfterKill();
        foreach (var realm in (TestRealm[])[next, third])
            realm.Realm.Do(world => Assert.Equal(orders, world.FindPlayer("Corunne")![_FIN_PC_ORDER]));
    }

    [Fact]
    public void Nobody_has_two_lessons_at_once_while_his_lord_is_in_a_battle()
    {
        var (captain, lord) = (GoToWar("corunne"), Lord("corunne"));
        var pupil = lord.Retinue.First()[_FIN_CMD_ID];
        (lord.Commanders[pupil][_FIN_LV], lord[_FIN_PC_TRAING_SLOT_COUNT]) = (1, 2);

        for (var time = 0; time < 2; time++)
            captain.Guest.Ask(PCCOMMAND_CG_REQ_TRAINING_PAR1, pupil);

        Assert.Single(lord.TimeLines.Values, work => work[_FIN_COMMAND_COUNT] == pupil);
        Assert.Equal("NSYS_ALREADY_TRAININGCMD", captain.Guest.Last(PCCOMMAND_GC_MSGSYSTEM_BIN).Ascii);
    }

    [Fact]
    public void Whoever_does_nothing_is_played_by_the_clock()
    {
        var captain = GoToWar("corunne");
        Assert.True(captain.WatchUntilMyTurn());
        var (current, scenes) = (captain.Current, captain.Scenes.Count);

        Pass(31);
        Assert.Equal(scenes, Scenes(captain));
        Pass(1);

        Assert.Equal(scenes + 1, Scenes(captain));
        Assert.True(captain.WatchUntilMyTurn() || captain.IsOver);
        Assert.Equal(current, captain.Scenes[scenes][1]);
    }

    [Fact]
    public void A_scene_without_an_end_does_not_hold_up_the_battle()
    {
        var captain = GoToWar("corunne");
        captain.WatchUntilMyTurn();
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
        captain.Guest.Ask(PCCOMMAND_CG_USESKILL_PAR2, BattleSkill.Withdraw, 0); // too early
        captain.WatchUntilMyTurn();
        var (scenes, own, enemy) = (Scenes(captain), captain.Of(own: true).Last(id => id != captain.Current), captain.Of(own: false).First());

        // A skill that he has not got, at one of his own: the computer chooses for him.
        captain.Guest.Ask(PCCOMMAND_CG_USESKILL_PAR2, 645, own);
        // Once more in the same turn, with everything.
        captain.Guest.Ask(PCCOMMAND_CG_USESKILL_PAR2, BattleSkill.Withdraw, 0);
        captain.Guest.Ask(PCCOMMAND_CG_USESKILL_PAR2, long.MinValue, long.MaxValue);
        // The end of another scene.
        captain.Guest.Ask(PCCOMMAND_CG_SKILLUSE_ANICOMPLETE_PAR2, 1, 1);

        Assert.Equal(scenes + 1, Scenes(captain));
        Assert.Contains(captain.Guest.Heard, one => one.Command == PCCOMMAND_GC_BLOCK_RANGESKILL_PAR2 && one.Numbers[1] == 645);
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
        realm.Settle();

        Assert.Null(Lord("corunne").Battle);
        Assert.True(Lord("corunne")[_FIN_PC_FAME] > fame);
        var again = realm.Enter("corunne");
        Assert.Equal(0, again.Know(_FIN_PC_ID, Lord("corunne").Id, _FIN_SYSTEM_STATE));
        Assert.Equal("NSYS_BATTLE_WON_WITHOUT", again.Last(PCCOMMAND_GC_MSGSYSTEM_BIN).Ascii);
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
        Assert.InRange(captain.Result()[0], 0, 2);
        Assert.Null(Lord("corunne").Battle);
    }

    [Fact]
    public void Commanders_choose_for_themselves_once_the_larder_is_won()
    {
        var novice = GoToWar("corunne");
        var lord = Lord("corunne");
        lord.TroopPositions[Front][FrontRules.Larder][_FIN_TROOPS_POS_WIN] = 0;
        novice.WatchUntilMyTurn();
        novice.Guest.Ask(PCCOMMAND_CG_TOGGLE_ENTRUST_PAR1, 1);
        novice.Guest.Ask(PCCOMMAND_CG_USESKILL_PAR2, BattleSkill.Automatic, 0);
        Assert.Equal(PCCOMMAND_GC_SELECT_TARGET_AND_SKILL_PAR2, novice.Guest.Heard[^1].Command);
        Assert.Equal(0, novice.Guest.Know(_FIN_PC_ID, lord.Id, _FIN_PC_OPTION_ENTRUST));

        lord.TroopPositions[Front][FrontRules.Larder][_FIN_TROOPS_POS_WIN] = 1;
        novice.Guest.Ask(PCCOMMAND_CG_TOGGLE_ENTRUST_PAR1, 1);
        novice.Guest.Ask(PCCOMMAND_CG_USESKILL_PAR2, BattleSkill.Automatic, 0);
        for (var turn = 0; turn < 100 && !novice.IsOver; turn++)
            novice.WatchUntilMyTurn();

        Assert.InRange(novice.Result()[0], 3, 5);
    }

    [Fact]
    public void The_turns_of_every_effect_are_counted_down_before_the_client()
    {
        const long steadyDrum = 481;
        foreach (var commander in Lord("corunne").Commanders.Values)
            commander[_FIN_TASK_MOS1] = steadyDrum;
        var captain = GoToWar("corunne");
        captain.WatchUntilMyTurn();
        var drummer = captain.Current;
        captain.Guest.Ask(PCCOMMAND_CG_USESKILL_PAR2, steadyDrum, drummer);
        while (captain.WatchUntilMyTurn())
            captain.Guest.Ask(PCCOMMAND_CG_USESKILL_PAR2, BattleSkill.Wait, 0);

        var told = captain.Guest.Records.Where(record => record[0].Value == drummer && record[1].Var == _FIN_BTL_BO_AE_INDEX)
            .GroupBy(record => record[1].Value, record => record.Single(pair => pair.Var == _FIN_BTL_BO_AE_LEFT_TURN).Value);

        Assert.Equal([2L, 1], told.Last());
    }

    [Theory]
    [InlineData(Front, 22, null)] // the one before it is not won
    [InlineData(130, 10109, null)] // another front
    [InlineData(Front, 999_999, null)]
    [InlineData(long.MinValue, -1, null)]
    [InlineData(Front, LandingSteps, "NSYS_NO_MILITARY")] // no orders left
    public void Whoever_cannot_go_to_war_stays_at_home(long front, long position, string? message)
    {
        var guest = realm.Enter("arden");
        Lord("arden")[_FIN_PC_ORDER] = 0;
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
        lord.TroopPositions[Front][LandingSteps][_FIN_TROOPS_POS_TODAY_LEFT] = 1;
        Assert.InRange(new Captain(realm, guest).FightToTheEnd()[0], 3, 5);

        Attack();
        Assert.Equal((null, "NSYS_ALREADY_OVER_CHANCE"), (lord.Battle, guest.Last(PCCOMMAND_GC_MSGSYSTEM_BIN).Ascii));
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
        var men = battle.Fighters.Where(one => one.Side == BattleSide.Left).Sum(one => one.Men);
        battle.Fighters.ForEach(one => one.Men = 0);
        Assert.InRange(Lost(surgeons: 0) - Lost(surgeons: 400), men * 4 / 10 - 20, men * 4 / 10 + 20);

        var first = battle.Fighters.Where(one => one.Side == BattleSide.Left).MinBy(one => BattlePlaces.Line(one.FirstPlace))!;
        Assert.Equal(10, LeftOfFirst(barracks: 10) - LeftOfFirst(barracks: 0));

        var (usual, lucky) = (Found(0), Found(100));
        Assert.InRange(lucky, usual * 5 / 4, usual * 3);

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
        lord.Nations.Remove(130);
        lord.TroopPositions[Front][FrontRules.Larder][_FIN_TROOPS_POS_WIN] = 0;

        captain.Guest.Ask(PCCOMMAND_CG_GOTOWARONSCENARIO_PAR2, Front, FrontRules.Larder);
        new Captain(realm, captain.Guest).FightToTheEnd();

        Assert.True(lord.HasWon(Front, FrontRules.Larder));
        Assert.Equal([130L], captain.Guest.Last(PCCOMMAND_GC_NEWNATION_ADDEDED_PAR1).Numbers);
        Assert.Contains(lord.TroopPositions[130].Values, position => position[_FIN_TROOPS_POS_TODAY_LEFT] > 0);
    }

    [Fact]
    public void Whatever_a_client_sends_every_battle_ends()
    {
        var (guest, lord, chance) = (realm.Enter("corunne"), Lord("corunne"), new Random(5));
        int[] requests =
        [
            PCCOMMAND_CG_USESKILL_PAR2, PCCOMMAND_CG_USESKILL_PAR2, PCCOMMAND_CG_SKILLUSE_ANICOMPLETE_PAR2, PCCOMMAND_CG_TOGGLE_ENTRUST_PAR1,
            PCCOMMAND_CG_CHANGE_NEXTSUPPORTOR_POS_PAR1, PCCOMMAND_CG_GOTOWARONSCENARIO_PAR2, PCCOMMAND_CG_REQ_MANTOMAN_PAR0,
        ];
        for (var battle = 0; battle < 5; battle++)
        {
            lord[_FIN_PC_ORDER] = 60;
            guest.Ask(PCCOMMAND_CG_GOTOWARONSCENARIO_PAR2, Front, chance.Next(21, 26));
            for (var step = 0; lord.Battle is not null; step++)
            {
                Assert.True(step < 2000, "The battle does not end.");
                guest.Ask(requests[chance.Next(requests.Length)], Anything(), Anything());
                Pass(chance.NextDouble() * 4);
            }
        }
        Assert.Empty(realm.Reports);

        // Numbers that mean something, and some that do not.
        long Anything() => chance.Next(5) switch
        {
            0 => chance.Next(4),
            1 => chance.Next(1000, 1200),
            2 => lord.Commanders.Values.ElementAt(chance.Next(lord.Commanders.Count))[_FIN_TASK_BS],
            3 => chance.NextInt64(),
            _ => 970 + chance.Next(20),
        };
    }

    [Theory]
    [InlineData(3)]
    [InlineData(2)]
    [InlineData(1)]
    public void A_lord_wins_the_first_morning_before_he_knows_what_gear_is(long position) => realm.Realm.Do(world =>
    {
        var won = Enumerable.Range(0, 100).Count(seed =>
        {
            var battle = new CampaignBattle(world.FindPlayer("arden")!, position).Prepare(world.Book, new Random(seed));
            battle.PlayToTheEnd();
            return battle.Winner == BattleSide.Left;
        });
        Assert.InRange(won, 98, 100);
    });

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
                if (!lord.TroopPositions[front].ContainsKey(position))
                    Fronts.Open(world, lord, front);
                lord.TroopPositions[front].Values.ToList().ForEach(one => one[_FIN_TROOPS_POS_WIN] = 1);
                captain.Guest.Ask(PCCOMMAND_CG_GOTOWARONSCENARIO_PAR2, front, position);
            });
            new Captain(realm, captain.Guest).FightToTheEnd();
        }
        Assert.Null(lord.Battle);
        Assert.Empty(realm.Reports);
    }

    void Pass(double seconds) => realm.Pass(seconds);

    static int Scenes(Captain captain) => captain.Guest.Heard.Count(one => one.Command == PCCOMMAND_GC_RESULT_ATTACK_BIN);

    Captain GoToWar(string name, long position = LandingSteps)
    {
        var guest = realm.Enter(name);
        guest.Ask(PCCOMMAND_CG_GOTOWARONSCENARIO_PAR2, Front, position);
        Assert.Equal(PCCOMMAND_GC_MAKE_START_BATTLE_UI, guest.Heard[^1].Command);
        return new Captain(realm, guest);
    }

    Player Lord(string name) => realm.Lord(name);
}
