using System.Net;
using System.Net.Sockets;
using Larkon.Engine;
using Larkon.Shared;

namespace Larkon.Client.Tests;

/// <summary>A game without a window, and a local server that sends what the test wants. It takes the place of all login and game servers.</summary>
sealed class Peer : IDisposable
{
    public const int ServerID = 11;
    public const int SharedID = 90;

    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly byte[] buffer = new byte[short.MaxValue];
    PacketSocket? socket;

    public Peer()
    {
        Host = new HeadlessHost();
        Game = new Game(Host);
        listener.Start();
        GlobalConfig.Instance.Settings = GlobalConfig.Instance.Settings.WithServer("127.0.0.1", Port);
        ConnectionMessages.Instance.Raised += (id, arguments) => Messages.Add(string.Join(' ', [id, .. arguments]));
        Log.Written += entry => Logged.Add(entry.Text);
        CSLoginConnector.Instance.ConnectLimit = CSGameConnector.Instance.ConnectLimit = TestRealm.Patience;
        _ = CSPlayer.Instance;
    }

    public HeadlessHost Host { get; }

    public Game Game { get; }

    public int Port => ((IPEndPoint)listener.LocalEndpoint).Port;

    /// <summary>The messages that the player got.</summary>
    public List<string> Messages { get; } = [];

    public List<string> Logged { get; } = [];

    public void Dispose()
    {
        CSLoginConnector.Instance.Disconnect();
        CSGameConnector.Instance.Disconnect();
        socket?.Close();
        listener.Dispose();
        Game.Dispose();
    }

    /// <summary>Accepts the connection that the client is opening.</summary>
    public void Accept()
    {
        Until(listener.Pending);
        socket?.Close();
        socket = new PacketSocket(listener.AcceptSocket());
        Until(() => !CSLoginConnector.Instance.IsConnecting && !CSGameConnector.Instance.IsConnecting);
    }

    public void Hang() => socket!.Close();

    public void Refuse() => listener.Stop();

    public void Send(ReadOnlySpan<byte> bytes) => Assert.True(socket!.Send(bytes));

    /// <summary>Sends packets, and runs the game until it has handled them.</summary>
    public void Say(params ReadOnlySpan<byte> packets)
    {
        Send(packets);
        var connection = CSGameConnector.Instance.IsConnected ? (CSConnector2)CSGameConnector.Instance : CSLoginConnector.Instance;
        var sent = socket!.SentBytes;
        Until(() => !connection.IsConnected || connection.Traffic.Handled == sent);
    }

    public void Command(int id, params ReadOnlySpan<long> parameters) =>
        Say(buffer.AsSpan(0, VarParser.MakeCommandWithParameters(buffer, id, 0, parameters)));

    public void Value(int slot, long value) =>
        Say(buffer.AsSpan(0, VarParser.MakeDataPacket(buffer, [new(slot, value)], VarOwnerType.DataVarValueList, 0)));

    public void Text(int id, ReadOnlySpan<byte> text) =>
        Say(buffer.AsSpan(0, VarParser.MakeCommandPacketWithVariableLenString(buffer, new(id), text, VarOwnerType.DataVarValueList, 0)));

    public void Binary(int id, ReadOnlySpan<byte> body, long par1 = 0, long par2 = 0) =>
        Say(buffer.AsSpan(0, VarParser.MakeBinaryPacket(buffer, new(id, par1, par2), body, VarOwnerType.DataVarValueList, 0)));

    public void Serialized(int id, params ReadOnlySpan<byte> body) =>
        Say(buffer.AsSpan(0, VarParser.MakeSerialPacket(buffer, id, body)));

    /// <summary>Sends a list of two servers that both lead to this one. The second is shared by all players.</summary>
    public void ServerList(int flag = 0) => Binary(PacketCommandID.PCCOMMAND_GC_SERVERLIST_BIN, [.. Server(ServerID, 2, flag), .. Server(SharedID, 3, 0)]);

    /// <summary>The next packet from the client.</summary>
    public ReadOnlySpan<byte> Heard()
    {
        ReadOnlySpan<byte> packet = default;
        var start = Environment.TickCount64;
        while (!socket!.TryTake(out packet))
        {
            Assert.True(Environment.TickCount64 - start < TestRealm.Patience.TotalMilliseconds && !socket.IsOver, "The client has sent nothing more.");
            StepSlowly();
        }
        return packet;
    }

    public void Until(Func<bool> condition)
    {
        var start = Environment.TickCount64;
        while (!condition())
        {
            Assert.True(Environment.TickCount64 - start < TestRealm.Patience.TotalMilliseconds, "Nothing happened for a minute.");
            StepSlowly();
        }
    }

    /// <summary>Runs the game for some seconds. The server does nothing meanwhile.</summary>
    public void Pass(double seconds)
    {
        for (var i = 0; i < seconds * 60; i++)
        {
            Host.Clock.Advance(Clock.Step);
            Game.Step();
        }
    }

    /// <summary>Runs a frame without moving the game's clock, so that time limits don't depend on the speed of the machine.</summary>
    void StepSlowly()
    {
        Game.Step();
        Thread.Sleep(1);
    }

    byte[] Server(int id, int role, int flag)
    {
        var body = new COutputBuffer(new byte[100]);
        body.WriteInt32(id);
        body.WriteInt32(1);
        body.WriteInt32(2);
        body.WriteArray("S\0"u8);
        body.WriteArray([127, 0, 0, 1, 0, 0, 0, 0]);
        foreach (var value in (ReadOnlySpan<int>)[Port, 0, flag, 0])
            body.WriteInt32(value);
        body.WriteInt16(0);
        foreach (var value in (ReadOnlySpan<int>)[0, role, 0])
            body.WriteInt32(value);
        return body.Written.ToArray();
    }
}
