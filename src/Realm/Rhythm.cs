namespace Larkon.Realm;

/// <summary>What happens again and again, see <see cref="EveryAttribute"/>.</summary>
/// <param name="Name">By which the realm remembers when it was last.</param>
/// <param name="After">How long after the full hour, after midnight, or after the Monday's midnight.</param>
/// <param name="Do">Gets the time for which it was due.</param>
/// <param name="DoFor">The same for one lord.</param>
/// <param name="IsLong">Whether a new realm has missed the last one, and does it at once.</param>
/// <param name="IsNeverLeftOut">Whether each one that was missed is done for itself.</param>
sealed record Beat(string Name, TimeSpan Period, TimeSpan After, Action<DateTime>? Do = null, Action<Player, DateTime>? DoFor = null, bool IsLong = false,
    bool IsNeverLeftOut = false)
{
    /// <summary>When it is due next after a time. Weeks begin on Monday, as the calendar did on its first day.</summary>
    public DateTime NextAfter(DateTime time) => time.AddTicks(Period.Ticks - (time.Ticks - After.Ticks) % Period.Ticks);

    /// <summary>When it was due last, up to now.</summary>
    public DateTime LastBefore(DateTime now) => NextAfter(now) - Period;
}

/// <summary>Something to do for the realm or for one lord, guarded for itself.</summary>
readonly record struct Errand(DateTime Time, string Name, Action Do);

/// <summary>
/// Hours, days, weeks and wars. The realm books them outside of what they do, so that a failure never ends the rhythm, and each lord has
/// an errand of his own. What was due while the realm slept is done once, for the first time that was missed, and when it was due last.
/// </summary>
sealed class Rhythm(World world)
{
    readonly List<Beat> beats = [];
    readonly Queue<Errand> errands = [];

    /// <summary>The earliest time at which anything is due.</summary>
    DateTime next = DateTime.MinValue;

    public void Add(Beat beat)
    {
        beats.Add(beat);
        // What is new begins now.
        if (!world.State.Beats.ContainsKey(beat.Name))
            world.State.Beats[beat.Name] = beat.IsLong ? world.Now - beat.Period : world.Now;
    }

    /// <summary>For when the next thing to do was due, if there is any.</summary>
    public DateTime? Next(DateTime now)
    {
        if (errands.Count == 0 && now >= next)
            Look(now);
        return errands.TryPeek(out var errand) ? errand.Time : null;
    }

    public Errand? Take() => errands.TryDequeue(out var errand) ? errand : null;

    void Look(DateTime now)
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
    /// <summary>When the realm has last done what it does again and again.</summary>
    public KeptMap<string, DateTime> Beats { get; } = [];
}
