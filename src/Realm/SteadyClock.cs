namespace Larkon.Realm;

/// <summary>
/// The time of the realm. It is that of the machine, but while the realm runs it never goes back and never jumps ahead by weeks. If the machine's clock is
/// changed, the realm follows at the next start, when <see cref="ClockLeap"/> corrects the saved times.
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
