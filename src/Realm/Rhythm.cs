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

    /// <summary>The next of these calls; null if there is none.</summary>
    Errand? first;

    /// <summary>The earliest time at which an event is due.</summary>
    DateTime next = DateTime.MinValue;

    public void Add(Beat beat)
    {
        beats.Add(beat);
        // An event that the saved state doesn't know begins now.
        if (!world.State.Beats.TryGetValue(beat.Name, out var last))
            world.State.Beats[beat.Name] = beat.IsLong ? world.Now - beat.Period : world.Now;
        else if (world.State.Leap is { } leap)
            world.State.Beats[beat.Name] = leap.Correct(last, beat.Period);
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
        world.State.LastOpen = now;
        var all = new List<(Beat Beat, DateTime Due, DateTime Last)>();
        foreach (var beat in beats)
        {
            var last = world.State.Beats[beat.Name];
            for (var due = beat.NextAfter(last); due <= now; due = beat.NextAfter(last))
            {
                last = beat.IsNeverLeftOut ? due : now;
                all.Add((beat, due, last));
            }
            if (beat.NextAfter(last) is var later && later < next)
                next = later;
        }
        // A copy, because players can be added before the last call.
        Player[] players = [.. world.State.Players.Values];
        // Events for the whole realm come first, so that a week is settled before it begins anew for any player.
        foreach (var (beat, due, last) in all.OrderBy(one => one.Beat.LastBefore(one.Last)).ThenBy(one => one.Beat.DoFor is not null))
        {
            var time = beat.LastBefore(last);
            if (beat.Do is { } action)
                yield return new(time, beat.Name, () => action(due));
            foreach (var player in beat.DoFor is null ? [] : players)
                yield return new(time, beat.Name, () => beat.DoFor!(player, due));
            // This line runs when the last call is taken. Both are saved together, so that a realm that is killed before makes up for the event.
            world.State.Beats[beat.Name] = last;
        }
    }
}

sealed partial class RealmState
{
    /// <summary>The last time of each repeated event, by its name.</summary>
    public KeptMap<string, DateTime> Beats { get; } = [];
}
