using System.Buffers.Binary;
using System.Text;

namespace Larkon.Shared;

/// <summary>
/// Reads the values of a packet's body in their order. If the body is shorter than its counts and lengths say, a <see cref="PacketException"/> is
/// thrown.
/// </summary>
public ref struct CInputBuffer(ReadOnlySpan<byte> body)
{
    readonly ReadOnlySpan<byte> body = body;

    /// <summary>The number of bytes that were read.</summary>
    public int Length { get; private set; }

    public readonly int Remaining => body.Length - Length;

    /// <summary>Reads a number in groups of seven bits, the lowest first. It has at most ten bytes.</summary>
    public long ReadVarint64()
    {
        ulong value = 0;
        var position = Length;
        for (var shift = 0; shift < 70; shift += 7)
        {
            if (position >= body.Length)
                throw Short(position + 1 - Length);
            var next = body[position++];
            value |= (ulong)(next & 0x7F) << shift;
            if (next < 0x80)
                break;
        }
        Length = position;
        return (long)value;
    }

    /// <summary>Reads an integer in the format of <see cref="ReadVarint64"/>, but keeps only the low 32 bits.</summary>
    public int ReadVarint32() => unchecked((int)ReadVarint64());

    public byte ReadByte() => Take(1)[0];

    public short ReadInt16() => BinaryPrimitives.ReadInt16LittleEndian(Take(2));

    public int ReadInt32() => BinaryPrimitives.ReadInt32LittleEndian(Take(4));

    public long ReadInt64() => BinaryPrimitives.ReadInt64LittleEndian(Take(8));

    /// <summary>Reads an ASCII text that follows its length in bytes.</summary>
    public string ReadAsciiString() => ReadFixedLenAscii(ReadTextLength());

    /// <summary>Reads a UTF-16 text that follows its length in bytes.</summary>
    public string ReadUnicodeString() => ReadFixedLenString(ReadTextLength());

    /// <summary>Reads a UTF-16 text of this length in bytes.</summary>
    public string ReadFixedLenString(int nameLength) => Encoding.Unicode.GetString(Take(nameLength));

    /// <summary>Reads an ASCII text of this length.</summary>
    public string ReadFixedLenAscii(int length) => Encoding.ASCII.GetString(Take(length));

    /// <summary>Reads the next bytes.</summary>
    public ReadOnlySpan<byte> Take(int count)
    {
        if (count < 0 || count > Remaining)
            throw Short(count);
        var taken = body.Slice(Length, count);
        Length += count;
        return taken;
    }

    /// <summary>
    /// Checks the number of entries that a packet announces. If they can't fit into the rest of the body, it throws, so that no huge array is
    /// allocated.
    /// </summary>
    public readonly int Count(long announced, int bytesPerEntry) =>
        announced >= 0 && announced <= Remaining / bytesPerEntry
            ? (int)announced
            : throw new PacketException($"{announced} entries of {bytesPerEntry} bytes or more announced, {Remaining} bytes left.");

    int ReadTextLength() => unchecked((short)ReadVarint64());

    readonly PacketException Short(int wanted) =>
        new($"{wanted} bytes expected at byte {Length} of the body, {Remaining} left.");
}
