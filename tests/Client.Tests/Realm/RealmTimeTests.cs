/*
 * Checks when things happen in a realm: booked calls, new days and seasons, also after a long
 * sleep or a leap of the clock. Tests move realm.Clock.Now and then call Settle, or Do, which
 * settles after its change. Until then whatever has become due is still waiting, and one test
 * relies on that. SteadyClock, which tells a pause from a clock that has been set, is also tried
 * by itself with a StoppedClock.
 */
using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

/// <summary>Booked calls, days, seasons and years, also if the machine's clock is wrong.</summary>
public sealed class RealmTimeTests : RealmStory
{
    /// <summary>
    /// The call for the second second is booked first but must come last. The one that throws comes
    /// before another of the same moment, which has to happen nevertheless, and the cancelled one
    /// would leave a 9.
    /// </summary>
    [Fact]
    public void Things_happen_in_the_order_of_time_and_a_failure_stops_no_other()
    {
        var order = new List<int>();
        Do(world =>
        {
            world.At(world.Now.AddSeconds(2), () => order.Add(2));
            world.At(world.Now.AddSeconds(1), () => throw new InvalidOperationException("a broken feature"));
            world.At(world.Now.AddSeconds(1), () => order.Add(1));
            world.Cancel(world.At(world.Now.AddSeconds(1), () => order.Add(9)));
            // A name without an entry in Later is refused when it is booked, not when the call is
            // due.
            Assert.Throws<ArgumentException>(() => world.At(world.Now, "Nobody"));
        });
        realm.Clock.Now += TimeSpan.FromSeconds(1);
        realm.Settle();
        Assert.Equal([1], order);
        realm.Clock.Now += TimeSpan.FromMinutes(1);
        realm.Settle();
        Assert.Equal([1, 2], order);
        Assert.Contains(realm.Reports, report => report.Contains("a broken feature", StringComparison.Ordinal));
    }

    [Fact]
    public void What_was_due_in_the_evening_happens_before_the_new_day_although_the_realm_has_slept()
    {
        var told = new List<string>();
        Do(world =>
        {
            world.Repeat(new Beat("A test", TimeSpan.FromDays(1), TimeSpan.Zero, Do: _ => told.Add("a new day")));
            // The name has to be known before At is called with it. The handler notes world.Now,
            // which must be the moment the call was due, not the time at which the realm woke up.
            world.Later["A test"] = _ => told.Add($"{world.Now:HH:mm}");
            // Hour 25 is 01:00 on the next day. It is booked before 23:00, so the order of booking
            // can't produce the expected result by chance.
            foreach (var hour in (int[])[25, 23])
                world.At(world.Now.Date.AddHours(hour), "A test", hour);
        });
        realm.Clock.Now += TimeSpan.FromHours(12);
        realm.Settle();
        Assert.Equal(["23:00", "a new day", "01:00"], told);
    }

    [Fact]
    public void Each_day_that_the_realm_has_slept_through_has_had_its_fair()
    {
        var lessons = new List<long>();
        Do(world =>
        {
            world.Later["A test"] = _ => lessons.Add(world.State.GlobalValues[_FIN_GLOVAR_CMDTRAIN_PLUSPRO]);
            // One call for today, tomorrow and the day after. All three are caught up on after
            // four days, but each has to see the value of its own day, so the 50 shows up in the
            // middle one alone.
            for (var day = 0; day < 3; day++)
                world.At(world.Now.AddDays(day).AddHours(1), "A test", day);
        });
        realm.Clock.Now += TimeSpan.FromDays(4); // from Sunday to Thursday
        realm.Settle();
        Assert.Equal([0, 50, 0], lessons);
    }

    [Fact]
    public void Whoever_has_gone_was_seen_last_when_he_went()
    {
        var (guest, lord) = (realm.Enter("arden"), realm.Lord("Arden"));
        realm.Clock.Now += TimeSpan.FromHours(5);
        realm.Settle();
        guest.Socket.Close();
        // The realm learns of the closed socket some time later, so this settles until the lord
        // has no client.
        TestRealm.Until(() => { realm.Settle(); return lord.Client is null; });
        Assert.Equal(realm.Clock.Now.UtcDateTime, ServerTime.ToDate(lord[_FIN_PC_LAST_PLAYTIME]));
    }

    [Fact]
    public void Nobody_waits_for_a_date_that_a_wrong_clock_has_shown()
    {
        realm.Enter("arden");
        var lord = realm.Lord("Arden");
        var hasHappened = false;
        var before = realm.Look(world => world.Now);
        realm.Clock.Now += TimeSpan.FromDays(365);
        realm.Settle();
        Do(world =>
        {
            // A leap of a year while the realm is open isn't believed: the world's time stands
            // where it was. What is booked now counts from there and not from the wrong date.
            Assert.Equal(before, world.Now);
            lord[_FIN_PC_ORDER] = 1;
            Orders.Rest(world, lord);
            world.At(world.Now.AddSeconds(5), () => hasHappened = true);
        });

        realm.Clock.Now -= TimeSpan.FromDays(365);
        // Six seconds are enough for the call booked five seconds ahead. Had it been booked by the
        // wrong date, it would be due in a year.
        realm.Pass(6);
        Assert.True(hasHappened);
        Do(world => Orders.Rest(world, lord));
        realm.Clock.Now += TimeSpan.FromMinutes(21);
        realm.Settle();
        // The lord had 1 order, and 21 minutes bring exactly one more. The wrong year neither
        // holds it back nor adds others.
        Assert.Equal(2, lord[_FIN_PC_ORDER]);
    }

    [Fact]
    public void Players_can_be_added_while_a_day_begins_for_the_others()
    {
        // The clock moves without Settle, so the new day's work is still to be done inside Do,
        // where DoNext takes it one piece at a time.
        realm.Clock.Now += TimeSpan.FromDays(1);
        Do(world =>
        {
            for (var number = 0; world.DoNext(); number++)
            {
                // Lords are added after each of the first 100 steps, while the day's work is under
                // way. A loop that runs over the players themselves would throw then. The limit
                // lets the work come to an end.
                if (number < 100)
                    world.Admit(new Founding(world).Settler(1, $"Latecomer {number}"));
            }
        });
    }

    [Fact]
    public void A_running_realm_notices_how_long_the_machine_has_slept_but_not_that_its_clock_is_set()
    {
        var (machine, state) = (new StoppedClock(), new RealmState());
        var clock = new SteadyClock(machine, state, _ => { });
        // A day's sleep counts in full. Setting the clock back five days doesn't move the realm
        // and leaves a gap of 5, and setting it forward by the same five days closes the gap
        // instead of counting as sleep.
        Pass(days: 1, expected: 1);
        Pass(days: -5, expected: 0);
        Assert.Equal(5, state.ClockGap.TotalDays);
        Pass(days: 5, expected: 0);
        state.ClockGap = TimeSpan.FromDays(-5); // The realm was opened with a clock that was five days behind.
        Pass(days: 5, expected: 0);

        void Pass(int days, int expected)
        {
            var before = clock.Now;
            machine.Now += TimeSpan.FromDays(days);
            Assert.Equal(expected, (clock.Now - before).TotalDays);
        }
    }

    [Fact]
    public void A_new_day_comes_at_midnight_and_not_by_turning_the_clock_back()
    {
        var arden = realm.Enter("arden");
        Use();
        // Turning the clock back changes the date, but Arden's used rounds and salary must stay
        // used, even when someone else enters.
        realm.Clock.Now -= TimeSpan.FromDays(2);
        realm.Enter("corunne");
        arden.Ask(PacketCommandID.PCCOMMAND_CG_PING_GAME_SERVER);
        Assert.Equal((0, 1), Left());

        // Two days back and three forward make one day after the start. A midnight has really
        // passed, so Arden's client learns of 15 rounds and a salary count of 0.
        realm.Clock.Now += TimeSpan.FromDays(3);
        realm.Settle();
        Assert.Equal((15, 0), Left());

        void Use() => Do(world =>
        {
            var lord = world.FindPlayer("Arden")!;
            (lord[_FIN_PC_COLLECT_TAX], lord[_FIN_PC_STIPEND_COUNT]) = (0, 1);
        });

        (long Rounds, long Salaries) Left() =>
            (arden.Know(_FIN_PC_ID, arden.Slots[8], _FIN_PC_COLLECT_TAX), arden.Know(_FIN_PC_ID, arden.Slots[8], _FIN_PC_STIPEND_COUNT));
    }

    [Theory]
    [InlineData(2, 1, 11)]
    [InlineData(3, 2, 11)]
    [InlineData(11, 4, 11)]
    [InlineData(12, 1, 12)]
    public void Seasons_turn_and_years_go_by(int days, long season, long year)
    {
        realm.Enter("arden");
        // The cases fit seasons of three days: after 2 days it is still season 1, after 3 season
        // 2, after 11 season 4, and after 12 the next year begins with season 1.
        realm.Clock.Now += TimeSpan.FromDays(days);
        realm.Settle();
        Do(world => Assert.Equal((season, year), (world.State.Globals[_FIN_SUN], world.State.Globals[_FIN_YEAR])));
    }
}
