/*
 * Talks to the realm's ports as strange or careless clients would: it fetches files, holds
 * connections open, floods the chat, stops reading and sends broken packets. Beside the
 * troublemaker there is often a second guest, corunne, whose packets show whether others still get
 * their answers. Each test makes its own realm or patch server, with the pace or the state it
 * needs. Where a guest would behave too well, a bare TcpClient takes its place.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Text.Json;
using CsCheck;
using Larkon.Realm;
using Larkon.Shared;

namespace Larkon.Client.Tests;

/// <summary>The open ports of the realm: files for everybody, and nothing for clients that send nonsense.</summary>
public sealed class RealmPortTests
{
    [Fact]
    public async Task Clients_find_their_files()
    {
        using var realm = new TestRealm();
        // The slash at the end matters: without it, relative names would replace "patch" instead
        // of being added behind it.
        using var web = new HttpClient { BaseAddress = new Uri($"http://127.0.0.1:{realm.Realm.PatchPort}/larkon/test/patch/") };

        using var version = JsonDocument.Parse(await web.GetStringAsync("AppVersion.txt"));
        Assert.Equal(1, version.RootElement.GetProperty("ServerState").GetInt32());
        using var notices = JsonDocument.Parse(await web.GetStringAsync("KXNotices/KXNotice.txt"));
        Assert.Equal(
            ["Boats may come in until midnight.", "-"], ((string[])["notice_02", "notice_03"]).Select(part => notices.RootElement.GetProperty("notices")[0].GetProperty(part).GetString()));
        using var help = JsonDocument.Parse(await web.GetStringAsync("KXNotices/KXHelp.txt"));
        Assert.StartsWith("Raise your castle first", help.RootElement.GetProperty("Notice").GetString(), StringComparison.Ordinal);

        // The bundle is an ordinary zip archive in spite of its ending, with one entry per table
        // that is named without an extension.
        await using var bundle = await web.GetStreamAsync("TextDataBundle_Kor_Mobile/TextBundle_Normal_30304.vantor3d");
        using var zip = new System.IO.Compression.ZipArchive(bundle);
        using var castle = new StreamReader(zip.GetEntry("BldCastle")!.Open());
        Assert.StartsWith("BLD_CAST_ID\t", castle.ReadToEnd(), StringComparison.Ordinal);

        Assert.Equal(HttpStatusCode.NotFound, (await web.GetAsync("../../../../etc/passwd")).StatusCode);
    }

    [Fact]
    public async Task Whoever_holds_too_many_connections_for_files_loses_the_oldest()
    {
        // Port 0 lets the system choose a free port, which server.Port then tells. With an
        // infinite time span, the number of connections is what closes one, not its idleness.
        using var server = new PatchServer(new IPEndPoint(IPAddress.Loopback, 0), Timeout.InfiniteTimeSpan, _ => []);
        server.Start();
        var idle = Enumerable.Range(0, 201).Select(_ => new TcpClient("127.0.0.1", server.Port)).ToList();
        // A read of 0 bytes means that the server has closed the connection. The 201st client
        // pushes out the first; WaitAsync throws if that does not happen in time.
        Assert.Equal(0, await idle[0].GetStream().ReadAsync(new byte[1]).AsTask().WaitAsync(TestRealm.Patience));
        idle.ForEach(one => one.Dispose());
    }

    [Fact]
    public void Whoever_sends_without_end_has_to_wait_even_after_a_new_login_and_others_get_his_lines_slowly()
    {
        using var realm = new TestRealm(pace: 30);
        var corunne = realm.Enter("corunne");
        var packet = new byte[1024];
        // A range of an array is a copy, so the line stays whole even if the buffer is used again.
        var line = packet[..VarParser.MakeCommandPacketWithVariableLenString(
            packet, new(PacketCommandID.PCOMMANDID_CHC_CHATTING, 1000), "a\0"u8, VarOwnerType.DataVarValueList, 0)];
        var begun = Stopwatch.GetTimestamp();
        // Arden floods, leaves, and comes back with only 30 more lines. The time is taken over
        // both rounds, so a new login must not wipe out the wait that the first one earned.
        foreach (var count in (int[])[500, 30])
        {
            var arden = realm.Enter("arden");
            arden.Socket.Send([.. Enumerable.Repeat(line, count).SelectMany(one => one)]);
            realm.Settle();
            arden.Socket.Close();
        }
        // No line is lost: 500 + 30 arrive, only later than they were sent.
        Assert.Equal(530, corunne.Heard.Count(one => one.Command == PacketCommandID.PCOMMANDID_CHC_CHATTING));
        Assert.True(Stopwatch.GetElapsedTime(begun).TotalSeconds > 0.9);

        // What would take minutes is forgotten when he disconnects.
        var last = realm.Enter("arden");
        last.Socket.Send([.. Enumerable.Repeat(line, 3000).SelectMany(one => one)]);
        // Waits until the realm has received everything, so that the lines are waiting there when
        // the socket closes.
        TestRealm.Until(() => realm.Lord("Arden").Client!.Socket.ReceivedBytes == last.Socket.SentBytes);
        last.Socket.Close();
        TestRealm.Until(() =>
        {
            realm.Realm.Step();
            return realm.Lord("Arden").Client is null;
        });
    }

    [Fact]
    public void Whoever_reads_too_slowly_for_the_chat_misses_lines_and_stays()
    {
        using var realm = new TestRealm();
        var packet = new byte[4096];
        var (corunne, login) = (realm.Enter("corunne"), realm.Login("arden"));
        // This client sends its login by hand with the code and slot of a real login, and then
        // never reads a byte.
        using var slow = new TcpClient("127.0.0.1", realm.Realm.GamePort);
        slow.GetStream().Write(packet, 0, VarParser.MakeCommandPacketWithVariableLenString(
            packet, new(PacketCommandID.PCOMMANDID_CG_REQUEST_LOGIN2, login.Slots[37], login.Slots[9], 1), "a\0"u8, VarOwnerType.DataVarValueList, 0));
        TestRealm.Until(() =>
        {
            realm.Realm.Step();
            return realm.Lord("Arden").Client is not null;
        });
        // The bare client is no Guest, so the test itself says how many game connections there
        // are: 1 while arden is connected and 0 after that.
        realm.GameConnections = () => realm.Lord("Arden").Client is null ? 0 : 1;
        var line = packet[..VarParser.MakeCommandPacketWithVariableLenString(
            packet, new(PacketCommandID.PCOMMANDID_CHC_CHATTING, 1000), new byte[2000], VarOwnerType.DataVarValueList, 0)];
        // In all 100 × 100 lines of 2,000 bytes are told, about 20 MB, far more than can wait for
        // a client that never reads. Settling each round keeps corunne's own lines from piling up.
        for (var time = 0; time < 100; time++)
        {
            corunne.Socket.Send([.. Enumerable.Repeat(line, 100).SelectMany(one => one)]);
            realm.Settle();
        }
        Assert.NotNull(realm.Lord("Arden").Client);
    }

    /// <summary>
    /// Four spaces follow the line break in the report, so the second line is visibly a
    /// continuation and not news of its own.
    /// </summary>
    [Fact]
    public void A_client_cannot_write_lines_that_look_like_those_of_the_realm()
    {
        using var realm = new TestRealm();
        var body = new COutputBuffer(new byte[100]);
        body.WriteVariant64(0);
        body.WriteVariant64(0);
        body.WriteASCIIString("It failed.\nCorunne has left.");
        realm.Enter("arden").Binary(PacketCommandID.PCCOMMAND_CG_REQ_DEBUGPACKET_PAR3, body.Written);
        Assert.Equal("Arden's client reports: It failed.\n    Corunne has left.", realm.News[^1]);
    }

    [Fact]
    public void A_client_that_goes_on_making_mistakes_does_not_fill_the_log()
    {
        using var realm = new TestRealm();
        // The account starts with 490 entries counted for today, and at most 10 reports may
        // follow, which makes 500. Each mistake comes from a new connection, so the count has to
        // belong to the account.
        realm.Realm.Do(world => world.State.Accounts.Values.Single(account => account.Name == "arden").Logged = (world.Now.Date, 490));
        for (var mistake = 0; mistake < 20; mistake++)
            realm.Enter("arden").Binary(325, [1]);
        Assert.InRange(realm.Reports.Count, 1, 10);
    }

    [Fact]
    public void Broken_packets_cost_a_client_its_connection_at_most()
    {
        using var realm = new TestRealm();
        var corunne = realm.Enter("corunne");
        var whole = Requests().ToArray();

        // The zeros complete a packet that was cut off. After that they are no valid packet.
        var end = new byte[short.MaxValue + CPacketBasicInfo.Size];

        // Each sample picks one valid request and changes up to 6 of its bytes. All samples share
        // one realm, so they run on a single thread.
        Gen.Select(Gen.Int[0, whole.Length - 1], Gen.Select(Gen.Int[0, 99], Gen.Byte).Array[0, 6]).Sample((which, changes) =>
        {
            var bytes = whole[which].ToArray();
            foreach (var (place, value) in changes)
                bytes[place % bytes.Length] = value;
            realm.Enter("arden").Socket.Send([.. bytes, .. end]);
            realm.Settle();
            // Only corunne's connection may remain, and the question after it shows that she is
            // still served.
            Assert.Single(realm.Realm.Traffic);

            corunne.Heard.Clear();
            corunne.Ask(166);
            Assert.Equal(91, corunne.Heard[^1].Command);
        }, iter: 300, threads: 1);

        // The packets share one buffer, but each yield returns a copy of the part just written, so
        // the next one does not overwrite it.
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
            // Two packets in one piece: the command is written behind the data, and the slice
            // spans both lengths.
            yield return packet[..(numbers + VarParser.MakeCommandPacket(packet.AsSpan(numbers), new int[200], VarOwnerType.CommandOwnerType, 0))];
            yield return packet[..VarParser.MakeSerialPacket(packet, 559, [3])];
            yield return packet[..VarParser.MakeSerialPacket(packet, 597, [1, 1, 2, 65, 66])];
        }
    }
}
