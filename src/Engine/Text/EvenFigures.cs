/*
 * Maps glyphs to their replacements by walking from the feature list of the table to its lookups,
 * and from each lookup to its pairs of glyphs. Offsets count from the start of the structure that
 * holds them, so each step slices the span anew. FontFace asks the result for the ten digits and
 * keeps the usual glyph where there is no entry. A broken offset makes the slicing throw an
 * ArgumentException, which FontFace.Read reports as an unusable font.
 */
using System.Buffers.Binary;

namespace Larkon.Engine;

/// <summary>
/// Finds a font's digits of equal width, if it has them besides its usual ones.
/// With them columns of numbers line up, and running clocks do not jitter.
/// </summary>
static class EvenFigures
{
    /// <summary>Reads which glyph replaces which, from the font's table "GSUB".</summary>
    public static Dictionary<int, int> Read(ReadOnlySpan<byte> table)
    {
        var found = new Dictionary<int, int>();
        if (table.IsEmpty)
            return found;
        var features = table[U16(table, 6)..];
        var lookups = table[U16(table, 8)..];
        for (var i = 0; i < U16(features, 0); i++)
        {
            var entry = features[(2 + i * 6)..];
            // An entry has six bytes: a tag of four, then the offset of the feature. The tag may
            // occur repeatedly, so the loop goes on after a match.
            if (!entry.StartsWith("tnum"u8))
                continue;
            var feature = features[U16(entry, 4)..];
            // The feature holds indexes into the lookup list, whose offsets begin at byte 2: index
            // 3 is read at 2 + 3 * 2 = 8.
            for (var use = 0; use < U16(feature, 2); use++)
                ReadLookup(lookups[U16(lookups, 2 + U16(feature, 4 + use * 2) * 2)..], found);
        }
        return found;
    }

    static void ReadLookup(ReadOnlySpan<byte> lookup, Dictionary<int, int> found)
    {
        const int Single = 1, Extension = 7;
        for (var i = 0; i < U16(lookup, 4); i++)
        {
            var part = lookup[U16(lookup, 6 + i * 2)..];
            var kind = U16(lookup, 0);
            if (kind == Extension)
            {
                // An extension only wraps another lookup, whose kind and 32-bit offset stand here.
                kind = U16(part, 2);
                part = part[(int)BinaryPrimitives.ReadUInt32BigEndian(part[4..])..];
            }
            if (kind != Single)
                continue;
            var glyphs = Covered(part[U16(part, 2)..]);
            // Format 1 adds one delta to all glyphs, wrapping at 16 bits: 20 + 65526 gives 10.
            // Format 2 lists a replacement for each covered glyph, so the order from Covered
            // matters. The first replacement found for a glyph stays.
            for (var at = 0; at < glyphs.Count; at++)
                found.TryAdd(glyphs[at], U16(part, 0) == 1 ? (glyphs[at] + U16(part, 4)) & 0xffff : U16(part, 6 + at * 2));
        }
    }

    static List<int> Covered(ReadOnlySpan<byte> coverage)
    {
        var glyphs = new List<int>();
        for (var i = 0; i < U16(coverage, 2); i++)
        {
            // Format 1 lists single glyphs; otherwise six-byte ranges follow, with both ends
            // included.
            if (U16(coverage, 0) == 1)
            {
                glyphs.Add(U16(coverage, 4 + i * 2));
                continue;
            }
            for (var glyph = U16(coverage, 4 + i * 6); glyph <= U16(coverage, 6 + i * 6); glyph++)
                glyphs.Add(glyph);
        }
        return glyphs;
    }

    static int U16(ReadOnlySpan<byte> data, int at) => BinaryPrimitives.ReadUInt16BigEndian(data[at..]);
}
