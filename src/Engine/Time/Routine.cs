namespace Larkon.Engine;

/// <summary>
/// A task that runs in steps between frames. It ends when its component is
/// destroyed or its object switched off. Its <c>finally</c> blocks always run.
/// </summary>
public sealed class Routine
{
    readonly Component owner;
    readonly IEnumerator<Wait> steps;
    Wait wait;
    double due;
    long waitingSince;
    bool isStepping;

    internal Routine(Component owner, IEnumerator<Wait> steps, string name) => (this.owner, this.steps, Name) = (owner, steps, name);

    public string Name { get; }

    public bool IsRunning { get; private set; } = true;

    /// <summary>Ends the task without its remaining steps.</summary>
    public void Stop()
    {
        if (!IsRunning)
            return;
        IsRunning = false;
        owner.Forget(this);
        if (!isStepping)
            Finish();
    }

    internal bool IsWaitingForWork => IsRunning && wait.IsForWork;

    /// <summary>Continues the task if its wait is over, at the earliest one step after the wait began.</summary>
    internal void Resume(Clock time)
    {
        if (IsRunning && time.Now >= due && time.Steps > waitingSince)
            Step(time);
    }

    internal void Step(Clock time)
    {
        try
        {
            if (!wait.IsOver)
                return;
            isStepping = true;
            if (steps.MoveNext() && IsRunning)
            {
                wait = steps.Current;
                (due, waitingSince) = (wait.DueAt(time.Now), time.Steps);
                return;
            }
        }
        catch (Exception failure)
        {
            Report(failure);
        }
        finally
        {
            isStepping = false;
        }
        if (IsRunning)
            Stop();
        else
            Finish();
    }

    void Finish()
    {
        try
        {
            steps.Dispose();
        }
        catch (Exception failure)
        {
            Report(failure);
        }
    }

    void Report(Exception failure) => Log.Exception(failure, $"Task {Name} of {owner.GetType().Name}");
}

public abstract partial class Component
{
    List<Routine>? routines;

    internal bool IsEnlisted { get; set; }

    /// <summary>Starts a task, which runs at once up to its first wait. Several may share a name. If the object is switched off, nothing starts.</summary>
    public Routine Run(IEnumerable<Wait> steps, string name = "")
    {
        var routine = new Routine(this, steps.GetEnumerator(), name);
        if (!IsAlive || !Owner.IsActive)
        {
            routine.Stop();
            return routine;
        }
        (routines ??= []).Add(routine);
        Game.Current.Routines.Add(routine);
        routine.Step(Game.Current.Time);
        return routine;
    }

    /// <summary>Stops all tasks of this name that this component has started.</summary>
    public void StopRoutines(string name)
    {
        foreach (var routine in routines?.ToArray() ?? [])
        {
            if (routine.Name == name)
                routine.Stop();
        }
    }

    internal void StopRoutines()
    {
        if (routines is not { Count: > 0 })
            return;
        foreach (var routine in routines.ToArray())
            routine.Stop();
    }

    internal void Forget(Routine routine) => routines?.Remove(routine);
}
