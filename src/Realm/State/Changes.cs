namespace Larkon.Realm;

/// <summary>What has changed in records since clients were told, and what takes it back when an answer fails half-way.</summary>
sealed class Changes
{
    readonly HashSet<Record> untold = [];
    readonly List<Action> undo = [];
    bool isAttempt;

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
    /// they were when the attempt is disposed.
    /// </summary>
    public Attempt Begin()
    {
        undo.Clear();
        isAttempt = true;
        return new Attempt(this);
    }

    /// <summary>How to take back something beside the records, should the present answer fail.</summary>
    public void IfItFails(Action takeBack)
    {
        if (isAttempt)
            undo.Add(takeBack);
    }

    internal void Enlist(Record record) => untold.Add(record);

    internal readonly struct Attempt(Changes changes) : IDisposable
    {
        public void Succeed() => changes.undo.Clear();

        public void Dispose()
        {
            changes.isAttempt = false;
            foreach (var step in Enumerable.Reverse(changes.undo))
                step();
            changes.undo.Clear();
        }
    }
}
