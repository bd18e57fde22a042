using System.Net;
using System.Net.Sockets;

namespace Larkon.Shared;

/// <summary>
/// One end of a connection. Background threads move the bytes between the socket and two buffers. The owner takes complete packets from one and
/// adds packets to the other, without ever waiting.
/// </summary>
public sealed class PacketSocket
{
    /// <summary>The most bytes that can wait in either direction. More than that close the connection.</summary>
    public const int Limit = 4 * 1024 * 1024;

    /// <summary>The most received bytes that can wait at a server. Clients send little, so more would only fill its memory.</summary>
    const int LimitOfServer = 256 * 1024;

    enum State { Connecting, Open, Over }

    readonly Socket socket;
    readonly int mostUnread = Limit;
    readonly Lock receiving = new();
    readonly Lock sending = new();
    ByteQueue unread = new();
    ByteQueue received = new();
    ByteQueue unsent = new();
    ByteQueue beingSent = new();
    volatile State state;
    bool isSending;
    int taken;
    long receivedBytes;
    long handledBytes;

    /// <summary>Uses a connection that a server has accepted.</summary>
    public PacketSocket(Socket accepted)
    {
        (socket, mostUnread) = (accepted, LimitOfServer);
        socket.NoDelay = true;
        DeadLines.End(socket);
        // Read now, because the socket forgets its addresses when the connection ends.
        RemoteAddress = AddressOf(socket.RemoteEndPoint);
        LocalAddress = AddressOf(socket.LocalEndPoint) ?? LocalAddress;
        IsFromHere = IsOneMachine(RemoteAddress, LocalAddress);
        state = State.Open;
        _ = Receive();
    }

    PacketSocket()
    {
        socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
        DeadLines.End(socket);
    }

    public bool IsConnecting => state == State.Connecting;

    public bool IsOpen => state == State.Open;

    /// <summary>Whether the connection has ended and all received packets were taken.</summary>
    public bool IsOver { get; private set; }

    /// <summary>The reason for the end of the connection; null if this end has closed it.</summary>
    public string? Failure { get; private set; }

    /// <summary>The number of bytes that were received.</summary>
    public long ReceivedBytes => Volatile.Read(ref receivedBytes);

    /// <summary>The number of bytes in packets that were handled.</summary>
    public long HandledBytes => Volatile.Read(ref handledBytes);

    /// <summary>The number of bytes that were given to <see cref="Send"/>. When the other end has handled the same number, it has handled everything.</summary>
    public long SentBytes { get; private set; }

    /// <summary>Whether the other end doesn't keep up, so that it would be wrong to send what isn't necessary.</summary>
    public bool IsBehind
    {
        get
        {
            lock (sending)
                return unsent.Count > Limit / 4;
        }
    }

    /// <summary>This machine's address, as the other end of an accepted connection uses it.</summary>
    public IPAddress LocalAddress { get; } = IPAddress.Loopback;

    /// <summary>The address from which an accepted connection comes.</summary>
    public IPAddress? RemoteAddress { get; internal set; }

    /// <summary>Whether the other end of an accepted connection is on the same machine.</summary>
    public bool IsFromHere { get; internal set; }

    /// <summary>Whether both addresses belong to the same machine, even if they have different formats.</summary>
    public static bool IsOneMachine(IPAddress? one, IPAddress? other) =>
        one is not null && other is not null && (IPAddress.IsLoopback(WithoutMapping(one)) || WithoutMapping(one).Equals(WithoutMapping(other)));

    /// <summary>Starts to connect to a host name or address. It fails after the time limit.</summary>
    public static PacketSocket Connect(string host, int port, TimeSpan limit)
    {
        var one = new PacketSocket();
        _ = one.Open(host, port, limit);
        return one;
    }

    /// <summary>Takes the next packet if it has arrived completely. Its bytes are valid until the next call, which counts it as handled.</summary>
    public bool TryTake(out ReadOnlySpan<byte> packet)
    {
        unread.Skip(taken);
        Volatile.Write(ref handledBytes, handledBytes + taken);
        taken = 0;
        packet = default;
        while (!IsOver)
        {
            if (unread.Count >= CPacketBasicInfo.Size)
            {
                int length = CPacketBasicInfo.Read(unread.Span).PacketLength;
                if (length < CPacketBasicInfo.Size)
                {
                    End($"Arrived PacketLength == . Close{length}");
                    IsOver = true;
                    break;
                }
                if (unread.Count >= length)
                {
                    packet = unread.Span[..length];
                    taken = length;
                    return true;
                }
            }
            var hasEnded = state == State.Over;
            if (TakeReceived())
                continue;
            IsOver = hasEnded;
            break;
        }
        return false;
    }

    /// <summary>Queues complete packets for sending. Returns false if the connection isn't open, or too much is waiting.</summary>
    public bool Send(ReadOnlySpan<byte> packets)
    {
        lock (sending)
        {
            if (!IsOpen)
                return false;
            if (unsent.Count + packets.Length > Limit)
            {
                End("SendBuffer overflow");
                return false;
            }
            unsent.Add(packets);
            SentBytes += packets.Length;
            if (isSending)
                return true;
            isSending = true;
        }
        // Sending starts on another thread, so that packets that follow at once are sent together.
        _ = Task.Run(SendAll);
        return true;
    }

    /// <summary>Closes the connection. Packets that weren't taken or sent yet are dropped.</summary>
    public void Close()
    {
        End(null);
        IsOver = true;
    }

    static IPAddress? AddressOf(EndPoint? end) => (end as IPEndPoint)?.Address;

    /// <summary>Converts an IPv4 address in IPv6 format to IPv4.</summary>
    static IPAddress WithoutMapping(IPAddress address) => address.IsIPv4MappedToIPv6 ? address.MapToIPv4() : address;

    async Task Open(string host, int port, TimeSpan limit)
    {
        try
        {
            using var clock = new CancellationTokenSource(limit);
            await socket.ConnectAsync(host, port, clock.Token).ConfigureAwait(false);
        }
        catch (Exception failure)
        {
            End(failure.Message);
            return;
        }
        lock (receiving)
        {
            if (state == State.Over)
                return;
            state = State.Open;
        }
        await Receive().ConfigureAwait(false);
    }

    async Task Receive()
    {
        var buffer = new byte[65_536];
        try
        {
            while (IsOpen)
            {
                var count = await socket.ReceiveAsync(buffer, SocketFlags.None).ConfigureAwait(false);
                if (count == 0)
                {
                    End("The other end closed the connection.");
                    return;
                }
                lock (receiving)
                    received.Add(buffer.AsSpan(0, count));
                Volatile.Write(ref receivedBytes, receivedBytes + count);
                if (ReceivedBytes - HandledBytes > mostUnread)
                    End("RecvBuffer overflow");
            }
        }
        catch (Exception failure)
        {
            End(failure.Message);
        }
    }

    async Task SendAll()
    {
        try
        {
            while (true)
            {
                lock (sending)
                {
                    beingSent.Clear();
                    (unsent, beingSent) = (beingSent, unsent);
                    isSending = beingSent.Count > 0;
                    if (!isSending)
                        return;
                }
                while (beingSent.Count > 0)
                    beingSent.Skip(await socket.SendAsync(beingSent.Memory, SocketFlags.None).ConfigureAwait(false));
            }
        }
        catch (Exception failure)
        {
            End(failure.Message);
        }
    }

    bool TakeReceived()
    {
        lock (receiving)
        {
            if (received.Count == 0)
                return false;
            if (unread.Count == 0)
                (unread, received) = (received, unread);
            else
                unread.Add(received.Span);
            received.Clear();
            return true;
        }
    }

    void End(string? failure)
    {
        lock (receiving)
        {
            if (state == State.Over)
                return;
            Failure = failure;
            state = State.Over;
        }
        socket.Dispose();
    }
}
