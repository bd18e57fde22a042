namespace Larkon.Realm;

// The time of the realm, and calls at certain times.
sealed partial class World
{
    readonly Timetable timetable;
    readonly Rhythm rhythm;
    bool isInNamedAppointment;

    /// <summary>
    /// The time of the game, in UTC, so that summer time doesn't change how long players wait. During a named appointment it is the booked time, which is long
    /// past if the realm was closed.
    /// </summary>
    public DateTime Now => isInNamedAppointment ? BookedFor : clock.Now;

    /// <summary>The booked time of the last appointment. It is long past if the realm was closed.</summary>
    public DateTime BookedFor { get; private set; }

    /// <summary>The methods with <see cref="OnTimeAttribute"/>, by their names.</summary>
    public Dictionary<string, Action<long[]>> Later { get; } = [];

    /// <summary>Books a call for soon, for example a battle's next turn. It is lost when the realm ends.</summary>
    /// <returns>The appointment, for <see cref="Cancel(Appointment?)"/>.</returns>
    public Appointment At(DateTime time, Action action) => timetable.Add(time, action);

    /// <summary>
    /// Books a call of the method that has this name in its <see cref="OnTimeAttribute"/>. The call also happens after a restart. A second one with the same
    /// name and numbers replaces the first.
    /// </summary>
    public void At(DateTime time, string name, params long[] numbers)
    {
        if (!Later.ContainsKey(name))
            throw new ArgumentException($"No method has [OnTime(\"{name}\")].", nameof(name));
        timetable.Add(time, name, numbers);
    }

    /// <summary>Like <see cref="At(DateTime, string, long[])"/>, but keeps an earlier time that is already booked.</summary>
    /// <returns>The booked time.</returns>
    public DateTime AtLatest(DateTime time, string name, params long[] numbers)
    {
        if (When(name, numbers) is { } booked && booked <= time)
            return booked;
        At(time, name, numbers);
        return time;
    }

    public bool Cancel(Appointment? appointment) => timetable.Cancel(appointment);

    public bool Cancel(string name, params ReadOnlySpan<long> numbers) => timetable.Cancel(timetable.Find(name, numbers));

    /// <summary>The booked time of a named appointment; null if there is none.</summary>
    public DateTime? When(string name, params ReadOnlySpan<long> numbers) => timetable.Find(name, numbers)?.Time;

    public void Repeat(Beat beat) => rhythm.Add(beat);

    /// <summary>
    /// Does the next thing that is due; false if there is none. Everything happens in the order of its time, also after a pause of the realm.
    /// </summary>
    public bool DoNext()
    {
        var now = Now;
        if (timetable.Due(rhythm.Next(now) ?? now) is { } due)
            CarryOut(due);
        else if (rhythm.Take() is { } errand)
            Try(errand.Do, errand.Name);
        else
            return false;
        return true;
    }

    void CarryOut(Appointment due)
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
        isInNamedAppointment = true;
        Try(() => served(due.Numbers), due.Name);
        isInNamedAppointment = false;
    }

    /// <summary>Runs an action. If it throws, its changes are undone and the exception is reported.</summary>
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
