namespace Larkon.Shared;

/// <summary>
/// The body of a record whose vars have numbers in a row: two leading pairs, the first var and how many follow, a bit for each
/// that has a value, and those values.
/// </summary>
static class BitmapRecord
{
    /// <param name="fill">Vars without a value count as 0 instead of being left out.</param>
    public static void Read(ReadOnlySpan<byte> body, bool fill, List<VarDataPair> into)
    {
        var reader = new CInputBuffer(body);
        into.Add(new VarDataPair(reader.ReadInt16(), reader.ReadInt64()));
        into.Add(new VarDataPair(reader.ReadInt16(), reader.ReadInt64()));
        var first = reader.ReadInt16();
        var count = (ushort)reader.ReadInt16();
        var bitmap = reader.Take(reader.ReadByte());
        if (count > bitmap.Length * 8)
            throw new PacketException($"A record announces {count} vars, its bitmap has {bitmap.Length * 8}.");
        for (var i = 0; i < count; i++)
        {
            if ((bitmap[i / 8] >> (i % 8) & 1) == 1)
                into.Add(new VarDataPair(first + i, reader.ReadVarint64()));
            else if (fill)
                into.Add(new VarDataPair(first + i, 0));
        }
    }
}
