namespace Larkon.Realm;

/// <summary>
/// The realm's own time. It is that of the machine, but while the realm runs it never goes back, and never leaps ahead by weeks: whoever sets
/// the clock changes nothing before the next start, when <see cref="ClockLeap"/> puts everything right.
/// </summary>
sealed class SteadyClock(TimeProvider machine, Action<string> report)
{
    DateTime last;
    TimeSpan ahead;

    public DateTime Now
    {
        get
        {
            var now = machine.GetUtcNow().UtcDateTime + ahead;
            if (last != default && (now < last || now - last > ClockLeap.LongestSleep))
            {
                if (ClockLeap.IsLeap(last, now))
                    report($"The clock of this machine has leapt from {last:u} to {now:u}. The realm goes by the old time until it is opened again.");
                ahead += last - now;
                now = last;
            }
            return last = now;
        }
    }
}
