/*
 * Damages or rewrites content files and checks that the realm either reads them correctly or
 * refuses to open and names the fault. Copy and Write build a content folder inside the test's own
 * folder, so the real content stays as it is. The tests then read it through a whole TestRealm, or
 * directly through RealmTables, TableFiles, Notices or PatchFiles. The last test needs no damaged
 * file: there a feature fails while a player enters.
 */
using System.Text;
using System.Text.Json;
using System.Text.RegularExpressions;
using Larkon.Realm;
using Larkon.Shared;

namespace Larkon.Client.Tests;

/// <summary>Faults in the content, which the owner of a realm can edit.</summary>
public sealed class RealmTablesTests : KeptRealm
{
    string Content => Path.Combine(folder, "content");

    [Fact]
    public void A_realm_does_not_open_with_a_part_of_its_tables()
    {
        Copy(TableFiles.Folder);
        Copy("Realm");
        // Length says what is left of the file: -1 removes it, 0 leaves it empty, and a larger
        // number keeps that many bytes from its beginning, as after a copy that broke off.
        foreach (var (file, length, fault) in ((string, int, string)[])
            [("TxtData_Normal/Commander.txt", -1, "table Commander is missing in"), ("TxtData_Normal/Item.txt", 20_000, "table Item in"), ("TxtData_Normal/Quest.txt", 0, "table Quest in"), ("Realm/Lords.txt", 3_000, "Lords.txt")])
        {
            var path = Path.Combine(Content, file);
            var whole = File.ReadAllBytes(path);
            File.Delete(path);
            if (length >= 0)
                File.WriteAllBytes(path, whole[..length]);
            var refusal = Assert.Throws<InvalidDataException>(() => new TestRealm(Content, StateFile, hasNeighbours: true)).Message;
            Assert.Contains(fault, refusal, StringComparison.Ordinal);
            Assert.Contains(Path.GetDirectoryName(path)!, refusal, StringComparison.Ordinal);
            // The refusal has to come before a state is written. Otherwise a realm founded on half
            // its tables would be waiting in the file for the next start.
            Assert.False(File.Exists(StateFile));
            // Puts the file back, so that the next round has one fault alone and the realm below
            // finds its tables whole.
            File.WriteAllBytes(path, whole);
        }
        // No assertion is needed: the constructor would throw. It shows that the refusals came
        // from the faults and not from the copied folder.
        using var realm = new TestRealm(Content, StateFile, hasNeighbours: true);
    }

    /// <summary>Whatever a spreadsheet or an editor does to the castle's prices, none of them becomes 0.</summary>
    [Theory]
    [InlineData(@"(?<=\t\d+)(?=(\d{3})+\t)", ",", "begins with 2: '2,100' in the column BLD_CAST_REQ_SILVER")] // most prices in groups of three
    [InlineData(@"\t980000\t", "\t980,000\t", "begins with 32: '980,000' in")]
    [InlineData(@"\t980000\t", "\t9.8E+05\t", "begins with 32: '9.8E+05' in")]
    [InlineData(@"\t980000\t", "\t980000,0\t", "begins with 32: '980000,0' in")]
    [InlineData(@"\t980000\t", "\t-\t", "begins with 32: '-' in")]
    [InlineData(@"\t980000\t", "\t\t", "begins with 32: 6 cells in place of 7")]
    [InlineData(@"\n32\t", "\n32 \t", "begins with 32 : '32 ' in the column BLD_CAST_ID")]
    [InlineData(@"\n32\t", "\n31\t", "begins with 31: the key is taken")]
    [InlineData("BLD_CAST_REQ_SILVER", "", "the column BLD_CAST_REQ_SILVER is missing")]
    [InlineData(@"\t", ";", "the column BLD_CAST_ID is missing, or there are no tabs")]
    public void A_realm_names_the_slip_in_a_table_and_does_not_open(string what, string instead, string fault)
    {
        Copy(TableFiles.Folder);
        var path = Path.Combine(Content, TableFiles.Folder, "BldCastle.txt");
        // Each pattern imitates one slip. The first matches the empty places before groups of
        // three digits, so 2100 becomes 2,100. Others spoil the price 980000 in row 32, give that
        // row a space after its key or the key 31, which is taken, drop a column's name, or turn
        // the tabs into semicolons.
        File.WriteAllText(path, Regex.Replace(File.ReadAllText(path), what, instead));
        // Reads the tables without opening a realm, since the fault has to be found while reading.
        var refusal = Assert.Throws<InvalidDataException>(() => RealmTables.Read(new RealmOptions { Content = Content })).Message;
        Assert.Contains($"The table BldCastle in {path} is damaged", refusal, StringComparison.Ordinal);
        Assert.Contains(fault, refusal, StringComparison.Ordinal);
    }

    [Fact]
    public void Tables_are_read_alike_whatever_program_has_saved_them()
    {
        // Matches the cells that follow a tab, thus all but the first of a line. They get quotes
        // as a spreadsheet would set them, with inner quotes doubled.
        var (latin, quoted) = (Encoding.Latin1, new Regex("(?<=\t)[^\t\n]+"));
        // Each file has its own encoding and line end. WriteAllText puts a byte order mark before
        // the Unicode ones but not before Latin-1, which has to be recognised without it. The last
        // one also has empty cells at the end of its lines.
        foreach (var (file, encoding, end) in ((string, Encoding, string)[])
            [("BldCastle", Encoding.Unicode, "\r\n"), ("String", Encoding.UTF8, "\r"), ("String.mail", Encoding.BigEndianUnicode, "\n"), ("String.hud", latin, "\t\t\r\n")])
        {
            // Creates the folder, which File.WriteAllText below doesn't do.
            Write(Path.Combine(TableFiles.Folder, file + ".txt"), "");
            // The key is the length of the file's name: 6, 10 and 11 for the three String files
            // and 9 for BldCastle. The keys differ, so the String files can be joined in one
            // table. The comma, the quotes and the space at the end must survive the reading.
            var text = $"STR_ID\tSTR_KR\n{file.Length}\tCafé, \"{file}\" \n";
            text = quoted.Replace(text, cell => $"\"{cell.Value.Replace("\"", "\"\"", StringComparison.Ordinal)}\"");
            File.WriteAllText(Path.Combine(Content, TableFiles.Folder, file + ".txt"), text.Replace("\n", end, StringComparison.Ordinal), encoding);
        }
        var files = TableFiles.Of(ServerMode.NORMAL, Content);
        var words = new CSVStream("String", files.Text("String")!, fault => Assert.Fail(fault));
        Assert.Equal(["Café, \"String\" ", "Café, \"String.hud\" ", "Café, \"String.mail\" "], words.Rows.Select(row => row.Text("STR_KR")));
        Assert.Equal("Café, \"BldCastle\" ", new CSVStream("BldCastle", files.Text("BldCastle")!).GetStringData(9, "STR_KR"));
    }

    [Fact]
    public void Notices_may_come_from_an_old_editor()
    {
        var file = Path.Combine(Content, "Realm", "Notices.txt");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        // 0xE9 and 0x96 stand alone here and are not valid UTF-8. In Windows-1252 they are é and
        // the dash, while Latin-1 would make 0x96 a control character.
        File.WriteAllBytes(file, [.. "Caf"u8, 0xE9, .. " closed "u8, 0x96, .. " sorry"u8]);
        using var notices = JsonDocument.Parse(new Notices(Content).All());
        Assert.Equal("Café closed – sorry", notices.RootElement.GetProperty("notices")[0].GetProperty("notice_01").GetString());
    }

    /// <summary>
    /// String.mail exists for both modes, and the combat one has to win. String and Sun exist only
    /// in the normal folder and must still reach the players.
    /// </summary>
    [Fact]
    public void A_file_of_a_mode_replaces_only_the_one_of_its_name_and_players_get_the_others_too()
    {
        Write("TxtData_Normal/String.txt", "STR_ID\tSTR_KR\n1\tSoup\n");
        Write("TxtData_Normal/String.mail.txt", "STR_ID\tSTR_KR\n2\tBread\n");
        Write("TxtData_Normal/Sun.txt", "SUN_TYPE\n1\n");
        Write("TxtData_Combat/String.mail.txt", "STR_ID\tSTR_KR\n2\tCheese\n");

        var tables = new GameTables();
        tables.Load(TableFiles.Of(ServerMode.COMBAT_JP, Content).Text);
        var files = new PatchFiles(new RealmOptions { Content = Content, Mode = ServerMode.COMBAT_JP }, tables);
        var texts = TextBundle.Read("Combat", files.Find("TextBundle_Combat_30304.vantor3d"))!;

        var words = new CSVStream("String", texts["String"]);
        // Two rows in all: Cheese has taken the place of Bread under key 2 and was not added as a
        // further row.
        Assert.Equal(("Soup", "Cheese", 2), (words.GetStringData(1, "STR_KR"), words.GetStringData(2, "STR_KR"), words.RowCount));
        Assert.Contains("SUN_TYPE", texts["Sun"], StringComparison.Ordinal);
    }

    [Fact]
    public void One_feature_that_fails_locks_nobody_out()
    {
        using var realm = new TestRealm();
        // The handler throws while Arden enters. Enter has to succeed all the same, and the
        // failure ends up as the one report.
        realm.Realm.Do(world => world.Entering += _ => throw new InvalidOperationException("Soup."));
        realm.Enter("arden");
        Assert.Contains("Soup.", Assert.Single(realm.Reports), StringComparison.Ordinal);
    }

    /// <summary>
    /// Takes the files directly in the folder, without subfolders, and saves them as UTF-8 whatever
    /// they were before.
    /// </summary>
    void Copy(string name)
    {
        foreach (var file in Directory.EnumerateFiles(Path.Combine(TestRealm.Content, name)))
            Write(Path.Combine(name, Path.GetFileName(file)), File.ReadAllText(file));
    }

    void Write(string name, string text)
    {
        var file = Path.Combine(Content, name);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }
}
