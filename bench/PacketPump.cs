/*
 * Times how the game's thread handles packets that arrived over a loopback TCP connection. Connect
 * encodes both kinds of traffic once into buffers. Before each iteration, Send writes one buffer
 * to the socket and waits until the connection has counted it as received, so that Pump measures
 * handling without the transfer. The Received and Handled counters of the connection tie the two
 * steps together.
 */
using System.Net;
using System.Net.Sockets;
using BenchmarkDotNet.Attributes;
using Larkon.Client;
using Larkon.Engine;
using Larkon.Shared;

namespace Larkon.Bench;

/// <summary>Handles received packets on the game's thread: single values, and frames of 500 packets with commands and their handlers.</summary>
[MemoryDiagnoser]
public class PacketPump
{
    const int Values = 200_000;
    const int Frames = 300;

    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly byte[] values = new byte[PacketSocket.Limit];
    readonly byte[] commands = new byte[PacketSocket.Limit];
    int valuesLength;
    int commandsLength;
    Socket peer = null!;

    [GlobalSetup]
    public void Connect()
    {
        var game = new Game();
        game.Singletons.Set(new PacketRouter(new PacketHandlers(Client.Handlers.In(typeof(PacketPump).Assembly))));
        listener.Start();
        var connection = CSGameConnector.Instance;
        // Port 0 lets the system choose a free port, so the real one is read from the listener
        // after Start.
        connection.Connect("127.0.0.1", ((IPEndPoint)listener.LocalEndpoint).Port, _ => { });
        peer = listener.AcceptSocket();
        while (!connection.IsConnected)
            connection.ProcessNetwork();

        for (var i = 0; i < Values; i++)
        {
            var value = new VarDataPair(VarTypeDef.VTD_LOCALVAR_1 + i % 16, i % 100);
            valuesLength += VarParser.MakeDataPacket(values.AsSpan(valuesLength), [value], VarOwnerType.DataVarValueList, 0);
        }
        // 300 * 500 / 4 makes 37,500 commands, which is 125 for each frame.
        for (var i = 0; i < Frames * 500 / 4; i++)
            commandsLength += VarParser.MakeCommandWithParameters(commands.AsSpan(commandsLength), 271, 0, i, 2, 3);
    }

    [IterationSetup(Target = nameof(PlainValues))]
    public void SendValues() => Send(values.AsSpan(0, valuesLength));

    [Benchmark(OperationsPerInvoke = Values)]
    public void PlainValues() => Pump();

    /// <summary>
    /// The setup has to run before each call: Pump uses up what was sent, and a second call would
    /// time an empty loop.
    /// </summary>
    [IterationSetup(Target = nameof(FrameOfCommands))]
    public void SendCommands() => Send(commands.AsSpan(0, commandsLength));

    [Benchmark(OperationsPerInvoke = Frames)]
    public void FrameOfCommands() => Pump();

    void Send(ReadOnlySpan<byte> bytes)
    {
        // The goal is computed before sending, because Received can already rise while the loop
        // runs.
        var all = CSGameConnector.Instance.Traffic.Received + bytes.Length;
        // A socket may accept only part of the bytes, so the loop goes on with the rest.
        while (bytes.Length > 0)
            bytes = bytes[peer.Send(bytes)..];
        SpinWait.SpinUntil(() => CSGameConnector.Instance.Traffic.Received == all);
    }

    static void Pump()
    {
        var connection = CSGameConnector.Instance;
        while (connection.Traffic.Handled < connection.Traffic.Received)
            connection.ProcessNetwork();
    }

    static class Handlers
    {
        static long sum;

        [OnCommand(271)]
        static void Upgraded(long building, long level, long kind) => sum += building + level + kind;
    }
}
