namespace Larkon.Shared;

public sealed partial class CSVStream
{
    const char ByteOrderMark = '\uFEFF';

    /// <summary>
    /// Reads tab-separated text. The first line names the columns, the first cell of any other line is its key; of two with the
    /// same name the first counts. Empty cells are left out, in the header and in the rows: what follows them moves one column to
    /// the left.
    /// </summary>
    /// <param name="report">Hears what is wrong with the text, each kind of fault once. The rest is read all the same.</param>
    public CSVStream(string fileName, string text, Action<string>? report = null)
    {
        var faults = new TableFaults(fileName);
        FileName = fileName;
        this.text = text = Readable(text, faults);

        var found = new List<int>(text.Length / 4);
        var position = text.StartsWith(ByteOrderMark) ? 1 : 0;
        NextLine(text, ref position, found, out _);
        NameColumns(found, faults);
        var width = found.Count;
        found.Clear();

        var starts = new List<int> { 0 };
        while (NextLine(text, ref position, found, out var key))
        {
            if (!rows.TryAdd(key, keys.Count))
            {
                faults.Add("the key is taken, the first row with it counts", key);
                found.RemoveRange(starts[^1], found.Count - starts[^1]);
                continue;
            }
            if (found.Count - starts[^1] != width)
                faults.Add($"{found.Count - starts[^1]} cells in place of {width}", key);
            keys.Add(key);
            starts.Add(found.Count);
        }
        cells = [.. found];
        rowStarts = [.. starts];
        faults.Tell(report);
    }

    static string Readable(string text, TableFaults faults)
    {
        if (text.Contains('\uFFFD') || text.Contains('\0'))
            faults.Add("the text is not UTF-8, some characters are lost");
        return text.Replace("\0", "");
    }

    void NameColumns(List<int> header, TableFaults faults)
    {
        for (var column = 0; column < header.Count; column++)
        {
            var name = TextAt(header[column]).ToString();
            if (!columns.TryAdd(name, column))
                faults.Add($"the column {name} is there twice, the first one counts");
        }
    }

    /// <summary>Adds where each filled cell of the next line begins. Lines end at either of the usual characters, empty ones don't count.</summary>
    static bool NextLine(string text, ref int position, List<int> cells, out string key)
    {
        key = "";
        while (position < text.Length && text[position] is '\r' or '\n')
            position++;
        if (position == text.Length)
            return false;
        for (var line = position; ; position++)
        {
            var start = position;
            var length = text.AsSpan(start).IndexOfAny('\t', '\r', '\n');
            position = length < 0 ? text.Length : start + length;
            if (position > start)
                cells.Add(start);
            if (start == line)
                key = text[start..position];
            if (position == text.Length || text[position] != '\t')
                return true;
        }
    }
}
