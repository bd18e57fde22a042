namespace Larkon.Shared;

/// <summary>
/// One data table: cells found by the key of their row and the name of their column. A table never changes once it is read, and
/// a missing cell is an answer, not a fault.
/// </summary>
public sealed partial class CSVStream
{
    readonly string text;
    readonly int[] cells;
    readonly List<int> rowStarts;
    readonly Dictionary<string, int> columns = [];
    readonly RowIndex rows;
    readonly Action<string>? report;
    HashSet<string>? missed;
    int width;
    string?[]? strings;
    string[]? keys;

    /// <summary>The name of the table.</summary>
    public string FileName { get; }

    /// <summary>The name of the first column, which holds the keys.</summary>
    public string KeyColumn { get; } = "";

    /// <summary>The keys of the rows in the order of the file.</summary>
    public IReadOnlyList<string> tablekeyList => keys ??= [.. Rows.Select(row => row.Key)];

    public int RowCount => rowStarts.Count - 1;

    /// <summary>The first fault found in the text, with the key of its row, which is empty if the fault concerns no single row. Null without faults.</summary>
    public (string Row, string What)? Fault { get; }

    /// <summary>All rows in the order of the file, for whoever walks through the whole table.</summary>
    public IEnumerable<TableRow> Rows
    {
        get
        {
            for (var row = 0; row < RowCount; row++)
                yield return new TableRow(this, row);
        }
    }

    /// <summary>The row with a key, or none.</summary>
    public TableRow? Row(long key) => rows.Find(key) is >= 0 and var row ? new TableRow(this, row) : null;

    public bool HasColumn(string varName) => columns.ContainsKey(varName);

    /// <summary>The text of a cell, or none.</summary>
    public string? GetStringData(string key, string varName) => String(Find(rows.Find(key), varName));

    /// <inheritdoc cref="GetStringData(string, string)"/>
    public string? GetStringData(long key, string varName) => String(Find(rows.Find(key), varName));

    /// <summary>The number in a cell: -1 when there is no such cell, 0 when it holds something else, which is reported.</summary>
    public long GetIntData(string key, string varName) => NumberIn(rows.Find(key), varName);

    /// <inheritdoc cref="GetIntData(string, string)"/>
    public long GetIntData(long key, string varName) => NumberIn(rows.Find(key), varName);

    internal string KeyOf(int row) => HasKey(row) ? String(rowStarts[row])! : "";

    internal long IdOf(int row) => HasKey(row) ? GetInt(TextAt(cells[rowStarts[row]])) : 0;

    internal string? TextIn(int row, string varName) => String(Find(row, varName));

    // A line may begin with an empty cell, and then with a tab: its key is empty.
    bool HasKey(int row) => cells[rowStarts[row]] is var start && (start == 0 || text[start - 1] != '\t');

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

    // A text is cut out when it is first asked for: most cells are numbers, or nobody reads them.
    string? String(int cell)
    {
        if (cell < 0)
            return null;
        strings ??= new string?[cells.Length];
        return strings[cell] ??= TextAt(cells[cell]).ToString();
    }

    ReadOnlySpan<char> TextAt(int start)
    {
        var rest = text.AsSpan(start);
        var end = rest.IndexOfAny('\t', '\r', '\n');
        return end < 0 ? rest : rest[..end];
    }
}
