namespace Larkon.Client;

/// <summary>Compares texts without regard to case, except between otherwise equal ones. The order is the same on every machine.</summary>
public sealed class TextOrder : IComparer<string?>
{
    public static readonly TextOrder Instance = new();

    public int Compare(string? x, string? y)
    {
        var order = string.Compare(x, y, StringComparison.OrdinalIgnoreCase);
        return order != 0 ? order : string.CompareOrdinal(x, y);
    }
}
