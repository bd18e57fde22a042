using System.Text.Json.Serialization;

namespace Larkon.Realm;

/// <summary>Something that is to happen at a time: a short one knows what to do, a long one by which name that is served.</summary>
sealed class Appointment : Kept
{
    public DateTime Time { get; init; }

    public string Name { get; init; } = "";

    public long[] Numbers { get; init; } = [];

    [JsonIgnore]
    public Action? Action { get; init; }

    /// <summary>What tells a long one from all others.</summary>
    internal string Key => KeyOf(Name, Numbers);

    internal static string KeyOf(string name, ReadOnlySpan<long> numbers) => $"{name} {string.Join(' ', numbers.ToArray())}";
}

/// <summary>What is to happen when, in the order of time. Those with a name are kept.</summary>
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
        // Those that nobody keeps have numbers of their own, far below all others.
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

    /// <returns>Whether it was still to come.</returns>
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

    /// <summary>Takes out what is due first up to a time, or none.</summary>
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
