using System.Text;
using System.Text.RegularExpressions;
using System.Text.Unicode;

namespace Larkon.Shared;

/// <summary>Reads text files as editors and spreadsheets leave them.</summary>
public static partial class EditedText
{
    /// <summary>What older programs on Windows write.</summary>
    static readonly Encoding OldWindows = CodePagesEncodingProvider.Instance.GetEncoding(1252)!;

    /// <summary>Reads a file in the encoding that its byte order mark names. Without a mark that is UTF-8, or else the one of older programs on Windows.</summary>
    public static string Read(string file) => File.ReadAllText(file, Utf8.IsValid(File.ReadAllBytes(file)) ? Encoding.UTF8 : OldWindows);

    /// <summary>Takes away the quotes that a spreadsheet has put around cells, and halves those inside.</summary>
    public static string WithoutQuotes(string table) => QuotedCell().Replace(table, cell => cell.Groups[1].Value.Replace("\"\"", "\"", StringComparison.Ordinal));

    [GeneratedRegex("""
        "(?<=(?:^|[\t\r\n])")((?:[^"\t\r\n]|"")*)"(?=[\t\r\n]|$)
        """)]
    private static partial Regex QuotedCell();
}
