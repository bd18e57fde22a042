/*
 * Looks up glyph numbers directly in the bytes of the table. The constructor chooses one subtable,
 * and the indexer sends each character to Wide for format 12 or to Narrow for format 4. Both do a
 * binary search, which relies on the font's ranges being sorted.
 */
using System.Buffers.Binary;

namespace Larkon.Engine;

/// <summary>Finds the glyph for a character in a font's table "cmap", which may have format 4 or 12.</summary>
sealed class GlyphMap
{
    readonly byte[] map;
    /// <summary>
    /// Where the chosen subtable begins. Zero means none, as the table's own header lies there.
    /// </summary>
    readonly int table;
    readonly bool isWide;

    public GlyphMap(byte[] map)
    {
        this.map = map;
        var count = U16(2);
        for (var i = 0; i < count; i++)
        {
            var (platform, encoding) = (U16(4 + i * 8), U16(6 + i * 8));
            var offset = (int)U32(8 + i * 8);
            // Other subtables number characters in ways that are not Unicode, so they are skipped.
            var isUnicode = platform == 0 || (platform == 3 && encoding is 1 or 10);
            var format = isUnicode ? U16(offset) : 0;
            // Format 12 wins in whatever order they come, since format 4 ends at 0xffff.
            if (format == 12 || (format == 4 && !isWide))
                (table, isWide) = (offset, format == 12);
        }
    }

    /// <summary>The glyph of a character; 0 if the font has none.</summary>
    public int this[int character] => table == 0 ? 0 : isWide ? Wide(character) : Narrow(character);

    int U16(int at) => BinaryPrimitives.ReadUInt16BigEndian(map.AsSpan(at));

    uint U32(int at) => BinaryPrimitives.ReadUInt32BigEndian(map.AsSpan(at));

    int Wide(int character)
    {
        // Groups have 12 bytes: first character, last character, first glyph. If a group starts at
        // character 1000 with glyph 50, character 1003 gets 53. With no groups high is -1 and the
        // result 0.
        var (low, high) = (0, (int)U32(table + 12) - 1);
        while (low <= high)
        {
            var middle = (low + high) / 2;
            var group = table + 16 + middle * 12;
            if (character < U32(group))
                high = middle - 1;
            else if (character > U32(group + 4))
                low = middle + 1;
            else
                return (int)(U32(group + 8) + (uint)character - U32(group));
        }
        return 0;
    }

    int Narrow(int character)
    {
        if (character > 0xffff)
            return 0;
        var segments = U16(table + 6) / 2;
        // Four arrays follow each other with two bytes per segment: ends, starts, deltas and range
        // offsets. Two padding bytes lie after the ends.
        var (ends, starts) = (table + 14, table + 16 + segments * 2);
        var (low, high) = (0, segments - 1);
        // Finds the first segment that ends at or after the character. It may still start after
        // it, so both bounds are checked below.
        while (low < high)
        {
            var middle = (low + high) / 2;
            if (U16(ends + middle * 2) < character)
                low = middle + 1;
            else
                high = middle;
        }
        var start = U16(starts + low * 2);
        if (character < start || character > U16(ends + low * 2))
            return 0;
        var delta = U16(starts + segments * 2 + low * 2);
        var rangeAt = starts + segments * 4 + low * 2;
        var range = U16(rangeAt);
        // The delta wraps at 16 bits: character 65 with delta 65500 gives glyph 29.
        if (range == 0)
            return (character + delta) & 0xffff;
        // The range offset counts from the place where it is stored itself. A zero found there
        // means no glyph and must not get the delta.
        var glyph = U16(rangeAt + range + (character - start) * 2);
        return glyph == 0 ? 0 : (glyph + delta) & 0xffff;
    }
}
