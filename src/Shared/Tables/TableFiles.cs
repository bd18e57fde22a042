using System.Buffers;
using System.Text;
using System.Text.Unicode;

namespace Larkon.Shared;

/// <summary>
/// The text files of the tables in a folder. A table can consist of several files with the same first line, such as String.txt and String.mail.txt.
/// </summary>
public sealed class TableFiles(IEnumerable<string> files)
{
    /// <summary>The folder of the normal tables, below the content folder.</summary>
    public const string Folder = "TxtData_Normal";

    readonly ILookup<string, string> files = files
        .OrderBy(Path.GetFileNameWithoutExtension, StringComparer.Ordinal)
        .ToLookup(TableOf, StringComparer.OrdinalIgnoreCase);

    /// <summary>All tables of a mode. Its own files replace those of the normal mode that have the same name.</summary>
    public static TableFiles Of(ServerMode mode, string content)
    {
        return new(In(mode.TablesName()).UnionBy(In(ServerMode.NORMAL.TablesName()), Path.GetFileName, StringComparer.OrdinalIgnoreCase));

        string[] In(string name) => Path.Combine(content, "TxtData_" + name) is var folder && Directory.Exists(folder) ? Directory.GetFiles(folder, "*.txt") : [];
    }

    /// <summary>The file that contains a row, or else the table's first file; null if there is none.</summary>
    public string? FileOf(string table, string row) =>
        files[table].FirstOrDefault(file => File.ReadLines(file).Any(line => line.Split('\t')[0] == row)) ?? files[table].FirstOrDefault();

    /// <summary>The text of a table, joined from all its files, whatever their encoding; null if there is none.</summary>
    public string? Text(string table)
    {
        if (!files.Contains(table))
            return null;
        var rented = ArrayPool<byte>.Shared.Rent((int)files[table].Sum(file => new FileInfo(file).Length + 1));
        var length = 0;
        foreach (var file in files[table])
        {
            using var stream = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.Read, bufferSize: 0);
            var part = rented.AsSpan(length, (int)stream.Length);
            stream.ReadExactly(part);
            if (part.StartsWith(Encoding.UTF8.Preamble))
                part[..Encoding.UTF8.Preamble.Length].Fill((byte)'\n');
            length += part.Length;
            rented[length++] = (byte)'\n';
        }
        var text = Utf8.IsValid(rented.AsSpan(0, length)) ? Encoding.UTF8.GetString(rented, 0, length) : string.Join('\n', files[table].Select(EditedText.Read));
        ArrayPool<byte>.Shared.Return(rented);
        return EditedText.WithoutQuotes(text);
    }

    static string TableOf(string file) => Path.GetFileName(file).Split('.')[0];
}
