using System.IO.Compression;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>The tables of a server mode, packed for clients: a zip file with a text for each table.</summary>
static class TextBundle
{
    static readonly DateTimeOffset Epoch = new(1980, 1, 1, 0, 0, 0, TimeSpan.Zero);

    /// <summary>Packs the tables. The same ones always give the same bytes, so the version number stays the same. An empty bundle replaces no table.</summary>
    public static byte[] Pack(GameTables tables)
    {
        using var packed = new MemoryStream();
        using (var zip = new ZipArchive(packed, ZipArchiveMode.Create))
        {
            foreach (var table in GameTables.Names)
            {
                if (tables[table]?.Text is not { } text)
                    continue;
                var entry = zip.CreateEntry(table);
                entry.LastWriteTime = Epoch;
                using var writer = new StreamWriter(entry.Open());
                writer.Write(text);
            }
        }
        return packed.ToArray();
    }
}
