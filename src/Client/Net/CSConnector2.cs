namespace Larkon.Client;

/// <summary>
/// A connection to one server. Nothing here waits: connecting, receiving and sending go on beside the game, and
/// <see cref="ProcessNetwork"/> brings in each frame what has happened.
/// </summary>
public abstract partial class CSConnector2
{
    /// <summary>So many packets are handed out in a frame; the others wait for the next one.</summary>
    const int PacketsInFrame = 500;

    PacketSocket? socket;
    Action<bool>? connected;
    bool closeCalled;

    /// <summary>The connection's name in reports.</summary>
    protected abstract string Name { get; }

    /// <summary>How long connecting may take.</summary>
    public TimeSpan ConnectLimit { get; set; } = TimeSpan.FromSeconds(5);

    public bool IsConnecting => connected != null;

    /// <summary>The network has not decided yet. The answer may be there before the game has looked at it.</summary>
    internal bool IsUndecided => socket is { IsConnecting: true };

    public bool IsConnected => connected == null && IsOpen;

    /// <summary>The line stands. The game may not have looked at it yet.</summary>
    internal bool IsOpen => socket is { IsOpen: true };

    /// <summary>The bytes that came in, were handed out and were sent since the last connect.</summary>
    public (long Received, long Handled, long Sent) Traffic =>
        socket == null ? default : (socket.ReceivedBytes, socket.HandledBytes, socket.SentBytes);

    /// <summary>
    /// Begins to connect to a host name or address. Whether it succeeded is told by a later <see cref="ProcessNetwork"/>; a
    /// connection that is still there ends without a word.
    /// </summary>
    public void Connect(string ip, int port, Action<bool> done)
    {
        Close();
        FinishConnecting();
        closeCalled = false;
        socket = PacketSocket.Connect(ip, port, ConnectLimit);
        connected = done;
    }

    /// <summary>Ends the connection. What came in or waits to be sent is dropped, and the end is told in the next frame.</summary>
    public void Close()
    {
        // The last packets may have held a password.
        Array.Clear(sharedOutBuf);
        socket?.Close();
        socket = null;
        closeCalled = true;
    }

    /// <summary>Ends the connection because the client wants it so.</summary>
    public virtual void Disconnect() => Close();

    /// <summary>
    /// Hands out what has come in since the last frame, on the game's thread. True while the connection is up.
    /// </summary>
    public virtual bool ProcessNetwork()
    {
        FinishConnecting();
        if (closeCalled)
        {
            closeCalled = false;
            OnDisconnected();
        }
        if (connected != null || socket is not { } current)
            return false;
        ParsingPacket();
        if (current == socket && current.IsOver)
        {
            Log.Info($"{Name}: {current.Failure}");
            socket = null;
            OnDisconnected();
        }
        return true;
    }

    /// <summary>The connection has ended, on either side.</summary>
    protected abstract void OnDisconnected();

    void FinishConnecting()
    {
        if (connected is not { } done || socket is { IsConnecting: true })
            return;
        connected = null;
        if (socket is { IsOpen: false })
        {
            Log.Info($"{Name}: {socket.Failure}");
            socket = null;
        }
        done(socket != null);
    }
}
