/*
 * Gives running tasks their turns in starting order; stopped ones stay listed until Resume meets
 * them.
 */
namespace Larkon.Engine;

/// <summary>All running tasks, in the order in which they started.</summary>
sealed class RoutineList
{
    readonly List<Routine> routines = [];

    public void Add(Routine routine) => routines.Add(routine);

    public bool IsWaitingForWork => routines.Exists(static routine => routine.IsWaitingForWork);

    public void Resume(Clock time)
    {
        // Taken beforehand, because a task may start others, which are appended and wait for the
        // next call.
        var count = routines.Count;
        var over = 0;
        for (var i = 0; i < count; i++)
        {
            var routine = routines[i];
            if (!routine.IsRunning)
                over++;
            else
                routine.Resume(time);
        }
        if (over > 0)
            routines.RemoveAll(static r => !r.IsRunning);
    }
}
