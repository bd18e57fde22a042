namespace Larkon.Engine;

/// <summary>
/// The three times of a game, which must not be mixed: game time, which stops when the
/// game is paused; the device's date and time; real seconds since the program began.
/// </summary>
public sealed class Clock(ITimeSource source)
{
    public const double Step = 1.0 / 60;

    /// <summary>Seconds of game time since the game began.</summary>
    public double Now { get; private set; }

    /// <summary>The game time of this step in seconds.</summary>
    public float Delta { get; private set; }

    public long Steps { get; private set; }

    /// <summary>The speed of game time; 0 pauses tasks, tweens and animations.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>The device's own date and time.</summary>
    public DateTime Device => source.Now;

    /// <summary>Real seconds since the program began.</summary>
    public double Real => source.Seconds;

    /// <summary>How far the machine's clock is ahead of <see cref="Device"/>: it was set, or went on while the machine slept.</summary>
    public TimeSpan Leapt => source.Leapt;

    /// <summary>The machine's date and time in UTC.</summary>
    public DateTime Universal => source.Universal;

    public DateTime ToLocal(DateTime universal) => source.ToLocal(universal);

    internal void Advance()
    {
        Steps++;
        Delta = (float)(Step * Scale);
        // Rounded, because small errors would add up: sixty steps must be exactly one second.
        Now = Math.Round(Now + Step * Scale, 9);
    }
}

/// <summary>The source of the device's time. Tests advance it by hand.</summary>
public interface ITimeSource
{
    DateTime Now { get; }

    double Seconds { get; }

    TimeSpan Leapt { get; }

    DateTime Universal { get; }

    DateTime ToLocal(DateTime universal);
}

/// <summary>
/// The machine's time when the game began, advanced evenly from then on, so that neither summer time nor setting the clock changes a waiting time.
/// </summary>
public sealed class SystemTime : ITimeSource
{
    readonly DateTime begun = DateTime.Now, begunUniversal = DateTime.UtcNow;
    readonly long start = System.Diagnostics.Stopwatch.GetTimestamp();

    public DateTime Now => begun.AddSeconds(Seconds);

    public double Seconds => System.Diagnostics.Stopwatch.GetElapsedTime(start).TotalSeconds;

    public TimeSpan Leapt => DateTime.UtcNow - begunUniversal.AddSeconds(Seconds);

    public DateTime Universal => DateTime.UtcNow;

    public DateTime ToLocal(DateTime universal) => DateTime.SpecifyKind(universal, DateTimeKind.Utc).ToLocalTime();
}

/// <summary>A clock that only moves when tests advance it.</summary>
public sealed class ManualTime(DateTime start) : ITimeSource
{
    public DateTime Now { get; set; } = start;

    public double Seconds { get; set; }

    public TimeSpan Leapt { get; set; }

    /// <summary>Local time minus universal time.</summary>
    public TimeSpan Zone { get; set; }

    public DateTime Universal => Now + Leapt;

    public DateTime ToLocal(DateTime universal) => universal + Zone;

    public void Advance(double seconds)
    {
        Seconds += seconds;
        Now = Now.AddSeconds(seconds);
    }
}
