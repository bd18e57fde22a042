/*
 * Checks PacketSocket against a real loopback connection: the test drives the far end as a plain
 * Socket and looks at what PacketSocket takes, sends and counts. The constructor opens the pair
 * and Dispose closes it, so each test has its own connection. Received bytes come in while the
 * test merely waits, so the tests poll the socket's counters and state through Until before they
 * assert. Packet builds the input and TakeAll empties the socket of finished packets.
 */
using System.Net;
using System.Net.Sockets;
using Larkon.Shared;

namespace Larkon.Client.Tests;

/// <summary>Sending and receiving bytes over a local connection.</summary>
public sealed class PacketSocketTests : IDisposable
{
    readonly Socket peer;
    readonly PacketSocket socket;

    public PacketSocketTests()
    {
        // Port 0 lets the system pick a free port, which is read back for Connect. The listener
        // goes away at the end of the constructor, so the connection has to be accepted here.
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        socket = PacketSocket.Connect("127.0.0.1", ((IPEndPoint)listener.LocalEndpoint).Port, TimeSpan.FromMinutes(1));
        peer = listener.AcceptSocket();
        Until(() => socket.IsOpen);
    }

    public void Dispose()
    {
        socket.Close();
        peer.Dispose();
    }

    [Fact]
    public void A_packet_is_taken_when_it_is_whole_wherever_the_stream_is_cut()
    {
        byte[] stream = [.. Packet(3), .. Packet(0), .. Packet(200)];
        // The stream is 10 + 7 + 207 = 224 bytes, because each header takes 7. Cuts 1 to 223
        // therefore fall inside headers, inside bodies and exactly between packets.
        for (var cut = 1; cut < stream.Length; cut++)
        {
            // The counters run on over all rounds of the loop, so each round measures from where
            // it started.
            var before = socket.ReceivedBytes;
            peer.Send(stream[..cut]);
            Until(() => socket.ReceivedBytes == before + cut);
            var taken = TakeAll();
            // With a cut at 12 the first packet of 10 bytes may be taken, while the 2 bytes left
            // over must wait for the rest.
            Assert.All(taken, packet => Assert.True(packet.Length <= cut));

            peer.Send(stream[cut..]);
            Until(() => socket.ReceivedBytes == before + stream.Length);
            taken.AddRange(TakeAll());
            Assert.Equal(stream, taken.SelectMany(packet => packet));
            Assert.Equal(socket.ReceivedBytes, socket.HandledBytes);
        }
    }

    [Fact]
    public void What_arrived_before_the_end_is_still_taken()
    {
        peer.Send(Packet(5));
        peer.Dispose();
        // The end of the connection closes the socket for sending at once, but IsOver stays false
        // until the waiting packet has been taken.
        Until(() => !socket.IsOpen);
        Assert.False(socket.IsOver);
        Assert.Single(TakeAll());
        Assert.True(socket.IsOver);
        Assert.False(socket.Send(Packet(0)));
    }

    [Fact]
    public void Bytes_leave_in_order_while_the_other_end_reads_slowly()
    {
        var sent = new MemoryStream();
        for (var i = 0; i < 300; i++)
        {
            // The packets make up about 3 MB and nobody reads yet, so Send has to queue them and
            // still return true. The fill changes from packet to packet (it wraps to 0 at 256),
            // which makes a swapped pair visible.
            var packet = Packet(10_000, (byte)i);
            sent.Write(packet);
            Assert.True(socket.Send(packet));
        }

        var arrived = new byte[sent.Length];
        for (var at = 0; at < arrived.Length;)
            at += peer.Receive(arrived, at, Math.Min(7777, arrived.Length - at), SocketFlags.None);
        Assert.Equal(sent.ToArray(), arrived);
        Assert.Equal(sent.Length, socket.SentBytes);
    }

    [Fact]
    public void More_waiting_bytes_than_allowed_end_the_connection()
    {
        // If the socket neither read nor closed, Send would block forever. The timeout also gives
        // a SocketException, so the check of Failure is what proves the overflow.
        peer.SendTimeout = 5000;
        var packet = Packet(30_000);
        var refused = Record.Exception(() =>
        {
            // Nobody takes these packets. Sending four times the limit leaves room for what the
            // system's own buffers swallow before the socket's limit is reached.
            for (var sent = 0; sent < 4 * PacketSocket.Limit; sent += packet.Length)
                peer.Send(packet);
        });
        Assert.IsType<SocketException>(refused);
        Assert.Equal("RecvBuffer overflow", socket.Failure);
    }

    [Theory]
    [InlineData(6)]
    [InlineData(0)]
    [InlineData(-1)]
    public void A_length_below_the_header_ends_the_connection(short length)
    {
        // A whole packet of 7 bytes comes first, then 10 bytes whose length field is low byte
        // first: 6 is one less than the header, and -1 goes out as FF FF. The good packet must
        // still be taken.
        peer.Send([.. Packet(0), 1, (byte)length, (byte)(length >> 8), 0, 0, 0, 0, 1, 2, 3]);
        Until(() => socket.ReceivedBytes == 17);
        Assert.Single(TakeAll());
        Assert.Equal($"Arrived PacketLength == . Close{length}", socket.Failure);
        Assert.True(socket.IsOver);
    }

    [Fact]
    public void Connecting_ends_at_its_limit()
    {
        using var full = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        full.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        full.Listen(0);
        var port = ((IPEndPoint)full.LocalEndPoint!).Port;
        // The listener never accepts and has the smallest backlog. The system may still complete
        // some connections by itself, so there are four attempts and only one has to fail.
        var attempts = Enumerable.Range(0, 4).Select(_ => PacketSocket.Connect("127.0.0.1", port, TimeSpan.FromSeconds(0.2))).ToList();
        Until(() => attempts.All(attempt => !attempt.IsConnecting));
        Assert.Contains(attempts, attempt => attempt.Failure != null);
        attempts.ForEach(attempt => attempt.Close());
    }

    List<byte[]> TakeAll()
    {
        var taken = new List<byte[]>();
        while (socket.TryTake(out var packet))
            taken.Add(packet.ToArray());
        return taken;
    }

    /// <summary>
    /// The length counts the body alone, so Packet(3) is 10 bytes long.
    /// </summary>
    static byte[] Packet(int length, byte fill = 1)
    {
        var packet = new byte[CPacketBasicInfo.Size + length];
        VarParser.MakeSerialPacket(packet, 597, Enumerable.Repeat(fill, length).ToArray());
        return packet;
    }

    static void Until(Func<bool> condition) =>
        Assert.True(SpinWait.SpinUntil(condition, TimeSpan.FromMinutes(1)), "Nothing happened for a minute.");
}
