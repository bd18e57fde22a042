/*
 * Checks what a realm keeps in its state file and what it makes of the clock when it is opened
 * again. Most tests open a TestRealm on the StateFile they get from KeptRealm, change the world
 * through Realm.Do, close the realm and open another on the same file. The first one has to be
 * disposed before the next opens, because a second realm on a file in use is refused. Time comes
 * from the now argument and from Clock.Now, and Settle has to follow a change of the clock before
 * its effects are checked. The last tests look at single changes, at how they are booked, and at
 * files of other program versions.
 */
using System.Globalization;
using Larkon.Realm;
using Larkon.Shared;
using Record = Larkon.Realm.Record;

namespace Larkon.Client.Tests;

/// <summary>The saved state after a restart, also with an older or newer program.</summary>
public sealed class RealmStateTests : KeptRealm
{
    /// <summary>
    /// Building 1 goes to level 2 in the first realm, and the second realm has to tell the same
    /// level to a client that enters anew. What it knows can therefore come from nowhere but the
    /// file.
    /// </summary>
    [Fact]
    public void The_state_outlives_the_realm()
    {
        using (var realm = new TestRealm(stateFile: StateFile))
        {
            // The outer realm still holds the file here. Two realms writing to one file would
            // overwrite each other's state, so the second has to refuse with this exception.
            Assert.Throws<StateInUseException>(() => new TestRealm(stateFile: StateFile));
            realm.Enter("arden").Ask(93, 1, 1);
        }
        // File.GetUnixFileMode throws on Windows, hence the condition. Elsewhere the owner may
        // read and write the file, and group and others get no rights at all.
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(StateFile));

        using (var realm = new TestRealm(stateFile: StateFile))
            Assert.Equal(2, realm.Enter("arden").Know(ENUMLIST._FIN_PC_BLD_ID, 1, ENUMLIST._FIN_PC_BLD_LV));
        Assert.DoesNotContain("lamplight", Kept, StringComparison.Ordinal);
    }

    /// <summary>
    /// Each pair names a value that holds a row's key and the table in which that key must exist. A
    /// new kind of reference in the lords' records needs its own pair here, or it goes unchecked.
    /// </summary>
    [Fact]
    public void The_first_lords_own_only_what_the_tables_know()
    {
        (long Var, string Table)[] rows =
        [
            (ENUMLIST._FIN_ORIGIN_ID, "Commander"), (ENUMLIST._FIN_CUR_TMOS, "Mos"), (ENUMLIST._FIN_TASK_BS, "Skill_Active"),
            (ENUMLIST._FIN_TPSK_SP, "Skill_Passive"), (ENUMLIST._FIN_ITEM_ID, "Item"), (ENUMLIST._FIN_POS_ID, "Formation"),
            (ENUMLIST._FIN_PC_BLD_ID, "BldBase"), (ENUMLIST._FIN_TROOPS_POS_ID, "TroopsPosition"), (ENUMLIST._FIN_QUESTING_ID, "Quest"),
            (ENUMLIST._FIN_PC_PROVINCEID, "WorldProvince"),
        ];
        using var realm = new TestRealm();
        realm.Realm.Do(world =>
        {
            var records = world.State.Players.Values.SelectMany(player => player.Audiences[0].Kept).SelectMany(kept => kept.Values).ToList();
            // Without this check the next one could pass by finding nothing: a value that is 0 in
            // all records would yield no pairs to look up.
            Assert.All(rows, one => Assert.Contains(records, record => record[one.Var] != 0));
            // 0 stands for no reference and is skipped. The table's keys are texts, so the number
            // is formatted before it is looked up.
            Assert.All(
                from one in rows from record in records where record[one.Var] != 0 select (one.Table, Row: record[one.Var]),
                one => Assert.True(world.Tables[one.Table]!.tablekeyList.Contains($"{one.Row}"), $"{one.Table} has no row {one.Row}."));
        });
    }

    /// <summary>
    /// The war that is on began at 20:35, while Arden's tally with its one win dates from 19:35 and
    /// so belongs to an earlier war. When the realm opens again at 18:40, both moments lie in the
    /// future, and still no letter with a war result may go out.
    /// </summary>
    [Fact]
    public void A_war_that_was_on_when_the_clock_went_back_pays_nobody_for_the_one_before()
    {
        var start = new DateTimeOffset(2031, 5, 7, 20, 40, 0, TimeSpan.Zero);
        using (var realm = new TestRealm(stateFile: StateFile, now: start))
        {
            realm.Realm.Do(world =>
            {
                world.State.Globals[ENUMLIST._FIN_GLO_FREEWARSTATE] = 1;
                world.State.Wars[WarTerm.FreeWar] = world.Now.AddMinutes(-5);
                world.FindPlayer("Arden")!.Tallies[WarTerm.FreeWar] = new Tally(world.Now.AddMinutes(-65), 0, Wins: 1);
            });
        }
        using var next = new TestRealm(stateFile: StateFile, now: start.AddHours(-2));
        next.Settle();
        next.Realm.Do(world => Assert.DoesNotContain(world.State.Letters.Values, letter => letter.Text == "TEXTBOX_War_Result"));
    }

    /// <summary>
    /// The first run at 20:42 books the next wars, and the second opens on the same day some hours
    /// earlier. The wars must be booked for that same evening again, not left at the dates from the
    /// first run.
    /// </summary>
    [Theory]
    [InlineData("16:58", "18:00 17:35 17:00")]
    [InlineData("17:05", "18:00 17:35 17:10")] // guilds can apply for their war
    public void Wars_keep_their_hours_when_the_clock_goes_back(string time, string told)
    {
        var day = new DateTimeOffset(2031, 5, 7, 0, 0, 0, TimeSpan.Zero);
        // 20.7 hours are 20:42, later than the three hours in the expected texts.
        using (var realm = new TestRealm(stateFile: StateFile, now: day.AddHours(20.7)))
            realm.Settle();
        using var next = new TestRealm(stateFile: StateFile, now: day + TimeSpan.Parse(time, CultureInfo.InvariantCulture));
        next.Settle();
        // The order of this array is the order of the hours in the expected text, such as 18:00,
        // 17:35 and 17:10.
        long[] wars = [ENUMLIST._FIN_GLOVAR_CWAR_NEXTTIME, ENUMLIST._FIN_GLOVAR_FREEWAR_NEXTTIME, ENUMLIST._FIN_GLOVAR_GWAR_NEXTTIME];
        Assert.Equal(told, next.Look(world => string.Join(' ', wars.Select(war => $"{ServerTime.ToDate(world.State.GlobalValues[war]):HH:mm}"))));
        // 17.6 hours are 17:36, one minute after the free war's 17:35, so its state has to be 1 by
        // now.
        next.Clock.Now = day.AddHours(17.6);
        next.Settle();
        Assert.Equal(1, next.Look(world => world.State.Globals[ENUMLIST._FIN_GLO_FREEWARSTATE]));
    }

    /// <summary>The realm runs three times. In the second run the machine's clock has a wrong date.</summary>
    [Theory]
    [InlineData(365)]
    [InlineData(3)]
    [InlineData(-31 * 365)]
    public void An_evening_with_a_wrong_clock_costs_nobody_anything(int days)
    {
        const long season = 40143, taxes = GameConstants.COMMAND_ID_LEVY;
        var first = new DateTimeOffset(2031, 5, 7, 20, 0, 0, TimeSpan.Zero);
        // With 3 days the runs start on 7, 11 and 9 May, so the clock is wrong in the second and
        // goes back for the third. With -31 * 365 the second run lies in the year 2000.
        foreach (var start in (DateTimeOffset[])[first, first.AddDays(1 + days), first.AddDays(2)])
        {
            using var realm = new TestRealm(stateFile: StateFile, now: start);
            realm.Enter("arden");
            realm.Realm.Do(world =>
            {
                var lord = world.FindPlayer("Arden")!;
                // Only the first run gives the buff and the farm. The later ones have to find them
                // in the file, whatever date they are opened with.
                if (start == first)
                {
                    Buffs.Begin(world, lord, season);
                    world.Settle(lord, Land.Farm, lord[ENUMLIST._FIN_PC_PROVINCEID]);
                }
                Assert.True(lord.HasBuff(season));
                var (front, positions) = lord.TroopPositions.First();
                var fights = Campaign.Position(world, lord, front, positions.Keys.First())!;
                // Each run finds the day's allowances full, although the run before used them up:
                // fights, the tax command, tax rounds and the mine's orders. A wrong date must not
                // leave the lord waiting for a day that is far off.
                Assert.True(fights[ENUMLIST._FIN_TROOPS_POS_TODAY_LEFT] > 0);
                fights[ENUMLIST._FIN_TROOPS_POS_TODAY_LEFT] = 0;
                Assert.False(lord.IsResting(taxes));
                Assert.True(lord[ENUMLIST._FIN_PC_COLLECT_TAX] > 0);
                Assert.Equal(MineRules.MostOrders(lord[ENUMLIST._FIN_PC_LEVEL]), MineOrders.Of(lord));
                // The world takes over the date it is opened with, even a wrong one, but the
                // realm's own year stays 11. A year worked out from the date alone would jump in
                // the second run.
                Assert.Equal((start.UtcDateTime, 11), (world.Now, world.State.Globals[ENUMLIST._FIN_YEAR]));

                // From here on the allowances are used up, so that the checks above mean something
                // in the next run.
                lord.Rest(taxes, lord.EndOf(taxes));
                lord[ENUMLIST._FIN_PC_COLLECT_TAX] = 0;
                MineOrders.Add(lord, -20);
            });
            realm.Clock.Now += TimeSpan.FromHours(1);
            realm.Settle();
            // The harvest must have moved along with the clock. A moment left over from a later
            // date would lie after world.Now and stop the farm, and one from an earlier date would
            // pay for time that nobody has lived through.
            realm.Realm.Do(world => Assert.InRange(world.EstateOf(world.FindPlayer("Arden")!, Land.Farm)!.HarvestedUntil, world.Now.AddHours(-1), world.Now));
        }
    }

    /// <summary>The clock is wrong for an hour: the realm is opened with it, or it changes while the realm is open.</summary>
    [Theory]
    [InlineData(-1094, false)] // a Monday
    [InlineData(-1094, true)]
    [InlineData(-5, false)]
    [InlineData(-5, true)]
    [InlineData(-2 / 24.0, false)]
    [InlineData(-2 / 24.0, true)]
    [InlineData(999, false)] // also a Monday
    [InlineData(999, true)]
    public void A_clock_that_is_wrong_once_costs_a_day_at_most_and_makes_nobody_rich(double days, bool isOpen)
    {
        const long buff = 40143, spot = 3, fame = 50;
        // Wrong is how far the clock is off, and may be negative. The middle run uses it either as
        // a different start or as a leap after the opening.
        var (first, wrong) = (new DateTimeOffset(2031, 5, 7, 20, 10, 0, TimeSpan.Zero), TimeSpan.FromDays(days));
        // Yield and offer are set in the first run and read in the last. Each run has a new realm
        // with new objects, so only numbers like these can be carried across.
        var (may, monday, yield, offer) = (new DateTime(2031, 5, 1), new DateTime(2031, 5, 5), 0L, 0L);
        Play(first, (world, lord) =>
        {
            world.Settle(lord, Land.SilverMine, lord[ENUMLIST._FIN_PC_PROVINCEID], 0, spot);
            yield = Plots.Yield(world, Land.SilverMine, lord[ENUMLIST._FIN_PC_PROVINCEID])[ENUMLIST._FIN_PC_SILVER];
            lord[ENUMLIST._FIN_PC_SILVER] = 0;
            Buffs.Begin(world, lord, buff);
            // The buff's end is booked 48 hours ahead. The last run looks this booking up again by
            // the same name, lord and buff.
            world.At(world.Now.AddDays(2), Buffs.Over, lord.Id, buff);
            lord[ENUMLIST._FIN_PC_ACC_FAME] += fame;
            (lord.Tallies[WarTerm.Week], lord.Tallies[WarTerm.Month]) = (new Tally(monday), new Tally(may));
            world.State.SpentByTraders = 1; // until the end of the week
            world.Post(new Letter(lord) { Title = "From a friend" });
            var sword = world.Supply.Item(lord, 1501);
            var sale = world.PutUp(lord, TRADE_TYPE.TRADE_TYPE_ITEM, sword, 100, 0);
            offer = sale.Id;
            lord.Pack(sale.Parcel, sword[ENUMLIST._FIN_ITEM_EID]);
        });
        // Nothing is changed in this run. If isOpen is true, the realm opens at 21:10 with the
        // right time and its clock leaps afterwards; otherwise it opens with the wrong time at
        // once.
        Play(first.AddHours(1) + (isOpen ? default : wrong), (_, _) => { }, isOpen ? wrong : default);
        Play(first.AddHours(3), (world, lord) =>
        {
            Assert.Equal(first.AddHours(3).UtcDateTime, world.Now);
            // The limit is 28 times the yield and a quarter on top, which makes 35 yields. A clock
            // that was 999 days ahead must not pay for 999 days.
            Assert.InRange(lord[ENUMLIST._FIN_PC_SILVER], 0, yield * 28 * 5 / 4); // On some days mines yield a quarter more.
            Assert.True(lord.HasBuff(buff));
            // Three hours after the booking, 45 of the 48 hours should be left. If the wrong clock
            // costs a whole day, 21 are left, which the lower bound of 20 still allows.
            Assert.InRange(world.When(Buffs.Over, lord.Id, buff)!.Value - world.Now, TimeSpan.FromHours(20), TimeSpan.FromHours(48));
            // The letter is three hours old, or 27 with a lost day, so 28 is the limit. A date
            // from the wrong clock's time would make it look far older, or remove it.
            Assert.Contains(world.State.LettersTo(lord.Id), letter => letter.Title == "From a friend" && world.Now - letter.Written < TimeSpan.FromHours(28));
            Assert.Equal(TRADE_STATUS.TRADE_STATUS_SELLING, world.State.Offers[offer].Status);
            // The tallies still begin on 1 and 5 May, so no month or week has been closed in
            // between, although some of the wrong dates are Mondays or lie in other months.
            Assert.Equal((may, monday), (lord.Tallies[WarTerm.Month].Since, lord.Tallies[WarTerm.Week].Since));
            Assert.Equal((1, fame), (world.State.SpentByTraders, Rankings.FameOf(lord, Rankings.MondayOf(world.Now))));
        });

        // Runs the realm once: open, enter, let the clock leap, settle, act, and go on for 55
        // minutes. A run that starts at 20:10 ends at 21:05, before the next one at 21:10, so the
        // clock goes back between runs only where a test case wants it.
        void Play(DateTimeOffset start, Action<World, Player> act, TimeSpan leap = default)
        {
            using var realm = new TestRealm(stateFile: StateFile, now: start);
            realm.Enter("arden");
            // The leap comes after Enter and before act, so the realm meets it while it is open.
            // By default it is zero and changes nothing.
            realm.Clock.Now += leap;
            realm.Settle();
            realm.Realm.Do(world => act(world, world.FindPlayer("Arden")!));
            realm.Clock.Now += TimeSpan.FromMinutes(55);
            realm.Settle();
        }
    }

    /// <summary>
    /// The file has seen 20:00 on 8 May, and the realm then opens at 21:00 on 7 May. After 14 hours
    /// it is 11:00 on 8 May, still earlier than what the file has seen, and the world has to show
    /// exactly that time. The pause must not be taken for a correction of the clock.
    /// </summary>
    [Fact]
    public void A_night_asleep_is_no_wrong_clock_even_if_the_clock_was_a_day_ahead_before()
    {
        var evening = new DateTimeOffset(2031, 5, 7, 20, 0, 0, TimeSpan.Zero);
        new TestRealm(stateFile: StateFile, now: evening.AddDays(1)).Dispose();
        using var realm = new TestRealm(stateFile: StateFile, now: evening.AddHours(1));
        realm.Settle();
        realm.Clock.Now += TimeSpan.FromHours(14);
        realm.Settle();
        Assert.Equal(realm.Clock.Now.UtcDateTime, realm.Look(world => world.Now));
    }

    /// <summary>
    /// The first run goes from Sunday 23:50 to Monday 01:50, the second from Sunday 22:50 to Monday
    /// 00:50. Both pass the same midnight, but the week may begin only in the first.
    /// </summary>
    [Fact]
    public void A_week_that_has_begun_does_not_begin_again_when_the_clock_goes_back_to_Sunday()
    {
        var (monday, spent) = (new DateTimeOffset(2031, 5, 5, 0, 0, 0, TimeSpan.Zero), 0);
        foreach (var start in (DateTimeOffset[])[monday.AddMinutes(-10), monday.AddMinutes(-70)])
        {
            using var realm = new TestRealm(stateFile: StateFile, now: start);
            for (var time = 0; time < 3; time++)
            {
                realm.Clock.Now += TimeSpan.FromMinutes(40);
                realm.Settle();
            }
            realm.Realm.Do(world =>
            {
                // In the first run 0 is expected, and 1 is stored. If the second midnight began
                // the week again, the second run would find 0 where it expects 1.
                Assert.Equal(spent, world.State.SpentByTraders); // is reset when a week begins
                world.State.SpentByTraders = spent = 1;
            });
        }
    }

    /// <summary>For one evening the clock is six days ahead. Later the realm is closed for as long.</summary>
    [Fact]
    public void A_long_pause_counts_in_full_although_the_clock_was_wrong_before()
    {
        var first = new DateTimeOffset(2031, 5, 7, 20, 0, 0, TimeSpan.Zero);
        // Day 6 is the evening with the wrong clock; days 1 and 2 are right again. The pause from
        // day 2 to day 8 is six days long, just as long as the earlier error, and must not be
        // mistaken for it.
        foreach (var day in (int[])[0, 6, 1, 2, 8])
        {
            using var realm = new TestRealm(stateFile: StateFile, now: first.AddDays(day));
            realm.Settle();
            realm.Realm.Do(world =>
            {
                if (day == 2)
                    world.Post(new Letter(world.FindPlayer("Arden")!) { Title = "See you next week" });
                // The letter keeps its date from day 2. Had the pause been taken for a wrong
                // clock, the letters' dates would have been moved.
                if (day == 8)
                    Assert.Equal(first.AddDays(2).UtcDateTime, world.State.Letters.Values.Single(letter => letter.Title == "See you next week").Written);
            });
        }
    }

    /// <summary>Otherwise a realm that is closed on Monday's first moment never pays that week's rewards.</summary>
    [Fact]
    public void What_was_due_when_the_realm_was_killed_happens_when_it_is_opened_again_and_once_for_each_lord()
    {
        using var realm = new TestRealm(now: new DateTimeOffset(2031, 5, 11, 23, 59, 0, TimeSpan.Zero));
        realm.Settle();
        realm.Realm.Do(world =>
        {
            // A new week sets this back to 0, so the 1 shows later whether the week has begun.
            world.State.SpentByTraders = 1;
            Vassalage.Bind(world.FindPlayer("Corunne")!, world.FindPlayer("Arden")!);
        });
        // The clock reaches Monday 00:00, but there is no Settle, so what is due at midnight is
        // still waiting when the realm is killed.
        realm.Clock.Now += TimeSpan.FromMinutes(1);
        using (var early = realm.AfterKill())
        {
            // One due thing is done before this realm is killed as well. The third realm has to do
            // the rest, including the reset of the week.
            early.Realm.Do(world => Assert.True(world.DoNext()));
            using var next = early.AfterKill();
            next.Settle();
            Assert.Equal(0, next.Look(world => world.State.SpentByTraders));
        }

        realm.Realm.Do(world =>
        {
            // Stops in the middle of the new day, as soon as Corunne has got her vassal's tax. The
            // assertion ends the loop with a failure if there is nothing left to do and still no
            // tax.
            while (Taxes(world) == 0)
                Assert.True(world.DoNext());
        });
        using var late = realm.AfterKill();
        late.Settle();
        // If the reopened realm repeated what was already done, Corunne would have got the tax
        // twice and the sums would differ.
        Assert.Equal(realm.Look(Taxes), late.Look(Taxes));

        static long Taxes(World world) => world.FindPlayer("Corunne")![ENUMLIST._FIN_PC_GAIN_TAX];
    }

    [Fact]
    public void Whoever_has_left_is_in_the_file_though_the_realm_goes_on()
    {
        using var realm = new TestRealm(stateFile: StateFile);
        var arden = realm.Enter("arden");
        arden.Ask(93, 1, 1);
        arden.Socket.Close();

        realm.Settle();
        // The realm stays open, so closing it can't be what writes the file. Each try takes one
        // step and reads the file again until the silver that Arden has left is found in it.
        TestRealm.Until(() =>
        {
            realm.Realm.Step();
            return Kept.Contains("\"_FIN_PC_SILVER\":2900", StringComparison.Ordinal);
        });
    }

    /// <summary>A value with an ordinary setter isn't saved when it changes, and isn't restored when a request fails.</summary>
    [Fact]
    public void Whatever_the_realm_keeps_books_its_changes() => Assert.Empty(
        from type in typeof(Kept).Assembly.GetTypes()
        where type.IsSubclassOf(typeof(Kept))
        from value in type.GetProperties()
        where value.DeclaringType != typeof(Kept) && !value.IsDefined(typeof(System.Text.Json.Serialization.JsonIgnoreAttribute), true)
            && value.SetMethod is { } setter && setter.IsDefined(typeof(System.Runtime.CompilerServices.CompilerGeneratedAttribute), true)
            && !setter.ReturnParameter.GetRequiredCustomModifiers().Contains(typeof(System.Runtime.CompilerServices.IsExternalInit))
        select $"{type.Name}.{value.Name}");

    /// <summary>In most requests other values of the row change as well, which would hide a change that isn't marked.</summary>
    [Fact]
    public void Each_change_by_itself_is_taken_back_when_it_fails_and_kept_when_it_does_not()
    {
        // The order counts, because each change stays in place for the next: 7 has to be added to
        // Blocked before it can be removed, and Done[7] is set, replaced and removed in turn. A
        // new kind of change should find its key in the state the earlier ones leave behind.
        Action<Player>[] changes =
        [
            lord => lord.Notice = "Soup at six.", lord => lord[ENUMLIST._FIN_PC_SILVER]++, lord => lord.Bag.Values.First()[ENUMLIST._FIN_ITEM_CUR_ENCHANT]++,
            lord => lord.Gear.Values.First(gear => gear.Count > 0).Clear(), lord => lord.Bag.Remove(lord.Bag.Keys.First()), lord => lord.Bag[7] = new Record(),
            lord => lord.Blocked.Add(7), lord => lord.Blocked.Remove(7), lord => lord.Done[7] = 1, lord => lord.Done[7] = 2, lord => lord.Done.Remove(7),
        ];
        using var realm = new TestRealm(stateFile: StateFile);
        realm.Realm.Do(world =>
        {
            var lord = world.FindPlayer("Corunne")!;
            foreach (var (number, change) in changes.Index())
            {
                var before = Row().Text;
                // The attempt ends without being declared a success, so the change has to be
                // undone when it is disposed.
                using (Attempt.Begin())
                    change(lord);
                // The number is compared along with the text, so that a failure tells which of the
                // changes is to blame.
                Assert.Equal((number, before), (number, Row().Text));
                // Finishing here keeps leftovers of earlier steps from carrying the next change
                // into the file, which would hide that it wasn't marked.
                world.Archive!.Finish();
                change(lord);
                Assert.NotEqual((number, before), (number, Row().Text));
                world.Archive.Finish();
                Assert.Contains(Row(), Rows);
            }

            // The row is written out anew at each call. A stored one would miss the change.
            Written Row() => Written.Of(world.State.Players, lord);
        });
    }

    /// <summary>FirstState.json was written by the first version of the program. It always has to be readable.</summary>
    [Fact]
    public void An_old_state_is_taken_over_once_and_what_a_newer_program_knows_is_kept()
    {
        var oldFile = Path.Combine(folder, "realm.json");
        var old = File.ReadAllText(Path.Combine(TestRealm.Content, "../tests/Client.Tests/Realm/FirstState.json"));
        // Adds a property and a global value that this program doesn't know, as a newer one might
        // have saved them. Replace does nothing if the text isn't found, so a different layout of
        // FirstState.json shows up as a missing report below.
        File.WriteAllText(oldFile, old.Replace("\"Notice\": \"\"", "\"Notice\": \"Soup at six.\", \"Moods\": [ 3 ]")
            .Replace("\"_FIN_YEAR\": 1", "\"_FIN_YEAR\": 1, \"_FIN_TIDE\": 4"));

        using (var realm = new TestRealm(stateFile: oldFile))
        {
            Assert.Contains("Moods, _FIN_TIDE", Assert.Single(realm.Reports, report => report.Contains("newer version", StringComparison.Ordinal)));
            var guest = realm.Enter("corunne");
            Assert.Equal(2_000_000, guest.Know(ENUMLIST._FIN_PC_ID, guest.Slots[8], ENUMLIST._FIN_PC_SILVER));
            Assert.Equal("Soup at six.", guest.Last(PacketCommandID.PCCOMMAND_GC_NOTICETXT_PAR1).Text);
            realm.Realm.Do(world => Assert.Empty(world.FindPlayer("Corunne")!.Buffs)); // they have expired since
            realm.Realm.Do(world => world.FindPlayer("Corunne")!.Notice = "No soup today.");
        }
        // The old file is gone once it has been taken over. It is then put back with its old
        // notice, and the realm must still open with the newer one instead of taking the old state
        // over again.
        Assert.False(File.Exists(oldFile));
        File.WriteAllText(oldFile, old);
        using (var realm = new TestRealm(stateFile: oldFile))
            realm.Realm.Do(world => Assert.Equal("No soup today.", world.FindPlayer("Corunne")!.Notice));
        // Both unknown names have survived two runs and a change to the same lord, so a newer
        // program would still find its values.
        Assert.Contains("\"Moods\"", Kept);
        Assert.Contains("\"_FIN_TIDE\":4", Kept);
    }
}
