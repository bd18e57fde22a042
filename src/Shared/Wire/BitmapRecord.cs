namespace Larkon.Shared;

/// <summary>
/// Reads a record whose vars have consecutive ids: two pairs, the first var, the number of vars, a bit for each var that has a value, and these
/// values.
/// </summary>
static class BitmapRecord
{
    /// <param name="fill">Whether vars without a value are added with 0 instead of being skipped.</param>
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
