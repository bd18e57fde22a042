using System.Text;
using Larkon.Shared;

namespace Larkon.Realm;

// What a client is told. Changed records always go before the command that lets the client look at them.
sealed partial class Connection
{
    /// <summary>So many bytes can follow the numbers of a command.</summary>
    static readonly int LongestBody = VarParser.MAX_PACKETSIZE - Packet.HeaderSize(PacketHeader.HEADER_BINARYDATA_PACKET);

    readonly byte[] packet = new byte[short.MaxValue];

    long Owner => Player?.Id ?? 0;

    /// <summary>Clients take no longer packet than this, unless it is a serialized one.</summary>
    Span<byte> Short => packet.AsSpan(0, VarParser.MAX_PACKETSIZE);

    /// <summary>A command with its numbers.</summary>
    public void Command(int command, params ReadOnlySpan<long> numbers)
    {
        TellChanges();
        Send(VarParser.MakeCommandWithParameters(Short, command, Owner, numbers));
    }

    /// <summary>A command with numbers and a text.</summary>
    public void Words(in VariableStringPacket_Parameter command, string text) => Words(command, Encoding.Unicode.GetBytes(text));

    public void Words(in VariableStringPacket_Parameter command, ReadOnlySpan<byte> text)
    {
        TellChanges();
        Send(VarParser.MakeCommandPacketWithVariableLenString(Short, command, Fitting(text), VarOwnerType.DataVarValueList, Owner));
    }

    /// <summary>A command with numbers and bytes.</summary>
    public void Binary(in VariableStringPacket_Parameter command, ReadOnlySpan<byte> data)
    {
        TellChanges();
        Send(VarParser.MakeBinaryPacket(Short, command, Fitting(data), VarOwnerType.DataVarValueList, Owner));
    }

    /// <summary>A list whose rows all have one size, in as many packets as it takes. Clients add what each of them brings.</summary>
    public void Rows(in VariableStringPacket_Parameter command, ReadOnlySpan<byte> rows, int size)
    {
        do
        {
            var now = rows[..Math.Min(rows.Length, LongestBody / size * size)];
            Binary(command, now);
            rows = rows[now.Length..];
        }
        while (!rows.IsEmpty);
    }

    /// <summary>A command whose numbers are written one after another.</summary>
    public void Serialized(int command, params ReadOnlySpan<long> numbers)
    {
        TellChanges();
        var body = new COutputBuffer(stackalloc byte[numbers.Length * 10]);
        foreach (var number in numbers)
            body.WriteVariant64(number);
        Send(VarParser.MakeSerialPacket(packet, command, body.Written));
    }

    /// <summary>A message from the message table, with up to three numbers for its text.</summary>
    /// <param name="about">What a question is about, for its answer.</param>
    public void Message(string id, long first = 0, long second = 0, long third = 0, long about = 0) =>
        Words(new(PacketCommandID.PCCOMMAND_GC_MSGSYSTEM_BIN, first, second, third, about), Encoding.ASCII.GetBytes(id));

    /// <summary>A single value that belongs to no record.</summary>
    public void Value(int slot, long value) =>
        Send(VarParser.MakeDataPacket(Short, [new VarDataPair(slot, value)], VarOwnerType.DataVarValueList, Owner));

    /// <summary>Values of one record.</summary>
    /// <param name="owner">Whose record it is, if not the player's own.</param>
    public void Record(ReadOnlySpan<VarDataPair> pairs, long? owner = null) =>
        Send(VarParser.MakeDataPacket(Short, pairs, VarOwnerType.CatagorieDataSet, owner ?? Owner));

    /// <summary>What has changed in records, here and everywhere.</summary>
    void TellChanges() => Player?.World.Changes.Tell();

    /// <summary>An answer that is too long costs its request, not the connection of whoever asked.</summary>
    static ReadOnlySpan<byte> Fitting(ReadOnlySpan<byte> body) =>
        body.Length <= LongestBody
            ? body
            : throw new InvalidOperationException($"A body of {body.Length} bytes is too long for one packet.");

    void Send(int length) => Socket.Send(packet.AsSpan(0, length));
}
