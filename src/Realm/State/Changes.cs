namespace Larkon.Realm;

/// <summary>What has changed in records since clients were told.</summary>
sealed class Changes
{
    readonly List<Record> untold = [];

    /// <summary>Tells every audience what has changed in its records.</summary>
    public void Tell()
    {
        if (untold.Count == 0)
            return;
        var records = untold.OrderBy(record => record.Order).ToList();
        untold.Clear();
        records.ForEach(record => record.Tell());
    }

    internal void Enlist(Record record) => untold.Add(record);
}
