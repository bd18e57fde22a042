using System.Text.Json;
using CsCheck;
using Larkon.Realm;
using Larkon.Shared;
using Record = Larkon.Realm.Record;

namespace Larkon.Client.Tests;

/// <summary>What the realm keeps, gives out as files, and does not let anybody break.</summary>
public sealed class RealmStateTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("larkon-").FullName;

    string StateFile => Path.Combine(folder, "realm.db");

    string OldFile => Path.Combine(folder, "realm.json");

    string Kept
    {
        get
        {
            using var store = new Store(StateFile, _ => { });
            return string.Join('\n', store.Load());
        }
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>Looks into the file while a realm has it.</summary>
    object? Read(string question)
    {
        using var copy = new Microsoft.Data.Sqlite.SqliteConnection($"Data Source={StateFile};Mode=ReadOnly;Pooling=False");
        copy.Open();
        using var command = copy.CreateCommand();
        command.CommandText = question;
        return command.ExecuteScalar();
    }

    [Fact]
    public void The_state_outlives_the_realm()
    {
        using (var realm = new TestRealm(stateFile: StateFile))
        {
            Assert.Throws<StateInUseException>(() => new TestRealm(stateFile: StateFile));
            realm.Enter("arden").Ask(93, 1, 1);
        }
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(StateFile));

        using (var realm = new TestRealm(stateFile: StateFile))
            Assert.Equal(2, realm.Enter("arden").Know(ENUMLIST._FIN_PC_BLD_ID, 1, ENUMLIST._FIN_PC_BLD_LV));
        Assert.DoesNotContain("lamplight", Kept, StringComparison.Ordinal);
    }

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
            Assert.All(rows, one => Assert.Contains(records, record => record[one.Var] != 0));
            Assert.All(
                from one in rows from record in records where record[one.Var] != 0 select (one.Table, Row: record[one.Var]),
                one => Assert.True(world.Tables[one.Table]!.tablekeyList.Contains($"{one.Row}"), $"{one.Table} has no row {one.Row}."));
        });
    }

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
            Change(new Written("lord", 1002, row));
        using (var realm = new TestRealm(stateFile: StateFile))
        {
            Assert.True(File.Exists(StateFile + ".damaged-1"));
            Assert.Equal("Soup at six.", realm.Lord("Corunne").Notice);
            Assert.Equal("SYS_Realm_CopyTaken", realm.Login("arden").Last(404).Ascii);
        }
        using (var realm = new TestRealm(stateFile: StateFile))
            realm.Enter("arden");
    }

    void Change(params Written[] rows)
    {
        using var store = new Store(StateFile, _ => { });
        store.Save(rows);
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

    [Fact]
    public void A_war_that_was_on_when_the_clock_went_back_pays_nobody_for_the_one_before()
    {
        var evening = new DateTimeOffset(2031, 5, 7, 20, 40, 0, TimeSpan.Zero);
        using (var realm = new TestRealm(stateFile: StateFile, now: evening))
        {
            realm.Realm.Do(world =>
            {
                world.State.Globals[ENUMLIST._FIN_GLO_FREEWARSTATE] = 1;
                world.State.Wars[WarTerm.FreeWar] = world.Now.AddMinutes(-5);
                world.FindPlayer("Arden")!.Tallies[WarTerm.FreeWar] = new Tally(world.Now.AddMinutes(-65), 0, Wins: 1);
            });
        }
        using var next = new TestRealm(stateFile: StateFile, now: evening.AddHours(-2));
        next.Settle();
        next.Realm.Do(world => Assert.DoesNotContain(world.State.Letters.Values, letter => letter.Text == "TEXTBOX_War_Result"));
    }

    /// <summary>The second of three evenings has the wrong date.</summary>
    [Theory]
    [InlineData(365)]
    [InlineData(3)]
    [InlineData(-31 * 365)]
    public void An_evening_with_a_wrong_clock_costs_nobody_anything(int days)
    {
        const long season = 40143, taxes = GameConstants.COMMAND_ID_LEVY;
        var first = new DateTimeOffset(2031, 5, 7, 20, 0, 0, TimeSpan.Zero);
        foreach (var evening in (DateTimeOffset[])[first, first.AddDays(1 + days), first.AddDays(2)])
        {
            using var realm = new TestRealm(stateFile: StateFile, now: evening);
            realm.Enter("arden");
            realm.Realm.Do(world =>
            {
                var lord = world.FindPlayer("Arden")!;
                if (evening == first)
                {
                    Buffs.Begin(world, lord, season);
                    world.Settle(lord, Land.Farm, lord[ENUMLIST._FIN_PC_PROVINCEID]);
                }
                Assert.True(lord.HasBuff(season));
                var (front, positions) = lord.TroopPositions.First();
                var fights = Campaign.Position(world, lord, front, positions.Keys.First())!;
                Assert.True(fights[ENUMLIST._FIN_TROOPS_POS_TODAY_LEFT] > 0);
                fights[ENUMLIST._FIN_TROOPS_POS_TODAY_LEFT] = 0;
                Assert.False(lord.IsResting(taxes));
                Assert.True(lord[ENUMLIST._FIN_PC_COLLECT_TAX] > 0);
                Assert.Equal(MineRules.MostOrders(lord[ENUMLIST._FIN_PC_LEVEL]), MineOrders.Of(lord));
                Assert.Equal((evening.UtcDateTime, 11), (world.Now, world.State.Globals[ENUMLIST._FIN_YEAR]));

                lord.Rest(taxes, lord.EndOf(taxes));
                lord[ENUMLIST._FIN_PC_COLLECT_TAX] = 0;
                MineOrders.Add(lord, -20);
            });
            realm.Clock.Now += TimeSpan.FromHours(1);
            realm.Settle();
            realm.Realm.Do(world => Assert.InRange(world.EstateOf(world.FindPlayer("Arden")!, Land.Farm)!.HarvestedUntil, world.Now.AddHours(-1), world.Now));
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
    public void Whoever_has_left_is_in_the_file_though_the_realm_goes_on()
    {
        using var realm = new TestRealm(stateFile: StateFile);
        var arden = realm.Enter("arden");
        arden.Ask(93, 1, 1);
        arden.Socket.Close();

        realm.Settle();
        TestRealm.Until(() =>
        {
            realm.Realm.Step();
            return Read("SELECT count(*) FROM kept WHERE text LIKE '%\"_FIN_PC_SILVER\":2900%'") is 1L;
        });
    }

    /// <summary>A value with an ordinary setter would be forgotten when it changes, and would stay when its request fails.</summary>
    [Fact]
    public void Whatever_the_realm_keeps_books_its_changes() => Assert.Empty(
        from type in typeof(Kept).Assembly.GetTypes()
        where type.IsSubclassOf(typeof(Kept))
        from value in type.GetProperties()
        where value.DeclaringType != typeof(Kept) && !value.IsDefined(typeof(System.Text.Json.Serialization.JsonIgnoreAttribute), true)
            && value.SetMethod is { } setter && setter.IsDefined(typeof(System.Runtime.CompilerServices.CompilerGeneratedAttribute), true)
            && !setter.ReturnParameter.GetRequiredCustomModifiers().Contains(typeof(System.Runtime.CompilerServices.IsExternalInit))
        select $"{type.Name}.{value.Name}");

    /// <summary>Mostly something else in the row changes as well, and hides a change that marks nothing.</summary>
    [Fact]
    public void Each_change_by_itself_is_taken_back_when_it_fails_and_kept_when_it_does_not()
    {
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
                using (Attempt.Begin())
                    change(lord);
                Assert.Equal((number, before), (number, Row().Text));
                world.Archive!.Finish();
                change(lord);
                Assert.NotEqual((number, before), (number, Row().Text));
                world.Archive.Finish();
                Assert.Equal((number, Row().Text), (number, Read($"SELECT text FROM kept WHERE kind = 'lord' AND number = {lord.Id}")));
            }

            Written Row() => Written.Of(world.State.Players, lord);
        });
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

    /// <summary>FirstState.json is what the first of all programs wrote. It has to load for ever.</summary>
    [Fact]
    public void An_old_state_is_taken_over_once_and_what_a_newer_program_knows_is_kept()
    {
        var old = File.ReadAllText(Path.Combine(TestRealm.Content, "../tests/Client.Tests/Realm/FirstState.json"));
        File.WriteAllText(OldFile, old.Replace("\"Notice\": \"\"", "\"Notice\": \"Soup at six.\", \"Moods\": [ 3 ]")
            .Replace("\"_FIN_YEAR\": 1", "\"_FIN_YEAR\": 1, \"_FIN_TIDE\": 4"));

        using (var realm = new TestRealm(stateFile: OldFile))
        {
            Assert.Contains("Moods, _FIN_TIDE", Assert.Single(realm.Reports, report => report.Contains("does not know", StringComparison.Ordinal)));
            var guest = realm.Enter("corunne");
            Assert.Equal(2_000_000, guest.Know(ENUMLIST._FIN_PC_ID, guest.Slots[8], ENUMLIST._FIN_PC_SILVER));
            Assert.Equal("Soup at six.", guest.Last(PacketCommandID.PCCOMMAND_GC_NOTICETXT_PAR1).Text);
            realm.Realm.Do(world => Assert.Empty(world.FindPlayer("Corunne")!.Buffs)); // they have ended since
            realm.Realm.Do(world => world.FindPlayer("Corunne")!.Notice = "No soup today.");
        }
        Assert.False(File.Exists(OldFile));
        File.WriteAllText(OldFile, old);
        using (var realm = new TestRealm(stateFile: OldFile))
            realm.Realm.Do(world => Assert.Equal("No soup today.", world.FindPlayer("Corunne")!.Notice));
        Assert.Contains("\"Moods\"", Kept);
        Assert.Contains("\"_FIN_TIDE\":4", Kept);
    }

    [Fact]
    public async Task Clients_find_their_files()
    {
        using var realm = new TestRealm();
        using var web = new HttpClient { BaseAddress = new Uri($"http://127.0.0.1:{realm.Realm.PatchPort}/larkon/test/patch/") };

        using var version = JsonDocument.Parse(await web.GetStringAsync("AppVersion.txt"));
        Assert.Equal(1, version.RootElement.GetProperty("ServerState").GetInt32());
        using var notices = JsonDocument.Parse(await web.GetStringAsync("KXNotices/KXNotice.txt"));
        Assert.Equal(
            ["Boats may come in until midnight.", "-"], ((string[])["notice_02", "notice_03"]).Select(part => notices.RootElement.GetProperty("notices")[0].GetProperty(part).GetString()));
        using var help = JsonDocument.Parse(await web.GetStringAsync("KXNotices/KXHelp.txt"));
        Assert.StartsWith("Raise your castle first", help.RootElement.GetProperty("Notice").GetString(), StringComparison.Ordinal);

        await using var bundle = await web.GetStreamAsync("TextDataBundle_Kor_Mobile/TextBundle_Normal_30304.vantor3d");
        using var zip = new System.IO.Compression.ZipArchive(bundle);
        using var castle = new StreamReader(zip.GetEntry("BldCastle")!.Open());
        Assert.StartsWith("BLD_CAST_ID\t", castle.ReadToEnd(), StringComparison.Ordinal);

        Assert.Equal(System.Net.HttpStatusCode.NotFound, (await web.GetAsync("../../../../etc/passwd")).StatusCode);
    }

    [Fact]
    public void Broken_packets_cost_a_client_its_connection_at_most()
    {
        using var realm = new TestRealm();
        var corunne = realm.Enter("corunne");
        var whole = Requests().ToArray();

        // The noughts complete any packet that was begun, and then are none.
        var end = new byte[short.MaxValue + CPacketBasicInfo.Size];

        Gen.Select(Gen.Int[0, whole.Length - 1], Gen.Select(Gen.Int[0, 99], Gen.Byte).Array[0, 6]).Sample((which, changes) =>
        {
            var bytes = whole[which].ToArray();
            foreach (var (place, value) in changes)
                bytes[place % bytes.Length] = value;
            realm.Enter("arden").Socket.Send([.. bytes, .. end]);
            realm.Settle();
            Assert.Single(realm.Realm.Traffic);

            corunne.Heard.Clear();
            corunne.Ask(166);
            Assert.Equal(91, corunne.Heard[^1].Command);
        }, iter: 300, threads: 1);

        static IEnumerable<byte[]> Requests()
        {
            var packet = new byte[1024];
            foreach (var command in (int[])[0, 6, 78, 93, 142, 143, 166])
                yield return packet[..VarParser.MakeCommandWithParameters(packet, command, 0, 1, 1, 1)];
            foreach (var command in (int[])[24, 82, 99, 446])
            {
                yield return packet[..VarParser.MakeCommandPacketWithVariableLenString(
                    packet, new(command, 1000, 1), "Name"u8, VarOwnerType.DataVarValueList, 0)];
            }
            byte[] whisper = [4, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 65, 0, 66, 0];
            yield return packet[..VarParser.MakeBinaryPacket(packet, new(325), whisper, VarOwnerType.DataVarValueList, 0)];
            var numbers = VarParser.MakeDataPacket(packet, [new(17, 1), new(18, 1)], VarOwnerType.DataVarValueList, 0);
            yield return packet[..(numbers + VarParser.MakeCommandPacket(packet.AsSpan(numbers), new int[200], VarOwnerType.CommandOwnerType, 0))];
            yield return packet[..VarParser.MakeSerialPacket(packet, 559, [3])];
            yield return packet[..VarParser.MakeSerialPacket(packet, 597, [1, 1, 2, 65, 66])];
        }
    }
}
