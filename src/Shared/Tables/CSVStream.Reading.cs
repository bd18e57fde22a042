namespace Larkon.Shared;

public sealed partial class CSVStream
{
    const char ByteOrderMark = '\uFEFF';
    const char Unreadable = '\uFFFD';

    /// <summary>
    /// Reads tab-separated text. The first line contains the names of the columns, the first cell of each other line is its key. If a name or key
    /// occurs twice, the first one counts. Empty cells are skipped, so the following cells move one column to the left. The text may be joined from
    /// several files that begin with the same line.
    /// </summary>
    /// <param name="report">Receives each kind of fault once, and later the names of requested columns that don't exist. Reading continues.</param>
    public CSVStream(string fileName, string text, Action<string>? report = null)
    {
        var faults = new TableFaults(fileName);
        FileName = fileName;
        this.report = report;
        if (text.Contains('\0'))
        {
            faults.Add("the text is not UTF-8, read without its zero bytes");
            text = text.Replace("\0", "");
        }
        Text = text;

        var lines = text.AsSpan().Count('\n') + 1;
        rows = new RowIndex(lines);
        rowStarts = new List<int>(lines + 1) { 0 };

        cells = Separators.Of(text);
        var separator = 0;
        var position = text.StartsWith(ByteOrderMark) ? 1 : 0;
        var moved = new List<(string Column, int Row)>();
        while (position < text.Length)
        {
            var line = position;
            var start = rowStarts[^1];
            var end = ReadLine(ref separator, ref position, start);
            var filled = cells.AsSpan(start, end - start);
            if (filled.IsEmpty)
                continue;
            var key = TextAt(line);
            if (columns.Count == 0)
            {
                KeyColumn = key.ToString();
                NameColumns(filled, faults);
            }
            else if (key.SequenceEqual(KeyColumn))
            {
                if (MovedColumn(filled) is { } column)
                    moved.Add((column, RowCount));
            }
            else if (!rows.TryAdd(key, RowCount))
                faults.Add("the key is taken, the first row with it counts", key.ToString());
            else
            {
                rowStarts.Add(end);
                if (filled.Length != width)
                    faults.Add($"{filled.Length} cells in place of {width}", key.ToString());
            }
        }
        foreach (var (column, row) in moved)
            faults.Add($"a part that begins here has the column {column} in another place", row < RowCount ? KeyOf(row) : "");
        if (text.IndexOf(Unreadable) is >= 0 and var place)
            faults.Add("some characters can't be read", RowAt(place));
        faults.Tell(report);
        Fault = faults.First;
    }

    /// <summary>Replaces the separators of a line in the array by the positions of its non-empty cells, to save memory.</summary>
    int ReadLine(ref int separator, ref int position, int cell)
    {
        while (true)
        {
            var end = cells[separator++];
            if (end > position)
                cells[cell++] = position;
            position = end + 1;
            if (end == Text.Length || Text[end] != '\t')
                return cell;
        }
    }

    string RowAt(int place)
    {
        var row = RowCount - 1;
        while (row >= 0 && cells[rowStarts[row]] > place)
            row--;
        return row < 0 ? KeyColumn : KeyOf(row);
    }

    void NameColumns(ReadOnlySpan<int> header, TableFaults faults)
    {
        width = header.Length;
        for (var column = 0; column < header.Length; column++)
        {
            var name = TextAt(header[column]).ToString();
            if (!columns.TryAdd(name, column))
                faults.Add($"the column {name} is there twice, the first one counts");
        }
    }

    /// <summary>The first column of a later file that has another position than in the first file; null if there is none.</summary>
    string? MovedColumn(ReadOnlySpan<int> header)
    {
        for (var column = 0; column < header.Length; column++)
        {
            var name = TextAt(header[column]).ToString();
            if (columns.GetValueOrDefault(name, -1) != column)
                return name;
        }
        return null;
    }
}
