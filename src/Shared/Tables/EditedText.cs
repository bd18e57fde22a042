using System.Text;
using System.Text.RegularExpressions;
using System.Text.Unicode;

namespace Larkon.Shared;

/// <summary>Reads text files that were saved by any editor or spreadsheet.</summary>
public static partial class EditedText
{
    /// <summary>The encoding of older programs on Windows.</summary>
    static readonly Encoding OldWindows = CodePagesEncodingProvider.Instance.GetEncoding(1252)!;

    /// <summary>Reads a file in the encoding of its byte order mark; without a mark as UTF-8, or else in that of older programs on Windows.</summary>
    public static string Read(string file) => File.ReadAllText(file, Utf8.IsValid(File.ReadAllBytes(file)) ? Encoding.UTF8 : OldWindows);

    /// <summary>Removes the quotes that spreadsheets put around cells, and halves doubled quotes inside.</summary>
    public static string WithoutQuotes(string table) => QuotedCell().Replace(table, cell => cell.Groups[1].Value.Replace("\"\"", "\"", StringComparison.Ordinal));

    [GeneratedRegex("""
        "(?<=(?:^|[\t\r\n])")((?:[^"\t\r\n]|"")*)"(?=[\t\r\n]|$)
        """)]
    private static partial Regex QuotedCell();
}
