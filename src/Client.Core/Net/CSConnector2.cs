namespace Larkon.Client;

/// <summary>A connection to a server. It works in the background; <see cref="ProcessNetwork"/> handles in each frame what has happened.</summary>
public abstract partial class CSConnector2
{
    /// <summary>The maximum number of packets that are handled in a frame. The others wait for the next one.</summary>
    const int PacketsInFrame = 500;

    PacketSocket? socket;
    Action<bool>? connected;
    bool closeCalled;

    /// <summary>The connection's name in the log.</summary>
    protected abstract string Name { get; }

    /// <summary>The time limit for connecting.</summary>
    public TimeSpan ConnectLimit { get; set; } = TimeSpan.FromSeconds(5);

    public bool IsConnecting => connected != null;

    /// <summary>Whether the network is still connecting. The result may be known before the game has handled it.</summary>
    internal bool IsUndecided => socket is { IsConnecting: true };

    public bool IsConnected => connected == null && IsOpen;

    /// <summary>Whether the connection is open, even if the game hasn't handled that yet.</summary>
    internal bool IsOpen => socket is { IsOpen: true };

    /// <summary>The bytes received, handled and sent since the last <see cref="Connect"/>.</summary>
    public (long Received, long Handled, long Sent) Traffic =>
        socket == null ? default : (socket.ReceivedBytes, socket.HandledBytes, socket.SentBytes);

    /// <summary>
    /// Begins to connect to a host name or address. A later <see cref="ProcessNetwork"/> calls
    /// <paramref name="done"/> with the result. An open connection is closed first, without a message.
    /// </summary>
    public void Connect(string ip, int port, Action<bool> done)
    {
        Close();
        FinishConnecting();
        closeCalled = false;
        socket = PacketSocket.Connect(ip, port, ConnectLimit);
        connected = done;
    }

    /// <summary>Closes the connection. Data that has not been handled or sent is lost. <see cref="OnDisconnected"/> follows in the next frame.</summary>
    public void Close()
    {
        // The buffer may still contain a password.
        Array.Clear(sharedOutBuf);
        socket?.Close();
        socket = null;
        closeCalled = true;
    }

    /// <summary>Closes the connection on behalf of the client or the player.</summary>
    public virtual void Disconnect() => Close();

    /// <summary>Handles what has been received since the last frame, on the game's thread. Returns whether there was a connection.</summary>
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

    /// <summary>Called when the connection was closed by either side.</summary>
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
