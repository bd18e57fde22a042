using Larkon.Realm;
using Larkon.Shared;

namespace Larkon.Client.Tests;

/// <summary>The file that a realm keeps its state in: damaged, copied, put back or taken away, and what is left then.</summary>
public sealed class RealmFileTests : KeptRealm
{
    [Theory]
    [InlineData("realm.db", "Soup at six.")]
    [InlineData("realm.json", "")]
    [InlineData("realm.json", "{ \"Players\": null }")]
    [InlineData("realm.json", "{}")]
    public void A_damaged_state_is_kept_aside(string name, string text)
    {
        var file = Path.Combine(folder, name);
        File.WriteAllText(file, text);

        using var realm = new TestRealm(stateFile: StateFile);

        Assert.Equal(text, File.ReadAllText(file + ".damaged-1"));
        Assert.Contains(realm.Reports, report => report.Contains("damaged-1", StringComparison.Ordinal));
        realm.Enter("arden");
    }

    [Theory]
    [InlineData("{ \"Lord\": 3 }")]
    [InlineData("{ \"Id\": 1002, \"Name\": \"Arden\", \"Home\": 1, \"Commanders\": null }")]
    [InlineData("{ \"Id\": 1002, \"Name\": \"Arden\", \"Home\": 1, \"Commanders\": { \"7\": null } }")]
    [InlineData(null)]
    public void When_a_lord_cannot_be_read_the_realm_goes_on_from_its_copy(string? row)
    {
        using (var realm = new TestRealm(stateFile: StateFile))
            realm.Lord("Corunne").Notice = "Soup at six.";
        using (new TestRealm(stateFile: StateFile))
        {
        }
        if (row is null)
            File.WriteAllBytes(StateFile, []);
        else
        {
            using var store = new Store(StateFile, _ => { });
            store.Save([new Written("lord", 1002, row)]);
        }
        using (var realm = new TestRealm(stateFile: StateFile))
        {
            Assert.True(File.Exists(StateFile + ".damaged-1"));
            Assert.Equal("Soup at six.", realm.Lord("Corunne").Notice);
            Assert.Equal("SYS_Realm_CopyTaken", realm.Login("arden").Last(404).Ascii);
        }
        using (var realm = new TestRealm(stateFile: StateFile))
            realm.Enter("arden");
    }

    [Fact]
    public void A_letter_that_cannot_be_read_costs_nothing_else()
    {
        using (var realm = new TestRealm(stateFile: StateFile))
            realm.Realm.Do(world => world.FindPlayer("Arden")!.Write(Goods.Silver(5), "NSYS_LATE_THINGS"));
        using (var store = new Store(StateFile, _ => { }))
            store.Save([store.Load().First(row => row.Kind == "letter") with { Text = "Soup at six." }]);
        using (var realm = new TestRealm(stateFile: StateFile))
        {
            Assert.Contains(realm.Reports, report => report.StartsWith("The letter", StringComparison.Ordinal));
            realm.Realm.Do(world => Assert.Empty(world.State.Letters));
            Assert.Equal("SYS_Realm_PartMissing", realm.Login("arden").Last(404).Ascii);
            Assert.DoesNotContain(realm.Login("arden").Heard, one => one.Command == 404); // He knows.
            Assert.Equal("SYS_Realm_PartMissing", realm.Login("corunne").Last(404).Ascii);
        }
        Assert.True(File.Exists(StateFile + ".damaged-1"));
    }

    /// <summary>Somebody may have taken them out by hand.</summary>
    [Fact]
    public void A_realm_without_a_master_and_without_its_own_row_opens_and_gives_no_number_twice()
    {
        long guild = 0, last = 0;
        using (var realm = new TestRealm(stateFile: StateFile))
        {
            realm.Realm.Do(world =>
            {
                guild = Realm.Guild.Found(world, world.FindPlayer("Corunne")!, "Soup", "S").Id;
                world.State.Guilds[guild].TakeIn(world.FindPlayer("Arden")!, GuildDuty.GuildDuty_Commoner);
                world.Supply.Items(world.FindPlayer("Arden")!, 1301, 1);
                last = world.State.LastId;
            });
        }
        using (var store = new Store(StateFile, _ => { }))
            store.Save(store.Load().FindAll(row => row.Kind == "realm" || row.Text!.Contains("\"Name\":\"Corunne\"")).ConvertAll(row => row with { Text = null }));
        using (var realm = new TestRealm(stateFile: StateFile))
        {
            Assert.Equal("SYS_Realm_PartMissing", realm.Login("arden").Last(404).Ascii);
            realm.Enter("arden");
            realm.Realm.Do(world =>
            {
                Assert.Equal("Arden", world.State.Guilds[guild].Master.Name);
                Assert.True(world.State.NextId() > last);
            });
        }
    }

    /// <summary>Whoever copies it takes the file alone, and asks nobody.</summary>
    [Fact]
    public void Each_copy_of_the_file_is_a_whole_realm_though_everybody_plays_on()
    {
        string CopyOf(int minute) => Path.Combine(folder, $"copy-{minute}.db");
        using (var realm = new TestRealm(stateFile: StateFile))
        {
            File.Copy(StateFile, CopyOf(0));
            var arden = realm.Enter("arden");
            for (var minute = 1; minute <= 20; minute++)
            {
                realm.Realm.Do(world =>
                {
                    world.FindPlayer("Corunne")!.Notice = $"{minute}";
                    world.Archive!.Finish();
                });
                arden.Ask(PacketCommandID.PCCOMMAND_CG_PING_GAME_SERVER);
                realm.Clock.Now += TimeSpan.FromMinutes(1);
                realm.Realm.Do(world => world.Archive!.Finish());
                File.Copy(StateFile, CopyOf(minute));
            }
        }
        foreach (var minute in (int[])[0, 7, 20])
        {
            using var next = new TestRealm(stateFile: CopyOf(minute));
            Assert.Equal(minute == 0 ? "" : $"{minute}", next.Lord("Corunne").Notice);
            Assert.DoesNotContain(next.Reports, report => report.Contains("damaged", StringComparison.Ordinal));
            next.Enter("arden");
        }
    }

    /// <summary>Some take away what lies beside the file, and some write over it while others put another file there.</summary>
    [Theory]
    [InlineData(true, true)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(false, false)]
    public void A_copy_that_is_put_back_while_the_realm_runs_stays_whole_and_what_was_played_is_kept(bool isAlone, bool isWrittenOver)
    {
        var copy = Path.Combine(folder, "copy.db");
        string Notice(string file)
        {
            using var realm = new TestRealm(stateFile: file);
            Assert.DoesNotContain(realm.Reports, report => report.Contains("damaged", StringComparison.Ordinal));
            return realm.Lord("Corunne").Notice;
        }
        using (var realm = new TestRealm(stateFile: StateFile))
        {
            Write("Soup at six.");
            realm.Clock.Now += TimeSpan.FromMinutes(1);
            realm.Realm.Do(world => world.Archive!.Finish());
            File.Copy(StateFile, copy);
            Write("No soup.");
            var arden = realm.Enter("arden");
            if (isAlone)
            {
                File.Delete(StateFile + "-wal");
                File.Delete(StateFile + "-shm");
            }
            if (!isWrittenOver)
                File.Delete(StateFile);
            using (var file = new FileStream(StateFile, FileMode.Create, FileAccess.Write, FileShare.ReadWrite))
                file.Write(File.ReadAllBytes(copy));
            Write("Soup at seven.");
            realm.Settle();
            Assert.Equal("SYS_Realm_Replaced", arden.Last(404).Ascii);
            Assert.Equal("SYS_Realm_Replaced", realm.Login("corunne").Last(404).Ascii);
            Write("Soup at eight.");
            realm.Realm.Dispose();
            Assert.False(realm.Realm.IsSaved);

            void Write(string text) => realm.Realm.Do(world =>
            {
                world.FindPlayer("Corunne")!.Notice = text;
                world.Archive!.Finish();
            });
        }
        Assert.Equal("Soup at six.", Notice(StateFile));
        Assert.Equal("Soup at eight.", Notice(StateFile + ".played-1"));
    }

    [Theory]
    [InlineData("")]
    [InlineData("-wal")]
    public void A_file_that_goes_while_the_realm_runs_comes_back(string ending)
    {
        using (var realm = new TestRealm(stateFile: StateFile))
        {
            realm.Realm.Do(world => world.FindPlayer("Corunne")!.Notice = "Soup at six.");
            realm.Realm.Do(world => world.Archive!.Finish());
            File.Delete(StateFile + ending);
            realm.Realm.Dispose();
            Assert.True(realm.Realm.IsSaved);
        }
        using var next = new TestRealm(stateFile: StateFile);
        Assert.Equal("Soup at six.", next.Lord("Corunne").Notice);
    }

    [Fact]
    public void A_new_realm_leaves_the_copy_of_the_old_one_alone()
    {
        using (var realm = new TestRealm(stateFile: StateFile))
            realm.Realm.Do(world => world.FindPlayer("Corunne")!.Notice = "Soup at six.");
        using (new TestRealm(stateFile: StateFile, now: new DateTimeOffset(2031, 5, 6, 0, 0, 0, TimeSpan.Zero)))
        {
        }
        File.Delete(StateFile);
        using (var realm = new TestRealm(stateFile: StateFile))
            Assert.Contains(realm.Reports, report => report.Contains("begins anew", StringComparison.Ordinal));
        using var old = new TestRealm(stateFile: StateFile + ".copy.old-1");
        Assert.Equal("Soup at six.", old.Lord("Corunne").Notice);
    }

    [Fact]
    public void An_account_whose_lord_was_taken_out_by_hand_gets_a_new_one()
    {
        using (new TestRealm(stateFile: StateFile))
        {
        }
        using (var store = new Store(StateFile, _ => { }))
            store.Save(store.Load().FindAll(row => row.Text!.Contains("\"Name\":\"Arden\"")).ConvertAll(row => row with { Text = null }));
        using var realm = new TestRealm(stateFile: StateFile);
        Assert.Equal(PacketCommandID.PCCOMMAND_GC_INSERT_NEWCHARRACTER_NAME, realm.Arrive(realm.Login("arden")).Heard[^1].Command);
    }

    [Fact]
    public void Players_hear_before_they_come_in_that_nothing_will_last()
    {
        Directory.CreateDirectory(StateFile); // a file cannot take its place
        using var realm = new TestRealm(stateFile: StateFile);
        Assert.Equal("SYS_Realm_NotSaved", realm.Login("arden").Last(404).Ascii);

        var arden = realm.Enter("arden");
        Directory.Delete(StateFile);
        arden.Ask(93, 1, 1);
        realm.Realm.Do(world => world.Archive!.Finish());
        realm.Settle();
        Assert.Equal("SYS_Realm_SavedAgain", arden.Last(404).Ascii);
        realm.Realm.Dispose();
        Assert.Contains("Arden", Kept);
    }
}
