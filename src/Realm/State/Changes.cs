namespace Larkon.Realm;

/// <summary>What has changed in records since clients were told, and what takes it back when an answer fails half-way.</summary>
sealed class Changes
{
    readonly List<Record> untold = [];
    readonly List<Action> undo = [];
    int attempts;

    /// <summary>Tells every audience what has changed in its records.</summary>
    public void Tell()
    {
        if (untold.Count == 0)
            return;
        var records = untold.OrderBy(record => record.Order).ToList();
        untold.Clear();
        records.ForEach(record => record.Tell());
    }

    /// <summary>
    /// Begins something that is done wholly or not at all: unless <see cref="Attempt.Succeed"/> is called, all records are again what
    /// they were when the attempt is disposed. One may lie within another.
    /// </summary>
    public Attempt Begin()
    {
        attempts++;
        return new Attempt(this, undo.Count);
    }

    /// <summary>How to take back something beside the records, should the present answer fail.</summary>
    public void IfItFails(Action takeBack)
    {
        if (attempts > 0)
            undo.Add(takeBack);
    }

    internal void Enlist(Record record) => untold.Add(record);

    internal sealed class Attempt(Changes changes, int start) : IDisposable
    {
        bool hasSucceeded;

        public void Succeed() => hasSucceeded = true;

        public void Dispose()
        {
            var steps = hasSucceeded ? [] : changes.undo[start..];
            if (!hasSucceeded || changes.attempts == 1)
                changes.undo.RemoveRange(start, changes.undo.Count - start);
            // Steps back are changes as well, but nobody takes them back.
            var others = changes.attempts - 1;
            changes.attempts = 0;
            foreach (var step in Enumerable.Reverse(steps))
                step();
            changes.attempts = others;
        }
    }
}
