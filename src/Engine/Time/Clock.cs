namespace Larkon.Engine;

/// <summary>
/// The three times of a game, which are never mixed: game time, which stops when the game is paused; the device's date and
/// time; real seconds since the program began.
/// </summary>
public sealed class Clock(ITimeSource source)
{
    public const double Step = 1.0 / 60;

    /// <summary>Seconds of game time since the game began.</summary>
    public double Now { get; private set; }

    /// <summary>How much game time this step took.</summary>
    public float Delta { get; private set; }

    /// <summary>How many steps the game has made.</summary>
    public long Steps { get; private set; }

    /// <summary>How fast game time runs: 0 pauses tasks, tweens and animations.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>The device's own date and time.</summary>
    public DateTime Device => source.Now;

    /// <summary>Real seconds since the program began.</summary>
    public double Real => source.Seconds;

    /// <summary>How far the machine's clock has leapt ahead of the device's time: somebody has set it, or it has gone on while the machine slept.</summary>
    public TimeSpan Leapt => source.Leapt;

    /// <summary>What the clock on the player's wall shows at a moment of universal time.</summary>
    public DateTime ToLocal(DateTime universal) => source.ToLocal(universal);

    internal void Advance()
    {
        Steps++;
        Delta = (float)(Step * Scale);
        // Rounded, or the sum drifts below whole seconds and sixty steps are no second.
        Now = Math.Round(Now + Step * Scale, 9);
    }
}

/// <summary>Where the device's time comes from. Tests turn one by hand.</summary>
public interface ITimeSource
{
    DateTime Now { get; }

    double Seconds { get; }

    TimeSpan Leapt { get; }

    DateTime ToLocal(DateTime universal);
}

/// <summary>
/// The machine's own time as it was when the game began, and from there on at an even pace: summer time and whoever sets the clock stretch no wait.
/// </summary>
public sealed class SystemTime : ITimeSource
{
    readonly DateTime begun = DateTime.Now, begunUniversal = DateTime.UtcNow;
    readonly long start = System.Diagnostics.Stopwatch.GetTimestamp();

    public DateTime Now => begun.AddSeconds(Seconds);

    public double Seconds => System.Diagnostics.Stopwatch.GetElapsedTime(start).TotalSeconds;

    public TimeSpan Leapt => DateTime.UtcNow - begunUniversal.AddSeconds(Seconds);

    public DateTime ToLocal(DateTime universal) => DateTime.SpecifyKind(universal, DateTimeKind.Utc).ToLocalTime();
}

/// <summary>A clock that stands still until somebody turns it.</summary>
public sealed class ManualTime(DateTime start) : ITimeSource
{
    public DateTime Now { get; set; } = start;

    public double Seconds { get; set; }

    public TimeSpan Leapt { get; set; }

    /// <summary>How far the clocks here are ahead of universal time.</summary>
    public TimeSpan Zone { get; set; }

    public DateTime ToLocal(DateTime universal) => universal + Zone;

    public void Advance(double seconds)
    {
        Seconds += seconds;
        Now = Now.AddSeconds(seconds);
    }
}
