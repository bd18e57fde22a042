namespace Larkon.Realm;

/// <summary>The records that have changed since the clients were last told.</summary>
sealed class Changes
{
    readonly List<Record> untold = [];

    /// <summary>Sends the changes to all clients that know the records.</summary>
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
