using System.Net;
using System.Net.Sockets;

namespace Larkon.Shared;

/// <summary>
/// One end of a connection, for its whole life and no longer. Pool threads move the bytes between the socket and two buffers;
/// its owner takes whole packets out of the one and puts packets into the other, and never waits.
/// </summary>
public sealed class PacketSocket
{
    /// <summary>More bytes than this waiting on either side end the connection.</summary>
    public const int Limit = 4 * 1024 * 1024;

    /// <summary>The same for what a server receives. Clients send little, so more than this would only fill its memory.</summary>
    const int LimitOfServer = 256 * 1024;

    enum State { Connecting, Open, Over }

    readonly Socket socket;
    readonly int mostUnread = Limit;
    readonly Lock receiving = new();
    readonly Lock sending = new();
    ByteQueue unread = new();
    ByteQueue received = new();
    ByteQueue unsent = new();
    ByteQueue leaving = new();
    volatile State state;
    bool isSending;
    int taken;
    long receivedBytes;
    long handledBytes;

    /// <summary>Takes over a connection that a server has accepted.</summary>
    public PacketSocket(Socket accepted)
    {
        (socket, mostUnread) = (accepted, LimitOfServer);
        socket.NoDelay = true;
        DeadLines.End(socket);
        RemoteAddress = AddressOf(socket.RemoteEndPoint);
        IsFromHere = IsOneMachine(RemoteAddress, AddressOf(socket.LocalEndPoint));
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

    /// <summary>No packet will come any more: the connection has ended and all that had arrived before has been taken.</summary>
    public bool IsOver { get; private set; }

    /// <summary>Why the connection ended, if it was not closed here.</summary>
    public string? Failure { get; private set; }

    /// <summary>How many bytes the other end has sent that arrived here.</summary>
    public long ReceivedBytes => Volatile.Read(ref receivedBytes);

    /// <summary>How many of them belong to packets that have been dealt with.</summary>
    public long HandledBytes => Volatile.Read(ref handledBytes);

    /// <summary>How many bytes were given to <see cref="Send"/>. All is handled when the other end has handled as many.</summary>
    public long SentBytes { get; private set; }

    /// <summary>The address of this machine by which the other end has found it.</summary>
    public IPAddress LocalAddress => AddressOf(socket.LocalEndPoint) ?? IPAddress.Loopback;

    /// <summary>The address from which an accepted connection comes.</summary>
    public IPAddress? RemoteAddress { get; internal set; }

    /// <summary>Whether the other end of an accepted connection is on this machine, too.</summary>
    public bool IsFromHere { get; internal set; }

    /// <summary>Whether both ends of a connection are on one machine, in whatever form their addresses are written.</summary>
    public static bool IsOneMachine(IPAddress? one, IPAddress? other) =>
        one is not null && other is not null && (IPAddress.IsLoopback(Plain(one)) || Plain(one).Equals(Plain(other)));

    /// <summary>Begins to connect to a host name or address, and gives up after the limit.</summary>
    public static PacketSocket Connect(string host, int port, TimeSpan limit)
    {
        var one = new PacketSocket();
        _ = one.Open(host, port, limit);
        return one;
    }

    /// <summary>
    /// Takes the next packet if it has arrived whole. Its bytes are valid until the next call, which also counts it as handled.
    /// </summary>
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

    /// <summary>Puts whole packets on their way. False when the connection is not open or the other end takes nothing.</summary>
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
        // Many packets follow each other, and go together when a pool thread comes for them.
        _ = Task.Run(SendAll);
        return true;
    }

    /// <summary>Ends the connection. What has not been taken or sent yet is dropped.</summary>
    public void Close()
    {
        End(null);
        IsOver = true;
    }

    static IPAddress? AddressOf(EndPoint? end) => (end as IPEndPoint)?.Address;

    /// <summary>An old address can be wrapped in a new one.</summary>
    static IPAddress Plain(IPAddress address) => address.IsIPv4MappedToIPv6 ? address.MapToIPv4() : address;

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
                    leaving.Clear();
                    (unsent, leaving) = (leaving, unsent);
                    isSending = leaving.Count > 0;
                    if (!isSending)
                        return;
                }
                while (leaving.Count > 0)
                    leaving.Skip(await socket.SendAsync(leaving.Memory, SocketFlags.None).ConfigureAwait(false));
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
