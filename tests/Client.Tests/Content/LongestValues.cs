/*
 * Gives StringManager the longest possible values, so that a filled template shows its worst case.
 * The key of a row is ignored: player data is 9999 throughout, and a table column yields its one
 * longest cell, which is searched once and then remembered.
 */
using Larkon.Shared;

namespace Larkon.Client.Tests;

/// <summary>Fills templates with the longest text or number of each column. A text that fits with these always fits.</summary>
sealed class LongestValues(CSVDataParser tables) : ITextSource
{
    const long Number = 9999;
    const string Name = "Wetbootsmill";

    readonly Dictionary<(string, string), string?> longest = [];

    public CSVStream? GetCSVTable(string tableName) => tables.GetCSVTable(tableName);

    public string? GetCSVData(string tableName, string fieldName, long key)
    {
        if (tableName is "User" or "GuildName")
            return Name;
        var table = tableName == "Commander2" ? "Commander" : tableName;
        if (!longest.TryGetValue((table, fieldName), out var cell))
        {
            // A cell may be the id of a String row, so that row's text is measured, or else the
            // cell itself. The cell is returned, not the text.
            longest[(table, fieldName)] = cell = tables.Tables.Rows(table)
                .Select(row => row.Text(fieldName))
                .MaxBy(id => (tables.Tables["String"]!.GetStringData(id ?? "", "STR_STRING_KR") ?? id)?.Length);
        }
        return cell;
    }

    public long GetEnum(string name) => tables.GetEnum(name);

    public long GetPlayerData(long var, long key) => Number;

    /// <summary>Replaces all placeholders of a text.</summary>
    public static string Fill(string template) =>
        StringManager.Instance.MakeString(template, [Number, Number, Number, Number, Number, Number], 0, Number)!;
}
