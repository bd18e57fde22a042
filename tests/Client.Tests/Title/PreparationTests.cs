/*
 * Runs a started client against a small patch server on the loopback address, which answers from
 * the table of functions in files. A test replaces an entry to make a download slow, counted, cut
 * or absent, then waits for the login window or for the message that comes instead of it. The
 * constructor starts the server before the game, since the game needs its port. Two tests leave
 * the network aside: one fails the opening of the realm, the other hands archives straight to
 * TextBundle.Read.
 */
using System.IO.Compression;
using System.Net;
using System.Text;
using Larkon.Realm;
using Larkon.Shared;

namespace Larkon.Client.Tests;

/// <summary>The files that the client downloads before the login: complete, missing, cut off, late, or with the message that the game is closed.</summary>
public sealed class PreparationTests : IDisposable
{
    /// <summary>
    /// Functions rather than bytes, since they are called anew at each request: a test can change
    /// an entry while the client is running. A null result, or a name without an entry, gives the
    /// server null as the content.
    /// </summary>
    readonly Dictionary<string, Func<byte[]?>> files = new()
    {
        ["AppVersion.txt"] = () => Version(),
        ["TextBundle_Normal"] = () => Bundle("String", "STR_ID\tSTR_STRING_KR\n3900017\tFresh from the server\n"),
    };

    readonly PatchServer server;
    readonly TestGame game;

    public PreparationTests()
    {
        // Port 0 lets the system choose a free port, so server.Port is read only after Start.
        server = new PatchServer(new IPEndPoint(IPAddress.Loopback, 0), TestRealm.Patience, path => files.GetValueOrDefault(NameOf(path))?.Invoke());
        server.Start();
        game = TestGame.Started(patchPort: server.Port);
    }

    public void Dispose()
    {
        game.Dispose();
        server.Dispose();
    }

    /// <summary>
    /// Keeps the first two parts of a bundle's name, so that "TextBundle_Normal_7" finds the entry
    /// "TextBundle_Normal" whatever follows. Other names stay whole.
    /// </summary>
    static string NameOf(string path) => Path.GetFileName(path) is var name && name.StartsWith("TextBundle") ? string.Join('_', name.Split('_')[..2]) : name;

    /// <summary>
    /// In this raw string single braces are part of the JSON and doubled ones insert a value. The
    /// AppUrl is deliberately no web address; the last test depends on that.
    /// </summary>
    static byte[] Version(int oldest = 0, int state = 1) => Encoding.UTF8.GetBytes(
        $$"""{"AppVersion":{{oldest}},"SubWinClientVersion":0,"TextDataBundleVersion":7,"ServerState":{{state}},"ShowMsg":false,"NoticeMsg":"","AppUrl":"file:///etc/passwd"}""");

    static byte[] Bundle(string table, string text)
    {
        using var packed = new MemoryStream();
        // The archive writes its directory when it is disposed, so this block has to end before
        // ToArray. The writer, declared last, is closed first.
        using (var zip = new ZipArchive(packed, ZipArchiveMode.Create))
        using (var writer = new StreamWriter(zip.CreateEntry(table).Open()))
            writer.Write(text);
        return packed.ToArray();
    }

    [Theory]
    [InlineData(0)]
    [InlineData(300)] // a slow connection
    public void Downloaded_tables_replace_the_shipped_ones_of_their_rules(int milliseconds)
    {
        // Walks over a copy because the loop replaces the entries. Each new function calls the old
        // one it captured in read, not itself.
        foreach (var (name, read) in files.ToList())
        {
            files[name] = () =>
            {
                Thread.Sleep(milliseconds);
                return read();
            };
        }
        game.Until(() => game.Sees("5152_BTN_Select"), 30);
        Assert.Equal(ServerMode.NORMAL, Assert.Single(CSVDataParser.Instance.DicTextDataList).Key);
        CSVDataParser.Instance.ResetCSVData();
        Assert.Equal("Fresh from the server", StringManager.Instance.GetString_KR(3900017));
    }

    [Fact]
    public void What_was_fetched_is_kept_until_it_is_old_or_broken()
    {
        var fetched = 0;
        var bundle = files["TextBundle_Normal"];
        files["TextBundle_Normal"] = () =>
        {
            fetched++;
            return bundle();
        };
        var folder = Directory.CreateTempSubdirectory("larkon").FullName;
        game.Game.Singletons.Set(new BundleCache { Folder = folder });
        ToTitle();
        ToTitle();
        // The login window has been reached three times by now, once at the start and once in each
        // ToTitle after its return, for a single download.
        Assert.Equal(1, fetched);

        File.WriteAllText(Assert.Single(Directory.GetFiles(folder)), "no table");
        ToTitle();
        Assert.Equal(2, fetched);

        // Another server with the same version number has its own tables.
        GlobalConfig.Instance.Settings = GlobalConfig.Instance.Settings.WithPatchRoot($"http://localhost:{server.Port}/");
        ToTitle();
        Assert.Equal(3, fetched);
        // Still one file after the third download: the tables of the other server do not pile up
        // beside the earlier ones.
        Assert.Single(Directory.GetFiles(folder));
        Directory.Delete(folder, recursive: true);

        void ToTitle()
        {
            game.Until(() => game.Sees("5152_BTN_Select"), 30);
            SceneRoads.ReturnToTitle();
            // Without this wait the next one could be satisfied by the login window that is about
            // to go.
            game.Until(() => !game.Sees("5152_BTN_Select"));
            game.Until(() => game.Sees("5152_BTN_Select"), 30);
        }
    }

    [Theory]
    [InlineData("")]
    [InlineData("{\"AppVersion\":1")]
    [InlineData("[]")]
    public void A_version_file_that_makes_no_sense_is_asked_for_again(string content)
    {
        var whole = files["AppVersion.txt"];
        files["AppVersion.txt"] = () => content.Length == 0 ? null : Encoding.UTF8.GetBytes(content);
        game.Until(() => game.Sees("140_BTN_Confirm") || game.Sees("141_BTN_Confirm"), 30);
        // The good file is back before the message is answered, because the answer sets off the
        // next request. The empty case above stands for no content at all, the other two for cut
        // JSON and for a list in place of an object.
        files["AppVersion.txt"] = whole;
        game.Answer(game.Sees("140_BTN_Confirm") ? "140_BTN_Confirm" : "141_BTN_Confirm");
        game.Until(() => game.Sees("5152_BTN_Select"), 30);
    }

    [Fact]
    public void When_the_realm_in_the_game_cannot_open_the_title_says_why()
    {
        const string why = "The table Soup is missing.";
        GlobalConfig.Instance.ServerOpening = Task.FromException(new InvalidDataException(why));
        game.Until(() => game.Game.Scene.All<Engine.Caption>().Any(caption => caption.Text == why));
    }

    [Fact]
    public void Cut_tables_cost_only_themselves()
    {
        // The end record of a zip without a comment takes 22 bytes, so cutting 30 removes it and
        // the end of the directory. The game goes on to the login without downloaded tables.
        files["TextBundle_Normal"] = () => Bundle("String", "STR_ID\tSTR_STRING_KR\n3900017\tCut\n")[..^30];
        game.Until(() => game.Sees("5152_BTN_Select"), 30);
        Assert.Empty(CSVDataParser.Instance.DicTextDataList);
    }

    [Fact]
    public void Tables_that_together_would_fill_the_memory_are_not_unpacked()
    {
        using var packed = new MemoryStream();
        using (var zip = new ZipArchive(packed, ZipArchiveMode.Create))
        {
            // Five tables of 15 MiB make 75 MiB unpacked, but zeros pack so well that the archive
            // itself stays small. Its packed length says nothing about the memory it needs.
            for (var table = 0; table < 5; table++)
            {
                using var text = zip.CreateEntry($"{table}", CompressionLevel.Fastest).Open();
                text.Write(new byte[15 << 20]);
            }
        }
        Assert.Null(TextBundle.Read("Normal", packed.ToArray()));

        // Two entries, each with the highest length.
        var entry = Convert.FromHexString("504B01022D002D0000000000000000000000000000000000FFFFFFFF01000C0000000000000000000000000000006101000800FFFFFFFFFFFFFF7F");
        Assert.Null(TextBundle.Read("Normal", [.. entry, .. entry, .. Convert.FromHexString("504B0506000000000200020076000000000000000000")]));
    }

    [Fact]
    public void An_old_program_is_told_and_opens_nothing_but_web_addresses()
    {
        // An oldest allowed version of 99999 lies above the program's own, so window 165 comes up
        // and the login stays away even after the answer.
        files["AppVersion.txt"] = () => Version(oldest: 99999);
        game.Answer("165_BTN_Confirm");
        Assert.Empty(game.Host.Opened);
        Assert.False(game.Sees("5152_BTN_Select"));
    }
}
