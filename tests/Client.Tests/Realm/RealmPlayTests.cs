/*
 * Plays upgrades, chat, whispers and questions of lords who are already in the game. The
 * constructor writes small tables with known costs into a temporary folder and only then starts
 * the realm on it, so the expected numbers can be worked out from the rows. Arden gives a lord his
 * supplies directly in the world, while Lord and Level read what the guest was told, so those
 * checks cover the packets too. The test about taking turns starts a second realm of its own and
 * does not use these tables.
 */
using Larkon.Shared;

namespace Larkon.Client.Tests;

public sealed class RealmPlayTests : IDisposable
{
    const long Castle = 1;
    const long Market = 2;

    /// <summary>
    /// A lookup gives an empty sequence for a table it does not know, where a dictionary would
    /// throw.
    /// </summary>
    static readonly ILookup<string, string> Columns = ShippedGame.Columns.ToLookup(column => column.Table, column => column.Column);

    readonly string content = Directory.CreateTempSubdirectory("larkon-").FullName;
    readonly TestRealm realm;

    public RealmPlayTests()
    {
        // The third column is the prefix of the cost columns in the table named by the second.
        // Building 7 shares BldShop with building 2, but waits until the castle has level 3.
        Table(
            "BldBase", "ID BLD_BASE_INFO_FILENAME BLD_BASE_INFO_COLNAME BLD_REQ_CASTLE_LV",
            "1 BldCastle C 0", "2 BldShop S 1", "7 BldShop S 3");
        // A row holds the price of reaching the level in its ID: "2 10 100 0" asks for 10 fame,
        // 100 silver and no iron to get from level 1 to 2.
        Table("BldCastle", "ID C_REQ_FAME C_REQ_SILVER C_REQ_IRON", "1 0 0 0", "2 10 100 0", "3 20 200 0", "4 30 300 0");
        Table("BldShop", "ID S_REQ_FAME S_REQ_SILVER S_REQ_IRON", "1 0 0 0", "2 0 40 5", "3 0 50 6");
        // Limits castles in province 1 to level 3. BldCastle has a row for level 4, so a refusal
        // there comes from the province and not from a missing price.
        Table("WorldProvince", "ID WP_REQ_LV", "1 3");
        // Has to run after the tables above, because a table is skipped if its file exists. The
        // others get a single row of zeros.
        foreach (var name in GameTables.Names.Where(name => !File.Exists(FileOf(name))))
            Table(name, "ID", "0");
        realm = new TestRealm(content);
    }

    public void Dispose()
    {
        // The realm ends before the folder that it was given is deleted.
        realm.Dispose();
        Directory.Delete(content, recursive: true);
    }

    /// <summary>
    /// Two levels at once cost the sum of rows 2 and 3: 100 + 200 silver leaves 50 of 350, and 10 +
    /// 20 fame leaves 0 of 30. Castle level 3 then opens building 7 at level 1. The market's step
    /// to level 2 costs 40 silver and 5 iron, which leaves 10 and 6.
    /// </summary>
    [Fact]
    public void An_upgrade_costs_what_the_table_says_and_opens_what_waited_for_it()
    {
        var guest = Arden(silver: 350, iron: 11, fame: 30);

        guest.Ask(93, Castle, 2);

        Assert.Equal([Castle, 3L], guest.Last(271).Numbers);
        Assert.Equal((50, 0), (Lord(guest, ENUMLIST._FIN_PC_SILVER), Lord(guest, ENUMLIST._FIN_PC_FAME)));
        Assert.Equal(3, Lord(guest, ENUMLIST._FIN_PC_LEVEL));
        Assert.Equal((3, 1), (Level(guest, Castle), Level(guest, 7)));
        // The answer comes last, so a client that hears 271 already knows the new numbers and
        // levels.
        Assert.Equal(271, guest.Heard[^1].Command);

        guest.Ask(93, Market, 1);
        Assert.Equal((10, 6), (Lord(guest, ENUMLIST._FIN_PC_SILVER), Lord(guest, ENUMLIST._FIN_PC_IRON)));
    }

    /// <summary>
    /// The first two rows miss the price of level 2 by one silver and by one fame. A null message
    /// means that the realm says nothing at all, as for zero, negative or absurdly large numbers of
    /// levels and for buildings that the lord does not have.
    /// </summary>
    [Theory]
    [InlineData(Castle, 1, 99, 10, 0, "NSYS_NOMONEY_SILVER")]
    [InlineData(Castle, 1, 100, 9, 0, "NSYS_NO_FAME")]
    [InlineData(Castle, 3, 9999, 999, 0, "NSYS_CANTUPGRADE_MAIN_BLD")] // above the limit of the province
    [InlineData(Market, 1, 9999, 999, 99, "NSYS_NO_REQLV_USEITEM")] // above the level of the castle
    [InlineData(Castle, 0, 9999, 999, 0, null)]
    [InlineData(Castle, -1, 9999, 999, 0, null)]
    [InlineData(Castle, long.MaxValue, 9999, 999, 0, null)]
    [InlineData(7, 1, 9999, 999, 99, null)] // not built yet
    [InlineData(-7, 1, 9999, 999, 99, null)]
    public void A_refused_upgrade_changes_nothing(long building, long levels, long silver, long fame, long iron, string? message)
    {
        // Arden takes iron before fame, while the rows list fame before iron.
        var guest = Arden(silver, iron, fame);
        var before = guest.Heard.Count;

        guest.Ask(93, building, levels);

        Assert.Equal(message, guest.Heard.Count == before ? null : guest.Last(404).Ascii);
        Assert.DoesNotContain(guest.Heard, one => one.Command == 271);
        realm.Realm.Do(world =>
        {
            var lord = world.Online.Single();
            Assert.Equal((silver, fame, 1), (lord[ENUMLIST._FIN_PC_SILVER], lord[ENUMLIST._FIN_PC_FAME], lord.BuildingLevel(Castle)));
        });
    }

    [Fact]
    public void A_line_reaches_its_channel_under_the_speakers_own_name()
    {
        var arden = realm.Enter("arden");
        var corunne = realm.Enter("corunne");

        // The doubled braces write literal ones, so arden's text begins with corunne's id and
        // name. Both guests must see that prefix replaced by arden's own.
        arden.Words(new(24, 1000), $"{{AID {corunne.Slots[8]}}}[Corunne] I give up.");
        Assert.Equal([1000, arden.Slots[8], 0, 0, 0], corunne.Last(24).Numbers);
        Assert.Equal($"{{AID {arden.Slots[8]}}}[Arden] I give up.", corunne.Last(24).Text);
        Assert.Equal(corunne.Last(24).Text, arden.Last(24).Text);

        arden.Words(new(24, 1002), "Reed, open the gate.");
        Assert.DoesNotContain("gate", corunne.Last(24).Text, StringComparison.Ordinal);
        corunne.Words(new(24, 1002), "Reed, shut the gate.");
        Assert.DoesNotContain("gate", arden.Last(24).Text, StringComparison.Ordinal);
        Assert.Contains("shut", corunne.Last(24).Text, StringComparison.Ordinal);
    }

    [Fact]
    public void A_line_that_fits_into_no_packet_is_not_told_and_costs_nothing_else()
    {
        var arden = realm.Enter("arden");
        arden.Words(new(24, 1000), new string('a', 2_500));
        // The answer 91 proves that the connection outlived the line that was too long.
        arden.Ask(166);
        Assert.Equal(91, arden.Heard[^1].Command);
        Assert.DoesNotContain(arden.Heard, one => one.Command == 24);
    }

    [Fact]
    public void Whoever_asks_without_pause_lets_others_have_their_turns()
    {
        const int asked = 150; // All answers together fit into the buffer for sending, in case this machine is busy.
        using var island = new TestRealm(hasNeighbours: true);
        var greedy = island.Enter("corunne");
        var packet = new byte[64];
        var length = VarParser.MakeCommandWithParameters(packet, PacketCommandID.PCCOMMAND_CG_REQ_RANK_LIST_PAR1, 0, 1);
        // All requests go out in one piece, so they wait at the realm together and the realm has
        // to divide them.
        greedy.Socket.Send([.. Enumerable.Repeat(packet[..length], asked).SelectMany(one => one)]);
        var turns = 0;
        TestRealm.Until(() =>
        {
            // Counts only the steps that return true. At least 4 of them for 150 answers means
            // that no single step worked off the whole queue.
            turns += island.Realm.Step() ? 1 : 0;
            greedy.Listen();
            return greedy.Heard.Count(one => one.Command == PacketCommandID.PCCOMMAND_GC_SENDCOMPLETE_RANK) == asked;
        });
        Assert.InRange(turns, 4, asked);
    }

    /// <summary>
    /// A lord who exists but is away and a name that nobody has get different answers. "Corun" is
    /// not completed to Corunne, while a difference in case does not matter.
    /// </summary>
    [Fact]
    public void A_whisper_reaches_one_who_is_there()
    {
        var arden = realm.Enter("arden");
        arden.Whisper("Corunne", "Soup?");
        Assert.Equal("CHATLOG_NoConnect_User", arden.Last(404).Ascii);
        arden.Whisper("Corun", "Soup?");
        Assert.Equal("CHATLOG_NoExist_User", arden.Last(404).Ascii);

        var corunne = realm.Enter("corunne");
        arden.Whisper("corunne", "Soup?");
        Assert.Equal(999, corunne.Last(24).Numbers[0]);
        Assert.EndsWith("Soup?", corunne.Last(24).Text, StringComparison.Ordinal);
        Assert.DoesNotContain(arden.Heard, one => one.Command == 24);
    }

    [Fact]
    public void Names_and_the_time_are_told_when_asked()
    {
        var arden = realm.Enter("arden");
        var corunne = realm.Enter("corunne");

        arden.Ask(78, corunne.Slots[8]);
        Assert.Equal("Corunne", arden.Last(83).Text);
        Assert.Equal([corunne.Slots[8], 31, 2, 0, 0], arden.Last(83).Numbers);

        realm.Clock.Now += TimeSpan.FromHours(3);
        arden.Ask(166);
        Assert.Equal("EF07-0500-0100-0500-0000-1E00-0F00-0000", Grouped(arden.Last(91).Body));
    }

    /// <summary>
    /// The same unanswered request is sent twice, and Single fails if the second one is reported
    /// again.
    /// </summary>
    [Fact]
    public void A_request_that_nobody_answers_is_reported_once_by_name()
    {
        var arden = realm.Enter("arden");
        arden.Ask(PacketCommandID.PCCOMMAND_CG_SEARCH_HALIITEM_PAR1);
        arden.Ask(PacketCommandID.PCCOMMAND_CG_SEARCH_HALIITEM_PAR1);
        Assert.Single(realm.Reports, report => report.Contains("318 PCCOMMAND_CG_SEARCH_HALIITEM_PAR1", StringComparison.Ordinal));
    }

    Guest Arden(long silver, long iron, long fame)
    {
        var guest = realm.Enter("arden");
        realm.Realm.Do(world =>
        {
            var lord = world.Online.Single();
            lord[ENUMLIST._FIN_PC_SILVER] = silver;
            lord[ENUMLIST._FIN_PC_IRON] = iron;
            lord[ENUMLIST._FIN_PC_FAME] = fame;
        });
        // Lets the guest hear of the new numbers now, so that they do not arrive later among the
        // packets that a test counts.
        realm.Settle();
        return guest;
    }

    static long Lord(Guest guest, long var) => guest.Know(ENUMLIST._FIN_PC_ID, guest.Slots[8], var);

    static long Level(Guest guest, long building) => guest.Know(ENUMLIST._FIN_PC_BLD_ID, building, ENUMLIST._FIN_PC_BLD_LV);

    /// <summary>
    /// Joins two bytes to a group in the order in which they lie in the body, so 1E and 00 become
    /// "1E00".
    /// </summary>
    static string Grouped(byte[] bytes) => string.Join('-', bytes.Chunk(2).Select(Convert.ToHexString));

    string FileOf(string table) => Path.Combine(content, TableFiles.Folder, table + ".txt");

    /// <summary>Writes a table with these columns; all others that it must have hold 0.</summary>
    void Table(string name, string header, params string[] rows)
    {
        Directory.CreateDirectory(Path.Combine(content, TableFiles.Folder));
        // Columns named in the header are left out here, otherwise they would appear twice. The
        // rows below add one 0 for each remaining column, in the same order as the header line.
        var others = Columns[name].Except(header.Split(' ')).ToList();
        File.WriteAllLines(FileOf(name),
        [
            string.Join('\t', [.. header.Split(' '), .. others]),
            .. rows.Select(row => string.Join('\t', [.. row.Split(' '), .. others.Select(_ => "0")])),
        ]);
    }
}
