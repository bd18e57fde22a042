namespace Larkon.Engine;

/// <summary>What a task waits for: <c>yield return Wait.Seconds(2);</c></summary>
public readonly struct Wait
{
    enum Kind : byte { Frame, Seconds, Routine, Work, Until }

    readonly Kind kind;
    readonly double seconds;
    readonly object? subject;

    Wait(Kind kind, double seconds = 0, object? subject = null) => (this.kind, this.seconds, this.subject) = (kind, seconds, subject);

    /// <summary>Until the next step.</summary>
    public static Wait Frame => new(Kind.Frame);

    /// <summary>Until the first step at or after this much game time.</summary>
    public static Wait Seconds(double seconds) => new(Kind.Seconds, seconds);

    /// <summary>Until another task is over. Costs at least one step, even when it already is.</summary>
    public static Wait For(Routine other) => new(Kind.Routine, subject: other);

    /// <summary>Until work on another thread is over, whether it succeeded or not.</summary>
    public static Wait For(Task work) => new(Kind.Work, subject: work);

    /// <summary>Until the condition holds, asked once a step.</summary>
    public static Wait Until(Func<bool> condition) => new(Kind.Until, subject: condition);

    /// <summary>Whether the wait is for work on another thread that is still running.</summary>
    internal bool IsForWork => kind == Kind.Work && !((Task)subject!).IsCompleted;

    /// <summary>The game time at which a wait for seconds ends; 0 for other waits, which <see cref="IsOver"/> checks.</summary>
    internal double DueAt(double now) => kind == Kind.Seconds ? now + seconds : 0;

    internal bool IsOver => kind switch
    {
        Kind.Routine => !((Routine)subject!).IsRunning,
        Kind.Work => ((Task)subject!).IsCompleted,
        Kind.Until => ((Func<bool>)subject!)(),
        _ => true,
    };
}
