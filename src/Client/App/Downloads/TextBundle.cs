using System.IO.Compression;
using System.Text;

namespace Larkon.Client;

/// <summary>Reads downloaded data tables: a zip file with a text for each table.</summary>
static class TextBundle
{
    /// <summary>The most bytes of all texts together. A small file could contain more than fits into the memory.</summary>
    const long Largest = 64 << 20;

    /// <summary>Reads the texts by the names of the tables. An invalid file is logged and returns null.</summary>
    public static IReadOnlyDictionary<string, string>? Read(string name, byte[]? file)
    {
        if (file is null)
            return null;
        try
        {
            var texts = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
            using var zip = new ZipArchive(new MemoryStream(file));
            // The lengths can be forged, and then their sum is too high for a long.
            if (zip.Entries.Sum(entry => (double)entry.Length) is > Largest and var length)
                throw new InvalidDataException($"Unpacked they have {length:#,0} bytes.");
            foreach (var entry in zip.Entries)
            {
                using var reader = new StreamReader(entry.Open(), Encoding.UTF8);
                texts[Path.GetFileNameWithoutExtension(entry.Name)] = reader.ReadToEnd();
            }
            return texts;
        }
        catch (InvalidDataException failure)
        {
            Log.Warning($"The tables {name} are broken: {failure.Message}");
            return null;
        }
    }
}
