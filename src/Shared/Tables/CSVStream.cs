namespace Larkon.Shared;

/// <summary>
/// A data table. Cells are found by the key of the row and the name of the column. The table never changes after reading, and a missing cell is not
/// an error.
/// </summary>
public sealed partial class CSVStream
{
    readonly int[] cells;
    readonly List<int> rowStarts;
    readonly Dictionary<string, int> columns = [];
    readonly RowIndex rows;
    readonly Action<string>? report;
    HashSet<string>? missed;
    int width;
    string?[]? strings;
    string[]? keys;

    public string FileName { get; }

    /// <summary>The whole text that was read.</summary>
    public string Text { get; }

    /// <summary>The name of the first column, which contains the keys.</summary>
    public string KeyColumn { get; } = "";

    /// <summary>The keys of the rows, in the order of the file.</summary>
    public IReadOnlyList<string> tablekeyList => keys ??= [.. Rows.Select(row => row.Key)];

    public int RowCount => rowStarts.Count - 1;

    /// <summary>The first fault found in the text, with the key of its row, which is empty if the fault concerns no single row. Null without faults.</summary>
    public (string Row, string What)? Fault { get; }

    /// <summary>All rows, in the order of the file.</summary>
    public IEnumerable<TableRow> Rows
    {
        get
        {
            for (var row = 0; row < RowCount; row++)
                yield return new TableRow(this, row);
        }
    }

    /// <summary>The row with this key; null if there is none.</summary>
    public TableRow? Row(long key) => rows.Find(key) is >= 0 and var row ? new TableRow(this, row) : null;

    public bool HasColumn(string varName) => columns.ContainsKey(varName);

    /// <summary>The text of a cell; null if there is none.</summary>
    public string? GetStringData(string key, string varName) => String(Find(rows.Find(key), varName));

    /// <inheritdoc cref="GetStringData(string, string)"/>
    public string? GetStringData(long key, string varName) => String(Find(rows.Find(key), varName));

    /// <summary>The number in a cell. Returns -1 if there is no such cell, and 0 if it doesn't contain a whole number, which is reported.</summary>
    public long GetIntData(string key, string varName) => NumberIn(rows.Find(key), varName);

    /// <inheritdoc cref="GetIntData(string, string)"/>
    public long GetIntData(long key, string varName) => NumberIn(rows.Find(key), varName);

    internal string KeyOf(int row) => HasKey(row) ? String(rowStarts[row])! : "";

    internal long IdOf(int row) => HasKey(row) ? GetInt(TextAt(cells[rowStarts[row]])) : 0;

    internal string? TextIn(int row, string varName) => String(Find(row, varName));

    // If a line begins with a tab, its first cell is empty, and so is its key.
    bool HasKey(int row) => cells[rowStarts[row]] is var start && (start == 0 || Text[start - 1] != '\t');

    int Find(int row, string varName)
    {
        if (!columns.TryGetValue(varName, out var column))
        {
            if ((missed ??= []).Add(varName))
                report?.Invoke($"Table {FileName} has no column {varName}.");
            return -1;
        }
        if (row < 0)
            return -1;
        var cell = rowStarts[row] + column;
        return cell < rowStarts[row + 1] ? cell : -1;
    }

    // The string is created when it is first requested, because most cells are numbers or are never read.
    string? String(int cell)
    {
        if (cell < 0)
            return null;
        strings ??= new string?[cells.Length];
        return strings[cell] ??= TextAt(cells[cell]).ToString();
    }

    ReadOnlySpan<char> TextAt(int start)
    {
        var rest = Text.AsSpan(start);
        var end = rest.IndexOfAny('\t', '\r', '\n');
        return end < 0 ? rest : rest[..end];
    }
}
