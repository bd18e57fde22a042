/*
 * Plays the client's side of a connection: it builds requests in one buffer, sends them through
 * the socket and sorts what comes back. Most requests then let the realm settle, so that the
 * answer can be there when the test goes on. Listen empties the socket and hands each packet to
 * Take, which fills Slots and Heard; Last, Know and Records merely search what has been collected
 * there.
 */
using System.Text;
using Larkon.Shared;

namespace Larkon.Client.Tests;

/// <summary>A packet that a client has received. For a record, the command is 0 and the pairs contain everything.</summary>
sealed record Heard(int Command, long[] Numbers, byte[] Body, VarDataPair[] Record)
{
    public string Ascii => Encoding.ASCII.GetString(Body);

    public string Text => Encoding.Unicode.GetString(Body);
}

/// <summary>A client that only sends and receives packets.</summary>
sealed class Guest(TestRealm realm, PacketSocket socket)
{
    /// <summary>
    /// Each request is built at the start of this buffer and overwrites the one before, so a packet
    /// must be sent before the next is made.
    /// </summary>
    readonly byte[] packet = new byte[short.MaxValue];

    public PacketSocket Socket => socket;

    /// <summary>Single values by their slots. Numbers of commands are in <see cref="Heard"/> instead.</summary>
    public Dictionary<int, long> Slots { get; } = [];

    public List<Heard> Heard { get; } = [];

    /// <summary>
    /// The query runs anew at each use and so includes what was heard since. Know relies on the
    /// second pair of a record being its kind and key, with the values after it.
    /// </summary>
    public IEnumerable<VarDataPair[]> Records => Heard.Where(one => one.Record.Length > 0).Select(one => one.Record);

    public Heard Last(int command) => Heard.Last(one => one.Command == command);

    /// <summary>The last received value of one of the client's own records.</summary>
    public long Know(long kind, long key, long var) =>
        Records.Where(one => one[1] == new VarDataPair((int)kind, key)).SelectMany(one => one.Skip(2)).Last(pair => pair.Var == var).Value;

    public void Login(string name, string password, long version = 30304)
    {
        // Name and password go out without waiting. The realm settles after the third packet,
        // which carries the version.
        Send(VarParser.MakeVariableLengthStringPacket(packet, VarTypeDef.VTD_LOGINID, name, VarOwnerType.VarStringOwnerType, 10));
        Send(VarParser.MakeVariableLengthStringPacket(packet, VarTypeDef.VTD_LOGINPASSWD, password, VarOwnerType.VarStringOwnerType, 10));
        Ask(0, 2, version);
    }

    public void Ask(int command, params long[] numbers)
    {
        Send(VarParser.MakeCommandWithParameters(packet, command, 0, numbers));
        realm.Settle();
    }

    public void Words(VariableStringPacket_Parameter command, string text) => Bytes(command, Encoding.Unicode.GetBytes(text));

    public void Password(VariableStringPacket_Parameter command, string text) => Bytes(command, Encoding.ASCII.GetBytes(text));

    void Bytes(VariableStringPacket_Parameter command, byte[] text)
    {
        Send(VarParser.MakeCommandPacketWithVariableLenString(packet, command, text, VarOwnerType.DataVarValueList, 0));
        realm.Settle();
    }

    public void Whisper(string name, string text)
    {
        var body = new COutputBuffer(new byte[1024]);
        // Both lengths count bytes, and UTF-16 takes two for each char. For "Arden" and "Hi" they
        // are 10 and 4, and the two texts follow without anything between them.
        body.WriteInt64(name.Length * 2);
        body.WriteInt64(text.Length * 2);
        body.WriteArray(Encoding.Unicode.GetBytes(name + text));
        Binary(325, body.Written);
    }

    public void Binary(int command, ReadOnlySpan<byte> body) => Binary(new VariableStringPacket_Parameter(command), body);

    public void Binary(VariableStringPacket_Parameter command, ReadOnlySpan<byte> body)
    {
        Send(VarParser.MakeBinaryPacket(packet, command, body, VarOwnerType.DataVarValueList, 0));
        realm.Settle();
    }

    public void Serialized(int command, params long[] numbers)
    {
        var body = new COutputBuffer(new byte[10 * numbers.Length]);
        foreach (var number in numbers)
            body.WriteVariant64(number);
        Send(VarParser.MakeSerialPacket(packet, command, body.Written));
        realm.Settle();
    }

    public void Listen()
    {
        while (socket.TryTake(out var bytes))
            Take(new Packet(bytes));
    }

    void Send(int length) => socket.Send(packet.AsSpan(0, length));

    void Take(Packet packet)
    {
        switch (packet.Kind)
        {
            case PacketHeader.HEADER_DATAPACKET:
                var pairs = new List<VarDataPair>();
                packet.ReadPairs(pairs);
                // A record is kept whole, while loose pairs overwrite earlier values in the same
                // slots.
                if (packet.OwnerType == VarOwnerType.CatagorieDataSet)
                    Heard.Add(new(0, [], [], [.. pairs]));
                else
                    pairs.ForEach(pair => Slots[(int)pair.Var] = pair.Value);
                break;
            case PacketHeader.HEADER_COMMANDPACKET:
                // The numbers of a command arrive beforehand in slots 17 to 32, and the first gap
                // ends them: with 17, 18 and 20 filled, the command has two. ToArray has to read
                // them before the slots are emptied. All sixteen are emptied, or the 20 left over
                // could be taken for a number of a later command.
                var numbers = Enumerable.Range(17, 16).TakeWhile(Slots.ContainsKey).Select(slot => Slots[slot]).ToArray();
                foreach (var slot in Enumerable.Range(17, 16))
                    Slots.Remove(slot);
                Heard.Add(new(packet.Command(0), numbers, [], []));
                break;
            case PacketHeader.HEADER_SERIALIZE_PACKET_VER2:
                Heard.Add(new(packet.PacketCommanderID, [], packet.Body.ToArray(), []));
                break;
            default:
                var param = packet.Param;
                Heard.Add(new(
                    (int)param.commandID, [param.par1, param.par2, param.par3, param.par4, param.par5], packet.Body.ToArray(), []));
                break;
        }
    }
}
