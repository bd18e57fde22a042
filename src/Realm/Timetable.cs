using System.Text.Json.Serialization;

namespace Larkon.Realm;

/// <summary>Something that is to happen at a time: a short one knows what to do, a long one by which name that is served.</summary>
sealed class Appointment
{
    public DateTime Time { get; init; }

    public string Name { get; init; } = "";

    public long[] Numbers { get; init; } = [];

    [JsonIgnore]
    public Action? Action { get; init; }
}

/// <summary>What is to happen when, in the order of time.</summary>
sealed class Timetable
{
    readonly List<Appointment> soon = [];
    readonly List<Appointment> kept;

    /// <param name="kept">The long appointments, which are part of the state.</param>
    public Timetable(List<Appointment> kept)
    {
        this.kept = kept;
        kept.Sort((one, other) => one.Time.CompareTo(other.Time));
    }

    public void Add(Appointment appointment) => Insert(soon, appointment);

    public void Add(DateTime time, string name, long[] numbers) =>
        Insert(kept, new Appointment { Time = time, Name = name, Numbers = numbers });

    public bool Cancel(Appointment appointment) => soon.Remove(appointment);

    public bool Cancel(string name, ReadOnlySpan<long> numbers) => Find(name, numbers) is { } found && kept.Remove(found);

    public DateTime? When(string name, ReadOnlySpan<long> numbers) => Find(name, numbers)?.Time;

    /// <summary>Takes out what is due first, or none.</summary>
    public Appointment? Due(DateTime now)
    {
        var list = soon.Count > 0 && (kept.Count == 0 || soon[0].Time < kept[0].Time) ? soon : kept;
        if (list.Count == 0 || list[0].Time > now)
            return null;
        var due = list[0];
        list.RemoveAt(0);
        return due;
    }

    Appointment? Find(string name, ReadOnlySpan<long> numbers)
    {
        foreach (var one in kept)
        {
            if (one.Name == name && numbers.SequenceEqual(one.Numbers))
                return one;
        }
        return null;
    }

    static void Insert(List<Appointment> list, Appointment one) =>
        list.Insert(list.FindLastIndex(other => other.Time <= one.Time) + 1, one);
}
