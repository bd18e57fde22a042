using System.Buffers.Binary;
using System.Text;

namespace Larkon.Shared;

/// <summary>
/// Writes the values of a packet's body one after another. What does not fit into the buffer is refused with a
/// <see cref="PacketException"/>, so that no half body is ever sent.
/// </summary>
public ref struct COutputBuffer(Span<byte> buffer)
{
    readonly Span<byte> buffer = buffer;

    /// <summary>How many bytes have been written.</summary>
    public int Length { get; private set; }

    public readonly ReadOnlySpan<byte> Written => buffer[..Length];

    /// <summary>A number in groups of seven bits: one byte up to 127, ten for every negative number.</summary>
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

    /// <summary>An ASCII text after its number of bytes. Other characters become "?".</summary>
    public void WriteASCIIString(string text) => WriteText(text, Encoding.ASCII);

    /// <summary>A UTF-16 text after its number of bytes.</summary>
    public void WriteUnicodeString(string text) => WriteText(text, Encoding.Unicode);

    public void WriteArray(scoped ReadOnlySpan<byte> bytes) => bytes.CopyTo(Next(bytes.Length));

    /// <summary>Fills in the start of a packet, now that its length is known.</summary>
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
