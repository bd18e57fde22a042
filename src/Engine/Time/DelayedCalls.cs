namespace Larkon.Engine;

/// <summary>
/// Calls that are booked for later under a name. They run in the order of their due
/// times; if those are equal, in the order of booking. A scene change drops them all.
/// </summary>
public sealed class DelayedCalls
{
    readonly PriorityQueue<Booking, (double Due, long Order)> queue = new();
    readonly Dictionary<string, List<Booking>> pending = [];
    long booked;

    sealed class Booking(string name, Action run)
    {
        public string Name => name;

        public Action Run => run;

        public bool Cancelled { get; set; }
    }

    /// <summary>How many calls are pending in total.</summary>
    public int Count() => pending.Values.Sum(bookings => bookings.Count);

    /// <summary>How many calls of this name are pending.</summary>
    public int Count(string name) => pending.TryGetValue(name, out var bookings) ? bookings.Count : 0;

    /// <summary>Books a call. A delay of 0 or less runs it before this returns.</summary>
    public void Book(double seconds, string name, Action run)
    {
        if (seconds <= 0)
        {
            Run(name, run);
            return;
        }
        var booking = new Booking(name, run);
        if (!pending.TryGetValue(name, out var bookings))
            pending[name] = bookings = [];
        bookings.Add(booking);
        queue.Enqueue(booking, (Game.Current.Time.Now + seconds, booked++));
    }

    /// <summary>Cancels the oldest pending call of this name, if there is any.</summary>
    public void Cancel(string name)
    {
        if (pending.TryGetValue(name, out var bookings))
        {
            bookings[0].Cancelled = true;
            Forget(bookings[0]);
        }
    }

    public void Clear()
    {
        queue.Clear();
        pending.Clear();
    }

    internal void RunDue(double now)
    {
        while (queue.TryPeek(out var booking, out var at) && at.Due <= now)
        {
            queue.Dequeue();
            if (booking.Cancelled)
                continue;
            Forget(booking);
            Run(booking.Name, booking.Run);
        }
    }

    static void Run(string name, Action run)
    {
        try
        {
            run();
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"Delayed call {name}");
        }
    }

    void Forget(Booking booking)
    {
        var bookings = pending[booking.Name];
        bookings.Remove(booking);
        if (bookings.Count == 0)
            pending.Remove(booking.Name);
    }
}
