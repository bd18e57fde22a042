namespace Larkon.Realm;

// The realm's own time: what is to happen when nobody asks for anything.
sealed partial class World
{
    readonly Timetable timetable;

    /// <summary>What can be asked for by name, see <see cref="OnTimeAttribute"/>.</summary>
    public Dictionary<string, Action<long[]>> Later { get; } = [];

    /// <summary>Lets something happen soon, for example a battle's next turn. It is forgotten when the realm ends.</summary>
    /// <returns>What <see cref="Cancel(Appointment?)"/> takes.</returns>
    public Appointment At(DateTime time, Action action)
    {
        var appointment = new Appointment { Time = time, Action = action };
        timetable.Add(appointment);
        Changes.IfItFails(() => timetable.Cancel(appointment));
        return appointment;
    }

    /// <summary>
    /// Lets something happen later, even after a restart: the method with this name in its <see cref="OnTimeAttribute"/> is called with
    /// the numbers. Each name has one time for the same numbers; a second one moves it.
    /// </summary>
    public void At(DateTime time, string name, params long[] numbers)
    {
        if (!Later.ContainsKey(name))
            throw new ArgumentException($"No method has [OnTime(\"{name}\")].", nameof(name));
        Cancel(name, numbers);
        timetable.Add(time, name, numbers);
        Changes.IfItFails(() => timetable.Cancel(name, numbers));
    }

    public bool Cancel(Appointment? appointment)
    {
        if (appointment is null || !timetable.Cancel(appointment))
            return false;
        Changes.IfItFails(() => timetable.Add(appointment));
        return true;
    }

    public bool Cancel(string name, params long[] numbers)
    {
        if (timetable.When(name, numbers) is not { } time)
            return false;
        Changes.IfItFails(() => timetable.Add(time, name, numbers));
        return timetable.Cancel(name, numbers);
    }

    /// <summary>When something is to happen that was booked by name, if it is.</summary>
    public DateTime? When(string name, params ReadOnlySpan<long> numbers) => timetable.When(name, numbers);

    /// <summary>For when the last thing that was due had been booked. That lies far back when the realm has slept.</summary>
    public DateTime BookedFor { get; private set; }

    /// <summary>Does the next thing that is due, a failure of which costs that one. False when there is none.</summary>
    public bool DoNext()
    {
        if (timetable.Due(Now) is not { } due)
            return false;
        BookedFor = due.Time;
        try
        {
            using var attempt = Changes.Begin();
            if (due.Action is not null)
                due.Action();
            else if (Later.TryGetValue(due.Name, out var action))
                action(due.Numbers);
            else
                ReportOnce($"Nobody serves \"{due.Name}\", for which it was time.");
            attempt.Succeed();
        }
        catch (Exception failure)
        {
            Report($"Something that was due has failed. {due.Name} {failure}");
        }
        return true;
    }
}
