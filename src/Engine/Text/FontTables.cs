/*
 * Reads the directory of a font file and hands out its tables as views into the same array,
 * without copying. FontFace.Read first passes the file through CutOut, which turns a collection
 * into a single font, and then builds the instance that it reads from. CutOut itself uses an
 * instance on the whole collection to learn the number and lengths of the tables.
 */
using System.Buffers.Binary;
using System.Text;

namespace Larkon.Engine;

/// <summary>The named tables of a TrueType or OpenType file.</summary>
sealed class FontTables
{
    readonly byte[] data;
    readonly Dictionary<string, (int Offset, int Length)> tables = [];

    public FontTables(byte[] data, int start = 0)
    {
        this.data = data;
        var count = BinaryPrimitives.ReadUInt16BigEndian(data.AsSpan(start + 4));
        for (var i = 0; i < count; i++)
        {
            // The directory begins 12 bytes after the font's header, with 16 bytes an entry: tag,
            // checksum, offset, length. Offsets count from the beginning of the file, not from
            // start.
            var entry = data.AsSpan(start + 12 + i * 16, 16);
            tables[Encoding.ASCII.GetString(entry[..4])] =
                (BinaryPrimitives.ReadInt32BigEndian(entry[8..]), BinaryPrimitives.ReadInt32BigEndian(entry[12..]));
        }
    }

    /// <summary>
    /// A missing table throws KeyNotFoundException, which FontFace.Read turns into
    /// InvalidDataException.
    /// </summary>
    public ReadOnlySpan<byte> this[string name] => data.AsSpan(tables[name].Offset, tables[name].Length);

    /// <summary>A table that not every font has; empty if it is missing.</summary>
    public ReadOnlySpan<byte> Optional(string name) => tables.ContainsKey(name) ? this[name] : [];

    /// <summary>The first font of a collection as a file of its own; any other file unchanged.</summary>
    public static byte[] CutOut(byte[] file)
    {
        if (!file.AsSpan().StartsWith("ttcf"u8))
            return file;
        var start = BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(12));
        var source = new FontTables(file, start);
        var header = 12 + source.tables.Count * 16;
        var single = new byte[header + source.tables.Values.Sum(table => Padded(table.Length))];
        // The directory is copied with its old offsets, which the loop reads and then replaces
        // with the table's new place.
        file.AsSpan(start, header).CopyTo(single);
        var at = header;
        for (var entry = 12; entry < header; entry += 16)
        {
            var offset = BinaryPrimitives.ReadInt32BigEndian(single.AsSpan(entry + 8));
            var length = BinaryPrimitives.ReadInt32BigEndian(single.AsSpan(entry + 12));
            file.AsSpan(offset, length).CopyTo(single.AsSpan(at));
            BinaryPrimitives.WriteInt32BigEndian(single.AsSpan(entry + 8), at);
            at += Padded(length);
        }
        return single;

        // Rounds up to a multiple of four, so 5 becomes 8 and 8 stays.
        static int Padded(int length) => (length + 3) & ~3;
    }
}
