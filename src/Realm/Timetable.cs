using System.Text.Json.Serialization;

namespace Larkon.Realm;

/// <summary>A call at a certain time: an action that isn't saved, or the name of a method, which is also called after a restart.</summary>
sealed class Appointment : Kept
{
    public DateTime Time { get; init; }

    public string Name { get; init; } = "";

    public long[] Numbers { get; init; } = [];

    [JsonIgnore]
    public Action? Action { get; init; }

    /// <summary>Identifies an appointment with a name.</summary>
    internal string Key => KeyOf(Name, Numbers);

    internal static string KeyOf(string name, ReadOnlySpan<long> numbers) => $"{name} {string.Join(' ', numbers.ToArray())}";
}

/// <summary>All appointments, ordered by time. Those with a name are saved.</summary>
sealed class Timetable
{
    readonly RealmState state;
    readonly SortedSet<Appointment> all = new(Comparer<Appointment>.Create((one, other) => (one.Time, one.Id).CompareTo((other.Time, other.Id))));
    readonly Dictionary<string, Appointment> named = [];
    long last = long.MinValue;

    public Timetable(RealmState state)
    {
        this.state = state;
        foreach (var one in state.Appointments.Values)
            Insert(one);
    }

    public Appointment Add(DateTime time, Action action)
    {
        // Appointments that aren't saved count their ids up from the lowest number, so that they never share one with a saved appointment.
        var appointment = new Appointment { Id = ++last, Time = time, Action = action };
        Insert(appointment);
        return appointment;
    }

    public void Add(DateTime time, string name, long[] numbers)
    {
        Cancel(Find(name, numbers));
        var appointment = new Appointment { Id = state.NextId(), Time = time, Name = name, Numbers = numbers };
        state.Appointments.Add(appointment);
        Insert(appointment);
    }

    public Appointment? Find(string name, ReadOnlySpan<long> numbers) => named.GetValueOrDefault(Appointment.KeyOf(name, numbers));

    /// <returns>False if the appointment is null, over or already cancelled.</returns>
    public bool Cancel(Appointment? appointment)
    {
        if (appointment is null || !all.Remove(appointment))
            return false;
        if (appointment.Action is null)
        {
            named.Remove(appointment.Key);
            state.Appointments.Remove(appointment);
        }
        Attempt.IfItFails(() => Insert(appointment));
        return true;
    }

    /// <summary>Takes out the first appointment that is due at the given time; null if there is none.</summary>
    public Appointment? Due(DateTime time)
    {
        if (all.Min is not { } first || first.Time > time)
            return null;
        Cancel(first);
        return first;
    }

    void Insert(Appointment one)
    {
        all.Add(one);
        if (one.Action is null)
            named[one.Key] = one;
        Attempt.IfItFails(() =>
        {
            all.Remove(one);
            if (one.Action is null)
                named.Remove(one.Key);
        });
    }
}
