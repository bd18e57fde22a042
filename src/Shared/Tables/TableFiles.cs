using System.Text;

namespace Larkon.Shared;

/// <summary>
/// The texts of the tables among the files of a folder. Many hands write some tables, so one may lie in several files that begin
/// with the same line: String.txt, String.mail.txt.
/// </summary>
public sealed class TableFiles(IEnumerable<string> files)
{
    readonly ILookup<string, string> files = files
        .OrderBy(Path.GetFileNameWithoutExtension, StringComparer.Ordinal)
        .ToLookup(file => Path.GetFileName(file).Split('.')[0], StringComparer.OrdinalIgnoreCase);

    /// <summary>The folder of the tables below the content.</summary>
    public const string Folder = "TxtData_Normal";

    public string? Text(string table) =>
        files.Contains(table) ? string.Join('\n', files[table].Select(Read)) : null;

    static string Read(string file)
    {
        var bytes = File.ReadAllBytes(file);
        var text = (bytes is [0xFF, 0xFE, ..] ? Encoding.Unicode : Encoding.UTF8).GetString(bytes);
        return text.StartsWith('\uFEFF') ? text[1..] : text;
    }
}
