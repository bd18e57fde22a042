namespace Larkon.Client;

/// <summary>The order of texts that a reader expects, the same on every machine: case decides only between equal words.</summary>
sealed class TextOrder : IComparer<string?>
{
    public static readonly TextOrder Instance = new();

    public int Compare(string? x, string? y)
    {
        var order = string.Compare(x, y, StringComparison.OrdinalIgnoreCase);
        return order != 0 ? order : string.CompareOrdinal(x, y);
    }
}
