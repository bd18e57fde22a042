/*
 * Checks what becomes of the realm's state when its file is damaged, cut off, replaced, locked or
 * deleted. A typical test runs a realm on StateFile, disposes it, changes the file, and opens the
 * next realm to compare Corunne's notice, the reports and the files that were kept beside it. Say
 * puts a notice into the file, Turn damages a byte, and Change appends well-formed rows. A few
 * tests use RowFile without a realm to check single steps and bytes.
 */
using System.Security.Cryptography;
using System.Text;
using Larkon.Realm;
using Larkon.Shared;

namespace Larkon.Client.Tests;

/// <summary>The realm's state file after it was damaged, copied, replaced or deleted.</summary>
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

        // The damaged text must be found unchanged under the new name, and the realm must still
        // open so that Arden can come in.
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
        // Opening the file once more makes the copy that contains the notice.
        using (new TestRealm(stateFile: StateFile))
        {
        }
        // Without a row, the file is emptied. Otherwise a row that can't be read as a lord
        // replaces Arden's. Append writes it as a proper step, so the file as such is intact and
        // just its content is wrong.
        if (row is null)
            File.WriteAllBytes(StateFile, []);
        else
            Change(_ => [new("lord", 1002, row)]);
        using (var realm = new TestRealm(stateFile: StateFile))
        {
            // An empty file has nothing worth keeping, so it isn't put aside.
            Assert.Equal(row is not null, File.Exists(StateFile + ".damaged-1"));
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
        // The row keeps its kind and number, so it takes the place of the readable letter.
        Change(rows => [rows.First(row => row.Kind == "letter") with { Text = "Soup at six." }]);
        using (var realm = new TestRealm(stateFile: StateFile))
        {
            Assert.Contains(realm.Reports, report => report.StartsWith("The letter", StringComparison.Ordinal));
            realm.Realm.Do(world => Assert.Empty(world.State.Letters));
            Assert.Equal("SYS_Realm_PartMissing", realm.Login("arden").Last(404).Ascii);
            Assert.DoesNotContain(realm.Login("arden").Heard, one => one.Command == 404); // each account is told once
            Assert.Equal("SYS_Realm_PartMissing", realm.Login("corunne").Last(404).Ascii);
        }
        Assert.True(File.Exists(StateFile + ".damaged-1"));
    }

    [Fact]
    public void A_byte_that_turns_while_the_realm_runs_costs_nothing()
    {
        using (var realm = new TestRealm(stateFile: StateFile))
        {
            // The realm still has everything in memory, so it can write whole files in place of
            // the damaged one.
            Turn("\"Name\":\"Arden\"");
            realm.Clock.Now += TimeSpan.FromDays(1); // time for the daily copy
            Say(realm, "Soup at six.");
            Say(realm, "Soup at seven.");
            Assert.Contains(realm.Reports, report => report.Contains("damaged-1", StringComparison.Ordinal));
        }
        // Both the file and its daily copy have to be free of the turned byte.
        Assert.All([StateFile, StateFile + ".copy"], file => Assert.Null(RowFile.Read(file).Flaw));
        using var next = new TestRealm(stateFile: StateFile);
        Assert.Equal("Soup at seven.", next.Lord("Corunne").Notice);
    }

    /// <summary>
    /// In the first row the damage lies in the last step, so just that step is lost and the notice
    /// before it counts. In the second it lies in Arden's row near the beginning, so the realm
    /// takes its copy, which was made before "Soup at seven." was said.
    /// </summary>
    [Theory]
    [InlineData("Soup at eight.", "Soup at seven.", "SYS_Realm_PartMissing")]
    [InlineData("\"Name\":\"Arden\"", "Soup at six.", "SYS_Realm_CopyTaken")]
    public void A_byte_that_turns_while_the_realm_sleeps_costs_at_most_what_was_written_after_it(string place, string notice, string message)
    {
        using (var realm = new TestRealm(stateFile: StateFile))
            Say(realm, "Soup at six.");
        RowFile.Read(StateFile).Append([new("letter", 7, null)], DateTime.UtcNow.AddDays(1)); // written while the clock was a day ahead
        using (var realm = new TestRealm(stateFile: StateFile)) // this run makes a copy
        {
            Say(realm, "Soup at seven.");
            Say(realm, "Soup at eight.");
        }
        Turn(place);
        using (var realm = new TestRealm(stateFile: StateFile))
        {
            Assert.Equal(notice, realm.Lord("Corunne").Notice);
            Assert.Equal(message, realm.Login("arden").Last(404).Ascii);
        }
        // The damage has been dealt with by the run before, so this one has the same notice and
        // nothing to report.
        using var next = new TestRealm(stateFile: StateFile);
        Assert.Equal((notice, 0), (next.Lord("Corunne").Notice, next.Reports.Count));
    }

    [Fact]
    public void A_file_that_was_changed_by_hand_counts_when_its_owner_answers_for_it()
    {
        using (var realm = new TestRealm(stateFile: StateFile))
            Say(realm, "Soup at six.");
        // A letter is added and taken out again, so the edited file also has a row without text,
        // where a blank at the end of the line can get lost.
        Change(_ => [new("letter", 7, "An old one")]);
        Change(_ => [new("letter", 7, null)]);
        // Some editors remove blanks at the ends of lines.
        File.WriteAllText(StateFile, File.ReadAllText(StateFile).Replace("Soup at six.", "Soup at seven.").Replace(" \n", "\n") + "=\n");
        // The first run accepts the edited file and reports it. The second finds an ordinary file,
        // hence 1 - run reports.
        for (var run = 0; run < 2; run++)
        {
            using var realm = new TestRealm(stateFile: StateFile);
            Assert.Equal(("Soup at seven.", 1 - run), (realm.Lord("Corunne").Notice, realm.Reports.Count));
        }
    }

    /// <summary>If the copy is damaged, too, the realm's report tells the owner to add the last line "=".</summary>
    [Fact]
    public void What_can_be_read_of_a_damaged_file_comes_back_when_its_owner_answers_for_it()
    {
        using (var realm = new TestRealm(stateFile: StateFile))
        {
            Say(realm, "Soup at six.");
            Say(realm, "Soup at seven.");
        }
        // The added quotation mark ends the JSON string too early, so the lord's newest row can't
        // be read and his row from the step before counts.
        File.WriteAllText(StateFile, File.ReadAllText(StateFile).Replace("Soup at seven.", "Soup at \"seven.") + "=\n");
        using var next = new TestRealm(stateFile: StateFile);
        Assert.Equal("Soup at six.", next.Lord("Corunne").Notice);
        Assert.Contains(next.Reports, report => report.Contains($"The lord {next.Lord("Corunne").Id} can't be read", StringComparison.Ordinal));
    }

    /// <summary>On some systems a program that copies the file locks it meanwhile, even while the realm is ending.</summary>
    [Fact]
    public void What_was_done_last_waits_until_another_program_has_read_the_file()
    {
        using var realm = new TestRealm(stateFile: StateFile);
        // FileShare.None keeps the realm from writing until the reader is disposed.
        var reader = new FileStream(StateFile, FileMode.Open, FileAccess.Read, FileShare.None);
        realm.Realm.Do(world => world.FindPlayer("Corunne")!.Notice = "Soup at six.");
        var reading = Task.Delay(300).ContinueWith(_ => reader.Dispose(), TaskScheduler.Default);
        // Dispose is called ahead of the using to see when it returns. The reader lets go after
        // about 300 ms, so a finished task and IsSaved together show that the realm waited and
        // then wrote.
        realm.Realm.Dispose();
        Assert.True(reading.IsCompleted && realm.Realm.IsSaved);
        Assert.Contains("Soup at six.", Kept, StringComparison.Ordinal);
    }

    /// <summary>These rows may have been deleted by hand.</summary>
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
                // The thing gets a new number and goes to Arden, whose row stays in the file. The
                // highest number can therefore still be found when the realm's own row is gone.
                world.Supply.Items(world.FindPlayer("Arden")!, 1301, 1);
                last = world.State.LastId;
            });
        }
        // A row with null as its text takes the earlier row of the same kind and number out of the
        // file.
        Change(rows => rows.Where(row => row.Kind == "realm" || row.Text!.Contains("\"Name\":\"Corunne\"")).Select(row => row with { Text = null }));
        using (var realm = new TestRealm(stateFile: StateFile))
        {
            Assert.Equal("SYS_Realm_PartMissing", realm.Login("arden").Last(404).Ascii);
            realm.Enter("arden");
            realm.Realm.Do(world =>
            {
                // Arden was the other member, so the guild passes to him when its master is
                // missing.
                Assert.Equal("Arden", world.State.Guilds[guild].Master.Name);
                Assert.True(world.State.NextId() > last);
            });
        }
    }

    /// <summary>The file can be copied at any moment, also just before the realm is killed.</summary>
    [Fact]
    public void Each_copy_of_the_file_is_a_whole_realm_though_everybody_plays_on()
    {
        string CopyOf(int moment) => Path.Combine(folder, $"copy-{moment}.db");
        using (var realm = new TestRealm(stateFile: StateFile))
        {
            File.Copy(StateFile, CopyOf(0));
            var arden = realm.Enter("arden");
            for (var moment = 1; moment <= 20; moment++)
            {
                // The file is copied as soon as Do returns, so the notice has to be in it by then.
                realm.Realm.Do(world =>
                {
                    world.FindPlayer("Corunne")!.Notice = $"{moment}";
                    world.Archive!.Finish();
                });
                File.Copy(StateFile, CopyOf(moment));
                // A request and a minute of time follow each copy, so the realm keeps working
                // between them.
                arden.Ask(PacketCommandID.PCCOMMAND_CG_PING_GAME_SERVER);
                realm.Clock.Now += TimeSpan.FromMinutes(1);
            }
        }
        // Copy 0 was taken before any notice was set, hence the empty text. The others must give
        // exactly the notice of their own moment, without a report.
        foreach (var moment in (int[])[0, 7, 20])
        {
            File.Copy(CopyOf(moment), StateFile, overwrite: true);
            using var next = new TestRealm(stateFile: StateFile);
            Assert.Equal(moment == 0 ? "" : $"{moment}", next.Lord("Corunne").Notice);
            Assert.Empty(next.Reports);
            next.Enter("arden");
        }
    }

    /// <summary>The copy looks like a file whose end is lost, so the newer copy that the realm has made is kept, too.</summary>
    [Fact]
    public void A_copy_that_was_taken_within_a_step_can_be_put_back()
    {
        using (var realm = new TestRealm(stateFile: StateFile))
            Say(realm, "Soup at six.");
        // The text ends inside a row, as if the file had been copied while a step was being
        // written.
        var copy = File.ReadAllText(StateFile) + "lord 1002 {\"Na";
        using (var realm = new TestRealm(stateFile: StateFile))
            Say(realm, "Soup at seven.");
        using (new TestRealm(stateFile: StateFile)) // this run makes a copy
        {
        }
        File.WriteAllText(StateFile, copy);
        for (var run = 0; run < 2; run++)
        {
            using var realm = new TestRealm(stateFile: StateFile);
            Assert.Equal(("Soup at six.", 1 - run), (realm.Lord("Corunne").Notice, realm.Reports.Count));
        }
        // The newer copy was renamed when the older file came back. It opens as a realm of its own
        // and still has the later notice.
        using var old = new TestRealm(stateFile: StateFile + ".copy.old-1");
        Assert.Equal("Soup at seven.", old.Lord("Corunne").Notice);
    }

    /// <summary>A step that was cut off by a crash or a full disk doesn't count, and the next step replaces it.</summary>
    [Fact]
    public void Wherever_the_file_ends_or_is_damaged_all_steps_before_count_and_nothing_else()
    {
        string file = Path.Combine(folder, "rows"), cut = Path.Combine(folder, "cut");
        var rows = RowFile.Write(file, [new("lord", 1, "{}"), new("letter", 2, "Soup at six.")]);
        // Each entry pairs the length of the file after a step with the rows that count from there
        // on. The entry for length 0 stands for a file in which no step is whole.
        List<(long End, string Rows)> steps = [(0, ""), (Length(), Text(rows))];
        // The first step takes out one row and adds another. The second replaces a row and has
        // letters that take two bytes in UTF-8, so that lengths in bytes and in characters differ.
        foreach (var step in (Written[][])[[new("letter", 2, null), new("lord", 3, "{}")], [new("lord", 1, "Suppe um sechs, süß")]])
        {
            rows.Append(step);
            steps.Add((Length(), Text(rows)));
        }
        var whole = File.ReadAllBytes(file);
        // The file is cut at each length from the end of the first step on. If steps end at 40 and
        // 70, a file of 69 bytes must give the rows of 40, and one of 70 bytes the newer ones.
        for (var length = (int)steps[1].End; length <= whole.Length; length++)
        {
            File.WriteAllBytes(cut, whole[..length]);
            var before = steps.FindLast(step => step.End <= length).Rows;
            Assert.Equal((length, before), (length, Text(RowFile.Read(cut))));
            // The new step has to take the place of the cut-off rest. If it were put behind it, it
            // couldn't be read.
            RowFile.Read(cut).Append([new("lord", 1, "{ }")]);
            Assert.Equal((length, 1), (length, RowFile.Read(cut).Rows.Count(row => row.Text == "{ }")));
        }
        for (var place = 0; place < whole.Length; place++)
        {
            File.WriteAllBytes(cut, [.. whole[..place], (byte)(whole[place] ^ 1), .. whole[(place + 1)..]]);
            // Places count from 0, so with a step that ends at 40, place 40 is the first byte
            // after it and that step still counts. Damage at any earlier place undoes it and what
            // follows.
            var (read, before) = (RowFile.Read(cut), steps.FindLast(step => step.End <= place));
            Assert.Equal((place, before.Rows), (place, Text(read)));
            Assert.True(read.Flaw is not null || read.IsCutOff);
        }

        long Length() => new FileInfo(file).Length;
        // The rows are sorted by number because their order in the file doesn't matter here.
        static string Text(RowFile rows) => string.Join('\n', rows.Rows.OrderBy(row => row.Number));
    }

    /// <summary>The file is replaced, or another realm writes to it, exactly while a step is being written.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_is_put_there_while_a_step_is_written_is_noticed_and_stays(bool isOther)
    {
        if (OperatingSystem.IsWindows())
            return; // there, the file is locked meanwhile
        string file = Path.Combine(folder, "rows"), other = Path.Combine(folder, "other");
        var rows = RowFile.Write(file, [new("lord", 1, "Soup at six.")]);
        // The other file either has nothing in common with the first or is the same file with one
        // more step. The second is harder to notice, since its beginning is equal.
        if (isOther)
            RowFile.Write(other, [new("lord", 1, "Soup at ten.")]);
        else
        {
            File.Copy(file, other);
            RowFile.Read(other).Append([new("lord", 2, "No soup.")]);
        }
        // The rows are read before the attempt, as they must be found unchanged after it.
        var wanted = RowFile.Read(other).Rows.ToList();

        Assert.Throws<IOException>(() => rows.Append(Step()));

        Assert.False(rows.IsAsLeft);
        Assert.Equal(wanted, RowFile.Read(file).Rows);

        // An iterator's body runs when its first row is asked for. The file is therefore replaced
        // while Append is already at work and not before.
        IEnumerable<Written> Step()
        {
            File.WriteAllBytes(file, File.ReadAllBytes(other));
            yield return new("lord", 1, "Soup at seven.");
        }
    }

    /// <summary>A part of a new file would take the space on a full disk that the next step needs.</summary>
    [Fact]
    public void A_new_file_that_cannot_be_finished_goes_again()
    {
        // Eight rows of 1,048,576 characters each come before the ninth throws, so the failure
        // happens well inside the writing.
        Assert.Throws<IOException>(() => RowFile.Write(StateFile, Enumerable.Range(0, 9).Select(number => number < 8
            ? new Written("letter", number, new string('s', 1 << 20)) : throw new IOException("The disk is full."))));
        Assert.False(File.Exists(StateFile));
    }

    [Fact]
    public void What_no_longer_counts_leaves_the_file()
    {
        using (var realm = new TestRealm(stateFile: StateFile))
        {
            for (var minute = 0; minute < 50; minute++)
            {
                // Fifty notices of 200,000 characters are 10 million in all. The file may have 7
                // million bytes at most, so rows that were replaced must have been removed on the
                // way. The last minute is 49, and 49 % 26 = 23 gives the letter x.
                realm.Realm.Do(world => world.FindPlayer("Corunne")!.Notice = new string((char)('a' + minute % 26), 200_000));
                realm.Realm.Do(world => world.Archive!.Finish());
                realm.Clock.Now += TimeSpan.FromMinutes(1);
            }
        }
        Assert.InRange(new FileInfo(StateFile).Length, 200_000, 7_000_000);
        using var next = new TestRealm(stateFile: StateFile);
        Assert.StartsWith("xxx", next.Lord("Corunne").Notice, StringComparison.Ordinal);
    }

    /// <summary>Some programs write over the existing file, others replace it with a new one.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_copy_that_is_put_back_while_the_realm_runs_stays_whole_and_what_was_played_is_kept(bool isWrittenOver)
    {
        var copy = Path.Combine(folder, "copy.db");
        // Opens a file as a realm of its own, which must have nothing to report, and returns
        // Corunne's notice.
        string Notice(string file)
        {
            using var realm = new TestRealm(stateFile: file);
            Assert.Empty(realm.Reports);
            return realm.Lord("Corunne").Notice;
        }
        using (var realm = new TestRealm(stateFile: StateFile))
        {
            Write("Soup at six.");
            File.Copy(StateFile, copy);
            var arden = realm.Enter("arden");
            Write("No soup.");
            // Deleting first makes the next line create a new file. Otherwise it writes into the
            // one that the realm is using.
            if (!isWrittenOver)
                File.Delete(StateFile);
            File.WriteAllBytes(StateFile, File.ReadAllBytes(copy));
            // With this step the realm notices that its file was replaced. It must leave that file
            // alone from then on and keep what is played under another name.
            Write("Soup at seven.");
            realm.Settle();
            Assert.Equal("SYS_Realm_Replaced", arden.Last(404).Ascii);
            Assert.Equal("SYS_Realm_Replaced", realm.Login("corunne").Last(404).Ascii);
            realm.Clock.Now += TimeSpan.FromDays(1); // time for the daily copy
            Write("Soup at eight.");
            realm.Realm.Dispose();
            // What was played last isn't in the realm's own file, so it doesn't count as saved.
            Assert.False(realm.Realm.IsSaved);

            void Write(string text) => realm.Realm.Do(world =>
            {
                world.FindPlayer("Corunne")!.Notice = text;
                world.Archive!.Finish();
            });
        }
        // The bytes are compared before Notice opens the file, because a realm that opens it may
        // write to it.
        Assert.Equal(File.ReadAllBytes(copy), File.ReadAllBytes(StateFile));
        Assert.DoesNotContain("Soup at eight.", File.ReadAllText(StateFile + ".copy"), StringComparison.Ordinal);
        Assert.Equal("Soup at six.", Notice(StateFile));
        Assert.Equal("Soup at eight.", Notice(StateFile + ".played-1"));
    }

    [Fact]
    public void A_file_that_goes_while_the_realm_runs_comes_back()
    {
        using (var realm = new TestRealm(stateFile: StateFile))
        {
            realm.Realm.Do(world => world.FindPlayer("Corunne")!.Notice = "Soup at six.");
            realm.Realm.Do(world => world.Archive!.Finish());
            // Nothing changes after this, so the realm has to write its whole state again when it
            // ends, not just a new step.
            File.Delete(StateFile);
            realm.Realm.Dispose();
            Assert.True(realm.Realm.IsSaved);
        }
        using var next = new TestRealm(stateFile: StateFile);
        Assert.Equal("Soup at six.", next.Lord("Corunne").Notice);
    }

    [Fact]
    public void A_link_to_the_file_is_followed()
    {
        if (OperatingSystem.IsWindows())
            return; // few users are allowed to create links there
        var link = Path.Combine(Directory.CreateDirectory(Path.Combine(folder, "elsewhere")).FullName, "realm.db");
        // The target needn't exist yet, as the first run creates it through the link.
        File.CreateSymbolicLink(link, StateFile);
        for (var run = 0; run < 2; run++)
        {
            using var realm = new TestRealm(stateFile: link);
            // Both paths lead to the same file, so a second realm must be refused even though the
            // paths differ.
            Assert.Throws<StateInUseException>(() => new TestRealm(stateFile: StateFile));
            Assert.Equal(run == 0 ? "" : "Soup at six.", realm.Lord("Corunne").Notice);
            realm.Realm.Do(world => world.FindPlayer("Corunne")!.Notice = "Soup at six.");
        }
        // Copies and other files have to lie beside the real file, so the folder of the link
        // contains nothing but the link.
        Assert.Equal([link], Directory.GetFiles(Path.GetDirectoryName(link)!));
        Assert.Contains("Soup at six.", Kept, StringComparison.Ordinal);
    }

    /// <summary>An old realm that was killed also leaves a second file with a part of its database. New values are calculated for its players.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_file_of_an_older_program_is_taken_over(bool isDatabase)
    {
        const long buff = 40143;
        using (var realm = new TestRealm(stateFile: StateFile))
        {
            realm.Realm.Do(world =>
            {
                var lord = world.FindPlayer("Corunne")!;
                Buffs.Begin(world, lord, buff);
                // The bonuses and the accumulated justice are emptied so that the file lacks what
                // the realm has to calculate: the bonus from the table, and 70 from the justice.
                lord.Bonuses.Clear();
                (lord.Notice, lord[ENUMLIST._FIN_PC_JUSTICE], lord[ENUMLIST._FIN_PC_ACCUMULATE_JUSTICE]) = ("Soup at six.", 70, 0);
            });
        }
        // The version is put in front of the row's other values. [1..] drops the old opening
        // brace, so {"LastId":5} becomes {"Version":1,"LastId":5}.
        var rows = Rows.Select(row => row.Kind == "realm" ? row with { Text = "{\"Version\":1," + row.Text![1..] } : row).ToList();
        if (isDatabase)
            WriteDatabase(rows);
        else
        {
            // The older text file has one line for each row and ends with "=" and the SHA-256 of
            // all lines before it, in hexadecimal digits.
            var text = string.Concat(rows.Select(row => $"{row.Kind} {row.Number} {row.Text}\n"));
            File.WriteAllText(StateFile, $"{text}={Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text)))}\n");
        }
        // Taking the file over is reported once. The second run must find the same values in the
        // new file and have nothing to report.
        for (var run = 0; run < 2; run++)
        {
            using var realm = new TestRealm(stateFile: StateFile);
            Assert.Equal(1 - run, realm.Reports.Count);
            var lord = realm.Lord("Corunne");
            Assert.Equal(("Soup at six.", 70), (lord.Notice, lord[ENUMLIST._FIN_PC_ACCUMULATE_JUSTICE]));
            realm.Realm.Do(world => Assert.Equal(Buffs.BonusOf(world, buff), lord.Bonuses[buff]));
        }
        Assert.Empty(Directory.GetFiles(folder, "realm.db-*"));
    }

    void WriteDatabase(List<Written> rows)
    {
        // The database is made under another name and then copied, so that StateFile gets the
        // state of a program that never closed it.
        var made = Path.Combine(folder, "made.db");
        using var old = new Microsoft.Data.Sqlite.SqliteConnection($"Data Source={made};Pooling=False");
        old.Open();
        using var command = old.CreateCommand();
        command.CommandText = "PRAGMA journal_mode = WAL; CREATE TABLE kept (kind TEXT NOT NULL, number INTEGER NOT NULL, text TEXT NOT NULL, PRIMARY KEY (kind, number)) WITHOUT ROWID";
        command.ExecuteNonQuery();
        command.CommandText = "INSERT INTO kept VALUES ($kind, $number, $text)";
        foreach (var row in rows)
        {
            command.Parameters.Clear();
            command.Parameters.AddWithValue("$kind", row.Kind);
            command.Parameters.AddWithValue("$number", row.Number);
            command.Parameters.AddWithValue("$text", row.Text);
            command.ExecuteNonQuery();
        }
        // The connection must still be open here. SQLite moves the content of the -wal file into
        // the database and deletes that file when the last connection closes, and then there would
        // be no second file to copy.
        File.Copy(made, StateFile, overwrite: true);
        File.Copy(made + "-wal", StateFile + "-wal");
    }

    [Fact]
    public void A_new_realm_leaves_the_copy_of_the_old_one_alone()
    {
        using (var realm = new TestRealm(stateFile: StateFile))
            realm.Realm.Do(world => world.FindPlayer("Corunne")!.Notice = "Soup at six.");
        // This later run makes the copy that contains the notice.
        using (new TestRealm(stateFile: StateFile, now: new DateTimeOffset(2031, 5, 6, 0, 0, 0, TimeSpan.Zero)))
        {
        }
        File.Delete(StateFile);
        using (var realm = new TestRealm(stateFile: StateFile))
            Assert.Contains(realm.Reports, report => report.Contains("begins anew", StringComparison.Ordinal));
        // The new realm has a copy of its own, so the old one must have been renamed and not
        // overwritten.
        using var old = new TestRealm(stateFile: StateFile + ".copy.old-1");
        Assert.Equal("Soup at six.", old.Lord("Corunne").Notice);
    }

    [Fact]
    public void An_account_whose_lord_was_taken_out_by_hand_gets_a_new_one()
    {
        using (new TestRealm(stateFile: StateFile))
        {
        }
        // This takes out the lord but not his account, so Arden can still log in and is asked for
        // a new character's name.
        Change(rows => rows.Where(row => row.Text!.Contains("\"Name\":\"Arden\"")).Select(row => row with { Text = null }));
        using var realm = new TestRealm(stateFile: StateFile);
        Assert.Equal(PacketCommandID.PCCOMMAND_GC_INSERT_NEWCHARRACTER_NAME, realm.Arrive(realm.Login("arden")).Heard[^1].Command);
    }

    /// <summary>
    /// Sets Corunne's notice and finishes the archive in the same step, so that the notice is in
    /// the file when this returns and the test can damage or copy it.
    /// </summary>
    static void Say(TestRealm realm, string notice) => realm.Realm.Do(world =>
    {
        world.FindPlayer("Corunne")!.Notice = notice;
        world.Archive!.Finish();
    });

    /// <summary>Changes one bit near the first occurrence of a text.</summary>
    void Turn(string text)
    {
        var bytes = File.ReadAllBytes(StateFile);
        // The eighth byte after the start of the text is changed: the A of "Name":"Arden" (0x41)
        // becomes @ (0x40). The text must occur in the file, as IndexOf returns -1 otherwise and
        // an unrelated byte would be turned.
        bytes[bytes.AsSpan().IndexOf(Encoding.UTF8.GetBytes(text)) + 8] ^= 1;
        File.WriteAllBytes(StateFile, bytes);
    }

    /// <summary>Appends rows as a realm does.</summary>
    void Change(Func<IEnumerable<Written>, IEnumerable<Written>> step)
    {
        var file = RowFile.Read(StateFile);
        // The new rows are collected in a list first, so the file's rows aren't read while the
        // step is being appended.
        file.Append([.. step(file.Rows)]);
    }

    [Fact]
    public void Players_hear_before_they_come_in_that_nothing_will_last()
    {
        Directory.CreateDirectory(StateFile); // a folder with this name can't be written as a file
        using var realm = new TestRealm(stateFile: StateFile);
        Assert.Equal("SYS_Realm_NotSaved", realm.Login("arden").Last(404).Ascii);

        var arden = realm.Enter("arden");
        // The obstacle is gone, so the next attempt to save can succeed, and the player who is
        // there has to be told.
        Directory.Delete(StateFile);
        arden.Ask(93, 1, 1);
        realm.Realm.Do(world => world.Archive!.Finish());
        realm.Settle();
        Assert.Equal("SYS_Realm_SavedAgain", arden.Last(404).Ascii);
        realm.Realm.Dispose();
        // The file has to contain the whole state, including what happened while nothing could be
        // saved.
        Assert.Contains("Arden", Kept);
    }
}
