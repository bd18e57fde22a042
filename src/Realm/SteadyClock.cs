namespace Larkon.Realm;

/// <summary>
/// The time of the realm. It is that of the machine, but while the realm runs it never goes back and never jumps ahead by weeks. If the machine's clock is
/// changed, the realm follows at the next start, when <see cref="ClockLeap"/> corrects the saved times.
/// </summary>
sealed class SteadyClock(TimeProvider machine, RealmState state, Action<string> report)
{
    DateTime last;

    /// <summary>The time by which the realm is ahead of the machine.</summary>
    TimeSpan ahead;

    public DateTime Now
    {
        get
        {
            var shown = machine.GetUtcNow().UtcDateTime;
            var now = shown + ahead;
            if (last != default && (now < last || now - last > ClockLeap.Tolerance))
            {
                // The machine's clock was changed, or the machine has slept. If the other clock differs by less than a day, a night asleep would look like
                // its return.
                var other = state.ClockGap.Duration() > ClockLeap.AssumedPause ? shown + state.ClockGap : shown;
                now = last + (ClockLeap.PauseSince(last, [now, shown, other]) ?? TimeSpan.Zero);
                var change = now - shown - ahead;
                ahead += change;
                if (change.Duration() > ClockLeap.Tolerance)
                {
                    state.ClockGap = ahead;
                    report($"The clock of this machine has leapt from {last:u} to {shown:u}. The realm goes by {now:u} until it is opened again.");
                }
            }
            return last = now;
        }
    }
}
