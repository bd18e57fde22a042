/*
 * Feeds the packet pump with bursts, broken packets, failing handlers and random bodies, and
 * checks that it goes on to the next packet. The constructor installs a router that knows only the
 * handlers of this test assembly, such as those in Handled, before it connects to the peer.
 * Results are read from Handled.Calls, the peer's log, the traffic counters and the variables 17
 * and 18. The last test swaps in the client's own handlers.
 */
using CsCheck;
using Larkon.Engine;
using Larkon.Shared;

namespace Larkon.Client.Tests;

/// <summary>The game connection to a server that sends invalid packets.</summary>
public sealed class ConnectionTests : IDisposable
{
    readonly Peer peer = new();
    /// <summary>
    /// Each packet is built at the start of this one array. A span of it has to be sent or copied
    /// before the next packet is made.
    /// </summary>
    readonly byte[] buffer = new byte[short.MaxValue];

    public ConnectionTests()
    {
        peer.Game.Singletons.Set(new PacketRouter(new PacketHandlers(Handlers.In(typeof(Handled).Assembly))));
        CSGameConnector.Instance.Connect("127.0.0.1", peer.Port, _ => { });
        peer.Accept();
    }

    public void Dispose() => peer.Dispose();

    [Fact]
    public void A_burst_is_spread_over_frames()
    {
        // A packet with one value takes 18 bytes, which the offsets below rely on.
        var burst = new byte[600 * Value(17, 1).Length];
        for (var i = 0; i < 600; i++)
            Value(17, i % 100).CopyTo(burst.AsSpan(i * 18));
        CSGameConnector.Instance.ProcessNetwork();
        peer.Send(burst);
        Assert.True(SpinWait.SpinUntil(() => CSGameConnector.Instance.Traffic.Received == burst.Length, 60_000));

        CSGameConnector.Instance.ProcessNetwork();
        // One call handles about 500 packets. The 500th holds 499 % 100 = 99, and the count of
        // handled bytes may lag behind it by one packet.
        Assert.Equal(99, Received(17));
        Assert.InRange(CSGameConnector.Instance.Traffic.Handled, 499 * 18, 500 * 18);
        CSGameConnector.Instance.ProcessNetwork();
        Assert.Equal(burst.Length, CSGameConnector.Instance.Traffic.Handled);
    }

    [Fact]
    public void A_broken_packet_costs_only_itself()
    {
        peer.Say(
        [
            6, 8, 0, 0, 0, 0, 0, 1,                 // a kind without a layout
            12, 7, 0, 0, 0, 0, 0,                   // an unknown kind
            2, 9, 0, 0, 0, 0, 0, 1, 1,              // shorter than its header
            1, 18, 0, 0, 0, 0, 0, 4, 0, 0, 0, 0, 0, 0, 0, 0, 17, 0x80,  // ends inside a number
            .. Value(18, 5),
        ]);
        // Variable 17 keeps 0 because its number breaks off, while the intact packet at the end
        // still sets 18 to 5. Each of the four broken packets leaves one report.
        Assert.Equal((0, 5), (Received(17), Received(18)));
        Assert.StartsWith("[PKT] ParsingPacket failed header=6 cmdID=0 len=8 conn=CSGameConnector\n", peer.Logged[0]);
        Assert.Equal(4, peer.Logged.Count);
    }

    [Fact]
    public void A_failing_command_does_not_stop_the_next_ones()
    {
        // Command 18 throws in Handled.Broken. It stands between 5 and 8, which both lead to
        // Handled.Both, so two calls and one report with idx=1/3 are due.
        peer.Say(buffer.AsSpan(0, VarParser.MakeCommandPacket(buffer, [5, 18, 8], VarOwnerType.CommandOwnerType, 3)));
        Assert.Equal(["both", "both"], Handled.Instance.Calls);
        Assert.StartsWith(
            "[PKT] OnCommand failed cmdID=PCOMMANDID_HC_UPDATE_CHANNELLIST ownerType=1 ownerID=3 idx=1/3 len=28\n", Assert.Single(peer.Logged));
    }

    [Fact]
    public void A_record_needs_a_field()
    {
        // The first pair names the category, the second the sub-key, and the third is a field.
        // With two pairs no handler is called. With three, the record has one field of value 7,
        // and the missing field 1 reads as -1.
        var pairs = new VarDataPair[] { new(ENUMLIST._FIN_GLD_ID, 3), new(24152, 4), new(24103, 7) };
        for (var count = 2; count <= 3; count++)
            peer.Say(buffer.AsSpan(0, VarParser.MakeDataPacket(buffer, pairs.AsSpan(0, count), VarOwnerType.CatagorieDataSet, 9)));
        Assert.Equal(["9: 3 24152 1 7 -1"], Handled.Instance.Calls);
    }

    /// <summary>The next packet has to be read, whatever a packet of the right length contains. The client's own handlers are used.</summary>
    [Fact]
    public void No_body_can_break_the_pump()
    {
        peer.Game.Singletons.Set(new PacketRouter());
        Log.Printed = LogLevel.Exception; // there are thousands of other reports
        int[] commands =
        [
            .. PacketHandlers.OfClient.Texts.Keys.Where(id => id != PacketCommandID.PCCOMMAND_GC_AID_LIST), // an empty one ends the connection
            .. PacketHandlers.OfClient.Binaries.Keys, .. PacketHandlers.OfClient.Serialized.Keys, -1,
        ];
        // Kinds 1 to 5, 8 and 10 are drawn more often than the rest. Bodies made of bytes from 0
        // to 3 give small numbers, which pass for lengths and counts more often than random ones.
        var packet =
            from kind in Gen.OneOf(Gen.Byte[1, 5], Gen.Const((byte)8), Gen.Const((byte)10), Gen.Byte)
            from command in Gen.Int[0, commands.Length - 1].Select(i => commands[i])
            from body in Gen.OneOf(Gen.Byte.Array[0, 120], Gen.Byte[0, 3].Array[0, 120])
            select (kind, command, body);
        // Grows with each sample, so a value left from an earlier one can't pass for the packet
        // that ends this one. The samples share it, the buffer and the game, hence the single
        // thread.
        var mark = 0;
        packet.Array[1, 20].Sample(packets =>
        {
            var stream = new List<byte>();
            foreach (var (kind, command, body) in packets)
            {
                var made = buffer.AsSpan(0, VarParser.MakeSerialPacket(buffer, command, body));
                made[0] = kind;
                // Longer packets also carry the command as eight bytes from offset 16, so that a
                // kind which reads it there meets a known one.
                if (made.Length >= 64)
                    BitConverter.TryWriteBytes(made[16..], (long)command);
                stream.AddRange(made);
            }
            peer.Say([.. stream, .. Value(18, ++mark)]);
            Assert.Equal(mark, Received(18));
        }, iter: 500, threads: 1);
    }

    /// <summary>
    /// A range of an array is a copy, so the result stays valid when the buffer is used again.
    /// </summary>
    byte[] Value(int slot, long value) =>
        buffer[..VarParser.MakeDataPacket(buffer, [new(slot, value)], VarOwnerType.DataVarValueList, 0)];

    static long Received(int slot) => GlobalVar.Instance.GetMyVar(slot, out var value) ? value : 0;
}
