using System.Buffers.Binary;
using System.Text;

namespace Larkon.Shared;

/// <summary>A complete packet within the received bytes: its header fields and its body, without a copy. It is valid only as long as these bytes are.</summary>
public readonly ref struct Packet
{
    readonly ReadOnlySpan<byte> bytes;

    /// <exception cref="PacketException">The packet is shorter than its header, or its kind is unknown.</exception>
    public Packet(ReadOnlySpan<byte> bytes)
    {
        if (bytes.Length < CPacketBasicInfo.Size || bytes.Length < HeaderSize((PacketHeader)bytes[0]))
            throw new PacketException($"A packet of {bytes.Length} bytes is shorter than its header.");
        this.bytes = bytes;
    }

    public PacketHeader Kind => (PacketHeader)bytes[0];

    public int PacketLength => bytes.Length;

    /// <summary>The command of a serialized packet.</summary>
    public int PacketCommanderID => BinaryPrimitives.ReadInt32LittleEndian(bytes[3..]);

    public VarOwnerType OwnerType => (VarOwnerType)bytes[7];

    public long OwnerID => BinaryPrimitives.ReadInt64LittleEndian(bytes[(Kind == PacketHeader.HEADER_DATAPACKET4 ? 7 : 8)..]);

    /// <summary>The var whose value a string packet contains.</summary>
    public int VarType => BinaryPrimitives.ReadInt32LittleEndian(bytes[16..]);

    /// <summary>The command and the parameters of a text or binary packet.</summary>
    public VariableStringPacket_Parameter Param => new(Par(0), Par(1), Par(2), Par(3), Par(4), Par(5));

    public ReadOnlySpan<byte> Body => bytes[HeaderSize(Kind)..];

    /// <summary>The number of commands in a command packet.</summary>
    public int CommandCount => Body.Length / sizeof(int);

    public int Command(int index) => BinaryPrimitives.ReadInt32LittleEndian(Body[(index * sizeof(int))..]);

    public string AsciiText => Encoding.ASCII.GetString(Body);

    public string UnicodeText => Encoding.Unicode.GetString(Body);

    /// <summary>Adds the vars and values of a data packet to a list.</summary>
    public void ReadPairs(List<VarDataPair> into)
    {
        if (Kind == PacketHeader.HEADER_DATAPACKET4)
        {
            BitmapRecord.Read(Body, fill: bytes[15] == 1, into);
            return;
        }
        var reader = new CInputBuffer(Body);
        while (reader.Remaining > 0)
            into.Add(new VarDataPair(reader.ReadVarint32(), reader.ReadVarint64()));
    }

    /// <summary>The length of the header in bytes.</summary>
    public static int HeaderSize(PacketHeader kind) => kind switch
    {
        PacketHeader.HEADER_DATAPACKET or PacketHeader.HEADER_COMMANDPACKET or PacketHeader.HEADER_DATAPACKET4 => 16,
        PacketHeader.HEADER_VARLENGTH_STRINGPACKET => 20,
        PacketHeader.HEADER_COMMANDPACKET_WITHVARIABLELENGTHSTRING or PacketHeader.HEADER_BINARYDATA_PACKET => 64,
        PacketHeader.HEADER_SERIALIZE_PACKET_VER2 => CPacketBasicInfo.Size,
        _ => throw new PacketException($"Packets of kind {(int)kind} have no layout."),
    };

    long Par(int index) => BinaryPrimitives.ReadInt64LittleEndian(bytes[(16 + index * sizeof(long))..]);
}
