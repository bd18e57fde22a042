/*
 * Plays battles with and without broken connections and checks that the players keep the same
 * belongings, hear the result and get back into the right battle. A nested Fight brings two
 * players into a TestRealm, equips them through Prepare and starts one of six kinds of battle; its
 * Watch then lets the seconds pass while a Captain acts for each guest who is connected and not
 * hanging. Tests close a Socket to cut a player off and enter under the same name to bring him
 * back, which yields a new Guest. Two tests run the client itself through TestGame instead.
 */
using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client.Tests;

/// <summary>Players whose connection breaks during a battle. Nobody gains by that, and they can return to the battle.</summary>
public sealed class AbsentLordTests
{
    const long Front = 120, LandingSteps = 21;

    /// <summary>A battle of Corunne, mostly against Arden. In the yard of a guild house Arden carries loot.</summary>
    sealed class Fight : IDisposable
    {
        (Guest Guest, Captain Captain)[] captains = [];

        /// <summary>
        /// Both players enter and are prepared before any battle starts, so that it is fought with
        /// the commanders that Prepare gives them. A kind that the switch doesn't know starts
        /// nothing and fails at the assertion at the end.
        /// </summary>
        public Fight(string kind, bool isAutomatic = true)
        {
            (Corunne, Arden) = (Realm.Enter("corunne"), Realm.Enter("arden"));
            Do(_ => Prepare(Lord, Other, isAutomatic));
            switch (kind)
            {
                case "sparring":
                    Corunne.Ask(PCCOMMAND_CG_REQ_DUEL_PAR1, Other.Id);
                    Arden.Ask(PCCOMMAND_CG_ACCEPT_DUEL_PAR1, Lord.Id);
                    break;
                case "tourney":
                    Realm.Clock.Now = new(2031, 5, 4, 22, 41, 0, TimeSpan.Zero);
                    Realm.Settle();
                    Corunne.Ask(PCCOMMAND_CG_REQUEST_JOIN_FREEWAR_PAR1, 1);
                    Arden.Ask(PCCOMMAND_CG_REQUEST_JOIN_FREEWAR_PAR1, 1);
                    // Joining needn't bring the battle at once. If there is none after thirty
                    // seconds, the last assertion of the constructor fails.
                    for (var second = 0; second < 30 && Lord.Battle is null; second++)
                        Realm.Pass(1);
                    break;
                case "trial":
                    // No team is given for Arden, who therefore stays out, and Corunne fights a
                    // troop of the field.
                    Meet(world => new Trial(world, 102));
                    break;
                case "expedition":
                    Meet(world => new Expedition(world, 2, 10_001), Field.Left);
                    break;
                case "mine":
                    // Both join on the left, yet isBetweenThem makes Arden's troop the target.
                    Meet(world => new MineFloor(world, 20101), Field.Left, isBetweenThem: true);
                    break;
                case "yard":
                    Do(world => Larkon.Realm.Guild.Found(world, Lord, "Wetfeet", "W").Settle());
                    Do(world => Larkon.Realm.Guild.Found(world, Other, "Magpies", "M"));
                    Meet(_ => GuildYard.Of(Lord.Guild!), Field.Right, isBetweenThem: true);
                    break;
            }
            Assert.NotNull(Lord.Battle);
        }

        public TestRealm Realm { get; } = new();

        /// <summary>
        /// Has a setter because entering again yields another Guest. A test that brings Corunne
        /// back must store him here, or Watch goes on with the closed one.
        /// </summary>
        public Guest Corunne { get; set; }

        public Guest Arden { get; }

        public Player Lord => Realm.Lord("Corunne");

        public Player Other => Realm.Lord("Arden");

        /// <summary>A client that is connected but no longer answers; null if there is none.</summary>
        public Guest? Hanging { get; set; }

        /// <summary>Everything of both players that can be won or lost.</summary>
        public string Belongings => string.Join(' ', new[] { Lord, Other }.SelectMany(BelongingsOf));

        /// <summary>
        /// Nine numbers for each player in a fixed order, so that two fights can be compared as
        /// text. Commanders and items count as sums, so a shift of men between two commanders of
        /// one player doesn't show. Without a guild or a tally the number is 0.
        /// </summary>
        static IEnumerable<long> BelongingsOf(Player lord) =>
        [
            lord[_FIN_PC_TROOPS], lord[_FIN_PC_SILVER], lord[_FIN_PC_FAME], lord[_FIN_PC_STEAL_SILVER], lord.Commanders.Values.Sum(one => one[_FIN_CUR_FORCE]),
            lord.Commanders.Values.Sum(one => one[_FIN_CUR_EXP]), lord.World.Rows("Item").Sum(lord.CountOf), lord.Guild?[_FIN_GLD_SILVER] ?? 0,
            lord.Tallies.GetValueOrDefault(WarTerm.FreeWar)?.Points ?? 0,
        ];

        public void Dispose()
        {
            // Checked at the end of each fight, so a report fails a test even if its own
            // assertions hold.
            Assert.Empty(Realm.Reports);
            Realm.Dispose();
        }

        void Do(Action<World> change) => Realm.Realm.Do(change);

        /// <summary>Runs the battle with all connected clients for some seconds, or until it is over.</summary>
        /// <returns>The seconds that it has taken.</returns>
        public int Watch(int seconds = 1000)
        {
            var second = 0;
            // Goes on while either player is still in a battle, as one may leave before the other.
            // The result is 0 if there is no battle, and equals the limit if it isn't over by
            // then.
            for (; second < seconds && (Lord.Battle ?? Other.Battle) is not null; second++)
            {
                Guest[] there = [.. ((Guest[])[Corunne, Arden]).Where(guest => guest.Socket.IsOpen && guest != Hanging)];
                // A guest keeps his captain from second to second. For a new Guest Array.Find
                // returns the default pair, whose Captain is null, and so one is made; captains of
                // guests who are gone drop out.
                captains = [.. there.Select(guest => (guest, Array.Find(captains, one => one.Guest == guest).Captain ?? new(Realm, guest)))];
                foreach (var (_, captain) in captains)
                    captain.Watch();
                Realm.Pass(1);
            }
            return second;
        }

        /// <summary>
        /// Takes the field that the aim has, or opens one, and lets Corunne attack there. Arden
        /// joins only if a team is given, so isBetweenThem needs otherTeam: without it there would
        /// be no troop of Arden's to attack.
        /// </summary>
        void Meet(Func<World, Aim> aim, long? otherTeam = null, bool isBetweenThem = false)
        {
            Do(world =>
            {
                var made = aim(world);
                var field = made.Field ?? Field.Open(made);
                field.Join(Lord, Field.Left);
                if (otherTeam is { } team)
                    field.Join(Other, team);
                if (made is GuildYard yard)
                {
                    // The raid begins before Arden takes the loot, 500 silver under the id of
                    // Corunne's guild, so that the battle has something to decide on.
                    yard.BeginRaid(Other);
                    Other.Take((long)GUILD_AGITBLDG.GUILDAGIT_MINE_BLDG, new(Lord.Guild!.Id, Points: 0, Silver: 500, Iron: 0, Morale: 0));
                }
                var enemy = isBetweenThem ? field.TroopOf(Other)! : field.Troops.First(troop => troop.Army is not null);
                // A troop's place depends on the time, so Corunne is put where the enemy is now
                // and attacks within the same change.
                field.TroopOf(Lord)!.Put(enemy.PlaceAt(world.Now));
                field.Attack(Lord, enemy.Id);
            });
            Realm.Settle();
        }
    }

    /// <summary>With the same random numbers a battle is the same, no matter who is connected.</summary>
    [Theory]
    [InlineData("sparring")]
    [InlineData("tourney")]
    [InlineData("trial")]
    [InlineData("expedition")]
    [InlineData("mine")]
    [InlineData("yard")]
    public void Whoever_is_cut_off_wins_and_loses_what_he_would_have_and_no_sooner(string kind)
    {
        using var usual = new Fight(kind);
        var time = usual.Watch();
        // Cut off before the first second, halfway and shortly before the end: with a time of 100
        // the starts are 0, 50 and 94. Each needs a fresh fight.
        foreach (var start in (int[])[0, time / 2, time - 6])
        {
            using var interrupted = new Fight(kind);
            interrupted.Watch(start);
            interrupted.Corunne.Socket.Close();
            // At start 0 Arden stays connected, so that only one player is missing. Later, except
            // in an expedition, both are gone and no captain acts any more.
            if (start > 0 && kind != "expedition") // in an expedition the player's troop goes on without him
                interrupted.Arden.Socket.Close();
            // The battle may last longer without them but not end sooner: with a time of 100 and a
            // start of 50 the rest has to take at least 50 seconds.
            Assert.True(start + interrupted.Watch() >= time);
            Assert.Equal(usual.Belongings, interrupted.Belongings);
            if (kind is not ("trial" or "expedition")) // there the player can return, and sees the end himself
                Assert.Contains(interrupted.Realm.Enter("corunne").Heard, one => one.Ascii is "NSYS_BATTLE_WON_WITHOUT" or "NSYS_BATTLE_LOST_WITHOUT");
        }
    }

    [Theory]
    [InlineData("sparring", Place.Home)]
    [InlineData("tourney", Place.Home)]
    [InlineData("trial", Place.Dungeon)]
    [InlineData("expedition", Place.Dungeon)]
    [InlineData("mine", Place.Mine)]
    [InlineData("yard", Place.GuildHouse)]
    public void Whoever_comes_back_is_back_in_it_and_in_no_other(string kind, object place)
    {
        using var fight = new Fight(kind);
        var battle = fight.Lord.Battle;
        fight.Watch(4);
        fight.Corunne.Socket.Close();
        fight.Watch(10);

        // Enters without reporting that the map is loaded, which is done by hand below. A campaign
        // asked for in between has to be refused, as it would put him into a second battle.
        fight.Corunne = fight.Realm.Enter("corunne", showsMap: false);
        fight.Corunne.Ask(PCCOMMAND_CG_GOTOWARONSCENARIO_PAR2, Front, LandingSteps);
        Assert.Equal("NSYS_COMMANDERS_AWAY", fight.Corunne.Last(PCCOMMAND_GC_MSGSYSTEM_BIN).Ascii);
        Assert.Same(battle, fight.Lord.Battle);
        fight.Corunne.Ask(PCOMMANDID_CG_CLIENT_LOADING_COMPLETE);
        fight.Watch(6);
        Assert.Equal((long)Place.Battle, PlaceOf(fight));

        fight.Watch();
        Assert.Contains(fight.Corunne.Heard, one => one.Command is PCCOMMAND_GC_PVP_BATTLE_RESULT_PAR6 or PCCOMMAND_GC_PVE_BATTLE_RESULT_PAR7);
        Assert.Equal((long)(Place)place, PlaceOf(fight));

        static long PlaceOf(Fight fight) => fight.Corunne.Know(_FIN_PC_ID, fight.Lord.Id, _FIN_SYSTEM_STATE);
    }

    [Theory]
    [InlineData("trial")]
    [InlineData("expedition")]
    public void Whoever_sees_the_map_only_after_his_fight_is_asked_back_and_can_call_his_people_home(string kind)
    {
        using var fight = new Fight(kind);
        fight.Corunne.Socket.Close();
        fight.Realm.Pass(1);
        fight.Corunne = fight.Realm.Enter("corunne", showsMap: false);
        while (fight.Lord.Battle is not null)
            fight.Realm.Pass(1);
        fight.Corunne.Ask(PCOMMANDID_CG_CLIENT_LOADING_COMPLETE);
        Assert.Single(fight.Corunne.Heard, one => one.Ascii == "DSYS_DUNGEON_REENTRY");

        // A trial has no further battle to wait for, so only the expedition runs on until its next
        // one.
        while (kind == "expedition" && fight.Lord.Battle is null)
            fight.Realm.Pass(1); // the player's troop follows the others until he has answered the question
        fight.Corunne.Ask(PCCOMMAND_CG_EXITDUNGEON);
        while (fight.Lord.Battle is not null)
            fight.Realm.Pass(1);
        Assert.Null(fight.Lord.Field);
        // The check goes both ways: after an expedition such a message must have come, after a
        // trial there must be none.
        Assert.Equal(kind == "expedition", fight.Corunne.Heard.Exists(one => one.Ascii is "NSYS_BATTLE_WON_WITHOUT" or "NSYS_BATTLE_LOST_WITHOUT"));
    }

    [Fact]
    public void Whoever_comes_back_in_the_last_scene_of_a_battle_is_asked_back_to_his_trial()
    {
        using var fight = new Fight("sparring");
        // Joins a trial while the sparring is still on, so that he has a battle and, apart from
        // it, a field to go back to.
        fight.Realm.Realm.Do(world => Field.Open(new Trial(world, 101)).Join(fight.Lord, Field.Left));
        fight.Corunne.Socket.Close();
        fight.Realm.Pass(2);
        fight.Corunne = fight.Realm.Enter("corunne");
        Assert.Contains(fight.Corunne.Heard, one => one.Ascii == "TEXTBOX_Battle_GoesOn");
        fight.Realm.Realm.Do(_ => fight.Lord.Battle!.EndNow());
        fight.Realm.Settle();
        Assert.Single(fight.Corunne.Heard, one => one.Ascii == "DSYS_DUNGEON_REENTRY");
    }

    [Fact]
    public void Whoever_is_cut_off_in_a_campaign_battle_reads_its_result_though_a_trial_waits_for_him()
    {
        using var realm = new TestRealm();
        var guest = realm.Enter("corunne");
        // The first break leaves him in the trial, the second follows right after he asks for a
        // campaign battle. No seconds are passed, so Settle alone has to bring the result, and the
        // third entry must hear of both.
        realm.Realm.Do(world => Field.Open(new Trial(world, 101)).Join(realm.Lord("Corunne"), Field.Left));
        guest.Socket.Close();
        realm.Settle();
        guest = realm.Enter("corunne");
        guest.Ask(PCCOMMAND_CG_GOTOWARONSCENARIO_PAR2, Front, LandingSteps);
        guest.Socket.Close();
        realm.Settle();
        var heard = realm.Enter("corunne").Heard.Select(one => one.Ascii).ToList();
        Assert.Contains("NSYS_BATTLE_WON_WITHOUT", heard);
        Assert.Contains("DSYS_DUNGEON_REENTRY", heard);
    }

    [Theory]
    [InlineData("sparring")]
    [InlineData("trial")] // on a field, which the player enters first
    public void The_board_shows_a_battle_as_it_stands_to_whoever_comes_back(string kind)
    {
        using var game = TestGame.Started();
        game.EnterAs("corunne");
        var arden = game.Realm.Enter("arden");
        game.Realm.Realm.Do(world => Prepare(world.FindPlayer("Corunne")!, world.FindPlayer("Arden")!));
        if (kind == "trial")
        {
            game.Realm.Realm.Do(world =>
            {
                var (lord, field) = (world.FindPlayer("Corunne")!, Field.Open(new Trial(world, 102)));
                field.Join(lord, Field.Left).Put(field.Troops[0].Home);
                field.Attack(lord, field.Troops[0].Id);
            });
        }
        else
        {
            arden.Ask(PCCOMMAND_CG_REQ_DUEL_PAR1, CSPlayer.Instance.AID);
            game.BothUntil(() => game.Sees("5324_BTN_Acceptance"));
            game.Click("5324_BTN_Acceptance");
        }
        var captain = new Captain(game.Realm, arden);
        Until(() => CSBattleObjectMgr.Instance.CurAttackerID != 0);
        var begun = Board().Count();
        // Waits until one fighter has gone from the board, so that a board showing the beginning
        // of the battle again would have one too many.
        Until(() => Board().Count() == begun - 1);

        SceneRoads.ReturnToTitle();
        game.EnterRealm();
        Until(() => CSPlayer.Instance.PlayerSpecialState == SPECIALSTATE.TBattle && CSBattleObjectMgr.Instance.CurAttackerID != 0);

        // With ten at the beginning, two to nine may be left: nobody who had fallen is back, and
        // the battle still has fighters to go on with.
        Assert.InRange(Board().Count(), 2, begun - 1);
        Assert.All(Board(), one => Assert.True(CSBattleObjectMgr.Instance.GetCurForceOrHp(one) > 0));
        Until(() => CSPlayer.Instance.PlayerSpecialState == (kind == "trial" ? SPECIALSTATE.Dungeon : SPECIALSTATE.None));

        static IEnumerable<long> Board() => CSBattleObjectMgr.Instance.Battledata.BattleObjects.Where(one => one.Value.BattleWindow is not null).Select(one => one.Key);

        void Until(Func<bool> happened) => game.BothUntil(() =>
        {
            captain.Watch();
            return happened();
        });
    }

    [Fact]
    public void Whoever_wakes_his_machine_after_the_battle_reads_the_result_as_he_would_have()
    {
        using var game = TestGame.Started();
        game.EnterAs("corunne");
        var arden = game.Realm.Enter("arden");
        game.Realm.Realm.Do(world => Prepare(world.FindPlayer("Corunne")!, world.FindPlayer("Arden")!));
        arden.Ask(PCCOMMAND_CG_REQ_DUEL_PAR1, CSPlayer.Instance.AID);
        game.BothUntil(() => game.Sees("5324_BTN_Acceptance"));
        game.Click("5324_BTN_Acceptance");
        game.BothUntil(() => CSPlayer.Instance.PlayerSpecialState == SPECIALSTATE.TBattle);
        // Only the realm moves on here while the client stands still, like a machine asleep. It
        // learns of the end afterwards.
        while (game.Realm.Lord("Corunne").Battle is not null)
            game.Realm.Pass(1);

        game.Until(() => game.Sees("5321_LBL_AllyName"));
        Assert.Equal(ZPGUIManager.BattleResults.Caption(3942005), game.Text("5321_LBL_AllyName"));
        Assert.NotNull(game.Get("5321_PIC_CorpsEnemyGeneral").Image);
    }

    [Theory]
    [InlineData("sparring", 8)]
    [InlineData("expedition", 30)]
    public void Whoever_only_waits_has_so_much_time_for_a_whole_battle_and_sees_it(string kind, long most)
    {
        using var fight = new Fight(kind, isAutomatic: false);
        var time = fight.Watch();
        var told = fight.Corunne.Records.Where(record => record[0].Var == _FIN_BTL_ID).SelectMany(record => record)
            .Where(pair => pair.Var == _FIN_BTL_TIME_TO_CHOOSE).Select(pair => pair.Value).ToList();
        Assert.InRange(time, 100, 300);
        // The longest time told must be the limit of this kind, 8 or 30 seconds, and the last one
        // told 0.
        Assert.Equal((most, 0), (told.Max(), told[^1]));
    }

    [Theory]
    [InlineData("sparring")]
    [InlineData("expedition")]
    public void Logging_in_and_out_does_not_stop_a_battle(string kind)
    {
        using var fight = new Fight(kind);
        var battle = fight.Lord.Battle;
        // At most 100 rounds, from 0 to 297 in steps of 3. He is cut off again right after each
        // entry, so Watch never finds him connected.
        for (var second = 0; second < 300 && fight.Lord.Battle == battle; second += 3)
        {
            fight.Corunne.Socket.Close();
            fight.Watch(3);
            fight.Corunne = fight.Realm.Enter("corunne", showsMap: false);
        }
        // A new battle is allowed, since an expedition may go on to its next; only the old one
        // must be over.
        Assert.NotSame(battle, fight.Lord.Battle);
    }

    [Fact]
    public void A_program_that_hangs_holds_a_friend_up_once_and_then_counts_as_cut_off()
    {
        using var interrupted = new Fight("sparring");
        interrupted.Arden.Socket.Close();
        using var held = new Fight("sparring");
        held.Other[_FIN_PC_OPTION_ENTRUST] = 0;
        held.Hanging = held.Arden;
        // Both fights lack Arden, one through a closed connection, the other through an open one
        // without a captain. The difference in length is what waiting for him costs: 5 to 20
        // seconds in the whole battle.
        Assert.InRange(held.Watch() - interrupted.Watch(), 5, 20);
        held.Arden.Socket.Close();
        held.Realm.Settle();
        Assert.Contains(held.Realm.Enter("arden").Heard, one => one.Ascii is "NSYS_BATTLE_WON_WITHOUT" or "NSYS_BATTLE_LOST_WITHOUT");
    }

    [Fact]
    public void Whoever_has_seen_the_result_may_go_home_before_the_other_and_nobody_leaves_earlier()
    {
        using var fight = new Fight("sparring");
        var battle = fight.Lord.Battle;
        while (!fight.Corunne.Heard.Exists(one => one.Command == PCCOMMAND_GC_PVP_BATTLE_RESULT_PAR6))
        {
            fight.Corunne.Ask(PCCOMMAND_CG_REQ_ENDBATTLE_FORCELY);
            Assert.Same(battle, fight.Lord.Battle);
            fight.Watch(1);
        }
        fight.Corunne.Ask(PCCOMMAND_CG_REQ_ENDBATTLE_FORCELY);
        Assert.Equal((null, battle), (fight.Lord.Battle, fight.Other.Battle));

        // The end of the old battle doesn't touch a new one.
        fight.Corunne.Ask(PCCOMMAND_CG_GOTOWARONSCENARIO_PAR2, Front, LandingSteps);
        var next = fight.Lord.Battle;
        fight.Corunne.Ask(PCCOMMAND_CG_REQ_ENDBATTLE_FORCELY);
        fight.Realm.Pass(5);
        // Without this the comparison below would also hold if no new battle had started and both
        // were null.
        Assert.NotNull(next);
        Assert.Equal((next, null), (fight.Lord.Battle, fight.Other.Battle));
    }

    [Fact]
    public void The_end_of_the_realm_decides_what_is_under_way()
    {
        Player lord;
        long soldiers;
        // Leaving the block disposes of the realm while the battle in the mine is under way. The
        // player and his number of soldiers are taken out first, so that the losses can be seen
        // afterwards.
        using (var fight = new Fight("mine"))
            (lord, soldiers) = (fight.Lord, fight.Lord[_FIN_PC_TROOPS]);
        Assert.Null(lord.Battle);
        Assert.True(lord[_FIN_PC_TROOPS] < soldiers);
    }

    /// <summary>Gives both players equal commanders.</summary>
    static void Prepare(Player lord, Player other, bool isAutomatic = true)
    {
        foreach (var who in (Player[])[lord, other])
        {
            who[_FIN_PC_OPTION_ENTRUST] = isAutomatic ? 1 : 0;
            who[_FIN_PC_PDEF_PRO] = who[_FIN_PC_TDEF_PRO] = 50; // for battles with many turns
            TestExpedition.OpenWay(who);
        }
        // Arden gets commanders of the same origin and level in the same places. The formation has
        // one field for each place, so place 1 goes to _FIN_POS_CMD_ID1 and place 3 two fields
        // further.
        var formation = other.Formations[FormationRules.FamilyOf(other[_FIN_PC_POS_UNIQID])];
        foreach (var (place, one) in new OwnTroops(lord.World.Book).Of(lord).People)
            formation[_FIN_POS_CMD_ID1 + place - 1] = lord.World.Supply.Commander(other, one[_FIN_ORIGIN_ID], one[_FIN_LV])[_FIN_CMD_ID];
        (other[_FIN_PC_LEVEL], other[_FIN_PC_TROOPS]) = (lord[_FIN_PC_LEVEL], 9_000);
    }
}
