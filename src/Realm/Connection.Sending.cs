using System.Text;
using Larkon.Shared;

namespace Larkon.Realm;

// Commands and values to the client. Changed records are sent before each command, because the client may read them when the command arrives.
sealed partial class Connection
{
    /// <summary>The most bytes that can follow the numbers of a command.</summary>
    static readonly int LongestBody = VarParser.MAX_PACKETSIZE - Packet.HeaderSize(PacketHeader.HEADER_BINARYDATA_PACKET);

    readonly byte[] packet = new byte[short.MaxValue];

    long Owner => Player?.Id ?? 0;

    /// <summary>The part of the buffer that most packets can use: clients accept longer packets only if they are serialized.</summary>
    Span<byte> Short => packet.AsSpan(0, VarParser.MAX_PACKETSIZE);

    public void Command(int command, params ReadOnlySpan<long> numbers)
    {
        TellChanges();
        Send(VarParser.MakeCommandWithParameters(Short, command, Owner, numbers));
    }

    /// <summary>Sends a command with numbers and a text.</summary>
    public void Words(in VariableStringPacket_Parameter command, string text) => Words(command, Encoding.Unicode.GetBytes(text));

    public void Words(in VariableStringPacket_Parameter command, ReadOnlySpan<byte> text)
    {
        TellChanges();
        Send(VarParser.MakeCommandPacketWithVariableLenString(Short, command, Fitting(text), VarOwnerType.DataVarValueList, Owner));
    }

    /// <summary>Sends a command with numbers and bytes.</summary>
    public void Binary(in VariableStringPacket_Parameter command, ReadOnlySpan<byte> data)
    {
        TellChanges();
        Send(VarParser.MakeBinaryPacket(Short, command, Fitting(data), VarOwnerType.DataVarValueList, Owner));
    }

    /// <summary>Sends a list whose rows all have the same size, in several packets if it is long. The client appends the rows of each packet.</summary>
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

    /// <summary>Sends a command with numbers in a format of variable length.</summary>
    public void Serialized(int command, params ReadOnlySpan<long> numbers)
    {
        TellChanges();
        var body = new COutputBuffer(stackalloc byte[numbers.Length * 10]);
        foreach (var number in numbers)
            body.WriteVariant64(number);
        Send(VarParser.MakeSerialPacket(packet, command, body.Written));
    }

    /// <summary>Shows a message of the message table, with up to three numbers for its text.</summary>
    /// <param name="about">The id of what a question is about; the client needs it when the player answers.</param>
    public void Message(string id, long first = 0, long second = 0, long third = 0, long about = 0) =>
        Words(new(PacketCommandID.PCCOMMAND_GC_MSGSYSTEM_BIN, first, second, third, about), Encoding.ASCII.GetBytes(id));

    /// <summary>Sends a single value that belongs to no record.</summary>
    public void Value(int slot, long value) =>
        Send(VarParser.MakeDataPacket(Short, [new VarDataPair(slot, value)], VarOwnerType.DataVarValueList, Owner));

    /// <summary>Sends values of one record.</summary>
    /// <param name="owner">The id under which the client stores the record; null for its player's own id.</param>
    public void Record(ReadOnlySpan<VarDataPair> pairs, long? owner = null) =>
        Send(VarParser.MakeDataPacket(Short, pairs, VarOwnerType.CatagorieDataSet, owner ?? Owner));

    /// <summary>Sends changed records to all clients that know them.</summary>
    void TellChanges() => Player?.World.Changes.Tell();

    /// <summary>Throws if a body is too long for one packet. So only this request fails, and the connection stays open.</summary>
    static ReadOnlySpan<byte> Fitting(ReadOnlySpan<byte> body) =>
        body.Length <= LongestBody
            ? body
            : throw new InvalidOperationException($"A body of {body.Length} bytes is too long for one packet.");

    void Send(int length) => Socket.Send(packet.AsSpan(0, length));
}
