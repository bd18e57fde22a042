/*
 * Checks how CSClientErrorReporter gathers reports before there is a connection, merges and limits
 * them, and sends them once the peer has accepted. Heard takes the packets apart in the order in
 * which they arrive.
 */
using Larkon.Engine;
using Larkon.Shared;

namespace Larkon.Client.Tests;

/// <summary>Reports about errors in the client, which it sends to the game server.</summary>
public sealed class ErrorReportTests : IDisposable
{
    readonly Peer peer = new();

    static CSClientErrorReporter Reporter => CSClientErrorReporter.Instance;

    public void Dispose() => peer.Dispose();

    [Fact]
    public void Failures_wait_for_the_connection_and_go_out_once()
    {
        // Both share the key "quest", so one report goes out with the first text and the count 2.
        // The two Korean letters and the tab each become a question mark, while the line break
        // stays.
        Reporter.ReportAndLog("quest", "[ESS] quest 5 is 한글\tbroken\nhere");
        Reporter.ReportAndLog("quest", "[ESS] quest 6 is broken");
        for (var i = 0; i < 30; i++)
            Reporter.ReportAndLog($"{i}");
        for (var i = 0; i < 30; i++)
            Log.Exception(new InvalidOperationException($"{i}"), "Frame");
        Reporter.SendTestException();
        CSGameConnector.Instance.Connect("127.0.0.1", peer.Port, _ => { });
        peer.Accept();

        // Of thirty plain reports and thirty exceptions only the first ones are kept. Text 10 in
        // place 11 and exception 7 in place 19 mean twelve places for plain reports and eight for
        // exceptions, with the test report after them.
        var reports = Enumerable.Range(0, 21).Select(_ => Heard()).ToList();
        var version = $"{GlobalConfig.Instance.ExeVer}.{GlobalConfig.Instance.SubExeVer}";
        Assert.Equal((CSClientErrorReporter.Fnv1a("quest"), $"{version}|WindowsPlayer/64|Headless None|2|[ESS] quest 5 is ???broken\nhere"), reports[0]);
        Assert.Equal("10", reports[11].Text.Split('|')[^1]);
        Assert.EndsWith("|1|Frame: InvalidOperationException: 7\n", reports[19].Text);
        Assert.Equal((3800, "<<<END>>>"), (reports[20].Text.Length, reports[20].Text[^9..]));
    }

    [Fact]
    public void Texts_have_their_hash_and_their_length()
    {
        // The hash of an empty text is the start value of FNV-1a, 2166136261, read as a signed
        // number.
        Assert.Equal(-2128831035, CSClientErrorReporter.Fnv1a(""));
        Assert.Equal("<<<EN", CSClientErrorReporter.MakeFiller(5));
        // A number in brackets tells the position, counted from 1, of its own opening bracket. The
        // end mark takes the last nine of the 120 characters.
        Assert.Equal(
            "GM TEST /exception - max size payload. [0040]0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ[0082]0123456789ABCDEFGHIJKLMN<<<END>>>",
            CSClientErrorReporter.MakeFiller(120));
    }

    (int Hash, string Text) Heard()
    {
        var packet = new Packet(peer.Heard());
        Assert.Equal(PacketCommandID.PCCOMMAND_CG_REQ_DEBUGPACKET_PAR3, packet.PacketCommanderID);
        var body = new CInputBuffer(packet.Body);
        Assert.Equal(90001, body.ReadVarint64());
        return (body.ReadVarint32(), body.ReadAsciiString());
    }
}
