/*
 * Tests country wars and tourneys by moving a test clock that starts at 21:50. Enter connects a
 * guest, who sends packets and hears the answers, and returns him with his player in the realm.
 * Pass and Tick move the clock and let the realm settle after each step; Watch does so second by
 * second while a Captain follows the battles. The minutes passed decide what a test meets: eleven
 * lead to 22:01, when the country war can be joined, 22:30 ends it, and 51 lead to 22:41, when the
 * tourney is on.
 */
using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client.Tests;

/// <summary>Wars against neighbours, with a player whose connection can break.</summary>
public sealed class WarTests : IDisposable
{
    readonly TestRealm realm = new(hasNeighbours: true);

    /// <summary>
    /// Ten minutes before the country war, so that a test can still see the time before it. The
    /// other times in this class count from here.
    /// </summary>
    public WarTests() => realm.Clock.Now = new(2031, 5, 4, 21, 50, 0, TimeSpan.Zero);

    /// <summary>
    /// Runs after each test, so whatever the realm has reported during a test makes it fail, even
    /// if its own assertions held.
    /// </summary>
    public void Dispose()
    {
        Assert.Empty(realm.Reports);
        realm.Dispose();
    }

    [Fact]
    public void A_realm_that_opens_for_the_first_time_in_the_hour_of_a_war_joins_it()
    {
        // The clock is given to the constructor because the realm must find 22:05 at its very
        // first start. Moving it afterwards would let the realm live through the beginning of the
        // war.
        using var late = new TestRealm(hasNeighbours: true, now: new(2031, 5, 4, 22, 5, 0, TimeSpan.Zero));
        late.Settle();
        late.Realm.Do(world => Assert.Equal(1, world.State.Globals[_FIN_GLO_CWARING]));
    }

    [Fact]
    public void A_realm_that_wakes_up_announces_the_war_that_is_near_and_no_other()
    {
        var (guest, _) = Enter("corunne");
        // The clock leaps ten hours in one step, past the wars of the night. Settling then must
        // announce what is near at 7:56, without making up for the notices that were slept
        // through.
        realm.Clock.Now = new(2031, 5, 5, 7, 56, 0, TimeSpan.Zero);
        realm.Settle();
        Assert.Equal(["GMSYS_CountryWar_Soon"], guest.Heard.Select(one => one.Ascii).Where(text => text.EndsWith("_Soon", StringComparison.Ordinal)));
    }

    [Fact]
    public void A_country_war_from_the_first_notice_to_the_reward()
    {
        var (guest, lord) = Enter("corunne");
        Pass(minutes: 6);
        Assert.Equal("GMSYS_CountryWar_Soon", LastMessage(guest));
        guest.Ask(PCCOMMAND_CG_REQUEST_JOIN_CWAR_PAR1, 1);
        Assert.Equal(0, lord[_FIN_PC_CWAR_JOINING]); // too early
        // Leaves a high old score with the country and the guild. The sums checked after the war
        // come out right only if its start has cleared both.
        Do(world => world.State.Countries.Values.First()[_FIN_COUNTRY_WARPOINT] = lord.Guild![_FIN_GLD_CWARPSUM] = 1_000_000); // from the last war
        Pass(minutes: 5);
        // Taken while the war is on but before the guest joins, so that the differences below come
        // from his part in it and not from anything earlier.
        var (silver, soldiers, shards, merit) = (lord[_FIN_PC_SILVER], Soldiers(lord), lord.CountOf(60019), Merit());
        guest.Ask(PCCOMMAND_CG_REQUEST_JOIN_CWAR_PAR1, 1);

        var watch = new Watch(this, guest, lord);
        watch.Until(() => !IsOn(_FIN_GLO_CWARING));

        // Watch counts steps of about a second. The lower limit shows that there is a pause
        // between battles, the upper one that nobody is left waiting for an enemy.
        Assert.InRange(watch.LongestWait, 15, 20);
        Assert.InRange(watch.Battles, 15, 60);
        // One call more than there were battles is allowed, because the war can end after an enemy
        // has been named and before that battle begins.
        Assert.InRange(guest.Heard.Count(one => one.Ascii == "TEXTBOX_War_Enemy"), watch.Battles, watch.Battles + 1);
        Assert.All(watch.Enemies, enemy => Assert.True(enemy[_FIN_PC_COUNTRY] is >= 1 and <= 3 && enemy[_FIN_PC_COUNTRY] != lord[_FIN_PC_COUNTRY]));
        Assert.InRange(soldiers - Soldiers(lord), 1, 3_000); // up to a third of the soldiers in his barracks
        var ranking = Ranking(WarTerm.CountryWar);
        var own = ranking.Single(one => one.Lord == lord);
        // The battles seen must equal victories plus defeats, and the month must have counted the
        // same ones. Since is taken over from the war's tally because the two terms begin at
        // different times.
        Assert.Equal((watch.Battles, own.Tally), (own.Tally.Wins + own.Tally.Losses, lord.Tallies[WarTerm.Month] with { Since = own.Tally.Since }));
        Do(world =>
        {
            var places = world.State.Countries.Values.OrderByDescending(country => country[_FIN_COUNTRY_WARPOINT]).ToList();
            Assert.Equal([60, 20, 0], places.Select(country => country[_FIN_COUNTRY_SILVERBUF]));
            // The points of a country are those of its lords, so all three together give the sum
            // of the ranking. The old million would show up here.
            Assert.Equal(ranking.Sum(one => one.Tally.Points), places.Sum(country => country[_FIN_COUNTRY_WARPOINT]));
            // Half the silver of a tax payment for each victory, for ten at most: 4 victories
            // bring twice the taxes, 12 bring five times as much. The product is formed before the
            // division, so an odd number of victories doesn't lose its half.
            Assert.Equal(Math.Min(own.Tally.Wins, 10) * Income.TaxesOf(world, lord)[_FIN_PC_SILVER] / 2, lord[_FIN_PC_SILVER] - silver);
        });
        Assert.Equal(own.Place <= 10 ? 5 : 0, lord.CountOf(60019) - shards);
        Assert.Equal(own.Tally.Wins * GuildRules.PointsForVictory, Merit() - merit);
        // The guild has at least the points of this lord, as other members may add theirs. The
        // upper limit is just below the old million, so it fails if that was kept.
        Assert.InRange(lord.Guild![_FIN_GLD_CWARPSUM], own.Tally.Points, 999_999);

        // The last battle may still show its result when the war ends. A minute later the lord
        // must be free of it.
        Pass(minutes: 1);
        Assert.Null(lord.Battle);
        guest.Ask(PCCOMMAND_CG_CWAR_REQ_UPDATE_CON_PAR0);
        // The first two pairs of a record name the lord and the term, in this order. The last
        // match is taken because older answers remain among the guest's records.
        var told = guest.Records.Last(record => record[0] == new VarDataPair(_FIN_CWAR_USER_AID, lord.Id) && record[1].Value == (long)WarTerm.CountryWar);
        Assert.Equal((own.Tally.Points, own.Place), (told.Single(one => one.Var == _FIN_CWAR_USER_POINT).Value, told.Single(one => one.Var == _FIN_CWAR_ORDER).Value));

        long Merit() => lord.Guild!.Members[lord.Id][_FIN_GMEM_CONTRI];
    }

    [Fact]
    public void Whoever_is_cut_off_is_played_to_the_end_and_goes_on_when_he_is_back()
    {
        var (guest, lord) = Enter("corunne");
        // That is 22:04. The call to battle has to reach him although the war began without him.
        Pass(minutes: 14); // the guest joins late
        guest.Ask(PCCOMMAND_CG_REQUEST_JOIN_CWAR_PAR1, 1);
        new Watch(this, guest, lord).Until(() => lord.Battle is not null);
        guest.Socket.Close();
        // Pass rounds up to steps of five seconds, so these 18 seconds become 20. The battle is
        // still running then, and losing the connection hasn't ended it.
        Pass(minutes: 0.3);
        Assert.Equal(0, Fought(lord));
        realm.Pass(240);
        // The battle was counted once, and no other was begun for a lord whose guest is away.
        Assert.Equal((1, null), (Fought(lord), lord.Battle));

        (guest, _) = Enter("corunne");
        // A Watch keeps to the guest it was made with, so a new connection needs a new one. The
        // lord stays the same object.
        var watch = new Watch(this, guest, lord);
        watch.Until(() => Fought(lord) == 2);
        // With 0 he takes a rest without leaving the war, and with 1 he is ready again. The two
        // minutes between are far longer than the usual wait of 20 seconds, so a battle would have
        // come.
        guest.Ask(PCCOMMAND_CG_CWAR_REQ_MATCH_PAR1, 0);
        Pass(minutes: 2);
        Assert.Equal(2, Fought(lord)); // the guest has paused
        guest.Ask(PCCOMMAND_CG_CWAR_REQ_MATCH_PAR1, 1);
        watch.Until(() => lord.Battle is not null);

        // The war ends during the guest's battle. That ends the battle as well, and everybody gets a result.
        realm.Clock.Now = new(2031, 5, 4, 22, 30, 0, TimeSpan.Zero);
        // A single step has to do it all: finish the third battle, count it and take the lord out
        // of the war. He had fought two when this one began.
        realm.Settle();
        Assert.Equal((3, 0), (Fought(lord), lord[_FIN_PC_CWAR_JOINING]));
        Assert.NotNull(guest.Last(PCCOMMAND_GC_PVP_BATTLE_RESULT_PAR6));
        Pass(minutes: 1);
        Assert.Null(lord.Battle);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_has_joined_and_is_held_up_hears_once_what_the_war_waits_for(bool comesHome)
    {
        var (guest, lord) = Enter("corunne");
        Pass(minutes: 51);
        // Keeps the lord busy elsewhere, so he can join the tourney but not be sent into a battle.
        Do(_ => lord[_FIN_AUTO_BAT_LEFTTURN] = 5);
        guest.Ask(PCCOMMAND_CG_REQUEST_JOIN_FREEWAR_PAR1, 1);
        // The realm settles 24 times in these two minutes, and still the notice may come once
        // only.
        Pass(minutes: 2);
        Assert.Equal((1, null), (guest.Heard.Count(one => one.Ascii == "NSYS_TOURNEY_WAITS"), lord.Battle));
        if (comesHome)
        {
            Do(_ => lord[_FIN_AUTO_BAT_LEFTTURN] = 0);
            new Watch(this, guest, lord).Until(() => lord.Battle is not null);
            return;
        }
        // By 23:03 the tourney is over. He hears that he missed it, again a single time, though he
        // never fought.
        Pass(minutes: 20);
        Assert.Single(guest.Heard, one => one.Ascii == "TEXTBOX_Tourney_Missed");
    }

    [Fact]
    public void Whoever_comes_after_the_call_knows_his_enemy()
    {
        var (guest, lord) = Enter("corunne");
        Pass(minutes: 11);
        guest.Ask(PCCOMMAND_CG_REQUEST_JOIN_CWAR_PAR1, 1);
        new Watch(this, guest, lord).Until(() => guest.Heard.Any(one => one.Ascii == "TEXTBOX_War_Enemy"));
        // Until stops at the step in which the call is heard, so the last system message is still
        // the one that names the enemy.
        var enemy = guest.Last(PCCOMMAND_GC_MSGSYSTEM_BIN).Numbers[0];
        // He leaves between the call and the battle. What the first connection learned about the
        // enemy is lost with it, so the level checked below must have been sent to the new one.
        guest.Socket.Close();
        realm.Settle();
        (guest, _) = Enter("corunne");
        Pass(minutes: 0.1);
        Assert.NotNull(lord.Battle);
        Assert.True(guest.Know(_FIN_PC_ID, enemy, _FIN_PC_LEVEL) > 0);
    }

    [Fact]
    public void Whoever_goes_at_each_call_and_comes_back_keeps_nobody_from_fighting()
    {
        var (guest, lord) = Enter("corunne");
        var (other, rival) = Enter("arden");
        Pass(minutes: 51);
        // Makes the two equally strong, by giving the rival's best commander the difference, so
        // that they suit each other as enemies.
        Do(_ => rival.Best.First()[_FIN_ATTACK_POWER] += lord.Strength - rival.Strength);
        foreach (var one in (Guest[])[guest, other])
            one.Ask(PCCOMMAND_CG_REQUEST_JOIN_FREEWAR_PAR1, 1);
        var calls = 0;
        // The rival leaves whenever he is called and comes back six seconds later. If that began
        // the search anew each time, calls would rise and the lord would find no battle within the
        // limit.
        for (var second = 0; second < 30 && lord.Battle is null; second++)
        {
            Tick(1);
            // The count of calls heard stays equal to calls until a new one arrives, so this
            // passes over the seconds in which nothing has happened.
            if (other.Heard.Count(one => one.Ascii == "TEXTBOX_War_Enemy") == calls)
                continue;
            calls++;
            other.Ask(PCCOMMAND_CG_REQUEST_JOIN_FREEWAR_PAR1, 0);
            Tick(6);
            Assert.DoesNotContain(other.Heard, one => one.Ascii == "CHATLOG_War_Missed"); // he doesn't wait for another enemy
            other.Ask(PCCOMMAND_CG_REQUEST_JOIN_FREEWAR_PAR1, 1);
        }
        Assert.Equal(1, calls);
        Assert.NotNull(lord.Battle);
    }

    /// <summary>Less power must not bring weaker enemies, because the player could change his formation and his gear again before the battle.</summary>
    [Fact]
    public void Whoever_sends_only_his_weakest_commander_without_gear_meets_the_same_enemies()
    {
        var all = Enemies(isWeak: false);
        // Two empty lists would be equal as well, so there must have been an enemy at all.
        Assert.NotEmpty(all.Tourney);
        Assert.Equivalent(all, Enemies(isWeak: true), strict: true);

        static (IEnumerable<long> Ladder, IEnumerable<long> Duels, IEnumerable<long> Tourney) Enemies(bool isWeak)
        {
            // Both runs get a realm of their own with the same start, so the formation and the
            // gear are what differs between them.
            using var test = new WarTests();
            var (guest, lord) = test.Enter("corunne");
            if (isWeak)
            {
                var weakest = lord.Retinue.MinBy(one => one[_FIN_ATTACK_POWER])![_FIN_CMD_ID];
                var (formation, power) = (lord[_FIN_PC_POS_UNIQID], lord[_FIN_PC_CURRENT_POWER]);
                guest.Ask(PCCOMMAND_CG_REQ_CONFIRM_CMDPOS_PAR3, 10, weakest, formation); // a supporter's place
                foreach (var one in lord.Retinue.Select(one => one[_FIN_CMD_ID]).Where(one => one != weakest))
                    guest.Ask(PCCOMMAND_CG_REQ_CONFIRM_CMDPOS_PAR3, -1, one, formation);
                // The list is made before the first piece is taken off, because taking it off
                // changes the gear that is being read.
                foreach (var (wearer, worn) in lord.Gear.SelectMany(one => one.Value.Values, (one, item) => (one.Key, item[_FIN_ITEM_ID])).ToList())
                    guest.Ask(PCCOMMAND_CG_UNEQUIPTEM_PAR3, wearer, worn, 0);
                Assert.True(lord[_FIN_PC_CURRENT_POWER] < power);
                Assert.DoesNotContain(lord.Gear.Values, worn => worn.Count > 0);
            }
            guest.Ask(PCCOMMAND_CG_REQ_REFRESH_COMPETE_PAR0);
            test.Pass(minutes: 51);
            guest.Ask(PCCOMMAND_CG_REQUEST_JOIN_FREEWAR_PAR1, 1);
            test.Pass(minutes: 0.5);
            // The lists are filled here because the realm is disposed of when the method returns.
            // A query left open would read it afterwards.
            return (Enumerable.Range(0, 5).Select(slot => lord[_FIN_COMPE_TAID1 + slot]).ToList(),
                test.realm.Look(world => OtherLords.LikeHim(world, lord).Select(one => one.Id).Order().ToList()),
                guest.Heard.Where(one => one.Ascii == "TEXTBOX_War_Enemy").Select(one => one.Numbers[0]).ToList());
        }
    }

    [Fact]
    public void A_strong_lord_with_a_weak_home_formation_is_no_opponent_for_equals()
    {
        var (guest, lord) = Enter("corunne");
        // Gives Arden the lord's power at home while his real strength stays as it was. If
        // opponents were chosen by the power at home, he would now be a perfect match.
        Do(world => world.FindPlayer("Arden")!.RecentPower = lord.Strength);
        guest.Ask(PCCOMMAND_CG_REQ_REFRESH_COMPETE_PAR0);
        var opponents = Enumerable.Range(0, 5).Select(slot => lord[_FIN_COMPE_TAID1 + slot]).ToList();
        // All five places are taken, so Arden is not missing merely because the search found
        // nobody.
        Assert.DoesNotContain(0, opponents);
        Assert.DoesNotContain(realm.Look(world => world.FindPlayer("Arden")!.Id), opponents);
        Assert.DoesNotContain("Arden", realm.Look(world => OtherLords.LikeHim(world, lord).Select(one => one.Name)));
    }

    [Fact]
    public void What_a_lord_has_no_more_counts_less_each_day()
    {
        var (_, lord) = Enter("corunne");
        var before = lord.Strength;
        Do(_ => lord.Best.First()[_FIN_ATTACK_POWER] = 0);
        // The loss doesn't show at once. Otherwise a lord could make himself weak just before
        // enemies are chosen.
        Assert.Equal(before, lord.Strength);
        var best = lord.Best.Sum(one => one[_FIN_ATTACK_POWER]);
        for (var day = 1; day <= 30; day++)
        {
            realm.Clock.Now += TimeSpan.FromDays(1);
            realm.Settle();
            // Strength falls by at least 1 a day until it meets what he has now, and never below
            // that. With best at 100 and 101 the day before, only 100 is allowed.
            Assert.InRange(lord.Strength, best, Math.Max(best, before - 1));
            before = lord.Strength;
        }
        Assert.Equal(best, lord.Strength);
    }

    [Fact]
    public void Whoever_has_nobody_left_hears_it_once_and_rests_until_there_are_soldiers()
    {
        var (guest, lord) = Enter("corunne");
        Pass(minutes: 51);
        Change(soldiers: 0);
        guest.Ask(PCCOMMAND_CG_REQUEST_JOIN_FREEWAR_PAR1, 1);
        Pass(minutes: 2);
        Assert.Equal((1, null), (guest.Heard.Count(one => one.Ascii == "NSYS_NOBODY_FIGHTS"), lord.Battle));
        // He remains signed up for the tourney, so the soldiers that come next are enough and he
        // needn't join again.
        Assert.NotEqual(0, lord[_FIN_PC_REQ_PVP]);
        Change(soldiers: 5_000);
        new Watch(this, guest, lord).Until(() => lord.Battle is not null);

        // The commanders are emptied in both calls, so the number given is all the soldiers he
        // has, and those 5,000 must come from the barracks.
        void Change(long soldiers) => Do(_ =>
        {
            lord[_FIN_PC_TROOPS] = soldiers;
            foreach (var commander in lord.Commanders.Values)
                commander[_FIN_CUR_FORCE] = 0;
        });
    }

    /// <summary>Nobody can keep a good place by ending the realm: the neighbours go on fighting until the war would have ended.</summary>
    [Theory]
    [InlineData(5, true)]
    [InlineData(12 * 60, false)]
    public void A_war_goes_on_while_the_realm_is_closed(int minutes, bool isStillOn)
    {
        var (guest, lord) = Enter("corunne");
        Pass(minutes: 11);
        guest.Ask(PCCOMMAND_CG_REQUEST_JOIN_CWAR_PAR1, 1);
        // Waits for a victory so that he has a place to lose, and a tally from which Since can
        // read when the war began.
        new Watch(this, guest, lord).Until(() => lord.Tallies.GetValueOrDefault(WarTerm.CountryWar)?.Wins > 0);
        // His own battles are left out, so the ten more that are asked for below must come from
        // the neighbours.
        var others = Battles(realm) - Fought(lord);

        using var next = realm.AfterKill(hasNeighbours: true);
        next.Clock.Now = realm.Clock.Now.AddMinutes(minutes);
        next.Settle();
        Assert.InRange(Battles(next), others + 10, 1_000);
        // The flag alone could belong to a later war, so the start must be the same too. After 5
        // minutes it is still this war, after 12 hours it is not.
        next.Realm.Do(world => Assert.Equal(isStillOn, world.State.Wars[WarTerm.CountryWar] == Since() && world.State.Globals[_FIN_GLO_CWARING] == 1));
        // Counted from the closed realm's clock, which has stood still, so this is later in both
        // cases. The war is over by then, and settling twice must not send a second letter.
        next.Clock.Now = realm.Clock.Now.AddHours(13);
        next.Settle();
        next.Realm.Do(world =>
        {
            var letter = Assert.Single(world.State.Letters.Values, letter => letter.To == lord.Id && letter.Text == "TEXTBOX_War_Result");
            // He led for a moment with his victory, but the others fought on without him and
            // pushed him out of the first ten.
            Assert.InRange(letter.Numbers[0], 11, 100);
        });

        DateTime Since() => lord.Tallies[WarTerm.CountryWar].Since;

        // Each battle has one winner, so the victories of all lords give the number of battles.
        // The parameter hides the field, so that either realm can be counted.
        int Battles(TestRealm realm) => realm.Look(world => Tally.Ranking(world, WarTerm.CountryWar, Since()).Sum(one => one.Tally.Wins));
    }

    [Fact]
    public void A_tourney_pays_its_best_and_the_hall_remembers_ten_of_them()
    {
        var (guest, lord) = Enter("corunne");
        // It is 21:58, too early even for the country war, so the request must leave no mark.
        Pass(minutes: 8);
        guest.Ask(PCCOMMAND_CG_REQUEST_JOIN_FREEWAR_PAR1, 1);
        Assert.Equal(0, lord[_FIN_PC_REQ_PVP]); // no war is going on
        Pass(minutes: 43);
        Assert.True(IsOn(_FIN_GLO_FREEWARSTATE));
        guest.Ask(PCCOMMAND_CG_REQUEST_JOIN_FREEWAR_PAR1, 1);
        var watch = new Watch(this, guest, lord);
        watch.Until(() => !IsOn(_FIN_GLO_FREEWARSTATE));

        Assert.InRange(watch.LongestWait, 15, 20);
        Assert.All(watch.Enemies, enemy => Assert.NotSame(lord.Guild, enemy.Guild));
        var place = Ranking(WarTerm.FreeWar).Single(one => one.Lord == lord).Place;
        var prize = place switch { 1 => 52397, 2 => 52396, 3 => 52395, <= 10 => 52394, _ => 0 };
        Assert.InRange(place, 1, 10);
        // The first three places have prizes of their own, fourth to tenth share one, and the
        // winner gets a second thing besides.
        Assert.Equal((1, place == 1 ? 1 : 0), (lord.CountOf(prize), lord.CountOf(60201)));

        for (var hour = 0; hour < 11; hour++)
            Pass(minutes: 60);
        Assert.Equal(1, lord.CountOf(prize)); // it is paid only once
        guest.Ask(PCCOMMAND_CG_REQUEST_FREEWARBASICINFO_PAR0);
        var wars = new CInputBuffer(guest.Last(PCCOMMAND_GC_FREEWARINFO_BIN).Body);
        var number = 0;
        // The body is nothing but pairs of numbers, so it is read until it ends. ToString is
        // called because a tuple by itself is no statement.
        for (; wars.Remaining > 0; number++)
            (wars.ReadVarint64(), wars.ReadVarint64()).ToString();
        Assert.Equal(10, number);
    }

    [Fact]
    public void A_war_takes_soldiers_also_from_whoever_joins_it_with_empty_barracks()
    {
        var (guest, lord) = Enter("corunne");
        Pass(minutes: 11);
        // He joins with nothing and fills the barracks afterwards. If the losses were measured by
        // what he had on joining, the war would cost him nothing.
        Do(_ => lord[_FIN_PC_TROOPS] = 0);
        guest.Ask(PCCOMMAND_CG_REQUEST_JOIN_CWAR_PAR1, 1);
        Do(_ => lord[_FIN_PC_TROOPS] = 9_000);
        var soldiers = Soldiers(lord);
        new Watch(this, guest, lord).Until(() => Fought(lord) == 1);
        Assert.True(Soldiers(lord) < soldiers);
    }

    [Fact]
    public void Whoever_gives_up_before_anybody_has_fallen_gains_nothing()
    {
        var (guest, lord) = Enter("corunne");
        Pass(minutes: 11);
        guest.Ask(PCCOMMAND_CG_REQUEST_JOIN_CWAR_PAR1, 1);
        new Watch(this, guest, lord).Until(() => lord.Battle is not null);
        // Enter has entrusted his battles to the realm. Giving up needs a turn of his own, so he
        // takes command again.
        lord[_FIN_PC_OPTION_ENTRUST] = 0;
        new Captain(realm, guest).WatchUntilMyTurn();
        guest.Serialized(PCCOMMAND_CG_GIVEUP_BATTLE_PAR0, 0);
        Tick(3);
        Assert.Equal((1, 0), (lord.Tallies[WarTerm.CountryWar].Losses, lord.Tallies[WarTerm.CountryWar].Points));
    }

    [Fact]
    public void Nobody_changes_sides_in_the_middle_of_a_war()
    {
        var (guest, lord) = Enter("corunne");
        // Leaving the guild and owning the item clear the other conditions, so that the war is all
        // that stands in the way. The same request succeeds after it.
        Do(_ =>
        {
            lord.Guild!.LetGo(lord);
            lord.Receive(Goods.Thing(GameConstants.CONST_CHANGECONTRY_ITEMID));
        });
        Pass(minutes: 11);
        var country = lord[_FIN_PC_COUNTRY];
        // Names the next of the three countries: 1 becomes 2, 2 becomes 3, and 3 becomes 1.
        guest.Serialized(PCCOMMAND_CG_REQ_CHANGE_COUNTRY_VAR1, country % 3 + 1);
        Assert.Equal(("NSYS_CWAR_LOYALTY", country), (LastMessage(guest), lord[_FIN_PC_COUNTRY]));
        Pass(minutes: 30);
        guest.Serialized(PCCOMMAND_CG_REQ_CHANGE_COUNTRY_VAR1, country % 3 + 1);
        Assert.Equal(country % 3 + 1, lord[_FIN_PC_COUNTRY]);
    }

    [Fact]
    public void A_lord_without_a_country_has_no_place_in_its_war()
    {
        var (guest, lord) = Enter("arden");
        Pass(minutes: 11);
        guest.Ask(PCCOMMAND_CG_REQUEST_JOIN_CWAR_PAR1, 1);
        Assert.Equal(("NSYS_NOCHOOSE_COUNTRY", 0), (LastMessage(guest), lord[_FIN_PC_CWAR_JOINING]));
    }

    /// <summary>
    /// The rows agree with 20 points times the enemy's strength over one's own, kept between 10 and
    /// 40: 150 against 100 gives 30, while 900 would give 180 and is held at 40.
    /// </summary>
    [Theory]
    [InlineData(100, 100, 20)]
    [InlineData(100, 150, 30)]
    [InlineData(100, 900, 40)]
    [InlineData(100, 75, 15)]
    [InlineData(100, 1, 10)]
    public void A_stronger_enemy_brings_more(long own, long other, int points) => Assert.Equal(points, War.PointsForVictory(own, other));

    /// <summary>
    /// The argument is the share of the enemy that still stands. The rows agree with ten points for
    /// the whole, cut to a whole number and at most 5: 0.7 gives 3, 0.97 gives 0.
    /// </summary>
    [Theory]
    [InlineData(0.97, 0)]
    [InlineData(0.7, 3)]
    [InlineData(0.1, 5)]
    public void A_defeat_brings_what_it_has_cost_the_enemy(double standing, int points) => Assert.Equal(points, War.PointsForDefeat(standing));

    bool IsOn(long war)
    {
        var state = 0L;
        Do(world => state = world.State.Globals[war]);
        return state == 1;
    }

    static int Fought(Player lord) => lord.Tallies.GetValueOrDefault(WarTerm.CountryWar) is { } tally ? tally.Wins + tally.Losses : 0;

    /// <summary>
    /// Counts the barracks and the commanders together, so moving soldiers between them changes
    /// nothing and a difference is a real loss.
    /// </summary>
    static long Soldiers(Player lord) => lord[_FIN_PC_TROOPS] + lord.Commanders.Values.Sum(one => one[_FIN_CUR_FORCE]);

    static string LastMessage(Guest guest) => guest.Last(PCCOMMAND_GC_MSGSYSTEM_BIN).Ascii;

    List<Placed> Ranking(WarTerm term)
    {
        List<Placed> ranking = [];
        Do(world => ranking = Tally.Ranking(world, term, world.State.Wars[term]));
        return ranking;
    }

    void Do(Action<World> look) => realm.Realm.Do(look);

    (Guest, Player) Enter(string name)
    {
        // The player found here is the realm's own object. Tests keep it and see later changes in
        // it, even when the guest leaves and enters again.
        var guest = realm.Enter(name);
        Player lord = null!;
        Do(world => lord = world.FindPlayer(name)!);
        lord[_FIN_PC_OPTION_ENTRUST] = 1;
        return (guest, lord);
    }

    /// <summary>
    /// Goes in steps of five seconds so that the realm acts on what falls between, and rounds up:
    /// 0.1 minutes are 6 seconds and become 10.
    /// </summary>
    void Pass(double minutes)
    {
        for (var seconds = 60 * minutes; seconds > 0; seconds -= 5)
            Tick(5);
    }

    void Tick(double seconds)
    {
        realm.Clock.Now += TimeSpan.FromSeconds(seconds);
        realm.Settle();
    }

    /// <summary>Runs the battles of a player, and counts the seconds between them.</summary>
    sealed class Watch(WarTests test, Guest guest, Player lord)
    {
        /// <summary>
        /// Null between battles. This is how Until knows that a battle it sees is a new one.
        /// </summary>
        Captain? captain;
        int waiting;

        public int Battles { get; private set; }

        public int LongestWait { get; private set; }

        public HashSet<Player> Enemies { get; } = [];

        /// <summary>
        /// Asks before the first step, so the clock stands still if it has happened already. Counts
        /// carry over to the next call on the same Watch.
        /// </summary>
        public void Until(Func<bool> happened)
        {
            for (var second = 0; !happened(); second++)
            {
                Assert.True(second < 3600, "It has not happened in an hour.");
                test.Tick(1.001); // real calls are never exactly on time
                if (lord.Battle is null)
                {
                    captain = null;
                    LongestWait = Math.Max(LongestWait, ++waiting);
                    continue;
                }
                waiting = 0;
                if (captain is null)
                {
                    Battles++;
                    captain = new Captain(test.realm, guest);
                    // An enemy is named before the battle with him begins, so the last call heard
                    // belongs to this battle.
                    var enemy = guest.Heard.Last(one => one.Ascii == "TEXTBOX_War_Enemy").Numbers[0];
                    test.Do(world => Enemies.Add(world.State.Players[enemy]));
                }
                captain.Watch();
            }
        }
    }
}
