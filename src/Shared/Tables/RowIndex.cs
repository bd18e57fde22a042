using System.Globalization;

namespace Larkon.Shared;

/// <summary>Finds rows by their keys. Nearly all keys are plain numbers, which need no text of their own.</summary>
sealed class RowIndex(int capacity)
{
    readonly Dictionary<long, int> numbers = new(capacity);
    readonly Dictionary<string, int> texts = [];

    /// <summary>False when the key is taken.</summary>
    public bool TryAdd(ReadOnlySpan<char> key, int row) =>
        IsNumber(key, out var number) ? numbers.TryAdd(number, row) : texts.TryAdd(key.ToString(), row);

    /// <summary>The row, or -1.</summary>
    public int Find(long key) => numbers.TryGetValue(key, out var row) ? row : -1;

    /// <inheritdoc cref="Find(long)"/>
    public int Find(string key) => IsNumber(key, out var number) ? Find(number) : texts.GetValueOrDefault(key, -1);

    /// <summary>Whether this is how the number is written; "007" and "+7" are other keys than "7".</summary>
    public static bool IsNumber(ReadOnlySpan<char> key, out long number) =>
        long.TryParse(key, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out number)
        && (key is "0" || key.TrimStart('-')[0] is >= '1' and <= '9');
}
