namespace Larkon.Shared;

/// <summary>Collects the faults of a table. A fault that occurs in many rows is reported once, with the first row and the number.</summary>
sealed class TableFaults(string table)
{
    readonly Dictionary<string, (string Row, int Count)> faults = [];

    public (string Row, string What)? First => faults.Select(fault => ((string, string)?)(fault.Value.Row, fault.Key)).FirstOrDefault();

    public void Add(string fault, string row = "")
    {
        var (first, count) = faults.GetValueOrDefault(fault, (row, 0));
        faults[fault] = (first, count + 1);
    }

    public void Tell(Action<string>? report)
    {
        foreach (var (fault, (row, count)) in faults)
        {
            var place = row.Length == 0 ? table : $"{table}, row {row}";
            report?.Invoke(count == 1 ? $"Table {place}: {fault}." : $"Table {place} and {count - 1} more: {fault}.");
        }
    }
}
