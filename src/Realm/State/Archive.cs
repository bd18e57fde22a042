using System.Collections.Concurrent;
using System.Diagnostics;

namespace Larkon.Realm;

/// <summary>
/// Brings what has changed into the store, each second and soon after somebody has left. Answers never wait for it: the rows are written
/// out bit by bit between them, each as it was when the second was over, and go into the store together beside them.
/// </summary>
sealed class Archive
{
    static readonly TimeSpan Interval = TimeSpan.FromSeconds(1);

    /// <summary>So long answers wait at most while rows are written out.</summary>
    static readonly TimeSpan Slice = TimeSpan.FromMilliseconds(2);

    /// <summary>Another program that reads the file may keep everybody from writing it for so long. Then something is wrong.</summary>
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(4);

    static readonly TimeSpan Rest = TimeSpan.FromMilliseconds(100);

    const int MostWaiting = 1000;

    const string NotSaved = "SYS_Realm_NotSaved", Replaced = "SYS_Realm_Replaced";

    readonly Store store;
    readonly RealmState state;
    readonly Action<string> report;

    /// <summary>What has changed since the last rows were begun, with its place.</summary>
    readonly Dictionary<Kept, IShelf> changed = [];

    /// <summary>What has yet to be written out, before it changes again.</summary>
    readonly Dictionary<Kept, IShelf> pending = [];

    /// <summary>What is on its way into the store. It counts as changed again if it doesn't arrive.</summary>
    Dictionary<Kept, IShelf> sent = [];

    /// <summary>The rows that the store takes in at the moment. It changes all of them or none.</summary>
    BlockingCollection<Written>? rows;

    Task saving = Task.CompletedTask;
    long last = Stopwatch.GetTimestamp();

    /// <summary>Since when nothing arrives.</summary>
    long? failing;

    bool isUrgent;

    public Archive(Store store, RealmState state, Action<string> report)
    {
        (this.store, this.state, this.report) = (store, state, report);
        foreach (var shelf in state.Shelves)
            shelf.Archive = this;
    }

    /// <summary>Whether what happens now may be gone after a restart.</summary>
    public bool IsFailing => Trouble is not null;

    /// <summary>What players are told about that.</summary>
    public string? Trouble { get; private set; }

    /// <summary>Called when that has changed.</summary>
    public event Action? Turned;

    /// <summary>Something is about to change.</summary>
    public void Touch(IShelf shelf, Kept one)
    {
        if (pending.Remove(one))
            rows!.Add(Written.Of(shelf, one));
        changed.TryAdd(one, shelf);
    }

    /// <summary>Somebody has left, and may end the realm next.</summary>
    public void Hurry() => isUrgent = true;

    /// <summary>Goes on for a moment. Call it between two answers.</summary>
    public void Step()
    {
        if (rows is null)
        {
            if (!saving.IsCompleted || !isUrgent && Stopwatch.GetElapsedTime(last) < Interval)
                return;
            Learn();
            Begin();
        }
        WriteOut(Slice);
    }

    /// <summary>Brings everything into the store, and waits for it.</summary>
    public void Finish()
    {
        WriteOut(TimeSpan.MaxValue);
        Wait();
        do
        {
            if (saving.IsFaulted)
                Thread.Sleep(Rest);
            Begin(isLast: true);
            WriteOut(TimeSpan.MaxValue);
            Wait();
        }
        while (saving.IsFaulted ? Trouble != NotSaved : changed.Count > 0 || store.IsNew);

        void Wait()
        {
            ((IAsyncResult)saving).AsyncWaitHandle.WaitOne();
            Learn();
        }
    }

    /// <param name="isLast">Whether the store looks after its file though nothing may have changed.</param>
    void Begin(bool isLast = false)
    {
        isUrgent = false;
        last = Stopwatch.GetTimestamp();
        var isAll = store.IsNew;
        if (isAll)
            state.TouchAll();
        if (changed.Count == 0 && !isLast)
            return;
        foreach (var (one, shelf) in changed)
            pending.Add(one, shelf);
        sent = new(changed);
        changed.Clear();
        var taken = rows = [];
        if (isAll)
            state.Strangers.ForEach(taken.Add);
        saving = Task.Run(() =>
        {
            store.Save(taken.GetConsumingEnumerable(), isAll);
            store.TidyUp();
        });
    }

    void WriteOut(TimeSpan time)
    {
        if (rows is null)
            return;
        var begun = Stopwatch.GetTimestamp();
        foreach (var (one, shelf) in pending)
        {
            if (Stopwatch.GetElapsedTime(begun) > time)
                return;
            pending.Remove(one);
            rows.Add(Written.Of(shelf, one));
            // Whoever waits for all of it needn't have all of it in memory at once.
            while (time == TimeSpan.MaxValue && rows.Count > MostWaiting && !saving.IsCompleted)
                Thread.Sleep(1);
        }
        rows.CompleteAdding();
        rows = null;
    }

    /// <summary>Learns whether the last rows have arrived. If not, play goes on, and the next ones go with them.</summary>
    void Learn()
    {
        var before = Trouble;
        failing = saving.IsFaulted ? failing ?? Stopwatch.GetTimestamp() : null;
        Trouble = failing is { } since && Stopwatch.GetElapsedTime(since) > Patience ? NotSaved : store.IsReplaced ? Replaced : null;
        if (saving.Exception?.InnerException is { } failure)
        {
            if (before != NotSaved && Trouble == NotSaved)
                report($"The state is not saved: {failure.Message}");
            foreach (var (one, shelf) in sent)
                changed.TryAdd(one, shelf);
        }
        else if (before == NotSaved)
            report("The state is saved again.");
        sent = [];
        if (Trouble != before)
            Turned?.Invoke();
    }
}
