/*
 * Plays one client over real sockets, without threads of its own: the caller has to call Step
 * again and again. Enter logs in and must come first, because it collects the values in slots that
 * later requests need. Begin then clears the results and sets the time of the first request. From
 * there each Step reads what has arrived and sends a new request if none is open and the half
 * second is over. Listen closes the open request when the awaited command comes in, and notes the
 * time.
 */
using System.Diagnostics;
using System.Text;
using Larkon.Realm;
using Larkon.Shared;

/// <summary>A client that sends a request every half second and measures the time until the answer.</summary>
sealed class Visitor(Realm realm, string name)
{
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    /// <summary>Frequent requests, each with the command that ends its answer.</summary>
    static readonly (int Request, int Answer)[] Requests =
    [
        (PacketCommandID.PCCOMMAND_CG_PING_GAME_SERVER, PacketCommandID.PCCOMMAND_GC_SERVER_TIME_BIN),
        (PacketCommandID.PCCOMMAND_CG_REQUEST_OTHER_PLAYERINFO_PAR1, PacketCommandID.PCCOMMAND_GC_SENDED_OTHER_PLAYERINFO_PAR1),
        (PacketCommandID.PCCOMMAND_CG_REQUEST_COUNTRYINFO, PacketCommandID.PCCOMMAND_GC_SENDCOMPLETE_COUNTRYINFO),
        (PacketCommandID.PCCOMMAND_CG_REQ_RANK_LIST_PAR1, PacketCommandID.PCCOMMAND_GC_SENDCOMPLETE_RANK),
    ];

    /// <summary>
    /// Shared by all outgoing messages: each is built here and sent before the next one overwrites
    /// it.
    /// </summary>
    readonly byte[] packet = new byte[short.MaxValue];
    readonly Dictionary<int, long> slots = [];
    PacketSocket socket = null!;
    /// <summary>
    /// The command that will end the open request, or 0 if none is open.
    /// </summary>
    int awaited;
    /// <summary>
    /// Stays 0 until the first Step, which keeps the login out of Waits.
    /// </summary>
    long requested;
    long next;

    /// <summary>The time until each answer in milliseconds, with its command.</summary>
    public List<(double Time, int Answer)> Waits { get; } = [];

    public void Enter()
    {
        socket = PacketSocket.Connect("127.0.0.1", realm.LoginPort, Patience);
        Until(() => socket.IsOpen);
        Send(VarParser.MakeVariableLengthStringPacket(packet, VarTypeDef.VTD_LOGINID, name, VarOwnerType.VarStringOwnerType, 10));
        Send(VarParser.MakeVariableLengthStringPacket(packet, VarTypeDef.VTD_LOGINPASSWD, Town.Password, VarOwnerType.VarStringOwnerType, 10));
        Ask(0, 2, 30304);
        // The login server's answer must bring these two values, because the game server is told
        // them below.
        Until(() => slots.ContainsKey(37) && slots.ContainsKey(9));
        var login = socket;
        // From here Listen reads the new connection; the old one stays open until the game has
        // loaded.
        socket = PacketSocket.Connect("127.0.0.1", realm.GamePort, Patience);
        Until(() => socket.IsOpen);
        Send(VarParser.MakeCommandPacketWithVariableLenString(
            packet, new(446, slots[37], slots[9], 1), Encoding.Unicode.GetBytes("crowd"), VarOwnerType.DataVarValueList, 0));
        awaited = PacketCommandID.PCCOMMANDID_GC_LOAD;
        Until(() => awaited == 0);
        login.Close();
    }

    /// <summary>Starts sending requests, at a certain part of the half second, so that the clients don't all send at the same time.</summary>
    public void Begin(double part)
    {
        Waits.Clear();
        // Visitor 50 of 200 has part 0.25 and starts after an eighth of a second.
        next = Stopwatch.GetTimestamp() + (long)(part * Stopwatch.Frequency / 2);
    }

    public void Step(Action<Visitor> ask)
    {
        Listen();
        if (awaited != 0 || Stopwatch.GetTimestamp() < next)
            return;
        // Counted from now and not from the last due time, so after a slow answer the missed
        // requests are not made up for. An answer that takes 700 ms is followed by the next
        // request at once.
        next = Stopwatch.GetTimestamp() + Stopwatch.Frequency / 2;
        requested = Stopwatch.GetTimestamp();
        ask(this);
    }

    /// <summary>Sends a random request: usually a small one, and in one of twenty cases that for the rankings.</summary>
    public void AskAnything()
    {
        // Index 3, the rankings, comes up in one of 20 cases; the other three share the rest
        // equally.
        var (request, answer) = Requests[Random.Shared.Next(20) is 0 ? 3 : Random.Shared.Next(3)];
        awaited = answer;
        Ask(request, slots[VarTypeDef.VTD_AID]);
    }

    public void WriteTo(string other)
    {
        awaited = PacketCommandID.PCCOMMAND_GC_SENDMAIL_TOOTHER_COMPLETE;
        byte[][] texts = [.. ((string[])[other, "Soup", "It is at six, and there is some left."]).Select(Encoding.Unicode.GetBytes)];
        var body = new COutputBuffer(new byte[512]);
        for (var place = 0; place < 12; place++)
            body.WriteInt64(0);
        // All lengths come before the first text. They are in bytes of UTF-16, so "Soup" counts as
        // 8.
        foreach (var text in texts)
            body.WriteInt64(text.Length);
        foreach (var text in texts)
            body.WriteArray(text);
        Send(VarParser.MakeBinaryPacket(packet, new(PacketCommandID.PCCOMMAND_CG_SEND_MAIL_BIN), body.Written, VarOwnerType.DataVarValueList, 0));
    }

    void Ask(int command, params long[] numbers) => Send(VarParser.MakeCommandWithParameters(packet, command, 0, numbers));

    void Send(int length) => socket.Send(packet.AsSpan(0, length));

    /// <summary>
    /// Keeps reading while it waits, since the conditions become true through what Listen receives.
    /// </summary>
    void Until(Func<bool> happened)
    {
        var begun = Stopwatch.GetTimestamp();
        while (!happened())
        {
            if (Stopwatch.GetElapsedTime(begun) > Patience)
                throw new TimeoutException($"{name} waits in vain.");
            Listen();
            Thread.Sleep(0);
        }
    }

    void Listen()
    {
        while (socket.TryTake(out var bytes))
        {
            var read = new Packet(bytes);
            var command = 0;
            // Such packets carry variables and no command. A later value replaces the earlier one.
            if (read.Kind == PacketHeader.HEADER_DATAPACKET && read.OwnerType != VarOwnerType.CatagorieDataSet)
            {
                var pairs = new List<VarDataPair>();
                read.ReadPairs(pairs);
                pairs.ForEach(pair => slots[(int)pair.Var] = pair.Value);
            }
            else if (read.Kind == PacketHeader.HEADER_COMMANDPACKET)
                command = read.Command(0);
            else if (read.Kind is PacketHeader.HEADER_BINARYDATA_PACKET or PacketHeader.HEADER_COMMANDPACKET_WITHVARIABLELENGTHSTRING)
                command = (int)read.Param.commandID;
            // Zero has to be excluded, because awaited is also 0 when no request is open, and a
            // data packet would then count as an answer.
            if (command == 0 || command != awaited)
                continue;
            awaited = 0;
            if (requested > 0)
                Waits.Add((Stopwatch.GetElapsedTime(requested).TotalMilliseconds, command));
        }
    }
}
