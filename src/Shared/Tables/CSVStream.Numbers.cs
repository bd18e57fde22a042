using System.Globalization;

namespace Larkon.Shared;

public sealed partial class CSVStream
{
    /// <summary>The content of a cell that is empty on purpose.</summary>
    const string Blank = "-";

    HashSet<string>? misread;

    /// <summary>Reads a whole decimal number. Any other text returns 0.</summary>
    public static long GetInt(ReadOnlySpan<char> text) => TryNumber(text, out var number) ? number : 0;

    /// <summary>The first cell of a column that contains no whole number, such as "980,000", with the key of its row; null if all do.</summary>
    public (string Row, string What)? FindOtherThanNumber(string varName)
    {
        for (var row = 0; row < RowCount; row++)
        {
            var cell = Find(row, varName);
            var text = cell < 0 ? "" : TextAt(cells[cell]);
            // Keys are only found in their normal form: "7", but not "007" or "+7".
            if (varName == KeyColumn ? !RowIndex.IsNumber(text, out _) : !TryNumber(text, out _))
                return (KeyOf(row), $"'{text}' in the column {varName} is no whole number");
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
