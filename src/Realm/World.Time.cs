namespace Larkon.Realm;

// The realm's own time: what is to happen when nobody asks for anything.
sealed partial class World
{
    readonly Timetable timetable;
    readonly Rhythm rhythm;
    bool isKeepingTime;

    /// <summary>
    /// The time by which the game counts. It is that of Greenwich, so that no summer time stretches a wait. For what was booked by its name
    /// it is the time for which that was booked, which lies far back when the realm has slept.
    /// </summary>
    public DateTime Now => isKeepingTime ? BookedFor : clock.Now;

    /// <summary>For when the last thing had been booked that was due. That lies far back when the realm has slept.</summary>
    public DateTime BookedFor { get; private set; }

    /// <summary>What can be asked for by name, see <see cref="OnTimeAttribute"/>.</summary>
    public Dictionary<string, Action<long[]>> Later { get; } = [];

    /// <summary>Lets something happen soon, for example a battle's next turn. It is forgotten when the realm ends.</summary>
    /// <returns>What <see cref="Cancel(Appointment?)"/> takes.</returns>
    public Appointment At(DateTime time, Action action) => timetable.Add(time, action);

    /// <summary>
    /// Lets something happen later, even after a restart: the method with this name in its <see cref="OnTimeAttribute"/> is called with
    /// the numbers. Each name has one time for the same numbers; a second one moves it.
    /// </summary>
    public void At(DateTime time, string name, params long[] numbers)
    {
        if (!Later.ContainsKey(name))
            throw new ArgumentException($"No method has [OnTime(\"{name}\")].", nameof(name));
        timetable.Add(time, name, numbers);
    }

    /// <summary>
    /// The same for what comes again and again, where an earlier time that is booked already holds.
    /// </summary>
    /// <returns>When it will happen.</returns>
    public DateTime AtLatest(DateTime time, string name, params long[] numbers)
    {
        if (When(name, numbers) is { } booked && booked <= time)
            return booked;
        At(time, name, numbers);
        return time;
    }

    public bool Cancel(Appointment? appointment) => timetable.Cancel(appointment);

    public bool Cancel(string name, params ReadOnlySpan<long> numbers) => timetable.Cancel(timetable.Find(name, numbers));

    /// <summary>When something is to happen that was booked by name, if it is.</summary>
    public DateTime? When(string name, params ReadOnlySpan<long> numbers) => timetable.Find(name, numbers)?.Time;

    /// <summary>Lets a method be called again and again, see <see cref="EveryAttribute"/>.</summary>
    public void Repeat(Beat beat) => rhythm.Add(beat);

    /// <summary>
    /// Does the next thing that is due, a failure of which costs that one. False when there is none. After a sleep, too, what was booked for
    /// the evening comes before the new day.
    /// </summary>
    public bool DoNext()
    {
        var now = Now;
        if (timetable.Due(rhythm.Next(now) ?? now) is { } due)
            Keep(due);
        else if (rhythm.Take() is { } errand)
            Try(errand.Do, errand.Name);
        else
            return false;
        return true;
    }

    void Keep(Appointment due)
    {
        BookedFor = due.Time;
        if (due.Action is { } action)
        {
            Try(action, due.Name);
            return;
        }
        if (!Later.TryGetValue(due.Name, out var served))
        {
            ReportOnce($"Nobody serves \"{due.Name}\", for which it was time.");
            return;
        }
        isKeepingTime = true;
        Try(() => served(due.Numbers), due.Name);
        isKeepingTime = false;
    }

    /// <summary>Does something that costs nothing but itself when it fails.</summary>
    public void Try(Action action, string what)
    {
        try
        {
            using var attempt = Attempt.Begin();
            action();
            attempt.Succeed();
        }
        catch (Exception failure)
        {
            Report($"Something has failed: {what} {failure}");
        }
    }
}
