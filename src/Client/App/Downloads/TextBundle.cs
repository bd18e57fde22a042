using System.IO.Compression;
using System.Text;

namespace Larkon.Client;

/// <summary>Downloaded data tables: a zip file of texts that have the tables' names.</summary>
static class TextBundle
{
    const long LargestText = 64 << 20;

    /// <summary>Unpacks the texts by their names; a broken file is none, and is logged.</summary>
    public static IReadOnlyDictionary<string, string>? Read(string name, byte[]? file)
    {
        if (file is null)
            return null;
        try
        {
            var texts = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
            using var zip = new ZipArchive(new MemoryStream(file));
            foreach (var entry in zip.Entries)
            {
                if (entry.Length > LargestText)
                    throw new InvalidDataException($"{entry.Name} has {entry.Length:#,0} bytes.");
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
