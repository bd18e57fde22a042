using System.Globalization;

namespace Larkon.Shared;

/// <summary>Finds rows by their keys. Nearly all keys are numbers, which need no strings.</summary>
sealed class RowIndex(int capacity)
{
    readonly Dictionary<long, int> numbers = new(capacity);
    readonly Dictionary<string, int> texts = [];

    /// <summary>Returns false if the key already exists.</summary>
    public bool TryAdd(ReadOnlySpan<char> key, int row) =>
        IsNumber(key, out var number) ? numbers.TryAdd(number, row) : texts.TryAdd(key.ToString(), row);

    /// <summary>The index of the row, or -1.</summary>
    public int Find(long key) => numbers.TryGetValue(key, out var row) ? row : -1;

    /// <inheritdoc cref="Find(long)"/>
    public int Find(string key) => IsNumber(key, out var number) ? Find(number) : texts.GetValueOrDefault(key, -1);

    /// <summary>Whether a key is a number in its normal form. "007" and "+7" are not, so they differ from the key "7".</summary>
    public static bool IsNumber(ReadOnlySpan<char> key, out long number) =>
        long.TryParse(key, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out number)
        && (key is "0" || key.TrimStart('-')[0] is >= '1' and <= '9');
}
