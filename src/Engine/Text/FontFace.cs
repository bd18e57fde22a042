using System.Buffers.Binary;

namespace Larkon.Engine;

/// <summary>A font: its file for drawing, and the widths of its glyphs for the layout.</summary>
public sealed class FontFace
{
    const int CommonCharacters = 0x250;

    readonly ushort[] advances;
    readonly GlyphMap glyphs;
    readonly int[] digits;
    readonly float unitsPerEm;
    readonly float[] commonAdvances = new float[CommonCharacters];

    FontFace(string name, byte[] data, FontTables tables)
    {
        (Name, Data) = (name, data);
        var head = tables["head"];
        var hhea = tables["hhea"];
        unitsPerEm = Math.Max((ushort)1, BinaryPrimitives.ReadUInt16BigEndian(head[18..]));
        Ascent = BinaryPrimitives.ReadInt16BigEndian(hhea[4..]) / unitsPerEm;
        Descent = -BinaryPrimitives.ReadInt16BigEndian(hhea[6..]) / unitsPerEm;
        var count = Math.Max((ushort)1, BinaryPrimitives.ReadUInt16BigEndian(hhea[34..]));
        var hmtx = tables["hmtx"];
        advances = new ushort[Math.Min(count, hmtx.Length / 4)];
        for (var i = 0; i < advances.Length; i++)
            advances[i] = BinaryPrimitives.ReadUInt16BigEndian(hmtx[(i * 4)..]);
        glyphs = new GlyphMap(tables["cmap"].ToArray());
        var even = EvenFigures.Read(tables.Optional("GSUB"));
        digits = [.. Enumerable.Range('0', 10).Select(digit => even.GetValueOrDefault(glyphs[digit], glyphs[digit]))];
        for (var i = 0; i < CommonCharacters; i++)
            commonAdvances[i] = ReadAdvance(i);
    }

    public string Name { get; }

    /// <summary>The bytes of a font file, also if the font comes from a collection.</summary>
    public byte[] Data { get; }

    /// <summary>How far letters reach above the base line, as a fraction of the font size.</summary>
    public float Ascent { get; }

    public float Descent { get; }

    /// <summary>What the host has made of the font.</summary>
    public object? Handle { get; set; }

    /// <summary>Reads a font file, or the first font of a collection.</summary>
    /// <exception cref="InvalidDataException">The file is no TrueType or OpenType font.</exception>
    public static FontFace Read(string name, byte[] data)
    {
        try
        {
            data = FontTables.CutOut(data);
            return new FontFace(name, data, new FontTables(data));
        }
        catch (Exception failure) when (failure is ArgumentException or IndexOutOfRangeException or KeyNotFoundException)
        {
            throw new InvalidDataException($"{name} is not a usable font.", failure);
        }
    }

    public bool Has(int character) => glyphs[character] != 0;

    /// <summary>The number of the glyph for a character; 0 if there is none.</summary>
    public int GlyphOf(int character) => character is >= '0' and <= '9' ? digits[character - '0'] : glyphs[character];

    /// <summary>The width of a character, as a fraction of the font size.</summary>
    public float Advance(int character) => (uint)character < CommonCharacters ? commonAdvances[character] : ReadAdvance(character);

    float ReadAdvance(int character) => advances[Math.Min(GlyphOf(character), advances.Length - 1)] / unitsPerEm;
}
