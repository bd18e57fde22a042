using System.Text.Json;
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
            Assert.False(File.Exists(StateFile));
            File.WriteAllBytes(path, whole);
        }
        using var realm = new TestRealm(Content, StateFile, hasNeighbours: true);
    }

    [Fact]
    public void A_realm_names_the_cell_that_should_be_a_number_and_does_not_open()
    {
        Copy(TableFiles.Folder);
        var path = Path.Combine(Content, TableFiles.Folder, "BldCastle.txt");
        File.WriteAllText(path, File.ReadAllText(path).Replace("\t980000\t", "\t980,000\t", StringComparison.Ordinal));
        var refusal = Assert.Throws<InvalidDataException>(() => new TestRealm(Content, StateFile)).Message;
        Assert.Contains($"{path} is damaged: row 32 has 980,000 in the column BLD_CAST_REQ_SILVER", refusal, StringComparison.Ordinal);
    }

    [Fact]
    public void Notices_may_come_from_an_old_editor()
    {
        var file = Path.Combine(Content, "Realm", "Notices.txt");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, [.. "Caf"u8, 0xE9, .. " closed "u8, 0x96, .. " sorry"u8]);
        using var notices = JsonDocument.Parse(new Notices(Content).All());
        Assert.Equal("Café closed – sorry", notices.RootElement.GetProperty("notices")[0].GetProperty("notice_01").GetString());
    }

    [Fact]
    public void A_file_of_a_mode_replaces_only_the_one_of_its_name()
    {
        Write("TxtData_Normal/String.txt", "STR_ID\tSTR_KR\n1\tSoup\n");
        Write("TxtData_Normal/String.mail.txt", "STR_ID\tSTR_KR\n2\tBread\n");
        Write("TxtData_Normal/Sun.txt", "SUN_TYPE\n1\n");
        Write("TxtData_Combat/String.mail.txt", "STR_ID\tSTR_KR\n2\tCheese\n");

        var files = TableFiles.Of(ServerMode.COMBAT, Content);

        var words = new CSVStream("String", files.Text("String")!);
        Assert.Equal(("Soup", "Cheese", 2), (words.GetStringData(1, "STR_KR"), words.GetStringData(2, "STR_KR"), words.RowCount));
        Assert.Null(files.Text("Sun"));
    }

    [Fact]
    public void One_feature_that_fails_locks_nobody_out()
    {
        using var realm = new TestRealm();
        realm.Realm.Do(world => world.Entering += _ => throw new InvalidOperationException("Soup."));
        realm.Enter("arden");
        Assert.Contains("Soup.", Assert.Single(realm.Reports), StringComparison.Ordinal);
    }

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
