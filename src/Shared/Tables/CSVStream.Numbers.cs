using System.Globalization;

namespace Larkon.Shared;

public sealed partial class CSVStream
{
    /// <summary>The content of a cell that is empty on purpose.</summary>
    const string Blank = "-";

    HashSet<string>? misread;

    /// <summary>Reads a whole decimal number. Any other text returns 0.</summary>
    public static long GetInt(ReadOnlySpan<char> text) => TryNumber(text, out var number) ? number : 0;

    /// <summary>
    /// The first cell that contains no number although most cells of its column do, for example "980,000"; null if there is none. Row is the key of
    /// its row.
    /// </summary>
    public (string Row, string What)? FindMisspeltNumber()
    {
        foreach (var (name, column) in columns)
        {
            var (numbers, others, first) = (0, 0, -1);
            for (var row = 0; row < RowCount; row++)
            {
                var cell = rowStarts[row] + column;
                if (cell >= rowStarts[row + 1])
                    continue;
                var text = TextAt(cells[cell]);
                if (TryNumber(text, out _))
                    numbers++;
                else if (text is not Blank && others++ == 0)
                    first = row;
            }
            if (others > 0 && numbers > others)
                return (KeyOf(first), $"has {TextIn(first, name)} in the column {name}, which holds whole numbers" + (others > 1 ? $", and {others - 1} more are like it" : ""));
        }
        return null;
    }

    internal long NumberIn(int row, string varName)
    {
        var cell = Find(row, varName);
        if (cell < 0)
            return Sentinel.NonSelectedValue;
        var text = TextAt(cells[cell]);
        if (!TryNumber(text, out var number) && text is not Blank && (misread ??= []).Add(varName))
            report?.Invoke($"Table {FileName}, row {KeyOf(row)}: {text} in the column {varName} is no whole number, and counts as 0.");
        return number;
    }

    static bool TryNumber(ReadOnlySpan<char> text, out long number) => long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out number);
}
