namespace Larkon.Realm;

/// <summary>A repeated event, see <see cref="EveryAttribute"/>.</summary>
/// <param name="Name">The key under which its last time is saved.</param>
/// <param name="After">The time after the full hour, after midnight, or after midnight on Monday.</param>
/// <param name="Do">Gets the time at which the event was due.</param>
/// <param name="DoFor">Called for each player with the time at which the event was due.</param>
/// <param name="IsLong">Whether the event also happens as soon as a realm begins, and not only after the first period.</param>
/// <param name="IsNeverLeftOut">Whether the event is repeated for each time that was missed, and not done once for all of them.</param>
sealed record Beat(string Name, TimeSpan Period, TimeSpan After, Action<DateTime>? Do = null, Action<Player, DateTime>? DoFor = null, bool IsLong = false,
    bool IsNeverLeftOut = false)
{
    /// <summary>The next time after the given one. Weeks begin on Monday, because <see cref="DateTime.MinValue"/> is a Monday.</summary>
    public DateTime NextAfter(DateTime time) => time.AddTicks(Period.Ticks - (time.Ticks - After.Ticks) % Period.Ticks);

    /// <summary>The last time that isn't after the given one.</summary>
    public DateTime LastBefore(DateTime now) => NextAfter(now) - Period;
}

/// <summary>A call for the realm or for one player. If it fails, the others still happen.</summary>
readonly record struct Errand(DateTime Time, string Name, Action Do);

/// <summary>
/// Carries out the repeated events, also after one of them has failed. An event that was due several times while the realm was closed happens only once. Its
/// method gets the first of these times, but other missed events that were due before the last of these times come first.
/// </summary>
sealed class Rhythm(World world)
{
    readonly List<Beat> beats = [];
    readonly Queue<Errand> errands = [];

    /// <summary>The earliest time at which an event is due.</summary>
    DateTime next = DateTime.MinValue;

    public void Add(Beat beat)
    {
        beats.Add(beat);
        // An event that the saved state doesn't know begins now.
        if (!world.State.Beats.ContainsKey(beat.Name))
            world.State.Beats[beat.Name] = beat.IsLong ? world.Now - beat.Period : world.Now;
    }

    /// <summary>The time of the next call that is due; null if there is none.</summary>
    public DateTime? Next(DateTime now)
    {
        if (errands.Count == 0 && now >= next)
            QueueDue(now);
        return errands.TryPeek(out var errand) ? errand.Time : null;
    }

    public Errand? Take() => errands.TryDequeue(out var errand) ? errand : null;

    void QueueDue(DateTime now)
    {
        next = DateTime.MaxValue;
        var all = new List<Errand>();
        foreach (var beat in beats)
        {
            var last = world.State.Beats[beat.Name];
            for (var due = beat.NextAfter(last); due <= now; due = beat.NextAfter(last))
            {
                last = beat.IsNeverLeftOut ? due : now;
                all.AddRange(ErrandsOf(beat, due, beat.LastBefore(last)));
            }
            if (world.State.Beats[beat.Name] != last)
                world.State.Beats[beat.Name] = last;
            if (beat.NextAfter(last) is var later && later < next)
                next = later;
        }
        foreach (var errand in all.OrderBy(one => one.Time))
            errands.Enqueue(errand);
    }

    IEnumerable<Errand> ErrandsOf(Beat beat, DateTime due, DateTime time)
    {
        if (beat.Do is { } action)
            yield return new(time, beat.Name, () => action(due));
        foreach (var lord in beat.DoFor is null ? [] : world.State.Players.Values)
            yield return new(time, beat.Name, () => beat.DoFor!(lord, due));
    }
}

sealed partial class RealmState
{
    /// <summary>The last time of each repeated event, by its name.</summary>
    public KeptMap<string, DateTime> Beats { get; } = [];
}
