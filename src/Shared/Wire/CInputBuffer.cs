using System.Buffers.Binary;
using System.Text;

namespace Larkon.Shared;

/// <summary>
/// Reads the values of a packet's body in their order. Nothing is read past the end: a body that is shorter than its own
/// counts and lengths say ends the reading with a <see cref="PacketException"/>.
/// </summary>
public ref struct CInputBuffer(ReadOnlySpan<byte> body)
{
    readonly ReadOnlySpan<byte> body = body;

    /// <summary>How many bytes have been read.</summary>
    public int Length { get; private set; }

    public readonly int Remaining => body.Length - Length;

    /// <summary>A number in groups of seven bits, the lowest first. It ends after ten bytes at the latest.</summary>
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

    /// <summary>The same number, of which only the low 32 bits count.</summary>
    public int ReadVarint32() => unchecked((int)ReadVarint64());

    public byte ReadByte() => Take(1)[0];

    public short ReadInt16() => BinaryPrimitives.ReadInt16LittleEndian(Take(2));

    public int ReadInt32() => BinaryPrimitives.ReadInt32LittleEndian(Take(4));

    public long ReadInt64() => BinaryPrimitives.ReadInt64LittleEndian(Take(8));

    /// <summary>An ASCII text after its number of bytes.</summary>
    public string ReadAsciiString() => ReadFixedLenAscii(ReadTextLength());

    /// <summary>A UTF-16 text after its number of bytes.</summary>
    public string ReadUnicodeString() => ReadFixedLenString(ReadTextLength());

    /// <summary>A UTF-16 text whose number of bytes an earlier value told.</summary>
    public string ReadFixedLenString(int nameLength) => Encoding.Unicode.GetString(Take(nameLength));

    /// <summary>An ASCII text whose number of bytes an earlier value told.</summary>
    public string ReadFixedLenAscii(int length) => Encoding.ASCII.GetString(Take(length));

    /// <summary>The next bytes as they are.</summary>
    public ReadOnlySpan<byte> Take(int count)
    {
        if (count < 0 || count > Remaining)
            throw Short(count);
        var taken = body.Slice(Length, count);
        Length += count;
        return taken;
    }

    /// <summary>
    /// Checks a number of entries that the packet announces against what can still follow, so that nobody makes room for more.
    /// </summary>
    public readonly int Count(long announced, int bytesPerEntry) =>
        announced >= 0 && announced <= Remaining / bytesPerEntry
            ? (int)announced
            : throw new PacketException($"{announced} entries of {bytesPerEntry} bytes or more announced, {Remaining} bytes left.");

    int ReadTextLength() => unchecked((short)ReadVarint64());

    readonly PacketException Short(int wanted) =>
        new($"{wanted} bytes expected at byte {Length} of the body, {Remaining} left.");
}
