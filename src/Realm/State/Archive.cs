using System.Collections.Concurrent;
using System.Diagnostics;

namespace Larkon.Realm;

/// <summary>
/// Saves changes to the store, once a second and soon after a player has left. Requests never wait for the disk: between them, the changed objects are written
/// as text bit by bit, each as it was when the step began, and another thread saves all of them together.
/// </summary>
sealed class Archive
{
    static readonly TimeSpan Interval = TimeSpan.FromSeconds(1);

    /// <summary>The longest time for which requests wait while objects are written as text.</summary>
    static readonly TimeSpan Slice = TimeSpan.FromMilliseconds(2);

    /// <summary>Another program that reads the file may prevent writing for this long. After that, players are told that nothing is saved.</summary>
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(4);

    static readonly TimeSpan Rest = TimeSpan.FromMilliseconds(100);

    const int MostWaiting = 1000;

    const string NotSaved = "SYS_Realm_NotSaved", Replaced = "SYS_Realm_Replaced";

    readonly Store store;
    readonly RealmState state;
    readonly Action<string> report;

    /// <summary>The objects that have changed since the current step began, with their shelves.</summary>
    Dictionary<Kept, IShelf> changed = [];

    /// <summary>The objects of the current step that aren't written as text yet. An object is written before it changes again.</summary>
    Dictionary<Kept, IShelf> pending = [];

    /// <summary>All objects of the current step. They count as changed again if it fails.</summary>
    Dictionary<Kept, IShelf> sent = [];

    /// <summary>The rows of the current step, for the thread that saves them; null when all have been added.</summary>
    BlockingCollection<Written>? rows;

    Task saving = Task.CompletedTask;
    long last = Stopwatch.GetTimestamp();

    /// <summary>When saving began to fail; null if it works.</summary>
    long? failing;

    bool isUrgent;

    public Archive(Store store, RealmState state, Action<string> report)
    {
        (this.store, this.state, this.report) = (store, state, report);
        foreach (var shelf in state.Shelves)
            shelf.Archive = this;
    }

    /// <summary>Whether changes may be lost after a restart.</summary>
    public bool IsFailing => Trouble is not null;

    /// <summary>The message that warns players that changes may be lost; null if all changes are saved.</summary>
    public string? Trouble { get; private set; }

    /// <summary>Called when <see cref="Trouble"/> has changed.</summary>
    public event Action? Turned;

    /// <summary>Marks an object as changed, so that it is saved. Has to be called before the change.</summary>
    public void Touch(IShelf shelf, Kept one)
    {
        if (pending.Remove(one))
            rows!.Add(Written.Of(shelf, one));
        changed.TryAdd(one, shelf);
    }

    /// <summary>Saves at the next step. It is called when a player has left, because the realm may be ended next.</summary>
    public void Hurry() => isUrgent = true;

    /// <summary>Goes on saving for a moment. It has to be called between requests.</summary>
    public void Step()
    {
        if (rows is null)
        {
            if (!saving.IsCompleted || !isUrgent && Stopwatch.GetElapsedTime(last) < Interval)
                return;
            CheckLastStep();
            Begin();
        }
        WriteOut(Slice);
    }

    /// <summary>Saves everything and waits until that is done. Gives up when saving has failed for <see cref="Patience"/>.</summary>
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
            CheckLastStep();
        }
    }

    /// <param name="isLast">Whether the store checks its file even if nothing has changed.</param>
    void Begin(bool isLast = false)
    {
        isUrgent = false;
        last = Stopwatch.GetTimestamp();
        var isAll = store.IsNew;
        if (isAll)
            state.TouchAll();
        if (changed.Count == 0 && !isLast)
            return;
        (sent, pending, changed) = (changed, new(changed), []);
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
            // At the end nothing else needs this thread. It waits, so that not all rows are in memory at once.
            while (time == TimeSpan.MaxValue && rows.Count > MostWaiting && !saving.IsCompleted)
                Thread.Sleep(1);
        }
        rows.CompleteAdding();
        rows = null;
    }

    /// <summary>Checks whether the last step was saved. If not, its objects are saved again with the next step.</summary>
    void CheckLastStep()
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
