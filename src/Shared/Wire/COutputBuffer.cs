using System.Buffers.Binary;
using System.Text;

namespace Larkon.Shared;

/// <summary>
/// Writes the values of a packet's body in their order. If they don't fit into the buffer, a <see cref="PacketException"/> is thrown, so that no
/// incomplete packet is sent.
/// </summary>
public ref struct COutputBuffer(Span<byte> buffer)
{
    readonly Span<byte> buffer = buffer;

    /// <summary>The number of bytes that were written.</summary>
    public int Length { get; private set; }

    public readonly ReadOnlySpan<byte> Written => buffer[..Length];

    /// <summary>Writes a number in groups of seven bits, the lowest first: one byte up to 127, ten bytes for negative numbers.</summary>
    public void WriteVariant64(long value)
    {
        var rest = (ulong)value;
        while (rest >= 0x80)
        {
            Next(1)[0] = (byte)(rest | 0x80);
            rest >>= 7;
        }
        Next(1)[0] = (byte)rest;
    }

    public void WriteByte(byte value) => Next(1)[0] = value;

    public void WriteInt16(short value) => BinaryPrimitives.WriteInt16LittleEndian(Next(2), value);

    public void WriteInt32(int value) => BinaryPrimitives.WriteInt32LittleEndian(Next(4), value);

    public void WriteInt64(long value) => BinaryPrimitives.WriteInt64LittleEndian(Next(8), value);

    /// <summary>Writes the length in bytes, then the text as ASCII. Other characters become "?".</summary>
    public void WriteASCIIString(string text) => WriteText(text, Encoding.ASCII);

    /// <summary>Writes the length in bytes, then the text as UTF-16.</summary>
    public void WriteUnicodeString(string text) => WriteText(text, Encoding.Unicode);

    public void WriteArray(scoped ReadOnlySpan<byte> bytes) => bytes.CopyTo(Next(bytes.Length));

    /// <summary>Writes the packet's first bytes, when its length is known.</summary>
    internal readonly void SetBasicHeader(CPacketBasicInfo header)
    {
        buffer[0] = (byte)header.PacketHeader;
        BinaryPrimitives.WriteInt16LittleEndian(buffer[1..], header.PacketLength);
        BinaryPrimitives.WriteInt32LittleEndian(buffer[3..], header.PacketCommanderID);
    }

    void WriteText(string text, Encoding encoding)
    {
        var length = encoding.GetByteCount(text);
        if (length > short.MaxValue)
            throw new PacketException($"A text of {length} bytes is too long for a packet.");
        WriteVariant64(length);
        encoding.GetBytes(text, Next(length));
    }

    internal Span<byte> Next(int count)
    {
        if (count > buffer.Length - Length)
            throw new PacketException($"{count} more bytes do not fit behind {Length} of {buffer.Length}.");
        var next = buffer.Slice(Length, count);
        Length += count;
        return next;
    }
}
