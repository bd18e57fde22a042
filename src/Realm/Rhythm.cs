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

    /// <summary>The calls that are due. Each is created when its turn comes, because there are several for every player.</summary>
    IEnumerator<Errand> errands = Enumerable.Empty<Errand>().GetEnumerator();

    Errand? first;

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
        if (first is null && now >= next)
        {
            errands = FindDue(now).GetEnumerator();
            Take();
        }
        return first?.Time;
    }

    public Errand? Take()
    {
        var errand = first;
        first = errands.MoveNext() ? errands.Current : null;
        return errand;
    }

    IEnumerable<Errand> FindDue(DateTime now)
    {
        next = DateTime.MaxValue;
        var all = new List<(Beat Beat, DateTime Due, DateTime Time)>();
        foreach (var beat in beats)
        {
            var last = world.State.Beats[beat.Name];
            for (var due = beat.NextAfter(last); due <= now; due = beat.NextAfter(last))
            {
                last = beat.IsNeverLeftOut ? due : now;
                all.Add((beat, due, beat.LastBefore(last)));
            }
            if (world.State.Beats[beat.Name] != last)
                world.State.Beats[beat.Name] = last;
            if (beat.NextAfter(last) is var later && later < next)
                next = later;
        }
        Player[] lords = [.. world.State.Players.Values]; // A copy, because players can be added before the last call.
        foreach (var (beat, due, time) in all.OrderBy(one => one.Time))
        {
            if (beat.Do is { } action)
                yield return new(time, beat.Name, () => action(due));
            foreach (var lord in beat.DoFor is null ? [] : lords)
                yield return new(time, beat.Name, () => beat.DoFor!(lord, due));
        }
    }
}

sealed partial class RealmState
{
    /// <summary>The last time of each repeated event, by its name.</summary>
    public KeptMap<string, DateTime> Beats { get; } = [];
}
